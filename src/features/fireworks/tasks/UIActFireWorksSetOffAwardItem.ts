import { ItemIconInfoEx } from '../../../items/icons/ItemIconInfoEx';
import { UIItemIconEx } from '../../../items/icons/UIItemIconEx';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import type { StageReward } from './stages';

/** A reward in the frame of its stage. */
export class UIActFireWorksSetOffAwardItem extends UIItemTemplate.with({ itemIconEx: UIItemIconEx }) {
  declare data: StageReward;

  override dataChanged() {
    const { count, id, quality } = this.data;
    const info = new ItemIconInfoEx(this.game, id, count);
    if (quality) info.quality = quality;
    this.itemIconEx.setData(this.game, info);
  }
}
