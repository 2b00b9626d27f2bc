import { computed } from '@vue/reactivity';
import type { GameApplication } from '../game/GameApplication';
import {
  EMEquipSlot,
  type GDBattleTarget,
  GDFinalProperties,
  type GDItem,
  GDPlayerBaseInfo,
  GDPlayerEquips,
  GDPlayerItems,
  type GDUserInfo,
} from '../generated/records';
import type { Address } from '../net/addresses';
import type { TesselEntity } from '../net/tesselCodecUtils';
import { levelText } from './amounts';
import { Debuger } from './Debuger';
import type { Row } from './data';
import { EMFunctionType } from './EMFunctionType';
import { StringDefine } from './StringDefine';
import { StringUtil } from './StringUtil';
import { SLOT_FUNCTIONS } from './slotFunctions';

export enum EMTitleShengXiaoType {
  /** Not in effect. */
  No = 0,
  /** For good. */
  YongJiuYouXiao = 1,
  /** Until an end time. */
  ShengXiaoCDEnd = 2,
}

/** Members that answer the counter of the same name. */
const counters = [
  ...(['level', 'diamond', 'battleScore', 'ticket', 'protectEndAt', 'nextCanRefreshBattleTargetAt'] as const),
  ...(['boxCount', 'boxLevel', 'boxUpgrading', 'boxUpgradeFinishAt', 'boxUpgradeOrder', 'totalOpenBox'] as const),
  ...(['buyBoxPrice', 'buyBoxGotCount', 'buyBoxGroupLimit'] as const),
  ...(['pendingDailyBattleRankAward', 'pendingWeeklyBattleRankAward'] as const),
  ...(['wingLevel', 'wingStage', 'wingStageLevel', 'wingExp'] as const),
];
/** Members that answer the same field of what the player wears. */
const equipment = [
  ...(['equips', 'enchants', 'appearances', 'unlockedAppearances', 'wingPowerLevels', 'wingCrystal'] as const),
];

type Piece = TesselEntity & { templateId: number };
/** A player by his profile, its address, or just his name. */
type Somebody = GDUserInfo | string | null;

type Counters = Readonly<Pick<GDPlayerBaseInfo, (typeof counters)[number]>>;
type Equipment = Readonly<Pick<GDPlayerEquips, (typeof equipment)[number]>>;
export interface PlayerManager extends Counters, Equipment {}

/**
 * Reads the player's state, and that of others, from where the server keeps it: nothing is stored here, so a watcher that
 * asks runs again when the answer changes. What hasn't arrived yet reads as empty.
 */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the other members are defined below the class
export class PlayerManager {
  constructor(private readonly game: GameApplication) {}

  // ---- The player's entities

  get player(): GDPlayerBaseInfo {
    return this.find(this.game.rootModel.player?.playerBaseInfo) ?? new GDPlayerBaseInfo();
  }

  get playerItems(): GDPlayerItems {
    return this.find(this.game.rootModel.player?.playerItems) ?? new GDPlayerItems();
  }

  get playerEquips(): GDPlayerEquips {
    return this.find(this.game.rootModel.player?.playerEquips) ?? new GDPlayerEquips();
  }

  get picVerifyPlayerKey() {
    return this.find(this.game.rootModel.player?.picVerifyPlayerKey);
  }

  private get playerGems() {
    return this.find(this.game.rootModel.player?.playerGems);
  }

  get gemPlans() {
    return this.playerGems?.gemPlans;
  }

  get currentGemPlanIndex(): number {
    return this.playerGems?.currentGemPlanIndex ?? 0;
  }

  /** The item from the last opened box that waits for a decision; empty: none. */
  get tempEquipId() {
    return this.playerItems.tempEquipId;
  }

  // ---- The bag

  private readonly bag = computed(() => {
    const items = new Map<string, GDItem>();
    for (const [id, address] of this.playerItems.items) {
      const item = this.find(address);
      if (item) items.set(id, item);
      else this.game.platform.traceLog('addr_error_gdplayeritems', { c_addr: address });
    }
    return items;
  });

  private readonly bagByTemplate = computed(() => {
    const items = new Map<number, GDItem[]>();
    for (const item of this.bag.value.values()) {
      const same = items.get(item.templateId);
      if (same) same.push(item);
      else items.set(item.templateId, [item]);
    }
    return items;
  });

  /** The bag by item id. All who ask share one map, which is made anew when something comes or goes. */
  get itemsMap(): ReadonlyMap<string, GDItem> {
    return this.bag.value;
  }

  /** The items of one template: several when they don't stack. */
  getItems(templateId: number): readonly GDItem[] {
    return this.bagByTemplate.value.get(templateId) ?? [];
  }

