import {
  BlueButton,
  Box,
  Choice,
  CloseButton,
  Column,
  GreyButton,
  IconButton,
  Image,
  Items,
  Label,
  Mask,
  Outlined,
  PrimaryButton,
  prefab,
  Row,
  SafeArea,
  Screen,
  Skeleton,
  Stack,
  Title,
} from '../../../ui/kit';
import { BOARD, COMBINED } from '../gemRules';
import { Gem, GemPages } from '../pieces';

const PITCH = 84;
const BAG = { width: 734, height: 572 };
const STAGE = { width: 734, height: 612 };

// ---- The board

const Cell = ({ index }: { index: number }) => (
  <Box
    name="topGemItems"
    view="UIGemPanelXQNulllItem"
    image="gem_cell"
    size={PITCH}
    left={(index % BOARD) * PITCH}
    top={Math.floor(index / BOARD) * PITCH}
  >
    <Box name="stone" image="gem_big_red" width={88} height={96} x={0} y={0} hidden>
      <Image name="line1" image="gem_edge" x={42} y={6} />
      <Box name="line2" size={2} x={0} y={-36}>
        <Image image="gem_edge" angle={90} x={0} y={0} />
      </Box>
    </Box>
    <Image name="mark" image="ui_round" color="#fff3b0" opacity={150} fill={6} hidden />
  </Box>
);

/** From the board's middle. Whatever its shape, a gem of the bag that a finger lets go there comes to lie on the board. */
const LANDING = { x: 21, y: -96 };

const board = (
  <Stack image="gem_tray" width={BOARD * PITCH + 40} height={BOARD * PITCH + 44} left={6} top={54}>
    <Box name="board" view="GemBoard" size={BOARD * PITCH} top={18}>
      {Array.from({ length: BOARD * BOARD }, (_, index) => (
        <Cell index={index} />
      ))}
      <Box name="landing" size={2} {...LANDING} />
      <Skeleton
        name="effectXiangQianFull"
        skeleton="effect/gem_full"
        animation="stand"
        loop
        size={2}
        x={0}
        y={0}
        hidden
      />
    </Box>
  </Stack>
);

const line = (
  <Column view="UIGemPanelXQBaseProItem" width={226} height={82} gap={0} align="stretch">
    <Row gap={8} height={44}>
      <Image name="colorIcon" sampleImage="icon_gemRuleRed" size={40} />
      <Label name="labNameAndValue" sample="攻击+12" size={24} bold grow align="left" />
    </Row>
    <Row height={36}>
      <Row name="objAdd" gap={0} width={226} height={36} justify="end">
        <Label name="labAddValue" sample="x25 = " size={22} color="soft" width={96} align="right" />
        <Label name="labResultValue" sample="+1250" size={24} bold color="good" width={104} align="left" />
      </Row>
    </Row>
  </Column>
);

const laying = (
  <Box name="objXQ" {...STAGE} x={0} y={0}>
    <Stack image="ui_band" width={464} height={56} left={4} top={-2}>
      <Outlined name="labTuZhiName" sample="图纸：匠师图纸" size={26} color="light" width={420} align="center" />
    </Stack>
    {board}
    <Column image="gem_paper" width={252} height={464} right={4} top={54} padding={[16, 12]} gap={4} justify="start">
      <Items name="tuItemBasePros" row={line} gap={8} width={228} height={360} samples={4} />
      <Box name="mapRuleTipNode" width={228} height={60}>
        <Label
          name="mapRuleTip"
          sample="仅高级,特级,工匠级,大师级宝石生效"
          size={22}
          color="bad"
          width={228}
          wrap
          align="center"
        />
      </Box>
    </Column>
    <Row bottom={0} width={722} height={84} justify="between">
      <Choice name="UIPopListCtr_FangAn" width={210} sample="方案10" rows={6.5} />
      <BlueButton name="btnChangeTuzhi" text="UIGemPanel_change" width={230} height={80} onClick="onChangeTuzhiClick" />
      <GreyButton name="btnBackHome" text="UIGemPanel_back" width={190} height={80} onClick="onBackHomeClick" />
    </Row>
  </Box>
);

// ---- The crucible

const Slot = ({ x, y }: { x: number; y: number }) => (
  <Box name="topItems" view="UIGemPanelHCItem" image="gem_holder" size={128} x={x} y={y}>
    <Image name="objNoHave" image="ui_plus" size={44} x={0} y={2} opacity={170} />
    <Gem cell={30} />
  </Box>
);

