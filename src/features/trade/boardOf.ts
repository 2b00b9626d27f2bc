import type { GameApplication } from '../../game/GameApplication';
import { TradeBaseType } from './TradeBaseType';
import type { TradeBoard } from './TradeBoard';

/** Where the board and its dialogs have everything from, by the game that is played. */
export function boardOf(game: GameApplication, type: TradeBaseType): TradeBoard {
  if (type === TradeBaseType.trade) return game.tradeManager;
  return game.activityAnchorManager.makeAnchorTradeMapData();
}
