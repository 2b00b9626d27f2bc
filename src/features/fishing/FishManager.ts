import { ref } from '@vue/reactivity';
import { EMBundleName } from '../../app/EMBundleName';
import { EMFunctionType } from '../../app/EMFunctionType';
import { ofPlayer } from '../../app/PlayerScope';
import { remembered } from '../../app/remembered';
import { StringDefine } from '../../app/StringDefine';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { reportError, type Scope, TypedEmitter } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import {
  EMFishQuality,
  EMFishResultHandle,
  type EMFishSlot,
  EMTaskType,
  type GDFishEquip,
  type GDFishTask,
  GDPropertyData,
  UIFishBaseType,
} from '../../generated/records';
import { EMItemType, EMResourceItemSubType, EMValueItemId, EMPropertyType as Type } from '../../items/enums';
import { getItemRow } from '../../items/itemRows';
import { ask } from '../../ui/helpers/ask';
import { behindCurtain } from '../../ui/helpers/behindCurtain';
import { EMShopType } from '../shops/EMShopType';
import type { ShopGoodsEntry } from '../shops/ShopGoodsEntry';
import { FishData } from './FishData';
import {
  amountOf,
  aquariumProperties,
  atlasProperties,
  baitProperties,
  baseProperty,
  currentEnergy,
  equipProperties,
  keptFishProperties,
  lengthFactor,
  levelPrice,
  makeProperty,
  type Properties,
  rollPrice,
  roomsAt,
  sellAwards,
  wantsFish,
} from './fishRules';
import type { UIFishBaseData } from './UIFishBaseData';

export enum FishManagerEvents {
  /** The player has come to another ground. */
  showEnterAction = 'showEnterAction',
}

/** Milliseconds until what a new day brings is asked for again. */
const RETRY_TIME = 300_000;

const QUALITY_TEXTS = {
  [EMFishQuality.White]: 'fishQuality_1',
  [EMFishQuality.Green]: 'fishQuality_2',
  [EMFishQuality.Blue]: 'fishQuality_3',
  [EMFishQuality.Purple]: 'fishQuality_4',
  [EMFishQuality.Orange]: 'fishQuality_5',
} as const;

/** Reads the player's fishing and asks the server for it. Keeps no copies: whatever asks in a watch runs again. */
export class FishManager extends TypedEmitter<{ [FishManagerEvents.showEnterAction]: [] }> {
  /** Special attributes of tackle: shown with a name and a description in place of a value. */
  readonly speacialRebirthPro = new Set<number>([Type.Sweeper, Type.Feeder, Type.MoneyFisher, Type.Vitality]);
  /** A cast is under way, from the press to the catch. */
  private readonly casting = ofPlayer(() => false);
  /** Re-rolled values that the player has seen appear. */
  readonly recoinPropertiesActionMap = ofPlayer(() => new Map<string, true>());

  /** The ways of fishing, by type. Whoever brings another one adds it. */
  readonly modes = new Map<UIFishBaseType, UIFishBaseData>();

  constructor(private readonly game: GameApplication) {
    super();
    this.modes.set(UIFishBaseType.fish, new FishData(game));
  }

  get inFishing() {
    return this.casting.value;
  }

  set inFishing(isCasting: boolean) {
    this.casting.value = isCasting;
  }

  getMode(type: UIFishBaseType): UIFishBaseData {
    return this.modes.get(type) ?? this.modes.get(UIFishBaseType.fish)!;
  }

  // ---- Where everything is; null until it has arrived

  private get player() {
    return this.game.rootModel.player;
  }

  get fishBaseData() {
    return this.game.tesselManager.getEntity(this.player?.fishBase);
  }

  getFishBoxData() {
    return this.game.tesselManager.getEntity(this.player?.fishBox);
  }

  getEquipData(slot: EMFishSlot): GDFishEquip | null {
    return this.game.tesselManager.getEntity(this.player?.fishEquips.get(slot));
  }

  getFishAtlas(fishId: number) {
    return this.game.tesselManager.getEntity(this.player?.fishAtlases.get(fishId));
  }

  get pearl() {
    return this.fishBaseData?.pearl ?? 0;
  }

  get silverCoin() {
    return this.fishBaseData?.silver ?? 0;
  }

  get curUseBaitId() {
    return this.fishBaseData?.baitInUse ?? 0;
  }

