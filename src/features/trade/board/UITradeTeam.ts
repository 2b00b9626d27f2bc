import type { GameApplication } from '../../../game/GameApplication';
import type { UITradeBaseData } from '../TradeBaseType';
import { TradersPanel } from './TradersPanel';

/** Who trades against the player, and how rich they are by now. */
export class UITradeTeam extends TradersPanel {
  override onShow(game: GameApplication, { type }: UITradeBaseData) {
    this.showTraders(game, type);
  }
}
