import {
  BlueButton,
  Box,
  Button,
  Card,
  CloseButton,
  Column,
  Cost,
  Countdown,
  Dialog,
  Fill,
  GreenButton,
  Image,
  Inset,
  Items,
  Label,
  List,
  Mask,
  Outlined,
  Place,
  PriceTag,
  PrimaryButton,
  prefab,
  Resource,
  RewardSlot,
  Row,
  SafeArea,
  Screen,
  ScrollView,
  Skeleton,
  Stack,
  Stepper,
  TileButton,
} from '../../../ui/kit';
import { ClickableAvatar } from '../../profile/pieces';

const INSIDE = 686;
/** Below the harbour: the boat's stall, and the warehouse. */
const LAND = 800;
const GOODS = { width: 220, height: 172 };
const STALL = 2 * GOODS.height + 12;
const STOCK = { width: 126, height: 156 };

// ---- The harbour

const Harbour = () => (
  <Mask fill={[0, 0, LAND - 40, 0]}>
    <Fill color="#3fa3e6" fill />
    <Image image="trade_harbour" x={0} bottom={0} />
    <Skeleton skeleton="spine/trade_gulls" animation="stand" size={2} x={0} bottom={370} />
    <Skeleton name="effectBoat" skeleton="spine/trade_boats" size={2} x={-160} bottom={92} />
    <Skeleton skeleton="spine/trade_waves" animation="stand" size={2} x={0} bottom={70} />
    <Image image="trade_quay" x={0} bottom={-24} />
  </Mask>
);

const NOTICE = { width: 350, height: 262 };

/** A parrot has put it up. */
const Notice = () => (
  <Box name="UITradeGameYaoYan" view="UITradeGameYaoYan" {...NOTICE} right={8} bottom={LAND + 32}>
    <Stack name="objPanel" fill hidden>
      <Stack name="anim" {...NOTICE} x={0} y={0}>
        <Image image="trade_notice" fill />
        <Image image="trade_parrot" size={92} right={-4} top={-66} />
        <ScrollView name="scrollView" width={312} height={230} x={0} y={0} gap={4} align="start" live>
          <Label name="labNewsTitle" text="UITradeGame_news" size={22} color="good" bold width={300} align="left" />
          <Label name="labNews" sample="丝线果然涨价了！" size={24} width={308} wrap align="left" />
          <Label name="labYaoYanTitle" text="UITradeGame_rumour" size={22} color="info" bold width={300} align="left" />
          <Label name="labYaoYan" sample="北方提前下雪了，人人都想织毛衣。" size={24} width={308} wrap align="left" />
        </ScrollView>
        <Image name="objUp" image="ui_chevron_up" top={-6} x={0} hidden />
        <Image name="objDown" image="ui_chevron_down" bottom={-6} x={0} hidden />
      </Stack>
    </Stack>
  </Box>
);

/** Hangs from the awning. */
const BoatSign = () => (
  <Row
    name="UITradeGameUp"
    view="UITradeGameUp"
    image="ui_label_plate"
    height={52}
    padding={[0, 24, 0, 12]}
    gap={8}
    x={0}
    bottom={LAND - 30}
  >
    <Image name="iconBoat" sampleImage="trade_boat1" width={46} height={44} />
    <Outlined name="labLun" sample={['第2/10轮，', '2/10, ']} size={24} width={120} align="right" />
    <Row name="objCD" gap={4}>
      <Outlined name="labBoatCD" sample={['25秒', '25 s']} size={24} color="gold" width={64} align="left" />
    </Row>
  </Row>
);

// ---- The stall

