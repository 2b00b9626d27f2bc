import type { AttributeItemData } from '../../app/AttributeItemData';
import { Node } from '../../engine';
import { fillRows } from '../../ui/lists/rows';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';

/** The attributes of a piece of equipment: those that every piece has, a line, and its own. */
export class UIEqulipAttributeItemList extends UIItemTemplate.with({
  objItemParent: Node,
  /** The template of the rows; the parent's first child, and hidden. */
  objAddItem: Node,
  objLineItem: Node,
}) {
  declare data: { baseList: AttributeItemData[]; specialList: AttributeItemData[] };
  private readonly rows: Node[] = [];

  override dataChanged() {
    const { baseList, specialList } = this.data;
    const { objItemParent, objAddItem, objLineItem } = this;
    objLineItem.active = specialList.length > 0;
    fillRows(this.game, this.rows, [...baseList, ...specialList], objItemParent, () => objAddItem.clone());
    objLineItem.siblingIndex = baseList.length + 1;
  }
}
