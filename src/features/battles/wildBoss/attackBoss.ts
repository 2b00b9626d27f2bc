import { type Player, refuse } from '../../../../server';
import type { Row } from '../../../app/data';
import { EMBattleTeamSide, type GDAward, type GDBattleReport, GDPlayerBaseInfo } from '../../../generated/records';
import { give, listed } from '../../../items/items.server';
import { monsterFighter, playerSide } from '../battles.server';
import { beats } from '../chapters/beats';
import { makeReport } from '../reports/makeReport';

/** A fight with the next boss of a ladder, told in the response. True: he is beaten, and his award is paid. */
export function attackBoss(
  player: Player,
  boss: Row<'WildBoss'> | Row<'HomeBoss'>,
  newBattle: boolean,
  response: { report: GDBattleReport | null; awards: Map<number, GDAward> },
): boolean {
  if (player.get(GDPlayerBaseInfo).level < boss.unlockLevel) refuse('LEVEL_NOT_ENOUGH');
  const isWon = beats(player, [player.server.config.getMonsterConfigById(boss.monsterId)!]);
  const winner = isWon ? EMBattleTeamSide.Left : EMBattleTeamSide.Right;
  const bossSide = [monsterFighter(player, boss.monsterId)];
  response.report = makeReport(newBattle ? 2 : 1, playerSide(player), bossSide, winner);
  if (isWon) response.awards = give(player, listed(boss.unlockRewardType, boss.unlockRewardCount));
  return isWon;
}
