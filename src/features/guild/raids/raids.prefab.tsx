import {
  BlueButton,
  type BoxProps,
  Button,
  Card,
  Column,
  Countdown,
  Dialog,
  Empty,
  GreenButton,
  GreyButton,
  Heading,
  Image,
  Inset,
  Items,
  Label,
  List,
  node,
  Outlined,
  Page,
  Place,
  PrimaryButton,
  ProgressBar,
  prefab,
  RedButton,
  RedDot,
  RewardSlot,
  Row,
  Screen,
  ScrollView,
  Stack,
  TapToClose,
} from '../../../ui/kit';
import { Mounted } from '../../mounts/pieces';
import { ClickableAvatar, PlayerStage } from '../../profile/pieces';
import { GuildPage, WIDTH } from '../pieces';

const INSIDE = 662;

// ---- The menu

interface RaidProps {
  name: string;
  text: string;
  image: string;
  dot: string;
  children: BoxProps['children'];
}

/** An adventure: its front, and below it what unfolds. */
const Raid = ({ name, text, image, dot, children }: RaidProps) => (
  <Column width={INSIDE} gap={0} live>
    <Stack width={INSIDE} height={226}>
      <Button
        name={name}
        view="UIGuildRaidItem"
        props={{ objDown: node(`${name}Down`), objRedPanel: node(`${name}Red`) }}
        image={image}
        onClick="onBtnClick"
        fill
      >
        <Outlined text={text} size={40} left={32} width={360} align="left" />
        <Image name="objSelect" image="ui_arrow_up" size={36} x={0} bottom={8} hidden />
      </Button>
      <Stack name={`${name}Red`} width={40} height={40} right={6} top={0}>
        <RedDot name={dot} x={0} y={0} />
      </Stack>
    </Stack>
    <Column name={`${name}Down`} image="ui_inset" width={INSIDE - 24} padding={16} gap={12} hidden>
      {children}
    </Column>
  </Column>
);

/** The way into an adventure: golden while it is open. */
const Enter = ({ text, dot }: { text: string; dot: string }) => (
  <Stack width={280} height={88}>
    <PrimaryButton name="btnFight" text={text} width={280}>
      <RedDot name={dot} right={0} top={-4} hidden />
    </PrimaryButton>
    <GreyButton name="btnFightGray" text={text} width={280} hidden />
  </Stack>
);

const reward = <RewardSlot size={84} />;

const menu = prefab(
  'prefabs/panels/UIGuildRaid',
  <GuildPage view="UIGuildRaid">
    {/* Where high screens have room below. */}
    <Image name="camp" image="raid_camp" x={0} bottom={32} />
    <ScrollView name="list" grow width={WIDTH} live gap={16} align="center" padding={[8, 0]}>
      <Raid name="btnRace" text="UIGuildRaid_race" image="raid_race" dot="objRaidRed">
        <Column name="UIGuildRaidItemRace" view="UIGuildRaidItemRace" gap={12}>
          <Label
            name="labDesc"
            sample="团长报名后，成员领取并完成任务，为骑士团赢得积分。"
            size={26}
            width={590}
            wrap
          />
          <Row gap={4}>
            <Label text="UIGuildRaid_openTime" size={26} color="soft" align="right" />
            <Label name="labOpenTimeDesc" sample="每天全天，每14分钟一场" size={26} bold align="left" />
          </Row>
          <Enter text="UIGuildRaid_enter" dot="btnFightRed" />
        </Column>
      </Raid>
      <Raid name="btnBoss" text="UIGuildRaid_boss" image="raid_boss" dot="objBossRed">
        <Column name="UIGuildRaidItemBoss" view="UIGuildRaidItemBoss" gap={12}>
          <Row gap={16}>
            <PlayerStage figure="PlayerIcon" width={190} height={220} meadow={300} scale={1.1}>
              <Mounted name="RoleMountIcon" figure="PlayerIcon" scale={0.85} bottom={24} />
            </PlayerStage>
            <Column gap={8} width={384}>
              <Label
                name="LabDesc"
                sample="每天挑战训练首领，按造成的伤害获得奖励。"
                size={26}
                width={384}
                wrap
                align="left"
              />
              <Label text="UIGuildBoss_rewards" size={22} color="soft" />
              <Stack width={384} height={84}>
                <Items name="downCenterUIItemsEx" row={reward} direction="row" gap={8} fill hidden />
                <Items name="downUIItemsEx" row={reward} direction="row" gap={8} scrolls fill samples={5} />
              </Stack>
            </Column>
          </Row>
          <Label name="LabAttackTime" sample="今日剩余3次" size={26} bold />
          <Enter text="UIGuildBoss_fight" dot="btnFightRed" />
        </Column>
      </Raid>
      <Raid name="btnBattle" text="UIGuildRaid_battle" image="raid_battle" dot="objBattleRed">
        <Column name="UIGuildRaidItemBattle" view="UIGuildRaidItemGuildBattle" gap={12}>
          <Label name="labDesc" sample="与其他骑士团争夺峡谷中的领地和资源。" size={26} width={590} wrap />
          <Column name="objOpen" gap={4}>
            <Row gap={4}>
              <Label text="UIGuildRaidItemGuildBattle_signUpTime" size={26} color="soft" />
              <Label name="labOpenJoinTimeDesc" sample="12/30 12:00–22:30" size={26} bold />
            </Row>
            <Row gap={4}>
              <Label text="UIGuildRaidItemGuildBattle_openTime" size={26} color="soft" />
              <Label name="labOpenTimeDesc" sample="12/30 12:00–22:30" size={26} bold />
            </Row>
          </Column>
          <Label name="objNoOpen" text="tips_UIGuildRace_activityIsNoStart" size={26} color="soft" hidden />
          <Enter text="UIGuildRaid_item2_btnEnter" dot="btnFightRed" />
        </Column>
      </Raid>
    </ScrollView>
  </GuildPage>,
);

