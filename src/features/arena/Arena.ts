import { addressOf, type Player, refuse } from '../../../server';
import {
  EMBattleRankAwardType,
  EMBattleTeamSide,
  GDFinalProperties,
  GDPlayerBaseInfo,
  GDRobbedLog,
  GDUserInfo,
  type RespAttackPlayer,
} from '../../generated/records';
import type { EMValueItemId } from '../../items/enums';
import { give, type Items, pay } from '../../items/items.server';
import { playerSide } from '../battles/battles.server';
import { fightGold } from '../battles/fightGold';
import { makeReport } from '../battles/reports/makeReport';
import { battleTargetOf } from './battleTarget.server';

const { Daily, Weekly } = EMBattleRankAwardType;
const MINUTE = 60_000;
/** How long a round takes, and its settling after that. */
const ROUND = { [Daily]: 10 * MINUTE, [Weekly]: 60 * MINUTE };
const SETTLING = 20_000;
/** How long nobody can attack a player who was beaten. */
const PROTECTION = 2 * MINUTE;
/** Pause between two lists of opponents. */
const REFRESH_PAUSE = 30_000;
const OPPONENTS = 7;
/** Of those whose score is closest. */
const CHOICE = 15;
/** Until others attack a player who has seen his first opponents, and between their attacks. */
const FIRST_RAID = 20_000;
const NEXT_RAID = 3 * MINUTE;
/** The part of these attacks that comes while he is away: a day costs him what a few victories bring back. */
const RAIDS_WHILE_AWAY = 1 / 60;
const LONGEST_LOG = 30;
/** By so much each level more makes a victory clearer. */
const EDGE_PER_LEVEL = 0.08;

/** When rounds end and new opponents can be had, in the entity that the client reads. */
interface Standing {
  dailyBattleRoundEndAt: number;
  weeklyBattleRoundEndAt: number;
  nextCanRefreshBattleTargetAt: number;
}

/** Attacks of others on a player who knows this arena. */
class Raids {
  readonly begun = new Set<Arena>();
}

/** What the last settled places of each arena have brought, until he claims it. */
class Prizes {
  readonly waiting = new Map<Arena, Map<EMBattleRankAwardType, Items>>();
}

/** The local server's rules of the two arenas, as far as they are the same. */
export abstract class Arena {
  protected abstract readonly ticket: EMValueItemId;

  abstract standingOf(player: Player): Standing;
  abstract scoreOf(player: Player): number;
  protected abstract setScore(player: Player, score: number): void;
  abstract protectionOf(player: Player): number;
  abstract protect(player: Player, until: number): void;
  protected abstract logOf(player: Player): Map<number, string>;
  protected abstract targetsOf(player: Player): Map<number, string>;
  /** Whom he may meet. */
  protected abstract crowd(player: Player): Player[];
  protected abstract setAward(player: Player, type: EMBattleRankAwardType, waits: boolean): void;
  abstract hasAward(player: Player, type: EMBattleRankAwardType): boolean;
  /** What his present place brings. */
  protected abstract awardOf(player: Player, type: EMBattleRankAwardType): Items;
  /** From when on nobody fights or is ranked. */
  protected abstract closesAt(player: Player): number;

  // ---- Opponents

  /** The first ones are free and come at once. */
  findOpponents(player: Player, price: Items = []) {
    const { clock, random } = player.server;
    const standing = this.standingOf(player);
    const targets = this.targetsOf(player);
    if (targets.size > 0) {
      if (standing.nextCanRefreshBattleTargetAt > clock.now()) refuse('TOO_OFTEN');
      pay(player, price);
      standing.nextCanRefreshBattleTargetAt = clock.now() + REFRESH_PAUSE;
    }
    const free = this.crowd(player).filter((other) => this.protectionOf(other) <= clock.now());
    const found = random.sample(this.nearest(player, free), OPPONENTS);
    // Somebody new to the arena finds an easy fight at the top.
    if (targets.size === 0) found.sort((a, b) => levelOf(a) - levelOf(b));
    fill(targets, found.map(showTarget));
    this.beginRaids(player);
  }

