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
  Label,
  List,
  Outlined,
  PrimaryButton,
  prefab,
  RedButton,
  RedDot,
  Row,
  Screen,
  ScrollView,
  Stack,
  Tab,
  Tabs,
  VirtualList,
} from '../../../ui/kit';
import { ClickableAvatar } from '../../profile/pieces';
import { GuildPage } from '../pieces';

/** A member's picture on a pennant in the colours of his post. */
const member = (
  <Button view="UIGuildMemberItem" name="btnDetail" onClick="onBtnDetailClick" width={216} height={240}>
    <Image name="ground" image="guild_pennant" sampleImage="guild_pennant" width={216} height={236} />
    <ClickableAvatar size={108} top={28} x={0} />
    <Image name="job" image="guild_leader" size={48} top={14} left={28} hidden />
    <Outlined name="labPlayerName" sample="风起长林" size={26} x={0} bottom={68} width={180} align="center" />
    <Outlined name="labLevel" sample="Lv.38" size={22} color="gold" x={0} bottom={36} width={120} align="center" />
  </Button>
);

const applicant = (
  <Card view="UIGuildAppListItem" width={610} height={124}>
    <ClickableAvatar size={92} level="labLevel" sampleLevel="Lv.38" />
    <Label name="labPlayerName" sample="风起长林" size={30} bold grow align="left" />
    <Row gap={12}>
      <GreenButton
        small
        name="btn_agree"
        text="UIGuildAppList_btnAgree"
        width={130}
        height={80}
        onClick="onBtnAgreeClick"
      />
      <RedButton
        small
        name="btn_refuse"
        text="UIGuildAppList_btnRefuse"
        width={130}
        height={80}
        onClick="onBtnRefuseClick"
      />
    </Row>
  </Card>
);

const MENU = { width: 272, height: 80, small: true } as const;

/** Two choices, the chosen one marked. */
const Choice = ({ title, name, texts }: { title: string; name: string; texts: [string, string] }) => (
  <Row gap={16}>
    <Label text={title} size={28} bold width={180} align="left" />
    <Tabs grow>
      <Tab name={name} text={texts[0]} chosen />
      <Tab name={name} text={texts[1]} />
    </Tabs>
  </Row>
);

export default [
  prefab(
    'prefabs/panels/UIGuildMember',
    <GuildPage view="UIGuildMember">
      <Row gap={12}>
        <Stack image="guild_board" grow height={148}>
          <Label text="UIGuildMember_title" size={24} color="soft" bold left={32} top={12} />
          <ScrollView fill={[44, 84, 16, 24]} live>
            <Label
              name="labNotice"
              sample="欢迎来到骑士团！互相帮助，一起变强。"
              size={24}
              width={390}
              wrap
              align="left"
            />
          </ScrollView>
          <Image image="guild_pin" size={32} x={0} top={-8} />
          <IconButton
            name="btnNoticeBianJi"
            image="guild_quill"
            size={48}
            onClick="onBtnNoticeClick"
            right={4}
            bottom={8}
            hidden
          />
        </Stack>
        <Column gap={8} width={160}>
          <BlueButton
            small
            name="btnApp"
            text="UIGuildMember_btnApp"
            width={160}
            height={80}
            onClick="onBtnAppClick"
            hidden
          >
            <RedDot name="btnAppRed" />
          </BlueButton>
          <IconButton name="btnHelp" image="ui_help" onClick="onBtnHelpClick" height={60} />
        </Column>
      </Row>
      <VirtualList name="members" row={member} direction="row" wrap gap={12} grow samples={9} />
    </GuildPage>,
  ),

  prefab(
    'prefabs/panels/UIGuildMenu',
    <Screen view="UIGuildMenu">
      <Button name="btnClosed" fill onClick="onBtnClosedClick" />
      <Column name="menu" image="ui_dialog" width={320} padding={24} gap={8} live x={0} y={0}>
        <BlueButton {...MENU} name="btnLookPlayer" text="UIGuildMenu_btnLookPlayer" onClick="onBtnLookPlayerClick" />
        <GreenButton {...MENU} name="btnRenMing" text="UIGuildMenu_appoint" onClick="onBtnRenMingFuTuanZhangClick" />
        <GreyButton
          {...MENU}
          name="btnJieChuRenMing"
          text="UIGuildMenu_dismiss"
          onClick="onBtnJieChuRenMingFuTuanZhangClick"
        />
        <GreenButton {...MENU} name="btnZhuanRang" text="UIGuildMenu_handOver" onClick="onBtnZhuanRangTuanZhangClick" />
        <Stack name="btnChangedTuanZhang" view="UIGuildMenuChangedTuanZhang" width={MENU.width} height={MENU.height}>
          <GreenButton {...MENU} name="obj_canChagedTuanZhang" text="UIGuildMenu_takeOver" onClick="onBtnClick" />
          <GreyButton {...MENU} name="btnChangedTuanZhang_CD" disabled hidden>
            <Column gap={0} fill>
              <Outlined text="UIGuildMenu_takeOver" size={24} />
              <Outlined name="btnChangedTuanZhang_CD_Lable" sample="23:59:59" size={22} />
            </Column>
          </GreyButton>
        </Stack>
        <RedButton {...MENU} name="btnKickGuild" text="UIGuildMenu_btnKick" onClick="onBtnKickGuildClick" />
        <RedButton {...MENU} name="btnQuitGuild" text="UIGuildMenu_btnQuit" onClick="onBtnQuitGuildClick" />
        <RedButton
          {...MENU}
          name="btnJieSanGuild"
          label="btnJieSanGuildLabel"
          sample={['解散', 'Dissolve']}
          onClick="onBtnJieSanGuildClick"
        />
      </Column>
    </Screen>,
  ),

  prefab(
    'prefabs/panels/UIGuildAppList',
    <Dialog view="UIGuildAppList" title="UIGuildAppList_title" ribbon="blue" height={860} align="stretch">
      <List name="applications" row={applicant} grow empty={<Empty name="objEmpty" text="guild_noapp" hidden />} />
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIGuildNoticeChanged',
    <Dialog view="UIGuildNoticeChanged" title="UIGuildMember_title" ribbon="blue" width={640} gap={24}>
      <Stack image="ui_input" width={560} height={340}>
        <Input
          name="input"
          hint="guild_pleaseInutNotice"
          image={undefined}
          multiline
          maxLength={200}
          fill={[16, 0]}
          onChange="onChange"
        />
      </Stack>
      <Label name="labLeft" sample="36/200" size={22} color="soft" width={560} align="right" />
      <PrimaryButton name="btnSave" text="determine" onClick="onBtnSaveClick" />
    </Dialog>,
  ),

  prefab(
    'prefabs/panels/UIGuildSetting',
    <Dialog
      view="UIGuildSetting"
      title="UIGuildSetting_title"
      ribbon="blue"
      help="btnHelp"
      onHelp="onBtnHelpClick"
      align="stretch"
      gap={24}
    >
      <Row gap={16}>
        <Label text="UIGuildSetting_text_level" size={28} bold width={180} align="left" />
        <Input name="level" type="number" maxLength={3} align="center" grow onEnd="onLevelEnd" />
      </Row>
      <Choice
        title="UIGuildSetting_text_shenpi"
        name="approval"
        texts={['UIGuildSetting_text_shenpiS', 'UIGuildSetting_text_shenpiZ']}
      />
      <Choice
        title="UIGuildSetting_text_search"
        name="search"
        texts={['UIGuildSetting_text_searchO', 'UIGuildSetting_text_searchH']}
      />
    </Dialog>,
  ),
];
