import {
  Attribute,
  BlueButton,
  Button,
  Card,
  Column,
  Cost,
  Dialog,
  GreyButton,
  Heading,
  IconButton,
  Image,
  Input,
  Inset,
  Items,
  Label,
  Outlined,
  PrimaryButton,
  ProgressBar,
  prefab,
  Row,
  Skeleton,
  Stack,
} from '../../ui/kit';
import { colors } from '../../ui/kit/theme';
import { DISC, RUNES, runePlace, SIGNS, TABLE } from './runeCircle';

const INSIDE = TABLE.width;

// ---- Materials

/** The picture of a material; a tap describes it. */
const Material = ({ name, icon = 'item_enchantDust', size = 64 }: { name: string; icon?: string; size?: number }) => (
  <Button name={name} view="UIItemTipsTemplate" size={Math.max(80, size)}>
    <Image name="icon" sampleImage={icon} size={size} />
  </Button>
);

const held = (
  <Stack view="UIEnchantingMoneyItem" width={150} height={64}>
    <Stack image="ui_capsule" width={146} height={52} />
    <Outlined name="labNum" sample="128000" size={24} left={52} right={8} align="center" />
    <Button name="UIItemTipsTemplate" view="UIItemTipsTemplate" width={150} height={64} x={0} y={0}>
      <Image name="icon" sampleImage="item_enchantDust" size={56} left={0} />
    </Button>
  </Stack>
);

const Held = () => (
  <Items name="moneyUIItemsEx" row={held} direction="row" gap={8} samples={4} width={INSIDE} height={64} />
);

/** Dust that something takes. */
const Dust = () => (
  <Row image="ui_label_plate" height={52} padding={[0, 24, 0, 12]} gap={8}>
    <Image image="item_enchantDust" size={48} />
    <Outlined name="lab_expendMH" sample="12800" size={28} width={120} align="center" />
  </Row>
);

// ---- The worktable

const Circle = () => (
  <Stack name="circle" {...TABLE} x={0} y={0}>
    {Array.from({ length: RUNES }, (_, index) => {
      const { x, y, scale } = runePlace(index);
      const image = `enchant_rune_${index % SIGNS}`;
      return <Image name="runes" image={image} x={x - TABLE.width / 2} y={TABLE.height / 2 - y} scale={scale} />;
    })}
  </Stack>
);

const discY = TABLE.height / 2 - DISC.y;

const Table = () => (
  <Stack name="table" view="EnchantingTable" {...TABLE}>
    <Image image="enchant_table" fill />
    <Circle />
    <Stack name="light" size={2} x={0} y={discY}>
      <Image image="ui_glow" color="#c78bff" width={400} height={190} x={0} y={0} />
      <Image image="enchant_beam" x={0} y={106} />
      <Skeleton skeleton="effect/enchant_motes" animation="stand" loop size={2} x={0} y={10} />
    </Stack>
    <Image name="spPosition" sampleImage="Equip_01_05_01" size={150} x={0} y={66} />
  </Stack>
);

/** How long the enchantment is active, over the lower edge of the table. */
const Time = () => (
  <Row gap={12} height={80}>
    <Row image="ui_capsule" width={356} height={56} padding={[0, 48, 0, 16]} gap={8}>
      <Image image="ui_clock_light" size={32} />
      <Stack grow height={44}>
        <Outlined name="objJiHuo" text="jiHuoIng" size={24} color="gold" fill align="left" />
        <Outlined name="objNoJiHuo" text="noJiHuo" size={24} color="light" fill align="left" />
      </Stack>
      <Outlined name="labCD" sample="72:00:00" size={28} width={124} align="right" />
      <IconButton name="btnBuy" image="ui_plus" size={52} right={-30} y={0} onClick="onBtnBuyClick" />
    </Row>
    <Stack width={150} height={64}>
      <GreyButton small name="btnQuXiao" text="cancel" width={130} x={10} y={0} onClick="onBtnQuXiaoClick" />
    </Stack>
  </Row>
);

// ---- The next step

const cost = (
  <Column
    view="UIEnchantingCostItem"
    props={{ colorRed: colors.bad, colorCommom: colors.text }}
    width={108}
    height={124}
    gap={0}
  >
    <Material name="UIItemTipsTemplate" size={84} />
    <Row>
      <Label name="labHaveNum" sample="105" size={24} bold width={50} align="right" />
      <Label literal="/" size={24} bold />
      <Label name="labNeedNum" sample="105" size={24} bold width={50} align="left" />
    </Row>
  </Column>
);

const Step = () => (
  <Column name="objPanel" fill gap={8}>
    <Heading text="UIEnchanting_text_xiaohaoCaiLiao" />
    <Row gap={16} grow self="stretch">
      <Items name="costUIItemsEx" row={cost} direction="row" gap={8} samples={3} width={350} height={124} />
      <Column gap={4}>
        <Cost name="btnFuMoUICost" />
        <Button name="btnFuMo" width={260} height={92} onClick="onBtnFuMoClick">
          <Image name="objBtnFuMoBg" image="ui_btn_gold" fill />
          <Image name="objBtnFuMoBgGray" image="ui_btn_grey" fill hidden />
          <Outlined text="UIEnchanting_fumo" size={34} y={4} x={0} />
        </Button>
      </Column>
    </Row>
  </Column>
);

const HighestLevel = () => (
  <Column name="objMaxLevelPanel" fill gap={12} justify="center" hidden>
    <Label text="UIEnchanting_maxLevel" size={34} color="title" bold />
    <Label text="UIEnchanting_maxLevelTip" size={26} color="soft" />
  </Column>
);

