import { IPanelDepth } from '../../ui/IPanelDepth';
import { ShopPage } from '../activities/ShopPage';

/** Gift packs with shovels. */
export class UIActivityHoliday51CashShop extends ShopPage {
  override showMask = true;
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;

  protected override readonly source = {
    getActiveEndAt: () => this.game.activityHoliday51Manager.getActiveEndAt(),
    getShopList: () => this.game.activityHoliday51Manager.getCashShopList(),
  };
}