  private nearest(player: Player, others: Player[]) {
    const distance = (other: Player) => Math.abs(this.scoreOf(other) - this.scoreOf(player));
    return others.sort((a, b) => distance(a) - distance(b)).slice(0, CHOICE);
  }

  // ---- Fights

  attack(player: Player, playerId: string, response: RespAttackPlayer) {
    const targets = this.targetsOf(player);
    const enemy = player.server.playerOf(playerId) ?? refuse('PLAYER_NOT_EXISTS');
    const address = showTarget(enemy);
    if (![...targets.values()].includes(address)) refuse('UNKNOWN_ENTITY');
    if (!this.fight(player, enemy, response, false)) return;
    fill(
      targets,
      [...targets.values()].filter((target) => target !== address),
    );
  }

  /** Strikes back at whom the log names, once. */
  takeRevenge(player: Player, logId: string, response: RespAttackPlayer) {
    const { players, world } = player.server;
    const entry = world.find(GDRobbedLog, logId);
    if (!entry || ![...this.logOf(player).values()].includes(addressOf(entry))) refuse('UNKNOWN_ENTITY');
    if (!entry.result || entry.isRevenge || entry.revenged) refuse('ALREADY_REVENGED');
    const enemy = players.find((other) => addressOf(other.get(GDUserInfo)) === entry.userInfo)!;
    this.fight(player, enemy, response, true);
    entry.revenged = true;
  }

  private fight(player: Player, enemy: Player, response: RespAttackPlayer, isRevenge: boolean) {
    const { clock, random } = player.server;
    if (this.isSettling(player)) refuse('ARENA_SETTLING');
    if (this.protectionOf(enemy) > clock.now()) refuse('PLAYER_PROTECTED');
    pay(player, [[this.ticket, 1]]);
    this.protect(player, 0);
    const isWon = random.chance(chanceAgainst(player, enemy));
    const winner = isWon ? EMBattleTeamSide.Left : EMBattleTeamSide.Right;
    // Who wins against somebody stronger barely does.
    const edge = 1 + (isWon ? 1 : -1) * (levelOf(player) - levelOf(enemy)) * EDGE_PER_LEVEL;
    response.report = makeReport(2, playerSide(player), playerSide(enemy), winner, edge);
    Object.assign(response, this.settle(player, enemy, isWon, isRevenge));
    player.emit('fight', isWon);
    return isWon;
  }

  /** What a fight brings both sides, whoever began it: score, gold, an entry of the log, protection for the beaten. */
  settle(attacker: Player, defender: Player, isWon: boolean, isRevenge = false) {
    const { clock, config, world } = attacker.server;
    const gap = (this.scoreOf(defender) - this.scoreOf(attacker)) / 40;
    const stake = isWon ? Math.round(15 + Math.min(Math.max(gap, -10), 15)) : -8;
    const gotBattleScore = this.addScore(attacker, stake);
    const enemyGotBattleScore = this.addScore(defender, -Math.round(stake / 2));
    const entry = world.create(GDRobbedLog, {
      createdAt: clock.now(),
      userInfo: addressOf(attacker.get(GDUserInfo)),
      score: enemyGotBattleScore,
      result: isWon,
      isRevenge,
    });
    const log = this.logOf(defender);
    fill(log, [...log.values(), addressOf(entry)].slice(-LONGEST_LOG));
    if (isWon) this.protect(defender, clock.now() + PROTECTION);
    for (const player of [attacker, defender]) battleTargetOf(player);

    const { properties } = attacker.get(GDFinalProperties);
    const gold = fightGold(config.SettingConfig, this.scoreOf(attacker) - gotBattleScore, properties);
    return {
      awards: isWon ? give(attacker, this.prize(gold)) : new Map(),
      gotBattleScore,
      enemyGotBattleScore,
      battleScore: this.scoreOf(attacker),
      enemyBattleScore: this.scoreOf(defender),
    };
  }

