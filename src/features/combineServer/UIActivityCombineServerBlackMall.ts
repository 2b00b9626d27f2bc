import { MarketPage } from '../activities/MarketPage';

/** The market. */
export class UIActivityCombineServerBlackMall extends MarketPage {
  protected override get source() {
    return this.game.activityCombineServerManager;
  }
}
