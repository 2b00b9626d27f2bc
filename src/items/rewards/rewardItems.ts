import { RewardItemData } from '../icons/RewardItemData';

/** The rewards that a row of a table lists in two columns: the items, and how many of each. */
export const rewardItems = (items: readonly number[] = [], counts: readonly number[] = []) =>
  items.map((item, index) => new RewardItemData(item, counts[index]));
