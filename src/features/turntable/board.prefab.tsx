import { EMValueItemId } from '../../items/enums';
import {
  Box,
  type BoxProps,
  Button,
  CloseButton,
  Cost,
  Dialog,
  GreenButton,
  IconButton,
  Image,
  Items,
  Label,
  Mask,
  Outlined,
  PrimaryButton,
  prefab,
  RedButton,
  Resource,
  RewardSlot,
  Rewards,
  Row,
  SafeArea,
  Screen,
  Skeleton,
  Stack,
  TileButton,
} from '../../ui/kit';
import { VideoIcon } from '../platform/VideoIcon';

/** Tiles along a side of the board, and from one to the next. */
const SIDE = 6;
const PITCH = 116;

/** The board goes clockwise round the island, from its lower left corner. */
function placeOf(position: number) {
  const last = SIDE - 1;
  const side = Math.floor(position / last);
  const step = position % last;
  const [column, row] = [
    [0, step],
    [step, last],
    [last, last - step],
    [last - step, 0],
  ][side];
  return { x: (column - last / 2) * PITCH, y: (row - last / 2) * PITCH };
}

const Tile = ({ position }: { position: number }) => (
  <Button name="gridItemArr" view="UITurntableItem" size={108} {...placeOf(position)} onClick="onBtnLianClick">
    <Image name="bg" sampleImage={`turntable_tile${position % 5 === 0 ? position % 4 : 1}`} fill />
    <Image name="icon" sampleImage="icon_gold" size={64} y={8} />
    <Outlined name="img_num" sample="120" size={26} width={96} bottom={4} align="center" />
  </Button>
);

/** A face in a pin, whose tip is its place. */
const PlayerPin = ({ isMe = false, ...props }: BoxProps & { isMe?: boolean }) => (
  <Stack width={88} height={108} anchor={[0.5, 0]} {...props}>
    <Image image={isMe ? 'turntable_pinMe' : 'turntable_pin'} fill />
    <Mask shape="ellipse" size={62} y={12}>
      <Image name="UIPlayerIcon" view="UIPlayerIcon" image="icon_defaultavatar" size={66} x={0} y={0} />
    </Mask>
  </Stack>
);

const Piece = ({ name, isMe, x = 0, y = 8 }: { name: string; isMe?: boolean; x?: number; y?: number }) => (
  <Box name={name} view="UITurntablePlayerItem" size={2} {...placeOf(0)}>
    <Image image="ui_shadow" width={50} height={18} x={x} y={y} />
    <PlayerPin name="figure" isMe={isMe} x={x} y={y} scale={isMe ? 0.92 : 0.7} />
  </Box>
);

const Board = () => (
  <Stack name="objGridParent" image="turntable_island" size={736} x={0} y={-66}>
    <Skeleton name="se_dice" skeleton="spine/turntable_dice" animation="rest" x={0} y={34} />
    <Row image="ui_label_plate" height={104} padding={[0, 16]} gap={12} x={0} y={-158}>
      <Outlined text="UITurntable_lap" size={22} width={110} align="center" />
      <Items
        name="lapAwards"
        row={<RewardSlot size={92} />}
        direction="row"
        gap={8}
        width={192}
        height={92}
        samples={2}
      />
    </Row>
    {Array.from({ length: 4 * (SIDE - 1) }, (_, position) => (
      <Tile position={position} />
    ))}
    <Piece name="team_1" x={-32} />
    <Piece name="team_2" x={32} />
    <Piece name="objPlayer" isMe />
    <Piece name="team_3" y={-24} />
  </Stack>
);

/** What a team does on this board. */
const Hunt = () => (
  <Stack
    name="UITurntableBossGame"
    view="UITurntableBossGame"
    image="ui_card"
    width={726}
    height={188}
    top={100}
    x={0}
    belowMenu={100}
  >
    <Box name="obj_gameNoIn" size={2} left={76} y={26}>
      <Skeleton name="effect_closed" skeleton="spine/turntable_bandit" animation="close" x={0} y={0} />
    </Box>
    <Box name="obj_gameIng" size={2} left={76} y={26} hidden>
      <Skeleton name="effect_open" skeleton="spine/turntable_bandit" animation="open" x={0} y={0} />
    </Box>
    <Label name="lab_cd" sample="开启：04:59" size={26} bold left={172} top={16} width={206} align="left" />
    <Label
      name="lab_times"
      sample="奖励获取次数：3次"
      color="soft"
      size={22}
      left={172}
      top={52}
      width={216}
      align="left"
    />
    <GreenButton
      small
      name="btn_enterGame"
      text="UITurntable_enter"
      width={206}
      height={84}
      left={172}
      bottom={10}
      onClick="onBtnEnterGameClick"
    />
    <Row gap={4} right={12} top={34}>
      <TileButton
        name="btn_team"
        icon="icon_friend"
        text="UITurntable_team"
        add={{ RgRedPoint: { checkKey: 'TurntableBtnTeam' } }}
        onClick="onBtnTeamClick"
      />
      <TileButton
        name="btn_rank"
        icon="icon_rank"
        text="UITurntable_rank"
        add={{ RgRedPoint: { checkKey: 'TurntableBtnRank' } }}
        onClick="onBtnRankClick"
      />
      <TileButton
        name="btn_log"
        icon="icon_scroll"
        text="UITurntable_log"
        add={{ RgRedPoint: { checkKey: 'TurntableBtnLog' } }}
        onClick="onBtnLogClick"
      />
    </Row>
    <Resource name="money" item={EMValueItemId.TurntableBossCoin} width={150} left={10} bottom={14} hidden />
  </Stack>
);

