import { EMValueItemId } from '../../items/enums';
import {
  BlueButton,
  Button,
  Card,
  Column,
  Cost,
  Dialog,
  Empty,
  Fill,
  GreenButton,
  GreyButton,
  Heading,
  IconButton,
  Image,
  Inset,
  Items,
  Label,
  Outlined,
  Page,
  PrimaryButton,
  ProgressBar,
  prefab,
  RedDot,
  Resource,
  RichText,
  Row,
  Stack,
} from '../../ui/kit';

const INSIDE = 686;
const TILE = { width: 124, height: 132 };

// ---- The board

const Special = () => (
  <Button name="btnLian" width={TILE.width} height={TILE.height} x={0} y={0} hidden>
    <Image name="lianPin" sampleImage="icon_shenqi_3" size={112} y={6} x={0} />
    <Image name="lianIcon" sampleImage="" size={64} y={8} x={0} />
    <Outlined name="labWanNengSuiPian" sample="×3" size={26} y={-38} x={0} width={100} align="center" />
  </Button>
);

const tile = (
  <Stack view="UIMythicItem" {...TILE}>
    <Image name="objPaoMadeng" image="mythic_halo" size={146} y={6} x={0} opacity={0} />
    <Button name="btnItem" width={TILE.width} height={TILE.height} x={0} y={0}>
      <Image name="itemQuality" sampleImage="shenqi_quality_3" size={112} y={6} x={0} />
      <Image name="itemIcon" sampleImage="mythic_9" size={66} y={10} x={0} />
      <Outlined name="itemLabLevel" sample="Lv.12" size={22} y={50} x={-26} width={70} align="left" />
      <Stack image="ui_label_plate" width={84} height={36} bottom={0} x={0}>
        <Outlined name="itemLabPropress" sample="3/11" size={22} width={76} align="center" />
      </Stack>
      <Image name="objIsWear" image="ui_check" size={40} left={4} y={-6} />
      <RedDot name="img_rad" top={2} right={4} />
    </Button>
    <Special />
    <Image name="objSelect" image="mythic_stop" size={146} y={6} x={0} hidden />
    <Stack name="objWon" size={2} x={0} y={0} hidden>
      <Image image="item_mythicFragment" size={48} x={-16} y={0} />
      <Outlined literal="+1" size={36} color="gold" x={26} y={0} />
    </Stack>
    <Image name="objTickets" image="item_mythicTicket" size={64} x={0} y={0} hidden />
  </Stack>
);

/** How far a suit is: nothing but its colour until it is complete. */
const Suit = ({ quality }: { quality: 2 | 3 | 6 }) => (
  <Row gap={8} width={150} height={60}>
    <Image image={`shenqi_quality_${quality}`} size={52} />
    <Column gap={4} align="start">
      <Outlined name={`labQuality${quality}`} sample="36" size={26} width={70} align="left" />
      <Stack image="ui_bar_thin" width={72} height={16}>
        <Image
          name={`imgQuality${quality}`}
          image="ui_bar_thin_gold"
          width={40}
          height={16}
          left={0}
          anchor={[0, 0.5]}
        />
      </Stack>
    </Column>
  </Row>
);

const Suits = () => (
  <Button
    name="btnQualityData"
    image="ui_band"
    onClick="onBtnQualityData"
    direction="row"
    height={80}
    padding={[0, 24]}
    gap={12}
  >
    <Outlined text="UIMythic_suits" size={28} color="gold" grow align="left" />
    <Suit quality={2} />
    <Suit quality={3} />
    <Suit quality={6} />
    <Image image="ui_info" size={44} />
  </Button>
);

const Board = () => (
  <Stack image="mythic_night" width={INSIDE} grow>
    <Image image="mythic_road" x={0} y={0} />
    <Items
      name="UIItemsEx"
      row={tile}
      wrap
      gap={8}
      width={5 * TILE.width + 4 * 8}
      samples={25}
      height={692}
      x={0}
      y={0}
    />
  </Stack>
);

