import type { GDAward } from '../../../generated/records';
import { awardInfo } from '../../../items/icons/rewardInfo';
import { UIItemIconEx } from '../../../items/icons/UIItemIconEx';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

/** What an order has brought, without a frame. */
export class UIActFireworksEntrustAwardItem extends UIItemTemplate.with({ itemIconEx: UIItemIconEx }) {
  declare data: GDAward;

  override dataChanged() {
    this.itemIconEx.setData(this.game, Object.assign(awardInfo(this.game, this.data), { quality: '' }));
  }
}
