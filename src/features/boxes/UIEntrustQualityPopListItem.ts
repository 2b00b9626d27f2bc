import { Button, Node } from '../../engine';
import { UITools } from '../../ui/UITools';
import { optional, View } from '../../ui/View';

/** A fixed row of a small list to choose from. */
export class UIEntrustQualityPopListItem extends View.with({
  btn: Button,
  /** The usual look, and that of the chosen row. */
  objCommon: Node,
  objPress: Node,
  /** He can't choose it yet. */
  lock: optional(Node),
}) {
  /** The value that the row stands for; set by the layout. */
  index = 0;
  private callback?: (index: number) => void;

  override onLoad() {
    UITools.AddButtonEvent(this.btn, () => this.callback?.(this.index), this, false);
  }

  onShow(callback: (index: number) => void) {
    this.callback = callback;
  }

  showSelect(isSelected: boolean) {
    this.objPress.active = isSelected;
    this.objCommon.active = !isSelected;
  }
}
