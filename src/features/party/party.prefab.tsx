import {
  BlueButton,
  Button,
  Column,
  Dialog,
  DropDown,
  Image,
  Input,
  Inset,
  Label,
  Outlined,
  PrimaryButton,
  prefab,
  RedButton,
  Row,
  Skeleton,
  Stack,
  VirtualList,
} from '../../ui/kit';
import { ChoiceButton } from '../boxes/UIEntrust.prefab';
import { ClickableAvatar } from '../profile/pieces';
import { TitleBadge } from '../titles/badge';

// ---- The door

const Field = ({ text, children }: { text: string; children: object }) => (
  <Row width={528} height={80} gap={16} justify="between">
    <Label text={text} size={28} bold width={212} align="left" />
    {children as never}
  </Row>
);

const FIELD = { width: 300, fontSize: 28, align: 'center' } as const;

const enter = (
  <Dialog
    view="UIActivityAnchorEnter"
    title="UIAnchor_Anchor"
    ribbon="purple"
    width={640}
    gap={16}
    help="btnHelp"
    onHelp="onBtnHelpClick"
    live
  >
    <Image image="party_gate" />
    <Column name="obj_schema" add={{ ContentSwitch: {} }} width={576} live>
      <Column name="anchor" gap={16} hidden>
        <Inset width={576} gap={8} align="center">
          <Field text="UIAnchor_roomIdTitle">
            <Input
              name="roomIdNum"
              hint="UIAnchor_putNum"
              type="number"
              maxLength={4}
              onEnd="onInputAnchorEndble"
              {...FIELD}
              fontSize={24}
            />
          </Field>
          <Field text="UIGuildSetting_text_level">
            <Input name="inputLvLimt" literalHint="0" type="number" maxLength={3} onEnd="onInputLvEndble" {...FIELD} />
          </Field>
          <Field text="UIAnchor_game">
            <ChoiceButton name="btnSchema" width={300} sample="航海贸易" />
          </Field>
        </Inset>
        <Label
          name="labCreateCount"
          sample={['今日主持剩余5次', 'Games left to host today: 5']}
          size={24}
          color="soft"
          width={560}
          align="center"
        />
        <PrimaryButton
          name="btnCreateRoom"
          text="UIAnchor_createRoom_title"
          width={280}
          onClick="onBtnCreateRoomClick"
        />
      </Column>
      <Column name="player" gap={16}>
        <Inset width={576} gap={16} align="center">
          <Label text="UIAnchor_ask" size={26} width={520} wrap align="center" />
          <Input
            name="editBoxCnt"
            hint="UIAnchor_putRoomId"
            type="number"
            maxLength={12}
            height={88}
            onEnd="onInputEndble"
            {...FIELD}
            width={400}
            fontSize={32}
          />
        </Inset>
        <PrimaryButton name="btnEnterRoom" text="UIAnchor_EnterRoom_title" width={280} onClick="onBtnEnterRoomClick" />
      </Column>
    </Column>
    <DropDown name="UIPopList" width={300} x={0} y={0} />
  </Dialog>
);

// ---- A room

const INSIDE = 636;
const SEAT = { width: 306, height: 148 };

const seat = (
  <Stack view="UIActivityPlayerItem" image="party_seat" {...SEAT}>
    <Stack name="objNull" fill hidden>
      <Image image="party_pouf" left={8} y={-6} />
      <Outlined text="UIAnchor_waiting" size={24} color="cream" left={128} right={8} y={0} align="center" />
    </Stack>
    <Stack name="objItem" fill>
      <Image image="party_pouf" width={100} height={46} left={4} bottom={10} />
      <ClickableAvatar size={92} level="labPlayerLv" sampleLevel="Lv.38" left={8} top={0} />
      <Column left={106} top={8} width={196} align="start">
        <Outlined name="labPlayerName" sample="风起长林" size={24} width={140} align="left" />
        <TitleBadge width={196} />
        <Outlined name="labServerName" sample={['12服', 'Server 12']} size={22} color="gold" width={196} align="left" />
        <Stack name="objGuild" width={196} height={28}>
          <Outlined name="labGuildName" sample="晨曦骑士团" size={22} width={196} align="left" />
        </Stack>
      </Column>
    </Stack>
    <Button name="btnExit" width={100} height={56} left={4} bottom={-4} onClick="onExit">
      <Image image="ui_btn_small_red" width={124} height={60} scale={0.8} x={0} y={0} />
      <Outlined text="UIGuildMenu_btnKick" size={22} outline="outlineRed" x={0} y={3} width={92} align="center" />
    </Button>
  </Stack>
);

