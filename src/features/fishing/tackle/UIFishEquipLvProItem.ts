import { Label } from '../../../engine';
import { UIAttributeUpLevelItem } from '../../../items/attributes/UIAttributeUpLevelItem';

/** What a piece is good at. Without a next value its level is the last one. */
export class UIFishEquipLvProItem extends UIAttributeUpLevelItem.with({ labMax: Label }) {
  override dataChanged() {
    super.dataChanged();
    this.labMax.node.active = this.data.nextLevelNum === '';
  }
}
