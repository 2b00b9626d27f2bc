import type { AttributeItemData } from '../../../app/AttributeItemData';
import { Node } from '../../../engine';
import { UIAttributeItem } from '../../../items/attributes/UIAttributeItem';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

/** An attribute as it will be. */
export class UIMountHeChengConfrimAttributeItem extends UIItemTemplate.with({
  attribute: UIAttributeItem,
  objIsNew: Node,
  /** It can't be exchanged. */
  objIsHeCheng: Node,
}) {
  declare data: { data: AttributeItemData; isNew: boolean };

  override dataChanged() {
    const { data, isNew } = this.data;
    this.attribute.updateItem(this.game, data);
    this.objIsNew.active = isNew;
    this.objIsHeCheng.active = !this.game.mountManager.attributeCanHeCheng(data.attributeId);
  }
}
