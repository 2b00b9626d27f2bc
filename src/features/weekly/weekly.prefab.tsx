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
} from '../../ui/kit';
import { LevelPackRow, PackRow } from '../activities/activityPages';

const INSIDE = 642;

/** How far the player has come this week, and how long it still goes on. */
const Level = () => (
  <Row width={INSIDE} justify="between">
    <Row gap={8}>
      <Image name="itemIcon" sampleImage="item_weekBox" size={52} />
      <Label name="labLv" sample={['周等级：12', 'Week level: 12']} size={28} color="title" bold align="left" />
    </Row>
    <Countdown name="labTime" sample="6天23:59:59 后结束" />
  </Row>
);

export default [
  prefab(
    'prefabs/panels/UIActivityWeeklyNew',
    <Dialog
      view="UIActivityWeeklyNew"
      titleName="labTitle"
      sampleTitle="开箱周"
      ribbon="purple"
      height={1040}
      padding={[64, 24, 24, 24]}
    >
      <Image name="tex" sampleImage="weeklyNew_tex_box" width={INSIDE} height={185} />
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
    'prefabs/panels/UIActivityWeeklyNewShop',
    <Dialog
      view="UIActivityWeeklyNewShop"
      title="UIActivityWeeklyNewShop_title"
      ribbon="purple"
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
    'prefabs/panels/UIActivityWeeklyNewShopLevelUp',
    <Dialog
      view="UIActivityWeeklyNewShopLevelUp"
      title="UIFisivityFishFund_title"
      ribbon="purple"
      height={1160}
      padding={[64, 24, 24, 24]}
    >
      <Level />
      <Items name="UIItemsEx" row={<LevelPackRow width={INSIDE} />} gap={12} width={INSIDE} grow scrolls samples={5} />
    </Dialog>,
  ),
];
