import { EMValueItemId } from '../../../items/enums';
import {
  BlueButton,
  Button,
  Column,
  Cost,
  Dialog,
  Empty,
  GreenButton,
  GreyButton,
  Image,
  Items,
  Label,
  Mask,
  Outlined,
  Page,
  PrimaryButton,
  prefab,
  Resource,
  Row,
  Stack,
  Tab,
  Tabs,
  Tag,
  Title,
} from '../../../ui/kit';
import { GOODS, GoodsDot, GoodsHead, GoodsPicture, GoodsPrice } from '../../shops/goods';

const PAGE = 686;

const goods = (
  <Button view="UIFishShopItem" onClick="onBtnClick" image="ui_card" {...GOODS}>
    <Column fill={[12, 12]} gap={4} justify="between">
      <Label name="labName" sample="加速券" size={26} color="title" bold width={GOODS.width - 24} align="center" />
      <GoodsPicture size={116} />
      <Stack height={32} width={188}>
        <Label name="countShop" sample="限购：1/3" size={22} color="soft" width={188} align="center" />
      </Stack>
      <GoodsPrice />
    </Column>
    <Tag name="firstDoubleNode" text="UIShop_double" top={48} left={-4} hidden />
    <GoodsDot />
  </Button>
);

export default [
  prefab(
    'prefabs/panels/UIFishShop',
    <Page
      view="UIFishShop"
      title="UIFishShop_title"
      resources={
        <>
          <Resource name="silver" item={EMValueItemId.Silver} />
          <Resource name="pearl" item={EMValueItemId.Pearl} />
          <Resource name="ticket" item={EMValueItemId.RefreshTicket} />
        </>
      }
    >
      <Stack width={PAGE} minHeight={210} grow>
        <Mask shape="rounded" radius={24} fill>
          <Image image="fish_shop_stall" x={0} bottom={0} />
        </Mask>
        <Image image="fish_shop_awning" x={0} top={0} />
        <Row name="refreshNode" height={80} gap={12} justify="center" x={0} bottom={-10} hidden>
          <Outlined text="shuaxinshijian" size={24} />
          <Outlined name="refreshTime" sample="23:59:59" size={24} width={110} align="left" />
          <BlueButton small name="refreshShopBtn" text="UIFishShop_refresh" width={200} onClick="onRefreshShopClick" />
          <Image image="item_refreshTicket" size={44} />
          <Outlined name="refreshCount" sample="x12" size={24} width={60} align="left" />
        </Row>
      </Stack>
      <Tabs>
        <Tab name="tabs" text="UIFishShop_bait" chosen />
        <Tab name="tabs" text="UIFishShop_coin" dot="shopRed" />
      </Tabs>
      <Stack height={2 * GOODS.height + 36} justify="start">
        <Items
          name="goods"
          row={goods}
          direction="row"
          wrap
          gap={12}
          padding={[0, 12]}
          width={PAGE}
          scrolls
          fill
          samples={6}
        />
      </Stack>
    </Page>,
  ),

  prefab(
    'prefabs/panels/UIFishShopNew',
    <Dialog view="UIFishShopNew" height={810} padding={[64, 16, 16, 16]} gap={16}>
      <Stack name="titleIconContent" add={{ ContentSwitch: {} }} width={420} height={84} top={-30} x={0}>
        <Title name="fish" title="UIFishShop_bait" />
        <Title name="isLand" title="UIFishShopNew_island" ribbon="blue" hidden />
      </Stack>
      <Row gap={12}>
        <Resource name="silver" item={EMValueItemId.Silver} />
        <Resource name="pearl" item={EMValueItemId.Pearl} />
        <Resource name="diamond" item={EMValueItemId.Diamond} />
      </Row>
      <Items
        name="baitShopList"
        row={goods}
        direction="row"
        wrap
        gap={8}
        width={652}
        scrolls
        grow
        samples={4}
        empty={<Empty text="UIFishShopNew_none" />}
      />
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIFishShopSecond',
    <Dialog view="UIFishShopSecond" title="buy" width={620} gap={24} live>
      <GoodsHead />
      <Label name="goodsFfetter" sample="钓鱼速度：+30%" size={26} color="good" bold wrap width={540} align="center" />
      <Stack width={540} height={92}>
        <Row name="buy" fill gap={24} justify="center">
          <Cost name="spend" sampleIcon="item_silver" />
          <PrimaryButton name="btnBuy" text="buy" onClick="onBtnBuyClick" />
        </Row>
        <Stack name="freeBuy" fill hidden>
          <GreenButton name="btnFree" text="freeAccess" onClick="onBtnBuyClick" />
        </Stack>
        <Stack name="soldOut" fill hidden>
          <GreyButton name="btnSoldOut" text="yiSellOut" onClick="onBtnBuyClick" />
        </Stack>
      </Stack>
    </Dialog>,
  ),
];
