import { UIText } from '../../../app/UIText';
import { Label, Node, Sprite } from '../../../engine';
import type { GDTradeBoatShop } from '../../../generated/records';
import { UICostIdNumTemplate } from '../../../items/icons/UICostIdNumTemplate';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { boardOf } from '../boardOf';
import type { UITradeBaseData } from '../TradeBaseType';
import { showTradeGoods } from './showTradeGoods';
import { UITradeGameGoodsBuy } from './UITradeGameGoodsBuy';

/** Goods on the boat's stall, with their price and how many of them the player has. */
export class UITradeGameBoatShopItem extends UIItemTemplate.with({
  icon: Sprite,
  labName: Label,
  objCost: Node,
  UICostIdNum: UICostIdNumTemplate,
  objFree: Node,
  objHeld: Node,
  labHeld: Label,
}) {
  declare data: UITradeBaseData & { data: GDTradeBoatShop };
  private isKnown = false;

  override dataChanged() {
    const { data, game, scope } = this;
    const { data: offer, type } = data;
    const board = boardOf(game, type);
    this.isKnown = showTradeGoods(game, offer.goodsId, this.icon, this.labName);
    this.objCost.active = this.isKnown;
    scope.follow(
      () => offer.price,
      (price) => {
        this.objFree.active = price === 0;
        this.UICostIdNum.node.active = price > 0;
        this.UICostIdNum.setData(game, board.coin, price, true);
      },
    );
    const held = () => board.getHeld(offer.goodsId);
    scope.bind(this.objHeld, 'active', () => held() > 0);
    scope.bind(this.labHeld, 'string', () => String(held()));
  }

  onBtnClick() {
    const { data, game } = this;
    const { guiManager, rootModel } = game;
    const board = boardOf(game, data.type);
    const refusal = board.getBuyRefusal();
    if (!this.isKnown) return;
    if (refusal) guiManager.showTips(refusal);
    else if (!rootModel.IsEnough(board.coin, data.data.price)) {
      guiManager.showTips(UIText.tips_UITradeGame_tradeMoneyIsNotEnough);
    } else if (board.getBagCurCount() >= board.getBagMaxCount()) {
      guiManager.showTips(UIText.tips_UITradeGame_tradeCangKuIsFull);
    } else guiManager.pushPanelFrom(this, UITradeGameGoodsBuy, data);
  }
}
