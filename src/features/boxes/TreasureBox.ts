import { ClientUtil } from '../../app/ClientUtil';
import { Skeleton, Sprite, stopTweens, tween } from '../../engine';
import type { GDItem } from '../../generated/records';
import { showPicture } from '../../items/icons/showPicture';
import { getItemRow } from '../../items/itemRows';
import { View } from '../../ui/View';

/** Opacity of the piece on the open box. */
const SHOWN = 180;
/** There are opening animations for so many qualities. */
const TOP_OPENING = 10;

/** Whatever lies in a box. */
type Piece = Pick<GDItem, 'templateId'>;

/** How the treasure box looks: closed, opening, open with a piece in it. */
export class TreasureBox extends View.with({
  openBox: Skeleton,
  /** Light around the piece. */
  openBoxEffent: Skeleton,
  equipIcon: Sprite,
}) {
  private isOpen = false;

  /** Trembles until the server has answered. */
  wait() {
    this.openBox.play('wait', true);
  }

  /** Resolves when the lid flies open. The piece's picture is on its way meanwhile. */
  async open(piece: Piece) {
    const { openBox } = this;
    this.showIcon(piece);
    this.equipIcon.node.opacity = 0;
    this.isOpen = true;
    const { quality } = getItemRow(ClientUtil.game, piece.templateId);
    const lidOpens = new Promise<void>((resolve) => {
      openBox.onEvent = () => resolve();
    });
    // Without the event the end of the animation has to do.
    await Promise.race([lidOpens, openBox.play(`kai${Math.min(quality, TOP_OPENING)}`)]);
    openBox.onEvent = null;
    this.playOpenBoxEffect('come2', false, true);
  }

  /** The piece comes out, to be seen for a moment. */
  lift() {
    const { node } = this.equipIcon;
    node.setPosition(0, -70);
    tween(node).to(0.4, { opacity: SHOWN }).start();
    tween(node).to(0.2, { y: 0 }, 'sineOut').start();
  }

  /** The piece lies on the open box. */
  show(piece: Piece) {
    const { node } = this.equipIcon;
    this.showIcon(piece);
    stopTweens(node);
    node.setPosition(0, 0);
    node.opacity = SHOWN;
    if (!this.isOpen) this.openBox.play('open');
    this.isOpen = true;
    this.playOpenBoxEffect('stand', true, true);
  }

  /** Resolves when the piece has gone and the box is shut. */
  async close() {
    tween(this.equipIcon.node).to(0.2, { opacity: 0 }).start();
    this.playOpenBoxEffect('come2', false, false);
    this.isOpen = false;
    await this.openBox.play('close');
  }

  /** Closed, at once. */
  rest() {
    const { node } = this.equipIcon;
    stopTweens(node);
    node.opacity = 0;
    this.openBox.play('dong');
    this.playOpenBoxEffect('come2', false, false);
    this.isOpen = false;
  }

  showIcon(piece: Piece) {
    const { icon, resBundle } = getItemRow(ClientUtil.game, piece.templateId);
    showPicture(ClientUtil.game, this.equipIcon, icon, resBundle);
  }

  private playOpenBoxEffect(effectName: string, isLoop: boolean, isshow: boolean) {
    this.openBoxEffent.node.active = isshow;
    this.openBoxEffent.play(effectName, isLoop);
  }
}
