import { make } from '../../../server/rules';
import {
  EMBattleActionType as Act,
  EMBattleTeamSide,
  GDBattleAction,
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
  GDBattleReport,
  GDBattleTeam,
  EMBattleActionType2 as Step,
} from '../../generated/records';
import { BattleBuff, BattleEffect } from './battles.data';

/** The fighters of a side, the leader first. */
export type Side = GDBattleCharacter[];

/**
 * A report in which the given side wins: always the same course, with everything in it that a fight can have. 1 gives
 * steps of the first kind, 2 those of the second.
 */
export function makeReport(kind: 1 | 2, left: Side, right: Side, winner: EMBattleTeamSide): GDBattleReport {
  const report = make(GDBattleReport, { winner });
  for (const [side, fighters] of [
    [EMBattleTeamSide.Left, left],
    [EMBattleTeamSide.Right, right],
  ] as const) {
    const team = make(GDBattleTeam);
    for (const [place, fighter] of fighters.entries()) {
      fighter.id = `${side}-${place}`;
      report.characters.set(fighter.id, fighter);
      team.characters.set(place, fighter.id);
    }
    report.teams.set(side, team);
  }
  if (kind === 1) new FirstKind(report, left, right).write();
  else new SecondKind(report, left, right).write();
  return report;
}

/** Keeps count of the hit points while a course is written down. */
class Course {
  private readonly left = new Map<string, number>();

  constructor(
    protected readonly report: GDBattleReport,
    protected readonly ours: Side,
    protected readonly theirs: Side,
  ) {
    for (const { id, hpMax } of [...ours, ...theirs]) this.left.set(id, hpMax);
  }

  protected get isWon() {
    return this.report.winner === EMBattleTeamSide.Left;
  }

  protected get winners() {
    return this.isWon ? this.ours : this.theirs;
  }

  protected get losers() {
    return this.isWon ? this.theirs : this.ours;
  }

  protected hp({ id }: GDBattleCharacter) {
    return this.left.get(id)!;
  }

  /** Takes a part of the full hit points, but never the last one. */
  protected take(fighter: GDBattleCharacter, part: number) {
    const lost = Math.min(Math.ceil(fighter.hpMax * part), this.hp(fighter) - 1);
    this.left.set(fighter.id, this.hp(fighter) - lost);
    return lost;
  }

  protected takeAll(fighter: GDBattleCharacter) {
    const lost = this.hp(fighter);
    this.left.set(fighter.id, 0);
    return lost;
  }

  /** Gives a part of the full hit points, as far as there is room. */
  protected give(fighter: GDBattleCharacter, part: number) {
    const gained = Math.min(Math.ceil(fighter.hpMax * part), fighter.hpMax - this.hp(fighter));
    this.left.set(fighter.id, this.hp(fighter) + gained);
    return gained;
  }
}

class FirstKind extends Course {
  write() {
    const { ours, theirs, winners, losers } = this;
    const [foe] = theirs;
    for (const fighter of ours.slice(0, 2)) {
      this.attack(fighter, foe, 0.06);
      this.attack(fighter, foe, 0.04, { isCombo: true });
      this.attack(foe, fighter, 0.08, { isBack: true });
      this.attack(fighter, foe, 0.1, { isCrit: true });
      this.attack(fighter, foe, 0, { isDodge: true });
      this.attack(fighter, foe, 0.05, { suck: this.give(fighter, 0.06) });
      this.attack(fighter, foe, 0.05, { isStun: true });
    }
    this.add(Act.Stunned, foe, foe);
    this.add(Act.ReduceEffect, foe, ours[0], { damage: this.take(ours[0], 0.05) });
    this.add(Act.MythicHourglass, ours[0], ours[0], { effectHp: this.give(ours[0], 0.1) });
    this.add(Act.MythicScarecrow, foe, ours[0], { damage: this.take(ours[0], 0.05) });
    this.add(Act.MythicViciousContract, foe, foe, { effectHp: this.give(foe, 0.1) });
    const [leader, ...followers] = losers;
    for (const follower of followers) {
      this.add(Act.Attack, winners[0], follower, { damage: this.takeAll(follower), isCrit: true });
    }
    this.add(Act.Behead, winners[0], leader, { damage: this.takeAll(leader) });
  }

  private attack(
    source: GDBattleCharacter,
    target: GDBattleCharacter,
    part: number,
    more: Partial<GDBattleAction> = {},
  ) {
    this.add(Act.Attack, source, target, { damage: part && this.take(target, part), ...more });
  }

  private add(type: Act, source: GDBattleCharacter, target: GDBattleCharacter, more: Partial<GDBattleAction> = {}) {
    const { actions } = this.report;
    const index = actions.size;
    actions.set(index, make(GDBattleAction, { index, type, source: source.id, target: target.id, ...more }));
  }
}

