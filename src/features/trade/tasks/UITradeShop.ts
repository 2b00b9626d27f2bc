import { Label } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { EMShopType } from '../../shops/EMShopType';
import { showGoods } from '../../shops/showGoods';

/** A stall at the harbour that takes medals. */
export class UITradeShop extends Panel.with({ Label, UIItemsEx }) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication) {
    this.Label.string = game.shopManager.getShopName(EMShopType.TradeShop);
    showGoods(game, this, this.UIItemsEx, () => EMShopType.TradeShop);
  }
}
