import { addressOf, on, onNewDay, onNewPlayer, type Player, refuse, serve } from '../../../server';
import {
  EMBounsType,
  GDPlayer,
  GDPlayerBaseInfo,
  GDTurntable,
  type GDTurntableBossRecord,
  GDTurntableMyTeam,
  type GDTurntableTeam,
  GDTurntableTeamMember,
  GDTurntableTeamPlayer,
} from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { give, listed, pay, payBonus, summed, toAwards } from '../../items/items.server';
import { EMAideSkillId } from '../helpers/EMAideSkillId';
import { helpersAdd } from '../helpers/posts.server';
import { sendAward } from '../mail/mail.server';
import { attack } from './attack';
import { LAP_REWARD, makeBoard, makeBossBoard } from './boards';
import { HuntTeams, RankPrizes, setScore, stageOf } from './HuntTeams';
import { spin } from './spin';

const SPIN_COST = 200;
const FREE_SPINS = 3;
/** From one list of teams to the next. */
const LIST_PAUSE = 30_000;
/** So long a team looks for players. */
const RECRUITING = 60_000;
const HIGHEST_LIMIT = 100;

const teamsOf = (player: Player) => player.server.get(HuntTeams);

export default [
  onNewPlayer((player) => {
    const board = player.get(GDTurntable);
    const mine = player.get(GDTurntableMyTeam);
    player.get(GDPlayer).turntable = addressOf(board);
    board.myTeam = addressOf(mine);
    board.tiles = makeBoard();
    board.tilesBoss = makeBossBoard();
    board.completeRewardPreview = toAwards(LAP_REWARD);
    board.freeTimes = FREE_SPINS;
    board.spinCostGold = SPIN_COST;
    mine.stageExpireAt = teamsOf(player).periodEnd;
    setScore(player, player.account ? 0 : 10 * (player.uid % 40));
  }),

  onNewDay((player) => {
    const stage = stageOf(player);
    stage.dailyEnterCnt = stage.dailyCreateCnt = 0;
    stage.dailyExpireAt = player.server.clock.nextDay();
  }),

  // The log goes with the team; what waits in it comes by letter.
  on('leaveHuntTeam', (player) => {
    const records = player.account ? unclaimed(player) : [];
    if (records.length === 0) return;
    sendAward(player, settle(player, records), {
      title: ['讨伐奖励', 'Bandit Rewards', '討伐獎勵'],
      content: [
        '你已离开队伍，这是你还没有领取的讨伐奖励。',
        'You’ve left your team. Here are the rewards you hadn’t claimed.',
        '你已離開隊伍，這是你還沒有領取的討伐獎勵。',
      ],
    });
  }),

  serve(GDTurntable, {
    Spin(player, _request, response, board) {
      paySpin(player, board);
      spin(player, false, response);
    },

    SpinBoss(player, _request, response, board) {
      const teams = teamsOf(player);
      const team = teamOf(player);
      if (!teams.isHunting(team)) refuse('TURNTABLE_NO_HUNT');
      paySpin(player, board);
      spin(player, true, response);
    },

    BuyFreeSpin(player, { bonusType }, _response, board) {
      const { clock, config } = player.server;
      const { adCdTurntable, addTurntableTimeLimit } = config.SettingConfig;
      const last = Math.max(board.lastBuyDailyFreeSpinAt, board.lastAdBuyDailyFreeSpinAt);
      const bought = last >= clock.dayStart() ? board.dailyFreeSpinBuyTimes : 0;
      const isByVideo = bonusType === EMBounsType.Video;
      if (bought >= addTurntableTimeLimit + helpersAdd(player, EMAideSkillId.skill_605)) refuse('TIMES_USED_UP');
      if (isByVideo && board.lastAdBuyDailyFreeSpinAt + 1000 * adCdTurntable > clock.now()) refuse('TOO_OFTEN');
      payBonus(player, bonusType);
      board.dailyFreeSpinBuyTimes = bought + 1;
      board[isByVideo ? 'lastAdBuyDailyFreeSpinAt' : 'lastBuyDailyFreeSpinAt'] = clock.now();
      board.freeTimes++;
    },

    CreateTeam(player) {
      const stage = stageOf(player);
      const { TeamBuildingDailyCount } = player.server.config.TreasureHunterBaseConfig;
      refuseMember(player);
      if (stage.dailyCreateCnt >= TeamBuildingDailyCount) refuse('TIMES_USED_UP');
      stage.dailyCreateCnt++;
      teamsOf(player).found(player);
    },

    ListTeamMatch(player, _request, response) {
      const { clock } = player.server;
      const teams = teamsOf(player);
      player.emit('lookForHuntTeam');
      response.teams = named(teams.all.filter((team) => teams.isOnList(team)));
      response.cdEndAt = clock.now() + LIST_PAUSE;
    },

    SpecTeamMatch(player, { teamId }, response) {
      const team = teamsOf(player).byNumber(teamId);
      response.teams = named(team ? [team] : []);
    },

    JoinTeam(player, { teamId }) {
      join(player, teamId);
    },

    JoinTeamByShare(player, { teamId }, response) {
      response.applyeType = join(player, teamId);
    },

    QuitTeam(player) {
      const team = teamOf(player);
      if (teamsOf(player).isHunting(team)) refuse('TURNTABLE_HUNTING');
      teamsOf(player).leave(player, team);
    },

    BossAward(player, { key }, response) {
      const [record] = claimable(player, [key]);
      if (!record) refuse('ALREADY_RECEIVED');
      response.awards = give(player, settle(player, [record]));
    },

    BossAwardMulti(player, { keys }, response) {
      const records = claimable(player, [...keys.keys()]);
      if (records.length === 0) refuse('ALREADY_RECEIVED');
      response.awards = give(player, settle(player, records));
    },

    BossRankAward(player, _request, response) {
      const prizes = player.get(RankPrizes).rows.splice(0);
      if (prizes.length === 0) refuse('ALREADY_RECEIVED');
      player.get(GDTurntableMyTeam).needAward = 0;
      response.awards = give(player, summed(prizes.flatMap((row) => [...listed(row.reward, row.rewardCount)])));
    },
  }),

  serve(GDTurntableTeamPlayer, {
    MatchIn(player) {
      const team = teamOf(player, true);
      const { clock } = player.server;
      if (teamsOf(player).isHunting(team)) refuse('TURNTABLE_HUNTING');
      if (team.matchEntTime > clock.now()) refuse('TOO_OFTEN');
      team.matchEntTime = clock.now() + RECRUITING;
      player.emit('recruitHunters', team);
    },

    Setting(player, { levelLimit, applyType }) {
      const team = teamOf(player, true);
      if (levelLimit < 0 || levelLimit > HIGHEST_LIMIT || (applyType !== 1 && applyType !== 2)) refuse('NOT_READY');
      Object.assign(team, { levelLimit, applyType });
    },

    Kick(player, { playerId }) {
      const teams = teamsOf(player);
      const team = teamOf(player, true);
      const member = fellow(player, team, playerId);
      if (teams.isHunting(team)) refuse('TURNTABLE_HUNTING');
      if (teams.isResting(team)) refuse('TURNTABLE_COOL_DOWN');
      teams.leave(member, team);
    },

    Swap(player, { from, to }) {
      const seats = teamsOf(player)
        .membersOf(teamOf(player, true))
        .map((member) => member.get(GDTurntableTeamMember));
      const mover = seats.find(({ teamPos }) => teamPos === from) ?? refuse('TURNTABLE_MEMBER_GONE');
      const other = seats.find(({ teamPos }) => teamPos === to);
      if (![1, 2, 3].includes(to)) refuse('NOT_READY');
      mover.teamPos = to;
      if (other && other !== mover) other.teamPos = from;
    },

    TransferLeader(player, { playerId }) {
      const team = teamOf(player, true);
      const heir = fellow(player, team, playerId);
      if (teamsOf(player).isHunting(team)) refuse('TURNTABLE_HUNTING');
      player.get(GDTurntableTeamMember).isLeader = false;
      heir.get(GDTurntableTeamMember).isLeader = true;
    },

    ListApprove(player, _request, response) {
      const waiting = [...teamsOf(player).applicationsTo(teamOf(player, true)).values()];
      response.list = new Map(waiting.map((application, index) => [index, addressOf(application)]));
    },

    DoApprove(player, { playerId, allow }) {
      const teams = teamsOf(player);
      const team = teamOf(player, true);
      const applicant = [...teams.applicationsTo(team).keys()].find(({ id }) => id === playerId);
      if (!applicant) refuse('TURNTABLE_APPLICANT_GONE');
      if (teams.isHunting(team)) refuse('TURNTABLE_HUNTING');
      if (allow && teams.isFull(team)) refuse('TURNTABLE_TEAM_FULL');
      teams.closeApplication(team, applicant);
      if (allow) teams.enter(applicant, team);
    },

    CancelAllApprove(player) {
      const teams = teamsOf(player);
      const team = teamOf(player, true);
      if (teams.isHunting(team)) refuse('TURNTABLE_HUNTING');
      for (const applicant of [...teams.applicationsTo(team).keys()]) teams.closeApplication(team, applicant);
    },

    EnterBoss(player) {
      const teams = teamsOf(player);
      const team = teamOf(player, true);
      if (teams.isHunting(team)) refuse('TURNTABLE_HUNTING');
      if (teams.isResting(team)) refuse('TURNTABLE_COOL_DOWN');
      teams.start(team);
    },

    Attack(player, { specId }, response) {
      const { config } = player.server;
      const teams = teamsOf(player);
      const team = teamOf(player, true);
      const stage = config.getTreasureHunterLevelConfigById(specId) ?? refuse('NOT_READY');
      if (!teams.isHunting(team)) refuse('TURNTABLE_NO_HUNT');
      if (specId > teams.bossOf(team).openBossId) refuse('TURNTABLE_STAGE_CLOSED');
      pay(player, [[EMValueItemId.TurntableBossCoin, stage.keyCost]]);
      Object.assign(response, attack(player.server, team, specId));
    },

    ListRecord(player, _request, response) {
      const records = teamsOf(player).recordsOf(teamOf(player));
      response.list = new Map(records.map((record, index) => [index, addressOf(record)]));
    },
  }),
];

