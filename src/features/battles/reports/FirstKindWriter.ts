import { make } from '../../../../server/rules';
import { EMBattleActionType as Act, GDBattleAction, type GDBattleCharacter } from '../../../generated/records';
import { ReportWriter } from './ReportWriter';

/** Writes steps that say who strikes whom. */
export class FirstKindWriter extends ReportWriter {
  attack(source: GDBattleCharacter, target: GDBattleCharacter, part: number, more: Partial<GDBattleAction> = {}) {
    this.add(Act.Attack, source, target, { damage: part && this.take(target, part), ...more });
  }

  add(type: Act, source: GDBattleCharacter, target: GDBattleCharacter, more: Partial<GDBattleAction> = {}) {
    const { actions } = this.report;
    const index = actions.size;
    actions.set(index, make(GDBattleAction, { index, type, source: source.id, target: target.id, ...more }));
  }
}
