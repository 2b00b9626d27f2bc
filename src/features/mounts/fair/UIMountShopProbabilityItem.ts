import { Label, Sprite } from '../../../engine';
import { showPicture } from '../../../items/icons/showPicture';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

export class UIMountShopProbabilityItem extends UIItemTemplate.with({
  quality: Sprite,
  labName: Label,
  labValue: Label,
}) {
  /** Name of a frame, what the quality is called, and the percentage as a text. */
  declare data: { quality: string; name: string; value: string };

  override dataChanged() {
    showPicture(this.game, this.quality, this.data.quality);
    this.labName.string = this.data.name;
    this.labValue.string = this.data.value;
  }
}
