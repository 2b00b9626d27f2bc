import { Label, Sprite } from '../../../engine';
import { showPicture } from '../../../items/icons/showPicture';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

export class UIMountShopProbabilityItem extends UIItemTemplate.with({ quality: Sprite, labValue: Label }) {
  /** Name of a frame, and the percentage as a text. */
  declare data: { quality: string; value: string };

  override dataChanged() {
    showPicture(this.game, this.quality, this.data.quality);
    this.labValue.string = this.data.value;
  }
}
