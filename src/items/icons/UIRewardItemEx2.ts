import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { type Reward, rewardInfo } from './rewardInfo';
import { UIItemIconEx } from './UIItemIconEx';

/** Any reward, in an icon that stands in the layout. */
export class UIRewardItemEx2 extends UIItemTemplate.with({ itemIconEx: UIItemIconEx }) {
  declare data: Reward;
  /** Percent. */
  itemSize = 100;

  override dataChanged() {
    this.itemIconEx.setData(this.game, rewardInfo(this.game, this.data, this.itemSize));
  }
}
