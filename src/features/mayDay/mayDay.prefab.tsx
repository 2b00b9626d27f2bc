import { EMValueItemId } from '../../items/enums';
import {
  BlueButton,
  Button,
  Column,
  Image,
  ItemSlot,
  Label,
  PrimaryButton,
  ProgressBar,
  prefab,
  Resource,
  Row,
  Skeleton,
  Stack,
  TileButton,
} from '../../ui/kit';
import { Goods, Packs } from '../activities/activityPages';
import { Festival, FestivalPage } from '../activities/festivalPages';

const BANNER = 'mayDay_banner';

/** The bushes stand in rows that widen towards the viewer. */
const PLACES = [50, -130, -310].flatMap((y, row) => [-1, 0, 1].map((column) => ({ x: column * (186 + 20 * row), y })));

const Bush = ({ x, y }: { x: number; y: number }) => (
  <Stack name="UIItemsEx" view="UIActivityHoliday51Item" width={176} height={160} x={x} y={y}>
    <Skeleton name="se_hdqd_tree" skeleton="effect/se_hdqd_tree" size={2} x={0} y={-56} />
    <ItemSlot name="btn_itemTips" size={100} x={0} y={6} onClick="onBtnItemTipsClick" />
    <Button name="btn_dig" fill onClick="onBtnDigClick" />
  </Stack>
);

/** The next reward for all the digging. */
const Step = () => (
  <Stack image="ui_card" width={440} height={124} margin={[12, 0, 0, 0]}>
    <Row name="box_Hanve" fill padding={[12, 16]} gap={16}>
      <Column grow gap={8} align="stretch">
        <Label text="mayDay_progress" size={26} color="title" bold align="left" />
        <ProgressBar name="imgPor" label="getAwardPor" sample="120/270" color="gold" progress={0.4} />
      </Column>
      <ItemSlot name="btn_quality" size={96} onClick="onBtnItemTipsClick" />
    </Row>
    <Row name="box_noHanve" fill padding={[12, 16]} gap={12} justify="center" hidden>
      <Image image="ui_stamp_done" size={64} />
      <Label text="mayDay_allSteps" size={26} color="good" bold width={300} align="left" />
    </Row>
  </Stack>
);

const beach = (
  <Festival
    view="UIActivityHoliday51"
    ground="mayDay_beach"
    title="mayDay_title"
    ribbon="blue"
    hasHelp
    resources={
      <>
        <Resource item={EMValueItemId.IslandActCoin} />
        <Resource item={EMValueItemId.IslandShopCoin} />
      </>
    }
    top={<Step />}
    stage={PLACES.map((place) => <Bush {...place} />)}
    left={
      <>
        <TileButton name="btnShop" icon="icon_shop" text="mayDay_shop" onClick="onBtnShopClick" />
        <TileButton name="btnCashShop" icon="icon_gift" text="mayDay_packs" onClick="onBtnCashShopClick" />
      </>
    }
    right={
      <>
        <TileButton name="btnRewardPriew" icon="icon_chest" text="mayDay_prizes" onClick="onBtnRewardPreviewClick" />
        <TileButton name="btnToFish" icon="item_islandScore" text="mayDay_island" onClick="onBtnToFishClick" />
      </>
    }
    footer={
      <Row gap={24}>
        <BlueButton name="btn_change" text="mayDay_change" width={260} height={104} onClick="onBtnChangeClick" />
        <PrimaryButton name="btn_openAll" text="mayDay_openAll" width={300} height={104} onClick="onBtnOpenAllClick" />
      </Row>
    }
  />
);

export default [
  prefab('prefabs/panels/UIActivityHoliday51', beach),
  prefab(
    'prefabs/panels/UIActivityHoliday51Shop',
    <FestivalPage view="UIActivityHoliday51Shop" title="mayDay_shopTitle" ribbon="blue">
      <Goods banner={BANNER} item={EMValueItemId.IslandShopCoin} />
    </FestivalPage>,
  ),
  prefab(
    'prefabs/panels/UIActivityHoliday51CashShop',
    <FestivalPage view="UIActivityHoliday51CashShop" live title="mayDay_packsTitle" ribbon="blue">
      <Packs banner={BANNER} fits />
    </FestivalPage>,
  ),
];