type Hit = 'plain' | 'crit' | 'violence';

class SecondKind extends Course {
  write() {
    const { ours, theirs, winners, losers } = this;
    const [hero, pet = hero] = ours;
    const [chief, second = chief] = theirs;

    this.round(1);
    this.skill(hero);
    this.hit(chief, 0.12);
    this.skill(chief);
    this.hit(hero, 0.12);
    this.skill(pet);
    this.hit(chief, 0.16, 'crit');
    // He throws back what was shot at him.
    this.skill(chief);
    this.hit(pet, 0.15);
    this.skill(second);
    this.dodge(hero);

    this.round(2);
    this.skill(hero);
    this.effect(BattleEffect.Slash, theirs);
    this.hit(chief, 0.14, 'violence');
    if (second !== chief) this.hit(second, 0.25);
    this.attach('stun', BattleBuff.Stun, second, 2);
    this.skill(chief);
    this.attach('guard', BattleBuff.Guard, chief, 0);
    this.skill(pet);
    for (const foe of theirs) this.hit(foe, 0.08);
    this.attach('burn', BattleBuff.Burn, chief, 2);

    this.round(3);
    this.trigger('burn');
    this.hit(chief, 0.05);
    this.skill(chief);
    this.effect(BattleEffect.Thunder, [hero]);
    this.hit(hero, 0.24, 'crit');
    this.skill(hero);
    this.heal(hero, 0.2);
    this.detach('stun');
    this.detach('guard');

    this.round(4);
    const [winner, helper = winner] = winners;
    const fallen = losers.at(-1)!;
    this.skill(helper);
    this.kill([fallen]);
    this.add(Step.Reborn, { rebornInfo: make(GDBattleActionReborn, { characterId: fallen.id }) });
    this.heal(fallen, 0.25);
    this.skill(winner);
    this.effect(BattleEffect.Slash, losers);
    this.kill(losers);
    this.add(Step.End);
  }

  private add(type: Step, info: Partial<GDBattleAction2> = {}) {
    const { actions2 } = this.report;
    const index = actions2.size;
    actions2.set(index, make(GDBattleAction2, { index, type, ...info }));
  }

  private round(roundId: number) {
    this.add(Step.NewRound, { newRoundInfo: make(GDBattleActionNewRound, { roundId }) });
  }

  private skill({ id }: GDBattleCharacter) {
    this.add(Step.Skill, { skillInfo: make(GDBattleActionSkill, { skillTemplateId: 1, sourceId: id }) });
  }

  private effect(effectTemplateId: number, targets: Side) {
    const targetIds = new Map(targets.map(({ id }, index) => [index, id]));
    this.add(Step.Effect, { effectInfo: make(GDBattleActionEffect, { effectTemplateId, targetIds }) });
  }

  private damageHeal(fighter: GDBattleCharacter, more: Partial<GDBattleActionDamageHeal>) {
    const info = { characterId: fighter.id, newHp: this.hp(fighter), ...more };
    this.add(Step.DamageHeal, { damageHealInfo: make(GDBattleActionDamageHeal, info) });
  }

  private hit(fighter: GDBattleCharacter, part: number, kind: Hit = 'plain') {
    const damageValue = this.take(fighter, part);
    this.damageHeal(fighter, { damageValue, isCrit: kind === 'crit', isViolence: kind === 'violence' });
  }

  private dodge(fighter: GDBattleCharacter) {
    this.damageHeal(fighter, { isDodge: true });
  }

  private heal(fighter: GDBattleCharacter, part: number) {
    this.give(fighter, part);
    this.damageHeal(fighter, { isHeal: true });
  }

  private kill(fighters: Side) {
    for (const fighter of fighters)
      this.damageHeal(fighter, { damageValue: this.takeAll(fighter), newHp: 0, isCrit: true });
    for (const { id } of fighters) this.add(Step.Dead, { deadInfo: make(GDBattleActionDead, { characterId: id }) });
  }

  private attach(buffId: string, buffTemplateId: number, { id }: GDBattleCharacter, rounds: number) {
    const info = make(GDBattleActionBuffAttach, { buffId, buffTemplateId, characterId: id, rounds });
    this.add(Step.BuffAttach, { buffAttachInfo: info });
  }

  private trigger(buffId: string) {
    this.add(Step.BuffTrigger, { buffTriggerInfo: make(GDBattleActionBuffTrigger, { buffId }) });
  }

  private detach(buffId: string) {
    this.add(Step.BuffDetach, { buffDetachInfo: make(GDBattleActionBuffDetach, { buffId }) });
  }
}
