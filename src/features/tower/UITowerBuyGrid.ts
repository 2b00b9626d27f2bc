import { TowerPurchase } from './TowerPurchase';

/** Opens the next slot for cards. */
export class UITowerBuyGrid extends TowerPurchase {
  protected getPrice() {
    const { staticConfig, towerManager } = this.game;
    return staticConfig.SettingConfig.towerSlotCost?.[towerManager.getInfo()!.cardSlotCount];
  }

  protected buy() {
    return this.game.towerManager.getInfo()!.requestOpenSlot();
  }
}
