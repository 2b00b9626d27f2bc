import { addressOf, type Player, refuse, type Server } from '../../../../server';
import type { Timer } from '../../../../server/Clock';
import {
  type GDGuildInfo,
  GDGuildMember,
  GDGuildPlayer,
  GDGuildTaskActivity,
  GDGuildTaskActivityFreeTask,
  GDGuildTaskActivityGroup,
  GDGuildTaskActivityGuild,
  GDGuildTaskActivityGuildBase,
  GDGuildTaskActivityInfo,
  GDGuildTaskActivityMember,
  GDGuildTaskActivityPlayer,
  GDGuildTaskActivityTask,
  GDUserInfo,
} from '../../../generated/records';
import { Guilds } from '../Guilds';

declare global {
  interface PlayerEvents {
    /** From now on he can't ask for the award of the last race of this guild, which he hasn't taken yet. */
    raceAwardEnds: [guild: GDGuildInfo];
  }
}

const MINUTE = 60_000;
const SIGN_UP = 3 * MINUTE;
const RACE = 10 * MINUTE;
const SETTLING = MINUTE;
const SLOTS = 12;
/** Until a place on the board has another task. */
const REFRESH = 10 * MINUTE;
const RIVALS = 7;
/** Between two things that others do in the race. */
const PACE = 5000;
/** How often a rival guild scores then: a guild whose members do their tasks can win. */
const RIVAL_SCORES = 0.08;
/** How often a fellow at work gives his task up, and one who finds none spends a ticket on the next. */
const DROPS = 0.08;
const HASTENS = 0.1;
/** Until somebody else who leads signs his guild up. */
const LEADER_SIGNS = 30_000;

export type RacePhase = 'signUp' | 'running' | 'settling';

/** What a guild has in the race. */
interface Racer {
  guild: GDGuildInfo;
  info: GDGuildTaskActivityInfo;
  board: GDGuildTaskActivityGuild;
  line: GDGuildTaskActivityGuildBase;
  group: GDGuildTaskActivityGroup;
}

/** The local server's race between guilds: one round after the other. */
export class GuildRaces {
  readonly schedule: GDGuildTaskActivity;
  private readonly racers = new Map<GDGuildInfo, Racer>();
  private timers: Timer[] = [];
  phase: RacePhase = 'signUp';
  /** The others are at it. */
  private isGoing = false;

  constructor(readonly server: Server) {
    this.schedule = server.get(GDGuildTaskActivity);
    this.openSignUp();
  }

  private wait(ms: number, run: () => void) {
    this.timers.push(this.server.clock.after(ms, run));
  }

  /** Moves on to the next phase at once. */
  next() {
    for (const timer of this.timers.splice(0)) this.server.clock.cancel(timer);
    if (this.phase === 'signUp') this.start();
    else if (this.phase === 'running') this.settle();
    else this.openSignUp();
  }

  private openSignUp() {
    const now = this.server.clock.now();
    this.phase = 'signUp';
    const startAt = now + SIGN_UP;
    Object.assign(this.schedule, {
      roundId: this.schedule.roundId + 1,
      signUpEndAt: startAt - 1000,
      startAt,
      endAt: startAt + RACE,
    });
    this.wait(SIGN_UP, () => this.next());
    this.wait(LEADER_SIGNS, () => this.othersSignUp());
  }

  /** Guilds that nobody who plays leads are there in every round. */
  private othersSignUp() {
    for (const racer of this.racers.values()) if (this.isLedByOthers(racer)) this.signUp(racer.guild);
  }

  private start() {
    const now = this.server.clock.now();
    // Also those that a player has joined since.
    this.othersSignUp();
    this.phase = 'running';
    Object.assign(this.schedule, { signUpEndAt: now, startAt: now, endAt: now + RACE });
    for (const racer of this.racers.values()) for (const player of this.membersOf(racer)) this.endAward(player, racer);
    for (const racer of this.racers.values()) this.clear(racer);
    for (const racer of this.racers.values()) if (this.hasSignedUp(racer)) this.join(racer);
    this.wait(RACE, () => this.next());
    this.goOn();
  }

  private settle() {
    const now = this.server.clock.now();
    this.phase = 'settling';
    this.schedule.endAt = now;
    for (const racer of this.racers.values()) {
      if (!racer.info.joined) continue;
      for (const player of this.membersOf(racer)) {
        player.get(GDGuildTaskActivityMember).currentTask = '';
        if (player.account) player.get(GDGuildPlayer).guildTaskActivityHasAward = true;
      }
    }
    this.wait(SETTLING, () => this.next());
  }

  private endAward(player: Player, { guild }: Racer) {
    if (player.get(GDGuildPlayer).guildTaskActivityHasAward) player.emit('raceAwardEnds', guild);
  }

  // ---- Guilds

  private isLedByOthers({ guild }: Racer) {
    const leader = this.server.get(Guilds).leaderOf(guild);
    return !!leader && !leader.account;
  }

