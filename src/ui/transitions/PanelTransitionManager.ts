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

  constructor(
    private readonly game: GameApplication,
    private readonly panelTransitionContainer: Node,
  ) {}

  /** Resolves when the screen is covered; at once when there is nothing to cover it with. */
  async showTransition() {
    const covered = new Defer();
    const overlay = await this.pushPanel(UIPanelTransitionShow);
    if (!overlay) return;
    overlay.func = covered.resolve;
    await covered.promise;
  }

  /** Uncovers the screen, as soon as it is wholly covered. */
  hideTransition() {
    const overlay = this.uiPanelTransitionShow;
    if (!overlay?.isPlayIng) {
      this.uncover();
      return;
    }
    const { func } = overlay;
    overlay.func = () => {
      func?.();
      this.uncover();
    };
  }

  private async uncover() {
    // Without the second overlay the first one leaves all the same.
    if (!(await this.pushPanel(UIPanelTransitionHide))) this.closeTransShow();
  }

  closeTransShow() {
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
