import { Label } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { EMShopType } from '../shops/EMShopType';
import { showGoods } from '../shops/showGoods';

/** Here hunters spend their tickets. */
export class UIHuntingShop extends Panel.with({ labTitle: Label, UIItemsEx }) {
  override showMask = true;
  override closesOutside = true;
  override depth = IPanelDepth.PanelTwo;

  override onShow(game: GameApplication) {
    this.labTitle.string = game.shopManager.getShopName(EMShopType.ShoeLieShop);
    showGoods(game, this, this.UIItemsEx, () => EMShopType.ShoeLieShop);
  }
}
