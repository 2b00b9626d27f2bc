import {
  BlueButton,
  Button,
  Column,
  Dialog,
  GreenButton,
  Heading,
  Image,
  Inset,
  Items,
  Label,
  Outlined,
  ProgressBar,
  prefab,
  RedDot,
  RewardSlot,
  Row,
  Stack,
} from '../../../ui/kit';
import { Aptitudes, Portrait, Skills } from '../details/parts';

const type = (
  <Button
    view="UIPetAtlasItem"
    onClick="onBtnClick"
    width={626}
    height={168}
    image="ui_card"
    direction="row"
    align="center"
    gap={16}
    padding={16}
  >
    <Image image="ui_inset" width={140} height={136}>
      <Image name="best" sampleImage="pet_phoenix" size={120} />
    </Image>
    <Column grow gap={12} align="stretch">
      <Row gap={12}>
        <Image name="icon" sampleImage="cw_icon_zl_ys" size={48} />
        <Label name="labName" sample="元素" size={32} bold color="title" />
      </Row>
      <ProgressBar name="slider" label="labCount" sample="3/7" progress={0.43} color="gold" />
    </Column>
    <Image image="ui_chevron_right" size={36} />
    <RedDot name="redNode" />
  </Button>
);

const atlas = (
  <Dialog view="UIPetAtlas" title="UIPetAtlas_title" help="helpBtn" onHelp="clickHelp">
    <Items name="list" row={type} gap={16} samples={4} />
  </Dialog>
);

const page = (
  <Button view="UIPetAtlasSingleItem" onClick="onBtnClick" width={180} height={204}>
    <Image name="bg" sampleImage="cw_tj_di_05" fill />
    <Image name="maxQualityNode" image="ui_rays" size={200} opacity={120} y={16} hidden />
    <Image name="icon" sampleImage="pet_peacock" size={124} y={6} />
    <Image name="qualitySprIconS" sampleImage="cw_icon_pz_s" width={74} height={45} left={2} top={6} />
    <Image name="noHave" image="ui_lock" size={40} right={10} top={10} hidden />
    <Outlined name="labName" sample="百羽孔雀" size={24} bottom={10} left={6} right={6} align="center" />
    <RedDot name="redNode" />
  </Button>
);

const quality = (
  <Column view="UIPetTypeAtlasItem" width={600} gap={8} live>
    <Heading name="quality" sample={['超神话', 'Legendary']} width={600} />
    <Items name="list" row={page} direction="row" wrap justify="center" gap={16} samples={2} width={572} />
  </Column>
);

const typeAtlas = (
  <Dialog view="UIPetTypeAtlas" titleName="title" sampleTitle="自然" height={1080} align="stretch">
    <Items name="list" row={quality} scrolls grow gap={16} samples={4} />
  </Dialog>
);

const partner = (button: string, icon: string, frame: string, mask: string, onClick: string) => (
  <Button name={button} onClick={onClick} size={96}>
    <Image name={frame} sampleImage="icon_quality_04" fill />
    <Image name={icon} sampleImage="pet_dragon" size={76} />
    <Image name={mask} image="ui_lock" size={30} right={4} bottom={4} hidden />
  </Button>
);

const recipe = (
  <Row view="UIPetSynthesisItem" width={268} height={112} image="ui_card" justify="center" gap={8}>
    {partner('aBtn', 'iconO', 'iconDiO', 'maskO', 'aItemTips')}
    <Image image="ui_plus" size={32} />
    {partner('bBtn', 'iconT', 'iconDiT', 'maskT', 'bItemTips')}
  </Row>
);

const detail = (
  <Dialog view="UIPetAtlasDetailSecond" title="UIPetAtlas_title" align="stretch" gap={12}>
    <Row gap={24} justify="center">
      <Portrait />
      <Column gap={12}>
        <Label text="UIPetAtlas_award" size={26} color="soft" />
        <Items name="goodsList" row={<RewardSlot size={82} />} direction="row" gap={12} samples={2} height={86} />
        <GreenButton name="gotAwardBtn" onClick="gotAwardClick" width={220}>
          <Stack name="btnConS" fill add={{ ContentSwitch: {} }}>
            <Outlined name="award" text="get" size={32} outline="outlineGreen" />
            <Outlined name="noaward" text="UIPetAtlas_taken" size={28} outline="outlineGrey" hidden />
          </Stack>
          <RedDot name="redNode" />
        </GreenButton>
        <BlueButton small name="storyTurnBtn" text="UIPetAtlas_turn" onClick="storyTurnBtnClick" width={220} />
      </Column>
    </Row>
    <Inset height={492} padding={0}>
      <Stack name="stortConS" fill add={{ ContentSwitch: {} }}>
        <Stack name="story" fill={32}>
          <Label
            name="labStory"
            size={30}
            wrap
            width={560}
            align="center"
            sample={[
              '它走过的地方第二天会开花。园丁们常常偷偷给它指路。',
              'Flowers open where it has walked. Gardeners have been seen showing it the way.',
            ]}
          />
        </Stack>
        <Column name="info" fill={12} gap={4} justify="center" hidden>
          <Label text="UIPetInfoPanel_aptitudes" size={26} color="soft" />
          <Aptitudes name="list" />
          <Label text="UIPetInfoPanel_resists" size={22} color="soft" width={590} align="center" />
          <Skills name="skillList" />
          <Label text="UIPetInfoPanel_helpSkills" size={26} color="soft" />
          <Skills name="helpSkillList" />
        </Column>
        <Stack name="use" fill={32} hidden>
          <Label name="labUse" sample="把它拖到草地上的其他宠物身上" size={30} wrap width={560} align="center" />
        </Stack>
      </Stack>
    </Inset>
    <Inset height={176} padding={0}>
      <Label text="UIPetAtlas_merging" size={26} color="soft" x={0} top={8} />
      <Items
        name="synthesisList"
        row={recipe}
        direction="row"
        scrolls
        width={600}
        height={112}
        gap={12}
        samples={6}
        x={0}
        bottom={12}
      />
      <Label name="emptyNode" text="UIPetAtlas_noMerging" size={28} color="soft" x={0} bottom={48} hidden />
    </Inset>
  </Dialog>
);

export default [
  prefab('prefabs/panels/UIPetAtlas', atlas),
  prefab('prefabs/panels/UIPetTypeAtlas', typeAtlas),
  prefab('prefabs/panels/UIPetAtlasDetailSecond', detail),
];
