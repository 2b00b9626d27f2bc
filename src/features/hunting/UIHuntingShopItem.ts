import { UIText } from '../../app/UIText';
import { Label } from '../../engine';
import { GoodsView } from '../shops/GoodsView';

/** Goods of the hunters' shop. */
export class UIHuntingShopItem extends GoodsView.with({ labXianGou: Label }) {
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
