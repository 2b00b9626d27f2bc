import {
  BlueButton,
  Countdown,
  Dialog,
  Heading,
  Image,
  Items,
  Label,
  PrimaryButton,
  prefab,
  RedDot,
  Row,
  ScrollView,
  TaskRow,
} from '../../../ui/kit';
import { LevelPackRow, PackRow } from '../../activities/activityPages';

const INSIDE = 642;

/** How far the player is, and how long the banquet still goes on. */
const Level = () => (
  <Row width={INSIDE} justify="between">
    <Label name="labLv" sample="渔获等级：12" size={28} color="title" bold align="left" />
    <Countdown name="labTime" sample="6天23:59:59 后结束" />
  </Row>
);

export default [
  prefab(
    'prefabs/panels/UIActivityFishTask',
    <Dialog
      view="UIActivityFishTask"
      title="UIActivityFishTask_title"
      ribbon="blue"
      height={1040}
      padding={[64, 24, 24, 24]}
    >
      <Image image="banquet_table" width={INSIDE} height={190} />
      <Level />
      <Items
        name="UIItemsEx"
        row={<TaskRow view="UIActivityTaskItem" width={INSIDE} />}
        gap={12}
        width={INSIDE}
        grow
        scrolls
        samples={3}
      />
      <Row gap={24}>
        <BlueButton name="btnShop" text="shop" width={260} onClick="onBtnShopClick">
          <RedDot name="btnShopRed" />
        </BlueButton>
        <PrimaryButton name="btnFund" text="UIFisivityFishFund_title" width={300} onClick="onBtnFundClick">
          <RedDot name="btnFundRed" />
        </PrimaryButton>
      </Row>
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIActivityFishShop',
    <Dialog
      view="UIActivityFishShop"
      title="UIActivityFishShop_title"
      ribbon="blue"
      height={1160}
      padding={[64, 24, 24, 24]}
    >
      <Level />
      <ScrollView width={INSIDE} grow gap={16} live>
        <Items name="upItems" row={<PackRow width={INSIDE} />} gap={12} width={INSIDE} samples={3} />
        <Heading text="UIActivityWeeklyNewShop_levels" width={INSIDE} />
        <Items name="downItems" row={<LevelPackRow width={INSIDE} />} gap={12} width={INSIDE} samples={2} />
      </ScrollView>
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIActivityFishFund',
    <Dialog
      view="UIActivityFishFund"
      title="UIFisivityFishFund_title"
      ribbon="blue"
      height={1160}
      padding={[64, 24, 24, 24]}
    >
      <Level />
      <Items name="UIItemsEx" row={<LevelPackRow width={INSIDE} />} gap={12} width={INSIDE} grow scrolls samples={5} />
    </Dialog>,
  ),
];
