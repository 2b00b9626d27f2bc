import { Button, Component } from '../../engine';

/** Buttons that can't be pressed while what one of them began is still going on. */
export class ButtonEx extends Component {
  /** True: busy. */
  setState(busy: boolean) {
    for (const button of this.node.getComponentsInChildren(Button)) button.interactable = !busy;
  }
}
