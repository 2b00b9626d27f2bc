import type { Row } from '../../../app/data';
import { Button, Node } from '../../../engine';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import type { FaceChoice } from './UIFaceItem';

export type Face = Row<'Expression'>;

/** Seconds until the next emoji. */
const PAUSE = 2;

/** The emoji to choose from, and the button that opens them. */
export abstract class FacePicker extends UIItemTemplate.with({
  btnFace: Button,
  /** In its place after a choice, for a moment. */
  btnFaceGray: Node,
  faceUIItemsEx: UIItemsEx,
}) {
  protected abstract onChosen(face: Face): void;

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
    this.onChosen(face);
  }

  private setTired(isTired: boolean) {
    this.btnFace.node.active = !isTired;
    this.btnFaceGray.active = isTired;
  }
}
