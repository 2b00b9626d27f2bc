import { Label, Node, tween } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { GUIManager } from '../GUIManager';
import { IPanelDepth } from '../IPanelDepth';
import { Panel } from '../Panel';

/** Seconds between two steps of the running dots. */
const DOT_INTERVAL = 0.2;
/** Seconds before the words appear: what is ready by then needs none. */
const PATIENCE = 0.25;

/** Asks for patience until a promise settles. Taps are held off from the first moment. */
export class UIWait extends Panel.with({
  /** All that can be seen. */
  box: Node,
  lab_pleaseWait: Label,
  /** The running dots. */
  labPoint: Label,
}) {
  override depth = IPanelDepth.PanelFour;

  override onShow(game: GameApplication, { target }: { target: Promise<unknown> }) {
    this.lab_pleaseWait.string = game.multilingualManager.pleaseWait;
    this.box.opacity = 0;
    tween(this.box).delay(PATIENCE).to(0.15, { opacity: 255 }).start();
    this.leaveDialogBright(game.guiManager);
    let step = 0;
    this.schedule(() => {
      step = (step + 1) % 4;
      this.labPoint.string = '.'.repeat(step);
    }, DOT_INTERVAL);
    // A tutorial goes on behind it: its hand stays.
    const close = () => game.guiManager.closePanel(this, false);
    target.then(close, close);
  }

  /** A short wait doesn't take the mask from an open dialog, which would get dark for a moment. */
  private leaveDialogBright(guiManager: GUIManager) {
    this.showMask = !guiManager.getPanels().some((panel) => panel !== this && panel.showMask);
    this.scheduleOnce(() => {
      this.showMask = true;
      guiManager.applyRules();
    }, PATIENCE);
  }
}
