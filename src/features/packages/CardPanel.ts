import { Button, Label, Node, type Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { GDAward, GDMonthCardsInfo } from '../../generated/records';
import { showPicture } from '../../items/icons/showPicture';
import { getItemRow } from '../../items/itemRows';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';
import { buyForMoney } from '../shops/buying';
import type { EMShopGoodsId } from '../shops/EMShopGoodsId';
import type { ShopGoodsEntry } from '../shops/ShopGoodsEntry';
import type { PackageManager } from './PackageManager';

/** What tells the cards apart. */
export interface Card {
  goodsId: EMShopGoodsId;
  isOwned(packages: PackageManager): boolean;
  /** It has something for today. */
  canGet(packages: PackageManager): boolean;
  claim(cards: GDMonthCardsInfo): Promise<{ awards: ReadonlyMap<number, GDAward> }>;
}

/** Sells a card, and gives what it brings every day. */
export class CardPanel extends Panel.with({
  /** While the player hasn't got it. */
  objBuy: Node,
  btnBuy: Button,
  LabelBtnBuy: Label,
  /** While he has. */
  objBuySucc: Node,
  btnGetReward: Button,
  btnGetRewardSucc: Node,
}) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelOne;
  /** Each card's own panel says which. */
  readonly card!: Card;
  shopGoodsInfo: ShopGoodsEntry | null = null;

  override onShow(game: GameApplication) {
    const { card, scope } = this;
    const { multilingualManager, packageManager, shopManager } = game;
    this.shopGoodsInfo = shopManager.getSpecialShopGoodsInfo(card.goodsId);
    const price = this.shopGoodsInfo && shopManager.getShopGoodsPrice(this.shopGoodsInfo.info.price);
    // Without its goods it can't be bought, but still gives.
    this.btnBuy.node.active = price !== null;
    if (price) this.LabelBtnBuy.string = multilingualManager.getYuan(price.costNum / 100);

    const isOwned = () => card.isOwned(packageManager);
    scope.bind(this.objBuy, 'active', () => !isOwned());
    scope.bind(this.objBuySucc, 'active', isOwned);
    scope.bind(this.btnGetReward.node, 'active', () => isOwned() && card.canGet(packageManager));
    scope.bind(this.btnGetRewardSucc, 'active', () => isOwned() && !card.canGet(packageManager));
  }

  /** What the card brings, by its position. */
  protected showContent(position: number, icon: Sprite, count: Label) {
    const content = this.contents[position];
    if (!content) return;
    const { resBundle, icon: itemIcon } = getItemRow(this.game, content.id);
    showPicture(this.game, icon, content.icon || itemIcon, resBundle);
    count.string = String(content.num);
  }

  /** The game's own table has it: the operator's packages needn't list a card. */
  protected get contents() {
    const {
      item = [],
      count = [],
      itemIcon = [],
    } = this.game.staticConfig.getPackageConfigById(this.card.goodsId) ?? {};
    return item.map((id, position) => ({ id, num: count[position], icon: itemIcon[position] }));
  }

  onBtnBuyClick() {
    const { game, shopGoodsInfo } = this;
    if (shopGoodsInfo) return buyForMoney(game, shopGoodsInfo);
  }

  async onBtnGetRewardClick() {
    const { card, game } = this;
    const { awards } = await card.claim(game.packageManager.cards!);
    game.showRewardManager.showUIShowGetItems(awards);
  }
}
