import { Node } from '../../../engine';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

/** A star of a stage. Only the first two levels have a picture. */
export class UITurntableGameItemStar extends UIItemTemplate.with({ obj_star1: Node, obj_star2: Node }) {
  declare data: number;

  override dataChanged() {
    this.obj_star1.active = this.data === 1;
    this.obj_star2.active = this.data === 2;
  }
}
