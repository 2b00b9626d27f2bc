import type { StaticConfig } from '../../net/StaticConfig';

/** Players of lower levels get as much. */
const LOWEST_LEVEL = 5;

/** How much one unit of gold among the goods is worth to a player of this level: tens, halves up. */
export function goldUnit(staticConfig: StaticConfig, level: number) {
  const gold = staticConfig.getRoleLevelConfigById(Math.max(level, LOWEST_LEVEL))?.levelGold ?? 0;
  return Math.floor((gold + 5) / 10) * 10;
}
