import type { GameApplication } from '../../../game/GameApplication';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import type { TradeBaseType } from '../TradeBaseType';
import { TradersPanel } from './TradersPanel';

/** In which places the traders have ended. */
export class UITradeRank extends TradersPanel {
  override depth = IPanelDepth.PanelFour;

  override onShow(game: GameApplication, type: TradeBaseType) {
    this.showTraders(game, type);
  }
}
