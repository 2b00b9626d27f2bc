import { Label, Sprite } from '../../engine';
import type { ItemIconInfoEx } from '../../items/icons/ItemIconInfoEx';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';

/** One item of a price. */
export class UIFishPriceItem extends UIItemTemplate.with({ icon: Sprite, labCnt: Label }) {
  declare data: ItemIconInfoEx;

  override dataChanged() {
    const { game, data } = this;
    game.atlasManager.AttachImage(this.icon, data.icon, data.resBundle);
    this.labCnt.string = String(data.count);
  }
}
