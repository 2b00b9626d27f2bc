import { StringDefine } from '../../app/StringDefine';
import { Label, Sprite } from '../../engine';
import { showPicture } from '../../items/icons/showPicture';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';

/** A quality, and how likely a box brings it. */
export class UIHuntingChance extends UIItemTemplate.with({ spQuality: Sprite, labChance: Label }) {
  declare data: { quality: number; percent: number };

  override dataChanged() {
    const { quality, percent } = this.data;
    showPicture(this.game, this.spQuality, StringDefine.Quality_ResName + quality);
    this.labChance.string = `${percent}%`;
  }
}
