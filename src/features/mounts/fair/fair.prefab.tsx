import { EMValueItemId } from '../../../items/enums';
import {
  BlueButton,
  Box,
  Button,
  type Children,
  Column,
  Cost,
  Dialog,
  Image,
  Inset,
  Items,
  Label,
  Outlined,
  PriceButton,
  PrimaryButton,
  ProgressBar,
  prefab,
  Resource,
  Row,
  Skeleton,
  Stack,
} from '../../../ui/kit';
import { attributeOrLine, MountSlot, Stand } from '../pieces';

const WIDTH = 660;
const CARD = { width: 212, height: 372 };

const offer = (
  <Stack view="UIMountShopItem" {...CARD}>
    <Button name="offer" fill onClick="onBtnClick">
      <Image name="quality" sampleImage="mount_quality_5" fill />
      <Skeleton name="light" skeleton="effect/mount_offer" size={2} x={0} y={-50} />
      <Stack name="objContent" fill>
        <Outlined name="labName" sample="金鬃狮王" size={28} width={184} align="center" top={26} />
        <Box name="stand" view="MountStand" size={2} x={0} y={-48}>
          <Box name="mountParent" size={2} scale={1} x={2} y={0} />
        </Box>
        <Stack width={190} height={52} bottom={28}>
          <Cost name="price" sampleIcon="item_reins" sample="100" live />
        </Stack>
        <Stack name="objSold" fill hidden>
          <Image image="ui_card_off" fill={[6, 4]} opacity={150} />
          <Stack image="ui_badge_green" width={170} height={56} x={0} y={0}>
            <Outlined text="UIMountShop_tamed" size={28} width={150} align="center" />
          </Stack>
        </Stack>
      </Stack>
      <Skeleton name="come" skeleton="effect/mount_offer" size={2} x={0} y={-60} hidden />
    </Button>
  </Stack>
);

const chance = (
  <Row view="UIMountShopProbabilityItem" gap={12} height={64}>
    <Image name="quality" sampleImage="box_quality_05" size={52} />
    <Label name="labName" sample={['传奇的', 'Mythic']} size={24} width={120} align="left" />
    <Label name="labValue" sample="12.5%" size={28} bold width={84} align="right" />
  </Row>
);

/** A way to search, its price, and how often it is left. */
const Search = ({ children, left, sample }: { children: Children; left: string; sample: string }) => (
  <Column gap={8}>
    <Stack width={300} height={96}>
      {children}
    </Stack>
    <Label
      name={left}
      sample={[`剩余${sample}次`, `Left: ${sample} times`]}
      size={24}
      color="soft"
      width={304}
      align="center"
    />
  </Column>
);

const searchButton = (
  name: string,
  image: 'ui_btn_gold' | 'ui_btn_blue',
  cost: string,
  icon: string,
  sample: string,
  onClick: string,
) => (
  <Button
    name={name}
    image={image}
    direction="row"
    justify="center"
    gap={12}
    width={300}
    height={92}
    padding={[0, 12, 8, 12]}
    onClick={onClick}
  >
    <Outlined
      text="UIMountShop_search"
      size={32}
      outline={image === 'ui_btn_gold' ? 'outlineGold' : 'outlineBlue'}
      align="center"
    />
    <Cost name={cost} sampleIcon={icon} sample={sample} />
  </Button>
);

export default [
  prefab(
    'prefabs/panels/UIMountShop',
    <Dialog view="UIMountShop" title="UIMountShop_title" width={716} gap={16}>
      <Row width={WIDTH} height={60} justify="between">
        <Resource name="money" item={EMValueItemId.Reins} plus="btnAddMoney" onPlus="onBtnAddMoneyClick" />
        <BlueButton small name="btnGaiLv" text="UIMountShop_chances" onClick="onBtnGaiLvClick" />
      </Row>
      <Stack width={WIDTH} height={72}>
        <Label name="objDescHave" text="UIMountShop_desc" size={26} color="soft" width={WIDTH} wrap align="center" />
        <Label
          name="objDescNoHave"
          text="UIMountShop_first"
          size={26}
          color="soft"
          width={WIDTH}
          wrap
          align="center"
          hidden
        />
      </Stack>
      <Items name="items" row={offer} direction="row" gap={12} samples={3} width={WIDTH} height={CARD.height} />
      <Column name="objSearch" gap={16}>
        <Column width={WIDTH} gap={4} align="stretch">
          <Label text="UIMountShop_pity" size={24} bold color="title" align="center" />
          <ProgressBar name="barBaoDi" color="red" label="labBaoDi" sample="12/50" />
          <Box name="effectBaoDi" size={2} self="center" />
        </Column>
        <Row gap={24} align="start">
          <Search left="labGoldLeft" sample="10">
            {searchButton('btnGold', 'ui_btn_gold', 'goldCost', 'icon_gold', '5000', 'onBtnGoldClick')}
            <PrimaryButton name="btnFree" text="UIMountShop_free" width={300} onClick="onBtnFreeClick" hidden />
          </Search>
          <Column gap={8}>
            <Search left="labDiamondLeft" sample="10">
              {searchButton('btnDiamond', 'ui_btn_blue', 'diamondCost', 'icon_diamond', '100', 'onBtnDiamondClick')}
            </Search>
            <Label text="UIMountShop_better" size={22} color="soft" width={304} align="center" />
          </Column>
        </Row>
        <Stack height={36} width={WIDTH}>
          <Row name="objCountdown" gap={8} live>
            <Image image="ui_clock" size={32} />
            <Label name="labCountdown" sample="07:59:59" size={24} bold color="soft" />
            <Label text="UIMountShop_nextFree" size={24} color="soft" />
          </Row>
        </Stack>
      </Column>
      <Box name="objBlocker" fill blocks hidden />
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIMountShopSecond',
    <Dialog view="UIMountShopSecond" title="UIMountShopSecond_title" width={600} live>
      <Stand name="stand" size={230} zoom={1.3} />
      <Row gap={16}>
        <MountSlot size={88} />
        <Outlined name="labName" sample="金鬃狮王" size={32} width={300} align="left" />
      </Row>
      <Inset width={520} padding={16} live>
        <Items name="attributes" row={attributeOrLine(472)} samples={6} scrolls fits width={472} height={490} />
      </Inset>
      <PriceButton
        name="btnBuy"
        text="UIMountShopSecond_buy"
        cost="price"
        sampleIcon="item_reins"
        sample="100"
        onClick="onBtnBuyClick"
      />
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIMountShopProbability',
    <Dialog view="UIMountShopProbability" title="UIMountShopProbability_title">
      <Row gap={16} align="start">
        {(['gold', 'diamond'] as const).map((kind) => (
          <Inset width={305} align="center">
            <Row gap={8}>
              <Image image={`icon_${kind}`} size={40} />
              <Label text={`UIMountShopProbability_${kind}`} size={26} bold color="title" />
            </Row>
            <Items name={kind === 'gold' ? 'glodUIItemsEx' : 'diamondsUIItemsEx'} row={chance} gap={8} samples={5} />
          </Inset>
        ))}
      </Row>
    </Dialog>,
  ),
];
