import {
  Avatar,
  BlueButton,
  Button,
  Column,
  Dialog,
  Empty,
  Fill,
  GreenButton,
  Image,
  Items,
  Label,
  List,
  PrimaryButton,
  prefab,
  RedButton,
  RedDot,
  RichText,
  Row,
  SafeArea,
  Screen,
  Stack,
  Tab,
  Tabs,
} from '../../../../ui/kit';
import { CloseButton } from '../../../../ui/kit/buttons';
import { INSIDE, Slab } from './pieces';

// ---- Members and their fights

const Face = ({ children }: { children?: ReturnType<typeof Image> }) => (
  <Stack width={92} height={100}>
    <Avatar face="img" size={88} level="lv" sampleLevel="Lv.38" onClick="onBtnLookPlayer" x={0} top={0} />
    {children}
  </Stack>
);

const Name = () => <Label name="playerName" sample="风起长林" size={28} bold width={200} align="left" />;

const member = (
  <Slab view="UIGuildBattleInfoMemberItem" height={128}>
    <Face>
      <Image name="guildStatus" image="guild_leader" size={40} left={-8} top={-8} hidden />
    </Face>
    <Column grow gap={8} align="start">
      <Name />
      <Label name="actCnt" sample="行动次数 36" size={24} color="soft" width={200} align="left" />
    </Column>
    <Stack image="ui_inset" width={254} height={64}>
      <Label name="stata" sample="驻守据点" size={26} bold width={224} align="center" />
    </Stack>
  </Slab>
);

const fight = (
  <Slab view="UIGuildBattleInfoJournalItem" height={148}>
    <Face />
    <Column grow gap={4} align="start">
      <Row gap={8}>
        <Name />
        <Label name="timeDesc" sample="12分钟前" size={22} color="soft" width={130} align="right" />
      </Row>
      <Label
        name="journalDesc"
        sample={['在铁匠铺驱赶敌人，遗憾落败', 'Beat somebody who gathered at Eagle’s Nest']}
        size={24}
        width={330}
        align="left"
        wrap
      />
    </Column>
    <BlueButton small text="UITradeHelpInfo_btnLook" onClick="lookOverClick" width={120} height={80} />
  </Slab>
);

const own = prefab(
  'prefabs/panels/UIGuildBattleInfoMemberAddJournal',
  <Dialog view="UIGuildBattleInfoMemberAddJournal" title="UIGuildBattleInfo_title" height={1080} align="stretch">
    <Tabs>
      <Tab name="tabs" text="UIGuildBattleMap_members" chosen />
      <Tab name="tabs" text="UIGuildBattleInfo_journal" add={{ RgRedPoint: { checkKey: 'GuildBattleJournal' } }} />
    </Tabs>
    <Stack grow>
      <List name="members" row={member} gap={8} fill />
      <List name="journal" row={fight} gap={8} fill hidden />
      <Empty name="empty" text="UIGuildBattleInfo_empty" hidden />
    </Stack>
  </Dialog>,
);

// ---- News

const news = (
  <Slab view="UIGuildBattleNewsItem" height={148}>
    <Fill name="twinkle" color="#ffe14a" fill={4} hidden />
    <Button width={96} height={104} onClick="onBtnLookPlayer">
      <Stack name="conS" fill add={{ ContentSwitch: {} }}>
        <Image name="archIcon" image="gvg_alarmed" size={88} hidden>
          <Image name="archIconS" size={96} />
        </Image>
        <Stack name="guildIcon" fill>
          <Image name="guildIconS" sampleImage="gvg_camp1_b" width={78} height={104} />
        </Stack>
        <Image name="actEnd" image="gvg_hourglass" size={88} hidden />
        <Stack name="player" fill hidden>
          <Image image="ui_head_frame" size={92} />
          <Image name="avatar" view="UIPlayerIcon" image="icon_defaultavatar" size={72} />
        </Stack>
      </Stack>
    </Button>
    <Column grow gap={4} align="start">
      <Label
        name="newName"
        sample={['发现晨曦骑士团', 'Knights of Dawn found']}
        size={28}
        bold
        width={330}
        align="left"
      />
      <RichText
        name="newDesc"
        sample={['鹰巢被晨曦骑士团夺走了', 'Eagle’s Nest was seized by Dawn']}
        size={24}
        width={330}
        align="left"
      />
    </Column>
    <Column width={120} gap={4} live>
      <GreenButton small name="lookOver" text="UIGuildBattleNews_go" onClick="lookOverClick" width={120} height={80} />
      <Label name="time" sample="12分钟前" size={22} color="soft" width={120} align="center" />
    </Column>
  </Slab>
);

