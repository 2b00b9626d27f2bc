import { EMValueItemId } from '../../../items/enums';
import {
  Avatar,
  Badge,
  BlueButton,
  type BoxProps,
  Button,
  Card,
  Column,
  Dialog,
  Empty,
  GreenButton,
  GreyButton,
  Heading,
  IconButton,
  Image,
  Items,
  Label,
  List,
  Mask,
  Outlined,
  Page,
  PrimaryButton,
  prefab,
  Resource,
  Row,
  Skeleton,
  Stack,
  Stepper,
  Tab,
  Tabs,
} from '../../../ui/kit';
import { KeepsakePage } from '../gifts/KeepsakePage';
import { HelperFigure, HelperList } from '../roster/pieces';

const PAGE = 686;

/** A price in keepsakes. */
const Price = ({ label, sample = '120', ...props }: BoxProps & { label: string; sample?: string }) => (
  <Row image="ui_label_plate" width={140} height={48} padding={[0, 12, 0, 8]} gap={4} {...props}>
    <Image image="item_keepsake" size={40} />
    <Outlined name={label} sample={sample} size={26} grow align="center" />
  </Row>
);

/** The square, with the desk where each sale is called out. */
const Square = () => (
  <Stack width={PAGE} height={176}>
    <Mask shape="rounded" radius={26} fill>
      <Image image="auction_square" x={0} y={0} />
    </Mask>
    <Skeleton name="desk" skeleton="spine/auction_desk" animation="stand" size={2} x={0} bottom={8} />
  </Stack>
);

// ---- To buy

const Stamp = ({ name, text, color }: { name: string; text: string; color: 'red' | 'grey' }) => (
  <Badge name={name} text={text} color={color} fontSize={26} height={52} angle={8} right={170} top={14} hidden />
);

const onSale = (
  <Card view="UIHelperTradeBuyItem" width={PAGE} height={166} gap={16}>
    <Button name="btn" fill onClick="onBtnClick" />
    <Row
      name="UIHelperPlayerIconItem"
      view="UIHelperPlayerIconNameLevelItem"
      props={{ player_name_limit: 8 }}
      height={120}
      gap={16}
      align="start"
    >
      <Avatar face="player_icon" level="lab_helperlevel" sampleLevel="12" size={108} />
      <Label name="lab_playername" sample="风起长林" size={30} bold width={230} align="left" />
    </Row>
    <Column left={140} top={58} gap={4} align="start" width={530}>
      <Label name="lab_pro" sample={['属性总计：128', 'Total: 128']} size={24} color="soft" width={380} align="left" />
      <Label
        name="lab_skill"
        sample={['技能：【堆货能手】 【小金库】', 'Skills: 【Stacker】 【Nest Egg】']}
        size={22}
        color="info"
        wrap
        width={530}
        align="left"
      />
    </Column>
    <Price label="lab_price" right={16} top={14} />
    <Stamp name="obj_guoqi" text="UIHelperTrade_over" color="grey" />
    <Stamp name="obj_sellsucc" text="UIHelperTrade_sold" color="red" />
  </Card>
);

const choice = (
  <Button
    view="UIHelperTradeBuyPanelPopListItem"
    image="ui_btn_small_grey"
    width={206}
    height={72}
    onClick="onBtnClick"
  >
    <Label
      name="labCommmon"
      sample="堆货能手"
      size={24}
      color="white"
      outline="outlineGrey"
      bold
      left={10}
      right={10}
      align="center"
    />
    <Stack name="objSelect" image="ui_btn_small_gold" fill hidden>
      <Outlined
        name="labSelect"
        sample="堆货能手"
        size={24}
        outline="outlineGold"
        left={10}
        right={10}
        align="center"
      />
    </Stack>
  </Button>
);

const Choices = ({ name, text }: { name: string; text: string }) => (
  <>
    <Heading text={text} />
    <Items name={name} row={choice} wrap width={3 * 206 + 16} gap={8} samples={6} />
  </>
);

