import type { EMFunctionType } from '../../app/EMFunctionType';
import { Button, Node } from '../../engine';
import { UIItemTemplate } from '../lists/UIItemTemplate';
import { UIMainFunctionOpenListener } from './UIMainFunctionOpenListener';

/** The way into a function: looks locked until the player has unlocked it. Who places it listens to `btn`. */
export class UIMainFunctionBtn extends UIItemTemplate.with({
  btn: Button,
  objRed: Node,
  /** Shown while the function is open, and while it is locked. */
  objOpen: [Node],
  objNoOpen: [Node],
  UIMainFunctionOpenListener,
}) {
  declare data: EMFunctionType;

  override dataChanged() {
    const { functionManager } = this.game;
    this.UIMainFunctionOpenListener.updateItem(this.game, this.data);
    this.scope.watch(
      () => functionManager.canEnter(this.data),
      (isOpen) => this.showOpen(isOpen),
      { immediate: true },
    );
    this.scope.bind(this.objRed, 'active', () => functionManager.isRed(this.data));
  }

  /** Follows no function any more, and looks locked. */
  lock() {
    this.dispose();
    this.showOpen(false);
    this.objRed.active = false;
  }

  private showOpen(isOpen: boolean) {
    for (const node of this.objOpen) node.active = isOpen;
    for (const node of this.objNoOpen) node.active = !isOpen;
  }

  override dispose() {
    super.dispose();
    this.UIMainFunctionOpenListener.dispose();
  }
}
