import { getGDShopGoodsConfigName } from '../../app/configTexts';
import { Label, Node, Sprite } from '../../engine';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { ContentSwitch } from '../../ui/widgets/ContentSwitch';
import { buyGoods } from '../shops/buying';
import type { ShopGoodsEntry } from '../shops/ShopGoodsEntry';

/** One package of a shop, free or for money. */
export class UIPackageDailyItem extends UIItemTemplate.with({
  labName: Label,
  bg: Sprite,
  UIItemsEx,
  /** Its children "buy" and "get" are what the button says. */
  labs: ContentSwitch,
  labMoney: Label,
  objCanBuy: Node,
  objShouQing: Node,
  objDailyFreeRed: Node,
}) {
  declare data: ShopGoodsEntry;

  override dataChanged() {
    const { data, game, scope } = this;
    const { atlasManager, shopManager } = game;
    const { conf, list } = shopManager.getPackageData(data);
    const price = shopManager.getPriceHere(data);
    this.labName.string = getGDShopGoodsConfigName(game, data.conf);
    atlasManager.AttachImage(this.bg, conf.backGroundIcon);
    this.UIItemsEx.setData(game, list);
    this.labs.setName(price ? 'buy' : 'get');
    if (price) this.labMoney.string = String(price.costNum / 100);

    scope.bind(this.objShouQing, 'active', () => shopManager.isSellOut(data));
    scope.bind(this.objCanBuy, 'active', () => !shopManager.isSellOut(data));
    scope.bind(this.objDailyFreeRed, 'active', () => !price && !shopManager.isSellOut(data));
  }

  onBtnMoneyClick() {
    return buyGoods(this.game, this.data);
  }
}
