import { Button } from '../../../engine';
import { FireworksEntrustMassSaleInfo } from './FireworksEntrustMassSaleInfo';
import type { FireworksMarket } from './FireworksMarket';
import { FireworksOrderList } from './FireworksOrderList';
import { UIActFireworksTradeMassSale } from './UIActFireworksTradeMassSale';

/** Where the player sells fireworks to others who look for some. */
export class UIActFireworksTradeSale extends FireworksOrderList.with({ btnSale: Button }) {
  protected override get button() {
    return this.btnSale;
  }

  protected override fetch() {
    return this.game.actFireworksManager.getMarketBuyList();
  }

  protected override openTrade(order: FireworksMarket) {
    const { game } = this;
    game.guiManager.pushPanelFrom(this, UIActFireworksTradeMassSale, new FireworksEntrustMassSaleInfo(game, order));
  }
}