const Ways = () => (
  <Row gap={12} height={80}>
    <Row name="objCDParent" grow gap={8}>
      <Image image="ui_clock" size={32} />
      <Label name="labCD" sample="00:00:00" size={24} bold />
      <Label text="UIMythic_getThreeDrawNum" size={24} color="soft" width={250} align="left" />
    </Row>
    <BlueButton small name="btnLog" text="UIMythic_lookRecord" icon="icon_scroll" width={230} onClick="onBtnLogClick" />
  </Row>
);

/** Tick, and the next draw goes on by itself. */
const KeepDrawing = () => (
  <Button name="btnContinuous" width={140} height={104} onClick="onBtnContinuous">
    <Image image="ui_checkbox" y={16} x={0}>
      <Image name="objCancel" image="ui_checkbox_on" hidden />
    </Image>
    <Label text="UIMythic_alwaysDraw" size={24} bold y={-32} x={0} width={140} align="center" />
  </Button>
);

const Draws = () => (
  <>
    <KeepDrawing />
    <GreenButton
      name="btnFree"
      label="freeLab"
      sample={['免费（3）', 'Free (3)']}
      width={190}
      onClick="onBtnFreeClick"
    />
    <PrimaryButton
      name="btnItem"
      text="UIMythic_comeOnce"
      fontSize={28}
      direction="column"
      width={230}
      height={104}
      padding={[8, 24, 16, 24]}
      onClick="onBtnItemClick"
    >
      <Cost name="itemUICostNum" sampleIcon="item_mythicTicket" sample="1" height={40} size={32} />
    </PrimaryButton>
    <IconButton name="btn_continuousGetAward" image="ui_max" size={72} onClick="onBtnContinuousGetAward" />
  </>
);

const cover = [
  <Button name="objMakNoCanClick" fill={[-130, -60, -60, -60]} hidden />,
  <Button
    name="obj_continuousGetAward"
    image="ui_btn_red"
    width={460}
    height={124}
    bottom={16}
    x={30}
    onClick="onBtnStopContinuous"
    hidden
  >
    <Outlined text="UIMythic_alwaysDrawIng" size={32} outline="outlineRed" y={18} x={0} />
    <Outlined text="UIMythic_tapToStop" size={22} outline="outlineRed" y={-20} x={0} />
  </Button>,
];

const board = (
  <Page
    view="UIMythic"
    title="UIMythic_title"
    ribbon="purple"
    background="bg_page"
    help="btnHelp"
    onHelp="onBtnHelpClick"
    gap={12}
    resources={
      <>
        <Resource item={EMValueItemId.MythicTicket} icon="item_mythicTicket" label="money_Item" />
        <Resource item={EMValueItemId.MythicUniversalFragment} icon="item_mythicFragment" label="money_WanNengItem" />
      </>
    }
    footer={<Draws />}
    over={cover}
  >
    <Suits />
    <Board />
    <Ways />
  </Page>
);

// ---- One mythic

const Effect = ({ name, text, color }: { name: string; text: string; color: 'text' | 'good' }) => (
  <Column gap={4} self="stretch">
    <Heading text={text} />
    <Stack name={name} view="UIMythicSecondProItem" height={44} width={560}>
      <Label name="lab" sample="对被击晕者伤害提升38.5%" size={30} color={color} bold width={560} align="center" />
    </Stack>
  </Column>
);

