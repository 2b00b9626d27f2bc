import { Node } from '../../engine';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';

/** One cell of a row of orders: bought or not. */
export class UIBoxLevelUpFreeProgressItem extends UIItemTemplate.with({ objOpen: Node, objNoOpen: Node }) {
  declare data: boolean;

  override dataChanged() {
    this.setValue(this.data);
  }

  setValue(isopen: boolean) {
    this.objOpen.active = isopen;
    this.objNoOpen.active = !isopen;
  }
}
