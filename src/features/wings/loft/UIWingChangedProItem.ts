import type { AttributeItemData } from '../../../app/AttributeItemData';
import { UIText } from '../../../app/UIText';
import { Label } from '../../../engine';
import { UIAttributeItem } from '../../../items/attributes/UIAttributeItem';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

/** What only this wing raises, and what each stage adds to it. */
export class UIWingChangedProItem extends UIItemTemplate.with({
  curPro: UIAttributeItem,
  addName: Label,
  addValue: Label,
}) {
  declare data: { data: AttributeItemData; addValue: number };

  override dataChanged() {
    const { data, addValue } = this.data;
    this.curPro.updateItem(this.game, data);
    this.addName.string = UIText.UIWingChanged_perStage;
    this.addValue.string = addValue >= 1 ? String(addValue) : `${(100 * addValue).toFixed(1)}%`;
  }
}
