import { addressOf, type Player, refuse, type Server } from '../../../server';
import type { Row } from '../../app/data';
import {
  EMRankType,
  GDRankPlayer,
  GDTurntable,
  GDTurntableBossRecord,
  GDTurntableMyTeam,
  GDTurntableMyTeamStage,
  GDTurntableTeam,
  GDTurntableTeamApply,
  GDTurntableTeamBoss,
  GDTurntableTeamMember,
  GDTurntableTeamPlayer,
  GDUserInfo,
  EMTurntableGameTeamApplyType as Joins,
} from '../../generated/records';
import { others } from '../../net/player.server';
import { huntReward } from '../arena/ranking/rankRewards';
import { standingOf } from '../arena/ranking/ranks.server';

const SEATS = [1, 2, 3];
/** The first number of a team. */
const FIRST_NUMBER = 1001;
const WEEK = 7 * 86_400_000;

/** The teams of the local server: `server.get(HuntTeams)`. */
export class HuntTeams {
  readonly all: GDTurntableTeam[] = [];
  /** When the ranking's period ends, and with it all fights. */
  periodEnd: number;
  private readonly applications = new Map<GDTurntableTeam, Map<Player, GDTurntableTeamApply>>();
  private readonly records = new Map<GDTurntableTeam, GDTurntableBossRecord[]>();
  private lastNumber = FIRST_NUMBER - 1;

  constructor(private readonly server: Server) {
    this.periodEnd = server.clock.dayStart() + WEEK;
    server.clock.at(this.periodEnd, () => this.beginPeriod());
  }

  of(player: Player): GDTurntableTeam | undefined {
    return this.server.world.at(player.get(GDTurntableMyTeam).team);
  }

  byNumber(teamId: number) {
    return this.all.find((team) => team.teamId === teamId);
  }

  bossOf(team: GDTurntableTeam): GDTurntableTeamBoss {
    return this.server.world.at(team.boss)!;
  }

  // ---- Members

  /** By their seats. */
  membersOf(team: GDTurntableTeam): Player[] {
    return this.server.players
      .filter(({ id }) => team.member.has(id))
      .sort((a, b) => a.get(GDTurntableTeamMember).teamPos - b.get(GDTurntableTeamMember).teamPos);
  }

  leaderOf(team: GDTurntableTeam): Player {
    return this.membersOf(team).find((player) => player.get(GDTurntableTeamMember).isLeader)!;
  }

  /** Those of others look for players all the time. */
  isOnList(team: GDTurntableTeam) {
    return !this.isHunting(team) && (team.matchEntTime > this.server.clock.now() || !this.leaderOf(team).account);
  }

  isFull(team: GDTurntableTeam) {
    return team.member.size >= SEATS.length;
  }

  found(leader: Player, applyType: Joins = Joins.ZiDong): GDTurntableTeam {
    const { world } = this.server;
    const team = world.create(GDTurntableTeam, {
      teamId: ++this.lastNumber,
      applyType,
      boss: addressOf(world.create(GDTurntableTeamBoss, { openBossId: 1 })),
      bossStageEndAt: this.periodEnd,
    });
    this.all.push(team);
    this.enter(leader, team);
    leader.get(GDTurntableTeamMember).isLeader = true;
    return team;
  }

  enter(player: Player, team: GDTurntableTeam) {
    const taken = this.membersOf(team).map((member) => member.get(GDTurntableTeamMember).teamPos);
    const member = player.get(GDTurntableTeamMember);
    Object.assign(member, {
      playerId: player.id,
      userInfo: addressOf(player.get(GDUserInfo)),
      teamPos: SEATS.find((seat) => !taken.includes(seat))!,
      isLeader: false,
      mapPos: player.get(GDTurntable).position,
    });
    team.member.set(player.id, addressOf(member));
    const mine = player.get(GDTurntableMyTeam);
    mine.team = addressOf(team);
    mine.teamPlayer = addressOf(player.get(GDTurntableTeamPlayer));
    for (const other of this.all) this.closeApplication(other, player);
    player.emit('joinHuntTeam', team);
  }

  /** After a leader the next seat leads; with the last member the team ends. */
  leave(player: Player, team: GDTurntableTeam) {
    player.emit('leaveHuntTeam', team);
    const hasLed = this.leaderOf(team) === player;
    team.member.delete(player.id);
    const mine = player.get(GDTurntableMyTeam);
    mine.team = '';
    mine.teamPlayer = '';
    const [heir] = this.membersOf(team);
    if (!heir) this.all.splice(this.all.indexOf(team), 1);
    else if (hasLed) heir.get(GDTurntableTeamMember).isLeader = true;
  }

  /** Players whom nobody plays, and who have no team. */
  strangers(player: Player, count: number): Player[] {
    for (let seen = count; ; seen += count) {
      const free = others(player, seen).filter((other) => !this.of(other));
      if (free.length >= count) return free.slice(0, count);
    }
  }

  // ---- Who wants to join

  applicationsTo(team: GDTurntableTeam): ReadonlyMap<Player, GDTurntableTeamApply> {
    return this.applications.get(team) ?? new Map();
  }

