import { ShopPage } from '../activities/ShopPage';

/** Gift packs. */
export class UIActivityCombineServerShop extends ShopPage {
  protected override get source() {
    return this.game.activityCombineServerManager;
  }
}
