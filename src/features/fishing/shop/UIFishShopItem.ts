import { Label } from '../../../engine';
import { GoodsView } from '../../shops/GoodsView';
import { limitText } from '../../shops/limitText';
import { UIFishShopSecond } from './UIFishShopSecond';

/** Goods of the fishers' shop. */
export class UIFishShopItem extends GoodsView.with({ countShop: Label }) {
  /** Goods for 0 of something are free, too. */
  override get price() {
    const price = super.price;
    return price && price.costNum > 0 ? price : null;
  }

  override dataChanged() {
    super.dataChanged();
    const { conf, info } = this.data;
    this.countShop.node.active = conf.limit > 0;
    this.scope.bind(this.countShop, 'string', () => limitText(info.buyTimes, conf.limit));
  }

  onBtnClick() {
    this.game.guiManager.pushPanelFrom(this, UIFishShopSecond, this.data);
  }
}
