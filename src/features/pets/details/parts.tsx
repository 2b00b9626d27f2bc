import { Button, Column, Image, Items, Label, Outlined, Row, Stack } from '../../../ui/kit';
import { PetFigure } from '../figure.prefab';

/** A pet in the light of its quality (`PetPortrait`). */
export const Portrait = ({ name = 'portrait' }: { name?: string }) => (
  <Stack name={name} view="PetPortrait" width={300} height={320}>
    <Image name="petIconQuality" sampleImage="mount_icon_quality_05" size={300} x={0} y={16} />
    <Stack size={2} x={0} y={-64} scale={1.45}>
      <PetFigure name="petAni" />
    </Stack>
    <Button name="touchPetBtn" onClick="touchClickPet" width={220} height={240} x={0} y={20} />
    <Image name="petQuality" sampleImage="cw_icon_pz_s" width={98} height={60} left={-12} top={0} />
    <Button name="btnRace" onClick="onClickRaceTips" size={80} right={-12} top={0}>
      <Image name="petRace" sampleImage="cw_icon_zl_ys" size={56} />
    </Button>
    <Button name="btnLocation" onClick="onClickLoactionTips" size={80} right={-12} top={76}>
      <Image name="petLoaction" sampleImage="cw_icon_dw_gj" size={56} />
    </Button>
    <Outlined name="labPetName" sample="小青龙" size={34} x={0} y={-138} />
  </Stack>
);

const skill = (isSmall: boolean) => (
  <Button view="UIPetSkillItem" onClick="onBtnClick" size={96}>
    <Image image="ui_btn_round" size={96} />
    <Image name="skillIcon" sampleImage="pet_skill_claws" size={80} />
    <Image name="nodeLock" image="ui_lock" size={40} hidden />
    <Stack name="nodeLv" image="ui_label_plate" height={isSmall ? 44 : 36} minWidth={36} padding={[0, 8]} bottom={-10}>
      <Outlined name="labLv" sample="Lv.35" size={isSmall ? 32 : 22} align="center" />
    </Stack>
  </Button>
);

/** Four places for skills, side by side. Where they are small, their levels can be read all the same. */
export const Skills = ({ name, isSmall = false }: { name: string; isSmall?: boolean }) => (
  <Items
    name={name}
    scale={isSmall ? 0.7 : 1}
    row={skill(isSmall)}
    direction="row"
    gap={isSmall ? 24 : 12}
    samples={4}
    height={112}
  />
);

const aptitude = (
  <Column view="UIPetQualificationsItem" width={112} gap={0}>
    <Image name="icon" sampleImage="cw_icon_zz_gj" size={52} />
    <Label name="count" sample="12.35%" size={24} bold width={112} align="center" />
    <Label name="labName" sample={['全忽视', 'Resistance']} size={22} color="soft" width={112} align="center" />
  </Column>
);

/** The five aptitudes, side by side. */
export const Aptitudes = ({ name }: { name: string }) => (
  <Items name={name} row={aptitude} direction="row" gap={4} samples={5} height={112} />
);

export const attribute = (
  <Row view="UIPetAttributeItem" gap={8} width={282} height={36}>
    <Label name="labProName" sample={['防御:', 'Defence:']} size={24} color="soft" />
    <Label name="labProValue" sample="356 (30%)" size={24} bold grow align="right" />
  </Row>
);
