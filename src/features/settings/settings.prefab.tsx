import {
  Avatar,
  BlueButton,
  Box,
  Button,
  Card,
  Column,
  Dialog,
  GreyButton,
  Image,
  Input,
  Inset,
  Label,
  Outlined,
  prefab,
  RedButton,
  Row,
  ScrollView,
  Stack,
  Tab,
  Tabs,
} from '../../ui/kit';
import { PlayerStage } from '../profile/pieces';
import { TitleBadge } from '../titles/badge';

const INSIDE = 626;
const PAGE = 780;

/** On or off (`UISettingSelectBtn`, or a class that is one). */
const Switch = ({ name, view = 'UISettingSelectBtn' }: { name: string; view?: string }) => (
  <Stack name={name} view={view} width={96} height={80}>
    <Button name="btn" fill>
      <Image name="objClosed" image="ui_switch" hidden>
        <Image image="ui_switch_knob" left={2} />
      </Image>
      <Image name="objOpen" image="ui_switch_on">
        <Image image="ui_switch_knob" right={2} />
      </Image>
    </Button>
  </Stack>
);

// ---- The player

const Player = () => (
  <Column name="objJueSe" width={INSIDE} height={PAGE} gap={16}>
    <PlayerStage figure="figure" width={INSIDE} height={472} scale={2.4}>
      <Stack image="ui_label_plate" width={300} height={48} top={14} x={0}>
        <Outlined name="labPlayerUid" sample="uid:100001" size={24} width={280} align="center" />
      </Stack>
      <TitleBadge width={260} top={70} x={0} />
    </PlayerStage>
    <Card width={INSIDE} height={164} gap={24}>
      <Avatar size={124} face="playerIcon" level="labPlayerLevel" sampleLevel="Lv.138" />
      <Button name="btnChangedName" width={200} height={80} grow>
        <Label name="labPlayerName" sample="风起长林" size={36} color="title" bold width={200} align="left" fill />
      </Button>
      <Column gap={8} width={200} live>
        <Stack name="nodeChagneImage" width={200} height={64}>
          <BlueButton
            small
            name="btnChange"
            text="UISetting_changeAvatar"
            width={200}
            onClick="onBtnChangeAvatarClick"
          />
        </Stack>
        <BlueButton small name="btnChengHao" text="UISetting_titles" width={200} onClick="onBtnChengHaoClick" />
      </Column>
    </Card>
    <Card width={INSIDE} height={112} gap={16}>
      <Image image="setting_server" size={64} />
      <Label name="labServer" sample="当前服务器：3服" size={28} grow align="left" />
      <BlueButton
        small
        name="btnServerSelect"
        text="UISetting_btn_selectServer"
        width={200}
        onClick="onBtnServerSelectClick"
      />
    </Card>
  </Column>
);

// ---- Settings

const Setting = ({ name, icon, text }: { name: string; icon: string; text: string }) => (
  <Card width={INSIDE} height={104} padding={[0, 24]}>
    <Image image={icon} size={56} />
    <Label text={text} size={30} grow align="left" />
    <Switch name={name} />
  </Card>
);

/** One of the languages: golden while it is the current one. */
const Language = ({ name, text }: { name: string; text: string }) => (
  <Stack name={name} view="UISettingSelectBtn" width={180} height={80}>
    <Button name="btn" fill>
      <Stack name="objClosed" image="ui_tab_pill" fill={[8, 0]}>
        <Label text={text} size={26} color="soft" bold />
      </Stack>
      <Stack name="objOpen" image="ui_tab_pill_on" fill={[8, 0]} hidden>
        <Outlined text={text} size={26} outline="outlineGold" />
      </Stack>
    </Button>
  </Stack>
);

const Settings = () => (
  <Column name="objSetting" width={INSIDE} height={PAGE} gap={16} hidden>
    <Column name="UISettingSet" view="UISettingSet" width={INSIDE} gap={16}>
      <Setting name="btnMusic" icon="setting_music" text="UISetting_btn_music" />
      <Setting name="btnSound" icon="setting_sound" text="UISetting_btn_Sound" />
      <Setting name="btnLowerQuality" icon="setting_saver" text="UISetting_btn_Quality" />
      <Row gap={24} height={92}>
        <BlueButton name="btn1YinSiXieYi" text="UISetting_btn_yinSiXieYi" width={290} onClick="onBtn1YinSiXieYiClick" />
        <BlueButton name="btnUserXieYi" text="UISetting_btn_userXieYi" width={290} onClick="onBtnUserXieYiClick" />
      </Row>
      <Label name="labVersion" sample="版本号：1.0.0" size={24} color="soft" align="center" width={400} />
    </Column>
    <Inset name="languages" direction="row" align="center" width={INSIDE} height={104} gap={8} padding={[0, 12]}>
      <Image image="setting_language" size={48} />
      <Language name="btnSetZH" text="UISetting_btn_chinese" />
      <Language name="btnSetCH" text="UISetting_btn_english" />
      <Language name="btnSetTr" text="UISetting_btn_traditional" />
    </Inset>
    <Row live gap={24} height={92}>
      <RedButton name="btnDelete" text="UISetting_btn_deleteAccount" onClick="onBtnDeleteClick" hidden />
      <GreyButton name="btnLogout" text="UISetting_btn_logOut" onClick="onBtnLogoutClick" hidden />
    </Row>
  </Column>
);

