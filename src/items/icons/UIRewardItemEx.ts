import { RewardIconRow } from './RewardIconRow';
import { type Reward, rewardInfo } from './rewardInfo';

/** Any reward, as large as the row says. */
export class UIRewardItemEx extends RewardIconRow<Reward> {
  /** Percent. */
  itemSize = 100;

  override dataChanged() {
    this.initItemIcon(rewardInfo(this.game, this.data, this.itemSize), this.node);
  }
}
