import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Node } from '../../../engine';
import { UIActivityShopItem } from '../../activities/UIActivityShopItem';

/** One of the festival's bags. */
export class UIActFireworksGiftItem extends UIActivityShopItem.with({
  /** Stands for the currency. */
  money: Node,
}) {
  override dataChanged() {
    super.dataChanged();
    const { shopManager } = this.game;
    this.scope.bind(this.money, 'active', () => !!shopManager.getPriceHere(this.data));
  }

  protected override get freeText() {
    return UIText.frieworksFreeCollection;
  }

  protected override describePrice(yuan: number) {
    return StringUtil.stringFormat(UIText.fireworksBagPrice, yuan);
  }

  protected override describeLimit() {
    const { conf, info } = this.data;
    if (conf.limitReset === 'day' && this.game.shopManager.isSellOut(this.data))
      return UIText.fireworksAvailableTomorrow;
    if (conf.limit <= 0) return '';
    return `${UIText.xiangou_maohao.trimEnd()} ${Math.min(info.buyTimes, conf.limit)}/${conf.limit}`;
  }
}
