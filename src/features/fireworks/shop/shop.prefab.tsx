import { EMValueItemId } from '../../../items/enums';
import {
  Column,
  Cost,
  CountdownBar,
  Dialog,
  Image,
  Items,
  Label,
  PrimaryButton,
  prefab,
  Resource,
  Row,
  Stack,
  Stepper,
} from '../../../ui/kit';
import { PackRow } from '../../activities/activityPages';
import { FestivalPage } from '../../activities/festivalPages';
import { FreeForVideo, GOODS, GoodsHead, LimitedGoods } from '../../shops/goods';

const WIDTH = 686;
const GAP = 12;

const stall = (
  <Stack width={WIDTH} height={220}>
    <Image image="fireworks_stall" />
    <CountdownBar name="labTime" sample="活动已结束，26时05分后关闭" bottom={-12} />
  </Stack>
);

const coins = (
  <Row gap={32} justify="center">
    <Resource item={EMValueItemId.FireCoin} />
    <Resource item={EMValueItemId.FireBindCoin} />
  </Row>
);

const bag = (
  <PackRow
    view="UIActFireworksGiftItem"
    item="UIActFireworksGiftAwardItem"
    sign={<Image name="money" image="item_cash" size={32} left={10} />}
  />
);

export default [
  prefab(
    'prefabs/panels/UIActFireworksShop',
    <FestivalPage view="UIActFireworksShop" titleName="labTitle" sampleTitle="年货小店">
      {stall}
      {coins}
      <Items
        name="list"
        row={<LimitedGoods view="UIActFireworksShopItem" />}
        direction="row"
        wrap
        gap={GAP}
        width={3 * GOODS.width + 2 * GAP}
        self="center"
        grow
        scrolls
        samples={6}
      />
    </FestivalPage>,
  ),

  prefab(
    'prefabs/panels/UIActFireworksShopSecond',
    <Dialog view="UIActFireworksShopSecond" title="purchaseConfirmation" width={620} gap={24}>
      <GoodsHead />
      <Stack width={556} height={260}>
        <Column name="objBuy" fill gap={16} justify="center">
          <Row gap={8}>
            <Cost name="UICostIdNumTemplate" sample="128" />
            <Stepper name="editBoxCnt" />
          </Row>
          <Row gap={12} live height={52}>
            <Label text="fireworksTotal" size={26} color="soft" bold />
            <Cost name="costs" sampleIcon="item_fireBindCoin" sample="128" />
            <Cost name="costs" sampleIcon="item_fireCoin" sample="72" />
          </Row>
          <PrimaryButton name="btnBuy" text="buy" onClick="onBtnBuyClick" />
        </Column>
        <FreeForVideo />
      </Stack>
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIActFireworksGift',
    <FestivalPage view="UIActFireworksGift" title="fireworksNewYearBlessingBag">
      {stall}
      <Items name="UIItemsEx" row={bag} gap={12} grow scrolls samples={4} />
      {coins}
    </FestivalPage>,
  ),
];
