import { Button, Node } from '../../../engine';
import { type Face, FacePicker } from './FacePicker';

/** The emoji above the line in which the player writes. */
export class UIGuildChatNewFacePanel extends FacePicker.with({ open: Node, btnMask: Button }) {
  /** Called with the emoji that is chosen. */
  declare data: (face: Face) => void;

  protected override onChosen(face: Face) {
    this.data(face);
  }
}
