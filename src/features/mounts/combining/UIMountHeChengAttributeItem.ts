import type { AttributeItemData } from '../../../app/AttributeItemData';
import { Button, Node } from '../../../engine';
import { UIAttributeItem } from '../../../items/attributes/UIAttributeItem';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

/** An attribute that can be exchanged, with a box to tick. */
export class UIMountHeChengAttributeItem extends UIItemTemplate.with({
  attribute: UIAttributeItem,
  objAdd: Node,
  btnSelect: Button,
  objSelect: Node,
}) {
  declare data: {
    data: AttributeItemData;
    callback: (entry: AttributeItemData, row: UIMountHeChengAttributeItem) => void;
  };

  override dataChanged() {
    this.attribute.updateItem(this.game, this.data.data);
    this.showSelect(false);
  }

  showSelect(isSelected: boolean) {
    this.objSelect.active = isSelected;
  }

  onBtnSelectClick() {
    return this.data.callback(this.data.data, this);
  }
}
