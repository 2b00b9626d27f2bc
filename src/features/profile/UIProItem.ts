import type { AttributeItemData } from '../../app/AttributeItemData';
import { Label } from '../../engine';
import { attributeTexts } from '../../items/attributes/attributeTexts';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';

/** An attribute of a player. */
export class UIProItem extends UIItemTemplate.with({ labName: Label, labValue: Label }) {
  declare data: AttributeItemData;

  override dataChanged() {
    const { name, value } = attributeTexts(this.game, this.data);
    this.labName.string = name;
    this.labValue.string = value;
  }
}
