/*
 * Writes a whole fight by a fixed script, with no chance in it, so that the wanted side wins.
 * `beginReport` sets up the teams, a writer for the wanted kind of steps is laid over that report,
 * and one of four scripts drives it: a long one for a close fight or a short one for a clear win,
 * for each kind. The writer changes the report in place, and that same report is returned.
 */
import {
  EMBattleActionType as Act,
  EMBattleTeamSide,
  type GDBattleReport,
  EMBattleActionType2 as Step,
} from '../../../generated/records';
import { BattleBuff, BattleEffect } from '../battles.data';
import { beginReport, type Side } from './beginReport';
import { FirstKindWriter } from './FirstKindWriter';
import { SecondKindWriter } from './SecondKindWriter';

/** So many times stronger the winner is when he needs two rounds, and when one is enough. */
const CLEAR = 1.4;
/**
 * An `edge` of 1.39 still gets the long script, 1.4 to just under 3 gives two rounds, and 3 or
 * more gives one.
 */
const CRUSHING = 3;

/**
 * A report in which the given side wins. 1 gives steps of the first kind, 2 those of the second. `edge`: how many times
 * stronger the winners are. A close fight has everything in it that a fight can have; others are short.
 */
export function makeReport(kind: 1 | 2, left: Side, right: Side, winner: EMBattleTeamSide, edge = 1): GDBattleReport {
  // Has to come before the writer: it gives the fighters their ids and puts them into the report,
  // and the writer's constructor fills its count of hit points from there.
  const report = beginReport(left, right, winner);
  const rounds = edge >= CRUSHING ? 1 : 2;
  if (kind === 1) {
    const writer = new FirstKindWriter(report);
    if (edge < CLEAR) writeFirstKind(writer, left, right);
    else writeClearFirstKind(writer, ...byOutcome(report, left, right), rounds);
  } else {
    const writer = new SecondKindWriter(report);
    if (edge < CLEAR) writeSecondKind(writer, left, right);
    else writeClearSecondKind(writer, ...byOutcome(report, left, right), rounds);
  }
  return report;
}

/** The winners and the losers. */
const byOutcome = ({ winner }: GDBattleReport, ours: Side, theirs: Side): [Side, Side] =>
  winner === EMBattleTeamSide.Left ? [ours, theirs] : [theirs, ours];

function writeFirstKind(writer: FirstKindWriter, ours: Side, theirs: Side) {
  // The script is told from the left side's view, whoever wins; only the ending asks for winners
  // and losers.
  const [winners, losers] = byOutcome(writer.report, ours, theirs);
  const [foe] = theirs;
  for (const fighter of ours.slice(0, 2)) {
    writer.attack(fighter, foe, 0.06);
    writer.attack(fighter, foe, 0.04, { isCombo: true });
    writer.attack(foe, fighter, 0.08, { isBack: true });
    writer.attack(fighter, foe, 0.1, { isCrit: true });
    writer.attack(fighter, foe, 0, { isDodge: true });
    // The argument is worked out before `attack` runs, so the fighter's gain is already in the
    // count when the blow is written.
    writer.attack(fighter, foe, 0.05, { suck: writer.give(fighter, 0.06) });
    writer.attack(fighter, foe, 0.05, { isStun: true });
  }
  writer.add(Act.Stunned, foe, foe);
  // `take` changes the count and returns what was really lost, so the number in the step and the
  // count can't drift apart. The same holds for `give` in the lines around it.
  writer.add(Act.ReduceEffect, foe, ours[0], { damage: writer.take(ours[0], 0.05) });
  writer.add(Act.MythicHourglass, ours[0], ours[0], { effectHp: writer.give(ours[0], 0.1) });
  writer.add(Act.MythicScarecrow, foe, ours[0], { damage: writer.take(ours[0], 0.05) });
  writer.add(Act.MythicViciousContract, foe, foe, { effectHp: writer.give(foe, 0.1) });
  for (const loser of losers) {
    // Asks for whatever a loser has above 0.3 of his full points: 0.5 if he has 0.8 left. At 0.2
    // it would be -0.1, and the lower bound makes that 0.
    writer.attack(winners[0], loser, Math.max(0, writer.hp(loser) / loser.hpMax - 0.3), { isCrit: true });
  }
  // The leader is kept for the end, so that his fall is the last step. The losing side needs at
  // least one fighter, or there is no leader to take from.
  const [leader, ...followers] = losers;
  for (const follower of followers) {
    // `take` spares the last hit point, so a deadly blow has to be written with `takeAll`.
    writer.add(Act.Attack, winners[0], follower, { damage: writer.takeAll(follower), isCrit: true });
  }
  writer.add(Act.Behead, winners[0], leader, { damage: writer.takeAll(leader) });
}

