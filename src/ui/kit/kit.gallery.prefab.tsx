/*
 * Builds sample layouts out of the kit's blocks and exports them as a list of prefabs. Each layout
 * is a constant that is computed once, while the module loads, because the TSX runtime calls every
 * element function at once. The finished trees are then gathered under their names in one table,
 * and the export at the end turns each entry into a prefab with a path. What the blocks show comes
 * from literal texts, sample values and the defaults of the blocks themselves.
 */
import {
  Attribute,
  Avatar,
  Badge,
  BlueButton,
  BuyDialog,
  Card,
  Column,
  Cost,
  Countdown,
  CountdownBar,
  Dialog,
  Empty,
  GoodsTile,
  GreenButton,
  GreyButton,
  Heading,
  IconButton,
  Image,
  Input,
  Inset,
  ItemSlot,
  Label,
  Page,
  PageTab,
  PrimaryButton,
  ProgressBar,
  prefab,
  RankRow,
  RedButton,
  Resource,
  Row,
  ScrollView,
  Stepper,
  Switch,
  Tab,
  TabPage,
  Tabs,
  Tag,
  TaskRow,
  TileButton,
  Toggle,
} from '.';

/** Every block once, to look at. */
const gallery = (
  <Page
    view="UIGalleryPage"
    literalTitle="图鉴"
    help="btnHelp"
    resources={
      <>
        <Resource icon="icon_gold" plus="btnGold" />
        <Resource icon="icon_diamond" sample="3260" />
        <Resource icon="icon_energy" sample="86/120" />
      </>
    }
    footer={
      <>
        <GreyButton literal="返回" />
        <PrimaryButton literal="开启宝箱" />
      </>
    }
  >
    <Tabs>
      <Tab view="" literal="全部" chosen />
      <Tab view="" literal="装备" dot="dotEquip" />
      <Tab view="" literal="材料" />
    </Tabs>
    <ScrollView grow gap={16} align="stretch" padding={[8, 0]}>
      <Row justify="between">
        {[2, 3, 4, 6, 7].map((quality) => (
          <ItemSlot name="slots" sampleQuality={quality} sampleCount={`x${quality * 12}`} />
        ))}
      </Row>
      <Heading literal="队伍" />
      <Card>
        <Avatar size={96} level="labLevel" />
        <Column grow align="start" gap={4}>
          <Label literal="风起长林" size={30} bold />
          <ProgressBar progress={0.7} label="labExp" sample="700/1000" />
        </Column>
        <GreenButton small literal="邀请" />
      </Card>
      <Card>
        <ItemSlot size={96} sampleQuality={4} />
        <Column grow align="start" gap={4}>
          <Label literal="幸运宝箱" size={30} bold />
          <Countdown name="labTime" />
        </Column>
        <Cost />
        <BlueButton small literal="购买" />
        <Tag literal="新" left={-4} top={-8} />
      </Card>
      <Row gap={16} align="stretch">
        <Inset grow>
          <Attribute />
          <Attribute sampleName="生命" sampleValue="+9600" />
          <Attribute sampleName="暴击" sampleValue="+3.2%" />
        </Inset>
        <Inset grow align="center">
          <Row gap={8}>
            <Toggle checked />
            <Toggle off="ui_radio" on="ui_radio_on" checked />
            <Switch checked />
          </Row>
          <ProgressBar thin progress={0.4} color="gold" />
          <Row gap={8}>
            <Badge literal="×12" />
            <Badge literal="38级" color="purple" />
          </Row>
        </Inset>
      </Row>
      <Input literalHint="请输入礼包码" />
      <Row justify="center">
        <Stepper view="" />
      </Row>
      <Row justify="between">
        <TileButton icon="icon_map" literal="冒险" dot="dotMap" />
        <TileButton icon="icon_shop" literal="商店" />
        <TileButton icon="icon_rank" literal="竞技" />
        <IconButton image="ui_info" />
        <IconButton image="ui_setting" />
        <RedButton small literal="放弃" />
      </Row>
      <Empty literal="这里还没有东西" />
    </ScrollView>
  </Page>
);

