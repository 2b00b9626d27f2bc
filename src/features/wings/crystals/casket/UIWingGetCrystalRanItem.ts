/*
 * Shows one size or quality with its picture, name and chance; both lists of UIWingGetCrystalRan
 * hand their entries to it.
 */
import { Label, Sprite } from '../../../../engine';
import { showPicture } from '../../../../items/icons/showPicture';
import { UIItemTemplate } from '../../../../ui/lists/UIItemTemplate';

export interface CrystalChance {
  picture: string;
  name: string;
  /** Empty: nobody says it. */
  chance: string;
}

export class UIWingGetCrystalRanItem extends UIItemTemplate.with({ icon: Sprite, labName: Label, labChance: Label }) {
  declare data: CrystalChance;

  /**
   * Sets all three parts each time, so an empty chance also clears an earlier one.
   */
  override dataChanged() {
    const { picture, name, chance } = this.data;
    showPicture(this.game, this.icon, picture);
    this.labName.string = name;
    this.labChance.string = chance;
  }
}
