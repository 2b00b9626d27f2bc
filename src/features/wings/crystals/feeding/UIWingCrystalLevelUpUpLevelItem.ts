import { Label, Node } from '../../../../engine';
import { UIItemTemplate } from '../../../../ui/lists/UIItemTemplate';
import type { UIWingCrystalLevelUpUpLevelItemData } from '../UIWingCrystalLevelUpUpLevelItemData';

/** What a crystal has of something, and what it will have. */
export class UIWingCrystalLevelUpUpLevelItem extends UIItemTemplate.with({
  labName: Label,
  labValue: Label,
  objNext: Node,
  labNext: Label,
}) {
  declare data: UIWingCrystalLevelUpUpLevelItemData;

  override dataChanged() {
    const { name, value, nextLevelNum } = this.data;
    this.labName.string = name;
    this.labValue.string = value;
    this.objNext.active = nextLevelNum !== '';
    this.labNext.string = nextLevelNum;
  }
}
