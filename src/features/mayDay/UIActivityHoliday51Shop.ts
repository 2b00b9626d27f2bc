import { IPanelDepth } from '../../ui/IPanelDepth';
import { ShopPage } from '../activities/ShopPage';

/** Goods for the shells that lay under the bushes. */
export class UIActivityHoliday51Shop extends ShopPage {
  override showMask = true;
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;

  protected override get source() {
    return this.game.activityHoliday51Manager;
  }
}
