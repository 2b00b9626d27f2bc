import { getGDShopGoodsConfigName } from '../../app/configTexts';
import { Node } from '../../engine';
import type { ShopGoodsEntry } from '../shops/ShopGoodsEntry';
import { GoodsTileRow } from './GoodsTileRow';

/** Goods of a shop for what the player holds. */
export class UIActivityShopGoodsItem extends GoodsTileRow.with({ obj_doubleZhe: Node }) {
  declare data: ShopGoodsEntry;

  override dataChanged() {
    const { data, game } = this;
    const { conf, info } = data;
    const { shopManager } = game;
    this.showGoods({
      name: getGDShopGoodsConfigName(game, conf),
      icon: conf.icon,
      resBundle: conf.resBundle,
      quality: conf.quality,
      count: String(shopManager.getShowAwardCount(data)),
      limit: () => ({ bought: info.buyTimes, limit: conf.limit }),
      isSoldOut: () => shopManager.isSellOut(data),
      price: () => shopManager.getPriceHere(data),
    });
    this.scope.bind(this.obj_doubleZhe, 'active', () => info.showDouble);
  }

  onBtnClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIShopSecond', this.data);
  }
}
