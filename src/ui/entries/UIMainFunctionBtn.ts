import type { EMFunctionType } from '../../app/EMFunctionType';
import { Button, Node } from '../../engine';
import { UIItemTemplate } from '../lists/UIItemTemplate';
import { UIMainFunctionOpenListener } from './UIMainFunctionOpenListener';

/** The way into a function: looks locked while the player can't enter it. Who places it listens to `btn`. */
export class UIMainFunctionBtn extends UIItemTemplate.with({
  btn: Button,
  objRed: Node,
  /** Shown while the player can enter, and while he can't. */
  objOpen: [Node],
  objNoOpen: [Node],
  UIMainFunctionOpenListener,
}) {
  declare data: EMFunctionType;

  override dataChanged() {
    const { functionManager } = this.game;
    this.UIMainFunctionOpenListener.updateItem(this.game, this.data);
    this.scope.follow(
      () => functionManager.canEnter(this.data),
      (isOpen) => {
        for (const node of this.objOpen) node.active = isOpen;
        for (const node of this.objNoOpen) node.active = !isOpen;
      },
    );
    this.scope.bind(this.objRed, 'active', () => functionManager.isRed(this.data));
  }

  override dispose() {
    super.dispose();
    this.UIMainFunctionOpenListener.dispose();
  }
}
