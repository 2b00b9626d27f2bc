import { MarketPage } from '../activities/MarketPage';

/** The market. */
export class UIActivityNewPlayerBlackMall extends MarketPage {
  protected override get source() {
    return this.game.activityNewPlayerManager;
  }
}
