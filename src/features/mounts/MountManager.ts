import { computed } from '@vue/reactivity';
import type { Row } from '../../app/data';
import { MathUtil } from '../../app/MathUtil';
import { ofPlayer } from '../../app/PlayerScope';
import type { GameApplication } from '../../game/GameApplication';
import { EMEquipSlot, GDEquipProperty, type GDItem, type GDMountsSearchResult } from '../../generated/records';
import { summaryMountProperties } from '../../items/attributes/attributeSummaries';
import { EMQuality, EMValueItemId } from '../../items/enums';
import { isMount } from '../../items/itemRows';
import { EMMountExplorePositionType as Position } from './EMMountExplorePositionType';
import { EXPLORE_TIME, grainOf, isSpecial, PITY, reinsFor } from './mountRules';

/** Knows the player's mounts: which there are, what they find while they explore, and what the shop offers. */
export class MountManager {
  /** Called with the mount of a cell that was tapped. */
  clickUIMountGridItemFunc: ((mount: GDItem) => void) | null = null;
  /** The mount that the stable shows. */
  readonly selectMount = ofPlayer<GDItem | null>(() => null);
  /** The mount that shall give an attribute, and be gone. */
  readonly rightItem = ofPlayer<GDItem | null>(() => null);
  /** The one marked while the player chooses it. */
  readonly UIMountHeChengSelect_SelectData = ofPlayer<GDItem | null>(() => null);

  constructor(private readonly game: GameApplication) {}

  /** Null until it has arrived. */
  get mountsInfo() {
    const { rootModel, tesselManager } = this.game;
    return tesselManager.getEntity(rootModel.player?.mounts);
  }

  // ---- The stable

  private readonly owned = computed(() =>
    [...this.game.playerManager.itemsMap.values()]
      .filter(({ templateId }) => isMount(this.game, templateId))
      .sort((a, b) => a.templateId - b.templateId),
  );

  /** All mounts by their places in the stable. */
  getMountMap(): Map<number, GDItem> {
    return new Map(this.owned.value.entries());
  }

  /** A mount that was won without a free cell has one all the same. */
  IsOpenGrid(index: number): boolean {
    return index < Math.max(this.mountsInfo?.slotCount ?? 1, this.owned.value.length);
  }

  GetGridData(index: number): GDItem | null {
    return this.owned.value[index] ?? null;
  }

  mountIsMax(): boolean {
    return this.owned.value.length >= (this.mountsInfo?.slotCount ?? 1);
  }

  /** The mount that the player rides. */
  getCurMount(): GDItem | null {
    return this.game.playerManager.getEquipByEMEquipSlot(EMEquipSlot.Mounts);
  }

  isUseding(item: GDItem | null): boolean {
    return !!item && this.getCurMount()?.id === item.id;
  }

  mountIsMaxLevel({ templateId, mountsInfo }: GDItem): boolean {
    const row = this.game.staticConfig.getMountsConfigById(templateId);
    return !!row && (mountsInfo?.level ?? 0) >= row.maxLevel;
  }

  // ---- Combining

  isRedMa(item: GDItem | null): boolean {
    return this.isGood(item, this.game.staticConfig.SettingConfig.mountFussHostQuality, 0);
  }

  /** It can take over an attribute. */
  isZhuMa(item: GDItem | null): boolean {
    const { mountFussHostQuality, mountFuseHostLevel } = this.game.staticConfig.SettingConfig;
    return this.isGood(item, mountFussHostQuality, mountFuseHostLevel);
  }

  /** It can give one. */
  isFuMa(item: GDItem | null): boolean {
    const { mountFuseGuestQuality, mountFuseGuestLevel } = this.game.staticConfig.SettingConfig;
    return this.isGood(item, mountFuseGuestQuality, mountFuseGuestLevel);
  }

  private isGood(item: GDItem | null, quality: number, level: number) {
    const row = item && this.game.staticConfig.getItemConfigById(item.templateId);
    return !!row && row.quality >= quality && (item.mountsInfo?.level ?? 0) >= level;
  }

  /** The mounts that can give an attribute to this one. */
  getFuMaList(current: GDItem | null): GDItem[] {
    return this.owned.value.filter((mount) => mount.id !== current?.id && this.isFuMa(mount));
  }

  isHaveHelpMount(current: GDItem): boolean {
    return this.getFuMaList(current).length > 0;
  }

  attributeCanHeCheng(attributeId: number): boolean {
    return isSpecial(attributeId);
  }

  // ---- Exploring

  isTanSuoZhong(item: GDItem | null): boolean {
    return !!item && [...(this.mountsInfo?.exploringMounts.values() ?? [])].includes(item.id);
  }

  getMountExploreGridCountList(): Position[] {
    const { helperManager, packageManager, timerManager } = this.game;
    const positions = [Position.pos1_default, Position.pos2_default, Position.pos3_default];
    if (!timerManager.hasCome(packageManager.getCardMouthEndAt())) positions.push(Position.pos4_mouthCardAdd);
    if (helperManager.getMountAddGridCount() > 0) positions.push(Position.pos5_helperBuShuSkillAdd);
    return positions;
  }

