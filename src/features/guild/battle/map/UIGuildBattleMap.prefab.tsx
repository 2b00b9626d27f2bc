import { EMValueItemId } from '../../../../items/enums';
import {
  Box,
  type BoxProps,
  Button,
  Column,
  Fill,
  handlers,
  Image,
  Items,
  Label,
  type LayoutElement,
  node,
  Outlined,
  ProgressBar,
  prefab,
  RedDot,
  Resource,
  RichText,
  Row,
  SafeArea,
  Screen,
  Skeleton,
  Stack,
  TileButton,
  template,
  withComponent,
} from '../../../../ui/kit';

/** What is placed by code, from its parent's upper left corner. */
const CORNER = [0, 1] as const;
const pinned = { left: 0, top: 0 };

// ---- A ground

const cell = (
  <Box name="cell" view="GuildBattleMapItem" width={200} height={200} anchor={CORNER}>
    <Box name="info" anchor={CORNER} width={0} height={0} {...pinned}>
      <Image name="fogFarNode" image="gvg_fog_join" width={192} height={200} anchor={CORNER} {...pinned} />
      <Stack name="actionBaseNode" width={0} height={0} {...pinned}>
        <Image name="imgBg" sampleImage="gvg_ground_grove" size={192} x={0} y={0} />
        <Image name="imgIcon" sampleImage="gvg_grove" size={160} x={0} y={0} />
      </Stack>
      <Box name="fogBanLeftNodeParent" width={0} height={0} {...pinned} />
      <Box name="fogBanRightNodeParent" width={0} height={0} {...pinned} />
      <Box name="shadowParentNode" width={0} height={0} left={0} top={4} />
      <Box name="banNodeParent" width={0} height={0} {...pinned} />
      <Image name="fogBanLeftNode" image="gvg_fog_join" width={4} height={200} anchor={CORNER} hidden {...pinned} />
      <Image name="fogBanRightNode" image="gvg_fog_join" width={4} height={200} anchor={CORNER} hidden {...pinned} />
      <Image name="shadowNode" image="gvg_fog_shade" width={200} height={20} anchor={CORNER} hidden {...pinned} />
      <Image name="banNode" image="gvg_fog_rise" width={200} height={20} anchor={[0, 0]} hidden {...pinned} />
      <Box name="contentSwitch" width={0} height={0} {...pinned} add={{ ContentSwitch: {} }}>
        <Image name="broken" image="gvg_broken" size={160} x={0} y={0} hidden />
        <Box name="pbNode" width={0} height={0} x={0} y={0} hidden>
          <Stack name="groundPb" view="GuildBattleCellPb" width={128} height={36} x={0} y={0}>
            <ProgressBar name="pb" width={128} />
            <Outlined name="labTime" sample="00:12" size={22} />
          </Stack>
        </Box>
      </Box>
      <Box name="aniNode" width={0} height={0} {...pinned}>
        <Skeleton name="aniDb" width={0} height={0} x={0} y={0} />
      </Box>
      <Image name="imgCamp" sampleImage="gvg_camp1" size={38} left={8} top={8} />
      <Box name="nameNode" width={0} height={0} left={54} top={26}>
        <Outlined name="labName" sample="树林" size={22} width={130} align="left" anchor={[0, 0.5]} left={0} />
      </Box>
      <Outlined
        name="labGroundId"
        sample="101"
        size={22}
        scale={0.7}
        width={70}
        align="left"
        wrap
        opacity={150}
        left={14}
        top={58}
        hidden
        add={handlers({ touchend: 'onCopyId' })}
      />
      <Outlined name="labLv" sample="Lv.3" size={22} width={70} align="right" anchor={[1, 0.5]} {...pinned} />
      <Image name="bgMask" image="gvg_flash" size={200} hidden {...pinned} />
      <Image name="selectSwitch" image="gvg_map_selected" size={200} hidden {...pinned} />
      <Image name="redPoint" image="ui_dot" hidden {...pinned} />
    </Box>
  </Box>
);

// ---- The selected ground

