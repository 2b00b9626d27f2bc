import { Node } from '../../../engine';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

/** A star, lit or not. */
export class UIGuildRaceTaskItemStar extends UIItemTemplate.with({ icon: Node, iconGray: Node }) {
  declare data: boolean;

  override dataChanged() {
    this.icon.active = this.data;
    this.iconGray.active = !this.data;
  }
}