// ---- The race

const guild = (
  <Card view="UIGuildRaceRankItem" width={620} height={92} gap={16}>
    <Image name="objMe" image="ui_card_on" fill hidden />
    <Place />
    <Label name="labName" sample="晨曦骑士团" size={30} bold grow align="left" />
    <Image image="icon_rank" size={40} />
    <Label name="labValue" sample="12800" size={30} color="title" bold width={120} align="left" />
  </Card>
);

const LANE = 36;
const lanes = Array.from({ length: 8 }, (_, lane) => lane);

const race = prefab(
  'prefabs/panels/UIGuildRace',
  <Page view="UIGuildRace" title="UIGuildRace_title" ribbon="green" help="btnHelp" onHelp="onBtnHelpClick">
    <Stack name="track" view="GuildRaceTrack" image="guildRace_track" width={686} height={300} self="center">
      {lanes.map((lane) => (
        <Outlined
          name="names"
          sample="晨曦骑士团"
          size={22}
          left={16}
          top={10 + lane * LANE}
          height={30}
          width={200}
          align="left"
          opacity={225}
        />
      ))}
      {lanes.map((lane) => (
        <Image name="riders" image={`guildRace_rider${lane}`} size={54} x={-100 + lane * 50} top={-4 + lane * LANE} />
      ))}
      <Image name="mark" image="guildRace_mark" x={0} y={40} />
    </Stack>
    <Column gap={4} self="center">
      <Label name="labTime" sample="活动结束倒计时：01:02:05" size={28} bold />
      <Label
        name="labOwn"
        sample={['你的积分：100，满300分可领取奖励', 'Your own score: 100. The reward takes 300.']}
        size={24}
        color="soft"
      />
    </Column>
    <Stack grow>
      <Stack name="obj" fill>
        <Items
          name="UIItemsEx"
          row={guild}
          gap={8}
          scrolls
          fill
          samples={6}
          empty={<Empty text="UIGuildRace_noGuilds" />}
        />
      </Stack>
      <Column name="objJieSuanZhong" fill justify="center" gap={24} hidden>
        <Image image="guildRace_rider0" size={160} />
        <Label text="UIGuildRace_settling" size={30} color="soft" />
      </Column>
    </Stack>
    <Row gap={16}>
      <BlueButton text="UIGuildRace_btnReward" onClick="onBtnRewardPreviewClick" width={200} />
      <Stack width={232} height={88}>
        <PrimaryButton name="btnGetReward" text="getReward" onClick="onBtnGetRewardClick" width={232} hidden />
        <PrimaryButton name="btnTask" text="UIGuildRace_btnTask" onClick="onBtnTaskClick" width={232}>
          <RedDot name="btnTaskRed" right={0} top={-4} hidden />
        </PrimaryButton>
        <PrimaryButton name="btnSignUp" text="UIGuildRace_btnSignUp" onClick="onBtnSignUpClick" width={232} hidden />
        <Stack name="btnSignUpSucc" image="ui_badge_green" fill={[8, 0]} hidden>
          <Outlined text="UIGuildRace_btnSignUpSucc" size={32} />
        </Stack>
      </Stack>
      <BlueButton text="UIGuildRaceMemberRank_title" onClick="onBtnMemberRankClick" width={200} />
    </Row>
  </Page>,
);

const Count = ({ text, name }: { text: string; name: string }) => (
  <Row gap={8}>
    <Label text={text} size={22} color="soft" align="right" />
    <Label name={name} sample="3" size={24} bold width={40} align="left" />
  </Row>
);

