import type { AttributeItemData } from '../../app/AttributeItemData';
import { Label, Node } from '../../engine';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { optional } from '../../ui/View';
import { attributeTexts } from './attributeTexts';

/** An attribute, or where the list has null a line between two groups. The row is as high as what it shows. */
export class UIAttributeAndLineItem extends UIItemTemplate.with({
  obj_line: Node,
  obj_item: Node,
  lab_proName: Label,
  lab_proValue: Label,
  /** What it does. */
  labProDesc: optional(Label),
}) {
  declare data: AttributeItemData | null;

  override dataChanged() {
    const { data, obj_line, obj_item } = this;
    obj_line.active = !data;
    obj_item.active = !!data;
    this.node.height = (data ? obj_item : obj_line).height;
    if (!data) return;
    const { name, desc, prefixedValue } = attributeTexts(this.game, data);
    this.lab_proName.string = `${name}:`;
    this.lab_proValue.string = prefixedValue;
    if (this.labProDesc) this.labProDesc.string = desc;
  }
}
