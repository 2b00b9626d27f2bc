import type { AttributeItemData } from '../../../app/AttributeItemData';
import { Node } from '../../../engine';
import { UIAttributeItem } from '../../../items/attributes/UIAttributeItem';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

/** An attribute of a mount that could give it; some can't be given. */
export class UIMountHeChengSelectAttributeItem extends UIItemTemplate.with({
  attribute: UIAttributeItem,
  objIsHeCheng: Node,
}) {
  declare data: AttributeItemData;

  override dataChanged() {
    this.attribute.updateItem(this.game, this.data);
    this.objIsHeCheng.active = !this.game.mountManager.attributeCanHeCheng(this.data.attributeId);
  }
}
