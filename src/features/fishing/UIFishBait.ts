import { BaitPanel } from './BaitPanel';

/** The bait box. */
export class UIFishBait extends BaitPanel {
  onBtnShopClick() {
    this.game.functionManager.openEntry('UIFishShop');
  }
}
