/*
 * Turns each event of a fight into one or more steps in the report's `actions2`, in the order of
 * the calls. Every other method ends in `add`, which numbers the step. Damage and healing change
 * the count of hit points in the base class first, so that `damageHeal` can write what is left.
 * The caller must therefore call in the order in which things happen.
 */
import { make } from '../../../../server/rules';
import {
  GDBattleAction2,
  GDBattleActionBuffAttach,
  GDBattleActionBuffDetach,
  GDBattleActionBuffTrigger,
  GDBattleActionDamageHeal,
  GDBattleActionDead,
  GDBattleActionEffect,
  GDBattleActionNewRound,
  GDBattleActionReborn,
  GDBattleActionSkill,
  type GDBattleCharacter,
  EMBattleActionType2 as Step,
} from '../../../generated/records';
import type { Side } from './beginReport';
import { ReportWriter } from './ReportWriter';

/** Writes a script of small steps. */
export class SecondKindWriter extends ReportWriter {
  add(type: Step, info: Partial<GDBattleAction2> = {}) {
    const { actions2 } = this.report;
    // The next free number serves both as key and as `index`, so the two agree as long as steps
    // are only added and none is taken out.
    const index = actions2.size;
    actions2.set(index, make(GDBattleAction2, { index, type, ...info }));
  }

  round(roundId: number) {
    this.add(Step.NewRound, { newRoundInfo: make(GDBattleActionNewRound, { roundId }) });
  }

  skill({ id }: GDBattleCharacter) {
    this.add(Step.Skill, { skillInfo: make(GDBattleActionSkill, { skillTemplateId: 1, sourceId: id }) });
  }

  effect(effectTemplateId: number, targets: Side) {
    const targetIds = new Map(targets.map(({ id }, index) => [index, id]));
    this.add(Step.Effect, { effectInfo: make(GDBattleActionEffect, { effectTemplateId, targetIds }) });
  }

  damageHeal(fighter: GDBattleCharacter, more: Partial<GDBattleActionDamageHeal>) {
    // `more` comes last and can replace `newHp`; without that, the count as it stands now is
    // written.
    const info = { characterId: fighter.id, newHp: this.hp(fighter), ...more };
    this.add(Step.DamageHeal, { damageHealInfo: make(GDBattleActionDamageHeal, info) });
  }

  hit(fighter: GDBattleCharacter, part: number, kind: 'plain' | 'crit' | 'violence' = 'plain') {
    // Must come before `damageHeal`, which reads the count. With 1000 of 1000 points and a part of
    // 0.25, 250 are taken and the step says `newHp` 750.
    const damageValue = this.take(fighter, part);
    this.damageHeal(fighter, { damageValue, isCrit: kind === 'crit', isViolence: kind === 'violence' });
  }

  dodge(fighter: GDBattleCharacter) {
    this.damageHeal(fighter, { isDodge: true });
  }

  heal(fighter: GDBattleCharacter, part: number) {
    this.give(fighter, part);
    this.damageHeal(fighter, { isHeal: true });
  }

  /**
   * Two passes: all the blows are written before the first death. `takeAll` is used because `take`
   * would leave one point.
   */
  kill(fighters: Side) {
    for (const fighter of fighters)
      this.damageHeal(fighter, { damageValue: this.takeAll(fighter), newHp: 0, isCrit: true });
    for (const { id } of fighters) this.add(Step.Dead, { deadInfo: make(GDBattleActionDead, { characterId: id }) });
  }

  /**
   * Gives back no hit points: the count stays at 0 until `heal` is called.
   */
  revive({ id }: GDBattleCharacter) {
    this.add(Step.Reborn, { rebornInfo: make(GDBattleActionReborn, { characterId: id }) });
  }

  /**
   * `buffId` is the caller's own name for this buff; `trigger` and `detach` find it again only by
   * the same string.
   */
  attach(buffId: string, buffTemplateId: number, { id }: GDBattleCharacter, rounds: number) {
    const info = make(GDBattleActionBuffAttach, { buffId, buffTemplateId, characterId: id, rounds });
    this.add(Step.BuffAttach, { buffAttachInfo: info });
  }

  trigger(buffId: string) {
    this.add(Step.BuffTrigger, { buffTriggerInfo: make(GDBattleActionBuffTrigger, { buffId }) });
  }

  detach(buffId: string) {
    this.add(Step.BuffDetach, { buffDetachInfo: make(GDBattleActionBuffDetach, { buffId }) });
  }
}
