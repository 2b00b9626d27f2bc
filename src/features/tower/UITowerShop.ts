import { Label } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { EMShopType } from '../shops/EMShopType';
import { showGoods } from '../shops/showGoods';

/** Here climbers spend their tower coins. */
export class UITowerShop extends Panel.with({ Label, UIItemsEx }) {
  override closesOutside = true;

  override onShow(game: GameApplication) {
    this.Label.string = game.shopManager.getShopName(EMShopType.TowerShop);
    showGoods(game, this, this.UIItemsEx, () => EMShopType.TowerShop);
  }
}
