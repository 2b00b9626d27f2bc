import { EMFunctionType } from '../app/EMFunctionType';
import type { GameApplication } from '../game/GameApplication';
import { EMItemType, EMSpecialItemType, EMValueItemId } from '../items/enums';
import type { Addresses, Cost } from './Features';

/** Shops whose goods can cost a video. */
const VIDEO_SHOPS = [6, 2];
/** The post of a guild's leader. */
const LEADER = 100;

/**
 * Whether an entry of the main screen deserves a red dot. Nothing is kept: a watcher that reads a flag runs again when
 * anything changes that the flag hangs on.
 */
export class RedPointManager {
  // Creation times of the newest that the flags have found, in epoch ms. Who shows these things stores them as seen.
  lastGuildAppCreatedAt = 0;
  lastGuildChatCreatedAt = 0;
  lastHomeLogCreatedAt = 0;

  constructor(private readonly game: GameApplication) {}

  // ---- Wings, mythics, mail, shop, chapters

  /** The next level or stage of the wings can be paid. */
  get wingRedPoint() {
    if (!this.isOpen(EMFunctionType.Wing)) return false;
    const material: Cost = { id: 0, num: 1 };
    const button: Cost = { id: 0, num: 1 };
    const state = this.game.wingDataManager?.getLevelUpState(material, button) ?? 0;
    return state !== 0 && [material, button].every(({ id, num }) => id === 0 || this.holds(id, num));
  }

  /** A free draw of a mythic is left. */
  get mythicRedPoint() {
    const mythics = this.isOpen(EMFunctionType.Mythic) && this.find(this.player?.mythicInfo);
    return Boolean(mythics) && mythics.free < this.game.staticConfig.SettingConfig.MythicFreeCount;
  }

  /** A mail is unread, or what it brought not yet taken. */
  get mailRedPoint() {
    const mails = this.all(this.find(this.player?.mailBox)?.mails);
    return mails.some((mail) => !mail.read || (mail.attachments.size > 0 && !mail.attachmentGot));
  }

  /** Something can be had for a video. */
  get shopRedPoint() {
    const { shopManager } = this.game;
    if (!shopManager || !this.isOpen(EMFunctionType.Shop)) return false;
    return VIDEO_SHOPS.flatMap((shop) => shopManager.getShoopGoods(shop)).some(
      (goods) => !shopManager.isSellOut(goods) && this.isVideo(shopManager.getShopGoodsPrice(goods.info.price)?.costId),
    );
  }

  private isVideo(itemId = 0) {
    const row = this.game.staticConfig.getItemConfigById(itemId);
    return row?.type === EMItemType.Special && row.subtype === EMSpecialItemType.Ad;
  }

  /** A cleared chapter's reward waits. */
  get mapRedPoint() {
    for (const { chapterId, defeatedMonster, rewardGot } of this.player?.chapters.values() ?? []) {
      const row = this.game.staticConfig.getChapterConfigById(chapterId);
      if (row?.rewardType.length && !rewardGot && defeatedMonster === row.contain.length) return true;
    }
    return false;
  }

  // ---- What is newer than the player has seen

  /** Somebody wants to join the guild that the player leads. */
  get addNewGuildApp() {
    const { guildManager } = this.game;
    if (!guildManager?.isHaveUnion() || guildManager.getMyPost() !== LEADER) return false;
    this.lastGuildAppCreatedAt = this.newest(guildManager.getMyGuildInfo()?.joinRequests);
    return this.lastGuildAppCreatedAt > this.seen('newGuildApp');
  }

  get addNewGuildChat() {
    const { guildManager } = this.game;
    if (!guildManager?.isHaveUnion()) return false;
    this.lastGuildChatCreatedAt = this.newest(this.find(guildManager.getMyGuildInfo()?.chatSession)?.messages);
    return this.lastGuildChatCreatedAt > this.seen('newGuildChat') && !guildManager.UIGuildChat;
  }

  get homeLogRedPoint() {
    if (!this.isOpen(EMFunctionType.Home)) return false;
    this.lastHomeLogCreatedAt = this.newest(this.find(this.player?.home)?.logs);
    return this.lastHomeLogCreatedAt > this.seen('homeLogRed');
  }

  private newest(addresses: Addresses | undefined) {
    return this.all(addresses).reduce((newest, { createdAt }) => Math.max(newest, createdAt), 0);
  }

  /** The time that a view has stored with the player. */
  private seen(key: string) {
    return Number(this.player?.clientSave.get(key) ?? 0);
  }

  // ---- The treasure box