const Stage = () => (
  <Stack width={INSIDE} height={200} image="party_stage">
    <Skeleton skeleton="spine/party_show" animation="sing" loop size={2} scale={0.7} x={0} y={0} />
    <Outlined name="labCountdown" sample="3" size={80} color="gold" x={150} y={10} width={140} align="center" hidden />
    <Row image="ui_label_plate" height={56} padding={[0, 12, 0, 16]} gap={4} left={10} bottom={12}>
      <Outlined text="UIAnchor_roomId" size={24} align="left" />
      <Outlined name="labRoomNum" sample="1234" size={28} color="gold" width={72} align="center" />
    </Row>
    <Stack name="btnShow" width={80} height={80} left={10} bottom={72}>
      <Button name="btnTurn" fill onClick="onBtnShowRoomIdClick">
        <Image image="ui_btn_tile" size={72} x={0} y={0} />
        <Stack name="btnTurnIcon" add={{ ContentSwitch: {} }} size={52}>
          <Image name="off" image="party_hidden" x={0} y={0} />
          <Image name="on" image="party_shown" x={0} y={0} hidden />
        </Stack>
      </Button>
    </Stack>
    <Row image="ui_label_plate" height={56} padding={[0, 16]} right={10} bottom={12}>
      <Outlined name="labPeopleCount" sample={['人数：8/8', 'Players: 8/8']} size={24} width={150} align="center" />
    </Row>
  </Stack>
);

const room = (
  <Dialog
    view="UIActivityAnchorMain"
    titleName="labRoomName"
    sampleTitle="风起长林的房间"
    ribbon="purple"
    width={700}
    gap={8}
    help="btnHelp"
    onHelp="onBtnHelpClick"
    live
  >
    <Stage />
    <Row width={INSIDE} height={80} gap={8}>
      <Image name="gameTypeIcon" sampleImage="party_trade" size={56} />
      <Column gap={4} align="start" grow>
        <Label
          name="labGameType"
          sample={['模式：航海贸易', 'Game: Sea trade']}
          size={26}
          bold
          width={380}
          align="left"
        />
        <Label name="labLvlimit" sample={['等级限制：10级', 'Level 10+']} size={24} width={380} align="left" />
      </Column>
      <Stack name="obj_exitType" add={{ ContentSwitch: {} }} width={170} height={80}>
        <BlueButton
          name="btn_exit"
          text="UIGuildMenu_btnQuit"
          width={170}
          height={80}
          onClick="onBtnExitClick"
          hidden
        />
        <RedButton
          name="btn_disband"
          text="UIGuildMenu_btnJieSan"
          width={170}
          height={80}
          onClick="onBtnExitClick"
          x={0}
          y={0}
        />
      </Stack>
    </Row>
    <Stack name="anchorObj" width={INSIDE} height={634} image="party_floor">
      <Outlined
        name="objWaiting"
        text="UIAnchor_soon"
        size={28}
        color="cream"
        align="center"
        add={{ Alignment: { bottom: 64, horizontalCenter: 0 } }}
        hidden
      />
      <VirtualList
        name="UIListView"
        row={seat}
        wrap
        gap={8}
        width={INSIDE}
        height={634}
        samples={8}
        add={{ Alignment: { top: 0, bottom: 0 } }}
      />
    </Stack>
    <Row name="anchorNode" width={INSIDE} height={92} justify="between">
      <Label
        name="labStartCount"
        sample={['今日主持剩余5次', 'Games left to host today: 5']}
        size={24}
        color="soft"
        width={340}
        align="left"
      />
      <PrimaryButton name="btnStart" text="start" width={260} onClick="onBtnStartClick" />
    </Row>
  </Dialog>
);

export default [
  prefab('prefabs/panels/UIActivityAnchorEnter', enter),
  prefab('prefabs/panels/UIActivityAnchorMain', room),
];
