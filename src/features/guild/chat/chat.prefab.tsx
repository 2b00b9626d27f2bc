import {
  BlueButton,
  Button,
  Card,
  Column,
  Dialog,
  Empty,
  GreenButton,
  GreyButton,
  IconButton,
  Image,
  Input,
  Items,
  Label,
  List,
  ProgressBar,
  prefab,
  Row,
  Screen,
  Stack,
  VirtualList,
} from '../../../ui/kit';
import { ClickableAvatar } from '../../profile/pieces';
import { GuildPage, WIDTH } from '../pieces';
import { LONGEST_MESSAGE } from '../rules';
import { BoxCall, Face, Happening, Helper, Saying } from './pieces';

/** Height of the line in which the player writes, and of what opens above it. */
const BAR = 88;
const DRAWER = 240;

/** A message: one of these shows, and gives the row its height. */
const message = (
  <Stack view="UIGuildChatItem" props={{ adaptiveSize: true }} width={WIDTH} height={130} anchor={[0.5, 1]}>
    <Saying name="others" />
    <Saying name="mine" isMine />
    <Happening name="happening" />
    <BoxCall name="boxCall" />
  </Stack>
);

const boxCall = (
  <Card view="UIDownBoxItem" width={650} height={102} gap={12} padding={[8, 12]}>
    <ClickableAvatar size={84} />
    <Column grow gap={4} align="stretch">
      <Row gap={8}>
        <Label name="labPlayerName" sample="风起长林" size={26} bold grow align="left" />
        <Label text="UIGuildChat_text_helpBoxDescDown" size={22} color="soft" width={150} align="right" />
      </Row>
      <Row gap={4}>
        <ProgressBar name="slider" label="labSlider" sample="3/5" grow />
        <IconButton name="btnTips" image="ui_info" size={40} height={40} onClick="onBtnTipsClick" />
      </Row>
    </Column>
    <Stack width={170} height={80}>
      <BlueButton
        small
        name="btnQiuZhu"
        text="UIGuildChat_btnQiuHelp"
        width={170}
        height={80}
        onClick="onBtnQiuZhuClick"
        hidden
      />
      <GreyButton
        small
        name="btnQiuZhuGray"
        label="btnQiuZhuGrayCD"
        sample="00:00:59"
        width={170}
        height={80}
        disabled
        hidden
      />
      <GreenButton
        small
        name="btnHelp"
        text="UIGuildChat_btnHelpBox"
        width={170}
        height={80}
        onClick="onBtnHelpClick"
      />
      <GreyButton small name="btnHelpGray" text="yiBangZhu" width={170} height={80} disabled hidden />
      <Row name="objIsFull" gap={4} hidden>
        <Image image="ui_check" size={36} />
        <Label text="UIGuildChat_full" size={26} color="good" bold />
      </Row>
    </Stack>
  </Card>
);

/** What opens above the line: `children` lie on it. */
const drawer = { image: 'ui_inset', height: DRAWER - 12, left: 0, right: 0, bottom: BAR + 8 } as const;

export default [
  prefab(
    'prefabs/panels/UIGuildChat',
    <GuildPage view="UIGuildChat">
      <Stack grow>
        <VirtualList name="messages" row={message} gap={16} samples={5} fill={[0, 0, BAR + 8, 0]} />

        <Row name="objInput" gap={8} height={BAR} left={176} right={0} bottom={0}>
          <Input
            name="input"
            hint="guild_sendMes"
            maxLength={LONGEST_MESSAGE}
            height={80}
            grow
            onReturn="onEditingReturn"
            onEnd="onEditingDid"
          />
          <GreenButton small name="btnSend" text="UIGuildChat_send" width={120} height={80} onClick="onBtnSendClick" />
        </Row>
        <Stack name="objInputNoCan" image="ui_inset" height={80} left={176} right={0} bottom={4} hidden>
          <Label text="guild_noCanChat" size={26} color="soft" width={440} align="center" />
        </Stack>

        <Stack name="objBox" view="UIGuildChatNewBoxPanel" fill>
          <Stack name="open" fill hidden>
            <Button name="btnMask" fill={[0, 0, BAR + DRAWER, 0]} />
            <Stack {...drawer}>
              <List
                name="calls"
                row={boxCall}
                gap={8}
                fill={[0, 8, 0, 8]}
                empty={<Empty name="objEmpty" text="UIGuildChat_noCalls" hidden />}
              />
            </Stack>
          </Stack>
          <IconButton name="btnBox" image="chat_box" size={64} left={0} bottom={4} />
        </Stack>

        <Stack name="objFace" view="UIGuildChatNewFacePanel" fill>
          <Stack name="open" fill hidden>
            <Button name="btnMask" fill={[0, 0, BAR + DRAWER, 0]} />
            <Stack {...drawer}>
              <Items
                name="faceUIItemsEx"
                row={<Face />}
                direction="row"
                wrap
                gap={4}
                width={650}
                height={212}
                samples={12}
              />
            </Stack>
          </Stack>
          <IconButton name="btnFace" image="chat_face" size={64} left={88} bottom={4} />
          <Image name="btnFaceGray" image="chat_face" gray size={64} left={96} bottom={12} hidden />
        </Stack>
      </Stack>
    </GuildPage>,
  ),

  prefab(
    'prefabs/panels/UIGuildChatBoxTips',
    <Screen view="UIGuildChatBoxTips">
      <Button name="btnClosed" fill onClick="onBtnClosedClick" />
      <Column name="tips" image="ui_dialog" width={560} height={216} padding={24} gap={12} x={0} y={0}>
        <Label
          name="labDesc"
          sample={['协助者已缩短30分钟', 'Your friends have saved 30 min']}
          size={26}
          bold
          width={500}
          align="center"
        />
        <Items name="UIItemsEx" row={<Helper />} direction="row" gap={12} width={500} height={96} samples={5} />
      </Column>
    </Screen>,
  ),

  prefab(
    'prefabs/panels/UIGuildHelp',
    <Dialog view="UIGuildHelp" title="UIGuildHelp_title" ribbon="blue" width={640} height={640} align="stretch">
      <Items
        name="UIItemsEx"
        row={
          <Card view="UIGuildHelpItem" width={560} height={112}>
            <ClickableAvatar name="UIPlayerIconEx" face="uiPlayerIcon" size={84} />
            <Label name="lab_name" sample="风起长林" size={30} bold grow align="left" />
          </Card>
        }
        gap={12}
        grow
        scrolls
        samples={4}
      />
    </Dialog>,
  ),
];
