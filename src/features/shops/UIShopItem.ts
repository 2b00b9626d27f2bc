import { UIText } from '../../app/UIText';
import { Label, Node } from '../../engine';
import { buyGoods } from './buying';
import { GoodsView } from './GoodsView';

/** Goods of the market. */
export class UIShopItem extends GoodsView.with({
  objDouble: Node,
  /** How often he has bought it, and how often he can. */
  labBuyTime: Label,
  labKuCun: Label,
}) {
  override dataChanged() {
    super.dataChanged();
    const { conf, info } = this.data;
    this.labKuCun.string = conf.limit > 0 ? UIText.kucun + conf.limit : '';
    this.scope.bind(this.labBuyTime, 'string', () => UIText.buyTimes + UIText.buyTimes_colon + info.buyTimes);
    this.scope.bind(this.objDouble, 'active', () => info.showDouble);
  }

  onBtnClick() {
    return buyGoods(this.game, this.data);
  }
}
