import { TowerPurchase } from './TowerPurchase';

/** Asks for other cards in place of those that are offered. */
export class UITowerRefreshReward extends TowerPurchase {
  protected getPrice() {
    return this.game.staticConfig.SettingConfig.towerRefreshCost;
  }

  protected buy() {
    return this.game.towerManager.getInfo()!.requestRefreshCards();
  }
}
