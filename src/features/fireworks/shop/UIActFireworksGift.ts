import { IPanelDepth } from '../../../ui/IPanelDepth';
import { ShopPage } from '../../activities/ShopPage';
import { EMShopType } from '../../shops/EMShopType';
import { showFestivalTime } from '../showFestivalTime';

/** Bags with coins and materials. */
export class UIActFireworksGift extends ShopPage {
  override showMask = true;
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;

  protected override readonly source = {
    getActiveEndAt: () => this.game.actFireworksManager.actTimeObj.value.endTime,
    getShopList: () => this.getGiftList(),
  };

  protected override showTime() {
    showFestivalTime(this, this.labTime);
  }

  /** Where nothing can be paid for, only what is free. */
  private getGiftList() {
    const { actFireworksManager, shopManager } = this.game;
    const bags = shopManager.getShoopGoods(EMShopType.FireworksGift);
    return actFireworksManager.supportPayment() ? bags : bags.filter((bag) => !shopManager.getPriceHere(bag));
  }
}
