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
}

export type Moment = 'signUp' | 'matched' | 'battle' | 'ended' | 'seasonEnd';

const MINUTE = 60_000;
/** From the beginning of the sign-up on. */
const PLAN = { signUpEnd: 3 * MINUTE, start: 4 * MINUTE, end: 13 * MINUTE, next: 15 * MINUTE };
const BATTLES = 4;
/** How long the award of a season can be taken once it is settled. */
const LAST_CALL = 2 * MINUTE;
const GUILDS = 4;
/** Members of each guild who play along. */
const COMPANIONS = 5;

/** How far into the cycle each moment lies. */
const MOMENTS: Record<Moment, number> = {
  signUp: 2000,
  matched: PLAN.signUpEnd + 1000,
  battle: PLAN.start + 15_000,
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
    this.plan(next, () => this.beginSeason(next, BATTLES));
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
    this.plan(start + signUpEnd, () => this.match());
    this.plan(start + battle, () => this.begin());
    this.plan(start + end, () => this.finish());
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

  /** Each guild that somebody plays for meets three others. */
  private match() {
    const guilds = this.server.get(Guilds);
    const { battleEndAt, battleStartAt, seasonStartAt } = this.activity;
    for (const record of this.records.values()) record.groundId = '';
    const signedUp = guilds.all.filter((guild) => this.recordOf(guild).battleStartAt === battleStartAt);
    for (const guild of signedUp) {
      const member = guilds.membersOf(guild).find(({ account }) => account);
      if (!member || this.recordOf(guild).groundId) continue;
      const rivals = guilds.all
        .filter((other) => other !== guild && !guilds.membersOf(other).some(({ account }) => account))
        .slice(0, GUILDS - 1);
      const parties = [guild, ...rivals].map((one) => {
        guilds.gather(one, member);
        this.signUp(one);
        return { guild: one, record: this.recordOf(one) };
      });
      const field = new Battlefield(this.server, parties, { battleEndAt, battleStartAt, seasonStartAt });
      this.fields.set(field.ground.groundId, field);
    }
  }

  private begin() {
    for (const field of this.fields.values()) if (!field.hasBegun) this.gather(field);
  }

  /** Some of each guild's other members take part. */
  private gather(field: Battlefield) {
    field.hasBegun = true;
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

  private settleSeason() {
    for (const record of this.records.values()) {
      record.preGBGradeScore = record.gradeScore;
      record.seasonFinishScore = record.gradeScore = Math.floor(record.gradeScore / 2);
    }
  }

  // ---- Players

  fieldOf(guild: GDGuildInfo) {
    return this.fields.get(this.recordOf(guild).groundId);
  }

  /** His part in battles and seasons, brought up to date when a new season has begun. */
  selfOf(player: Player) {
    return player.get(GDGuildBattleSelf);
  }

  enter(player: Player, guild: GDGuildInfo, field: Battlefield) {
    const self = this.selfOf(player);
    const { battleStartAt, seasonStartAt } = this.activity;
    const party = field.parties.find((one) => one.guild === guild)!;
    const isNew = self.battleStartAt !== battleStartAt;
    if (self.seasonStartAt !== seasonStartAt) {
      // Never 0 again, by which the client knows that he has ever fought.
      Object.assign(self, { joinCount: 0, lastGotSeasonAwardAt: self.seasonStartAt || 1, seasonStartAt });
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

  /** He gives up this battle. */
  exit(player: Player, field: Battlefield) {
    if (field.memberOf(player).status === Status.Exit) return;
    field.exit(player);
    this.selfOf(player).exitBattleAt = this.activity.battleStartAt;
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
    if (time < PLAN.start) return;
    this.begin();
    if (time < PLAN.end) return;
    this.enter(player, guild, this.fieldOf(guild)!);
    this.finish();
    if (time < PLAN.next) return;
    guild.memberGBJoinCount.set(player.id, quaterRewardBattleDemand);
    this.settleSeason();
  }
}
