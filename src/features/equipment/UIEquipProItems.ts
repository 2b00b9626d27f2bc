import { ClientUtil } from '../../app/ClientUtil';
import { Node } from '../../engine';
import { explainAttribute } from '../../items/attributes/explainAttribute';
import { EMPropertyType } from '../../items/enums';
import { optional, View } from '../../ui/View';
import { UIMainProItem } from './UIMainProItem';

type Attributes = ReadonlyMap<number, number>;

/** The attributes of a piece of equipment: the four that every piece has, and below them its own. */
export class UIEquipProItems extends View.with({
  /** The templates of the rows, and where these stand. */
  objProItem: Node,
  objProItemParent: Node,
  objAddProItem: Node,
  objAddProItemParent: Node,
  /** Between the two groups. */
  line: optional(Node),
}) {
  readonly datas = [EMPropertyType.Speed, EMPropertyType.Hp, EMPropertyType.Atk, EMPropertyType.Def];
  /** The rows of the four, by their attributes. */
  readonly dic = new Map<number, UIMainProItem>();
  private addItems: UIMainProItem[] = [];

  /** Makes the rows of the four, each with 0. */
  createItems() {
    for (const type of this.datas) {
      if (!this.dic.has(type)) this.dic.set(type, this.addRow(this.objProItem, this.objProItemParent));
      this.dic.get(type)!.setData(type, 0);
    }
  }

  setData(base: Attributes) {
    for (const [type, row] of this.dic) row.setData(type, base.get(type) ?? 0);
  }

  setSpecialPro(specialPros: Attributes) {
    for (const row of this.addItems) row.node.destroy();
    this.addItems = [...specialPros]
      .sort(([a], [b]) => a - b)
      .map(([type, value]) => {
        const row = this.addRow(this.objAddProItem, this.objAddProItemParent);
        row.setData(type, value);
        return row;
      });
    this.objAddProItemParent.active = specialPros.size > 0;
    if (this.line) this.line.active = specialPros.size > 0;
  }

  private addRow(template: Node, parent: Node) {
    const node = template.clone();
    node.active = true;
    const row = parent.addChild(node).getComponent(UIMainProItem)!;
    explainAttribute(ClientUtil.game, node, () => row.proId);
    return row;
  }
}
