import { Label } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { View } from '../../../ui/View';
import { EMUIShopType } from '../../shops/EMUIShopType';

/** What the workshop sells: gems, and blueprints to lay them on. */
export class UIGemPanelBuy extends View.with({
  labGemTitle: Label,
  buyGemUIItemsEx: UIItemsEx,
  labTuZhiTitle: Label,
  buyTuzhiUIItemsEx: UIItemsEx,
}) {
  setData(game: GameApplication) {
    const { shopManager } = game;
    const { BuyGemShop, BuyTuZhiShop } = EMUIShopType;
    this.labGemTitle.string = shopManager.getShopName(BuyGemShop);
    this.labTuZhiTitle.string = shopManager.getShopName(BuyTuZhiShop);
    this.buyGemUIItemsEx.setData(game, shopManager.getShoopGoods(BuyGemShop));
    this.buyTuzhiUIItemsEx.setData(game, shopManager.getShoopGoods(BuyTuZhiShop));
  }
}