  /** He is a member at once, or has to wait for the leader. */
  admit(player: Player, team: GDTurntableTeam) {
    if (this.isFull(team)) refuse('TURNTABLE_TEAM_FULL');
    if (this.isHunting(team)) refuse('TURNTABLE_HUNTING');
    if (team.applyType !== Joins.ShouDong) {
      this.enter(player, team);
      return;
    }
    const waiting = this.applicationsTo(team);
    if (waiting.has(player)) refuse('TURNTABLE_APPLIED');
    if (waiting.size >= this.server.config.TreasureHunterBaseConfig.RequestMaxCount) refuse('TURNTABLE_TEAM_FULL');
    const application = this.server.world.create(GDTurntableTeamApply, {
      userInfo: addressOf(player.get(GDUserInfo)),
      time: this.server.clock.now(),
    });
    this.applications.set(team, new Map([...waiting, [player, application]]));
    team.needApprove = true;
    player.emit('applyToHuntTeam', team);
  }

  closeApplication(team: GDTurntableTeam, player: Player) {
    const application = this.applicationsTo(team).get(player);
    if (!application) return;
    this.applications.get(team)!.delete(player);
    this.server.world.remove(application);
    team.needApprove = this.applicationsTo(team).size > 0;
  }

  // ---- The hunt

  isHunting({ bossEndTime }: GDTurntableTeam) {
    return bossEndTime > this.server.clock.now();
  }

  isResting(team: GDTurntableTeam) {
    return !this.isHunting(team) && team.bossCdTime > this.server.clock.now();
  }

  start(team: GDTurntableTeam) {
    const { clock, config } = this.server;
    const { huntTime = 0, coolDownTime = 0 } = config.TreasureHunterBaseConfig;
    const members = this.membersOf(team);
    const boss = this.bossOf(team);
    boss.coin = 0;
    boss.players = new Map(members.map(({ id }) => [id, true]));
    team.matchEntTime = 0;
    team.bossEndTime = clock.now() + 1000 * huntTime;
    team.bossCdTime = team.bossEndTime + 1000 * coolDownTime;
    for (const player of members) stageOf(player).dailyEnterCnt++;
    this.leaderOf(team).emit('startHunt', team);
  }

  /** He hunts beyond what pays today. */
  isForNothing(player: Player) {
    return stageOf(player).dailyEnterCnt > this.server.config.TreasureHunterBaseConfig.TreasureHuntDailyCount;
  }

  recordsOf(team: GDTurntableTeam): readonly GDTurntableBossRecord[] {
    return this.records.get(team) ?? [];
  }

  /** A fight is over: a victory opens the next stage, and brings score to all who hunt. */
  record(team: GDTurntableTeam, stage: number, isWin: boolean, url: string) {
    const { clock, config, players, world } = this.server;
    const { rewardType, rewardCount, pointsCount } = config.getTreasureHunterLevelConfigById(stage)!;
    const awards = isWin ? rewardType.map((itemId, index) => [itemId, rewardCount[index]] as const) : [];
    const time = clock.now();
    const record = world.create(GDTurntableBossRecord, { isWin, progress: stage, time, awards: new Map(awards), url });
    this.records.set(team, [...this.recordsOf(team), record]);
    if (!isWin) return;
    team.recordAwardKeys.set(record.id, true);
    const boss = this.bossOf(team);
    boss.openBossId = Math.max(boss.openBossId, Math.min(stage + 1, config.TreasureHunterLevelConfigList.length));
    for (const player of players.filter(({ id }) => boss.players.has(id))) {
      if (this.isForNothing(player)) stageOf(player).bossAward.set(record.id, false);
      else setScore(player, stageOf(player).score + pointsCount);
    }
  }

  /** Fights and scores start over; the places in the ranking have brought something. */
  private beginPeriod() {
    this.periodEnd += WEEK;
    this.server.clock.at(this.periodEnd, () => this.beginPeriod());
    for (const player of this.server.players.filter(({ account }) => account)) keepPrize(player);
    for (const team of this.all) {
      for (const record of this.recordsOf(team)) this.server.world.remove(record);
      this.records.delete(team);
      team.recordAwardKeys.clear();
      team.bossStageEndAt = this.periodEnd;
      this.bossOf(team).openBossId = 1;
    }
    for (const player of this.server.players) {
      const stage = stageOf(player);
      stage.bossAward.clear();
      stage.bossAwardLimit = false;
      if (player.account) setScore(player, 0);
      player.get(GDTurntableMyTeam).stageExpireAt = this.periodEnd;
    }
  }
}

/** What past rankings have brought, until he claims it. */
export class RankPrizes {
  readonly rows: Row<'TreasureHunterRankReward'>[] = [];
}

function keepPrize(player: Player) {
  const { place, percent } = standingOf(player, EMRankType.TurntableBoss);
  const row = huntReward(player.server.config.TreasureHunterRankRewardConfigList, place + 1, percent);
  if (!row) return;
  const prizes = player.get(RankPrizes).rows;
  prizes.push(row);
  player.get(GDTurntableMyTeam).needAward = prizes.length;
}

export function stageOf(player: Player): GDTurntableMyTeamStage {
  const mine = player.get(GDTurntableMyTeam);
  mine.stage ??= new GDTurntableMyTeamStage();
  return mine.stage;
}

export function setScore(player: Player, score: number) {
  stageOf(player).score = score;
  player.get(GDRankPlayer).turntableBossScore = score;
}