const Level = () => (
  <Column gap={8} self="stretch" align="stretch">
    <Row gap={16}>
      <Label name="labPosition" sample="头盔" size={30} color="title" bold width={130} align="left" />
      <Label name="labLevel" sample="附魔等级 12/20" size={26} bold grow align="left" />
      <Label name="labFuMoJiHuoState" sample="激活部位 2/4" size={24} color="soft" width={200} align="right" />
    </Row>
    <Stack height={36}>
      <ProgressBar name="slider" label="sliderLab" sample="7/13" progress={0.54} color="purple" width={INSIDE} />
      <Outlined name="sliderFull" literal="MAX" size={24} color="gold" x={0} y={0} hidden />
    </Stack>
  </Column>
);

const enchanting = (
  <Dialog
    view="UIEnchanting"
    title="UIEnchanting_title"
    ribbon="purple"
    help="btnHelp"
    onHelp="onBtnHelpClick"
    gap={12}
  >
    <Row gap={12} self="stretch" height={64}>
      <Label text="UIEnchanting_text_fumoCaiLiao" size={28} color="title" bold grow align="left" />
      <BlueButton
        small
        name="btnZhuanHua"
        text="UIEnchantingConvert_btnZhuanHua"
        width={150}
        onClick="onBtnZhuanHuaClick"
      />
    </Row>
    <Held />
    <Table />
    <Time />
    <Level />
    <Inset direction="row" align="center" self="stretch" height={64} gap={12} padding={[0, 24]}>
      <Attribute name="UIAttributeItem" sampleName="抗暴击:" grow />
      <Image name="objAttArrow" image="ui_chevron_right" size={28} />
      <Label name="labAttAdd" sample="+1280" color="good" bold width={96} align="left" />
    </Inset>
    <Stack width={INSIDE} height={190}>
      <Step />
      <HighestLevel />
    </Stack>
  </Dialog>
);

// ---- More active time

const moreTime = (
  <Dialog
    view="UIEnchantingBuyJiHuo"
    title="UIEnchantingBuyJiHuo_title"
    ribbon="purple"
    close="btnClose"
    width={600}
    gap={24}
  >
    <Stack width={200} height={150}>
      <Image image="ui_rays" color="#d9b0ff" size={260} opacity={170} x={0} y={0} />
      <Image image="enchant_hourglass" x={0} y={0} />
    </Stack>
    <Label name="labTitle" sample="激活时间增加24小时" size={32} color="title" bold width={520} align="center" />
    <Inset width={420} height={112} justify="center" align="center">
      <Label name="labCD" sample={'激活中…\n12:30:00'} size={28} wrap width={380} align="center" />
    </Inset>
    <Column gap={4}>
      <Cost name="btnBuyUICostIdNum" sampleIcon="icon_diamond" sample="50" />
      <PrimaryButton name="btnBuy" text="buy" onClick="onBtnBuy" />
    </Column>
  </Dialog>
);

// ---- Turning dust into other materials

const ICONS = { 1: 'item_enchantLife', 2: 'item_enchantMana', 3: 'item_enchantCore' } as const;

const Output = ({ number }: { number: keyof typeof ICONS }) => (
  <Card self="stretch" height={124} gap={12} padding={[0, 16]}>
    <Material name={`item${number}_icon`} icon={ICONS[number]} size={92} />
    <Row gap={4} grow>
      <Image image="item_enchantDust" size={44} />
      <Label literal="×" size={26} color="soft" bold />
      <Label name="rates" sample="40" size={28} bold width={60} align="left" />
    </Row>
    <IconButton name={`item${number}_level_btnLeft`} image="ui_minus" onClick={`onBtnItem${number}LevelLeftClick`} />
    <Input
      name={`item${number}_level_input`}
      type="number"
      maxLength={6}
      width={130}
      align="center"
      fontSize={32}
      onEnd={`item${number}InputValue`}
    />
    <IconButton name={`item${number}_level_btnRight`} image="ui_plus" onClick={`onBtnItem${number}LevelRightClick`} />
  </Card>
);

const convert = (
  <Dialog view="UIEnchantingConvert" title="UIEnchantingConvert_title" ribbon="purple">
    <Held />
    <Output number={1} />
    <Output number={2} />
    <Output number={3} />
    <Row gap={24} margin={[12, 0, 0, 0]}>
      <Dust />
      <PrimaryButton name="btnConvertConfirm" text="UIEnchantingConvert_btnZhuanHua" onClick="onBtnConvertConfirm" />
    </Row>
  </Dialog>
);

const Made = ({ number }: { number: keyof typeof ICONS }) => (
  <Column name={`obj_item${number}`} width={120} height={136} x={130 * (number - 2)} y={0}>
    <Material name="icons" icon={ICONS[number]} size={96} />
    <Label name={`lab_item${number}`} sample="x120" size={30} bold width={120} align="center" />
  </Column>
);

const confirm = (
  <Dialog view="UIEnchantingConfirmChange" title="UIEnchantingConfirmChange_title" ribbon="purple" width={560} gap={16}>
    <Dust />
    <Image image="ui_arrow_down" size={44} />
    <Inset width={440} height={168} padding={0}>
      <Stack fill>
        <Made number={1} />
        <Made number={2} />
        <Made number={3} />
      </Stack>
    </Inset>
    <PrimaryButton name="btnChoose" text="determine" onClick="onBtnConvertConfirm" />
  </Dialog>
);

export default [
  prefab('prefabs/panels/UIEnchanting', enchanting),
  prefab('prefabs/panels/UIEnchantingBuyJiHuo', moreTime),
  prefab('prefabs/panels/UIEnchantingConvert', convert),
  prefab('prefabs/panels/UIEnchantingConfirmChange', confirm),
];
