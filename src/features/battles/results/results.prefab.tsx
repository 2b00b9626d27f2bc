/*
 * Lays out the two result panels from a few shared pieces: the ribbon with its emblem, the strip
 * of awards, the advice cards and the two opponents. Names and views here are the link to the
 * code: a panel's class finds its parts by `name`, `view` says which class drives a piece, and
 * `onClick` names a method of the panel. The same name can mean different things, as `objWin` is
 * the award strip in one panel and the victory emblem in the other.
 */
import {
  BlueButton,
  Box,
  type BoxProps,
  Button,
  Card,
  Column,
  GreenButton,
  Image,
  Items,
  Label,
  type LayoutElement,
  Outlined,
  prefab,
  RewardSlot,
  Row,
  Screen,
  Skeleton,
  Stack,
  TapToClose,
} from '../../../ui/kit';

/**
 * The award strip's width. Less 48 of padding on either side it leaves 654, enough for the grid's
 * 640.
 */
const WIDTH = 750;
/** Room for two rows of five. */
const GRID = { width: 640, height: 236 };

/** The emblem with its ribbon; `y` is the ribbon's middle. */
const Verdict = ({ name, text, isWon, y }: { name: string; text: string; isWon: boolean; y: number }) => (
  <Box name={name} view="Outcome" props={{ sound: isWon ? 'win' : 'lose' }} size={2} x={0} y={y}>
    <Skeleton name="emblem" skeleton={isWon ? 'spine/result_win' : 'spine/result_lose'} size={2} x={0} y={150} />
    <Stack name="ribbon" image={isWon ? 'ui_title_gold' : 'ui_title_blue'} width={520} height={108} x={0} y={0}>
      <Outlined text={text} size={60} color="light" width={380} align="center" y={8} x={0} />
    </Stack>
  </Box>
);

/** What hangs down from a place, as high as what it shows; `y` is its upper edge. */
const Hanging = ({ name, y, children, ...props }: BoxProps & { y: number }) => (
  <Box name={name} size={2} x={0} y={y}>
    <Column anchor={[0.5, 1]} x={0} top={0} live {...props}>
      {children}
    </Column>
  </Box>
);

/**
 * Holds two lists for the same awards, one row for a few and a scrolling grid for many. The grid
 * starts hidden, and the panel hands both to `showAwards`. The grid's height of 236 is twice the
 * row's 112 and a gap of 12.
 */
const Awards = ({ name, y }: { name: string; y: number }) => (
  <Hanging name={name} y={y} image="ui_toast" width={WIDTH} padding={[24, 48]} gap={16}>
    <Outlined text="UIGuildBattleAwardPreview_award" size={30} color="gold" />
    <Items name="UIItemsEx_XiaoYu4" row={<RewardSlot />} direction="row" gap={24} samples={4} height={112} />
    <Items
      name="UIItemsEx"
      row={<RewardSlot />}
      direction="row"
      wrap
      scrolls
      gap={12}
      samples={6}
      width={GRID.width}
      height={GRID.height}
      hidden
    />
  </Hanging>
);

/** The whole screen closes a result. */
const Closing = () => (
  <Button name="btnClosed" onClick="onBtnClosedClick" fill>
    <TapToClose />
  </Button>
);

/** A way to more strength. */
interface AdviceProps {
  /**
   * Needed only where the panel switches the card on and off. The card about gear has none and is
   * there after every defeat.
   */
  name?: string;
  /**
   * May be an empty holder, as for the gems, where the panel adds the icon while it runs.
   */
  icon: LayoutElement;
  /**
   * This and `hint` are keys of texts, not the words themselves.
   */
  text: string;
  hint: string;
  /** The name of its button, and what that does; none where he finds it by himself. */
  go?: string;
  /**
   * The name of a method of the panel, such as `onBtnToGem`, and not a function.
   */
  onGo?: string;
}

/**
 * Without `go` the button is left out and the words take up the free width.
 */
const Advice = (props: AdviceProps) => (
  <Card name={props.name} width={600} height={116} gap={16}>
    <Stack image="ui_slot" size={88}>
      {props.icon}
    </Stack>
    <Column grow align="start" gap={4}>
      <Label text={props.text} size={30} color="title" bold align="left" self="stretch" />
      <Label text={props.hint} size={24} color="soft" align="left" self="stretch" />
    </Column>
    {props.go && <GreenButton name={props.go} text="goto" small onClick={props.onGo} width={130} height={72} />}
  </Card>
);

