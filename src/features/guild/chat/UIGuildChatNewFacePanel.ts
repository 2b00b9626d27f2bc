import type { Row } from '../../../app/data';
import { Button, Node } from '../../../engine';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import type { FaceChoice } from './UIFaceItem';

type Face = Row<'Expression'>;

/** Seconds until the next emoji. */
const PAUSE = 2;

/** The emoji above the line in which the player writes, and their button. */
export class UIGuildChatNewFacePanel extends UIItemTemplate.with({
  btnFace: Button,
  /** In its place after a choice, for a moment. */
  btnFaceGray: Node,
  open: Node,
  btnMask: Button,
  faceUIItemsEx: UIItemsEx,
}) {
  /** Called with the emoji that is chosen. */
  declare data: (face: Face) => void;

  /** They are made when the player first wants to see them. */
  setFaveItems() {
    if (this.faceUIItemsEx.items.length > 0) return;
    const choices = this.game.staticConfig.ExpressionConfigList.map(
      (data): FaceChoice => ({ data, callback_select: (face) => this.choose(face) }),
    );
    this.faceUIItemsEx.setData(this.game, choices);
  }

  private choose(face: Face) {
    this.setTired(true);
    this.scheduleOnce(() => this.setTired(false), PAUSE);
    this.data(face);
  }

  private setTired(isTired: boolean) {
    this.btnFace.node.active = !isTired;
    this.btnFaceGray.active = isTired;
  }
}
