import { Label } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { EMShopType } from '../shops/EMShopType';

/** Here hunters spend their tickets. */
export class UIHuntingShop extends Panel.with({ labTitle: Label, UIItemsEx }) {
  override showMask = true;
  override depth = IPanelDepth.PanelTwo;

  override onShow(game: GameApplication) {
    const { shopManager } = game;
    this.labTitle.string = shopManager.getShopName(EMShopType.ShoeLieShop);
    this.UIItemsEx.setData(game, shopManager.getShoopGoods(EMShopType.ShoeLieShop));
  }
}