function writeSecondKind(writer: SecondKindWriter, ours: Side, theirs: Side) {
  const [winners, losers] = byOutcome(writer.report, ours, theirs);
  // A side may have a single fighter; he then plays the second part too, here and in the next two
  // lines.
  const [hero, pet = hero] = ours;
  const [chief, second = chief] = theirs;
  const [winner, helper = winner] = winners;
  /** Whoever watches sees early who is going to lose. */
  const press = (part: number) => {
    writer.skill(winner);
    // Brings each loser down to about `part` of his full points. One at 0.88 is hit for 0.28 when
    // `part` is 0.6; one who is already at 0.5 gets a hit of 0, which is still written as a step.
    for (const loser of losers) writer.hit(loser, Math.max(0, writer.hp(loser) / loser.hpMax - part));
  };

  writer.round(1);
  writer.skill(hero);
  writer.hit(chief, 0.12);
  writer.skill(chief);
  writer.hit(hero, 0.12);
  writer.skill(pet);
  writer.hit(chief, 0.16, 'crit');
  // He throws back what was shot at him.
  writer.skill(chief);
  writer.hit(pet, 0.15);
  writer.skill(second);
  writer.dodge(hero);

  writer.round(2);
  writer.skill(hero);
  writer.effect(BattleEffect.Slash, theirs);
  writer.hit(chief, 0.14, 'violence');
  // Without the check a lone chief would be struck twice by the same slash, for 0.14 and then
  // 0.25.
  if (second !== chief) writer.hit(second, 0.25);
  writer.attach('stun', BattleBuff.Stun, second, 2);
  writer.skill(chief);
  writer.attach('guard', BattleBuff.Guard, chief, 0);
  writer.skill(pet);
  for (const foe of theirs) writer.hit(foe, 0.08);
  writer.attach('burn', BattleBuff.Burn, chief, 2);
  press(0.6);

  writer.round(3);
  // The names of buffs here and below must be those given to `attach` in round 2.
  writer.trigger('burn');
  writer.hit(chief, 0.05);
  writer.skill(chief);
  writer.effect(BattleEffect.Thunder, [hero]);
  writer.hit(hero, 0.24, 'crit');
  writer.skill(hero);
  writer.heal(hero, 0.2);
  writer.detach('stun');
  writer.detach('guard');
  press(0.25);

  writer.round(4);
  // The last in the row, who is the leader himself if he fights alone.
  const fallen = losers.at(-1)!;
  writer.skill(helper);
  writer.kill([fallen]);
  writer.revive(fallen);
  // Gives the revived fighter something to lose: with 1000 full points he stands at 250, and the
  // final `kill` takes these 250 instead of 0.
  writer.heal(fallen, 0.25);
  writer.skill(winner);
  writer.effect(BattleEffect.Slash, losers);
  writer.kill(losers);
  writer.add(Step.End);
}

// ---- The losers land a blow in each round, and all that they have goes in the last one

const SCRATCH = 0.08;
const WOUND = 0.4;

function writeClearFirstKind(writer: FirstKindWriter, winners: Side, losers: Side, rounds: number) {
  const [hero] = winners;
  const [chief] = losers;
  for (let round = 1; round <= rounds; round++) {
    writer.attack(chief, hero, SCRATCH);
    // In the last round the winners' blows are left out, since the finish below takes their place.
    // With one round the chief gets in his scratch and then his whole side falls.
    if (round < rounds)
      for (const fighter of winners) writer.attack(fighter, chief, WOUND, { isCrit: fighter !== hero });
  }
  for (const loser of losers) writer.add(Act.Attack, hero, loser, { damage: writer.takeAll(loser), isCrit: true });
}

function writeClearSecondKind(writer: SecondKindWriter, winners: Side, losers: Side, rounds: number) {
  const [hero] = winners;
  for (let round = 1; round <= rounds; round++) {
    writer.round(round);
    writer.skill(losers[0]);
    writer.hit(hero, SCRATCH);
    // Leaves before the winners' turn, so the slash that ends the fight still belongs to the round
    // just opened.
    if (round === rounds) break;
    for (const fighter of winners) {
      writer.skill(fighter);
      // Many winners can't kill the chief too early: out of 1000 points three of them take 400,
      // 400 and 199, and one is left for the finish.
      writer.hit(losers[0], WOUND, fighter === hero ? 'plain' : 'crit');
    }
  }
  writer.skill(hero);
  writer.effect(BattleEffect.Slash, losers);
  writer.kill(losers);
  writer.add(Step.End);
}
