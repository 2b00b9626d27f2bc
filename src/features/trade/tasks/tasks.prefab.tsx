import { EMValueItemId } from '../../../items/enums';
import {
  Claim,
  Column,
  Dialog,
  Empty,
  Image,
  Items,
  Label,
  ProgressBar,
  prefab,
  Resource,
  RewardSlot,
  Row,
  Stack,
} from '../../../ui/kit';
import { GoodsShelf } from '../../shops/goods';

const INSIDE = 626;

const task = (
  <Row view="UITradeTaskItem" image="trade_crate" width={INSIDE} height={232} padding={16} gap={16}>
    <Image name="icon" sampleImage="trade_taskBuy" size={112} />
    <Column grow gap={8} align="stretch">
      <Label name="labTitle" sample={['老船长', 'Good Business']} size={30} color="title" bold align="left" />
      <Label name="labDesc" sample={['累计买入1000件货物', 'Finish rounds: 20']} size={24} color="soft" align="left" />
      <ProgressBar name="slider" label="labSlider" sample="17/20" progress={0.85} />
      <Items name="UIItemsEx" row={<RewardSlot size={80} />} wrap width={280} gap={8} align="start" samples={2} />
    </Column>
    <Claim />
  </Row>
);

const tasks = (
  <Dialog view="UITradeTask" title="UITradeTask_title" ribbon="blue" height={840}>
    <Items
      name="UIListView"
      row={task}
      gap={12}
      scrolls
      grow
      width={INSIDE}
      samples={3}
      empty={<Empty text="UITradeTask_none" />}
    />
  </Dialog>
);

const shop = (
  <Dialog
    view="UITradeShop"
    titleName="Label"
    sampleTitle="航海商店"
    ribbon="blue"
    height={920}
    padding={[64, 16, 24, 16]}
    gap={8}
  >
    <Resource name="UIMoneyItemTemplate" item={EMValueItemId.TradeMedal} />
    <Stack width={686} height={136}>
      <Image image="trade_shelf" width={650} height={92} bottom={0} />
      <Image image="trade_awning" top={0} />
    </Stack>
    <GoodsShelf />
  </Dialog>
);

export default [prefab('prefabs/panels/UITradeTask', tasks), prefab('prefabs/panels/UITradeShop', shop)];
