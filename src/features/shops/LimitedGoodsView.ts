import { UIText } from '../../app/UIText';
import { Label } from '../../engine';
import { GoodsView } from './GoodsView';

/** Goods that tell how often they can be bought; a tap asks how many. Its layout is `LimitedGoods` of goods.tsx. */
export class LimitedGoodsView extends GoodsView.with({ labXianGou: Label }) {
  override dataChanged() {
    super.dataChanged();
    const { conf, info } = this.data;
    this.scope.bind(this.labXianGou, 'string', () =>
      conf.limit === -1 ? '' : `${UIText.xiangou_maohao}${info.buyTimes}/${conf.limit}`,
    );
  }

  onBtnClick() {
    const { data, game } = this;
    if (!game.shopManager.isSellOut(data)) game.guiManager.pushPanelFrom(this, 'UIShopSecond', data);
  }
}
