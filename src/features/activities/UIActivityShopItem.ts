import { getGDShopGoodsConfigName } from '../../app/configTexts';
import { UIText } from '../../app/UIText';
import { Label, Node } from '../../engine';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { optional } from '../../ui/View';
import { buyGoods } from '../shops/buying';
import { limitText } from '../shops/limitText';
import type { ShopGoodsEntry } from '../shops/ShopGoodsEntry';

/** A gift pack, free or for money. */
export class UIActivityShopItem extends UIItemTemplate.with({
  labTitle: Label,
  /** What it holds. */
  UIItemsEx,
  lablimit: Label,
  btnBuy: Node,
  btnBuylab: Label,
  /** A free one waits. */
  btnBuyRed: optional(Node),
  /** In the button's place when it is sold out. */
  objBuySucc: Node,
}) {
  declare data: ShopGoodsEntry;

  override dataChanged() {
    const { data, game, scope } = this;
    const { conf } = data;
    const { shopManager } = game;
    const price = () => shopManager.getPriceHere(data);
    const isSoldOut = () => shopManager.isSellOut(data);
    this.labTitle.string = getGDShopGoodsConfigName(game, conf);
    scope.follow(
      () => shopManager.getPackageData(data).list,
      (list) => this.UIItemsEx.setData(game, list),
    );
    scope.bind(this.lablimit, 'string', () => this.describeLimit());
    scope.bind(this.btnBuylab, 'string', () => {
      const cost = price();
      return cost ? this.describePrice(cost.costNum / 100) : this.freeText;
    });
    scope.bind(this.btnBuy, 'active', () => !isSoldOut());
    scope.bind(this.objBuySucc, 'active', isSoldOut);
    if (this.btnBuyRed) scope.bind(this.btnBuyRed, 'active', () => !isSoldOut() && !price());
  }

  /** On the button of a free one. */
  protected get freeText() {
    return UIText.free;
  }

  protected describePrice(yuan: number) {
    return this.game.multilingualManager.getYuan(yuan);
  }

  protected describeLimit() {
    const { conf, info } = this.data;
    return limitText(info.buyTimes, conf.limit);
  }

  onBtnBuyClick() {
    return buyGoods(this.game, this.data);
  }
}
