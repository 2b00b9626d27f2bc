import { Label } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { EMShopType } from '../shops/EMShopType';
import { showGoods } from '../shops/showGoods';

/** Here hunters spend their tickets. */
export class UIHuntingShop extends Panel.with({ labTitle: Label, UIItemsEx }) {
  override closesOutside = true;

  override onShow(game: GameApplication) {
    this.labTitle.string = game.shopManager.getShopName(EMShopType.ShoeLieShop);
    showGoods(game, this, this.UIItemsEx, () => EMShopType.ShoeLieShop);
  }
}
