import type { EMFunctionType } from '../../app/EMFunctionType';
import { Button, Node } from '../../engine';
import { UIItemTemplate } from '../lists/UIItemTemplate';
import { optional } from '../View';
import { UIMainFunctionOpenListener } from './UIMainFunctionOpenListener';

/** The way into an activity or an offer: there only while it is open. Who places it listens to `btn`. */
export class UIMainFunctionActiveBtn extends UIItemTemplate.with({
  btn: Button,
  objRed: Node,
  listener: optional(UIMainFunctionOpenListener),
}) {
  declare data: EMFunctionType;

  override dataChanged() {
    const { functionManager } = this.game;
    this.listener?.updateItem(this.game, this.data);
    this.scope.bind(this.node, 'active', () => functionManager.canEnter(this.data));
    this.scope.bind(this.objRed, 'active', () => functionManager.isRed(this.data));
  }

  override dispose() {
    super.dispose();
    this.listener?.dispose();
  }
}
