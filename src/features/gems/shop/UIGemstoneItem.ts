import type { GDItem } from '../../../generated/records';
import { ItemIconInfoEx } from '../../../items/icons/ItemIconInfoEx';
import { UIItemIconEx } from '../../../items/icons/UIItemIconEx';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

/** A gem that the player has. A tap describes it. */
export class UIGemstoneItem extends UIItemTemplate.with({ itemIconEx: UIItemIconEx }) {
  declare data: GDItem;

  override dataChanged() {
    this.itemIconEx.setData(this.game, new ItemIconInfoEx(this.game, this.data, 0));
  }
}
