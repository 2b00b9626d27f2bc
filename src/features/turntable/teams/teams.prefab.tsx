import {
  Badge,
  BlueButton,
  Button,
  Card,
  Column,
  Countdown,
  Dialog,
  Empty,
  GreenButton,
  GreyButton,
  Image,
  Input,
  Items,
  Label,
  List,
  Mask,
  Outlined,
  PrimaryButton,
  prefab,
  RedButton,
  Row,
  Screen,
  Skeleton,
  Stack,
  Tab,
  Tabs,
  TileButton,
} from '../../../ui/kit';
import { ClickableAvatar } from '../../profile/pieces';

/** Of what lies in a dialog. */
const INSIDE = 626;

// ---- Teams that look for players

const Seat = () => (
  <Stack name="seats" view="TeamSeat" size={92}>
    <Image image="hunt_free" size={84} />
    <ClickableAvatar size={88} />
    <Image name="crown" image="hunt_crown" size={38} top={-14} right={-8} angle={-18} hidden />
  </Stack>
);

const ACTION = { small: true, width: 150, height: 80 } as const;

const team = (
  <Card view="UITurntableGameTeamListItem" width={INSIDE} height={176} gap={12}>
    <Column grow gap={12} align="stretch">
      <Row gap={8}>
        <Label name="labName" sample={['风起长林..的队伍', "Barley..'s team"]} size={28} bold grow align="left" />
        <Label name="labLevel" sample={['100级以上', 'Level 100+']} size={22} color="info" width={150} align="right" />
      </Row>
      <Row gap={12}>
        <Seat />
        <Seat />
        <Seat />
        <Label name="labId" sample="ID 1013" size={22} color="soft" width={100} align="center" />
      </Row>
    </Column>
    <Stack width={150} height={80}>
      <GreenButton {...ACTION} name="btnJoin" text="UITurntableGameTeamList_join" onClick="onBtnJoinClick" />
      <BlueButton {...ACTION} name="btnApply" text="UITurntableGameTeamList_apply" onClick="onBtnJoinClick" hidden />
      <Row name="objJoined" gap={8} justify="center" width={150} hidden>
        <Image image="ui_check" size={36} />
        <Label text="UITurntableGameTeamList_joined" size={26} color="good" bold />
      </Row>
      <Label name="objFull" text="UITurntableGameTeamList_full" size={26} color="bad" bold hidden />
    </Stack>
  </Card>
);

const search = (
  <Row gap={12}>
    <Input
      name="input"
      type="number"
      hint="UITurntableGameTeamList_id"
      maxLength={16}
      height={80}
      grow
      onReturn="updateInputValue"
      onEnd="updateInputValue"
    />
    <BlueButton
      small
      name="btn_search"
      text="UITurntableGameTeamList_search"
      width={150}
      height={80}
      onClick="onBtnSearchClick"
    />
  </Row>
);

const teams = (
  <Dialog view="UITurntableGameTeamList" title="UITurntableGameTeamList_title" height={1120} align="stretch">
    <Mask shape="rounded" radius={24} width={INSIDE} height={150}>
      <Image image="hunt_camp" width={682} height={560} x={0} top={-96} />
      <Image image="hunt_tent1" size={110} x={-150} bottom={4} />
      <Image image="hunt_tent2" size={110} x={0} bottom={4} />
      <Image image="hunt_tent3" size={110} x={150} bottom={4} />
    </Mask>
    {search}
    <List
      name="UIListView"
      row={team}
      grow
      empty={<Empty name="objNullPanel" text="UITurntableGameTeamList_none" hidden />}
    />
    <Row gap={24} justify="center">
      <Stack width={280} height={92}>
        <BlueButton
          name="btn_updateList"
          icon="ui_refresh"
          text="UITurntableGameTeamList_update"
          width={280}
          onClick="onBtnUpdateListClick"
        />
        <GreyButton
          name="btn_updateList_gray"
          icon="ui_clock"
          label="lab_btn_updateList_gray"
          sample="00:29"
          width={280}
          disabled
          grayWhenDisabled={false}
          hidden
        />
      </Stack>
      <PrimaryButton
        name="btn_CreateTeam"
        text="UITurntableGameTeamList_create"
        width={300}
        onClick="onBtnCreateTeamClick"
      />
    </Row>
  </Dialog>
);

const found = (
  <Dialog view="UITurntableGameTeamSearch" title="UITurntableGameTeamSearch_title" ribbon="blue">
    {{ ...team, name: 'item' }}
  </Dialog>
);