  private membersOf({ guild }: Racer) {
    return this.server.get(Guilds).membersOf(guild);
  }

  private hasSignedUp({ info }: Racer) {
    return info.signUp && info.roundId === this.schedule.roundId;
  }

  racerOf(guild: GDGuildInfo): Racer {
    const known = this.racers.get(guild);
    if (known) return known;
    const { world } = this.server;
    const guildBaseInfo = guild.baseInfo;
    const line = world.create(GDGuildTaskActivityGuildBase, { guildBaseInfo });
    const group = world.create(GDGuildTaskActivityGroup);
    group.guilds.set(0, addressOf(line));
    const racer = {
      guild,
      info: world.create(GDGuildTaskActivityInfo),
      board: world.create(GDGuildTaskActivityGuild, { guildBaseInfo }),
      line,
      group,
    };
    this.racers.set(guild, racer);
    guild.guildTaskActivityGlobal = addressOf(this.schedule);
    guild.guildTaskActivityGuild = addressOf(racer.board);
    return racer;
  }

  /** Of the guild among its rivals, from 1: of equal scores, the older guild's comes first. */
  placeOf(guild: GDGuildInfo) {
    const { world } = this.server;
    const { group, line } = this.racerOf(guild);
    const numberOf = ({ guildBaseInfo }: GDGuildTaskActivityGuildBase) => world.at(guildBaseInfo)!.guildId;
    const lines = world.all(group.guilds.values());
    lines.sort((a, b) => b.totalScore - a.totalScore || numberOf(a) - numberOf(b));
    return 1 + lines.indexOf(line);
  }

  signUp(guild: GDGuildInfo) {
    if (this.phase !== 'signUp') refuse('RACE_CLOSED');
    this.enlist(this.racerOf(guild));
  }

  private enlist({ info }: Racer) {
    Object.assign(info, { roundId: this.schedule.roundId, signUp: true, joined: false });
  }

  /** Nothing is left of the last race. Who sits this one out has no rivals. */
  private clear(racer: Racer) {
    const { board, group, info, line } = racer;
    info.joined = false;
    line.totalScore = 0;
    group.guilds.clear();
    board.freeTasks.clear();
    board.members.clear();
    for (const player of this.membersOf(racer)) this.startOver(player);
  }

  /** It begins with a full board, against seven others. */
  private join(racer: Racer) {
    const { world } = this.server;
    const guilds = this.server.get(Guilds);
    racer.info.joined = true;
    const rivals = guilds.all.filter((guild) => guild !== racer.guild).slice(0, RIVALS);
    const lines = [racer.line, ...rivals.map((guild) => this.racerOf(guild).line)];
    racer.group.guilds = new Map(lines.map((line, index) => [index, addressOf(line)]));
    for (let index = 0; index < SLOTS; index++) {
      const slot = world.create(GDGuildTaskActivityFreeTask, { index, taskTemplateId: this.drawTask() });
      racer.board.freeTasks.set(index, addressOf(slot));
    }
    for (const player of this.membersOf(racer)) this.addMember(racer, player);
  }

  /** What a player needs of the race, in whichever phase he comes into his guild. */
  link(player: Player, guild: GDGuildInfo) {
    const racer = this.racerOf(guild);
    const me = player.get(GDGuildTaskActivityPlayer);
    me.info = addressOf(racer.info);
    me.group = addressOf(racer.group);
    me.member = addressOf(player.get(GDGuildTaskActivityMember));
    player.get(GDGuildPlayer).guildTaskActivity = addressOf(me);
    player.get(GDGuildTaskActivityMember).userInfo = addressOf(player.get(GDUserInfo));
    if (this.phase === 'running' && !racer.info.joined && this.isLedByOthers(racer)) {
      // It has been in the race all along; only nobody has looked.
      this.enlist(racer);
      this.join(racer);
    }
    if (racer.info.joined && !racer.board.members.has(player.id)) this.addMember(racer, player);
    if (this.phase === 'running' && !this.isGoing) this.goOn();
  }

  private addMember({ board }: Racer, player: Player) {
    const member = player.get(GDGuildTaskActivityMember);
    member.userInfo = addressOf(player.get(GDUserInfo));
    board.members.set(player.id, addressOf(member));
  }

  /** What he has done in the race stays with the guild, and he takes nothing of it to another but his award. */
  leave(player: Player, guild: GDGuildInfo) {
    const racer = this.racerOf(guild);
    racer.board.members.delete(player.id);
    this.endAward(player, racer);
    this.startOver(player);
  }

  private startOver(player: Player) {
    player.get(GDGuildPlayer).guildTaskActivityHasAward = false;
    Object.assign(player.get(GDGuildTaskActivityMember), {
      score: 0,
      buyTaskTimes: 0,
      completeTaskCount: 0,
      failureTaskCount: 0,
      currentTask: '',
    });
  }

