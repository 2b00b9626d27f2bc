import { Button, Label, Node } from '../../engine';
import { View } from '../../ui/View';

/** A button that drops down a list, and shows what was chosen there. */
export class UIEntrustFunctionButton extends View.with({
  btn: Button,
  lab: Label,
  /** Shown while the list is open, and while it is closed. */
  arrow_down: Node,
  arrow_up: Node,
}) {
  /** The list is closed. */
  setCommom() {
    this.setOpen(false);
  }

  /** The list is open. */
  setPress() {
    this.setOpen(true);
  }

  private setOpen(isOpen: boolean) {
    this.arrow_down.active = isOpen;
    this.arrow_up.active = !isOpen;
  }
}
