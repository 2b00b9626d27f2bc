import { Node, tween } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { IPanelDepth } from '../IPanelDepth';
import { Panel } from '../Panel';
import { FADE_TIME } from './UIPanelTransitionShow';

/** Takes the place of the covering overlay without a visible change, and lets the screen fade in. */
export class UIPanelTransitionHide extends Panel.with({ anim: Node }) {
  override showMask = false;
  override depth = IPanelDepth.PanelFour;

  override onShow(game: GameApplication) {
    this.PlayAnim();
    game.panelTransitionManager.closeTransShow();
  }

  async PlayAnim() {
    await tween(this.anim).to(FADE_TIME, { opacity: 0 }).start();
    if (this.isValid) this.game.panelTransitionManager.closePanel(this);
  }
}
