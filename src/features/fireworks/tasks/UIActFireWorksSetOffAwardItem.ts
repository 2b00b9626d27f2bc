import { ItemIconInfoEx } from '../../../items/icons/ItemIconInfoEx';
import { UIItemIconEx } from '../../../items/icons/UIItemIconEx';
import { isMount } from '../../../items/itemRows';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import type { StageReward } from './stages';

/** A reward in the frame of its stage. */
export class UIActFireWorksSetOffAwardItem extends UIItemTemplate.with({ itemIconEx: UIItemIconEx }) {
  declare data: StageReward;

  override dataChanged() {
    const { count, id, quality } = this.data;
    // Mounts are drawn larger than their frame.
    const info = new ItemIconInfoEx(this.game, id, count, isMount(this.game, id) ? 85 : 100);
    if (quality) info.quality = quality;
    this.itemIconEx.setData(this.game, info);
  }
}
