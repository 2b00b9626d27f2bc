import { Label } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { PanelGroup } from '../../ui/helpers/PanelGroup';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';
import type { Activity } from './Activity';
import { showTimeLeft } from './showTimeLeft';

/**
 * A festival's own screen. When the festival ends it goes, and with it the pages that it has opened. Its layout is
 * `Festival` of festivalPages.tsx.
 */
export abstract class FestivalPanel extends Panel.with({ labTime: Label }) {
  override depth = IPanelDepth.PanelOne;
  /** What lies over it. */
  protected readonly pages = new PanelGroup();

  protected abstract readonly source: Activity;
  /** What the player reads when it ends. */
  protected abstract readonly farewell: string;

  override onShow(game: GameApplication) {
    showTimeLeft(this, this.labTime, () => this.source.getActiveEndAt(), {
      onEnd: () => {
        game.guiTipsManager.showTips(this.farewell, false);
        this.onBtnClosedClick();
      },
    });
    // It may have ended before it could open.
    if (this.isValid) this.showFestival(game);
  }

  protected abstract showFestival(game: GameApplication): void;

  override onHide() {
    this.pages.close();
  }
}
