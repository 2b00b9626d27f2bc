import { StringDefine } from '../../app/StringDefine';
import {
  Attribute,
  Badge,
  BlueButton,
  Box,
  Button,
  CloseButton,
  Column,
  Fill,
  Image,
  Items,
  Label,
  Mask,
  Outlined,
  PrimaryButton,
  prefab,
  Row,
  SafeArea,
  Screen,
  Skeleton,
  Stack,
  TileButton,
} from '../../ui/kit';
import { EquipSlot } from '../equipment/equipSlot';

/** Below the woods: gear and box. */
const CAMP = 500;
/** Of one tile; wider than any screen. */
const TILE = 1000;
/** From the woods' lower edge: where those who fight stand. */
const WAY = 130;

const Ground = ({ image, y }: { image: string; y: number }) => (
  <Box name="grounds" view="EndlessGround" props={{ tileWidth: TILE }} size={2} x={0} bottom={y}>
    <Image image={image} x={0} y={0} />
    <Image image={image} x={TILE} y={0} />
  </Box>
);

const Woods = () => (
  <Mask fill={[0, 0, CAMP - 54, 0]}>
    <Fill color="#58b3b0" fill />
    <Image image="hunting_far" x={0} bottom={0} />
    <Ground image="hunting_woods" y={310} />
    <Box name="box_roleParent" size={2} x={0} bottom={WAY} />
    <Box name="box_attackRoleePerson" size={2} x={0} bottom={WAY} />
    <Ground image="hunting_near" y={50} />
    <Box name="failMask" fill>
      <Fill color="#12281f" fill opacity={175} />
    </Box>
  </Mask>
);

const Signs = () => (
  <>
    <Column top={20} gap={8} x={0} belowMenu={8}>
      <Stack image="ui_title_green" width={320} height={84} padding={[0, 48, 12, 48]}>
        <Outlined name="lab_level" sample="第12关" size={36} width={220} align="center" />
      </Stack>
      <Outlined name="lab_bout" sample="寻找猎物中..." size={28} width={360} align="center" />
      <Outlined name="lab_huntingScore" sample="狩猎积分：+120/5秒" size={24} color="gold" width={360} align="center" />
      <Row name="objHuntTargetBosDesc" image="ui_label_plate" height={44} width={340} justify="center">
        <Outlined name="labHuntTargetBosDesc" sample="首领目标：12000积分" size={22} width={310} align="center" />
      </Row>
    </Column>
    <Column top={24} left={16} gap={16}>
      <TileButton
        name="btnTarget"
        icon="icon_rank"
        text="UIHuntingGame_targets"
        dot="btnTargetRed"
        onClick="onBtnTargetClick"
      />
      <TileButton
        name="btnHelpCard"
        icon="item_hunterCard"
        text="UIHuntingGame_cards"
        dot="btnHelpCardRed"
        onClick="onBtnHelpCardClick"
      />
      <TileButton name="btnTeam" icon="icon_defaultavatar" text="UIHunting_members" onClick="onBtnTeamClick" />
    </Column>
    <CloseButton top={16} right={16} belowMenu={8} />
  </>
);

/** In the middle of the woods. */
const Announcements = () => (
  <Stack fill={[0, 0, CAMP, 0]}>
    <Stack name="box_cd" size={200} hidden>
      <Image image="ui_glow" size={300} opacity={120} />
      <Outlined name="lab_cd" sample="3" size={80} width={200} align="center" />
    </Stack>
    <Row name="box_dec" image="ui_label_plate" height={64} width={360} justify="center" hidden>
      <Outlined text="UIHuntingGame_soon" size={30} width={320} align="center" />
    </Row>
    <Column name="img_all" gap={16} hidden>
      <Image image="hunting_trophy" size={170} />
      <Outlined text="UIHuntingGame_allCleared" size={40} color="gold" width={600} align="center" />
    </Column>
    <PrimaryButton
      name="btn_Attack"
      text="UIHuntingGame_attack"
      width={320}
      height={108}
      onClick="onBtnAttackClick"
      hidden
    />
  </Stack>
);

const Gear = () => (
  <Column name="UIHuntingGameEquipAndPro" view="UIHuntingGameEquipAndPro" gap={12} width={702}>
    <Row wrap gap={12} width={6 * 100 + 60}>
      {StringDefine.huntingEquipTypeIds.map((slot) => (
        <EquipSlot name="UIHuntingEquipItems" view="UIHuntingEquipItem" slot={slot} size={96} />
      ))}
    </Row>
    <Row gap={16} width={702} height={200} align="center">
      <Column width={210} gap={8}>
        <Items
          name="UIItemsEx"
          row={<Attribute width={204} sampleName={['攻击:', 'Defence:']} sampleValue="1280" />}
          gap={4}
          width={204}
          samples={4}
        />
        <BlueButton small name="btnOtherPro" text="UIHuntingGame_more" onClick="onBtnOtherProClick" />
      </Column>
    </Row>
  </Column>
);

const chance = (
  <Row view="UIHuntingChance" gap={8} width={120} height={38}>
    <Stack size={36}>
      <Image name="spQuality" sampleImage="icon_quality_03" size={72} scale={0.5} x={0} y={0} />
    </Stack>
    <Label name="labChance" sample="42%" size={24} bold width={72} align="left" />
  </Row>
);

const Chest = () => (
  <Button name="btnOpenBox" width={240} height={220} x={20} bottom={20} onClick="onBtnBoxClick">
    <Stack name="treasure" view="TreasureBox" size={2} y={20} scale={0.72}>
      <Skeleton name="openBox" skeleton="spine/box" animation="dong" x={0} y={-90} />
      <Skeleton name="openBoxEffent" skeleton="spine/box_light" x={0} y={0} hidden />
      <Image name="equipIcon" size={112} opacity={0} x={0} y={0} />
    </Stack>
    <Badge color="green" text="UIHuntingGame_box" fontSize={26} height={52} bottom={0} />
  </Button>
);

export default prefab(
  'prefabs/panels/UIHuntingGame',
  <Screen view="UIHuntingGame" blocks>
    <Woods />
    <Announcements />
    <Stack image="ui_page" height={CAMP} left={0} right={0} bottom={-24} />
    <Column bottom={16} x={0} width={702} height={CAMP - 60}>
      <Gear />
      <Chest />
      <Column name="UIHuntingGameGaiLv" view="UIHuntingGameGaiLv" width={150} gap={4} right={8} bottom={16}>
        <Label text="UIHuntingGame_chances" size={22} color="soft" width={150} align="center" />
        <Items name="UIItemsEx" row={chance} gap={4} samples={4} />
      </Column>
    </Column>
    <SafeArea>
      <Signs />
    </SafeArea>
  </Screen>,
);
