import { EMFunctionType } from '../../app/EMFunctionType';
import { EMFishSlot } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { ActivityTile } from '../../ui/entries/tiles';
import {
  Attribute,
  Button,
  Column,
  IconButton,
  Image,
  Items,
  Label,
  Mask,
  Outlined,
  prefab,
  RedDot,
  Resource,
  Row,
  SafeArea,
  Screen,
  Skeleton,
  Stack,
  TileButton,
} from '../../ui/kit';
import { Pond } from './water';

const SLOT = 104;
/** From the lower edge: the tackle box, closed and open. */
const BOX = 300;
/** The board of orders without its name. */
const ORDERS_HEIGHT = 160;

const Piece = ({ slot }: { slot: number }) => (
  <Button name="tackle" view="TackleIcon" props={{ data: slot }} size={SLOT} onClick="onTap">
    <Image name="quality" sampleImage="icon_quality_01" fill />
    <Image name="icon" sampleImage="fish_rod_1" size={76} />
    <Outlined name="labLv" sample="Lv.12" size={22} bottom={6} width={92} align="center" />
    <RedDot name="red" />
  </Button>
);

const { Rod, Fishhook, Wire, Float } = EMFishSlot;

/** It slides within a place of its own, which alone follows the screen's size. */
const TackleBox = () => (
  <Stack width={734} height={BOX + 60} x={0} bottom={-64}>
    <Column
      name="equipNode"
      image="ui_page"
      width={734}
      height={BOX + 60}
      padding={[24, 24, 64, 24]}
      gap={12}
      x={0}
      top={0}
    >
      <IconButton name="btnEquipFold" image="ui_btn_round" size={72} onClick="onBtnEquipFold" top={-52} x={0}>
        <Image name="imgFold" image="ui_arrow_down" size={36} />
      </IconButton>
      <Row gap={12}>
        <Button name="fishBaitIcon" view="BaitIcon" size={SLOT} onClick="onTap">
          <Image name="quality" sampleImage="icon_quality_01" fill />
          <Image name="icon" sampleImage="fish_bait_1" size={76} />
          <Outlined name="labLv" sample="x120" size={22} bottom={6} width={92} align="center" />
        </Button>
        {[Rod, Fishhook, Wire, Float].map((slot) => (
          <Piece slot={slot} />
        ))}
        <Button name="btnAllPro" direction="column" width={88} height={SLOT} gap={4} onClick="onBtnAllPro">
          <Image image="ui_info" size={60} />
          <Label text="detailInfo" size={22} color="soft" width={92} align="center" />
        </Button>
      </Row>
      <Items
        name="proList"
        row={
          <Attribute
            view="UIExplainedAttribute"
            width={320}
            padding={[0, 16]}
            sampleName="钓鱼速度:"
            sampleValue="+12%"
          />
        }
        direction="row"
        wrap
        gap={8}
        width={664}
        samples={6}
      />
    </Column>
  </Stack>
);

const BOARD = 462;

const order = (
  <Stack view="UIFishPreviewOrderItem" image="ui_slot" width={104} height={108}>
    <Stack name="nameContent" add={{ ContentSwitch: {} }} width={100} height={68} top={6} x={0}>
      <Stack name="icon" fill>
        <Image name="img" sampleImage="fish_80100001" size={66} />
      </Stack>
      <Stack name="quality" fill hidden>
        <Image name="imgLeast" sampleImage="icon_quality_02" size={66} />
        <Image image="order_fish" size={46} />
        <Outlined literal="+" size={30} x={30} y={-18} />
      </Stack>
      <Stack name="text" fill hidden>
        <Label name="labFishType" sample="中型鱼" size={22} bold width={98} align="center" wrap />
      </Stack>
    </Stack>
    <Stack width={100} height={34} x={0} bottom={2}>
      <Label name="labProgress" sample="1/3" size={24} color="soft" bold width={90} align="center" />
      <Image name="finishNode" image="ui_check" size={36} hidden />
    </Stack>
  </Stack>
);

/** Hangs over the water. It folds up behind its own upper edge, until only its name is left. */
const OrderBoard = () => (
  <Mask width={BOARD} height={ORDERS_HEIGHT + 52} x={0} top={84} belowMenu={8}>
    <Column name="orderNode" width={BOARD} top={0} x={0} gap={0}>
      <Button name="btnOrders" image="ui_card" width={BOARD} height={ORDERS_HEIGHT} onClick="onBtnOrder">
        <Column gap={4}>
          <Items name="orderList" row={order} direction="row" gap={4} samples={4} />
          <Label text="UIFishMain_order_detail" size={22} color="soft" width={200} align="center" />
        </Column>
      </Button>
      <Button
        name="btnOrderFold"
        image="ui_label_plate"
        direction="row"
        justify="center"
        width={230}
        height={52}
        gap={8}
        onClick="onBtnOrderFold"
      >
        <Outlined text="UIFishMain_daily_order" size={24} width={160} align="center" />
        <Image name="imgOrderFold" image="ui_arrow_down" size={28} />
      </Button>
    </Column>
  </Mask>
);

