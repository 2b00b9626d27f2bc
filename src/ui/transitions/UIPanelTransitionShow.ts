import { Node, tween } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { IPanelDepth } from '../IPanelDepth';
import { Panel } from '../Panel';

/** Seconds from clear to covered, and back. */
export const FADE_TIME = 0.4;

/** Fades the screen out, and stays. */
export class UIPanelTransitionShow extends Panel.with({ anim: Node }) {
  override showMask = false;
  override depth = IPanelDepth.PanelFour;
  /** Called when the screen is covered. */
  func: (() => void) | null = null;
  /** It is still getting darker. */
  isPlayIng = false;

  override onShow(game: GameApplication) {
    game.panelTransitionManager.uiPanelTransitionShow = this;
    this.PlayAnim();
  }

  async PlayAnim() {
    this.isPlayIng = true;
    await tween(this.anim).to(FADE_TIME, { opacity: 255 }).start();
    if (!this.isValid) return;
    this.isPlayIng = false;
    this.func?.();
  }

  override onHide() {
    this.game.panelTransitionManager.uiPanelTransitionShow = null;
  }
}
