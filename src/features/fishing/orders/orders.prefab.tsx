import { EMValueItemId } from '../../../items/enums';
import {
  Card,
  Claim,
  Column,
  Cost,
  Empty,
  Image,
  Items,
  Label,
  Mask,
  Outlined,
  Page,
  PrimaryButton,
  prefab,
  RedDot,
  Resource,
  RewardSlot,
  RichText,
  Row,
  Stack,
} from '../../../ui/kit';

const PAGE = 686;
/** A day has four of them. */
const ORDER = 186;
const GAP = 12;

const order = (
  <Card view="UIFishOrderItem" width={PAGE} height={ORDER} gap={16}>
    <Stack size={108} image="ui_slot">
      <Image name="img" sampleImage="order_fish" size={80} />
      <Stack image="ui_label_plate" height={36} bottom={-12} padding={[0, 12]}>
        <Label name="orderCount" sample="1/3" size={24} color="white" outline bold width={64} align="center" />
      </Stack>
    </Stack>
    <Column grow align="start" gap={4}>
      <Row gap={12}>
        <Label name="orderName" sample="老渔夫的心愿" size={28} bold width={210} align="left" />
        <Row gap={0} width={130}>
          {[1, 2, 3, 4, 5].map(() => (
            <Image name="starNode" image="order_star" size={26} />
          ))}
        </Row>
      </Row>
      <RichText name="orderDesc" sample="钓到2条20厘米以上的鱼" size={24} width={350} />
      <Items
        name="rewardItems"
        row={<RewardSlot size={80} />}
        direction="row"
        wrap
        gap={8}
        width={350}
        height={80}
        samples={3}
      />
    </Column>
    <Stack width={150} height={80}>
      <Claim
        width={150}
        meanwhile={
          <Row gap={4} x={0} y={4}>
            <Image image="ui_refresh" size={34} />
            <Cost
              name="swapCost"
              sampleIcon="item_refreshTicket"
              sample="1"
              height={44}
              size={40}
              padding={[0, 0, 0, 8]}
            />
          </Row>
        }
        onMeanwhile="onRefreshOrderClick"
      />
      <RedDot name="redNode" />
    </Stack>
  </Card>
);

export default prefab(
  'prefabs/panels/UIFishOrder',
  <Page
    view="UIFishOrder"
    title="UIFishMain_daily_order"
    resources={
      <>
        <Resource name="refreshReel" item={EMValueItemId.RefreshTicket} plus="btnAdd" onPlus="onBtnAddClick" />
        <Resource name="resetObj" item={EMValueItemId.FishOrderResetCoin} width={150} margin={[0, 0, 0, 32]} />
      </>
    }
    footer={
      <>
        <Cost name="resetCost" sampleIcon="item_resetCoin" sample="1" />
        <PrimaryButton name="btnRefreshAllBill" text="UIFishOrder_reset" onClick="onBtnRefreshAllBillClick" />
      </>
    }
  >
    <Stack width={PAGE} minHeight={120} grow>
      <Mask shape="rounded" radius={24} fill>
        <Image image="fish_bg_1" width={PAGE} x={0} y={-150} />
      </Mask>
      <Image image="order_awning" x={0} top={0} />
      <Stack image="ui_label_plate" height={56} padding={[0, 24]} x={0} bottom={12}>
        <Outlined name="refreshTime" sample="23:59:59后自动刷新订单" size={24} width={320} align="center" />
      </Stack>
    </Stack>
    <Stack height={4 * (ORDER + GAP) + GAP} justify="start">
      <Items name="list" row={order} gap={GAP} samples={4} scrolls fill />
      <Empty name="objEmpty" text="UIFishOrder_none" hidden />
    </Stack>
  </Page>,
);
