import { Label } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';

interface ShowData {
  confirmCallback: () => void;
  /** However else it closes. */
  cancelCallback: () => void;
}

/** Says what a place on the market costs, before it is paid. */
export class UITradeSellSecoundConfirm extends Panel.with({ labNum: Label }) {
  override depth = IPanelDepth.PanelFour;
  private showData!: ShowData;

  override onShow(game: GameApplication, showData: ShowData) {
    this.showData = showData;
    this.labNum.string = String(game.staticConfig.AideBaseConfig.aideShelveCost);
  }

  onBtnConfirmClick() {
    this.showData.confirmCallback();
    this.game.guiManager.closePanel(this);
  }

  override onBtnClosedClick() {
    this.showData.cancelCallback();
    super.onBtnClosedClick();
  }
}