  /** The orders for its next level are there, or the next one can be paid. */
  get boxCanLevelUpRedPoint() {
    const { boxLevel, boxUpgrading, boxUpgradeOrder } = this.game.playerManager;
    const row = this.game.staticConfig.getChestConfigById(boxLevel);
    if (!row || this.isBoxFull || boxUpgrading) return false;
    const { orderGoldCost, orderStoneCost } = row;
    if (this.holds(EMValueItemId.BoxOrder, orderGoldCost.length) || boxUpgradeOrder >= orderGoldCost.length)
      return true;
    const gold = orderGoldCost[boxUpgradeOrder];
    return gold > 0
      ? this.holds(EMValueItemId.Gold, gold)
      : this.holds(EMValueItemId.BoxLevelStone, orderStoneCost[boxUpgradeOrder]);
  }

  /** A ticket can speed up the level that is under way. */
  get boxCanJiaSuRed() {
    return !this.isBoxFull && this.game.playerManager.boxUpgrading && this.holds(EMValueItemId.BoostTicket, 1);
  }

  private get isBoxFull() {
    return this.game.playerManager.boxLevel === this.game.staticConfig.ChestConfigList.length;
  }

  // ---- The treasure hunt

  /** Free dice can still be had today. */
  get UITurntableRed() {
    const turntable = this.find(this.player?.turntable);
    if (!turntable) return false;
    const { timerManager, staticConfig } = this.game;
    const { addTurntableTimeLimit, addTurntableLimitRefreshTime } = staticConfig.SettingConfig;
    const wasToday = [turntable.lastBuyDailyFreeSpinAt, turntable.lastAdBuyDailyFreeSpinAt].some((time) =>
      timerManager.isSameDayByPoint(time, timerManager.timestamps.second, addTurntableLimitRefreshTime),
    );
    return !wasToday || turntable.dailyFreeSpinBuyTimes < addTurntableTimeLimit;
  }

  // ---- Fishing; only the first of these asks whether the player can fish at all

  get fishRed() {
    return (
      this.isOpen(EMFunctionType.Fish) &&
      (this.tatalOrderTaskRed ||
        this.fishAtlasRed ||
        this.fishBoxRed ||
        Boolean(this.game.fishManager?.fishShopRed()) ||
        this.fishSceneUnLock ||
        this.equipCanBreak)
    );
  }

  get fishBoxRed() {
    return this.fishBoxJiaSuRed || this.fishBoxCanLevelUpRedPoint;
  }

  /** A ticket can speed up the aquarium's next level. */
  get fishBoxJiaSuRed() {
    return Boolean(this.growingAquarium?.fishBoxUpgrading) && this.holds(EMValueItemId.BoostTicket, 1);
  }

  /** The orders for the aquarium's next level are there, or the next one can be paid. */
  get fishBoxCanLevelUpRedPoint() {
    const aquarium = this.growingAquarium;
    const prices = aquarium && this.game.staticConfig.getFishBoxConfigById(aquarium.fishBoxLevel)?.orderSilverCost;
    if (!prices || aquarium.fishBoxUpgrading) return false;
    const next = aquarium.fishBoxUpgradeUpgradeOrder;
    return (
      this.holds(EMValueItemId.FishBoxOrder, prices.length) ||
      next >= prices.length ||
      this.holds(EMValueItemId.Silver, prices[next])
    );
  }

  /** None at its highest level. */
  private get growingAquarium() {
    const aquarium = this.game.fishManager?.getFishBoxData();
    return aquarium?.fishBoxLevel === this.game.staticConfig.FishBoxConfigList.length ? null : aquarium;
  }

  get fishAtlasRed() {
    return this.game.staticConfig.FishAtlasConfigList.some(({ id }) => this.game.fishManager?.fishAtlasItemRed(id));
  }

  get tatalOrderTaskRed() {
    const orders = [...(this.player?.fishOrders.keys() ?? [])];
    return orders.some((order) => this.game.fishManager?.orderTaskRed(order));
  }

  /** A piece of the fishing equipment is ready to break through. */
  get equipCanBreak() {
    const slots = [...(this.player?.fishEquips.keys() ?? [])];
    return slots.some((slot) => this.game.fishManager?.equipCanBreak(slot));
  }

  /** There are other fishing grounds than when the player last looked at them. */
  get fishSceneUnLock() {
    const seen = this.game.localStorageManager.readServerData('FishScenceLock', '');
    const grounds = this.game.fishManager?.getGDFishSceneDataList();
    return seen !== '' && grounds !== undefined && seen !== String(grounds.length);
  }

  // ---- Look-ups

  private get player() {
    return this.game.rootModel.player;
  }

  private isOpen(type: EMFunctionType) {
    return this.game.functionManager.IsOpen(type);
  }

  private holds(itemId: number, count: number) {
    return this.game.rootModel.IsEnough(itemId, count);
  }

  private find(address = ''): any {
    return this.game.tesselManager.getEntity(address);
  }

  /** Those of the entities that have arrived. */
  private all(addresses: Addresses | undefined) {
    return [...(addresses?.values() ?? [])].map((address) => this.find(address)).filter(Boolean);
  }
}
