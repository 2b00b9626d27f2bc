import { addressOf, make, type Player, type Server } from '../../../../server';
import type { Timer } from '../../../../server/Clock';
import {
  EMGuildBattleAlarmType as Alarm,
  EvtGuildBattleEnterNotify,
  GDGuildBattleActivity,
  GDGuildBattleActivityGuild,
  GDGuildBattlePlayer,
  GDGuildBattleSelf,
  type GDGuildInfo,
  EMGuildBattlePlayerStatusType as Status,
} from '../../../generated/records';
import { Guilds } from '../Guilds';
import { GuildRaces } from '../raids/GuildRaces';
import { Battlefield } from './Battlefield';
import { playAlong } from './playAlong';

declare global {
  interface PlayerStart {
    /** He leads an old guild at this moment of a battle's cycle: `play({ guildBattle: 'battle' })`. */
    guildBattle?: Moment;
  }
  interface PlayerEvents {
    /** From now on he can't ask for the award of this battle. */
    battleAwardEnds: [field: Battlefield];
    /** From now on he can't ask for what joining battles has brought him this season. */
    joinRewardsEnd: [];
    /** He is about to fight in another season than before. */
    newBattleSeason: [];
  }
}

/** "holding": in the battle he holds a stronghold. */
export type Moment = 'signUp' | 'matched' | 'battle' | 'holding' | 'ended' | 'seasonEnd';

const MINUTE = 60_000;
/** From the beginning of the sign-up on. */
const PLAN = { signUpEnd: 3 * MINUTE, start: 4 * MINUTE, end: 13 * MINUTE, next: 15 * MINUTE };
const BATTLES = 4;
/** How long the award of a season can be taken once it is settled. */
const LAST_CALL = 2 * MINUTE;
const GUILDS = 4;
/** Members of each guild who play along. */
const COMPANIONS = 5;

/** Until those who lead, and whom nobody plays, sign their guilds up. */
const LEADERS_SIGN = 30_000;

/** How far into the cycle each moment lies. */
const MOMENTS: Record<Moment, number> = {
  signUp: 2000,
  matched: PLAN.signUpEnd + 1000,
  battle: PLAN.start + 15_000,
  holding: PLAN.start + 15_000,
  ended: PLAN.end + 1000,
  seasonEnd: PLAN.next,
};

/** The local server's calendar of battles: one after the other, four a season. */
export class GuildBattles {
  readonly activity: GDGuildBattleActivity;
  private readonly records = new Map<GDGuildInfo, GDGuildBattleActivityGuild>();
  readonly fields = new Map<string, Battlefield>();
  private timers: Timer[] = [];

  constructor(readonly server: Server) {
    this.activity = server.get(GDGuildBattleActivity);
    this.beginSeason(server.clock.now(), BATTLES);
  }

  /** Runs at its time, or never when that has passed. */
  private plan(time: number, run: () => void) {
    const { clock } = this.server;
    if (time > clock.now()) this.timers.push(clock.at(time, run));
  }

  private get closing() {
    return this.server.config.GuildBattleBaseConfig.guildBattleSeasonClosingTime * 1000;
  }

  private beginSeason(start: number, battles: number) {
    for (const timer of this.timers.splice(0)) this.server.clock.cancel(timer);
    this.activity.seasonStartAt = start;
    this.activity.seasonEndAt = start + battles * PLAN.next;
    this.beginCycle(start);
    this.plan(this.activity.seasonEndAt, () => this.settleSeason());
    // Who logs in after the settlement still finds its award.
    const next = this.activity.seasonEndAt + this.closing + LAST_CALL;
    this.plan(next, () => {
      for (const player of this.played) player.emit('joinRewardsEnd');
      this.beginSeason(next, BATTLES);
    });
  }

  private beginCycle(start: number) {
    const { end, next, signUpEnd, start: battle } = PLAN;
    Object.assign(this.activity, {
      signUpStartAt: start,
      signUpEndAt: start + signUpEnd,
      matchStartAt: start + signUpEnd,
      matchEndAt: start + battle,
      battleStartAt: start + battle,
      battleEndAt: start + end,
      battleStartPreAt: start + signUpEnd,
      rewardStartAt: start + end,
      rewardEndAt: start + next,
    });
    this.plan(start + LEADERS_SIGN, () => this.signUpOthers());
    this.plan(start + signUpEnd, () => this.match());
    this.plan(start + end, () => this.finish());
    this.plan(start + next, () => this.endAwards());
    if (start + next < this.activity.seasonEndAt) this.plan(start + next, () => this.beginCycle(start + next));
  }

  // ---- Guilds

  recordOf(guild: GDGuildInfo) {
    let record = this.records.get(guild);
    if (!record) {
      record = this.server.world.create(GDGuildBattleActivityGuild, { gradeScore: 280 });
      this.records.set(guild, record);
      guild.guildBattleActivityGlobal = addressOf(this.activity);
      guild.guildBattleActivityGuild = addressOf(record);
    }
    return record;
  }

  signUp(guild: GDGuildInfo) {
    this.recordOf(guild).battleStartAt = this.activity.battleStartAt;
  }

  private isPlayed(guild: GDGuildInfo) {
    return this.server
      .get(Guilds)
      .membersOf(guild)
      .some(({ account }) => account);
  }

  private signUpOthers() {
    for (const guild of this.records.keys()) {
      const leader = this.server.get(Guilds).leaderOf(guild);
      if (leader && !leader.account) this.signUp(guild);
    }
  }