  /** A catch waits for a decision. */
  hasFishResult() {
    return Boolean(this.fishBaseData?.fishingResult?.fishData?.id);
  }

  /** A cast is open, and nothing has bitten yet. */
  inFishingTime() {
    const { fishingStartTime = 0, fishingEndTime = 0 } = this.fishBaseData ?? {};
    return fishingStartTime > 0 && !this.game.timerManager.hasCome(fishingEndTime + 1);
  }

  // ---- Energy

  get energyMax() {
    const { helperManager, staticConfig } = this.game;
    return staticConfig.SettingConfig.FishEnergyMax + helperManager.getAddFishEnergyMaxmum();
  }

  /** Grows while somebody watches. */
  get energy() {
    const { staticConfig, timerManager } = this.game;
    const base = this.fishBaseData;
    return base ? currentEnergy(staticConfig, base, timerManager.timestamps.second, this.energyMax) : 0;
  }

  /** Seconds until the next point; 0: nothing is missing. */
  get nextRecoverEnergyInterval() {
    if (!this.fishBaseData || this.energy >= this.energyMax) return 0;
    const interval = this.game.staticConfig.SettingConfig.FishEnergyRecoverInterval;
    const elapsed = (this.game.timerManager.timestamps.second - this.fishBaseData.energyRecoverLastTime) / 1000;
    return Math.max(0, interval - (elapsed - Math.floor(elapsed / interval) * interval));
  }

  // ---- Tackle

  /** What a basic attribute (`proPos` counts from 1) is worth at this quality and level. */
  getlvUpPropBonusValue(equipId: number, proPos: number, quality: number, level: number, v: number, proId: number) {
    const equip = { templateId: equipId, quality, level };
    return baseProperty(this.game.staticConfig, equip, proPos, { type: proId, value: v });
  }

  /** In pearls, for the next level. */
  getlvUpCost(equipId: number, quality: number, level: number) {
    const row = this.getEquipRow(equipId);
    return row ? levelPrice(row, { quality, level }) : 0;
  }

  /** In pearls, for one roll. */
  getRebirthCost(equipId: number, quality: number) {
    const row = this.getEquipRow(equipId);
    return row ? rollPrice(row, quality, false) : 0;
  }

  /** The same in diamonds. */
  getRebirthCostDiamond(equipId: number, quality: number) {
    const row = this.getEquipRow(equipId);
    return row ? rollPrice(row, quality, true) : 0;
  }

  /** The last level in this quality. */
  getMaxLv(equipId: number, quality: number) {
    return this.getEquipRow(equipId)?.maxLevels[quality - 1] ?? 0;
  }

  /** The highest quality. */
  getQualityMaxLevel(equipId: number) {
    return this.getEquipRow(equipId)?.maxLevels.length ?? 0;
  }

  /** Picture. */
  getEquipToolIcon(equipId: number, quality: number) {
    return this.getEquipRow(equipId)?.icons[quality - 1] ?? '';
  }

  private getEquipRow(equipId: number) {
    return this.game.staticConfig.getFishEquipConfigById(equipId);
  }

  /** By their position, as they are now. */
  getEquipBasePropertys(slot: EMFishSlot): Properties {
    const equip = this.getEquipData(slot);
    return new Map(
      [...(equip?.baseProperties ?? [])].map(([position, property]) => [
        position,
        makeProperty(property.type, baseProperty(this.game.staticConfig, equip!, position, property)),
      ]),
    );
  }

  getEquipPropertyData(slot: EMFishSlot): Properties {
    const equip = this.getEquipData(slot);
    return equipProperties(this.game.staticConfig, equip ? [equip] : []);
  }

  getAllEquipPropertyData(): Properties {
    const slots = [...(this.player?.fishEquips.keys() ?? [])];
    return equipProperties(
      this.game.staticConfig,
      slots.flatMap((slot) => this.getEquipData(slot) ?? []),
    );
  }

  /** Of tackle and bait: what counts while fishing. */
  getAllFishProperty(): Properties {
    const tackle = this.getAllEquipPropertyData();
    if (!this.curUseBaitId) return tackle;
    return this.mergePropertyData(GDPropertyData, [tackle, this.getBaitProperty(this.curUseBaitId, true)]);
  }

