import { UIText } from '../../../app/UIText';
import { Button, Label, Node, Sprite } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { getItemRow } from '../../../items/itemRows';
import { UIEditBox } from '../../../ui/widgets/UIEditBox';
import type { UITradeBaseData } from '../TradeBaseType';
import type { Stock } from '../TradeBoard';
import { showTradeGoods } from './showTradeGoods';
import { TradeDeal } from './TradeDeal';

/** Sells goods to the boat. What it has no use for brings little. */
export class UITradeGameGoodsSell extends TradeDeal.with({
  icon: Sprite,
  labName: Label,
  labHaveCount: Label,
  labPaid: Label,
  objDesc: Node,
  labUpNoHaveSellDesc: Label,
  count: UIEditBox,
  labNeedMoney: Label,
  iconNeedMoney: Sprite,
  btnSell: Button,
}) {
  private stock!: Stock;

  override onShow(game: GameApplication, { data: stock, type }: UITradeBaseData & { data: Stock }) {
    this.begin(game, type, stock.goodsID);
    const { board, scope } = this;
    this.stock = stock;
    showTradeGoods(game, stock.goodsID, this.icon, this.labName);
    this.objDesc.active = !board.canSell(stock);
    this.labUpNoHaveSellDesc.string = board.getGoodsNotInBoatSellDesc();
    scope.bind(this.labHaveCount, 'string', () => String(stock.goodsCnt));
    scope.bind(this.labPaid, 'string', () => String(stock.avgPrice));
    this.count.setData(game, {
      min: 0,
      get max() {
        return stock.goodsCnt;
      },
      cur: 1,
    });
    const { icon, resBundle } = getItemRow(game, board.coin);
    game.atlasManager.AttachImage(this.iconNeedMoney, icon, resBundle);
    scope.bind(this.labNeedMoney, 'string', () => String(board.getProceeds(stock, this.count.curValue)));
  }

  async onBtnSellClick() {
    const { board, game, seq, stock } = this;
    const { curValue } = this.count;
    if (curValue === 0) {
      game.guiTipsManager.showTips(UIText.noSleectAnyCount, false);
      return;
    }
    const { x, y } = this.btnSell.node.toWorld();
    const { awards } = await board.requestSell(seq, stock.goodsID, curValue);
    game.soundManager.palySound('trade_sold');
    game.propInit.showReward(x, y, awards);
    game.guiTipsManager.showTips(UIText.sellSucc, false);
  }
}
