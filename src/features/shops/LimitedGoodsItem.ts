import { Label } from '../../engine';
import { GoodsView } from './GoodsView';
import { limitText } from './limitText';

/** Goods of a feature's own shop, of which there may be only so many. */
export class LimitedGoodsItem extends GoodsView.with({ labXianGou: Label }) {
  override dataChanged() {
    super.dataChanged();
    const { conf, info } = this.data;
    this.scope.bind(this.labXianGou, 'string', () => limitText(info.buyTimes, conf.limit));
  }

  onBtnClick() {
    const { data, game } = this;
    if (!game.shopManager.isSellOut(data)) game.guiManager.pushPanelFrom(this, 'UIShopSecond', data);
  }
}
