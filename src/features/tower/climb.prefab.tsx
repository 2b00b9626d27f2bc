import { EMValueItemId } from '../../items/enums';
import {
  BlueButton,
  Box,
  Cost,
  Fill,
  GreenButton,
  GreyButton,
  Image,
  Inset,
  Label,
  Mask,
  Outlined,
  Page,
  PrimaryButton,
  prefab,
  Resource,
  Row,
  Stack,
  Use,
} from '../../ui/kit';
import rider from '../mounts/chr_ride.prefab';
import { Figure } from '../profile/figure';
import { Slots } from './pieces';

/** From floor to floor, and from its lower edge up to where one stands. */
const STOREY = 300;
const LEDGE = 28;
/** From the view's lower edge to the player's floor. */
const GROUND = 170;

const Floor = ({ index }: { index: number }) => (
  <Box name="floors" view="TowerFloor" size={2} x={0} y={index * STOREY}>
    <Image name="ground" image="tower_ground" x={0} y={STOREY / 2 + 48} hidden />
    <Image name="wall" image="tower_storey" x={0} y={STOREY / 2}>
      <Image name="light" image="tower_light" x={0} bottom={34} />
      <Stack image="ui_badge_gold" width={84} height={52} x={0} top={12}>
        <Outlined name="labFloor" sample="12" size={30} width={72} align="center" />
      </Stack>
    </Image>
    <Image name="roof" image="tower_roof" x={0} y={STOREY / 2} hidden />
  </Box>
);

const Shadow = () => <Image image="ui_shadow" width={170} height={44} x={0} y={0} />;

/** As high as the screen leaves room for: the player's floor, and what lies above it. */
const Tower = () => (
  <Mask name="view" view="TowerView" fill shape="rounded" radius={30}>
    <Fill name="skyBelow" color="#d8f2fb" fill />
    <Image name="skyAbove" image="tower_sky" color="#4fb0f0" fill />
    <Image name="stars" image="tower_stars" top={0} x={0} hidden />
    <Image image="ui_cloud_1" left={-50} top={120} opacity={230} />
    <Image image="ui_cloud_2" right={-60} top={260} opacity={200} />
    <Box size={2} x={0} bottom={GROUND}>
      <Box name="tower" size={2} x={0} y={0}>
        {[-1, 0, 1, 2, 3].map((index) => (
          <Floor index={index} />
        ))}
      </Box>
    </Box>
    <Box size={2} x={-168} bottom={GROUND + LEDGE}>
      <Figure name="me" size={2} scale={[-1.45, 1.45]} x={0} y={0} />
    </Box>
    <Box name="monster" size={2} x={168} bottom={GROUND + LEDGE}>
      <Shadow />
      <Use of={rider} name="figure" scale={1.25} x={0} y={0} />
    </Box>
  </Mask>
);

const FIGHT = { width: 380, height: 100 };

const Fight = () => (
  <Stack width={420} height={108}>
    <Stack name="objPanel" fill>
      <Stack name="objNoTongGuanBtns" fill>
        <PrimaryButton name="btnStart" text="UITowerSecond_start" onClick="onBtnContinueClick" {...FIGHT} />
        <PrimaryButton
          name="btnContinue"
          text="UITowerSecond_continue"
          onClick="onBtnContinueClick"
          {...FIGHT}
          hidden
        />
        <PrimaryButton name="btnAgainFight" literal="" onClick="onBtnAgainFightClick" {...FIGHT} hidden>
          <Row gap={12} x={0} y={4}>
            <Outlined text="UITowerSecond_again" size={34} outline="outlineGold" />
            <Cost name="btnAgainFightCostObj" sampleIcon="item_towerToken" sample="1" />
          </Row>
        </PrimaryButton>
      </Stack>
      <Row name="objTongGuan" gap={12} fill hidden>
        <Image image="icon_rank" size={72} />
        <Label text="UITowerSecond_cleared" size={34} color="title" bold grow />
      </Row>
    </Stack>
    <GreenButton name="btnSelectGoods" text="UITowerSecond_cards" onClick="onBtnSelectGoodsClick" {...FIGHT} hidden />
  </Stack>
);

export default prefab(
  'prefabs/panels/UITowerSecond',
  <Page
    view="UITowerSecond"
    title="function_Tower"
    ribbon="purple"
    close="btnClose"
    help="btnHelp"
    onHelp="onBtnHelpClick"
    footer={
      <>
        <GreyButton name="btnEndTower" text="UITowerSecond_end" width={220} onClick="onBtnEndTowerClick" />
        <Fight />
      </>
    }
  >
    <Stack grow>
      <Tower />
      <Row fill={[16, 16]} align="start" justify="between">
        <Resource
          item={EMValueItemId.TowerToken}
          plus="btnBuyFuhuoBi"
          onPlus="onBtnBuyFuhuoBiClick"
          margin={[0, 0, 0, 12]}
        />
        <Resource item={EMValueItemId.RogueTowerCoin} />
      </Row>
      <Row image="ui_label_plate" height={76} bottom={20} x={0} padding={[0, 12, 0, 24]} gap={16}>
        <Outlined name="labTowerLayer" sample="第12层" size={34} color="gold" width={130} align="left" />
        <Outlined name="labMonsterName" sample="青龙将军" size={28} width={230} align="left" />
        <BlueButton small name="btnDetail" text="UITowerSecond_detail" onClick="onBtnDetailClick" />
      </Row>
    </Stack>
    <Inset gap={8} padding={[12, 8, 12, 8]} align="center">
      <Label text="UITowerSecond_held" size={24} color="soft" bold />
      <Slots />
    </Inset>
  </Page>,
);
