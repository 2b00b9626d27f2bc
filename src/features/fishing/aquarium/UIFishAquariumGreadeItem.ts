import { Label, Node } from '../../../engine';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

/** How many fish of a type there is room for, now and at the next level. */
export class UIFishAquariumGreadeItem extends UIItemTemplate.with({
  labType: Label,
  labCount: Label,
  objNext: Node,
  labNext: Label,
}) {
  declare data: { isLast: boolean; count: number; next: number; fishType: number };

  override dataChanged() {
    const { isLast, count, next, fishType } = this.data;
    this.labType.string = this.game.fishManager.getFishTypeName(fishType);
    this.labCount.string = String(count);
    this.labNext.string = String(next);
    this.objNext.active = !isLast;
  }
}