  /** What the winner gets. */
  protected abstract prize(gold: number): Items;

  /** What it has really changed: nobody falls below 0. */
  private addScore(player: Player, change: number) {
    const before = this.scoreOf(player);
    this.setScore(player, Math.max(0, before + change));
    return this.scoreOf(player) - before;
  }

  // ---- Others attack him too

  private beginRaids(player: Player) {
    const { begun } = player.get(Raids);
    if (begun.has(this)) return;
    begun.add(this);
    const { clock, random } = player.server;
    const raid = () => {
      if (player.isOnline || random.chance(RAIDS_WHILE_AWAY)) this.raid(player);
      clock.after(NEXT_RAID, raid);
    };
    clock.after(FIRST_RAID, raid);
  }

  /** Somebody attacks the player, sometimes in vain; unless he is protected. */
  raid(player: Player, isWon = player.server.random.chance(0.7)) {
    const { clock, random } = player.server;
    if (this.protectionOf(player) > clock.now() || this.isSettling(player) || !this.isOpen(player)) return;
    this.settle(random.pick(this.nearest(player, this.crowd(player))), player, isWon);
  }

  // ---- Rounds

  isSettling(player: Player) {
    const { dailyBattleRoundEndAt, weeklyBattleRoundEndAt } = this.standingOf(player);
    const now = player.server.clock.now();
    return [dailyBattleRoundEndAt, weeklyBattleRoundEndAt].some((end) => end !== 0 && end <= now);
  }

  private isOpen(player: Player) {
    return player.server.clock.now() < this.closesAt(player);
  }

  /** Goes on with the rounds that he begins in, or with new ones. */
  beginRounds(player: Player) {
    for (const type of [Daily, Weekly]) this.nameRound(player, type, this.standingOf(player)[END_AT[type]]);
  }

  private nameRound(player: Player, type: EMBattleRankAwardType, given = 0) {
    const { clock } = player.server;
    const end = Math.min(given || clock.now() + ROUND[type], this.closesAt(player));
    this.standingOf(player)[END_AT[type]] = end;
    clock.at(end + SETTLING, () => {
      this.settlePlace(player, type);
      if (this.isOpen(player)) this.nameRound(player, type);
      else this.standingOf(player)[END_AT[type]] = 0;
    });
  }

  /** What happens until he claims his award doesn't change it. */
  private settlePlace(player: Player, type: EMBattleRankAwardType) {
    if (this.hasAward(player, type)) return;
    const { waiting } = player.get(Prizes);
    waiting.set(this, new Map(waiting.get(this)).set(type, this.awardOf(player, type)));
    this.setAward(player, type, true);
  }

  /** Gives him what waits for him; whoever begins with an award gets that of his present place. */
  claim(player: Player, type: EMBattleRankAwardType) {
    if (!this.hasAward(player, type)) refuse('ALREADY_RECEIVED');
    this.setAward(player, type, false);
    return give(player, player.get(Prizes).waiting.get(this)?.get(type) ?? this.awardOf(player, type));
  }
}

const END_AT = { [Daily]: 'dailyBattleRoundEndAt', [Weekly]: 'weeklyBattleRoundEndAt' } as const;

const showTarget = (player: Player) => addressOf(battleTargetOf(player));

/** Numbers the entries from 0. */
function fill(map: Map<number, string>, entries: readonly string[]) {
  map.clear();
  for (const [place, entry] of entries.entries()) map.set(place, entry);
}

const levelOf = (player: Player) => player.get(GDPlayerBaseInfo).level;

/** Levels count: who is six ahead wins, as everybody expects. Nobody is without hope against those above him. */
function chanceAgainst(player: Player, enemy: Player) {
  const ahead = levelOf(player) - levelOf(enemy);
  return Math.min(Math.max(0.6 + ahead / 15, 0.1), 1);
}
