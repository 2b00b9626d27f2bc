import {
  Button,
  Column,
  Cost,
  Countdown,
  Dialog,
  Heading,
  Image,
  Items,
  Label,
  PrimaryButton,
  prefab,
  Row,
  ScrollView,
  Stack,
  Tab,
  Tabs,
  Tag,
} from '../../ui/kit';
import { FreeForVideo, GOODS, GoodsDot, GoodsHead, GoodsPicture, GoodsPrice } from './goods';

const SHELF = 3 * GOODS.width + 2 * 8;

const goods = (
  <Button view="UIShopItem" onClick="onBtnClick" image="shop_goods" {...GOODS}>
    <Column fill={[12, 12]} gap={4} justify="between">
      <Label name="labName" sample="加速券" size={26} color="title" bold width={GOODS.width - 24} align="center" />
      <GoodsPicture size={116} />
      <Column height={52} justify="center">
        <Label name="labBuyTime" sample="已购:2" size={22} color="soft" width={180} align="center" />
        <Label name="labKuCun" sample="库存：10" size={22} color="soft" width={180} align="center" />
      </Column>
      <GoodsPrice />
    </Column>
    <Tag name="objDouble" text="UIShop_double" top={48} left={-4} hidden />
    <GoodsDot />
  </Button>
);

/** One of the three lists of the first tab. */
const Shelf = ({ title, list }: { title: string; list: string }) => (
  <>
    <Heading name={title} sample="加速券" width={SHELF} height={48} />
    <Items name={list} row={goods} direction="row" wrap gap={8} width={SHELF} align="start" samples={3} />
  </>
);

const Renewal = ({ name, holder, label }: { name: string; holder: string; label: string }) => (
  <Stack name={name} fill>
    <Row name={holder} image="ui_label_plate" gap={8} fill justify="center">
      <Label text="refreshTime" size={24} color="cream" />
      <Countdown name={label} color="cream" />
    </Row>
  </Stack>
);

export default [
  prefab(
    'prefabs/panels/UIShop',
    <Dialog view="UIShop" title="UIShop_title" height={1160} padding={[48, 16, 24, 16]} gap={12} align="stretch">
      <Stack height={200}>
        <Image image="shop_stall" />
        <Stack width={420} height={44} bottom={0}>
          <Renewal name="objPanel1GemShop" holder="objPanel1GemShopCDParent" label="objPanel1GemShopCD" />
          <Renewal
            name="objPanel2DiamondsShop"
            holder="objPanel2DiamondsShopCDParent"
            label="objPanel2DiamondsShopCD"
          />
        </Stack>
      </Stack>
      <Tabs>
        <Tab name="btn1GemShop" text="UIShop_tab1_dailyHotSell" dot="objRedGemShop" chosen />
        <Tab name="btn2DiamondsShop" text="UIShop_tab2_gold" dot="objRedDiamondsShop" />
        <Tab name="btn3" text="UIShop_tab3_diamond" />
      </Tabs>
      <Stack grow>
        <ScrollView name="objScrollView_Shop1" fill gap={12} align="center" live>
          <Shelf title="lab_JiaSuJuan" list="UIItemsEx_JiaSuJuan" />
          <Shelf title="lab_TiaoZhanJuan" list="UIItemsEx_TiaoZhanJuan" />
          <Shelf title="lab_FuMo" list="UIItemsEx_FuMo" />
        </ScrollView>
        <Stack name="objScrollView" fill hidden>
          <Items
            name="UIItemsEx"
            row={goods}
            direction="row"
            wrap
            gap={8}
            width={SHELF}
            height="100%"
            scrolls
            samples={6}
          />
        </Stack>
      </Stack>
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIShopSecond',
    <Dialog view="UIShopSecond" title="buy" width={620} gap={24}>
      <GoodsHead />
      <Stack width={540} height={92}>
        <Row name="objBuy" fill gap={24} justify="center">
          <Cost name="UICostIdNumTemplate" />
          <PrimaryButton name="btnBuy" text="buy" onClick="onBtnBuyClick" />
        </Row>
        <FreeForVideo />
      </Stack>
    </Dialog>,
  ),
];