  /** Each guild that somebody plays for gets a ground. */
  private match() {
    const last = new Set([...this.records.values()].map(({ preGroundId }) => preGroundId));
    for (const [groundId, field] of this.fields) {
      field.clearAway();
      if (!last.has(groundId)) this.fields.delete(groundId);
    }
    for (const [guild, record] of this.records) {
      const takesPart = this.isPlayed(guild) && record.battleStartAt === this.activity.battleStartAt;
      record.groundId = takesPart ? `${guild.id}_${record.battleStartAt}` : '';
    }
  }

  /** Made when somebody first looks at it, with three other guilds: nobody fights unseen. */
  private open(guild: GDGuildInfo) {
    const { battleEndAt, battleStartAt, seasonStartAt } = this.activity;
    const guilds = this.server.get(Guilds);
    const [member] = guilds.membersOf(guild).filter(({ account }) => account);
    const rivals = guilds.all.filter((other) => !this.recordOf(other).groundId && !this.isPlayed(other));
    const { groundId } = this.recordOf(guild);
    const parties = [guild, ...rivals.slice(0, GUILDS - 1)].map((one) => {
      guilds.gather(one, member);
      this.signUp(one);
      return { guild: one, record: this.recordOf(one) };
    });
    const field = new Battlefield(this.server, parties, { id: groundId, battleEndAt, battleStartAt, seasonStartAt });
    this.fields.set(groundId, field);
    this.gather(field);
    return field;
  }

  /** Some of each guild's other members take part. */
  private gather(field: Battlefield) {
    const { config } = this.server;
    for (const party of field.parties) {
      const members = this.server.get(Guilds).membersOf(party.guild);
      for (const player of members.filter(({ account }) => !account).slice(0, COMPANIONS)) field.enter(player, party);
    }
    playAlong(field);
    const warning = this.activity.battleEndAt - config.GuildBattleBaseConfig.guildBattleEndNotifyTime * 1000;
    this.plan(warning, () => {
      for (const party of field.parties) field.warn(party, Alarm.ActEnd, party.base.hallSlotId);
    });
  }

  private finish() {
    for (const field of this.fields.values()) field.finish();
  }

  private endAwards() {
    for (const field of this.fields.values()) for (const player of this.played) player.emit('battleAwardEnds', field);
  }

  private settleSeason() {
    for (const record of this.records.values()) {
      record.preGBGradeScore = record.gradeScore;
      record.seasonFinishScore = record.gradeScore = Math.floor(record.gradeScore / 2);
    }
  }

  // ---- Players

  private get played() {
    return this.server.players.filter(({ account }) => account);
  }

  /** Where his guild fights; undefined: nowhere now. */
  fieldOf(guild: GDGuildInfo) {
    const { groundId } = this.recordOf(guild);
    const { battleEndAt, battleStartAt } = this.activity;
    const now = this.server.clock.now();
    const isOn = groundId !== '' && battleStartAt <= now && now < battleEndAt;
    return this.fields.get(groundId) ?? (isOn ? this.open(guild) : undefined);
  }

  enter(player: Player, guild: GDGuildInfo, field: Battlefield) {
    const self = player.get(GDGuildBattleSelf);
    const { battleStartAt, seasonStartAt } = this.activity;
    const party = field.parties.find((one) => one.guild === guild)!;
    const isNew = self.battleStartAt !== battleStartAt;
    if (self.seasonStartAt !== seasonStartAt) {
      player.emit('newBattleSeason');
      Object.assign(self, { joinCount: 0, seasonStartAt });
      guild.memberGBJoinCount.delete(player.id);
    }
    if (isNew) {
      self.joinCount++;
      guild.memberGBJoinCount.set(player.id, (guild.memberGBJoinCount.get(player.id) ?? 0) + 1);
    }
    Object.assign(self, {
      groundId: field.ground.groundId,
      battleStartAt,
      battleGuildId: party.info.id,
      guildBattlePlayer: addressOf(player.get(GDGuildBattlePlayer)),
    });
    field.enter(player, party);
    const { groundId } = field.ground;
    player.notify(self, 'GuildBattleEnterNotify', make(EvtGuildBattleEnterNotify, { groundId }));
  }

  /** He gives up this battle. One that is over can't be given up. */
  exit(player: Player, field: Battlefield) {
    if (field.ground.isFinish || field.memberOf(player).status === Status.Exit) return;
    field.exit(player);
    player.get(GDGuildBattleSelf).exitBattleAt = this.activity.battleStartAt;
  }

  /** Who has no part in his guild any more has none in its battle. */
  leave(player: Player, guild: GDGuildInfo) {
    const field = this.fields.get(this.recordOf(guild).groundId);
    const party = field?.parties.find(({ players }) => players.has(player.id));
    if (!party) return;
    this.exit(player, field!);
    party.players.delete(player.id);
  }

  /** Goes to this moment of a cycle, in which the player's guild takes part. */
  goTo(player: Player, guild: GDGuildInfo, moment: Moment) {
    const time = MOMENTS[moment];
    const { guildBattleEntryGuildRaceLimitScore, quaterRewardBattleDemand } = this.server.config.GuildBattleBaseConfig;
    this.server.get(GuildRaces).racerOf(guild).line.totalScore = guildBattleEntryGuildRaceLimitScore;
    const now = this.server.clock.now();
    this.beginSeason(
      now - time - (moment === 'seasonEnd' ? this.closing + 1000 : 0),
      moment === 'seasonEnd' ? 1 : BATTLES,
    );
    if (moment === 'signUp') return;
    this.signUp(guild);
    this.match();
    if (moment === 'matched' || moment === 'battle') return;
    const field = this.open(guild);
    this.enter(player, guild, field);
    if (moment === 'holding') return field.takeStronghold(player);
    this.finish();
    if (time < PLAN.next) return;
    guild.memberGBJoinCount.set(player.id, quaterRewardBattleDemand);
    this.settleSeason();
  }
}
