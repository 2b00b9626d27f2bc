import type { Random } from '../../../../server/Random';
import { EMBattleTeamSide, type GDBattleCharacter } from '../../../generated/records';
import { BattleBuff, BattleEffect } from '../battles.data';
import { beginReport, type Side } from './beginReport';
import { SecondKindWriter } from './SecondKindWriter';

const { Left, Right } = EMBattleTeamSide;
const ROUNDS = 4;
const BUFFS = [BattleBuff.Stun, BattleBuff.Burn, BattleBuff.Power, BattleBuff.Guard];

/** A fight of the second kind as luck will have it: all that servers may send, in every order that makes sense. */
export class RandomScript {
  /** Who is to be seen striking whom; of several, one is enough. */
  readonly blows: { source: string; targets: string[] }[] = [];
  private readonly writer: SecondKindWriter;
  private readonly buffs = new Map<string, { kind: BattleBuff; holder: GDBattleCharacter; rounds: number }>();
  private attached = 0;

  constructor(
    private readonly random: Random,
    private readonly sides: readonly [Side, Side],
  ) {
    this.writer = new SecondKindWriter(beginReport(...sides, random.pick([Left, Right])));
    for (let round = 1; round <= ROUNDS; round++) this.writeRound(round);
    this.writeEnd();
  }

  get report() {
    return this.writer.report;
  }

  /** Hit points that a fighter is left with. */
  hp(fighter: GDBattleCharacter) {
    return this.writer.hp(fighter);
  }

  private living(side: Side) {
    return side.filter((fighter) => this.hp(fighter) > 0);
  }

  private writeRound(round: number) {
    const { writer, buffs, random } = this;
    writer.round(round);
    for (const [id, buff] of [...buffs]) {
      if (buff.kind === BattleBuff.Burn) this.bite(id);
      buff.rounds -= 1;
      if (buff.rounds === 0) this.detach(id);
    }
    for (const fighter of this.some(this.sides.flat())) {
      // Whoever was killed or spared meanwhile.
      if (this.hp(fighter) > 0) this.writeTurn(fighter);
      else if (random.chance(0.3)) {
        writer.revive(fighter);
        writer.heal(fighter, 0.5);
      }
    }
  }

  private writeTurn(fighter: GDBattleCharacter) {
    const { random, writer, buffs } = this;
    const [friends, foes] = this.sides[0].includes(fighter) ? this.sides : [...this.sides].reverse();
    const enemies = this.living(foes);
    writer.skill(fighter);
    for (const [id, { holder }] of buffs) if (holder === fighter && random.chance(0.5)) writer.trigger(id);
    if (random.chance(0.2)) this.attach(random.pick(this.living(friends)));
    if (random.chance(0.2)) writer.heal(random.pick(this.living(friends)), 0.1);
    if (random.chance(0.2)) writer.effect(BattleEffect.Slash, enemies);
    if (enemies.length > 0 && random.chance(0.8)) this.strike(fighter, this.some(enemies));
    else writer.heal(fighter, 0.1);
    if (random.chance(0.3)) this.attach(random.pick(this.living(this.sides.flat())));
    for (const [id, { kind }] of [...buffs]) {
      if (kind === BattleBuff.Burn && random.chance(0.2)) this.bite(id);
      else if (random.chance(0.1)) this.detach(id);
    }
  }

  private strike(fighter: GDBattleCharacter, targets: Side) {
    const { random, writer } = this;
    if (random.chance(0.15)) writer.effect(BattleEffect.Thunder, targets);
    else this.blows.push({ source: fighter.id, targets: targets.map(({ id }) => id) });
    for (const target of targets) {
      if (random.chance(0.2)) writer.dodge(target);
      for (let hits = random.int(1, 2); hits > 0; hits--) {
        writer.hit(target, 0.1, random.pick(['plain', 'crit', 'violence']));
      }
      if (random.chance(0.3)) writer.heal(fighter, 0.05);
    }
    if (random.chance(0.15)) this.kill(this.some(targets));
  }

  private kill(fighters: Side) {
    this.writer.kill(fighters);
    for (const [id, { holder }] of [...this.buffs]) if (fighters.includes(holder)) this.detach(id);
  }

  private writeEnd() {
    const { writer, sides } = this;
    const [winners, losers] = writer.report.winner === Left ? sides : [...sides].reverse();
    if (this.living(winners).length === 0) {
      writer.revive(winners[0]);
      writer.heal(winners[0], 0.5);
    }
    const [last] = this.living(winners);
    const rest = this.living(losers);
    writer.skill(last);
    if (rest.length > 0) {
      this.blows.push({ source: last.id, targets: rest.map(({ id }) => id) });
      this.kill(rest);
    }
  }

  // ---- Buffs

  private attach(holder: GDBattleCharacter) {
    const { random, writer, buffs } = this;
    const id = `buff${++this.attached}`;
    const kind = random.pick(BUFFS);
    const rounds = random.int(0, 2);
    buffs.set(id, { kind, holder, rounds });
    writer.attach(id, kind, holder, rounds);
  }

  /** Takes effect on its holder, and hurts him. */
  private bite(id: string) {
    this.writer.trigger(id);
    this.writer.hit(this.buffs.get(id)!.holder, 0.03);
  }

  private detach(id: string) {
    this.buffs.delete(id);
    this.writer.detach(id);
  }

  /** One or more of them, in any order. */
  private some<T>(list: readonly T[]): T[] {
    const rest = [...list];
    const { random } = this;
    return Array.from({ length: random.int(1, list.length) }, () => rest.splice(random.int(0, rest.length - 1), 1)[0]);
  }
}
