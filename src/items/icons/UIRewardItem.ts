import { ItemIconInfoEx } from './ItemIconInfoEx';
import { RewardIconRow } from './RewardIconRow';
import type { RewardItemData } from './RewardItemData';

/** A reward with a size and a picture of its own. */
export class UIRewardItem extends RewardIconRow<RewardItemData> {
  /** Percent; 0 leaves it to the reward. */
  itemSize = 0;

  override dataChanged() {
    const { id, num, itemSize, icon } = this.data;
    this.initItemIcon(new ItemIconInfoEx(this.game, id, num, this.itemSize || itemSize, icon), this.node);
  }
}