function paySpin(player: Player, board: GDTurntable) {
  if (board.freeTimes > 0) board.freeTimes--;
  else pay(player, [[EMValueItemId.Gold, board.spinCostGold]]);
}

const named = (teams: readonly GDTurntableTeam[]) => new Map(teams.map((team) => [team.teamId, addressOf(team)]));

/** The player's team. */
function teamOf(player: Player, mustLead = false): GDTurntableTeam {
  const team = teamsOf(player).of(player) ?? refuse('TURNTABLE_NO_TEAM');
  if (mustLead && !player.get(GDTurntableTeamMember).isLeader) refuse('TURNTABLE_NOT_LEADER');
  return team;
}

function refuseMember(player: Player) {
  if (teamsOf(player).of(player)) refuse('TURNTABLE_HAS_TEAM');
}

/** Another member of his team. */
function fellow(player: Player, team: GDTurntableTeam, id: string): Player {
  const member = teamsOf(player)
    .membersOf(team)
    .find((other) => other.id === id);
  return member && member !== player ? member : refuse('TURNTABLE_MEMBER_GONE');
}

/** Gives how the team takes players in. */
function join(player: Player, teamId: number) {
  const teams = teamsOf(player);
  refuseMember(player);
  const team = teams.byNumber(teamId) ?? refuse('TURNTABLE_TEAM_GONE');
  if (player.get(GDPlayerBaseInfo).level < team.levelLimit) refuse('LEVEL_NOT_ENOUGH');
  teams.admit(player, team);
  return team.applyType;
}

