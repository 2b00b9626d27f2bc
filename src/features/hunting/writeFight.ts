import type { Player } from '../../../server';
import { EMBattleActionType as Act, EMBattleTeamSide, type GDBattleReport } from '../../generated/records';
import { monsterFighter, playerSide } from '../battles/battles.server';
import { beginReport } from '../battles/reports/beginReport';
import { FirstKindWriter } from '../battles/reports/FirstKindWriter';

/** The report of a fight between a hunter and his prey: short, so that he has moved on before the next one. */
export function writeFight(player: Player, monsterId: number, hpMax: number, winner: EMBattleTeamSide): GDBattleReport {
  const { random } = player.server;
  const [hunter] = playerSide(player);
  const prey = monsterFighter(player, monsterId);
  hunter.hpMax = Math.round(hpMax);
  const writer = new FirstKindWriter(beginReport([hunter], [prey], winner));
  writer.attack(hunter, prey, 0.25, { isCrit: random.chance(0.3) });
  writer.attack(prey, hunter, 0.2);
  if (random.chance(0.5)) writer.attack(hunter, prey, 0.1, { isCombo: true });
  else writer.attack(prey, hunter, 0, { isDodge: true });
  writer.attack(hunter, prey, 0.2);
  const [best, beaten] = winner === EMBattleTeamSide.Left ? [hunter, prey] : [prey, hunter];
  if (best === prey) writer.attack(prey, hunter, 0.4, { isCrit: true });
  writer.add(Act.Attack, best, beaten, { damage: writer.takeAll(beaten), isCrit: best === hunter });
  return writer.report;
}