/** How far the work there is. */
const Progress = ({ name, ...props }: BoxProps) => (
  <Row name={name} view="GuildBattleMapBottomPb" gap={4} {...props}>
    <Stack size={52}>
      <Image name="imgIconPbSwitch" sampleImage="gvg_map_gather_bg" size={52} />
      <Image name="imgIconBar" sampleImage="gvg_map_gather_mask" size={52} />
    </Stack>
    <ProgressBar name="timePb" bar="imgTimeBar" width={130} label="labTime" sample="00:12" labelSize={22} />
  </Row>
);

const round = (name: string, image: string, size: number) => (
  <Button name={name} size={80}>
    <Image image="ui_btn_round" size={76} />
    <Image image={image} size={size} />
  </Button>
);

const selected = (
  <Box name="bottomView" view="GuildBattleMapBottom" width={718} height={152} anchor={[0.5, 0]} x={0} bottom={0}>
    <Row name="playerNode" image="ui_tips" width={500} height={76} left={8} bottom={146} padding={[0, 12]} gap={8}>
      <Button name="btnLookPlayer" width={80} height={80}>
        <Stack image="ui_head_frame" size={64}>
          <Image name="playerAvatar" view="UIPlayerIcon" image="icon_defaultavatar" size={54} />
        </Stack>
      </Button>
      <Column align="start" grow>
        <Row gap={4}>
          <Image name="playerCamp" sampleImage="gvg_camp2" size={30} />
          <Outlined name="labGuildName" sample="苍穹骑士团" size={22} width={160} align="left" />
        </Row>
        <Outlined name="labPlayerName" sample="星辰大海的.." size={22} width={190} align="left" />
      </Column>
      <Box name="playerPbNode" width={190} height={56}>
        <Progress name="playerPb" />
      </Box>
    </Row>
    <Box name="groundPbNode" image="ui_tips" width={214} height={68} left={8} bottom={146} padding={[8, 12]}>
      <Progress name="groundPb" />
    </Box>
    <Box name="applyListNode" width={220} height={80} left={8} bottom={148}>
      <Button name="btnApplyList" image="ui_btn_small_blue" width={220} height={72} padding={[0, 12, 8, 12]}>
        <Outlined text="UIGuildBattleTakePoint_list" size={26} />
        <RedDot name="applyRedPoint" />
      </Button>
    </Box>
    <Row right={8} bottom={144} gap={4}>
      {round('btnSendPos', 'gvg_news', 48)}
      {round('btnHelp', 'ui_info', 56)}
    </Row>
    <Box image="ui_tips" fill={0} height={152} blocks bottom={0} />
    <Box name="bgContent" left={16} bottom={12} width={460} height={128} add={{ ContentSwitch: {} }}>
      <Row name="normal" fill gap={12}>
        <Stack size={124}>
          <Image name="imgGroundIcon" sampleImage="gvg_grove" size={124} />
          <Outlined name="labGroundLv" sample="Lv.3" size={22} bottom={-4} />
        </Stack>
        <Column align="start" width={324}>
          <Row gap={4}>
            <Image name="imgGroundCamp" sampleImage="gvg_camp1" size={40} />
            <Stack name="imgGroundNameBg" sampleImage="gvg_resource_name_bg" width={230} height={42}>
              <Outlined name="labGroundName" sample="骑士团大厅" size={26} fill={[0, 12]} align="center" />
            </Stack>
          </Row>
          <Label
            name="labGroundDesc"
            sample="谁占领它，谁就拥有周围的资源。"
            size={22}
            color="cream"
            width={324}
            align="left"
            wrap
          />
          <Outlined name="labStatus" sample="剩余储量: 100/100" size={22} width={324} align="left" />
        </Column>
      </Row>
      <Row name="empty" fill gap={12} hidden>
        <Image image="gvg_wasteland" size={124} />
        <Column align="start" gap={8}>
          <Outlined name="labEmptyName" sample="荒地" size={28} width={300} align="left" />
          <Label name="labEmptyDesc" sample="这里什么也没有了" size={22} color="cream" width={300} align="left" />
        </Column>
      </Row>
    </Box>
    <Box name="btnContent" right={16} bottom={12} width={210} height={128} add={{ ContentSwitch: {} }}>
      <Column name="btn" fill justify="center" gap={4}>
        <Button name="btnOpera" width={206} height={88}>
          <Image name="imgBtn" image="ui_btn_gold" fill />
          <Outlined name="labBtnText" sample="申请接管" size={32} width={180} align="center" y={4} />
          <RedDot name="redPoint" />
        </Button>
        <Row name="energyNode" gap={4} height={32}>
          <Image image="icon_energy" size={32} />
          <Outlined name="labEnergy" sample="2" size={24} />
        </Row>
      </Column>
      <Column name="lab" fill justify="center" hidden>
        <Label name="labNoBtnText" sample="先击败据点怪物" size={24} color="cream" width={206} align="center" wrap />
      </Column>
    </Box>
  </Box>
);