const Controls = () => (
  <Row gap={24} x={0} bottom={20}>
    <TileButton
      name="btn_getFreeNum"
      icon="turntable_free"
      text="UITurntable_more"
      width={150}
      add={{ RgRedPoint: { checkKey: 'TurntableHaveFree' } }}
      onClick="onBtnGetFreeNumClick"
    />
    <Stack width={330} height={120}>
      <Stack name="btnParent" fill>
        <Button
          name="btnGold"
          image="ui_btn_gold"
          direction="column"
          justify="center"
          fill
          padding={[4, 16, 12, 16]}
          onClick="onBtnSpinClick"
        >
          <Outlined text="UITurntable_throw" size={36} outline="outlineGold" />
          <Cost name="goldUICostNum" sample="200" />
        </Button>
        <Button
          name="btnFree"
          image="ui_btn_gold"
          direction="column"
          justify="center"
          fill
          padding={[4, 16, 12, 16]}
          onClick="onBtnSpinClick"
          hidden
        >
          <Outlined text="UITurntable_throwFree" size={36} outline="outlineGold" />
          <Outlined name="freeLab" sample="剩余3次" size={26} outline="outlineGold" width={260} align="center" />
        </Button>
      </Stack>
    </Stack>
    <Button name="btnContinuous" direction="column" width={150} onClick="onBtnContinuous">
      <Image image="ui_btn_tile" size={92}>
        <Image image="turntable_again" size={64} />
        <Image name="objCancel" image="ui_check" size={56} right={-10} top={-10} hidden />
      </Image>
      <Outlined text="UITurntable_again" size={24} margin={[-14, -8, 0, -8]} />
    </Button>
  </Row>
);

const Offer = (props: Parameters<typeof Button>[0]) => (
  <Button direction="column" justify="center" width={264} height={136} gap={4} padding={[8, 12, 16, 12]} {...props} />
);

const panels = [
  <Screen name="UITurntable" view="UITurntable" blocks>
    <Image image="turntable_sea" width={980} height={1797} x={0} y={0} />
    <SafeArea>
      <Row top={16} left={16} height={60} gap={16} besideMenu>
        <Resource name="money_glod" item={EMValueItemId.Gold} />
        <Resource item={EMValueItemId.Diamond} />
      </Row>
      <IconButton name="btnHelp" image="ui_help" right={96} top={8} belowMenu={8} onClick="onBtnHelpClick" />
      <Hunt />
      <Board />
      <Controls />
    </SafeArea>
    <Stack name="objMakNoCanClick" fill blocks hidden />
    <SafeArea>
      <CloseButton right={12} top={8} belowMenu={8} />
      <RedButton
        name="obj_continuousGetAward"
        text="UITurntable_stop"
        width={330}
        height={120}
        x={0}
        bottom={20}
        onClick="onBtnStopContinuous"
        hidden
      />
    </SafeArea>
  </Screen>,

  <Dialog view="UITurntableGetFreeNum" title="UITurntable_more" close="btnClosed" width={640} gap={24} live>
    <Image image="turntable_free" size={140} />
    <Label name="labComtent" sample="获得一次免费寻宝机会" size={30} width={560} wrap align="center" />
    <Label name="labFreeNum" sample="剩余3次" color="soft" size={26} width={400} align="center" />
    <Row name="objBtn" gap={24} live>
      <Offer name="btnBuy" image="ui_btn_blue" onClick="onBtnBuyClick">
        <Outlined text="UIConfrimAD_buy" size={32} outline="outlineBlue" />
        <Cost name="UICostIdNumTemplate" sampleIcon="icon_diamond" sample="20" />
      </Offer>
      <Stack name="videoSide" width={264} height={136}>
        <Offer name="btnAD" image="ui_btn_gold" onClick="onBtnADClick">
          <Outlined text="UIConfrimAD_watch" size={32} outline="outlineGold" />
          <Row gap={8} height={48}>
            <VideoIcon />
            <Outlined name="labBtnADMoneyNum" sample="x1" size={28} outline="outlineGold" />
          </Row>
        </Offer>
        <Stack name="btnADGray" image="ui_btn_grey" fill padding={[8, 12, 16, 12]} hidden>
          <Outlined name="labCd" sample="00:04:59" size={32} outline="outlineGrey" width={220} align="center" />
        </Stack>
      </Stack>
    </Row>
    <PrimaryButton name="btnNo" text="determine" onClick="onBtnClosedClick" hidden />
  </Dialog>,

  <Dialog view="UITurntableGameLengQueCD" title="tishi" close="btnClose" width={620} gap={24}>
    <Stack width={160} height={130}>
      <Skeleton skeleton="spine/turntable_bandit" animation="close" x={0} y={0} />
    </Stack>
    <Label
      name="labContent"
      sample={['当前队伍处于冷却时间：\n00:59', 'Your team still rests:\n00:59']}
      size={30}
      width={540}
      wrap
      align="center"
    />
    <PrimaryButton name="btnConfirm" text="determine" onClick="onBtnClosedClick" />
  </Dialog>,

  <Dialog
    view="UITurntableGameResult"
    titleName="labTitle"
    sampleTitle="胜利"
    close="btnClosed"
    width={640}
    gap={24}
    live
  >
    <Stack size={240}>
      <Image image="ui_rays" size={300} opacity={160} />
      <Image name="objWin" image="icon_rank" size={180} />
      <Image name="objLose" image="turntable_bandit" size={180} hidden />
    </Stack>
    <Label name="labContent" sample="宝藏离你们又近了一步" size={30} width={540} wrap align="center" />
    <Box name="objAwards" self="stretch" align="stretch">
      <Rewards name="awards" />
    </Box>
    <PrimaryButton name="btnConfirm" text="determine" onClick="onBtnClosedClick" />
  </Dialog>,
];

export default panels.map((panel) => prefab(`prefabs/panels/${panel.view}`, panel));