const goods = (
  <Button view="UITradeGameBoatShopItem" image="trade_crate" onClick="onBtnClick" {...GOODS}>
    <Column fill={[8, 10]} justify="between">
      <Label
        name="labName"
        sample={['水晶球', 'Crystal balls']}
        size={24}
        color="title"
        bold
        width={196}
        align="center"
      />
      <Image name="icon" sampleImage="trade_silk" size={64} />
      <Stack name="objCost" width={190} height={58}>
        <PriceTag name="UICostIdNum" width={190} height={58} sampleIcon="item_tradeCoin" sample="62" />
        <Outlined name="objFree" text="free" size={28} color="gold" x={0} y={0} hidden />
      </Stack>
    </Column>
    <Stack name="objHeld" image="ui_badge_green" height={40} minWidth={48} padding={[0, 8]} right={-4} top={36}>
      <Outlined name="labHeld" sample="62" size={22} />
    </Stack>
  </Button>
);

const Stall = () => (
  <Stack width={INSIDE} height={STALL + 44}>
    <Items
      name="objShopItems"
      row={goods}
      wrap
      gap={12}
      width={3 * GOODS.width + 24}
      height={STALL}
      bottom={0}
      samples={6}
    />
    <Box name="objCurtain" width={INSIDE} height={STALL + 44} x={0} y={0} blocks>
      <Skeleton name="effectShop" skeleton="spine/trade_curtain" size={2} x={0} top={0} />
      <Row name="objWaiting" image="ui_label_plate" height={64} width={380} x={0} y={0} gap={0} justify="center">
        <Outlined text="UITradeGame_waiting" size={28} align="right" />
        <Outlined name="labPoint" size={28} width={36} align="left" add={{ TweenLabWait: { loadPlay: true } }} />
      </Row>
    </Box>
    <Image name="effectShopLianZi" image="trade_awning" top={-26} x={0} />
  </Stack>
);

// ---- The warehouse

const stock = (
  <Button view="UITradeGameBagItem" onClick="onBtnClick" image="ui_card" {...STOCK}>
    <Column fill={[8, 6]} gap={4} justify="between">
      <Stack width={112} height={88}>
        <Image name="icon" sampleImage="trade_tea" size={76} y={6} />
        <Outlined name="labNum" sample="x100" size={24} width={106} align="right" bottom={-4} />
      </Stack>
      <Stack width={110} height={36}>
        <Label name="labPrice" sample="128" size={26} color="good" bold width={100} align="center" />
        <Label
          name="objNoSell"
          text="UITradeGame_unwanted"
          size={22}
          color="soft"
          width={104}
          align="center"
          x={0}
          y={0}
          hidden
        />
      </Stack>
    </Column>
  </Button>
);

const Warehouse = () => (
  <Column gap={8} width={INSIDE} align="stretch">
    <Row gap={8} height={84}>
      <Image image="trade_warehouse" size={56} />
      <Label text="UITradeGame_warehouse" size={28} color="title" bold align="left" />
      <Label name="labCangKu2" sample="100/120" size={28} bold width={112} align="left" />
      <Stack grow height={80}>
        <Label
          name="labCangKuNoCanKuoCang"
          text="UITradeGame_largest"
          size={22}
          color="soft"
          fill
          align="right"
          hidden
        />
      </Stack>
      <GreenButton
        small
        name="btnAddCangKu"
        text="UITradeGame_extend"
        width={190}
        height={72}
        onClick="onBtnAddCangKu"
      />
    </Row>
    <Items
      name="UIItemsEx"
      row={stock}
      wrap
      scrolls
      gap={12}
      height={STOCK.height + 56}
      width={5 * STOCK.width + 48}
      align="start"
      self="center"
      samples={5}
      empty={<Label text="UITradeGame_empty" size={26} color="soft" width={560} wrap align="center" />}
    />
  </Column>
);