// ---- The corners

/** Places its rows by their own code. */
const Free = ({ name, row }: { name: string; row: LayoutElement }) => {
  const group = Box({ name, width: 0, height: 0, ...pinned });
  return withComponent(group, 'ContentGroup', { itemRenderer: template(row), content: node(group) });
};

const colour = (
  <Box view="GuildBattleSmallMapColor" anchor={CORNER} width={0} height={0}>
    <Image name="imgBg" sampleImage="gvg_icon_map_landred" size={8} anchor={CORNER} {...pinned} />
  </Box>
);

/** From the upper edge, and below a host's own buttons there. */
const below = (distance: number) => ({ top: 10 + distance, belowMenu: 8 + distance });

const SMALL = 160;
const ZOOM = 1.6;

const point = (
  <Stack view="GuildBattleSmallMapPoint" size={18}>
    <Image name="imgCamp" sampleImage="gvg_icon_map_pointred" size={18} />
    <Outlined name="labLv" sample="3" size={22} scale={1 / ZOOM} x={0} y={0} />
  </Stack>
);

const smallMap = (
  <Box
    name="smallMapView"
    view="GuildBattleSmallMapView"
    width={SMALL * ZOOM + 16}
    height={SMALL * ZOOM + 16}
    right={12}
    {...below(60)}
  >
    <Stack name="info" image="ui_tips" fill anchor={CORNER}>
      <Box width={SMALL} height={SMALL} scale={ZOOM} anchor={CORNER} left={8} top={8}>
        <Image name="imgBgSwitch" image="gvg_icon_map_landban" size={SMALL} anchor={CORNER} {...pinned} />
        <Free name="colorContent" row={colour} />
        <Free name="pointContent" row={point} />
        <Image name="selfScreenNode" image="gvg_map_view" size={40} anchor={CORNER} hidden {...pinned} />
        <Image name="selfNode" image="gvg_map_here" size={20} anchor={[0.2, 0.4]} hidden {...pinned} />
        <Button name="touchNode" size={SMALL} anchor={CORNER} {...pinned} onClick="onBtnMapClick" />
      </Box>
    </Stack>
    <Button name="btn" size={80} left={-88} top={0}>
      <Image image="ui_btn_round" size={76} />
      <Image image="icon_map" size={48} />
    </Button>
  </Box>
);

const guild = (
  <Row view="GuildBattleMapScoreItem" width={330} height={40} gap={4}>
    <Outlined name="labRank" sample="1" size={24} width={20} />
    <Image name="imgCampSwitch" sampleImage="gvg_camp1" size={36} />
    <Outlined name="labName" sample="苍穹骑士团" size={22} width={170} align="left" />
    <Outlined name="labScore" sample="12800" size={24} color="gold" width={80} align="right" />
  </Row>
);

const alarm = (
  <Box name="msgView" view="GuildBattleMapMsgView" width={718} height={64} x={0} {...below(340)}>
    <Button name="info" image="ui_toast" fill onClick="onBtnGoClick">
      <Box name="rangeTransform" fill={[0, 48]} add={{ Mask: {} }}>
        <RichText name="labMsg" sample="鹰巢被苍穹骑士团夺走了" size={24} anchor={[0, 0.5]} left={0} />
      </Box>
    </Button>
  </Box>
);

