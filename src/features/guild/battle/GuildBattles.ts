import { addressOf, make, type Player, type Server } from '../../../../server';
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
const GUILDS = 4;
/** Members of each guild who play along. */
const COMPANIONS = 5;

/** How far into the cycle each moment lies. */
const MOMENTS: Record<Exclude<Moment, 'seasonEnd'>, number> = {
  signUp: 0,
  matched: PLAN.signUpEnd + 1000,
  battle: PLAN.start + 15_000,
  ended: PLAN.end + 1000,
};

/** The local server's calendar of battles: one after the other, four a season. */
export class GuildBattles {
  readonly activity: GDGuildBattleActivity;
  private readonly records = new Map<GDGuildInfo, GDGuildBattleActivityGuild>();
  readonly fields = new Map<string, Battlefield>();
  private battle = 0;

  constructor(readonly server: Server) {
    this.activity = server.get(GDGuildBattleActivity);
    this.beginSeason();
  }

  private beginSeason() {
    const { clock } = this.server;
    const { guildBattleSeasonClosingTime } = this.server.config.GuildBattleBaseConfig;
    this.battle = 0;
    this.activity.seasonStartAt = clock.now();
    this.activity.seasonEndAt = clock.now() + BATTLES * PLAN.next;
    this.beginCycle();
    clock.at(this.activity.seasonEndAt, () => this.settleSeason());
    // Who logs in then still finds the award of the season that has ended.
    clock.at(this.activity.seasonEndAt + guildBattleSeasonClosingTime * 1000 + 2 * MINUTE, () => this.beginSeason());
  }

  private beginCycle() {
    const { clock } = this.server;
    const start = clock.now();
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
    clock.at(start + signUpEnd, () => this.match());
    clock.at(start + end, () => this.finish());
    this.battle++;
    if (this.battle < BATTLES) clock.at(start + next, () => this.beginCycle());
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
      this.server.clock.at(battleStartAt, () => this.begin(field));
    }
  }

  /** Some of each guild's other members take part. */
  private begin(field: Battlefield) {
    const { clock, config } = this.server;
    for (const party of field.parties) {
      const members = this.server.get(Guilds).membersOf(party.guild);
      for (const player of members.filter(({ account }) => !account).slice(0, COMPANIONS)) field.enter(player, party);
    }
    playAlong(field);
    const warning = this.activity.battleEndAt - config.GuildBattleBaseConfig.guildBattleEndNotifyTime * 1000;
    clock.at(warning, () => {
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

  /** Puts a new player's guild where a test wants it. */
  goTo(player: Player, guild: GDGuildInfo, moment: Moment) {
    const { clock } = this.server;
    if (moment !== 'signUp') this.signUp(guild);
    if (moment === 'seasonEnd') {
      clock.advance(MOMENTS.battle);
      this.enter(player, guild, this.fieldOf(guild)!);
      guild.memberGBJoinCount.set(player.id, this.server.config.GuildBattleBaseConfig.quaterRewardBattleDemand);
      const { guildBattleSeasonClosingTime } = this.server.config.GuildBattleBaseConfig;
      clock.advance(this.activity.seasonEndAt + guildBattleSeasonClosingTime * 1000 + 1000 - clock.now());
      return;
    }
    clock.advance(MOMENTS[moment]);
  }
}