const board = (
  <Screen view="UITradeGame" blocks>
    <Harbour />
    <Stack image="ui_page" height={LAND} left={0} right={0} bottom={-24} />
    <Column x={0} bottom={0} width={INSIDE} height={LAND - 40} gap={12}>
      <Stall />
      <Warehouse />
    </Column>
    <BoatSign />
    <Notice />
    <SafeArea>
      <Row top={16} left={16} gap={16} besideMenu>
        <Stack name="money1_maoyibi" image="ui_capsule" width={176} height={52} add={{ TokenGoal: {} }}>
          <Image name="iconMoney1" sampleImage="item_tradeCoin" size={56} left={-6} />
          <Outlined name="labMoney1_mnaoyibi" sample="12800" size={26} left={50} right={12} align="center" />
        </Stack>
        <Resource icon="icon_diamond" label="labMoney2_zuanshi" plus="btnAddZuanShi" onPlus="onBtnAddZuanShi" />
      </Row>
      <Column top={84} left={16} gap={8} align="start">
        <Row image="ui_label_plate" height={48} padding={[0, 16, 0, 8]}>
          <Countdown name="labCD" sample="00:04:59" color="white" />
        </Row>
        <TileButton name="btnTeam" icon="icon_rank" text="rank" onClick="onBtnTeamClick" />
      </Column>
      <CloseButton top={12} right={12} belowMenu={8} />
    </SafeArea>
  </Screen>
);

// ---- Deals

const Slot = ({ size = 120 }: { size?: number }) => (
  <Stack image="trade_crate" size={size}>
    <Image name="icon" sampleImage="trade_silk" size={size * 0.7} />
  </Stack>
);

const buy = (
  <Dialog view="UITradeGameGoodsBuy" title="buy" ribbon="blue" width={620} gap={24}>
    <Inset direction="row" align="center" self="stretch" gap={24}>
      <Slot />
      <Column grow align="stretch" gap={8}>
        <Label name="labName" sample={['水晶球', 'Crystal balls']} size={32} color="title" bold align="left" />
        <Label name="labPrice" sample={['单价：190', 'Price: 190']} size={26} align="left" />
        <Label name="labRoom" sample={['货仓剩余空间：100', 'Room left: 100']} size={24} color="soft" align="left" />
      </Column>
    </Inset>
    <Stepper name="count" />
    <Row gap={24}>
      <Cost name="cost" sampleIcon="item_tradeCoin" />
      <PrimaryButton name="btnBuy" text="buy" onClick="onBtnBuyClick" />
    </Row>
  </Dialog>
);

const Fact = ({ text, name, sample }: { text: string; name: string; sample: string }) => (
  <Row gap={8} self="stretch">
    <Label text={text} size={24} color="soft" align="left" />
    <Label name={name} sample={sample} size={26} bold grow align="left" />
  </Row>
);

const sell = (
  <Dialog view="UITradeGameGoodsSell" title="UITradeGameGoodsSell_title" ribbon="green" width={620} gap={24} live>
    <Inset direction="row" align="center" self="stretch" gap={24}>
      <Slot />
      <Column grow align="stretch" gap={4}>
        <Label name="labName" sample={['水晶球', 'Crystal balls']} size={32} color="title" bold align="left" />
        <Fact text="UITradeGameGoodsSell_held" name="labHaveCount" sample="100" />
        <Fact text="UITradeGameGoodsSell_paid" name="labPaid" sample="190" />
      </Column>
    </Inset>
    <Row name="objDesc" width={556} height={80} justify="center">
      <Label
        name="labUpNoHaveSellDesc"
        sample={[
          '当前商船不收购该货物，\n只能以买入价的25%出售',
          'This ship has no use for it\nand pays 25% of what you paid',
        ]}
        size={24}
        color="bad"
        width={540}
        wrap
        align="center"
      />
    </Row>
    <Stepper name="count" />
    <Row gap={24} width={500} justify="center">
      <Row image="ui_label_plate" height={48} width={190} padding={[0, 16, 0, 8]} gap={8}>
        <Image name="iconNeedMoney" sampleImage="item_tradeCoin" size={44} />
        <Outlined name="labNeedMoney" sample="12800" size={26} grow align="center" />
      </Row>
      <PrimaryButton name="btnSell" text="UITradeGameGoodsSell_title" onClick="onBtnSellClick" />
    </Row>
  </Dialog>
);

