import { ShopPage } from '../activities/ShopPage';

/** Gift packs. */
export class UIActivityNewPlayerShop extends ShopPage {
  protected override get source() {
    return this.game.activityNewPlayerManager;
  }
}
