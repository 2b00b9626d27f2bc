import { countText } from '../../app/amounts';
import { UIText } from '../../app/UIText';
import { Label, Node } from '../../engine';
import { getItemRow } from '../../items/itemRows';
import type { BlackMallGoodsEntry } from './BlackMallGoodsEntry';
import { GoodsTileRow } from './GoodsTileRow';

/** Goods of an activity's market. */
export class UIActivityBlackMallItem extends GoodsTileRow.with({ objZhe: Node, labZhe: Label }) {
  declare data: BlackMallGoodsEntry;

  override dataChanged() {
    const { data, game } = this;
    const { conf } = data;
    const { playerActivityManager, shopManager } = game;
    const item = getItemRow(game, conf.itemId);
    this.showGoods({
      name: item.name,
      icon: item.icon,
      resBundle: item.resBundle,
      quality: item.quality,
      count: countText(conf.itemCount),
      limit: () => ({ bought: data.data.buyTimes, limit: conf.limit }),
      isSoldOut: () => playerActivityManager.isBlackMallSellOut(data),
      price: () => shopManager.getShopGoodsPrice(conf.price),
    });
    const tenths = conf.showDiscount;
    this.objZhe.active = tenths >= 3 && tenths <= 8;
    this.labZhe.string = this.objZhe.active ? UIText[`activity_discount_${tenths}` as 'activity_discount_3'] : '';
  }

  onBtnClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIActivityBlackMallSecond', this.data);
  }
}
