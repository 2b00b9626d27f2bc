import { getGDShopConfigName } from '../../app/configTexts';
import type { CostIdNumData } from '../../app/DataTypes';
import { remembered } from '../../app/remembered';
import { StringDefine } from '../../app/StringDefine';
import { SwitchKeys } from '../../app/SwitchKeys';
import type { GameApplication } from '../../game/GameApplication';
import { GDPackageConfig, GDShopInfo } from '../../generated/records';
import { EMItemType, EMRewardState, EMSpecialItemType, EMValueItemId } from '../../items/enums';
import type { UITabEx } from '../../ui/widgets/UITabEx';
import { EMShopType } from './EMShopType';
import { goldUnit } from './goldUnit';
import { PackageClientData } from './PackageClientData';
import type { ShopGoodsEntry } from './ShopGoodsEntry';

type Entry = ShopGoodsEntry;
type Price = ReadonlyMap<number, number>;

/** Joins what shops sell with what the player has bought there. Keeps no copies: whatever asks in a watch runs again. */
export class ShopManager {
  /** The main shop while it is open. */
  uiShop: { readonly btn3: Pick<UITabEx, 'OnclickWithoutMusic'> } | null = null;
  /** Called after each purchase while a feature has set it. */
  shopBuySuccFunc: (() => void) | null = null;
  /** Neighbours in the last list given to `checkFundList`, by goods. */
  readonly checkNextDataMap = new Map<number, Entry | null>();
  readonly checkFristDataMap = new Map<number, Entry | null>();

  constructor(readonly game: GameApplication) {}

  // ---- What a shop sells

  /** In their order. Goods that the server keeps no record of aren't for sale: without one they would look free. */
  getShoopGoods(shopType: number): Entry[] {
    const { goods } = this.getShoopInfo(shopType);
    return [...this.game.dynamicConfigManager.getShopConfig(shopType).goods.values()]
      .flatMap((conf) => {
        const info = goods.get(conf.goodsId);
        return info ? [{ goodsId: conf.goodsId, info, conf, shopType }] : [];
      })
      .sort((a, b) => a.conf.order - b.conf.order);
  }

  /** Empty for a shop that the player doesn't have. */
  getShoopInfo(shopType: number): GDShopInfo {
    const { rootModel, tesselManager } = this.game;
    return tesselManager.getEntity(rootModel.player?.shopData)?.shops.get(shopType) ?? new GDShopInfo();
  }

  /** Such as the cards. */
  getSpecialShopGoodsInfo(goodsId: number) {
    return this.findGoods(goodsId);
  }

  /** Opens a task of the fireworks. */
  getOpenTaskShopGoods(goodsId: number) {
    return this.findGoods(goodsId);
  }

  /** Goods of any shop: their ids are told apart across all of them. */
  findGoods(goodsId: number): Entry | null {
    const shops = [...this.game.dynamicConfigManager.getInfo().shops.values()];
    const shop = shops.find(({ goods }) => goods.has(goodsId));
    return (shop && this.getShoopGoods(shop.shopId).find((entry) => entry.goodsId === goodsId)) ?? null;
  }

  getShopName(shopType: number): string {
    return getGDShopConfigName(this.game, this.game.dynamicConfigManager.getShopConfig(shopType));
  }

  getPackageData(entry: Entry, itemSize?: number) {
    const rows = this.game.dynamicConfigManager.getPackageConfigList();
    const row = rows.find(({ shopGoodsId }) => shopGoodsId === entry.goodsId) ?? new GDPackageConfig();
    return new PackageClientData(this.game, row, itemSize);
  }

  // ---- Prices and limits

  /** Null: free. */
  getShopGoodsPrice(price: Price): CostIdNumData | null {
    for (const [costId, costNum] of price) return { costId, costNum };
    return null;
  }

  /**
   * What the player pays for goods here: where no videos play, diamonds in place of one. Null: free, also where the price
   * is 0 of something.
   */
  getPriceHere({ info }: Entry): CostIdNumData | null {
    const { platform, staticConfig } = this.game;
    const price = this.getShopGoodsPrice(info.price);
    if (!this.isAdPrice(price)) return price?.costNum ? price : null;
    return platform.hasVideos
      ? price
      : { costId: EMValueItemId.Diamond, costNum: staticConfig.SettingConfig.adSkipCost };
  }

  /** Costs a video, or diamonds in its place. */
  isAdPrice(price: CostIdNumData | null) {
    return this.isSpecial(price, EMSpecialItemType.Ad);
  }

  /** Costs real money, counted in hundredths. */
  isCashPrice(price: CostIdNumData | null) {
    return this.isSpecial(price, EMSpecialItemType.Cash);
  }

  private isSpecial(price: CostIdNumData | null, subtype: EMSpecialItemType) {
    const item = price && this.game.staticConfig.getItemConfigById(price.costId);
    return item?.type === EMItemType.Special && item.subtype === subtype;
  }

  isSellOut({ conf, info }: Entry) {
    return conf.limit > 0 && info.buyTimes >= conf.limit;
  }

  /** Can be had for nothing, or for a video. */
  isGift(entry: Entry) {
    const price = this.getPriceHere(entry);
    return (!price || this.isAdPrice(price)) && !this.isSellOut(entry);
  }

