import { getGDShopGoodsConfigDesc, getGDShopGoodsConfigName } from '../../../app/configTexts';
import { UIText } from '../../../app/UIText';
import { Label, Node, Sprite } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { UIFishBaseType } from '../../../generated/records';
import { showPicture } from '../../../items/icons/showPicture';
import { UICostIdNumTemplate } from '../../../items/icons/UICostIdNumTemplate';
import { claim } from '../../../items/rewards/claim';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';
import { buyForItems, tellShortage } from '../../shops/buying';
import { EMShopType } from '../../shops/EMShopType';
import { EMUIShopType } from '../../shops/EMUIShopType';
import type { ShopGoodsEntry } from '../../shops/ShopGoodsEntry';
import { closeWhenOver } from '../closeWhenOver';

/** The `type` of attributes that aren't percentages. */
const NUMBER = 1;

/** Sells one goods of the fishers' shop, one at a time, and says what a bait does. */
export class UIFishShopSecond extends Panel.with({
  labName: Label,
  labNum: Label,
  labDesc: Label,
  goodsFfetter: Label,
  spBg: Sprite,
  spIcon: Sprite,
  spend: UICostIdNumTemplate,
  buy: Node,
  freeBuy: Node,
  /** In their place when he has bought all he can. */
  soldOut: Node,
}) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;
  private data!: ShopGoodsEntry;

  override onShow(game: GameApplication, data: ShopGoodsEntry) {
    this.data = data;
    const { conf } = data;
    this.labName.string = getGDShopGoodsConfigName(game, conf);
    this.labDesc.string = getGDShopGoodsConfigDesc(game, conf);
    this.labNum.string = String(conf.showAwardCount);
    this.spBg.image = `icon_quality_0${conf.quality}`;
    showPicture(game, this.spIcon, conf.icon, conf.resBundle);
    this.showEffects();
    this.scope.follow(
      () => [...Object.values(this.price ?? {}), this.isSoldOut],
      () => this.setPrice(),
    );
    this.closeOnChange(() => data.info.goodsId, data.goodsId);
    closeWhenOver(this, this.mode);
  }

  private get mode() {
    return this.game.fishManager.getMode(this.data.ext?.fishType ?? UIFishBaseType.fish);
  }

  /** Null: free. */
  private get price() {
    return this.game.shopManager.getPriceHere(this.data);
  }

  private get isSoldOut() {
    return this.game.shopManager.isSellOut(this.data);
  }

  private setPrice() {
    const { isSoldOut, price } = this;
    this.soldOut.active = isSoldOut;
    this.freeBuy.active = !price && !isSoldOut;
    this.buy.active = !!price && !isSoldOut;
    if (price) this.spend.setData(this.game, price.costId, price.costNum, true);
  }

  private showEffects() {
    const { staticConfig } = this.game;
    const { conf, shopType } = this.data;
    const isBait = shopType === EMUIShopType.BaitShop;
    const effects = isBait ? [...this.mode.getBaitProperty(conf.showAwardType, false).values()] : [];
    const lines = effects.map(({ type, value }) => {
      const row = staticConfig.getAttributeConfigById(type);
      const hundredths = Math.round(value * 100);
      return `${row?.name}${UIText.colon}+${row?.type === NUMBER ? hundredths / 100 : `${hundredths}%`}`;
    });
    this.goodsFfetter.string = lines.join('\n');
    this.goodsFfetter.node.active = lines.length > 0;
  }

  async onBtnBuyClick() {
    const { data, game, price } = this;
    const { guiTipsManager, rootModel } = game;
    if (this.isSoldOut) {
      guiTipsManager.showTips('buyTimesNotEnough');
      return;
    }
    if (price && !rootModel.IsEnough(price.costId, price.costNum)) {
      if ((await tellShortage(game, price.costId, price.costNum)) && this.isValid) this.onBtnClosedClick();
    } else if (data.shopType === EMShopType.FishShop) await this.buyForSilver();
    else await buyForItems(game, data);
  }

  private async buyForSilver() {
    const { rootModel, tesselManager } = this.game;
    const shop = tesselManager.getEntity(rootModel.player?.fishSilverShop);
    if (shop) await claim(this.game, () => shop.requestBuy(this.data.goodsId, 1));
  }
}
