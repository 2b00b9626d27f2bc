import { EMValueItemId } from '../../items/enums';
import {
  Button,
  Column,
  IconButton,
  Image,
  Label,
  Outlined,
  Place,
  prefab,
  Resource,
  Row,
  SafeArea,
  Screen,
  Skeleton,
  Stack,
  TileButton,
} from '../../ui/kit';
import { Pond } from '../fishing/water';

const ROW = { width: 236, height: 76 };

/** One of the group, on a plank at the edge of the water. */
const Member = () => (
  <Button name="item" view="UIActHIsLandMapRankItem" {...ROW} top={56} left={0} onClick="onBtnLook">
    <Image name="plank" image="island_plank" fill />
    <Place sample={1} scale={0.6} left={-10} />
    <Image name="UIPlayerIcon" view="UIPlayerIcon" image="icon_defaultavatar" size={58} left={54} />
    <Label name="labPlayerName" sample="风起长林" size={22} bold width={112} align="left" left={120} top={8} />
    <Row left={118} bottom={8} gap={4}>
      <Image image="item_islandScore" size={26} />
      <Label
        name="labScore"
        sample="1280"
        size={24}
        color="title"
        bold
        width={80}
        align="left"
        add={{ UIAnimLab: {} }}
      />
    </Row>
  </Button>
);

const Strip = () => (
  <Stack name="rankView" view="UIActHIsLandMapRankView" width={ROW.width} height={540} top={96} left={10} belowMenu={8}>
    <Row image="ui_label_plate" width={ROW.width - 60} height={48} gap={4} justify="center" top={0} left={0}>
      <Image image="ui_clock_light" size={30} />
      <Outlined name="labTime" sample="02:59" size={26} width={90} align="left" />
    </Row>
    <Member />
  </Stack>
);

/** A card over the water, before the match and after it. */
const Waiting = () => (
  <Stack name="prepareNode" fill blocks>
    <Column image="ui_dialog" width={600} height={400} padding={[32, 32]} gap={16} justify="end" x={0} y={-150}>
      <Stack width={500} height={190}>
        <Image image="ui_shadow" width={420} height={40} bottom={0} />
        <Skeleton name="spriteAni" skeleton="spine/island_crab" animation="walk" size={2} x={0} bottom={16} />
      </Stack>
      <Stack name="prepareContent" add={{ ContentSwitch: {} }} width={536} height={110}>
        <Column name="prepare" fill gap={8} justify="center">
          <Label
            name="labMemberCnt"
            sample={['等待其他玩家加入(3/6)...', 'Waiting for others(3/6)...']}
            size={32}
            color="title"
            bold
            width={500}
            align="center"
          />
          <Label
            name="labCutDownTime"
            sample="预计等待倒计时：60秒"
            size={26}
            color="soft"
            width={500}
            align="center"
          />
        </Column>
        <Stack name="result" fill hidden>
          <Label text="ActHolidayIsLandMap_result" size={36} color="title" bold />
        </Stack>
      </Stack>
    </Column>
  </Stack>
);

export default prefab(
  'prefabs/panels/UIActHolidayIsLandMap',
  <Screen name="UIActHolidayIsLandMap" view="UIActHolidayIsLandMap" blocks>
    <Image name="imgBg" sampleImage="island_bg_1" x={0} y={0} width={980} height={1797} />
    <Skeleton name="dbBg" skeleton="spine/island_water_1" animation="stand" x={0} y={0} />
    <Pond name="fishView" />
    <Waiting />
    <SafeArea>
      <Row top={16} left={20} gap={16} besideMenu>
        <Resource item={EMValueItemId.FishGroupScore} />
        <Resource item={EMValueItemId.IslandShopCoin} />
      </Row>
      <Strip />
      <Row
        name="sceneNameAni"
        image="ui_title_blue"
        width={356}
        height={88}
        padding={[0, 48, 12, 48]}
        x={56}
        top={290}
        hidden
      >
        <Outlined name="labSceneName" sample="椰风浅滩" size={36} color="light" width={260} align="center" />
      </Row>
      <Column top={110} right={20} gap={16} belowMenu={8}>
        <TileButton name="btnInfo" icon="island_info" text="ActHolidayIsLandMap_info" onClick="onBtnInfo" />
        <TileButton
          name="btnBox"
          icon="fish_tile_box"
          text="ActHolidayIsLandMap_box"
          onClick="onBtnBox"
          add={{ RgRedPoint: { checkKey: 'HolidayIslandBox' } }}
        />
        <Button name="btnChangeBait" direction="column" width={104} onClick="onBtnChangeBait">
          <Image image="ui_btn_tile" size={92}>
            <Image name="imgBait" sampleImage="fish_bait_2" size={64} />
            <Outlined name="labBaitCnt" sample="x120" size={22} bottom={8} width={80} align="right" />
          </Image>
          <Outlined text="ActHolidayIsLandMap_change_bait" size={24} margin={[-14, -8, 0, -8]} />
        </Button>
      </Column>
      <Row name="boxTipsNode" image="ui_band" width={360} height={56} justify="center" x={60} bottom={130} hidden>
        <Outlined text="UIFishMain_box_finish" size={26} color="light" width={320} align="center" />
      </Row>
      <IconButton name="btnBack" image="ui_back" size={80} onClick="onBtnBack" left={20} bottom={24} />
    </SafeArea>
  </Screen>,
);