  getMountExploreGridList(): string {
    return this.getMountExploreGridCountList().join(';');
  }

  getExploringMountByIndex(position: number): GDItem | null {
    const id = this.mountsInfo?.exploringMounts.get(position);
    return (id && this.game.playerManager.itemsMap.get(id)) || null;
  }

  /** What a mount of this kind finds in a second. */
  getShouYi(row: Row<'Mounts'>) {
    return { moneyId: row.exploreOutputType, moneyCount: grainOf(row) };
  }

  /** What it finds in an hour. */
  getMountTanSuoItemShouYiMoney(templateId: number): number {
    const { helperManager, staticConfig } = this.game;
    const row = staticConfig.getMountsConfigById(templateId);
    if (!row) return 0;
    const hourly = wholePart(this.getShouYi(row).moneyCount * 60 * 60);
    const bonus = helperManager.AddMountLiangCaoXiaoLv();
    return bonus > 0 ? hourly + wholePart(hourly * bonus) : hourly;
  }

  /** What they all find in an hour. */
  getExploringMountAllShouYi() {
    const moneyCount = this.getMountExploreGridCountList()
      .map((position) => this.getExploringMountByIndex(position))
      .reduce((sum, mount) => sum + (mount ? this.getMountTanSuoItemShouYiMoney(mount.templateId) : 0), 0);
    return { moneyId: this.game.staticConfig.MountsConfigList[0].exploreOutputType, moneyCount };
  }

  /** All that they have found so far, however much they can carry. */
  getOflineGoldCurNumber(): number {
    const { mountsInfo } = this;
    if (!mountsInfo) return 0;
    const elapsed = Math.abs(this.game.timerManager.secondsLeft(mountsInfo.lastUpdateExploreRewardAt));
    return this.pending + wholePart(elapsed * this.speed);
  }

  private get speed() {
    return [...(this.mountsInfo?.exploreSpeed.values() ?? [])][0] ?? 0;
  }

  private get pending() {
    return [...(this.mountsInfo?.pendingExploreReward.values() ?? [])][0] ?? 0;
  }

  /** What they carry at most; what is there already stays. */
  get exploreMaximum(): number {
    return Math.max(this.pending, wholePart(EXPLORE_TIME * this.speed));
  }

  /** What the player can collect. */
  get grainFound(): number {
    return Math.min(this.getOflineGoldCurNumber(), this.exploreMaximum);
  }

  /** They can carry no more. Never while none explores. */
  oflineGoldCurIsMax(): boolean {
    const { mountsInfo, speed } = this;
    if (!mountsInfo || speed <= 0) return false;
    const seconds = (this.exploreMaximum - this.pending) / speed;
    return this.game.timerManager.hasCome(mountsInfo.lastUpdateExploreRewardAt + 1000 * seconds);
  }

  // ---- The shop

  getMountShopDatas(): GDMountsSearchResult[] {
    const offers = [...(this.mountsInfo?.searchResults ?? [])];
    return offers.sort(([a], [b]) => a - b).map(([, offer]) => offer);
  }

  isBought({ index }: GDMountsSearchResult): boolean {
    return this.getMountShopDatas().some((offer) => offer.index === index && offer.bought);
  }

  /** Something golden or better would be lost with the next search. */
  shopIsHaveGaoQuality(): boolean {
    const { staticConfig } = this.game;
    const qualityOf = (templateId: number) => staticConfig.getMountsConfigById(templateId)?.quality ?? 0;
    return this.getMountShopDatas().some(
      ({ bought, templateId }) => !bought && qualityOf(templateId) >= EMQuality.Yellow_5,
    );
  }

  getGoldSearchLimit(): number {
    return this.mountsInfo?.goldSearchLimit ?? 0;
  }

  getDiamondSearchLimit(): number {
    return this.mountsInfo?.diamondSearchLimit ?? 0;
  }

  /** Searches so far, and those that bring a red mount for certain. */
  getMountBaoDiValue(): [current: number, maximum: number] {
    return [this.mountsInfo?.pityQ7 ?? 0, PITY];
  }

  getBuyPrice(row: Row<'Mounts'>) {
    return { priceId: EMValueItemId.Reins as number, priceNum: reinsFor(row) };
  }

  /** What a mount of this kind begins with. */
  getDefaultAttributeByMountsConfig({ defaultAttributeType, defaultAttributeValue }: Row<'Mounts'>) {
    const properties = defaultAttributeType.map((type, index) =>
      Object.assign(new GDEquipProperty(), { type, value: defaultAttributeValue[index] }),
    );
    return summaryMountProperties(this.game, new Map(properties.entries()));
  }
}

/** 0.29 × 100 is 28.999…: what is meant counts. */
function wholePart(value: number) {
  return Math.floor(MathUtil.withoutNoise(value));
}
