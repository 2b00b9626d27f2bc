import { addressOf, type Player, type Server } from '../../../server';
import {
  GDHunter,
  GDHunterGroup,
  GDHunterGroupMember,
  GDHunterLog,
  GDPlayer,
  GDPlayerHunter,
  GDUserInfo,
} from '../../generated/records';

/** Scores are settled in whole steps: within one, clients count ahead by themselves. */
const STEP = 5000;
/** Points a step: from the start, and more for each stage cleared. */
const SPEED = 10;
/** Of the fellow who is quicker than the player at first, and of the others. */
const FELLOWS = [30, 8, 6, 4];
const FELLOW_GAIN = 7;
/** In a step, a fellow clears a stage or turns over a card this likely. */
const CHANCE = { stage: 0.16, card: 0.06 };
/** The score tells nothing new of stages after so many entries. */
const LONGEST_LOG = 50;

/** How the local server lets a player and four others hunt together. */
export class Hunt {
  readonly hunter: GDHunter;
  readonly group: GDHunterGroup;
  readonly me: GDHunterGroupMember;
  boxes = 0;
  private readonly members: GDHunterGroupMember[] = [];
  private readonly fellows: Player[];
  /** How many have reached each target. */
  private readonly reached = new Map<GDHunterGroupMember, number>();

  constructor(
    private readonly player: Player,
    fellows: readonly Player[],
    /** What the player's attributes have become. */
    readonly converted: ReadonlyMap<number, number>,
    endAt: number,
  ) {
    const { clock, world } = player.server;
    const now = clock.now();
    const { level } = player.get(GDPlayerHunter);
    this.fellows = [...fellows];
    this.group = world.create(GDHunterGroup, { level, createdAt: now, endAt });
    this.hunter = world.create(GDHunter, { nextAttackAt: now, scoreSpeed: SPEED });
    this.me = this.add(player, SPEED);
    this.letOneJoin();
    this.sumUp();
    clock.after(STEP, () => this.step());
  }

  private get server(): Server {
    return this.player.server;
  }

  private add(player: Player, scoreSpeed: number) {
    const member = this.server.world.create(GDHunterGroupMember, {
      playerId: player.get(GDPlayer).id,
      userInfo: addressOf(player.get(GDUserInfo)),
      level: player.get(GDPlayerHunter).level,
      lastUpdateScoreAt: this.server.clock.now(),
      scoreSpeed,
      stage: 1,
    });
    this.members.push(member);
    this.group.members.set(member.playerId, addressOf(member));
    return member;
  }

  private letOneJoin() {
    const fellow = this.fellows.shift();
    if (fellow) this.add(fellow, FELLOWS[this.members.length - 1] ?? SPEED);
  }

  // ---- What goes on by itself

  private step() {
    const { clock, random, config } = this.server;
    this.settle();
    if (clock.now() >= this.group.endAt) return;
    this.letOneJoin();
    for (const member of this.members) {
      if (member === this.me) continue;
      if (random.chance(CHANCE.stage)) this.reachStage(member, member.stage + 1, member.scoreSpeed + FELLOW_GAIN);
      if (random.chance(CHANCE.card)) this.addCard(member, random.pick(config.HuntCardConfigList).id);
    }
    clock.after(Math.min(STEP, this.group.endAt - clock.now()), () => this.step());
  }

  /** Brings the scores up to now, or to the end of the hunt, and tells who has reached which target. */
  settle() {
    const now = Math.min(this.server.clock.now(), this.group.endAt);
    for (const member of this.members) {
      const steps = Math.max(0, Math.floor((now - member.lastUpdateScoreAt) / STEP));
      member.score += steps * member.scoreSpeed;
      member.lastUpdateScoreAt += steps * STEP;
    }
    for (const member of [...this.members].sort((a, b) => b.score - a.score)) this.rank(member);
    const { score, scoreSpeed, lastUpdateScoreAt } = this.me;
    Object.assign(this.hunter, { score, scoreSpeed, lastUpdateScoreAt });
  }

  /** Targets are reached in their order. */
  private rank(member: GDHunterGroupMember) {
    const { config } = this.server;
    const { taskCount } = config.getHuntLevelConfigById(this.group.level)!;
    const targets = config.HuntTaskConfigList.slice(0, taskCount);
    let done = this.reached.get(member) ?? 0;
    for (; done < targets.length && member.score >= targets[done].teamTaskValue; done++) {
      const place = 1 + [...this.reached].filter(([other, count]) => other !== member && count > done).length;
      if (member === this.me) this.hunter.targetsRank.set(targets[done].id, place);
      if (place === 1) member.targetTop1++;
      else if (place === 2) member.targetTop2++;
      else if (place === 3) member.targetTop3++;
    }
    this.reached.set(member, done);
  }

  // ---- What the hunters do

  /** The player has cleared so many stages. */
  setProgress(progress: number) {
    this.hunter.progress = progress;
    this.reachStage(this.me, progress + 1, SPEED * (1 + progress));
    this.settle();
  }

  private reachStage(member: GDHunterGroupMember, stage: number, scoreSpeed: number) {
    const { clock, world } = this.server;
    Object.assign(member, { stage, scoreSpeed });
    const { playerId } = member;
    const log = world.create(GDHunterLog, { createdAt: clock.now(), playerId, stage });
    this.group.logs.set(log.id, addressOf(log));
    const [oldest] = this.group.logs.keys();
    if (this.group.logs.size > LONGEST_LOG) this.group.logs.delete(oldest);
  }

  addCard(member: GDHunterGroupMember, cardId: number) {
    const { cards, teamCards } = this.hunter;
    const counted = [this.group.groupCards, teamCards, ...(member === this.me ? [cards] : [])];
    for (const counts of counted) counts.set(cardId, (counts.get(cardId) ?? 0) + 1);
    member.openCardCount++;
    this.sumUp();
  }

  /** The hunter's attributes: his own, his pieces', and those of the cards. */
  sumUp() {
    const { config, world } = this.server;
    const { cards, equips, teamCards } = this.hunter;
    const total = new Map(this.converted);
    const add = (type: number, value: number) => total.set(type, (total.get(type) ?? 0) + value);
    for (const { properties } of world.all(equips.values())) {
      for (const { type, value } of properties.values()) add(type, value);
    }
    for (const { id, attribute, selfValue, teamValue } of config.HuntCardConfigList) {
      const value = (cards.get(id) ?? 0) * selfValue + (teamCards.get(id) ?? 0) * teamValue;
      if (value) add(attribute, value);
    }
    this.hunter.totalAttributes = total;
  }
}
