import { EMValueItemId } from '../../../items/enums';
import {
  Badge,
  BlueButton,
  type BoxProps,
  Button,
  type Children,
  Column,
  Cost,
  CountdownBar,
  Dialog,
  type DialogProps,
  Empty,
  GreenButton,
  Heading,
  Image,
  Inset,
  Items,
  Label,
  List,
  Mask,
  Outlined,
  PrimaryButton,
  prefab,
  RedButton,
  Resource,
  RewardSlot,
  Rewards,
  RichText,
  Row,
  ScrollView,
  Skeleton,
  Stack,
  Stepper,
  Tab,
  Tabs,
} from '../../../ui/kit';
import { FestivalPage } from '../../activities/festivalPages';

const PAGE = 686;

/** Children of which one is shown, by its name. */
const Switch = ({ name, ...props }: BoxProps) => <Stack name={name} add={{ ContentSwitch: {} }} {...props} />;

/** The street by night; what stands on it comes as children. */
const Street = ({ children, ...props }: BoxProps) => (
  <Stack height={264} {...props}>
    <Mask shape="rounded" radius={26} fill>
      <Image image="market_street" x={0} bottom={-8} />
    </Mask>
    {children}
  </Stack>
);

// ---- The market

interface MarketTabProps extends BoxProps {
  text: string;
  onClick: string;
}

/** Unlike others, these can refuse to be chosen. */
const MarketTab = ({ name, text, onClick, ...props }: MarketTabProps) => (
  <Button name={name} width={216} height={80} onClick={onClick} sound="panel_open" {...props}>
    <Switch name={`${name}Switch`} fill>
      <Stack name="common" fill={[4, 0]} image="ui_tab_pill">
        <Label text={text} size={28} color="soft" bold align="center" />
      </Stack>
      <Stack name="press" fill={[4, 0]} image="ui_tab_pill_on" hidden>
        <Outlined text={text} size={28} outline="outlineGold" />
      </Stack>
    </Switch>
  </Button>
);

/** Widths of the columns: what, how many, for how much, whose. */
const COLUMNS = [104, 130, 170, 218];

const Headings = ({ texts }: { texts: string[] }) => (
  <Row height={32} padding={[0, 16]} gap={8}>
    {texts.map((text, index) => (
      <Label text={text} size={22} color="soft" bold width={COLUMNS[index]} align="center" />
    ))}
  </Row>
);

const order = (
  <Stack view="UIActFireworksTradeItem" width={PAGE} height={88}>
    <Switch name="bgContent" fill>
      <Image name="info" image="ui_card" fill />
      <Image name="infoSelect" image="ui_card_on" fill hidden />
      <Image name="npc" image="market_npc" fill hidden />
      <Image name="npcSelect" image="market_npc_on" fill hidden />
    </Switch>
    <Button fill onClick="onSelect" sound="panel_open" />
    <Row fill padding={[0, 16]} gap={8}>
      <Stack width={COLUMNS[0]} height={72}>
        <Image image="item_fireworks" size={64} />
      </Stack>
      <Label name="labCnt" sample="99" size={30} bold width={COLUMNS[1]} align="center" />
      <Row image="ui_label_plate" width={COLUMNS[2]} height={52} padding={[0, 16, 0, 8]} gap={4}>
        <Image name="imgIcon" sampleImage="item_fireCoin" size={44} />
        <Outlined name="labPrice" sample="x30" size={28} grow align="center" />
      </Row>
      <Stack width={COLUMNS[3]} height={80}>
        <Row gap={8} live>
          <Image name="npcTag" image="market_face" hidden />
          <Label name="labName" sample="风起长林.." size={26} bold width={138} align="center" />
        </Row>
      </Stack>
    </Row>
  </Stack>
);

interface OrdersProps {
  view: string;
  headings: string[];
  button: string;
  text: string;
  /** Above the list. */
  children?: Children;
}

const Orders = ({ view, headings, button, text, children }: OrdersProps) => (
  <Column name={view} view={view} fill gap={8} align="stretch" hidden>
    <Headings texts={headings} />
    {children}
    <List
      name="list"
      row={order}
      grow
      gap={8}
      empty={
        <Stack>
          <Empty name="emptyNode" text="fireworksNoEntrustmentTemporarily" hidden />
          <Image name="objWait" image="ui_waiting" add={{ TweenRotate: { seconds: 1 } }} hidden />
        </Stack>
      }
    />
    <Row justify="center">
      <PrimaryButton name={button} text={text} onClick="onBtnTradeClick" />
    </Row>
  </Column>
);

// ---- The player's stalls

const rule = (
  <Column view="UIActFireworksEntrustHelpItem" width={640} live>
    <RichText
      name="labText"
      sample={['自定数量和单价，出售所得会扣除手续费。', 'Name your price. Of what you sell, a fee is kept back.']}
      size={22}
      color="soft"
      width={640}
      align="center"
    />
  </Column>
);