  hasGifts(shopType: number) {
    return this.getShoopGoods(shopType).some((entry) => this.isGift(entry));
  }

  isSellOutByShopType(shopType: number) {
    return this.isSellOutByShopTypeList([shopType]);
  }

  isSellOutByShopTypeList(shopTypes: readonly number[]) {
    return shopTypes.every((shopType) => this.getShoopGoods(shopType).every((entry) => this.isSellOut(entry)));
  }

  /** Gold is worth more to players of higher levels. */
  getShowAwardCount({ conf }: Entry) {
    return conf.showAwardType === EMValueItemId.Gold ? conf.showAwardCount * this.getGoldUnit() : conf.showAwardCount;
  }

  getGoldUnit() {
    return goldUnit(this.game.staticConfig, this.game.playerManager.level);
  }

  // ---- Goods that open with a level

  canBuy({ conf }: Entry) {
    return [...conf.check].every(([itemId, count]) => this.game.rootModel.getItemCount(itemId) >= count);
  }

  /** 0: open from the start. */
  getFundLimitLevel({ conf }: Entry): number {
    for (const count of conf.check.values()) return count;
    return 0;
  }

  getShopCheckIteState(entry: Entry): EMRewardState {
    if (!this.canBuy(entry)) return EMRewardState.NoCanReward;
    return this.isSellOut(entry) ? EMRewardState.GetRewardSucc : EMRewardState.CanGetReward;
  }

  /** `up` are open from the start. */
  getShopCheckList(entries: readonly Entry[]) {
    const isOpen = ({ conf }: Entry) => conf.check.size === 0;
    return { up: entries.filter(isOpen), down: entries.filter((entry) => !isOpen(entry)) };
  }

  /** The lowest level first. */
  sortByLevel(entries: readonly Entry[]): Entry[] {
    return [...entries].sort((a, b) => this.getFundLimitLevel(a) - this.getFundLimitLevel(b));
  }

  /** Some goods that the player's level has opened are still to be had, also when they cost money. */
  hasOpenGoods(entries: readonly Entry[]) {
    return entries.some((entry) => this.getShopCheckIteState(entry) === EMRewardState.CanGetReward);
  }

  /** Some goods cost nothing at all. */
  hasFreeGoods(entries: readonly Entry[]) {
    return entries.some((entry) => !this.getPriceHere(entry) && !this.isSellOut(entry));
  }

  /** Remembers who stands beside whom, for the bars between two levels. */
  checkFundList(entries: readonly Entry[]) {
    this.checkNextDataMap.clear();
    this.checkFristDataMap.clear();
    entries.forEach(({ goodsId }, index) => {
      this.checkNextDataMap.set(goodsId, entries[index + 1] ?? null);
      this.checkFristDataMap.set(goodsId, entries[index - 1] ?? null);
    });
  }

  getNextFund(goodsId: number) {
    return this.checkNextDataMap.get(goodsId) ?? null;
  }

  getFristFund(goodsId: number) {
    return this.checkFristDataMap.get(goodsId) ?? null;
  }

  // ---- The first recharge

  getFristRechargeShopId(): EMShopType {
    const { dynamicConfigManager, rollServerManager, switchManager } = this.game;
    if (!switchManager.get(SwitchKeys.UsedNewRecharge)) return EMShopType.PackageFirstCharge;
    const isOlder = rollServerManager.nowServerId < dynamicConfigManager.getSettings().firstChargeSafeModeServer;
    return isOlder ? EMShopType.PPackageFirstChargeNewMinServer : EMShopType.PackageFirstChargeNewMaxServer;
  }

  showBtnRechargeInUIMain(): boolean {
    const { playerManager, rootModel, staticConfig, switchManager } = this.game;
    if (!switchManager.get(SwitchKeys.Payment)) return false;
    const isReached = playerManager.totalOpenBox >= staticConfig.SettingConfig.topUpOpen;
    return (isReached || rootModel.isAppIosAudit()) && !this.isSellOutByShopType(this.getFristRechargeShopId());
  }

  getRechargeCanBuyList(): Entry[] {
    if (!this.showBtnRechargeInUIMain()) return [];
    return this.getShoopGoods(this.getFristRechargeShopId()).filter((entry) => !this.isSellOut(entry));
  }

  /** What the bag of the first recharge offers. */
  getUIRechargeShowData(): Entry | null {
    return this.getRechargeCanBuyList()[0] ?? null;
  }

  /** The player has opened just as many boxes as it takes to be offered a recharge. */
  showUIRechargeInUIMain(): boolean {
    const entry = this.getUIRechargeShowData();
    return entry !== null && this.getPackageData(entry).conf.paramter === this.game.playerManager.totalOpenBox;
  }

  /** The same for the question what he thinks of the game; true only once. */
  showCommentIosInUIMain(): boolean {
    const { playerManager, staticConfig } = this.game;
    const wasAsked = remembered(StringDefine.localStorageKey_IosComment, false);
    if (wasAsked.value) return false;
    if (playerManager.totalOpenBox < staticConfig.SettingConfig.iosRatingPopUpOpenBoxCount) return false;
    wasAsked.value = true;
    return true;
  }
}
