import { countText } from '../../../app/amounts';
import { Label, Node, Sprite } from '../../../engine';
import { colors } from '../../../ui/kit/theme';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { boardOf } from '../boardOf';
import type { UITradeBaseData } from '../TradeBaseType';
import type { Stock } from '../TradeBoard';
import { showTradeGoods } from './showTradeGoods';
import { UITradeGameGoodsSell } from './UITradeGameGoodsSell';

/** Goods in the warehouse, and what the boat gives for one of them. */
export class UITradeGameBagItem extends UIItemTemplate.with({
  icon: Sprite,
  labNum: Label,
  /** The boat has no use for them. */
  objNoSell: Node,
  labPrice: Label,
}) {
  declare data: UITradeBaseData & { data: Stock };

  override dataChanged() {
    const { data, game, scope } = this;
    const { data: stock, type } = data;
    const board = boardOf(game, type);
    showTradeGoods(game, stock.goodsID, this.icon);
    scope.bind(this.labNum, 'string', () => countText(stock.goodsCnt));
    scope.bind(this.objNoSell, 'active', () => !board.canSell(stock));
    scope.bind(this.labPrice.node, 'active', () => board.canSell(stock));
    scope.bind(this.labPrice, 'string', () => String(board.getShopPrice(stock.goodsID)));
    scope.bind(this.labPrice, 'color', () => {
      // What each of them would bring or cost the player.
      const gain = board.getShopPrice(stock.goodsID) - stock.avgPrice;
      if (gain === 0) return colors.text;
      return gain > 0 ? colors.good : colors.bad;
    });
  }

  onBtnClick() {
    this.game.guiManager.pushPanelFrom(this, UITradeGameGoodsSell, this.data);
  }
}
