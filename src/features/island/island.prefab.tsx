import { EMValueItemId } from '../../items/enums';
import {
  BlueButton,
  Card,
  Column,
  Cost,
  Dialog,
  GreyButton,
  Heading,
  Image,
  Inset,
  Items,
  Label,
  Outlined,
  Place,
  PrimaryButton,
  prefab,
  Resource,
  RewardSlot,
  Row,
  Skeleton,
  Stack,
  TaskRow,
  TileButton,
} from '../../ui/kit';
import { ShopGoods } from '../activities/activityPages';
import { Room, Tank } from '../fishing/aquarium/tank';
import { BaitBox } from '../fishing/baits';
import { ClickableAvatar } from '../profile/pieces';

/** What a dialog has room for. */
const INSIDE = 626;

const entry = (
  <Dialog
    view="UIActivityHolidayIsland"
    title="UIActivityHolidayIsland_Title"
    ribbon="blue"
    help="helpBtn"
    onHelp="helpClick"
    gap={12}
  >
    <Image image="island_beach" width={610} height={230} />
    <Label
      name="actDesc"
      sample="和五位渔友同场比拼：钓鱼、交付、冲击排行！"
      size={26}
      bold
      width={600}
      align="center"
      wrap
    />
    <Inset self="stretch" padding={[12, 24]} gap={4}>
      <Label name="openTime" sample="活动时间：每天 00:00 - 24:00" size={24} width={560} align="center" />
      <Label name="actDescT" sample="活动结束前5分钟内无法参与" size={22} color="soft" width={560} align="center" />
    </Inset>
    <Row gap={64}>
      <TileButton
        icon="icon_task"
        text="UIActivityHolidayIsland_goals"
        onClick="openAchieve"
        add={{ RgRedPoint: { checkKey: 'HolidayIslandTaskAward' } }}
      />
      <TileButton icon="icon_gift" text="rewardPreview" onClick="onClickReward" />
      <TileButton icon="icon_shop" text="shop" onClick="openShop" />
    </Row>
    <Stack name="stataCon" add={{ ContentSwitch: {} }} width={INSIDE} height={96}>
      <Stack name="join" fill>
        <PrimaryButton name="joinBtn" text="joinActivity" width={300} onClick="joinActiveClick" />
      </Stack>
      <Stack name="unopened" fill hidden>
        <GreyButton name="unopendBtn" text="joinActivity" width={300} onClick="unOpenedActiveClick" />
      </Stack>
      <Stack name="starttime" fill hidden>
        <Label name="startTime" sample="活动开始倒计时：23:59:59" size={30} color="title" bold />
      </Stack>
    </Stack>
    <Label name="actCnt" sample="今日剩余参与次数：3" size={24} color="soft" />
  </Dialog>
);

const bait = (
  <Dialog view="UIActHolidayIsLandBait" title="UIFishBait_title" ribbon="blue" gap={24}>
    <BaitBox />
    <BlueButton name="btnBuy" text="UIActHolidayIsLandBait_buy" onClick="onBtnShopClick" />
  </Dialog>
);

// ---- After the match

const award = (
  <Dialog view="UIActHolidayIsLandAward" title="UIActHolidayIsLandAward_title" ribbon="gold" gap={16} live>
    <Stack width={INSIDE} height={330}>
      <Skeleton name="effect" skeleton="effect/island_ending" animation="stand" size={2} x={0} y={-10} />
      <Place sample={1} scale={2.2} x={0} y={-10} />
    </Stack>
    <Label text="yoursRank" size={30} color="title" bold />
    <Inset self="stretch" align="center" padding={16}>
      <Items
        name="UIItemsEx"
        row={<RewardSlot size={104} />}
        direction="row"
        wrap
        justify="center"
        gap={8}
        width={560}
        samples={3}
      />
    </Inset>
    <Row gap={24}>
      <BlueButton name="btnRank" text="UITradeGameResult_text_lookBenLunRank" onClick="onBtnRank" />
      <PrimaryButton name="btnOK" text="comfirml" onClick="onBtnClosedClick" />
    </Row>
  </Dialog>
);

const member = (
  <Card view="UIActHolidayIsLandRankItem" width={INSIDE} height={112} gap={12}>
    <Image name="objMe" image="island_plank_me" fill hidden />
    <Place />
    <ClickableAvatar size={84} level="labPlayerLv" sampleLevel="Lv.38" />
    <Label name="labPlayerName" sample="风起长林" size={28} bold grow align="left" />
    <Row gap={8} width={150}>
      <Image image="item_islandScore" size={44} />
      <Label name="labScore" sample="1280" size={30} color="title" bold grow align="left" />
    </Row>
  </Card>
);

const rank = (
  <Dialog view="UIActHolidayIsLandRank" title="UIActHolidayIsLandRank_title" ribbon="gold" height={860}>
    <Items name="UIItemsEx" row={member} gap={12} scrolls grow self="stretch" samples={6} />
  </Dialog>
);

// ---- Achievements and the shop

