import {
  Box,
  type BoxProps,
  Button,
  Column,
  Dialog,
  DropDown,
  type ElementProps,
  Image,
  Inset,
  Label,
  Outlined,
  PrimaryButton,
  prefab,
  RichText,
  Row,
  Stack,
} from '../../ui/kit';

const INSIDE = 626;
const QUALITIES = [
  [0, 'all'],
  [2, 'youXiu'],
  [3, 'jingLiang'],
  [4, 'xiYou'],
  [5, 'shiShi'],
  [6, 'chuanQi'],
  [7, 'tianCi'],
  [8, 'shenZhu'],
  [9, 'qiYuan'],
] as const;

/** Reaches beyond every screen. */
const EVERYWHERE = 4000;
const ROW = 68;

/** The button that shows a choice. */
export const ChoiceButton = ({ width, sample, ...props }: ElementProps & { width: number; sample: string }) => (
  <Stack view="UIEntrustFunctionButton" width={width} height={80} {...props}>
    <Button name="btn" image="ui_input" fill={[6, 0]}>
      <Label name="lab" sample={sample} size={26} left={8} right={40} align="center" />
      <Image name="arrow_up" image="ui_chevron_down" right={14} />
      <Image name="arrow_down" image="ui_chevron_up" right={14} hidden />
    </Button>
  </Stack>
);

/** A few fixed rows to choose from, under the button that opens them. */
export const ChoiceList = ({
  rows,
  name,
  rowName,
  width,
  onClose,
  hasLocks = false,
  ...props
}: BoxProps & {
  rows: [index: number, text: object][];
  rowName: string;
  width: number;
  onClose: string;
  hasLocks?: boolean;
}) => (
  <Box name={name} hidden width={width} height={0} {...props}>
    <Button width={EVERYWHERE} height={EVERYWHERE} x={0} y={0} onClick={onClose} />
    <Column image="ui_tips" width={width} padding={8} top={0} blocks>
      {rows.map(([index, text]) => (
        <Stack name={rowName} view="UIEntrustQualityPopListItem" props={{ index }} width={width - 16} height={ROW}>
          <Button name="btn" fill>
            <Label name="objCommon" {...text} size={26} color="cream" />
            <Stack name="objPress" image="ui_tab_pill_on" fill={[2, 0]} hidden>
              <Outlined {...text} size={26} outline="outlineGold" />
            </Stack>
            {hasLocks && <Image name="lock" image="ui_lock" width={26} height={30} right={16} hidden />}
          </Button>
        </Stack>
      ))}
    </Column>
  </Box>
);

interface TickProps {
  /** The button. */
  name: string;
  /** The tick in its box. */
  tick: string;
  onClick: string;
}

const Tick = ({ tick, children, ...props }: TickProps & BoxProps & { children: object }) => (
  <Button direction="row" height={80} gap={12} {...props}>
    <Image image="ui_checkbox">
      <Image name={tick} image="ui_checkbox_on" />
    </Image>
    {children as never}
  </Button>
);

/** Two attributes that a piece must have. They appear with the tick. */
const Condition = ({
  row,
  label,
  buttons,
  ...tick
}: TickProps & { row?: string; label: string; buttons: string[] }) => (
  <Stack name={row} width={INSIDE - 32} height={80}>
    <Tick {...tick} left={0}>
      <Label name={label} sample="筛选条件一" size={26} bold width={500} align="left" />
    </Tick>
    <Row gap={8} right={0}>
      {buttons.map((name) => (
        <ChoiceButton name={name} width={186} sample="抗吸血" />
      ))}
    </Row>
  </Stack>
);

/** One of two choices: a tap takes the other. */
const Mode = ({ text, ...props }: { name: string; text: string; onClick: string }) => (
  <Button image="ui_input" fill={[6, 0]} {...props}>
    <Label text={text} size={26} left={8} right={40} align="center" />
    <Image image="ui_choose" size={28} right={12} />
  </Button>
);

export default prefab(
  'prefabs/panels/UIEntrust',
  <Dialog view="UIEntrust" title="UIEntrust_title" close="btnClosed" gap={12} live>
    <Inset width={INSIDE} padding={16} gap={4} align="center" live>
      <Row width={INSIDE - 32} justify="between">
        <Label text="UIEntrust_quality" size={28} bold />
        <ChoiceButton name="btnQuality" width={330} sample="史诗的及以上" />
      </Row>
      <Condition
        name="btnPanelPro1Pro2Select"
        tick="objBtnPanelPro1Pro2DuiHao"
        onClick="onBtnPanelPro1Pro2Select"
        label="labCondition1"
        buttons={['btnPro1', 'btnPro2']}
      />
      <Condition
        row="objCondition2"
        name="btnPanelPro3Pro4Select"
        tick="objBtnPanelPro3Pro4DuiHao"
        onClick="onBtnPanelPro3Pro4Select"
        label="labCondition2"
        buttons={['btnPro3', 'btnPro4']}
      />
      <Row width={INSIDE - 32}>
        <Tick name="btnPanelPro5" tick="objBtnPanel5DuiHao" onClick="onBtnPanelPro5">
          <RichText text="UIEntrust_keepBest" size={26} width={500} align="left" />
        </Tick>
      </Row>
    </Inset>
    <Inset width={INSIDE} padding={16} gap={4} align="center">
      <Row width={INSIDE - 32} justify="between">
        <Column align="start" gap={4}>
          <Label text="UIEntrust_openBoxNum" size={28} bold />
          <Label text="UIEntrust_openDoubleBoxTex" size={22} color="soft" width={400} align="left" />
        </Column>
        <ChoiceButton name="btnBoxNum" width={160} sample="1" />
      </Row>
      <Row width={INSIDE - 32} justify="between">
        <Column align="start" gap={4}>
          <Label text="UIEntrust_changeEquip" size={28} bold />
          <Label name="labBrings" text="UIEntrust_soldNote" size={22} color="soft" width={380} align="left" />
        </Column>
        <Stack width={180} height={80}>
          <Mode name="btnSell" text="UIEntrust_sell" onClick="onBtnSellClick" />
          <Mode name="btnFenJie" text="UIEntrust_fenJie" onClick="onBtnFenJieClick" />
        </Stack>
      </Row>
      <Row width={INSIDE - 32}>
        <Tick
          name="btnFightItemIsFullToStop"
          tick="objBtnFightItemIsFullToStopDuiHao"
          onClick="onBtnFightItemIsFullToStopClick"
        >
          <Label text="UIEntrust_battleTicketFullStop" size={26} bold width={440} align="left" />
        </Tick>
      </Row>
    </Inset>
    <PrimaryButton name="btnConfrim" text="UIEntrust_start" width={300} onClick="onBtnConfrimClick" />
    {/* Over all the rest, each below its button. */}
    <Box width={2} height={2}>
      <ChoiceList
        name="objQualityPopListPanel"
        rowName="UIDelegeteQualityPopListItemList"
        rows={QUALITIES.map(([index, key]) => [index, { text: `UIEntrust_quality_${key}` }])}
        width={330}
        onClose="onBtnClsoedQualityPopListClick"
        x={0}
        y={0}
      />
      <ChoiceList
        name="objBoxNumPopListPanel"
        rowName="UIBoxNumItem"
        rows={[1, 2, 3].map((index) => [index, { literal: String(index) }])}
        width={160}
        hasLocks
        onClose="onBtnClsoedBoxNumListClick"
        x={0}
        y={0}
      />
      <DropDown name="UIPopList" width={220} x={0} y={0} />
    </Box>
  </Dialog>,
);