const combining = (
  <Box name="objHC" view="GemCombining" {...STAGE} x={0} y={0} hidden>
    <Image image="gem_crucible" x={0} y={-50} scale={0.84} />
    {Array.from({ length: COMBINED }, (_, index) => (
      <Slot x={(index - 1) * 190} y={index === 1 ? 160 : 120} />
    ))}
    <Stack x={0} y={-4} width={300} height={64}>
      <Outlined name="hechengGailv" sample="工匠级：70%" size={34} width={300} align="center" />
    </Stack>
    <Column top={12} gap={4}>
      <Outlined text="UIGemPanel_hecheng_tip" size={26} width={640} align="center" />
      <Label text="UIGemPanel_hecheng_tip1" size={22} color="light" width={640} align="center" />
    </Column>
    <Box name="effects" size={2} x={0} y={60} />
    <Outlined
      name="labOutcome"
      sample="合成成功"
      size={60}
      color="gold"
      width={600}
      align="center"
      x={0}
      y={30}
      hidden
    />
    <Box name="btnHeChengNode" width={720} height={96} bottom={0}>
      <GreyButton name="btnCloseHecheng" text="UIGemPanel_back" width={170} left={0} top={2} onClick="onCloseHecheng" />
      <PrimaryButton name="btnHeCheng" text="UIGemPanel_btn_hecheng" x={0} top={2} onClick="onBtnHeChengClick" />
      <GreyButton name="btnHeChengGray" text="UIGemPanel_btn_hecheng" x={0} top={2} disabled />
    </Box>
  </Box>
);

// ---- The bag

const masked = (name: string, text?: string) => (
  <Stack name={name} fill hidden>
    <Image image="ui_card_off" fill opacity={140} />
    {text && <Outlined text={text} size={24} width={100} align="center" />}
  </Stack>
);

const gem = (
  <Stack name="gem" view="UIGemPaneGemItem" image="icon_quality_00" width={108} height={108}>
    <Label name="labId" sample="40100401" hidden />
    <Gem cell={27} />
    <Row gap={0} right={6} bottom={4}>
      <Outlined name="labpin" sample="3" size={22} />
      <Image image="ui_star" size={22} />
    </Row>
    {masked('objMaskXiangQian', 'UIGemPanel_xiangqianing')}
    {masked('objMaskUsed', 'UIGemPanel_useing')}
    {masked('objMaskDraging')}
  </Stack>
);

const bag = (
  <Column
    name="objGemItems"
    view="UIGemstoneItems"
    image="ui_page"
    {...BAG}
    bottom={8}
    padding={[24, 16, 8, 16]}
    gap={12}
    hidden
  >
    <GemPages row={gem} />
  </Column>
);

// ---- Before the player begins

const start = (
  <Column name="objStartBtns" {...BAG} bottom={8} gap={24} justify="center">
    <PrimaryButton name="btnStartXiangQian" text="UIGemPanel_startxiang" width={360} onClick="onStartXiangQianClick" />
    <Row gap={24}>
      <Column image="gem_paper" width={340} height={352} padding={[24, 24, 32, 24]} gap={12}>
        <Label text="UIGemPanel_titlegem" size={30} bold color="title" />
        <Image image="gem_slot_1" size={96} />
        <Column live gap={8}>
          <BlueButton small name="btnGemBuy" text="UIGemPanel_btn_buygem" width={220} onClick="onBuyGem" />
          <BlueButton small name="btnGemHecheng" text="UIGemPanel_btn_hecheng" width={220} onClick="onGemHecheng" />
        </Column>
      </Column>
      <Column image="gem_paper" width={340} height={352} padding={[24, 24, 32, 24]} gap={12}>
        <Label text="UIGemPanel_titletuzhi" size={30} bold color="title" />
        <Image image="blueprint_6" size={96} />
        <BlueButton small name="btnBuyTuzhi" text="UIGemPanel_btn_buytuzhi" width={220} onClick="onBuyTuzhiClick" />
      </Column>
    </Row>
  </Column>
);

const panel = (
  <Screen view="UIGemPanel" blocks>
    <Image image="gem_bench" width={980} height={1797} x={0} y={0} />
    <SafeArea>
      <Column top={52} bottom={BAG.height + 12} width={STAGE.width} padding={[48, 0, 0, 0]} gap={0} belowMenu={20}>
        <Mask width={STAGE.width} grow>
          <Image image="gem_shelves" x={0} bottom={0} />
        </Mask>
        <Stack {...STAGE}>
          {laying}
          {combining}
        </Stack>
        <Title title="UIGemPanel_title" ribbon="purple" top={-30} />
        <IconButton name="btnHelp" image="ui_help" onClick="onBtnHelpClick" left={-6} top={-18} />
        <CloseButton right={-10} top={-20} />
      </Column>
      {start}
      {bag}
      <Stack name="UIItems_Mask" image="ui_tips" {...BAG} bottom={8} opacity={220} hidden>
        <Outlined text="UIGemPanel_gemitems_tip" size={36} width={600} wrap align="center" />
      </Stack>
    </SafeArea>
    <Box name="maskNoCanClick" fill blocks hidden />
    <Box name="drag" view="DragGemIcon" size={2} x={0} y={0}>
      <Gem cell={PITCH} fits={false} />
    </Box>
  </Screen>
);

export default prefab('prefabs/panels/UIGemPanel', panel);
