import { getGDShopGoodsConfigDesc, getGDShopGoodsConfigName } from '../../app/configTexts';
import type { CostIdNumData } from '../../app/DataTypes';
import { UIText } from '../../app/UIText';
import { Button, Label, Node, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { EMValueItemId } from '../../items/enums';
import { showPicture } from '../../items/icons/showPicture';
import { UICostIdNumTemplate } from '../../items/icons/UICostIdNumTemplate';
import { isGem } from '../../items/itemRows';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';
import { buyForItems, buyForVideo, tellShortage } from './buying';
import { EMShopGoodsId } from './EMShopGoodsId';
import type { ShopGoodsEntry } from './ShopGoodsEntry';

/** Sells one goods, one at a time, until it is sold out. A shop with a dialog of its own derives it from this. */
export class GoodsDialog extends Panel.with({
  labName: Label,
  labNum: Label,
  labDesc: Label,
  spBg: Sprite,
  spIcon: Sprite,
  /** For a price in items, and for a video. */
  objBuy: Node,
  objAd: Node,
  UICostIdNumTemplate,
  btnBuy: Button,
  btnAd: Button,
}) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelFour;
  data!: ShopGoodsEntry;
  /** Null: free. */
  price: CostIdNumData | null = null;

  override onShow(game: GameApplication, data: ShopGoodsEntry) {
    const { shopManager } = game;
    const { conf } = data;
    this.data = data;
    this.scope.follow(
      () => Object.values(shopManager.getPriceHere(data) ?? {}),
      () => this.setPrice(),
    );
    this.labNum.string = String(shopManager.getShowAwardCount(data));
    this.labName.string = getGDShopGoodsConfigName(game, conf);
    this.labDesc.string = getGDShopGoodsConfigDesc(game, conf);
    game.atlasManager.AttachImage(this.spBg, `icon_quality_0${conf.quality}`);
    showPicture(game, this.spIcon, conf.icon, conf.resBundle);
    this.closeOnChange(() => data.info.goodsId, data.goodsId);
    this.closeOnChange(() => shopManager.isSellOut(data), false);
  }

  setPrice() {
    const { data, game } = this;
    this.price = game.shopManager.getPriceHere(data);
    const isAd = game.shopManager.isAdPrice(this.price);
    this.objAd.active = isAd;
    this.objBuy.active = !isAd;
    if (this.price) this.UICostIdNumTemplate.setData(game, this.price.costId, this.price.costNum, true);
    else this.UICostIdNumTemplate.showText(UIText.free);
  }

  async onBtnBuyClick() {
    const { data, game, price } = this;
    if (this.isFull()) return;
    if (price && !game.rootModel.IsEnough(price.costId, price.costNum)) {
      if (await tellShortage(game, price.costId, price.costNum)) this.onBtnClosedClick();
      return;
    }
    await buyForItems(game, data);
  }

  onBtnAdClick() {
    if (!this.hasAllGems()) return buyForVideo(this.game, this.data);
  }

  /** The player can't hold more of it; he reads so. */
  protected isFull() {
    const { guiTipsManager, rootModel } = this.game;
    if (this.hasAllGems()) return true;
    const hasAllTickets =
      this.data.goodsId === EMShopGoodsId.ArenaTicket &&
      rootModel.getItemCount(EMValueItemId.Ticket) >= rootModel.getMaxTicketCount();
    if (hasAllTickets) guiTipsManager.showTips('ticketIsMax');
    return hasAllTickets;
  }

  private hasAllGems() {
    const { gemstoneManager, guiTipsManager, staticConfig } = this.game;
    if (!isGem(this.game, this.data.conf.showAwardType)) return false;
    const hasAll = gemstoneManager.getGemsList().length >= staticConfig.SettingConfig.gemMax;
    if (hasAll) guiTipsManager.showTips('gemstoneIsMax');
    return hasAll;
  }
}