  /** What the bait does; `addProEffect`: as much better as the tackle makes it. */
  getBaitProperty(baitId: number, addProEffect: boolean): Properties {
    const effect = addProEffect ? amountOf(this.getAllEquipPropertyData(), Type.Efficiently) : 0;
    return baitProperties(this.game.staticConfig, baitId, effect);
  }

  mergePropertyData<P extends { type: number; value: number }>(
    c: new () => P,
    param: readonly ReadonlyMap<unknown, { type: number; value: number }>[],
  ): Map<number, P> {
    const sum = new Map<number, P>();
    for (const { type, value } of param.flatMap((properties) => [...properties.values()])) {
      if (!sum.has(type)) sum.set(type, Object.assign(new c(), { type, value: 0 }));
      sum.get(type)!.value += value;
    }
    return sum;
  }

  /** How often it takes: a chapter is cleared once, whatever the task says. */
  neededCount({ taskType, needCount }: GDFishTask) {
    return taskType === EMTaskType.PassChapter ? 1 : needCount;
  }

  isTaskDone(task: GDFishTask) {
    return task.curCount >= this.neededCount(task);
  }

  /** For the button: the server decides about tries in chapters. */
  hasFinishBreakTask(slot: EMFishSlot) {
    const equip = this.getEquipData(slot);
    if (!equip) return false;
    return [...equip.breakTasks.values()].every(
      (task) => this.isTaskDone(task) || (task.taskType === EMTaskType.TimesOfAttackingChapter && task.curCount >= 1),
    );
  }

  /** For red dots: nothing is left to do for it but the break-through itself. */
  equipCanBreak(slot: EMFishSlot) {
    const equip = this.getEquipData(slot);
    if (!equip || equip.level < this.getMaxLv(equip.templateId, equip.quality)) return false;
    const tasks = [...equip.breakTasks.values()];
    return tasks.length > 0 && tasks.every((task) => this.isTaskDone(task));
  }

  // ---- Re-rolled attributes

  isSpeacialRebirthPro(propertyType: number) {
    return this.speacialRebirthPro.has(propertyType);
  }

  /** What lies there for this piece needn't appear once more. */
  savaRecoinPropertiesAction(slot: EMFishSlot) {
    this.recoinPropertiesActionMap.value.clear();
    const base = this.fishBaseData;
    if (base?.recoinLastSlot !== slot) return;
    for (const { type, value } of base.recoinProperties.values()) {
      this.recoinPropertiesActionMap.value.set(`${type}+${value}`, true);
    }
  }

  recoinPropertiesActionState(key: string) {
    return this.recoinPropertiesActionMap.value.has(key);
  }

  /** Pearls or diamonds: what he pays with next time. */
  readonly rebirthCurrency = remembered<EMValueItemId>(
    StringDefine.localStorageKey_FishEquipRebirhCostItemid,
    EMValueItemId.Pearl,
  );

  saveRebirthUseItemId(itemId: number) {
    this.rebirthCurrency.value = itemId;
  }

  // ---- Catches

  /** What a fish of this length brings: silver or pearls first. */
  getFishSellAwardInfo(fishId: number, length: number) {
    return sellAwards(this.game.staticConfig, fishId, length, this.getAllEquipPropertyData());
  }

  /** An order asks for such a fish. */
  needSubmitOrder(fishId: number) {
    const orders = this.orderKeys.flatMap((key) => this.getOrder(key) ?? []);
    return orders.some((order) => wantsFish(this.game.staticConfig, order, fishId));
  }

  get orderKeys() {
    return [...(this.player?.fishOrders.keys() ?? [])];
  }

  getOrder(key: number) {
    return this.game.tesselManager.getEntity(this.player?.fishOrders.get(key));
  }

  /** It is finished, and its reward waits. */
  orderTaskRed(key: number) {
    const order = this.getOrder(key);
    return order !== null && !order.isGotAward && order.curCount >= order.needCount;
  }

  closedUIGetPanel() {
    this.game.guiManager.closePanels('UIFishGet');
  }

  // ---- The aquarium

  /** A fish's attribute grows with its length, as its price does. */
  getAttributeValue(length: number, value: number, maxLen: number, minLen: number) {
    return value * lengthFactor({ minLen, maxLen }, length) || 0;
  }

  getSingleFishAttribute(fishId: number, length: number): Properties {
    return keptFishProperties(this.game.staticConfig, fishId, length);
  }

