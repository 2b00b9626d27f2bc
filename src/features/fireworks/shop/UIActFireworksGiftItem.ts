import { UIText } from '../../../app/UIText';
import { UIActivityShopItem } from '../../activities/UIActivityShopItem';

/** One of the festival's bags. */
export class UIActFireworksGiftItem extends UIActivityShopItem {
  protected override get freeText() {
    return UIText.frieworksFreeCollection;
  }

  protected override describeLimit() {
    const { conf } = this.data;
    const isBackTomorrow = conf.limitReset === 'day' && this.game.shopManager.isSellOut(this.data);
    return isBackTomorrow ? UIText.fireworksAvailableTomorrow : super.describeLimit();
  }
}
