import { UIText } from '../../../app/UIText';
import { Label } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';

/** Says that the places are being settled, until that is over. */
export class UIPeakArenaJieSuanIng extends Panel.with({ labCD: Label }) {
  override depth = IPanelDepth.PanelFour;

  override onShow({ gameDataManager, peakArenaManager }: GameApplication) {
    this.scope.follow(
      () => peakArenaManager.getJieSuanEnd(),
      (seconds) => {
        this.labCD.string = UIText.jiesuantime_maohao + gameDataManager.getSecondTime(seconds);
        if (seconds <= 0) this.onBtnClosedClick();
      },
    );
  }
}