const memberRank = prefab(
  'prefabs/panels/UIGuildRaceMemberRank',
  <Dialog view="UIGuildRaceMemberRank" title="UIGuildRaceMemberRank_title" ribbon="green" height={980} align="stretch">
    <List
      name="UIListView"
      grow
      row={
        <Card view="UIGuildRaceMemberRankItem" width={620} height={120} gap={12}>
          <Place />
          <ClickableAvatar size={88} level="labPlayerLv" sampleLevel="Lv.38" />
          <Column grow align="start" gap={4}>
            <Label name="labPlayerName" sample="风起长林" size={28} bold width={220} align="left" />
            <Row gap={16}>
              <Count text="UIGuildRaceMemberRank_done" name="labWanCheng" />
              <Count text="UIGuildRaceMemberRank_givenUp" name="labFangQi" />
            </Row>
          </Column>
          <Image image="icon_rank" size={40} />
          <Label name="labValue" sample="900" size={30} color="title" bold width={92} align="left" />
        </Card>
      }
      empty={<Empty name="objNullPanel" text="UIGuildRaceMemberRank_text_noitems" hidden />}
    />
  </Dialog>,
);

// ---- Tasks

const star = (
  <Stack view="UIGuildRaceTaskItemStar" width={26} height={26}>
    <Image name="iconGray" image="guildRace_starGray" size={26} hidden />
    <Image name="icon" image="guildRace_star" size={26} />
  </Stack>
);

/** From the left of the given width; without one, in the middle. */
const Stars = ({ width }: Pick<BoxProps, 'width'>) => (
  <Items name="taskStarUIItemsEx" row={star} direction="row" gap={4} height={26} width={width} />
);

/** A task in a line: picture, name, stars, and what it brings. */
const Task = ({ width }: { width: number }) => (
  <Row name="taskTemp" view="UIGuildRaceTaskItemTemp" gap={16} width={width}>
    <Image name="taskIcon" image="guildRaceTask_fish" size={84} />
    <Column grow align="start" gap={4} live>
      <Label
        name="labTaskName"
        sample={['开启宝箱60次', 'Open 60 chests']}
        size={26}
        bold
        width={width - 200}
        align="left"
        wrap
      />
      <Stars width={90} />
    </Column>
    <Column gap={4}>
      <Image image="icon_rank" size={40} />
      <Label name="labRewardScore" sample="300" size={26} color="title" bold />
    </Column>
  </Row>
);

const slot = (
  <Button view="UIGuildRaceTaskItem" onClick="onBtnClick" image="guildRace_task" width={157} height={180}>
    <Column name="taskTemp" view="UIGuildRaceTaskItemTemp" gap={4} width={150}>
      <Image name="taskIcon" image="guildRaceTask_fish" size={68} />
      <Label
        name="labTaskName"
        sample={['竞技场战斗4次', 'Gather 4 times at home']}
        size={22}
        width={148}
        height={54}
        wrap
        align="center"
      />
      <Stars />
    </Column>
    <Stack name="objResh" image="ui_label_plate" x={0} bottom={2} width={142} height={36} hidden>
      <Outlined text="UIGuildRaceTask_refreshing" size={22} />
    </Stack>
  </Button>
);

const worker = (
  <Button view="UIGuildRaceTaskPlayerItem" onClick="onBtnClick" width={100} height={126}>
    <Column gap={4}>
      <Stack image="ui_head_frame" size={92}>
        <Image name="UIPlayerIcon" view="UIPlayerIcon" image="icon_defaultavatar" size={76} />
      </Stack>
      <Row gap={4}>
        <Image image="icon_rank" size={28} />
        <Label name="labScore" sample="900" size={22} bold align="left" />
      </Row>
    </Column>
  </Button>
);

