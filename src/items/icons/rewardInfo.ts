import type { ItemIdNumData } from '../../app/DataTypes';
import type { GameApplication } from '../../game/GameApplication';
import { GDAward } from '../../generated/records';
import { ItemIconInfoEx } from './ItemIconInfoEx';
import type { RewardItemData } from './RewardItemData';

/** What lists of rewards hold: awards, items with a number, or just item ids. */
export type Reward = GDAward | ItemIdNumData | RewardItemData | number;

export function rewardInfo(game: GameApplication, reward: Reward, size: number) {
  if (typeof reward === 'number') return new ItemIconInfoEx(game, reward, 1, size);
  if (reward instanceof GDAward) return new ItemIconInfoEx(game, reward.templateId, reward.count, size);
  return new ItemIconInfoEx(game, reward.id, reward.num, size, 'icon' in reward ? reward.icon : '');
}