const BuyPanel = () => (
  <Column name="UIHelperTradeBuyPanel" view="UIHelperTradeBuyPanel" fill gap={8} align="stretch">
    <Button image="ui_input" height={80} onClick="onBtnPopListClick">
      <Label
        name="btn_poplistlab"
        sample={['按三寸不烂之舌排序', 'By Silver Tongue']}
        size={28}
        left={56}
        right={56}
        align="center"
      />
      <Image name="obj_arrow_down" image="ui_chevron_down" right={20} />
      <Image name="obj_arrow_up" image="ui_chevron_up" right={20} hidden />
    </Button>
    <List
      name="UIListView"
      row={onSale}
      grow
      empty={
        <Stack>
          <Empty name="obj_onHaveHelper" text="UIHelperTrade_none" hidden />
          <Image name="objWait" image="ui_waiting" add={{ TweenRotate: { seconds: 1 } }} hidden />
        </Stack>
      }
    />
    <Row height={84} justify="center" gap={24}>
      <IconButton name="btn_left" image="ui_arrow_left" onClick="onBtnLeftClick" />
      <Stack image="ui_capsule" width={120} height={52}>
        <Outlined name="lab_page" sample="1" size={28} width={90} align="center" />
      </Stack>
      <IconButton name="btn_right" image="ui_arrow_right" onClick="onBtnRightClick" />
    </Row>
    <Stack name="obj_poplistpanel" fill hidden>
      <Button width={4000} height={4000} x={0} y={0} onClick="onBtnPopListClick" />
      <Column image="ui_card_on" blocks live width={PAGE} top={84} padding={24} gap={12} anchor={[0.5, 1]}>
        <Choices name="items_pro" text="UIHelperTrade_byAttribute" />
        <Choices name="items_skill" text="UIHelperTrade_bySkill" />
      </Column>
    </Stack>
  </Column>
);

// ---- To sell

const STALL = { width: PAGE, height: 184 };

const stall = (
  <Stack view="UIHelperTradeSellItem" props={{ player_name_limit: 8 }} {...STALL}>
    <Stack image="ui_card" fill={[14, 0, 0, 0]} />
    <Image image="auction_awning" top={0} x={0} />
    <Stack name="obj_playerInfo" width={400} height={128} left={20} bottom={10}>
      <Button fill onClick="onBtnClick" />
      <Row fill gap={16}>
        <Avatar face="player_icon" level="lab_helperlevel" sampleLevel="12" size={104} />
        <Column grow gap={4} align="start">
          <Label name="lab_playername" sample="风起长林" size={28} bold width={230} align="left" />
          <Label
            name="lab_desc1"
            sample={['属性总计：128', 'Total: 128']}
            size={24}
            color="soft"
            width={280}
            align="left"
          />
          <Label
            name="lab_desc2"
            sample={['技能数量：3', 'Skills: 3']}
            size={24}
            color="soft"
            width={280}
            align="left"
          />
        </Column>
      </Row>
    </Stack>
    <Column name="obj_sell" width={250} height={132} right={12} bottom={8} gap={4}>
      <Row gap={4}>
        <Price label="lab_price" width={130} height={44} />
      </Row>
      <Label
        name="lab_cd"
        sample={['剩余时间：1天23:59:59', 'Time left: 1 d 23:59:59']}
        size={22}
        color="soft"
        width={250}
        align="center"
      />
      <BlueButton small text="UIHelperTradeSell_takeBack" height={60} onClick="onBtnSellCheHuiClick" />
    </Column>
    <Column name="obj_sellCDEnd" width={250} height={132} right={12} bottom={8} gap={12} justify="center" hidden>
      <Label text="UIHelperTradeSell_noBuyer" size={24} color="bad" bold width={250} align="center" />
      <GreenButton small text="UIHelperTradeSell_fetch" onClick="onBtnSellCDEndCheHuiClick" />
    </Column>
    <Row name="obj_sellSucc" left={24} right={24} bottom={10} height={128} gap={16} hidden>
      <Image image="auction_purse" size={92} />
      <Column grow gap={8} align="start">
        <Label text="UIHelperTradeSell_income" size={28} color="good" bold width={300} align="left" />
        <Price label="lab_priceSucc" width={160} />
      </Column>
      <GreenButton small text="get" onClick="onBtnSuccGetRewardClick" />
    </Row>
    <Button
      name="obj_addPanel"
      left={0}
      right={0}
      bottom={0}
      height={144}
      direction="row"
      justify="center"
      gap={16}
      onClick="onBtnAddClick"
      hidden
    >
      <Image image="ui_plus" size={64} />
      <Label text="UIHelperTradeSell_add" size={30} color="title" bold />
    </Button>
  </Stack>
);