const mythic = (
  <Dialog view="UIMythicSecond" title="UIMythic_title" ribbon="purple" height={820}>
    <Stack width={240} height={216}>
      <Image image="ui_rays" color="gold" size={300} opacity={150} x={0} y={0} />
      <Image name="itemQualiy" sampleImage="icon_quality_06" size={180} x={0} y={0} />
      <Image name="itemIcon" sampleImage="mythic_13" size={124} x={0} y={0} />
    </Stack>
    <Row gap={12} justify="center">
      <Label name="itenName" sample="以牙还牙卷" size={36} color="title" bold width={330} align="right" />
      <Label name="itemLevel" sample="Lv.12" size={30} color="soft" bold width={230} align="left" />
    </Row>
    <Stack width={420} height={44}>
      <ProgressBar
        name="progress"
        label="labSuiPian"
        sample="碎片：3/11"
        progress={0.3}
        color="purple"
        width={420}
        height={44}
      />
    </Stack>
    <Inset self="stretch" grow justify="center" gap={24} padding={[16, 24]}>
      <Effect name="curProScript" text="UIMythic_effect" color="text" />
      <Column name="objNext" self="stretch">
        <Effect name="nexpProScript" text="UIMythic_nextLevel" color="good" />
      </Column>
    </Inset>
    {/* Each has its place, so that none moves under a finger. */}
    <Row gap={24}>
      <Stack width={240} height={92}>
        <Label name="objAsleep" text="noJiHuo" size={32} color="soft" bold width={240} align="center" />
        <Label
          name="objWearSucc"
          text="UIMythic_alreadyApparel"
          size={32}
          color="good"
          bold
          width={240}
          align="center"
          hidden
        />
        <BlueButton name="btnWear" text="UIMythic_apparel" onClick="onBtnWearClick" hidden />
      </Stack>
      <Stack width={240} height={92}>
        <PrimaryButton name="btnLevelUp" label="btnLevelUpLable" sample="升级" onClick="onBtnLevelUpClick" />
        <Label
          name="objMaxLevel"
          text="UIMythic_fullLevel"
          size={32}
          color="title"
          bold
          width={240}
          align="center"
          hidden
        />
      </Stack>
    </Row>
  </Dialog>
);

const confirm = (
  <Dialog view="UIMythicSecondConfirmLevelUp" title="UIMythic_omnipotent" ribbon="purple" width={620} gap={32}>
    <Image image="item_mythicFragment" size={110} />
    <RichText
      name="labCount"
      sample={['碎片不足，使用 7 个万能碎片补足？', 'You lack fragments. Use 7 universal ones instead?']}
      size={28}
      width={520}
      align="center"
    />
    <Row gap={24}>
      <GreyButton name="btnCancel" text="cancel" onClick="onBtnClosedClick" />
      <PrimaryButton name="btnConfirm" text="determine" onClick="onBtnConfirmClick" />
    </Row>
  </Dialog>
);

// ---- Suits

const QUALITIES = { 1: 2, 2: 3, 3: 6 } as const;

const SuitCard = ({ number }: { number: 1 | 2 | 3 }) => (
  <Card self="stretch" height={200} gap={24}>
    <Column gap={4} width={130}>
      <Image image={`shenqi_quality_${QUALITIES[number]}`} size={112} />
      <Outlined
        name={`lab_suit${number}Level`}
        sample="Lv.108"
        size={26}
        width={120}
        align="center"
        margin={[-24, 0, 0, 0]}
      />
    </Column>
    <Column grow align="stretch" gap={4}>
      <Label text={`UIMythic_suit${number}`} size={30} color="title" bold align="left" />
      <Label
        name={`lab_suit${number}AddPro`}
        sample={['+25%攻击', '+25% Attack']}
        size={30}
        color="info"
        bold
        align="left"
      />
      <Label
        name={`lab_suit${number}SurplusLevelUpgrade`}
        sample={['再升2级加成提升', '10 levels to the next bonus']}
        size={24}
        align="left"
      />
      <Label
        name={`lab_suit${number}describe`}
        sample={['全部激活：攻击+5%，每10级再+2%', 'All active: Defence +5%, and +2% every 10 levels']}
        size={22}
        color="soft"
        align="left"
        wrap
      />
    </Column>
  </Card>
);

const suits = (
  <Dialog view="UIMythicSuit" title="UIMythic_suitReinforce" ribbon="purple">
    <SuitCard number={1} />
    <SuitCard number={2} />
    <SuitCard number={3} />
  </Dialog>
);

// ---- The worn one