  /** Of all fish in the aquarium together. */
  getFishAttribute(): Properties {
    const fishes = this.getFishBoxData()?.showFishes.values() ?? [];
    return aquariumProperties(this.game.staticConfig, fishes, amountOf(this.getAllFishProperty(), Type.Feeder));
  }

  /** `flag`: there is no room for another fish of this type. */
  fishBoxIsEnough(fishType: number) {
    const { staticConfig } = this.game;
    const box = this.getFishBoxData();
    const room = staticConfig.getFishBoxConfigById(box?.fishBoxLevel ?? 0)?.fishTypeLimit[fishType - 1] ?? 0;
    const held = [...(box?.showFishes.values() ?? [])].filter(({ type }) => type === fishType).length;
    return { flag: room <= held, tips: this.getFishTypeName(fishType) };
  }

  getConfigShowProList(level: number) {
    return roomsAt(this.game.staticConfig.FishBoxConfigList, level);
  }

  /** The player can do something for the next level. */
  get canBoxLevelUp() {
    const { rootModel, staticConfig } = this.game;
    const box = this.getFishBoxData();
    if (!box || box.fishBoxUpgrading || this.isBoxComplete) return false;
    const prices = staticConfig.getFishBoxConfigById(box.fishBoxLevel)?.orderSilverCost ?? [];
    if (rootModel.getItemCount(EMValueItemId.FishBoxOrder) >= prices.length) return true;
    return this.silverCoin >= (prices[box.fishBoxUpgradeUpgradeOrder] ?? Number.POSITIVE_INFINITY);
  }

  /** He can shorten the wait for it. */
  get canSpeedBoxUp() {
    if (this.isBoxComplete || !this.getFishBoxData()?.fishBoxUpgrading) return false;
    return this.game.rootModel.getItemCount(EMValueItemId.BoostTicket) > 0;
  }

  private get isBoxComplete() {
    return this.getFishBoxData()?.fishBoxLevel === this.game.staticConfig.FishBoxConfigList.length;
  }

  // ---- The atlas

  /** Of all sets of fish that the player has caught whole. */
  getAllAtlasPropertyData(): Properties {
    const known = this.player?.fishAtlases;
    return atlasProperties(this.game.staticConfig, (fishId) => known?.has(fishId) ?? false);
  }

  /** He hasn't looked at the fish yet. */
  fishAtlasRed(fishId: number) {
    return this.getFishAtlas(fishId)?.isNew ?? false;
  }

  fishAtlasItemRed(id: number) {
    return this.fishAtlasFetterItemRed(this.game.staticConfig.getFishAtlasConfigById(id)?.fetters ?? []);
  }

  fishAtlasFetterItemRed(fetterArr: readonly number[]) {
    const { getFishFetterConfigById } = this.game.staticConfig;
    return fetterArr.some((id) => getFishFetterConfigById(id)?.fishes.some((fishId) => this.fishAtlasRed(fishId)));
  }

  // ---- The shop for silver

  get silverShop() {
    return this.game.tesselManager.getEntity(this.player?.fishSilverShop);
  }

  getShopList(): ShopGoodsEntry[] {
    const { goods } = this.game.dynamicConfigManager.getShopConfig(EMShopType.FishShop);
    return [...(this.silverShop?.silverShopGoods.values() ?? [])].flatMap((info) => {
      // What the operator sells no more may still stand in the player's record.
      const conf = info && goods.get(info.goodsId);
      return conf ? [{ goodsId: info.goodsId, info, conf, shopType: EMShopType.FishShop }] : [];
    });
  }

  /** Something there costs nothing. */
  fishShopRed() {
    return this.game.shopManager.hasFreeGoods(this.getShopList());
  }

  /** Each day by itself, for nothing; else when the player pays a ticket. */
  async refreshSilverShop(isFree: boolean) {
    const { silverShop } = this;
    if (!silverShop) return;
    if (isFree) await ask(() => silverShop.requestAutoRefresh());
    else await silverShop.requestManualRefresh();
  }

  /** There are new goods, and the player's shop still has those of another day. */
  get isSilverShopOld() {
    return this.silverShop !== null && !this.game.timerManager.isToday(this.silverShop.lastRefreshAt);
  }

  // ---- Baits and grounds

