import { Defer, type Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { makePanel } from '../makePanel';
import type { Panel, PanelClass } from '../Panel';
import { UIPanelTransitionHide } from './UIPanelTransitionHide';
import { UIPanelTransitionShow } from './UIPanelTransitionShow';

/** Covers the screen with a fade while pages change beneath it. Its overlays lie outside the panel stack. */
export class PanelTransitionManager {
  /** The overlay that covers the screen now, or is about to. */
  uiPanelTransitionShow: UIPanelTransitionShow | null = null;
  /** There while the screen is covered, or is about to be; resolves when it is. */
  private covered: Promise<void> | null = null;
  /** The second overlay is on its way. */
  private isLifting = false;
  /** The cover has left early; the page that was to come will still ask for that. */
  private hasLeft = false;

  constructor(
    private readonly game: GameApplication,
    private readonly panelTransitionContainer: Node,
  ) {}

  /** Resolves when the screen is covered; at once when there is nothing to cover it with. */
  async showTransition() {
    this.hasLeft = false;
    this.covered ??= this.cover();
    await this.covered;
  }

  private async cover() {
    const covered = new Defer();
    const overlay = await this.pushPanel(UIPanelTransitionShow);
    if (!overlay) {
      this.covered = null;
      return;
    }
    overlay.func = covered.resolve;
    await covered.promise;
  }

  /** Uncovers the screen, as soon as it is wholly covered. */
  hideTransition() {
    if (!this.hasLeft) this.lift();
    this.hasLeft = false;
  }

  /** Uncovers the screen, if it is covered, because nobody else may do so any more. */
  leave() {
    if (!this.covered || this.isLifting) return;
    this.hasLeft = true;
    this.lift();
  }

  private async lift() {
    if (this.isLifting) return;
    this.isLifting = true;
    await this.covered;
    // Without the second overlay the first one leaves all the same.
    if (!(await this.pushPanel(UIPanelTransitionHide))) this.closeTransShow();
    this.isLifting = false;
  }

  closeTransShow() {
    this.covered = null;
    if (this.uiPanelTransitionShow) this.closePanel(this.uiPanelTransitionShow);
  }

  async pushPanel<P extends Panel>(type: PanelClass<P>, data?: unknown): Promise<P | null> {
    const overlay = await makePanel(this.game, type, type.bundleName);
    if (!overlay) return null;
    this.panelTransitionContainer.addChild(overlay.node);
    overlay.onShow(this.game, data);
    return overlay;
  }

  closePanel(overlay: Panel) {
    overlay.onHide();
    overlay.node.destroy();
  }
}