const tasks = (
  <Dialog view="UIActHolidayIsLandTask" title="UIActHolidayIsLandTask_title" ribbon="blue" height={956}>
    <Image image="island_banner" width={INSIDE} height={182} />
    <Items
      name="UIItemsEx"
      row={
        <TaskRow view="UIActHolidayIsLandTaskItem" width={INSIDE} height={212} sample="海岛常客">
          <Label name="labDesc" sample="累计交付20条渔获" size={24} color="soft" align="left" />
        </TaskRow>
      }
      gap={12}
      scrolls
      grow
      self="stretch"
      samples={3}
    />
  </Dialog>
);

const shop = (
  <Dialog
    view="UIActHolidayIsLandShop"
    title="UIActHolidayIsLandShop_title"
    ribbon="blue"
    width={740}
    height={1214}
    gap={12}
  >
    <Image image="island_banner" width={686} height={200} />
    <Resource item={EMValueItemId.IslandShopCoin} />
    <Items name="UIItemsEx" row={<ShopGoods />} direction="row" wrap gap={8} width={664} grow scrolls samples={6} />
  </Dialog>
);

// ---- What somebody fishes with

const attribute = (
  <Row view="UIIslandAttributeItem" width={560} height={44} gap={16}>
    <Label name="labProName" sample="钓鱼速度:" color="soft" grow align="left" />
    <Label name="labMine" sample="我：+12%" size={22} color="info" width={170} align="right" />
    <Label name="labProValue" sample="+12%" bold width={130} align="right" />
  </Row>
);

const special = (
  <Column view="UISpecialAttributeItem" width={560} gap={4} align="stretch">
    <Label name="labProName" sample="【鱼群好友】" size={26} color="#8a3fc4" bold align="left" />
    <Label name="labProValue" sample="水族箱中其他鱼的属性提高20%" size={24} color="soft" align="left" wrap />
  </Column>
);

const attributes = (
  <Dialog
    view="UIActivityHolidayIslandAttributeDetails"
    title="UIActivityHolidayIsland_Title_att_details"
    ribbon="blue"
    help="helpBtn"
    onHelp="helpClick"
    height={940}
  >
    <Heading text="UIActivityHolidayIsland_base_attributes" />
    <Inset self="stretch" grow padding={[12, 24]}>
      <Items name="baseList" row={attribute} gap={4} scrolls grow samples={8} />
    </Inset>
    <Heading text="UIActivityHolidayIsland_special_attributes" />
    <Inset self="stretch" height={270} padding={[12, 24]}>
      <Items name="speList" row={special} gap={12} scrolls grow samples={2} />
      <Label name="emptyNode" text="UIActivityHolidayIsland_no_special" color="soft" x={0} y={0} hidden />
    </Inset>
  </Dialog>
);

const growth = (
  <Dialog view="UIActFishAquariumGreade" title="UIFishAquariumGreade_title" ribbon="blue">
    <Stack width={INSIDE} height={190}>
      <Tank fill sunk={60} />
      <Row image="ui_label_plate" height={72} padding={[0, 32]} gap={16} live x={0} y={0}>
        <Outlined name="labCurLevel" sample="当前等级：12" size={30} />
        <Row name="objNext" gap={16}>
          <Image image="ui_arrow_right" size={30} />
          <Outlined name="labNextLevel" sample="下一级：13" size={30} color="gold" />
        </Row>
      </Row>
    </Stack>
    <Heading text="UIFishAquariumGreade_room" />
    <Items name="itemsEx" row={<Room width={INSIDE} />} gap={8} samples={4} />
    <Stack name="contentStatu" add={{ ContentSwitch: {} }} width={INSIDE} height={160}>
      <Column name="up" fill gap={12} justify="center">
        <Cost name="cost" sampleIcon="item_islandScore" sample="240" />
        <Stack width={300} height={92}>
          <PrimaryButton name="btnLevelup" text="levelUp" width={300} onClick="onBtnLevelup" />
          <GreyButton name="btnUpLevelGray" text="levelUp" width={300} onClick="onBtnBoxGray" x={0} y={0} hidden />
        </Stack>
      </Column>
      <Stack name="isMaxLevel" fill hidden>
        <Label text="UIFishAquariumGreade_max" size={32} color="title" bold />
      </Stack>
    </Stack>
  </Dialog>
);

export default [
  prefab('prefabs/panels/UIActivityHolidayIsland', entry),
  prefab('prefabs/panels/UIActHolidayIsLandBait', bait),
  prefab('prefabs/panels/UIActHolidayIsLandAward', award),
  prefab('prefabs/panels/UIActHolidayIsLandRank', rank),
  prefab('prefabs/panels/UIActHolidayIsLandTask', tasks),
  prefab('prefabs/panels/UIActHolidayIsLandShop', shop),
  prefab('prefabs/panels/UIActivityHolidayIslandAttributeDetails', attributes),
  prefab('prefabs/panels/UIActFishAquariumGreade', growth),
];