  /** In his bag, by the items' ids. */
  getBaitItems() {
    const { game } = this;
    return new Map(
      [...game.playerManager.itemsMap].filter(([, item]) => {
        const { type, subtype } = getItemRow(game, item.templateId);
        return type === EMItemType.Resource && subtype === EMResourceItemSubType.Bait;
      }),
    );
  }

  /** Those that the player has, in their order: the open ones and the next. */
  getGDFishSceneDataList() {
    return this.game.staticConfig.FishSceneConfigList.flatMap(({ id }) => this.getScene(id) ?? []);
  }

  private getScene(sceneId: number) {
    return this.game.tesselManager.getEntity(this.player?.fishScenes.get(sceneId));
  }

  isFishSceneUnlock(sceneId: number) {
    return this.getScene(sceneId)?.isUnlock ?? false;
  }

  getFishSceneOpenCount() {
    return this.getGDFishSceneDataList().filter(({ isUnlock }) => isUnlock).length;
  }

  /** How many grounds there were when he last looked; 0: he hasn't looked yet. */
  private readonly seenScenes = remembered('FishScenceLock', 0);

  get hasNewScene() {
    const seen = this.seenScenes.value;
    return seen !== 0 && seen !== this.getGDFishSceneDataList().length;
  }

  noteScenesSeen() {
    this.seenScenes.value = this.getGDFishSceneDataList().length;
  }

  // ---- Texts

  getFishTypeName(fishType: number) {
    const row = this.game.staticConfig.getFishTypeConfigById(fishType);
    return row?.name ?? '';
  }

  getFishQualityText(quality: number) {
    return UIText[QUALITY_TEXTS[quality as EMFishQuality] ?? QUALITY_TEXTS[EMFishQuality.Orange]];
  }

  /** A task in words: `desc` takes how many (`value1`) and of what (`value2`). */
  typeTaskDesc(
    desc: string,
    type: EMTaskType,
    value1: number,
    value2: number,
    richTextDesc = '<color=#DF0000>[{0}]</color>',
    wholeTextDesc = '<color=#C87231>{0}</color>',
  ) {
    const parts = this.wordTask(type, value1, value2);
    const marked = parts.map((part) => part && StringUtil.stringFormat(richTextDesc, part));
    return StringUtil.stringFormat(wholeTextDesc, StringUtil.stringFormat(desc, ...marked));
  }

  /** As they stand within a sentence. */
  private wordTask(type: EMTaskType, count: number, value: number): [string, string] {
    const countText = count > 0 ? String(count) : '';
    switch (type) {
      case EMTaskType.PassChapter:
      case EMTaskType.FishingLength:
        return [String(count), String(value)];
      case EMTaskType.FishingType:
        return [countText, this.getFishTypeName(value).toLowerCase()];
      case EMTaskType.FishingCustom:
      case EMTaskType.FishingItem: {
        const item = this.game.staticConfig.getItemConfigById(value);
        return [countText, item?.name ?? ''];
      }
      case EMTaskType.FishingQuality:
        return [String(count), this.getFishQualityText(value).toLowerCase()];
      default:
        return [countText, value > 0 ? String(value) : ''];
    }
  }

  // ---- Requests

  trace(event: string, more: Record<string, unknown> = {}) {
    const { fishingResult = null, fishingEndTime, fishingStartTime } = this.fishBaseData ?? {};
    this.game.platform.traceLog(event, {
      ...more,
      fishResult: JSON.stringify(fishingResult),
      fishingEndTime,
      fishingStartTime,
    });
  }

  async reqFish() {
    const response = await this.fishBaseData!.requestFishStart();
    this.trace('client_fish_start');
    return response;
  }

  /** Nothing when no cast is open. */
  async reqFishEnd() {
    const base = this.fishBaseData;
    return base && base.fishingStartTime > 0 ? base.requestFishEnd() : undefined;
  }

  /** `sellType` says in the operator's statistics who has sold. */
  reqFishSellFish(sellType: string) {
    this.trace('client_fish_sell', { sellType });
    return this.fishBaseData!.requestFishResultHandle(EMFishResultHandle.Sell);
  }

  reqFishAddBox() {
    return this.fishBaseData!.requestFishResultHandle(EMFishResultHandle.FishBox);
  }

  reqFishSubmitOrder(orderType: string) {
    this.trace('client_fish_order', { orderType });
    return this.fishBaseData!.requestFishOrderCommit();
  }

  reqChangeBait(baitIdx: number) {
    return this.fishBaseData!.requestFishBaitChoose(baitIdx);
  }

