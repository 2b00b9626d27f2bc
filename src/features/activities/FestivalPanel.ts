import { Label } from '../../engine';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';
import type { Activity } from './Activity';
import { showTimeLeft, type TimeForm } from './showTimeLeft';

/**
 * A festival's own screen, which goes when the festival ends. Its layout is `Festival` of festivalPages.tsx.
 *
 *     override onShow(game: GameApplication) {
 *       if (!this.stayUntilEnd(game.activityHarvestManager, UIText.harvest_end)) return;
 */
export class FestivalPanel extends Panel.with({ labTime: Label }) {
  override showMask = false;
  override depth = IPanelDepth.PanelOne;

  /** Shows how long it still runs. False: it is over, and so is the panel. At the end the player reads `farewell`. */
  protected stayUntilEnd(festival: Activity, farewell: string, form?: TimeForm): boolean {
    showTimeLeft(this, this.labTime, () => festival.getActiveEndAt(), {
      form,
      onEnd: () => {
        this.game.guiManager.showTips(farewell);
        this.onBtnClosedClick();
      },
    });
    return this.isValid;
  }
}
