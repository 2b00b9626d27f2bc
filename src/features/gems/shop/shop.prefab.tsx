import { EMValueItemId } from '../../../items/enums';
import {
  Box,
  Button,
  type ButtonProps,
  Column,
  Countdown,
  Heading,
  Image,
  Items,
  Label,
  Mask,
  Outlined,
  Page,
  PriceButton,
  prefab,
  Resource,
  RewardSlot,
  Row,
  Stack,
} from '../../../ui/kit';
import { GoodsDot, GoodsPicture, GoodsPrice } from '../../shops/goods';
import { BlueprintText } from '../blueprint/pieces';
import { GemPages } from '../pieces';

const resources = [EMValueItemId.Gold, EMValueItemId.Diamond].map((item) => <Resource item={item} />);

const SOLD = 216;
const GAP = 12;
const widthOf = (columns: number) => columns * (SOLD + GAP) - GAP;

const goods = (view: string, width: number, more?: ButtonProps['children']) => (
  <Button view={view} image="ui_card" width={width} height={260} onClick="onBtnClick">
    <Column fill={[12, 8]} gap={4} justify="between">
      <Label
        name="labName"
        sample="匠师图纸"
        size={26}
        color="title"
        bold
        width={width - 20}
        height={64}
        wrap
        align="center"
      />
      <GoodsPicture size={116} />
      <GoodsPrice width={width - 24} free="free" />
    </Column>
    <GoodsDot />
    {more}
  </Button>
);

const sold = goods('UIGemstoneShopItem', SOLD);
const blueprint = goods(
  'UIGemstoneBlueprintUIShopItem',
  216,
  <Image name="objSelect" image="ui_slot_on" fill={-6} hidden />,
);

/** With so many goods side by side. */
const Shelf = ({ title, list, columns }: { title: string; list: string; columns: number }) => (
  <Column gap={8} width={widthOf(columns)} height="100%">
    <Label name={title} sample="图纸" size={28} color="title" bold width={SOLD} height={44} align="center" />
    <Items name={list} row={sold} wrap scrolls grow gap={GAP} width={widthOf(columns)} samples={3 * columns} />
  </Column>
);

const gem = (
  <Box view="UIGemstoneItem" size={108}>
    <RewardSlot size={108} view={undefined} />
  </Box>
);

export default [
  prefab(
    'prefabs/panels/UIGemstoneShop',
    <Page
      view="UIGemstoneShop"
      title="UIGemstoneShop_title"
      ribbon="purple"
      resources={resources}
      background="gem_bench"
      gap={12}
    >
      <Countdown name="labTime" sample="23:59:59后更新库存" self="center" />
      <Row name="UIGemPanelBuy" view="UIGemPanelBuy" justify="between" grow>
        <Shelf title="labGemTitle" list="buyGemUIItemsEx" columns={2} />
        <Shelf title="labTuZhiTitle" list="buyTuzhiUIItemsEx" columns={1} />
      </Row>
      <Heading text="UIGemstoneShop_mine" />
      <Column name="UIGemstoneItems" view="UIGemstoneItems" gap={12}>
        <GemPages row={gem} />
      </Column>
    </Page>,
  ),

  prefab(
    'prefabs/panels/UIGemstoneBlueprintUIShop',
    <Page
      view="UIGemstoneBlueprintUIShop"
      title="UIGemstoneBlueprintUIShop_title"
      ribbon="blue"
      resources={resources}
      background="gem_bench"
      gap={8}
    >
      <Heading text="UIGemstoneBlueprintUIShop_title_putong" />
      <Items
        name="UIItemsEx1"
        row={blueprint}
        direction="row"
        scrolls
        gap={16}
        width={686}
        height={268}
        self="center"
        samples={3}
      />
      <Heading text="UIGemstoneBlueprintUIShop_title_xiyou" />
      <Items
        name="UIItemsEx2"
        row={blueprint}
        direction="row"
        scrolls
        gap={16}
        width={686}
        height={268}
        self="center"
        samples={3}
      />
      <Stack grow>
        <Column name="objItem" fill gap={12} justify="center">
          <BlueprintText />
          <Stack width={400} height={88}>
            <PriceButton
              name="btnBuy"
              text="UIGemPanel_btn_buygem"
              cost="btnBuyUICostIdNum"
              sampleIcon="icon_diamond"
              sample="2400"
              onClick="onBtnBuyClick"
            >
              <Outlined name="objFree" text="free" size={28} hidden />
            </PriceButton>
            <Stack name="objBuySucc" image="ui_label_plate" width={240} height={64} hidden>
              <Outlined text="UIGemstoneBlueprintUIShop_btn_have" size={30} color="gold" width={220} align="center" />
            </Stack>
          </Stack>
        </Column>
        <Column name="objNoItem" image="ui_inset" fill={[8, 0]} padding={16} gap={8} align="center">
          <Image image="blueprint_3" size={200} opacity={140} />
          <Label text="UIGemstoneBlueprintUIShop_paper" size={28} color="soft" />
          <Mask shape="rounded" radius={20} width={654} grow>
            <Image image="gem_bench" x={0} bottom={-600} />
            <Image image="gem_shelves" x={0} bottom={0} />
          </Mask>
        </Column>
      </Stack>
    </Page>,
  ),
];
