import { Label, Node } from '../../../engine';
import { GoodsView } from '../../shops/GoodsView';
import { limitText } from '../../shops/limitText';
import { UIFishShopSecond } from './UIFishShopSecond';

/** Goods of the fishers' shop. */
export class UIFishShopItem extends GoodsView.with({ countShop: Label, firstDoubleNode: Node }) {
  /** What can be had again and again needn't be fetched. */
  protected override get isGift() {
    return super.isGift && this.data.conf.limit > 0;
  }

  override dataChanged() {
    super.dataChanged();
    const { conf, info } = this.data;
    this.countShop.node.active = conf.limit > 0;
    this.scope.bind(this.firstDoubleNode, 'active', () => info.showDouble);
    this.scope.bind(this.countShop, 'string', () => limitText(info.buyTimes, conf.limit));
  }

  onBtnClick() {
    this.game.guiManager.pushPanelFrom(this, UIFishShopSecond, this.data);
  }
}