const Figure = ({ name, sample, children }: { name: string; sample: string; children: Children }) => (
  <Column gap={4} width={170}>
    <Label name={`${name}Desc`} sample="求购单价" size={22} color="soft" width={170} align="center" />
    <Row height={44} gap={4}>
      {children}
      <Label name={name} sample={sample} size={30} bold width={110} align="center" />
    </Row>
  </Column>
);

const stall = (
  <Stack view="UIActFireworksEntrustItem" width={PAGE} height={144}>
    <Switch name="content" fill>
      <Stack name="info" fill>
        <Stack image="ui_card" fill={[14, 0, 0, 0]} />
        <Image image="market_awning" top={0} x={0} />
        <Row fill={[34, 16, 4, 16]} gap={8}>
          <Switch name="typeContent" width={120} height={56}>
            <Badge name="buy" text="qiuGou" color="blue" fontSize={26} height={52} />
            <Badge name="sale" text="fireworksOnSale" color="red" fontSize={26} height={52} hidden />
          </Switch>
          <Figure name="labCnt" sample="12/99">
            <Image image="item_fireworks" size={44} />
          </Figure>
          <Figure name="labPrice" sample="x30">
            <Image name="imgIcon" sampleImage="item_fireCoin" size={44} />
          </Figure>
          <Switch name="btnContent" grow height={80}>
            <GreenButton small name="award" text="get" onClick="onBtnGetAwardClick" />
            <RedButton small name="cancel" text="fireworksStop" onClick="onBtnCancelClick" hidden />
          </Switch>
        </Row>
      </Stack>
      <Stack name="empty" fill hidden>
        <Image image="market_shutter" bottom={0} x={0} />
        <Image image="market_awning" top={0} x={0} />
        <BlueButton small text="fireworksNewOrder" icon="ui_plus" width={260} onClick="onBtnCreateClick" bottom={22} />
      </Stack>
    </Switch>
  </Stack>
);

const market = (
  <FestivalPage
    view="UIActFireworksTrade"
    title="UIBloomFireworksMarket"
    ribbon="purple"
    help="btnHelp"
    onHelp="onBtnHelpClick"
    close="btnClose"
    sound="panel_open"
    gap={12}
    padding={[32, 24, 24, 24]}
  >
    <Street height={286}>
      <Skeleton name="keeper" skeleton="spine/market_keeper" animation="stand" size={2} x={0} bottom={4} />
      <CountdownBar name="labTime" sample="活动已结束，26时05分后关闭" top={26} />
      <Resource name="fireCoin" item={EMValueItemId.FireCoin} left={16} bottom={12} />
      <Resource name="fireBindCoin" item={EMValueItemId.FireBindCoin} left={16} bottom={12} hidden />
      <Resource name="fireworks" item={EMValueItemId.Fireworks} right={12} bottom={12} />
    </Street>
    <Tabs live>
      <MarketTab name="btnBuy" text="fireworksBuyFireworks" onClick="onBtnBuyClick" />
      <MarketTab name="btnSale" text="fireworksSellingFireworks" onClick="onBtnSaleClick" />
      <MarketTab
        name="btnEntrust"
        text="submitEntrustment"
        onClick="onBtnEntrustClick"
        add={{ RgRedPoint: { checkKey: 'FireWorksEntrust' } }}
      />
    </Tabs>
    <Stack grow>
      <Orders
        view="UIActFireworksTradeBuy"
        headings={['fireworksSellingItems', 'fireworksSalesQuantity', 'fireworksUnitPriceForSale', 'fireworksSeller']}
        button="btnBuy"
        text="buy"
      >
        <Stack name="npcNode" view="UIActFireworksTradeItem" width={PAGE} height={88}>
          {order.children}
        </Stack>
      </Orders>
      <Orders
        view="UIActFireworksTradeSale"
        headings={['fireworksBuyItems', 'purchaseQuantity', 'purchaseUnitPrice', 'fireworksBuyer']}
        button="btnSale"
        text="chuShou"
      />
      <Column name="UIActFireworksEntrust" view="UIActFireworksEntrust" fill align="stretch" hidden>
        <ScrollView grow gap={12} live>
          <Items name="helpList" row={rule} gap={4} samples={2} />
          <Items name="list" row={stall} gap={12} samples={4} />
        </ScrollView>
      </Column>
    </Stack>
  </FestivalPage>
);

// ---- Its dialogs

/** What a dialog is about stands on the street, in the light of a stall. */
const TradeDialog = ({ children, icon, label, ...props }: DialogProps & { icon: string; label: string }) => (
  <Dialog width={620} gap={24} ribbon="purple" close="btnClose" {...props}>
    <Street width={556} height={190}>
      <Image image="market_light" size={230} />
      <Image name={icon} sampleImage="item_fireworks" size={112} y={14} />
      <Outlined name={label} sample="烟花" size={28} bottom={10} width={400} align="center" />
    </Street>
    {children}
  </Dialog>
);