const newsPanel = prefab(
  'prefabs/panels/UIGuildBattleNews',
  <Dialog view="UIGuildBattleNews" title="UIGuildBattleNews_title" height={1000} align="stretch">
    <List name="list" row={news} gap={8} grow empty={<Empty name="empty" text="UIGuildBattleNews_empty" hidden />} />
  </Dialog>,
);

// ---- Places to look up

const place = (
  <Button view="UIGuildBattleMapFindItem" image="gvg_slab" onClick="onBtnClick" width={216} height={88}>
    <Image name="selectNode" image="gvg_slab_on" fill hidden />
    <Row fill padding={[8, 12]} gap={8}>
      <Stack width={48} height={64}>
        <Image name="icon" size={48} />
        <Image name="banner" sampleImage="gvg_camp1_b" width={48} height={64} />
      </Stack>
      <Label name="labName" sample="骑士团大厅" size={24} bold width={136} align="left" />
    </Row>
    <RedDot name="redPoint" />
  </Button>
);

const find = prefab(
  'prefabs/panels/UIGuildBattleMapFind',
  <Screen name="UIGuildBattleMapFind" view="UIGuildBattleMapFind">
    <SafeArea>
      <Column
        name="panel"
        image="ui_dialog"
        blocks
        width={730}
        height={540}
        bottom={12}
        padding={[32, 24, 24, 24]}
        gap={12}
      >
        <Items name="list" row={place} wrap direction="row" gap={8} scrolls grow width={672} samples={12} />
        <Row image="ui_inset" width={672} height={116} padding={[0, 24]} gap={16}>
          <Stack width={80} height={88}>
            <Image name="imgRes" size={80} />
            <Image name="imgCamp" sampleImage="gvg_camp1_b" width={66} height={88} />
          </Stack>
          <Column grow gap={4} align="start">
            <Label name="labTitle" sample="骑士团大厅" size={30} bold width={280} align="left" />
            <Label name="labDesc" sample="风起长林" size={24} color="soft" width={280} align="left" />
          </Column>
          <PrimaryButton name="btnLook" text="UIGuildBattleMapFind_look" onClick="onBtnLookClick" width={220}>
            <RedDot name="lookRed" />
          </PrimaryButton>
        </Row>
        <CloseButton right={-4} top={-24} />
      </Column>
    </SafeArea>
  </Screen>,
);

// ---- Who asks for the player's stronghold

const applicant = (
  <Slab view="UIGuildBattleTakePointItem" height={116}>
    <Avatar face="avatar" size={84} />
    <Label name="labName" sample="风起长林" size={28} bold grow align="left" />
    <GreenButton small text="determine" onClick="onBtnAgreeClick" width={130} height={80} />
    <RedButton small text="refuse" onClick="onBtnRejectClick" width={130} height={80} />
  </Slab>
);

const takePoint = prefab(
  'prefabs/panels/UIGuildBattleTakePoint',
  <Dialog view="UIGuildBattleTakePoint" title="UIGuildBattleTakePoint_title">
    <Label text="UIGuildBattleTakePoint_desc" size={26} width={INSIDE} align="center" wrap />
    <Stack width={INSIDE} height={372}>
      <Items name="list" row={applicant} gap={8} scrolls fill samples={3} />
      <Empty name="empty" text="UIGuildBattleTakePoint_empty" hidden />
    </Stack>
  </Dialog>,
);

export default [own, newsPanel, find, takePoint];