/** Who has hunted for nothing today claims nothing before tomorrow. */
function claimable(player: Player, keys: readonly string[]) {
  return teamsOf(player).isForNothing(player) ? [] : unclaimed(player, keys);
}

/** Fights whose awards wait for the player, as many as he may have; on request only some of them. */
function unclaimed(player: Player, keys?: readonly string[]): GDTurntableBossRecord[] {
  const teams = teamsOf(player);
  const team = teams.of(player);
  const { bossAward } = stageOf(player);
  if (!team || !teams.bossOf(team).players.has(player.id)) return [];
  const { awardLimit = 0 } = player.server.config.TreasureHunterBaseConfig;
  return teams
    .recordsOf(team)
    .filter(({ id, awards }) => (keys?.includes(id) ?? true) && awards.size > 0 && !bossAward.has(id))
    .slice(0, awardLimit - countPaid(bossAward));
}

/** Of the fights whose awards he can't claim any more. */
const countPaid = (fights: ReadonlyMap<string, boolean>) => [...fights.values()].filter(Boolean).length;

/** Gives what they bring, which he can't claim again. */
function settle(player: Player, records: readonly GDTurntableBossRecord[]) {
  const stage = stageOf(player);
  for (const { id } of records) stage.bossAward.set(id, true);
  stage.bossAwardLimit = countPaid(stage.bossAward) >= player.server.config.TreasureHunterBaseConfig.awardLimit!;
  return summed(records.flatMap(({ awards }) => [...awards]));
}
