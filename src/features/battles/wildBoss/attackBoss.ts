import { type Player, refuse } from '../../../../server';
import type { Row } from '../../../app/data';
import { type GDAward, type GDBattleReport, GDPlayerBaseInfo } from '../../../generated/records';
import { give, listed } from '../../../items/items.server';
import { monsterFighter } from '../battles.server';
import { fightMonsters } from '../chapters/fightMonsters';

/** A fight with the next boss of a ladder, told in the response. True: he is beaten, and his award is paid. */
export function attackBoss(
  player: Player,
  boss: Row<'WildBoss'> | Row<'HomeBoss'>,
  newBattle: boolean,
  response: { report: GDBattleReport | null; awards: Map<number, GDAward> },
): boolean {
  if (player.get(GDPlayerBaseInfo).level < boss.unlockLevel) refuse('LEVEL_NOT_ENOUGH');
  const { isWon, report } = fightMonsters(player, [monsterFighter(player, boss.monsterId)], newBattle);
  response.report = report;
  if (isWon) response.awards = give(player, listed(boss.unlockRewardType, boss.unlockRewardCount));
  return isWon;
}