const extend = (
  <Dialog view="UITradeGameBuyCapacity" title="UITradeGame_extend" ribbon="green" width={580} gap={24}>
    <Inset self="stretch" align="center" gap={16}>
      <Image image="trade_warehouse" size={90} />
      <Row gap={16}>
        <Label name="labCount" sample="100" size={40} bold width={120} align="right" />
        <Image image="ui_chevron_right" size={36} />
        <Label name="labNext" sample="120" size={40} color="good" bold width={120} align="left" />
      </Row>
      <Label
        name="labDesc"
        sample={['增加20格空间，仅本局有效', '20 more places, for this round']}
        size={24}
        color="soft"
        width={460}
        wrap
        align="center"
      />
    </Inset>
    <Row gap={24}>
      <Cost name="UICostIdNum" sampleIcon="item_tradeCoin" sample="4800" />
      <PrimaryButton name="btnBuy" text="buy" onClick="onBtnBuyClick" />
    </Row>
  </Dialog>
);

// ---- The traders, and how it ends

const trader = (
  <Card view="UITradeRankItem" width={626} height={120} gap={12}>
    <Place />
    <ClickableAvatar size={88} level="labPlayerLv" sampleLevel="Lv.38" />
    <Column grow align="start">
      <Column gap={4} align="start" live>
        <Label name="labPlayerName" sample="风起长林" size={30} bold width={200} align="left" />
        <Label name="objMe" text="UITradeTeam_me" size={22} color="good" bold width={200} align="left" hidden />
      </Column>
    </Column>
    <Row gap={8} width={168}>
      <Image name="iconScore" sampleImage="item_tradeCoin" size={44} />
      <Label name="labScore" sample="12800" size={30} color="title" bold grow align="left" />
    </Row>
  </Card>
);

const traders = (view: string, title: string) => (
  <Dialog view={view} title={title} ribbon="blue" height={1100}>
    <List name="traders" row={trader} grow self="stretch" />
    <Stack height={92}>
      <BlueButton name="btnReward" text="rankReward" onClick="onBtnRewardClick" />
    </Stack>
  </Dialog>
);

const result = (
  <Dialog view="UITradeGameResult" titleName="labTitle" sampleTitle="贸易结算" ribbon="gold" width={620} gap={16} live>
    <Stack width={300} height={260}>
      <Skeleton name="effect" skeleton="spine/trade_result" size={2} x={0} y={0} />
    </Stack>
    <Row gap={12}>
      <Label text="UITradeGameResult_place" size={30} color="title" bold />
      <Outlined name="labBestRank" sample="10" size={60} color="gold" width={110} align="left" />
    </Row>
    <Column name="rewardNode" width={556} height={130} justify="center">
      <Items name="UIItemsExContent" row={<RewardSlot size={104} />} direction="row" gap={8} height={112} samples={5} />
      <Items
        name="UIItemsExScrollView"
        row={<RewardSlot size={104} />}
        direction="row"
        gap={8}
        scrolls
        width={552}
        height={112}
        x={0}
        y={0}
        hidden
      />
    </Column>
    <Row gap={24} height={100}>
      <BlueButton name="btnRank" text="rank" width={220} onClick="onBtnRankClick" />
      <PrimaryButton text="comfirml" width={260} onClick="onBtnClosedClick" />
    </Row>
  </Dialog>
);

export default [
  prefab('prefabs/panels/UITradeGame', board),
  prefab('prefabs/panels/UITradeGameGoodsBuy', buy),
  prefab('prefabs/panels/UITradeGameGoodsSell', sell),
  prefab('prefabs/panels/UITradeGameBuyCapacity', extend),
  prefab('prefabs/panels/UITradeTeam', traders('UITradeTeam', 'UITradeTeam_title')),
  prefab('prefabs/panels/UITradeRank', traders('UITradeRank', 'UITradeRank_title')),
  prefab('prefabs/panels/UITradeGameResult', result),
];
