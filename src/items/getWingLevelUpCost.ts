import { CostIdNumData } from '../app/DataTypes';
import type { GameApplication } from '../game/GameApplication';

/** What raising the wing from a level costs, by item. */
export function getWingLevelUpCost(game: GameApplication, wingLevel: number): Map<number, CostIdNumData> {
  const { costType = [], costCount = [] } = game.staticConfig.getWingsLevelUpConfigById(wingLevel) ?? {};
  return new Map(costType.map((itemId, index) => [itemId, new CostIdNumData(itemId, costCount[index])]));
}