const dot = (checkKey: string) => ({ RgRedPoint: { checkKey } });
const { GbIron, GbStone, GbWheat, GbWood } = EMValueItemId;

export default prefab(
  'prefabs/panels/UIGuildBattleMap',
  <Screen name="UIGuildBattleMap" view="UIGuildBattleMap" blocks>
    <Fill color="#c27a45" fill />
    <Box
      name="map"
      view="GuildBattleMapView"
      props={{ itemPrefab: template(cell) }}
      fill
      anchor={[0, 0]}
      add={{ Gesture: {}, ...handlers({ gesture: 'onGestureEvent' }) }}
    >
      <Box
        name="map"
        image="gvg_canyon"
        width={4000}
        height={4000}
        anchor={[0, 0]}
        left={0}
        bottom={0}
        // Only the finger moves it, no change of the screen.
        add={{ Alignment: {} }}
      >
        <Box name="itemMapNode" anchor={[0, 0]} left={0} bottom={0} width={4000} height={4000} />
      </Box>
      <Box name="viewPort" fill />
    </Box>
    <Image name="anim" image="gvg_hurt" fill hidden add={{ GuildBattleMapHurtView: {} }} />
    <SafeArea>
      <Row name="topWidget" gap={8} x={0} {...below(0)}>
        <Resource name="wood" item={GbWood} />
        <Resource name="stone" item={GbStone} />
        <Resource name="iron" item={GbIron} />
        <Resource name="crops" item={GbWheat} />
      </Row>
      <Column gap={8} align="start" left={12} {...below(60)}>
        <Row image="ui_label_plate" height={48} padding={[0, 16]} gap={8}>
          <Outlined text="UIGuildBattleMap_left" size={24} />
          <Outlined name="labActTime" sample="00:09:59" size={26} color="gold" />
        </Row>
        <Box name="scoreView" view="GuildBattleScoreView" image="ui_tips" width={354} height={184} padding={12}>
          <Items name="items" row={guild} samples={4} width={330} />
        </Box>
      </Column>
      {smallMap}
      {alarm}
      <Box name="bottomWidget" width={750} height={0} bottom={10} anchor={[0.5, 0]}>
        <Box name="actNode" width={718} height={152} x={0} bottom={110} anchor={[0.5, 0]}>
          {selected}
        </Box>
        <Row height={120} width={734} bottom={-10} justify="between" image="ui_tips" padding={[0, 32, 12, 32]}>
          <TileButton
            name="btnClose"
            icon="gvg_surrender"
            text="UIGuildBattleMap_surrender"
            onClick="onBtnCloseClick"
          />
          <TileButton
            name="btnMember"
            icon="gvg_members"
            text="UIGuildBattleMap_members"
            onClick="onBtnMemberClick"
            add={dot('GuildBattleJournal')}
          />
          <Box name="energySwitch" width={178} height={88} add={{ ContentSwitch: {} }}>
            <Column name="normal" fill justify="center" gap={4}>
              <Row gap={4}>
                <Image image="icon_energy" size={44} />
                <Outlined name="labEnergy" sample="20/20" size={30} />
              </Row>
              <ProgressBar name="pbEnergy" thin color="gold" width={166} />
            </Column>
            <Column name="hurt" fill justify="center" gap={4} hidden>
              <Outlined text="UIGuildBattleInjured" size={26} color="#ff9a8a" />
              <Outlined name="labHurtTime" sample="00:30" size={30} />
            </Column>
          </Box>
          <TileButton
            name="btnFind"
            icon="gvg_find"
            text="UIGuildBattleMap_find"
            onClick="onBtnFindClick"
            add={dot('GuildBattleTransferGate')}
          />
          <TileButton
            name="btnMsg"
            icon="gvg_news"
            text="UIGuildBattleMap_news"
            onClick="onBtnMsgClick"
            add={dot('GuildBattleAlarm')}
          />
        </Row>
      </Box>
    </SafeArea>
  </Screen>,
);
