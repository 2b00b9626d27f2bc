import type { GameApplication } from '../../game/GameApplication';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { EMShopType } from '../shops/EMShopType';
import { showGoods } from '../shops/showGoods';

/** What shells buy. */
export class UIActHolidayIsLandShop extends Panel.with({ UIItemsEx }) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication) {
    showGoods(game, this, this.UIItemsEx, () => EMShopType.IsLandShop);
  }
}