  // ---- Tasks

  private drawTask() {
    return this.server.random.pick(this.server.config.GuildRaceTaskConfigList).id;
  }

  racerFor(player: Player) {
    const guild = this.server.get(Guilds).of(player) ?? refuse('RACE_CLOSED');
    const racer = this.racerOf(guild);
    const { guildRaceNewMemberLimitTime } = this.server.config.SettingConfig;
    const isOld = player.get(GDGuildMember).joinAt + guildRaceNewMemberLimitTime * 1000 <= this.server.clock.now();
    if (this.phase !== 'running' || !racer.info.joined || !isOld) refuse('RACE_CLOSED');
    return racer;
  }

  slotOf({ board }: Racer, index: number) {
    return this.server.world.at(board.freeTasks.get(index)) ?? refuse('RACE_CLOSED');
  }

  taskOf(player: Player) {
    return this.server.world.at(player.get(GDGuildTaskActivityMember).currentTask);
  }

  take(player: Player, index: number) {
    const { clock, config, world } = this.server;
    const member = player.get(GDGuildTaskActivityMember);
    const slot = this.slotOf(this.racerFor(player), index);
    if (this.taskOf(player)) refuse('RACE_HAS_TASK');
    if (slot.refreshEndAt > clock.now()) refuse('RACE_TASK_TAKEN');
    const used = member.completeTaskCount + member.failureTaskCount;
    if (used >= config.SettingConfig.guildRaceTaskLimit + member.buyTaskTimes) refuse('TIMES_USED_UP');
    const { id, targetValue1 } = config.getGuildRaceTaskConfigById(slot.taskTemplateId)!;
    member.currentTask = addressOf(
      world.create(GDGuildTaskActivityTask, { taskTemplateId: id, request: targetValue1 }),
    );
    slot.taskTemplateId = this.drawTask();
    slot.refreshEndAt = clock.now() + REFRESH;
  }

  /** The next task comes sooner, by what a ticket takes off. */
  private hasten(slot: GDGuildTaskActivityFreeTask) {
    slot.refreshEndAt -= 1000 * this.server.config.SettingConfig.timeTicketReduceTime;
  }

  commit(player: Player) {
    const racer = this.racerFor(player);
    const member = player.get(GDGuildTaskActivityMember);
    const task = this.taskOf(player) ?? refuse('RACE_CLOSED');
    if (task.progress < task.request) refuse('NOT_READY');
    const { score } = this.server.config.getGuildRaceTaskConfigById(task.taskTemplateId)!;
    member.currentTask = '';
    member.completeTaskCount++;
    member.score += score;
    racer.line.totalScore += score;
  }

  giveUp(player: Player) {
    this.racerFor(player);
    const member = player.get(GDGuildTaskActivityMember);
    if (!this.taskOf(player)) refuse('RACE_CLOSED');
    member.currentTask = '';
    member.failureTaskCount++;
  }

  // ---- The others

  /** Fellows take tasks, work at them and hand them in; rival guilds score. */
  private playAlong() {
    // Else nobody would see it, until somebody comes back.
    this.isGoing = this.server.players.some(({ isOnline }) => isOnline);
    if (!this.isGoing) return;
    for (const racer of this.racers.values()) this.playFor(racer);
    this.goOn();
  }

  private goOn() {
    this.isGoing = true;
    this.wait(PACE, () => this.playAlong());
  }

  private playFor(racer: Racer) {
    const { random } = this.server;
    const members = this.membersOf(racer);
    const fellows = members.filter(({ account }) => !account);
    if (racer.info.joined) {
      if (fellows.length > 0) this.act(racer, random.pick(fellows));
    } else if (fellows.length === members.length && random.chance(RIVAL_SCORES)) {
      racer.line.totalScore += 100 * random.int(1, 3);
    }
  }

  private act(racer: Racer, player: Player) {
    const task = this.taskOf(player);
    if (!task) return this.lookForTask(racer, player);
    if (this.server.random.chance(DROPS)) return this.giveUp(player);
    task.progress = Math.min(task.request, task.progress + Math.ceil(task.request / 3));
    if (task.progress >= task.request) this.commit(player);
  }

  private lookForTask(racer: Racer, player: Player) {
    const { clock, config, random } = this.server;
    const { completeTaskCount, failureTaskCount } = player.get(GDGuildTaskActivityMember);
    if (completeTaskCount + failureTaskCount >= config.SettingConfig.guildRaceTaskLimit) return;
    const slots = [...racer.board.freeTasks.keys()].map((index) => this.slotOf(racer, index));
    const free = slots.filter(({ refreshEndAt }) => refreshEndAt <= clock.now());
    // Some are left for the player.
    if (free.length > 4) this.take(player, random.pick(free).index);
    else if (random.chance(HASTENS)) this.hasten(random.pick(slots.filter((slot) => !free.includes(slot))));
  }
}
