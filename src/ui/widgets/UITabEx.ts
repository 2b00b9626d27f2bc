import { Button, Component, type Node } from '../../engine';
import { UITools } from '../UITools';

/** One of several choices side by side. Choosing it releases the others under the same parent. */
export class UITabEx extends Component {
  /** The usual look, and the one while it is chosen. */
  objCommom: Node | null = null;
  objPress: Node | null = null;
  /** It is chosen. */
  mState = false;
  /** Called, on `target`, each time it is chosen. */
  callback: (() => unknown) | null = null;
  target: object | null = null;

  override onMade() {
    this.objCommom ??= this.node.find('objCommom');
    this.objPress ??= this.node.find('objPress');
    const button = this.getComponent(Button) ?? this.node.addComponent(Button);
    UITools.AddButtonEvent(button, this.onClick, this, false);
    this.UnTab();
  }

  addButtonEvent<T extends object | null>(callback: (this: T) => unknown, target: T) {
    this.callback = callback as () => unknown;
    this.target = target;
  }

  private onClick() {
    if (!this.mState) return this.OnclickWithoutMusic();
  }

  /** Chooses it as a tap would. */
  OnclickWithoutMusic() {
    return this.Set(true);
  }

  Set(state: boolean) {
    if (!state) return;
    for (const sibling of this.node.parent?.children ?? []) sibling.getComponent(UITabEx)?.UnTab();
    return this.OnTab();
  }

  /** Leaves the others as they are. */
  setTabState(state: boolean) {
    if (state) this.OnTab();
    else this.UnTab();
  }

  OnTab() {
    this.show(true);
    const answer = this.callback?.call(this.target);
    this.mState = true;
    return answer;
  }

  UnTab() {
    this.show(false);
    this.mState = false;
  }

  private show(chosen: boolean) {
    if (this.objPress) this.objPress.active = chosen;
    if (this.objCommom) this.objCommom.active = !chosen;
  }
}