// ---- Notices

const NOTICES = 10;

const Notice = ({ row }: { row: number }) => (
  <Card width={INSIDE} height={84} padding={[0, 16]} gap={12}>
    <Image image={`notice_${row}`} size={52} />
    <Label text={`UISetting_panel3_${row}`} size={26} grow align="left" />
    {row === 1 && <BlueButton small name="btn1All" text="UISetting_notice_more" width={140} onClick="onBtn1AllClick" />}
    <Switch name={`btn${row}`} view="UISettingNoticeBtn" />
  </Card>
);

const Notices = () => (
  <Stack name="objNotice" width={INSIDE} height={PAGE} hidden>
    <ScrollView name="UISettingNotice" view="UISettingNotice" width={INSIDE} height={PAGE} gap={8}>
      {Array.from({ length: NOTICES }, (_, index) => (
        <Notice row={index + 1} />
      ))}
    </ScrollView>
    <Row name="testNode" gap={16} bottom={-118} x={0}>
      <Trial row={1} />
      <Trial row={2} />
    </Row>
  </Stack>
);

/** For whoever makes the game: sends a notice of this number. */
const Trial = ({ row }: { row: number }) => (
  <Row gap={8}>
    <Input name={`edit${row}`} type="number" hint="UISetting_testHint" maxLength={6} width={100} />
    <GreyButton
      small
      name={`textButton${row}`}
      text={`UISetting_test${row}`}
      width={170}
      onClick={`onTextButton${row}Click`}
    />
  </Row>
);

// ---- New resources at home

const choose = (
  <Stack view="UISetting2PopListItem" name="popList" width={240} height={72}>
    <Button name="btn" fill>
      <Stack name="objCommon" fill>
        <Label name="labCommon" sample="5级及以上" size={28} color="cream" width={220} align="center" />
      </Stack>
      <Stack name="objPress" image="ui_tab_pill_on" fill={[2, 0]} hidden>
        <Outlined name="labPress" sample="5级及以上" size={28} width={220} align="center" />
      </Stack>
    </Button>
  </Stack>
);

const RESOURCES = [
  'icon_gold',
  'item_wheat',
  'icon_chest',
  'icon_diamond',
  'setting_gems',
  'item_mythicTicket',
  'item_reins',
  'notice_5',
];

const Resource = ({ row, icon }: { row: number; icon: string }) => (
  <Card name={`UISetting2Item${row}`} view="UISetting2Item" width={INSIDE} height={88} padding={[0, 16]} gap={12}>
    <Image image={icon} size={60} />
    <Label text={`UISetting_text_${row + 1}`} size={28} grow align="left" />
    {row < RESOURCES.length - 1 && (
      <Button name="btnPop" image="ui_input" width={240} height={72}>
        <Label name="labBtnPop" sample="5级及以上" size={26} width={180} left={12} align="center" />
        <Image image="ui_chevron_down" right={10} />
      </Button>
    )}
    <Button name="btnSelect" size={80}>
      <Image image="ui_checkbox">
        <Image name="objSelect" image="ui_checkbox_on" />
      </Image>
    </Button>
  </Card>
);

export default [
  prefab(
    'prefabs/panels/UISetting',
    <Dialog view="UISetting" title="UISetting_title" height={990}>
      <Tabs>
        <Tab name="btn1JueSe" text="UISetting_tab1_juese" chosen />
        <Tab name="btn2Setting" text="UISetting_tab2_set" />
        <Tab name="btn3Notice" text="UISetting_tab3_tongZhiSet" />
      </Tabs>
      <Stack width={INSIDE} height={PAGE}>
        <Player />
        <Settings />
        <Notices />
      </Stack>
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UISetting2',
    <Dialog
      view="UISetting2"
      title="UISetting2_title"
      gap={8}
      over={
        <Box name="objPop" fill hidden>
          <Button name="btnClosedPop" width={4000} height={4000} x={0} y={0} onClick="onBtnClosedPopClick" />
          <Column name="objPopItems" image="ui_tips" padding={8} anchor={[0.5, 1]} x={0} y={0} blocks>
            {Array.from({ length: 6 }, () => choose)}
          </Column>
        </Box>
      }
    >
      {RESOURCES.map((icon, row) => (
        <Resource row={row} icon={icon} />
      ))}
    </Dialog>,
  ),
];