const SuitTip = ({ number }: { number: 1 | 2 | 3 }) => (
  <Stack image="ui_inset" width={182} height={196}>
    <Image name={`lab_suit${number}Bg`} image="ui_card_on" fill />
    <Column fill padding={[12, 8]} gap={4}>
      <Image image={`shenqi_quality_${QUALITIES[number]}`} size={72} />
      <Label name={`lab_suit${number}Level`} sample="lv.108" size={24} bold width={160} align="center" />
      <Label
        name={`lab_suit${number}AddPro`}
        sample={['+25%攻击', '+25% Defence']}
        size={22}
        color="title"
        bold
        width={166}
        align="center"
      />
    </Column>
  </Stack>
);

const Worn = () => (
  <Column self="stretch" gap={16}>
    <Row gap={24} self="stretch">
      <Stack size={128}>
        <Image name="itemQuality" sampleImage="icon_quality_06" size={128} />
        <Image name="itemIcon" sampleImage="mythic_13" size={92} />
      </Stack>
      <Column grow align="stretch" gap={8}>
        <Outlined name="itenName" sample="以牙还牙卷" size={34} align="left" />
        <Row gap={12}>
          <Label text="UIMythic_level" size={26} color="soft" />
          <Label name="itemLevel" sample="Lv.12" size={28} bold grow align="left" />
        </Row>
      </Column>
    </Row>
    <Heading text="UIMythic_effect" />
    <Label name="labCurPro" sample="对被击晕者伤害提升38.5%" size={30} color="good" bold width={560} align="center" />
  </Column>
);

const SuitTips = () => (
  <Column self="stretch" gap={12}>
    <Heading text="UIMythic_suitReinforce" />
    <Row gap={12} justify="center">
      <SuitTip number={1} />
      <SuitTip number={2} />
      <SuitTip number={3} />
    </Row>
  </Column>
);

const tips = (
  <Dialog view="UIMythicTips" title="UIMythic_title" ribbon="purple" width={650}>
    <Stack self="stretch" height={264}>
      <Column name="objOpen" fill align="stretch">
        <Worn />
      </Column>
      <Column name="objNoOpen" fill justify="center" gap={12} hidden>
        <Image image="icon_mythicSlot" size={130} opacity={150} />
        <Label text="UIMythic_noApparel" size={30} color="soft" />
      </Column>
    </Stack>
    <SuitTips />
    <PrimaryButton name="btnJinRu" text="UIGemTips_btn_enter" onClick="onBtnJinRu" />
  </Dialog>
);

const othersTips = (
  <Dialog view="UIMythicTipsOtherPLayer" title="UIMythic_title" ribbon="purple" width={650}>
    <Worn />
    <SuitTips />
  </Dialog>
);

// ---- The log

const line = (
  <Row view="UIMythicLogItemItem" width={560} height={40}>
    <Label name="lab1" sample="以牙还牙卷" size={26} grow align="left" />
    <Label name="lab2" sample="×1" size={26} bold width={70} align="right" />
  </Row>
);

const entry = (
  <Column view="UIMythicLogItem" image="ui_card" live width={610} padding={[12, 24]} gap={4}>
    <Row width={560} height={36}>
      <Label name="labTime" sample="[2022-03-12 23:32:43]" size={24} color="soft" grow align="left" />
      <Label name="labLian" sample={['5连抽', '5 at once']} size={24} color="info" bold width={120} align="right" />
    </Row>
    <Fill color="line" width={560} height={4} />
    <Items name="uiItemsEx" row={line} samples={1} />
  </Column>
);

const log = (
  <Dialog view="UIMythicLog" title="UIMythic_lookRecord" ribbon="purple" height={960} align="stretch">
    <Items
      name="UIItemsEx"
      row={entry}
      gap={12}
      scrolls
      grow
      self="stretch"
      samples={7}
      empty={<Empty text="UIMythicLog_none" />}
    />
  </Dialog>
);

export default [
  prefab('prefabs/panels/UIMythic', board),
  prefab('prefabs/panels/UIMythicSecond', mythic),
  prefab('prefabs/panels/UIMythicSecondConfirmLevelUp', confirm),
  prefab('prefabs/panels/UIMythicSuit', suits),
  prefab('prefabs/panels/UIMythicTips', tips),
  prefab('prefabs/panels/UIMythicTipsOtherPLayer', othersTips),
  prefab('prefabs/panels/UIMythicLog', log),
];
