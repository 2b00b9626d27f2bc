import type { EMFunctionType } from '../../app/EMFunctionType';
import { Button, Node } from '../../engine';
import { UIItemTemplate } from '../lists/UIItemTemplate';
import { UIMainFunctionOpenListener } from './UIMainFunctionOpenListener';

/** The way into a function: looks locked until the player has unlocked it. Who places it listens to `btn`. */
export class UIMainFunctionBtn extends UIItemTemplate.with({
  btn: Button,
  objRed: Node,
  /** Shown when he has unlocked it, and before. */
  objOpen: [Node],
  objNoOpen: [Node],
  UIMainFunctionOpenListener,
}) {
  declare data: EMFunctionType;

  override dataChanged() {
    const { functionManager } = this.game;
    this.UIMainFunctionOpenListener.updateItem(this.game, this.data);
    this.scope.follow(
      () => functionManager.IsOpen(this.data),
      (isOpen) => this.showOpen(isOpen),
    );
    this.scope.bind(this.objRed, 'active', () => functionManager.isRed(this.data));
  }

  private showOpen(isOpen: boolean) {
    for (const node of this.objOpen) node.active = isOpen;
    for (const node of this.objNoOpen) node.active = !isOpen;
  }

  /** Looks locked, whatever the player has unlocked, until it gets its function again. */
  lock() {
    this.dispose();
    this.showOpen(false);
    this.objRed.active = false;
  }

  override dispose() {
    super.dispose();
    this.UIMainFunctionOpenListener.dispose();
  }
}
