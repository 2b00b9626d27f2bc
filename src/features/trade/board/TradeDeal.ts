import type { GameApplication } from '../../../game/GameApplication';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';
import { boardOf } from '../boardOf';
import type { TradeBaseType } from '../TradeBaseType';
import type { TradeBoard } from '../TradeBoard';

/**
 * A deal with the boat at the quay. When the boat leaves, it is off; when the player has more or less of the goods, it is
 * done, also if the answer gets lost.
 */
export class TradeDeal extends Panel {
  override depth = IPanelDepth.PanelThree;
  override isAboutOne = true;
  protected board!: TradeBoard;
  /** The boat's visit. */
  protected seq = 0;

  protected begin(game: GameApplication, type: TradeBaseType, goodsId: number) {
    const board = boardOf(game, type);
    this.board = board;
    this.seq = board.getBoat()?.seq ?? 0;
    this.scope.watch(
      () => board.getBoat()?.seq ?? 0,
      () => this.boatLeaves(),
    );
    this.closeOnChange(() => board.getHeld(goodsId));
  }

  protected boatLeaves() {
    this.game.guiTipsManager.showTips('tips_UITradeGame_boatZoule');
    this.onBtnClosedClick();
  }
}
