/*
 * Feeds the general shop page with the festival's end and its packs.
 */
import { ShopPage } from '../activities/ShopPage';

/** Gift packs with watering cans. */
export class UIActivityHolidaySpringPackage extends ShopPage {
  override showMask = true;
  override closesOutside = true;

  /**
   * The arrows read the game when called, not while the panel is being constructed.
   */
  protected override readonly source = {
    getActiveEndAt: () => this.game.activityHolidaySpringManager.getActiveEndAt(),
    getShopList: () => this.game.activityHolidaySpringManager.getPackageList(),
  };

  onBtnHelpClick() {
    this.game.activityHolidaySpringManager.openHelp(this);
  }
}