  // ---- What is worn

  /** Null while the slot is locked or empty. */
  getEquipByEMEquipSlot(slot: EMEquipSlot): GDItem | null {
    const needed = SLOT_FUNCTIONS[slot];
    if (needed !== undefined && !this.game.functionManager.IsOpen(needed)) return null;
    const address = this.playerItems.items.get(this.equips.get(slot) ?? '');
    return this.findWorn(slot, address);
  }

  /** The row of what the slot shows: the appearance chosen for it, or the worn item. */
  getEquipHuanHuaItemConf(slot: EMEquipSlot, getHuanHua = true): Row<'Item'> | null {
    const item = this.getEquipByEMEquipSlot(slot);
    if (!item) return null;
    const appearance = getHuanHua ? this.getItemRow(this.appearances.get(slot)) : undefined;
    return appearance ?? this.getItemRow(item.templateId)!;
  }

  /** Of the own slot, or of another player's (a battle target). */
  getEquipLevel(slot: EMEquipSlot, player: Pick<GDBattleTarget, 'equips'> | null = null): number {
    if (player) return this.getEquipByOtherPlayerEMEquipSlot(slot, player)?.level ?? 0;
    if (slot === EMEquipSlot.Wing) return this.wingLevel;
    const piece = this.getEquipByEMEquipSlot(slot);
    return piece?.equipInfo?.level ?? piece?.mountsInfo?.level ?? 0;
  }

  /** Whether the slot can be enchanted. */
  canFuMo(slot: EMEquipSlot) {
    return slot >= EMEquipSlot.Helmet && slot <= EMEquipSlot.Shield;
  }

  getEquipByOtherPlayerEMEquipSlot<T extends Piece>(
    slot: EMEquipSlot,
    battleTarget: { equips: ReadonlyMap<number, Address<T>> },
  ) {
    return this.getEquipsEquipSlot(slot, battleTarget.equips);
  }

  /** `equips` names the address of a piece for each slot. */
  getEquipsEquipSlot<T extends Piece>(slot: EMEquipSlot, equips: ReadonlyMap<number, Address<T>>) {
    return this.findWorn(slot, equips.get(slot));
  }

  getEquipByBattlePlayerEMEquipSlot(
    slot: EMEquipSlot,
    player: { playerEquipTemplateIds: ReadonlyMap<number, number> },
  ) {
    return this.getWornRow(slot, player.playerEquipTemplateIds.get(slot));
  }

  getEquipByBattleDataCharacterEMEquipSlot(slot: EMEquipSlot, player: { equips: ReadonlyMap<number, Address<Piece>> }) {
    return this.getWornRow(slot, this.find(player.equips.get(slot))?.templateId);
  }

  /** Whether a battle target's info panel offers the function. */
  functionIsOpenByGDBattleTarget(
    type: EMFunctionType,
    battleTarget: { fishFinalProperties: ReadonlyMap<number, number> },
  ) {
    if (type === EMFunctionType.Atlas) return false;
    if (type !== EMFunctionType.Fish && type !== EMFunctionType.FishGrid) return true;
    return [...battleTarget.fishFinalProperties.values()].some((value) => value > 0);
  }

  // ---- Quality frames

  getEquipQuality(slot: EMEquipSlot, templateId: number) {
    if (slot === EMEquipSlot.GemSlot) return this.getQualityGem();
    if (slot === EMEquipSlot.Mythic) return this.getQualityMythic();
    if (slot === EMEquipSlot.Wing) return this.getQualityWing();
    const row = this.getItemRow(templateId);
    return row ? StringDefine.Quality_ResName + row.quality : '';
  }

  getQualityGem() {
    return 'icon_quality_gem';
  }

  /** Also the frame of an empty mount slot. */
  getQualityMythic() {
    return `${StringDefine.Quality_ResName}0`;
  }

  getQualityWing() {
    return 'icon_quality_wing';
  }

  getQualityMainWing() {
    return this.getQualityWing();
  }

  /** The picture of an empty mythic slot. */
  getMythicIcon() {
    return 'icon_mythicSlot';
  }

  // ---- Names and labels

  /** Names longer than `value` letters are cut. */
  getPlayerName(userInfo: Somebody, value = 6) {
    const name = this.findUserInfo(userInfo)?.name ?? userInfo;
    return StringUtil.subName(typeof name === 'string' ? name : '', value);
  }

  getPlayerGuildName(userInfo: Somebody): string {
    return this.find(this.findUserInfo(userInfo)?.guildInfo)?.name ?? '';
  }