const dialogs = [
  <TradeDialog view="UIActFireworksTradeMassBuy" title="fireworksBullkPurchase" icon="icon" label="labItemName">
    <Heading text="fireworksPurchaseQuantity" />
    <Stepper name="editBox" />
    <Row gap={12}>
      <Label text="fireworksTotalPrice" size={28} color="soft" />
      <Cost name="costItem" sampleIcon="item_fireCoin" sample="2970" />
    </Row>
    <PrimaryButton name="btnBuy" label="labBtnText" sample="购买" onClick="onBtnBuyClick" />
  </TradeDialog>,

  <TradeDialog view="UIActFireworksTradeMassSale" title="fireworksBulkSale" icon="saleIcon" label="labSaleName">
    <Row gap={12}>
      <Label text="fireworksHeld" size={28} color="soft" />
      <Label name="labSaleOwnCnt" sample="128" size={30} bold />
    </Row>
    <Heading text="fireworksSalesQuantity" />
    <Stepper name="editBox" />
    <Row gap={12}>
      <Label text="fireworksAvailable" size={28} color="soft" />
      <Row image="ui_label_plate" height={48} padding={[0, 16, 0, 8]} gap={8}>
        <Image name="imgAward" sampleImage="item_fireBindCoin" size={44} />
        <Outlined name="labAwardCnt" sample="2673" size={26} align="center" />
      </Row>
    </Row>
    <PrimaryButton name="btnSale" label="labBtnText" sample="出售" onClick="onBtnSaleClick" />
  </TradeDialog>,

  <Dialog view="UIActFireworksEntrustSubmit" title="fireworksNewOrder" ribbon="purple" close="btnClose" gap={16}>
    <Street self="stretch" height={236}>
      <Skeleton skeleton="spine/market_keeper" animation="stand" size={2} x={0} bottom={4} />
      <Resource name="fireCoin" item={EMValueItemId.FireCoin} left={12} bottom={8} width={150} />
      <Resource name="fireBindCoin" item={EMValueItemId.FireBindCoin} left={12} bottom={8} width={150} hidden />
      <Resource item={EMValueItemId.Fireworks} right={8} bottom={8} width={150} />
    </Street>
    <Tabs>
      <Tab name="btnBuy" text="buyFireworks" chosen />
      <Tab name="btnSale" text="fireworksSales" />
    </Tabs>
    <Inset self="stretch" align="center" gap={12}>
      <Label name="labCntDesc" sample="求购数量" size={28} color="title" bold width={400} align="center" />
      <Stepper name="editBoxCnt" />
      <Label name="labPriceDesc" sample="求购单价" size={28} color="title" bold width={400} align="center" />
      <Stepper name="editBoxPrice" />
    </Inset>
    <Row gap={12}>
      <Label name="labTotol" sample="预计总价" size={28} color="soft" width={180} align="right" />
      <Cost name="costItem" sampleIcon="item_fireCoin" sample="2970" />
    </Row>
    <PrimaryButton name="btnSubmit" text="submitNow" onClick="onBtnSubmitClick" />
  </Dialog>,
];

const Line = ({ text, name, children }: { text: string; name?: string; children: Children }) => (
  <Row name={name} height={44} gap={16} self="stretch">
    <Label text={text} size={28} color="soft" grow align="left" />
    {children}
  </Row>
);

const Count = ({ name, sample }: { name: string; sample: string }) => (
  <Label name={name} sample={sample} size={30} bold width={160} align="right" />
);

const result = (
  <Dialog
    view="UIActFireworksEntrustResult"
    titleName="labTitle"
    sampleTitle="出售详情"
    ribbon="purple"
    close={false}
    gap={16}
  >
    <Inset self="stretch" gap={8}>
      <Line text="delegateType">
        <Switch name="typeContent" width={160} height={44}>
          <Badge name="buy" text="qiuGou" color="blue" right={0} />
          <Badge name="sale" text="fireworksOnSale" color="red" right={0} hidden />
        </Switch>
      </Line>
      <Line text="entrustedQuantity">
        <Count name="labTotalCnt" sample="99" />
      </Line>
      <Line text="completedQuantity">
        <Count name="labFinishCnt" sample="48" />
      </Line>
      <Stack height={44} self="stretch">
        <Line text="serviceCharge" name="feeNode">
          <Image image="item_fireBindCoin" size={40} />
          <Label name="labFee" sample="140" size={30} bold width={90} align="right" />
        </Line>
      </Stack>
    </Inset>
    <Rewards name="awardsList" row={<RewardSlot view="UIActFireworksEntrustAwardItem" />} text="getRewards" />
    <PrimaryButton name="btnSure" text="determine" onClick="onBtnSureClick" />
  </Dialog>
);

export default [market, ...dialogs, result].map((panel) => prefab(`prefabs/panels/${panel.view}`, panel));