const panels = [
  <Page
    view="UIHelperTrade"
    title="UIHelperTrade_title"
    ribbon="purple"
    close="btn_closed"
    resources={<Resource name="money1" item={EMValueItemId.AideCoin} />}
  >
    <Square />
    <Tabs live justify="center">
      <Tab name="tab_buy" text="UIHelperTrade_buy" width={216} grow={false} chosen />
      <Tab name="tab_sell" text="UIHelperTrade_sell" width={216} grow={false} />
      <Tab name="tab_sendXinWu" text="UIHelperTrade_gifts" width={216} grow={false} />
    </Tabs>
    <Stack grow>
      <BuyPanel />
      <Stack name="UIHelperTradeSellPanel" view="UIHelperTradeSellPanel" fill hidden>
        <Mask shape="rounded" radius={26} fill>
          <Image image="auction_street" width={720} height={1320} top={0} x={0} />
        </Mask>
        <Items name="UIListView" row={stall} gap={16} scrolls fill samples={4} />
      </Stack>
      <KeepsakePage name="UIHelperTradeZsxwPanel" fill hidden />
    </Stack>
  </Page>,

  <Dialog
    view="UIHelperTradeSellSecound"
    title="UIHelperTradeSellSecound_title"
    ribbon="purple"
    close="btn_closed"
    height={1130}
  >
    <Stack width={626} height={250}>
      <Mask shape="rounded" radius={24} fill>
        <Image image="auction_square" x={0} bottom={0} scale={1.4} />
      </Mask>
      <Row name="objChosen" fill={[16, 24, 12, 24]} gap={24} hidden>
        <HelperFigure scale={1.1} />
        <Column grow align="start" gap={12}>
          <Outlined name="labPro" sample={['属性总计：128', 'Total: 128']} size={28} width={360} align="left" />
          <Outlined name="labSkill" sample={['技能数量：3', 'Skills: 3']} size={28} width={360} align="left" />
        </Column>
      </Row>
      <Outlined name="objChoose" text="UIHelperTradeSellSecound_choose" size={32} width={580} align="center" />
    </Stack>
    <HelperList grow />
    <Row gap={24}>
      <Button
        image="ui_input"
        direction="row"
        width={280}
        height={88}
        gap={12}
        padding={[0, 16]}
        onClick="onBtnPriceClick"
      >
        <Image image="item_keepsake" size={52} />
        <Label name="labPrice" sample="9999" size={36} bold grow align="center" />
        <Image image="ui_edit" size={40} />
      </Button>
      <PrimaryButton name="btn_sell" text="UIHelperTrade_sell" onClick="onBtnSellClick" />
    </Row>
  </Dialog>,

  <Dialog
    view="UIHelperTradeSellSecoundChangedPrice"
    title="UIHelperTradeSellSecound_changePrice"
    close="btn_closed"
    width={620}
    gap={24}
  >
    <Row gap={8}>
      <Image image="item_keepsake" size={56} />
      <Stepper name="editBox" />
    </Row>
    <PrimaryButton name="btn" text="determine" onClick="onBtnClick" />
  </Dialog>,

  <Dialog
    view="UITradeSellSecoundConfirm"
    title="UITradeSellSecoundConfirm_title"
    close="btnClose"
    width={620}
    gap={24}
  >
    <Label text="UITradeSellSecoundConfirm_question" size={30} width={540} wrap align="center" />
    <Price label="labNum" sample="10" />
    <Row gap={24}>
      <GreyButton name="btnCancel" text="cancel" onClick="onBtnClosedClick" />
      <PrimaryButton name="btnConfirm" text="determine" onClick="onBtnConfirmClick" />
    </Row>
  </Dialog>,
];

export default panels.map((panel) => prefab(`prefabs/panels/${panel.view}`, panel));
