import { GoodsView } from '../../shops/GoodsView';

/** Gems and blueprints that the workshop sells. A tap asks whether to buy. */
export class UIGemstoneShopItem extends GoodsView {
  onBtnClick() {
    const { data, game } = this;
    if (!game.shopManager.isSellOut(data)) game.guiManager.pushPanel('UIShopSecond', data);
  }
}