  /** The icon of his post in the guild. */
  getPlayerJobIcon(userInfo: Somebody): string {
    const member = this.find(this.findUserInfo(userInfo)?.guildMember);
    return member ? this.game.guildManager.getPostIconByEMGuildPost(member.post) : '';
  }

  getPlayerLevel(level: number) {
    return levelText(level);
  }

  getPlayerServer(serverId: number) {
    return StringUtil.stringFormat(this.game.multilingualManager.playerServer, serverId);
  }

  /** `activateEndTime` in epoch ms; -1: for good, 0: not in effect. */
  getTitleShengXiaoType(titleId: number, activateEndTime: number) {
    if (!this.game.staticConfig.getTitleConfigById(titleId) || activateEndTime === 0) {
      return { type: EMTitleShengXiaoType.No, value: 0 };
    }
    if (activateEndTime === -1) return { type: EMTitleShengXiaoType.YongJiuYouXiao, value: 0 };
    return { type: EMTitleShengXiaoType.ShengXiaoCDEnd, value: activateEndTime };
  }

  // ---- Limits

  /** What is left of a daily counter whose day ends at `dailyExpireAt`. */
  getLeftTimes(count: number, dailyExpireAt: number, max: number) {
    return this.isOver(dailyExpireAt) ? max : Math.max(0, max - count);
  }

  HomeIsOpen() {
    return this.isOver(this.getBanHomeTo());
  }

  /** End of the ban from the home. */
  getBanHomeTo(): number {
    return this.find(this.game.rootModel.player?.home)?.banHomeTo ?? 0;
  }

  AideIsOpen() {
    return this.isOver(this.getBanAideTo());
  }

  /** End of the ban from the helpers. */
  getBanAideTo(): number {
    return this.find(this.game.rootModel.player?.aide)?.banTo ?? 0;
  }

  // ---- Diagnostics

  /** Logs what the player's attributes add up to. */
  testAttribute() {
    const { properties } = this.logFinalProperties();
    for (const [type, value] of properties) this.logAttribute(type, value);
    Debuger.LogContent('----------');
  }

  /** Logs the attributes of every worn item. */
  testEquipAttribute() {
    this.logFinalProperties();
    for (const slot of this.equips.keys()) {
      const item = this.getEquipByEMEquipSlot(slot);
      if (!item) continue;
      Debuger.LogContent(item);
      for (const { type, value } of item.equipInfo?.properties.values() ?? []) this.logAttribute(type, value);
      for (const { type, value } of item.equipInfo?.mythicsProperties.values() ?? []) this.logAttribute(type, value);
    }
    Debuger.LogContent('----------');
  }

  private logFinalProperties() {
    const entity = this.find(this.game.rootModel.player?.finalProperties) ?? new GDFinalProperties();
    Debuger.LogContent('---- 属性 ----');
    Debuger.LogContent(entity);
    return entity;
  }

  private logAttribute(type: number, value: number) {
    const row = this.game.staticConfig.getAttributeConfigById(type);
    const name = row?.name ?? '';
    Debuger.LogContent(StringUtil.stringFormat('{0},{1},{2}', type, name, value));
  }

  // ---- Look-ups

  private find<E extends TesselEntity>(address: Address<E> | undefined) {
    return this.game.tesselManager.getEntity(address);
  }

  private findUserInfo(userInfo: Somebody) {
    return typeof userInfo === 'string' ? this.find<GDUserInfo>(userInfo) : userInfo;
  }

  private findWorn<T extends Piece>(slot: EMEquipSlot, address: Address<T> | undefined): T | null {
    const item = this.find(address);
    return item && this.getWornRow(slot, item.templateId) ? item : null;
  }

  /** A mount that the game data doesn't know as one isn't worn. */
  private getWornRow(slot: EMEquipSlot, templateId: number | undefined): Row<'Item'> | null {
    const row = this.getItemRow(templateId);
    if (!row || (slot === EMEquipSlot.Mounts && !this.game.staticConfig.getMountsConfigById(row.id))) return null;
    return row;
  }

  private getItemRow(templateId = 0) {
    return this.game.staticConfig.getItemConfigById(templateId);
  }

  private isOver(time: number) {
    return time <= this.game.timerManager.timestamps.second;
  }
}

for (const name of counters) {
  Object.defineProperty(PlayerManager.prototype, name, {
    get(this: PlayerManager) {
      return this.player[name];
    },
  });
}
for (const name of equipment) {
  Object.defineProperty(PlayerManager.prototype, name, {
    get(this: PlayerManager) {
      return this.playerEquips[name];
    },
  });
}
