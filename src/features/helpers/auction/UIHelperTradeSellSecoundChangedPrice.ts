import type { GameApplication } from '../../../game/GameApplication';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';
import { UIEditBox } from '../../../ui/widgets/UIEditBox';

interface ShowData {
  /** The price so far. */
  number: number;
  callback?: (price: number) => void;
}

/** Asks what a helper shall cost. */
export class UIHelperTradeSellSecoundChangedPrice extends Panel.with({ editBox: UIEditBox }) {
  override depth = IPanelDepth.PanelFour;
  private showData!: ShowData;

  override onShow(game: GameApplication, showData: ShowData) {
    this.showData = showData;
    const { aidePriceMin: min, aidePriceMax: max } = game.staticConfig.AideBaseConfig;
    this.editBox.setData(game, { min, max, cur: showData.number });
  }

  onBtnClick() {
    this.showData.callback?.(this.editBox.curValue);
    this.onBtnClosedClick();
  }
}