// ---- The camp

const CAMP = { width: 682, height: 560 };
const TENT = { width: 222, height: 400 };

const seat = (
  <Stack view="UITurntableGameMyTeamItem" {...TENT}>
    <Image name="tent" image="hunt_tent1" size={176} top={6} x={0} />
    <Badge color="blue" label="lab_index" sample="1" top={4} left={20} />
    <Stack name="obj_noplayer" fill hidden>
      <Image image="hunt_free" size={112} top={112} x={0} />
      <Outlined text="UITurntableGameMyTeam_empty" size={26} top={240} x={0} />
    </Stack>
    <Stack name="obj_player" fill>
      <ClickableAvatar size={112} level="lab_level" sampleLevel="Lv.38" top={112} x={0} />
      <Image name="obj_isMe" image="hunt_crown" size={48} top={84} x={0} hidden />
      <Outlined
        name="lab_playername"
        sample={['风起长林..', 'Barley..']}
        size={26}
        width={200}
        align="center"
        top={242}
        x={0}
      />
      <Row gap={8} top={278} x={0} width={214} justify="center">
        <Outlined name="lab_job" sample={['队长', 'Member']} size={22} color="gold" width={92} align="right" />
        <Outlined name="lab_server" sample={['12服', 'Server 12']} size={22} width={112} align="left" />
      </Row>
      <BlueButton
        small
        name="btn_detail"
        text="UITurntableGameMyTeam_more"
        width={140}
        top={316}
        x={0}
        onClick="onBtnDetailClick"
      />
    </Stack>
  </Stack>
);

/** What counts down in the place of the way in. */
const Waiting = ({ name, label, sample }: { name: string; label: string; sample: [string, string] }) => (
  <Row name={name} image="ui_inset" height={84} width={460} justify="center" hidden>
    <Countdown name={label} sample={sample} color="title" fontSize={28} />
  </Row>
);

const myTeam = (
  <Dialog view="UITurntableGameMyTeam" title="UITurntableGameMyTeam_title" width={734} padding={[48, 24, 24, 24]}>
    <Image image="hunt_camp" {...CAMP}>
      <Row image="ui_label_plate" height={52} padding={[0, 24]} x={0} top={16}>
        <Outlined name="lab_desc" sample={['队伍编号：1013', 'Team no. 1013']} size={26} width={240} align="center" />
      </Row>
      <Skeleton skeleton="spine/hunt_fire" animation="burn" loop size={2} scale={0.9} x={0} bottom={10} />
      <Items name="UIItemsEx" row={seat} direction="row" gap={0} top={60} x={0} samples={3} />
    </Image>
    <Row gap={24} height={116} live justify="center">
      <TileButton
        name="btn_zhaomu"
        icon="hunt_recruit"
        text="UITurntableGameMyTeam_recruit"
        onClick="onBtnZhaoMuClick"
      />
      <TileButton name="btn_share" icon="hunt_invite" text="UITurntableGameMyTeam_share" onClick="onBtnShareClick" />
      <TileButton
        name="btn_app"
        icon="hunt_applications"
        text="UITurntableGameMyTeam_applications"
        onClick="onBtnAppClick"
        add={{ RgRedPoint: { checkKey: 'TurntableHaveApp' } }}
      />
      <TileButton name="btn_set" icon="hunt_settings" text="UITurntableGameMyTeam_settings" onClick="onBtnSetClick" />
      <TileButton name="btn_tuichu" icon="hunt_leave" text="UITurntableGameMyTeam_leave" onClick="onBtnTuiChuClick" />
    </Row>
    <Stack width={460} height={92}>
      <PrimaryButton name="btn_enter" text="UITurntableGameMyTeam_start" width={360} onClick="onBtnEnterClick" />
      <GreyButton
        name="btn_enter_gray"
        text="UITurntableGameMyTeam_wait"
        width={360}
        disabled
        grayWhenDisabled={false}
        hidden
      />
      <Waiting name="obj_endCD" label="lab_endCD" sample={['距离活动结束：04:59', 'The hunt ends in 04:59']} />
      <Waiting
        name="obj_lengqueCD"
        label="lab_lengqueCD"
        sample={['队伍冷却时间：04:59', 'The team rests for 04:59']}
      />
    </Stack>
  </Dialog>
);

// ---- What the leader decides

