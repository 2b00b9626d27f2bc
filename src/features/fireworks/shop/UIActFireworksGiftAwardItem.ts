import { ItemIconInfoEx } from '../../../items/icons/ItemIconInfoEx';
import type { RewardItemData } from '../../../items/icons/RewardItemData';
import { UIItemIconEx } from '../../../items/icons/UIItemIconEx';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

/** What a bag holds: the thing alone, without the frame of its quality. */
export class UIActFireworksGiftAwardItem extends UIItemTemplate.with({ itemIconEx: UIItemIconEx }) {
  declare data: RewardItemData;

  override dataChanged() {
    const { icon, id, num } = this.data;
    const info = new ItemIconInfoEx(this.game, id, num, 100, icon);
    info.quality = '';
    this.itemIconEx.setData(this.game, info);
  }
}
