import {
  Button,
  Column,
  GreenButton,
  Image,
  Inset,
  Items,
  Label,
  Outlined,
  PriceTag,
  RedDot,
  Row,
  Stack,
} from '../../ui/kit';
import { VideoIcon } from '../platform/VideoIcon';

/** A shelf's tile for goods, with the parts of a `GoodsView`. */
export const GOODS = { width: 212, height: 300 };

/** The goods: frame, picture and number. */
export const GoodsPicture = ({ size = 120 }: { size?: number }) => (
  <Stack size={size}>
    <Image name="spBg" sampleImage="icon_quality_04" fill />
    <Image name="spIcon" sampleImage="item_boostTicket" size={Math.round(size * 0.7)} />
    <Stack bottom={4} left={10} right={10}>
      <Outlined name="labNum" sample="36" size={24} align="right" self="stretch" />
    </Stack>
  </Stack>
);

/** Above the question whether to buy them: what they are. */
export const GoodsHead = () => (
  <Inset direction="row" align="center" width={556} height={212} gap={24}>
    <GoodsPicture />
    <Column grow align="stretch" gap={8} live>
      <Label name="labName" sample="加速券" size={32} color="title" bold align="left" />
      <Label name="labDesc" sample="每张可缩短5分钟的等待时间。" size={24} color="soft" wrap align="left" />
    </Column>
  </Inset>
);

/** What it costs: a price, or the word `free` for a gift or a video; and the look when it is sold out. */
export const GoodsPrice = ({ width = GOODS.width - 24, free = 'freeAccess' }: { width?: number; free?: string }) => (
  <Stack name="btnContent" view="ContentSwitch" width={width} height={64}>
    <Stack name="normal" fill>
      <PriceTag name="UICostIdNum" width={width} />
      <Stack name="spAd" image="ui_btn_small_green" fill hidden>
        <Row gap={4} live x={0} y={4}>
          <VideoIcon name="videoSign" size={36} />
          <Outlined text={free} size={24} outline="outlineGreen" />
        </Row>
      </Stack>
    </Stack>
    <Stack name="soldOut" image="ui_btn_small_grey" fill hidden>
      <Outlined text="yiSellOut" size={26} outline="outlineGrey" />
    </Stack>
  </Stack>
);

export const GoodsDot = () => <RedDot name="objRed" top={-4} right={-4} />;

/** A row of a feature's own shop; `view` where a tap does more than usual. */
export const LimitedGoods = ({ view = 'LimitedGoodsItem' }: { view?: string }) => (
  <Button view={view} onClick="onBtnClick" image="shop_goods" {...GOODS}>
    <Column fill={[12, 12]} gap={4} justify="between">
      <Label name="labName" sample="加速券" size={26} color="title" bold width={GOODS.width - 24} align="center" />
      <GoodsPicture size={124} />
      <Label name="labXianGou" sample="限购：1/5" size={22} color="soft" width={180} align="center" />
      <GoodsPrice />
    </Column>
    <GoodsDot />
  </Button>
);

/** The goods of such a shop, three in a line. */
export const GoodsShelf = () => (
  <Items
    name="UIItemsEx"
    row={<LimitedGoods />}
    wrap
    gap={8}
    scrolls
    grow
    width={3 * GOODS.width + 16}
    align="start"
    samples={6}
  />
);

/** In the place of the price: goods that a video pays for. */
export const FreeForVideo = () => (
  <Row name="objAd" fill justify="center" hidden>
    <GreenButton name="btnAd" literal="" onClick="onBtnAdClick" width={320}>
      <Row gap={12} x={0} y={4}>
        <VideoIcon />
        <Outlined text="freeAccess" size={34} outline="outlineGreen" />
      </Row>
    </GreenButton>
  </Row>
);