const settings = (
  <Dialog view="UITurntableGameTeamSet" title="UITurntableGameTeamSet_title" ribbon="blue" align="stretch" gap={24}>
    <Row gap={16}>
      <Label text="UITurntableGameTeamSet_level" size={28} bold width={160} align="left" />
      <Input
        name="input"
        type="number"
        maxLength={3}
        align="center"
        height={80}
        grow
        onReturn="updateInputValue"
        onEnd="updateInputValue"
      />
    </Row>
    <Row gap={16}>
      <Label text="UITurntableGameTeamSet_approval" size={28} bold width={160} align="left" />
      <Tabs grow>
        <Tab name="approval" text="UITurntableGameTeamSet_byHand" chosen />
        <Tab name="approval" text="UITurntableGameTeamSet_byItself" />
      </Tabs>
    </Row>
    <Row gap={24} justify="center">
      <GreyButton name="btnQuXiao" text="cancel" onClick="onBtnClosedClick" />
      <PrimaryButton name="btnQueDing" text="determine" onClick="onSave" />
    </Row>
  </Dialog>
);

const applicant = (
  <Card view="UITurntableGameMyTeamAppListItem" width={INSIDE} height={132}>
    <ClickableAvatar size={92} level="lab_lv" sampleLevel="Lv.38" />
    <Column grow gap={4} align="stretch">
      <Label name="lab_name" sample={['风起长林..', 'Barley..']} size={30} bold align="left" />
      <Label name="lab_server" sample={['12服', 'Server 12']} size={24} color="info" bold align="left" />
    </Column>
    <Row gap={12}>
      <GreenButton
        small
        name="btn_agree"
        text="UITurntableGameMyTeamAppList_agree"
        width={130}
        height={80}
        onClick="onBtnAgreeClick"
      />
      <RedButton
        small
        name="btn_refuse"
        text="UITurntableGameMyTeamAppList_refuse"
        width={130}
        height={80}
        onClick="onBtnRefuseClick"
      />
    </Row>
  </Card>
);

const applications = (
  <Dialog
    view="UITurntableGameMyTeamAppList"
    title="UITurntableGameMyTeamAppList_title"
    ribbon="blue"
    height={940}
    align="stretch"
  >
    <Row justify="center">
      <Image image="hunt_applications" size={48} />
      <Label
        name="lab_desc"
        sample={['申请数量：12/20', 'Requests: 12/20']}
        size={26}
        color="title"
        bold
        width={260}
        align="left"
      />
    </Row>
    <List
      name="UIListView"
      row={applicant}
      grow
      empty={<Empty name="objNullPanel" text="UITurntableGameMyTeamAppList_none" hidden />}
    />
    <Row justify="center">
      <GreyButton
        name="btn_alljujue"
        text="UITurntableGameMyTeamAppList_ignoreAll"
        width={280}
        onClick="onBtnRefuseClick"
      />
    </Row>
  </Dialog>
);

const ENTRY = { width: 248, height: 80, small: true } as const;

const menu = (
  <Screen view="UITurntableGameMenu">
    <Button name="btnClosed" fill onClick="onBtnClosedClick" />
    <Column name="obj_anchorPanel" image="ui_dialog" width={296} padding={24} gap={8} live x={0} y={0}>
      <BlueButton {...ENTRY} name="btn_lookPlayer" text="UITurntableGameMenu_look" onClick="onBtnLookPlayerClick" />
      <GreenButton {...ENTRY} name="btn_pos1" text="UITurntableGameMenu_seat1" onClick="onBtnToPos1Click" />
      <GreenButton {...ENTRY} name="btn_pos2" text="UITurntableGameMenu_seat2" onClick="onBtnToPos2Click" />
      <GreenButton {...ENTRY} name="btn_pos3" text="UITurntableGameMenu_seat3" onClick="onBtnToPos3Click" />
      <BlueButton
        {...ENTRY}
        name="btn_changedDuiZhang"
        text="UITurntableGameMenu_lead"
        onClick="onBtnChangDuiZhangClick"
      />
      <RedButton {...ENTRY} name="btn_delMember" text="UITurntableGameMenu_remove" onClick="onBtnDelMemberClick" />
    </Column>
  </Screen>
);

export default [
  prefab('prefabs/panels/UITurntableGameTeamList', teams),
  prefab('prefabs/panels/UITurntableGameTeamSearch', found),
  prefab('prefabs/panels/UITurntableGameMyTeam', myTeam),
  prefab('prefabs/panels/UITurntableGameTeamSet', settings),
  prefab('prefabs/panels/UITurntableGameMyTeamAppList', applications),
  prefab('prefabs/panels/UITurntableGameMenu', menu),
];