/**
 * The slots come from an array without keys: jsx has called each one by the time childList
 * flattens the array into the row's children. A quality sets both the frame and the number, so 2
 * gives `icon_quality_02` with x24, and 7 gives `icon_quality_07` with x84. No slot passes
 * `sampleLevel`, so their level labels stay hidden. Without `onClick`, the button of a slot is the
 * slot itself and carries the `UIItemIconEx` view.
 */
const dialog = (
  <Dialog view="UIGalleryPage" literalTitle="翅膀升级">
    <Inset direction="row" align="center" self="stretch" gap={24}>
      <Image sampleImage="icon_diamond" size={200} />
      <Column grow align="start" gap={8}>
        <Label literal="天使之翼 三阶" size={32} color="title" bold />
        <Label literal="攻击 +1280" />
        <Label literal="生命 +9600" />
        <Label literal="暴击 +3.2%" />
      </Column>
    </Inset>
    <Row justify="between" self="stretch">
      {[2, 3, 4, 6, 7].map((quality) => (
        <ItemSlot sampleQuality={quality} sampleCount={`x${quality * 12}`} />
      ))}
    </Row>
    <ProgressBar progress={0.6} label="labExp" sample="600/1000" />
    <Row gap={24}>
      <PrimaryButton literal="升级" />
      <BlueButton literal="连续" />
    </Row>
  </Dialog>
);

/** Rows that many features have, on the page of a tab. */
const rows = (
  <TabPage view="UIGalleryPage">
    <CountdownBar name="labTime" />
    <ScrollView grow gap={12} align="stretch" padding={[8, 0]}>
      <TaskRow onClick="" />
      <TaskRow onClick="" sample="通关第 3 章" />
      <Row justify="between">
        <GoodsTile />
        <GoodsTile>
          <Tag literal="五折" left={-4} top={48} />
        </GoodsTile>
        <GoodsTile />
      </Row>
      <Heading literal="排行" />
      {[1, 2, 3, 27].map((place) => (
        <RankRow samplePlace={place} sampleScore={String(98000 - place * 1200)}>
          <Label literal="星辰公会" size={24} color="soft" align="left" />
        </RankRow>
      ))}
    </ScrollView>
  </TabPage>
);

/** The page below. */
const tabs = (
  <Page
    view="UIGalleryPage"
    literalTitle="开服庆典"
    help="btnHelp"
    tabs={
      <>
        <PageTab view="" icon="icon_gift" literal="签到" chosen />
        <PageTab view="" icon="icon_task" literal="任务" dot="dotTask" />
        <PageTab view="" icon="icon_rank" literal="排行" />
        <PageTab view="" icon="icon_shop" literal="商店" />
      </>
    }
  />
);

/**
 * No children are passed, so what is seen inside comes from BuyDialog itself.
 */
const purchase = <BuyDialog view="UIGalleryPage" onBuy="" count="editBox" />;

/**
 * Each key becomes the last part of a prefab path, so it has to be unique, and renaming one moves
 * its layout. A new layout needs an entry here to be exported. The constants must stand above this
 * table, since it reads them as the module loads.
 */
const samples = {
  UIGallery: gallery,
  UIGalleryTabs: tabs,
  UIGalleryRows: rows,
  UIGalleryDialog: dialog,
  UIGalleryBuyDialog: purchase,
};

/**
 * The two-argument form of `prefab` sets no bundle, only path and root. It doesn't set `isSample`
 * either, so the flag is added to a copy of each result. The entry `UIGalleryTabs` becomes `{
 * path: 'prefabs/dev/UIGalleryTabs', root: tabs, isSample: true }`. The list keeps the order of
 * the table.
 */
export default Object.entries(samples).map(([name, root]) => ({
  ...prefab(`prefabs/dev/${name}`, root),
  isSample: true,
}));