const board = prefab(
  'prefabs/panels/UIGuildRaceTask',
  <Dialog view="UIGuildRaceTask" title="UIGuildRaceTask_title" ribbon="green" height={1230} width={734} align="stretch">
    <Label name="labTaskValue" sample="剩余任务次数：5" size={28} bold self="center" />
    <Stack height={260}>
      <Stack name="objTask" view="UIGuildRaceTaskMyItem" image="ui_card_on" fill>
        <Column name="objHave" fill padding={16} gap={12} justify="center">
          <Task width={600} />
          <ProgressBar name="slider" label="labSlider" sample="17/60" progress={0.4} width={600} />
          <Row gap={24}>
            <RedButton small name="btnTaskFangQi" text="UIGuildRaceTask_btnFangqi" width={190} />
            <PrimaryButton small name="btnTaskFnished" text="UIGuildRaceTask_btnFinised" width={190} />
          </Row>
        </Column>
        <Column name="objTaskNoHave" fill justify="center" gap={12} hidden>
          <Image image="guildRaceTask_pvp" size={96} opacity={120} />
          <Label text="UIGuildRaceTask_text_noTask" size={28} color="soft" />
        </Column>
      </Stack>
      <Stack name="objTaskIsMax" image="ui_card" fill hidden>
        <Label text="UIGuildRaceTask_text_AllTaskSucc" size={30} bold />
      </Stack>
      <Stack name="objTaskIsMaxBuy" image="ui_card" fill hidden>
        <Column gap={24}>
          <Label text="UIGuildRaceTask_text_noTimes" size={30} bold />
          <GreenButton name="btnBuy" text="buy" onClick="onBtnBuyClick" width={220} />
        </Column>
      </Stack>
    </Stack>
    <Heading text="UIGuildRaceTask_board" />
    <Items
      name="taskUIItemsEx"
      row={slot}
      wrap
      gap={12}
      scrolls
      grow
      width={664}
      self="center"
      samples={8}
      empty={<Empty text="UIGuildRaceTask_text_noTaskItems" />}
    />
    <Heading text="UIGuildRaceTask_atWork" />
    <Items
      name="playerUIItemsEx"
      row={worker}
      direction="row"
      gap={12}
      scrolls
      width={664}
      height={126}
      self="center"
      samples={6}
      empty={<Label text="UIGuildRaceTask_text_noPlayerItems" size={26} color="soft" />}
    />
  </Dialog>,
);

/** A small panel beside what was tapped. A tap elsewhere closes it. */
const Tips = ({ view, children, height }: { view: string; children: BoxProps['children']; height: number }) => (
  <Screen name={view} view={view}>
    <Button name="btnClosed" fill onClick="onBtnClosedClick" />
    <Column
      name="objAnchorPanel"
      image="ui_bubble"
      width={520}
      height={height}
      padding={16}
      gap={12}
      justify="center"
      blocks
      x={0}
      y={0}
    >
      {children}
    </Column>
  </Screen>
);

const slotTips = prefab(
  'prefabs/panels/UIGuildRaceTaskItemTips',
  <Tips view="UIGuildRaceTaskItemTips" height={260}>
    <Column name="task" gap={12} live>
      <Task width={470} />
      <ProgressBar label="labSlider" sample="0/60" width={470} />
      <PrimaryButton small name="btnTaskGet" text="get" onClick="onBtnTaskGetClick" width={220} height={80} />
    </Column>
    <Column name="taskResh" gap={16} x={0} y={0} hidden>
      <Label text="UIGuildRaceTask_text_taskIsCD" size={26} />
      <Countdown name="labReshTime" />
      <GreenButton small text="addSpeed" onClick="onBtnTaskReshClick" width={220} height={80} />
    </Column>
  </Tips>,
);

const playerTips = prefab(
  'prefabs/panels/UIGuildRaceTaskPlayerTips',
  <Tips view="UIGuildRaceTaskPlayerTips" height={310}>
    <Row gap={16} width={470}>
      <ClickableAvatar size={88} level="labPlayerLevel" sampleLevel="Lv.38" />
      <Column grow align="start" gap={4}>
        <Label name="labPlayerName" sample="风起长林" size={28} bold width={330} align="left" />
        <Row gap={16}>
          <Count text="UIGuildRaceMemberRank_done" name="labWanCheng" />
          <Count text="UIGuildRaceMemberRank_givenUp" name="labFangQi" />
        </Row>
      </Column>
    </Row>
    <Task width={470} />
    <ProgressBar name="slider" label="labSlider" sample="17/60" progress={0.4} width={470} />
  </Tips>,
);

// ---- The training boss

const bossResult = prefab(
  'prefabs/panels/UIGuildBossResult',
  <Screen name="UIGuildBossResult" view="UIGuildBossResult" align="center" justify="center">
    <Button name="btnClosed" onClick="onBtnClosedClick" fill>
      <Column x={0} y={40} gap={24}>
        <Stack name="objWin" image="ui_title_gold" width={520} height={108}>
          <Outlined text="UIGuildBossResult_title" size={60} color="light" width={380} align="center" y={8} x={0} />
        </Stack>
        <Inset width={620} padding={24} gap={16} align="center">
          <Row gap={12}>
            <Stack image="raid_boss" width={330} height={112}>
              <Outlined text="UIGuildRaid_boss" size={28} left={16} width={190} align="left" />
            </Stack>
            <Label name="lab_level" sample="Lv.3" size={34} bold color="title" />
          </Row>
          <ProgressBar
            name="img_accackUp"
            label="lab_accacknum"
            sample="4500/6000"
            progress={0.75}
            color="red"
            width={540}
          />
          <Heading text="rewards" />
          <Items name="UIItemsEx" row={<RewardSlot size={100} />} direction="row" gap={12} samples={2} height={104} />
        </Inset>
      </Column>
      <TapToClose />
    </Button>
  </Screen>,
);

export default [menu, race, memberRank, board, slotTips, playerTips, bossResult];