  requestFishSceneChoose(sceneId: number) {
    return this.fishBaseData!.requestFishSceneChoose(sceneId);
  }

  reqLvUp(slot: EMFishSlot) {
    return this.fishBaseData!.requestFishEquipUpgrade(slot);
  }

  reqBreakUp(slot: EMFishSlot) {
    return this.fishBaseData!.requestFishEquipBreak(slot);
  }

  reqRebirth(slot: EMFishSlot, useDiamond: boolean) {
    return this.fishBaseData!.requestFishEquipRecoin(slot, useDiamond);
  }

  reqRebirthReplace() {
    return this.fishBaseData!.requestFishEquipRecoinHandle(true);
  }

  reqRebirthGiveUp() {
    return this.fishBaseData!.requestFishEquipRecoinHandle(false);
  }

  async getOrderAwards(key: number) {
    return (await this.fishBaseData!.requestFishOrderGetAward(key)).awards;
  }

  refreshOrderInfo(key: number) {
    return this.fishBaseData!.requestFishOrderRefresh(key);
  }

  requestFishOrderReset() {
    return this.fishBaseData!.requestFishOrderReset();
  }

  /** Asks the server for the day's changes. False: it hasn't heard. */
  async refreshFishInfo() {
    return (await ask(() => this.fishBaseData?.requestFishSysRefresh())) !== null;
  }

  /** Does so whenever a day begins, or has begun while the player was away. */
  refreshDaily(scope: Scope) {
    const { functionManager, timerManager } = this.game;
    const refreshedAt = ref(this.fishBaseData?.fishOrderRefreshLastTime ?? 0);
    this.askWhile(
      scope,
      () => !timerManager.isToday(refreshedAt.value),
      async () => {
        const today = timerManager.todayTimes;
        if (await this.refreshFishInfo()) refreshedAt.value = today;
      },
    );
    // The day's gift calls him there.
    const hasNewGoods = () => functionManager.IsOpen(EMFunctionType.Fish) && this.isSilverShopOld;
    this.askWhile(scope, hasNewGoods, () => this.refreshSilverShop(true));
  }

  /**
   * Asks again after a lost connection, and every few minutes: what is refused at midnight may be had a little later. But
   * not while an answer is on its way.
   */
  private askWhile(scope: Scope, isDue: () => boolean, request: () => Promise<unknown>) {
    const { rootModel, timerManager } = this.game;
    let isAsking = false;
    const attempt = async () => {
      if (isAsking || !isDue()) return;
      isAsking = true;
      await request();
      isAsking = false;
    };
    scope.follow(() => isDue() && Math.ceil(timerManager.timestamps.second / RETRY_TIME), attempt);
    scope.listen(rootModel, 'reconnect', attempt);
  }

  // ---- The way to the water

  /** False when the player can't get there; he knows why. */
  async enterFishMain(cloudLoadComplete?: () => void) {
    const { fishEntrustManager, guiManager, guiTipsManager } = this.game;
    try {
      return await behindCurtain(this.game, UIText.UIFishGround_go_fish, async () => {
        cloudLoadComplete?.();
        return this.openWater();
      });
    } catch (error) {
      reportError(error);
      guiTipsManager.showTips('functionNotLoaded');
      if (!guiManager.findPanel('UIFishMain')) fishEntrustManager.resumeFishingEntrust();
      return false;
    }
  }

  /** The picture of the ground where he fishes now, so that the curtain doesn't show a blank one. */
  async loadGround() {
    const { assetsManager, staticConfig } = this.game;
    const row = staticConfig.getFishSceneConfigById(this.fishBaseData?.sceneInUse ?? 1);
    if (row) await assetsManager.getSpriteFrame(row.bg, EMBundleName.Fish);
  }

  private async openWater() {
    const { assetsManager, fishEntrustManager, guiManager, rootModel } = this.game;
    const { player } = rootModel;
    if (!assetsManager.isBundleAlready(EMBundleName.Fish)) await assetsManager.start(null, EMBundleName.Fish);
    await this.loadGround();
    if (player === rootModel.player) {
      fishEntrustManager.entryFishPanel();
      if (await guiManager.pushPanel('UIFishMain')) return true;
    }
    // He may have left the game while it loaded.
    if (player !== rootModel.player) return false;
    throw new Error('The water did not open');
  }
}
