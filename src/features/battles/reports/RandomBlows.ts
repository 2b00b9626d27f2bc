import type { Random } from '../../../../server/Random';
import { EMBattleActionType as Act, EMBattleTeamSide, type GDBattleAction } from '../../../generated/records';
import { beginReport, type Side } from './beginReport';
import { FirstKindWriter } from './FirstKindWriter';

const { Left, Right } = EMBattleTeamSide;
const STEPS = 25;
const EFFECTS = [Act.ReduceEffect, Act.Behead, Act.MythicHourglass, Act.MythicScarecrow, Act.MythicViciousContract];

/** A fight of the first kind as luck will have it. Nobody dies in it, so that each step is to be seen. */
export class RandomBlows extends FirstKindWriter {
  constructor(
    private readonly random: Random,
    private readonly sides: readonly [Side, Side],
  ) {
    super(beginReport(...sides, random.pick([Left, Right])));
    for (let step = 0; step < STEPS; step++) this.writeStep();
  }

  private writeStep() {
    const { random } = this;
    const [friends, foes] = random.chance(0.5) ? this.sides : [...this.sides].reverse();
    const [source, target] = [random.pick(friends), random.pick(foes)];
    if (random.chance(0.1)) {
      this.add(Act.Stunned, source, target);
      return;
    }
    const flag = random.pick<keyof GDBattleAction>(['isStun', 'isCrit', 'isCombo', 'isBack', 'isDodge']);
    const damage = flag === 'isDodge' ? 0 : this.take(target, 0.05);
    const isAttack = random.chance(0.8);
    const suck = isAttack && random.chance(0.3) ? this.give(source, 0.04) : 0;
    const effectHp = random.chance(0.3) ? this.give(source, 0.03) : 0;
    const type = isAttack ? Act.Attack : random.pick(EFFECTS);
    this.add(type, source, target, { damage, suck, effectHp, [flag]: isAttack });
  }
}
