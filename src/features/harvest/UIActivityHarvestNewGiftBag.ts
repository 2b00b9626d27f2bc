import { ShopPage } from '../activities/ShopPage';

/** Gift packs with coins for the machine. */
export class UIActivityHarvestNewGiftBag extends ShopPage {
  override showMask = true;
  override closesOutside = true;

  protected override readonly source = {
    getActiveEndAt: () => this.game.activityHarvestNewManager.getActiveEndAt(),
    getShopList: () => this.game.activityHarvestNewManager.getCashShopList(),
  };
}
