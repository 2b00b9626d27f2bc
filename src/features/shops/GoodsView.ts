import { getGDShopGoodsConfigName } from '../../app/configTexts';
import { Label, Node, Sprite } from '../../engine';
import { showPicture } from '../../items/icons/showPicture';
import { UICostIdNumTemplate } from '../../items/icons/UICostIdNumTemplate';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { ContentSwitch } from '../../ui/widgets/ContentSwitch';
import type { ShopGoodsEntry } from './ShopGoodsEntry';

/**
 * Goods in a shop's list: what they are, and what they cost. Each shop's own row derives from it and says what a tap
 * does; the layout is `goodsParts` of goods.tsx.
 */
export class GoodsView extends UIItemTemplate.with({
  labName: Label,
  labNum: Label,
  spIcon: Sprite,
  spBg: Sprite,
  /** Its usual look, and the one when it is sold out. */
  btnContent: ContentSwitch,
  UICostIdNum: UICostIdNumTemplate,
  /** Stands for the price of what is free or costs a video. */
  spAd: Node,
  /** On what costs a video. */
  videoSign: Node,
  objRed: Node,
}) {
  declare data: ShopGoodsEntry;

  /** Null: free. */
  get price() {
    return this.game.shopManager.getPriceHere(this.data);
  }

  /** It calls for the player. */
  protected get isGift() {
    return this.game.shopManager.isGift(this.data);
  }

  override dataChanged() {
    const { data, game } = this;
    const { shopManager } = game;
    const { icon, quality, resBundle } = data.conf;
    this.labName.string = getGDShopGoodsConfigName(game, data.conf);
    this.labNum.string = String(shopManager.getShowAwardCount(data));
    showPicture(game, this.spIcon, icon, resBundle);
    game.atlasManager.AttachImage(this.spBg, `icon_quality_0${quality}`);

    this.scope.follow(
      () => Object.entries(this.price ?? {}),
      () => this.showPrice(),
    );
    this.scope.follow(
      () => shopManager.isSellOut(data),
      (isSoldOut) => this.btnContent.setIdx(isSoldOut ? 1 : 0),
    );
    this.scope.bind(this.objRed, 'active', () => this.isGift);
  }

  protected showPrice() {
    const { game, price, UICostIdNum } = this;
    const isAd = game.shopManager.isAdPrice(price);
    const isPriced = price !== null && !isAd;
    this.spAd.active = !isPriced;
    this.videoSign.active = isAd;
    UICostIdNum.node.active = isPriced;
    if (!isPriced) return;
    if (game.shopManager.isCashPrice(price))
      UICostIdNum.showText(game.multilingualManager.getYuan(price.costNum / 100));
    else UICostIdNum.setData(game, price.costId, price.costNum, true);
  }
}
