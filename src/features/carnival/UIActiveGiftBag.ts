import { ShopPage } from '../activities/ShopPage';

/** Gift packs. */
export class UIActiveGiftBag extends ShopPage {
  protected override get source() {
    return this.game.activityManager;
  }
}
