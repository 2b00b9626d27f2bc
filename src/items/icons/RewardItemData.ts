/** One reward of a list. */
export class RewardItemData {
  /** Percent, for rows that leave the size to the reward. */
  itemSize = 100;
  /** Shown in place of the item's own picture. */
  icon = '';

  constructor(
    public id: number,
    public num: number,
  ) {}
}