const Energy = () => (
  <Column gap={0}>
    <Button name="btnEnergy" onClick="onEnergyTips" width={190} height={52} image="ui_capsule">
      <Image image="icon_energy" size={52} left={-4} />
      <Outlined name="labEnergy" sample="100/100" size={26} left={46} right={8} align="center" />
    </Button>
  </Column>
);

export default prefab(
  'prefabs/panels/UIFishMain',
  <Screen name="UIFishMain" view="UIFishMain" blocks>
    <Stack name="sceneNode" fill>
      <Image name="imgBg" sampleImage="fish_bg_1" x={0} y={0} width={980} height={1797} />
      <Skeleton name="dbBg" skeleton="spine/fish_water_1" animation="stand" x={0} y={0} />
      <Pond name="pond" />
    </Stack>
    <SafeArea>
      <Row top={16} left={20} gap={16} besideMenu>
        <Energy />
        <Resource item={EMValueItemId.Silver} />
        <Resource item={EMValueItemId.Pearl} />
      </Row>
      <OrderBoard />
      <Outlined name="labRecoverTime" sample="00:04:59" size={22} color="cream" top={70} left={70} hidden />
      <Row
        name="sceneNameAni"
        image="ui_title_green"
        width={420}
        height={88}
        padding={[0, 48, 12, 48]}
        x={0}
        top={290}
        hidden
      >
        <Outlined name="labSceneName" sample="村口池塘" size={40} color="light" width={308} align="center" />
      </Row>

      <Column top={120} left={20} gap={16} belowMenu={8}>
        <TileButton icon="fish_tile_box" text="UIFishMain_aquarium" dot="redPointFishBox" onClick="onBtnFishBox" />
        <TileButton icon="fish_tile_atlas" text="UIFishAtlas_title" dot="redPointAtlas" onClick="onBtnAtlas" />
        <TileButton icon="icon_shop" text="UIFishMain_shop" dot="redPointShop" onClick="onBtnShop" />
        <TileButton icon="icon_map" text="UIFishGround_title" dot="redPointScene" onClick="onBtnScene" />
      </Column>
      <Column top={120} right={12} gap={16} belowMenu={8} live>
        <TileButton icon="icon_task" text="UIFishMain_order" dot="redPointOrder" onClick="onBtnOrder" />
        <TileButton
          name="btnPackage"
          icon="icon_gift"
          text="UIFishMain_gift"
          dot="btnPackageRed"
          onClick="onBtnPackage"
        />
        <ActivityTile name="btnAcvityFish" icon="fish_tile_banquet" type={EMFunctionType.ActivityFish} />
        <Button name="btnEntrust" onClick="onBtnEntrust" width={110} height={126} direction="column">
          <Image image="ui_btn_tile" size={96}>
            <Image image="fish_tile_auto" size={66} />
            <RedDot name="entrustRedNode" />
          </Image>
          <Outlined text="UIFishMain_auto" size={24} margin={[-16, 0, 0, 0]} />
        </Button>
        <Button name="btnEntrustGray" onClick="onBtnEntrustGray" width={110} height={126} direction="column" hidden>
          <Image image="ui_btn_tile" color="#e2d2b4" size={96}>
            <Image image="fish_tile_auto" gray size={66} />
            <Image image="ui_lock" width={26} height={30} right={10} top={10} />
          </Image>
          <Outlined text="UIFishMain_auto" size={24} margin={[-16, 0, 0, 0]} />
        </Button>
      </Column>

      <Row name="boxTipsNode" image="ui_band" width={360} height={56} justify="center" x={0} top={390} hidden>
        <Outlined text="UIFishMain_box_finish" size={26} color="light" width={320} align="center" />
      </Row>

      <IconButton name="btnBack" image="ui_back" size={80} onClick="onBtnBack" left={20} bottom={BOX + 40} />
      <IconButton name="btnHelp" image="ui_help" size={56} onClick="onBtnHelpClick" left={110} bottom={BOX + 40} />
      <TackleBox />
    </SafeArea>
  </Screen>,
);
