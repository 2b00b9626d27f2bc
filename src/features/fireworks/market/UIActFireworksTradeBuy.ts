import { UIText } from '../../../app/UIText';
import { Button } from '../../../engine';
import { EMFireworksOrderType } from '../../../generated/records';
import { FireworksEntrustMassBuyInfo } from './FireworksEntrustMassBuyInfo';
import { FireworksMarket } from './FireworksMarket';
import { FireworksOrderList } from './FireworksOrderList';
import { UIActFireworksTradeItem } from './UIActFireworksTradeItem';
import { UIActFireworksTradeMassBuy } from './UIActFireworksTradeMassBuy';

/** Where the player buys fireworks: from the keeper, who always has some, or cheaper from others. */
export class UIActFireworksTradeBuy extends FireworksOrderList.with({
  npcNode: UIActFireworksTradeItem,
  btnBuy: Button,
}) {
  protected override get button() {
    return this.btnBuy;
  }

  override dataChanged() {
    this.keeper = new FireworksMarket({
      orderId: '',
      playerId: '',
      playerName: UIText.fireworksKeeper,
      orderType: EMFireworksOrderType.Sell,
      price: this.game.staticConfig.FireworksBaseConfig.npcSellPrice,
      count: Number.MAX_SAFE_INTEGER,
      soldCount: 0,
      buyCount: 0,
      createTime: 0,
    });
    this.npcNode.updateItem(this.game, 0, this.keeper);
    super.dataChanged();
  }

  protected override fetch() {
    return this.game.actFireworksManager.getMarketSaleList();
  }

  protected override openTrade(order: FireworksMarket) {
    const { game } = this;
    game.guiManager.pushPanelFrom(this, UIActFireworksTradeMassBuy, new FireworksEntrustMassBuyInfo(game, order));
  }
}
