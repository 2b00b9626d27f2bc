import type { ItemIdNumData } from '../../app/DataTypes';
import type { GameApplication } from '../../game/GameApplication';
import { GDAward } from '../../generated/records';
import { ItemIconInfoEx } from './ItemIconInfoEx';
import type { RewardItemData } from './RewardItemData';

/** What lists of rewards hold: awards, items with a number, or just item ids. */
export type Reward = GDAward | ItemIdNumData | RewardItemData | number;

export function rewardInfo(game: GameApplication, reward: Reward, size: number) {
  if (typeof reward === 'number') return new ItemIconInfoEx(game, reward, 1, size);
  if (reward instanceof GDAward) return awardInfo(game, reward, size);
  return new ItemIconInfoEx(game, reward.id, reward.num, size);
}

/** What was won; of a gem the very one. */
export function awardInfo(game: GameApplication, { itemId, templateId, count }: GDAward, size = 100) {
  const item = game.playerManager.itemsMap.get(itemId);
  return new ItemIconInfoEx(game, item?.gemInfo ? item : templateId, count, size);
}