/**
 * Also limits the label of the name, so that a long one stays within its own side.
 */
const SIDE = { width: 250, height: 250 };

/**
 * `scored` chooses the class behind the piece and adds the row that only this class fills. The
 * labels for gain and loss are both laid out; at most one is shown, by the sign of the change, and
 * at 0 neither. At 190 from the middle and 250 wide, a side reaches to 65 from the centre, which
 * leaves 130 for the word between the two.
 */
const Side = ({ name, x, scored }: { name: string; x: number; scored?: boolean }) => (
  <Column
    name={name}
    view={scored ? 'UIBattlePVPResultPlayerItem' : 'UIBattlePVPResultItem'}
    {...SIDE}
    gap={8}
    x={x}
    y={-18}
  >
    <Stack image="ui_head_frame" size={120}>
      <Image name="uiPlayerIcon" view="UIPlayerIcon" image="icon_defaultavatar" size={98} />
    </Stack>
    <Label name="labPlayerName" sample="风起长林" size={28} color="title" bold width={SIDE.width} align="center" />
    {scored && (
      <Row name="objScore" gap={8} live>
        <Image image="fn_peak" size={36} />
        <Label name="labScore" size={28} bold />
        <Label name="labScoreAdd" size={28} color="good" bold />
        <Label name="labScoreSub" size={28} color="bad" bold />
      </Row>
    )}
  </Column>
);

/**
 * The heights belong together. A ribbon is 108 high, so `victory` at 70 ends at 16, just above the
 * strip at 0, while `defeat` at 110 ends at 56 and overlaps the dialog's edge at 70. In the second
 * panel the dialog reaches from 205 down to -125: the ribbons at 240 overlap its top by 19, and
 * the awards begin 25 below it.
 */
export default [
  prefab(
    'prefabs/panels/UIBattlePVEResult',
    <Screen view="UIBattlePVEResult">
      <Closing />
      <Awards name="objWin" y={0} />
      <Hanging name="objLose" y={70} image="ui_dialog" width={670} gap={12} padding={[64, 32, 32, 32]}>
        <Label text="UIBattlePVEResult_lose_desc" size={28} color="title" bold />
        <Advice
          name="objLoseToGem"
          icon={<Stack name="itemGemIconParent" size={2} />}
          text="UIBattlePVEResult_lose_text1"
          hint="UIBattlePVEResult_gemHint"
          go="btnToGem"
          onGo="onBtnToGem"
        />
        <Advice
          icon={<Image image="hint_equip" size={64} />}
          text="UIBattlePVEResult_lose_text2"
          hint="UIBattlePVEResult_equipHint"
        />
        <Advice
          name="objLoseToMount"
          icon={<Image image="hint_mount" size={64} />}
          text="UIBattlePVEResult_lose_text3"
          hint="UIBattlePVEResult_mountHint"
          go="btnToMount"
          onGo="onBtnToMount"
        />
      </Hanging>
      <Verdict name="victory" text="victory" isWon y={70} />
      <Verdict name="defeat" text="lose" isWon={false} y={110} />
    </Screen>,
  ),

  prefab(
    'prefabs/panels/UIBattlePVPResult',
    <Screen view="UIBattlePVPResult">
      <Closing />
      <Stack image="ui_dialog" width={690} height={330} x={0} y={40}>
        <Side name="leftPlayer" scored x={-190} />
        <Side name="rightPlayer" scored x={190} />
        <Side name="leftPlaybackPlayer" x={-190} />
        <Side name="rightPlaybackPlayer" x={190} />
        <Label text="UIBattlePVPResult_versus" size={48} color="bad" bold x={0} y={0} />
        <BlueButton
          name="btn_playback"
          text="UIBattle_replay"
          icon="ui_play"
          small
          onClick="onBtnPlaybackClick"
          width={170}
          height={72}
          x={0}
          y={-90}
        />
      </Stack>
      <Awards name="lab_award" y={-150} />
      <Verdict name="objWin" text="victory" isWon y={240} />
      <Verdict name="objLose" text="lose" isWon={false} y={240} />
    </Screen>,
  ),
];
