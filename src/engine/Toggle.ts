import { Button } from './Button';
import type { Node } from './Node';
import type { Touch } from './Touch';

/** A button that is on or off. Emits "toggle" on its node, with itself, when the player flips it. */
export class Toggle extends Button {
  override copied = ['target', 'grayWhenDisabled', 'interactable', 'checkMark', 'isChecked'];
  private _checkMark: Node | null = null;
  private _isChecked = false;

  /** Shown while it is on. */
  get checkMark() {
    return this._checkMark;
  }

  set checkMark(value: Node | null) {
    this._checkMark = value;
    this.showMark();
  }

  get isChecked() {
    return this._isChecked;
  }

  set isChecked(value: boolean) {
    this._isChecked = value;
    this.showMark();
  }

  private showMark() {
    if (this._checkMark) this._checkMark.active = this._isChecked;
  }

  protected override click(touch: Touch) {
    this.isChecked = !this.isChecked;
    super.click(touch);
    this.node.emit('toggle', this);
  }
}
