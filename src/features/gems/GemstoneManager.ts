import { computed } from '@vue/reactivity';
import { MathUtil } from '../../app/MathUtil';
import { ofPlayer } from '../../app/PlayerScope';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import type { GameApplication } from '../../game/GameApplication';
import { EMEquipSlot, type EMGemColor, type EMGemRule, type GDItem } from '../../generated/records';
import { EMItemType } from '../../items/enums';
import { getItemRow, isGem } from '../../items/itemRows';
import type { ShopGoodsEntry } from '../shops/ShopGoodsEntry';
import { ALL_TIERS } from './blueprints';
import { COMBINED } from './gemRules';
import { UIGemPanelType } from './UIGemPanelType';

/** One line of a blueprint: what a unit of a rule gives of an attribute. */
export interface BlueprintLine {
  ruleId: EMGemRule;
  proId: number;
  proNum: number;
}

const TIER_NAMES = [
  'UIGemstoneShop_base',
  'UIGemstoneShop_middle',
  'UIGemstoneShop_high',
  'UIGemstoneShop_special',
  'UIGemstoneShop_work',
  'UIGemstoneShop_master',
] as const;

/** Knows the player's gems and blueprints. */
export class GemstoneManager {
  /** The open tab of the gem panel. */
  readonly curUIGemPanelType = ofPlayer(() => UIGemPanelType.Unknow);
  /** The gem under the player's finger. */
  readonly heldGem = ofPlayer<GDItem | null>(() => null);
  /** The gems that shall become a better one, by their places in the workshop. */
  readonly combineSlots = ofPlayer<ReadonlyMap<number, GDItem>>(() => new Map());
  /** The colour that comes first in the gem panel's bag; 0: none. */
  readonly selectIndex_UIGemPaneGemColorPopListItem = ofPlayer<EMGemColor | 0>(() => 1);
  /** What the blueprint shop describes. */
  readonly select_UIGemstoneBlueprintShopItemData = ofPlayer<ShopGoodsEntry | null>(() => null);

  constructor(private readonly game: GameApplication) {}

  // ---- Blueprints

  /** The one that he wears. */
  getCurBlueprintData(): GDItem | null {
    const { playerManager, rootModel, staticConfig } = this.game;
    const item = rootModel.getGDItem(playerManager.equips.get(EMEquipSlot.GemSlot) ?? '');
    return item && staticConfig.getItemConfigById(item.templateId) ? item : null;
  }

  isUsedBlueprint({ id }: GDItem): boolean {
    return this.getCurBlueprintData()?.id === id;
  }

  /** All that he has: the worn one, then the best. */
  getBlueprintDatas(): GDItem[] {
    const qualityOf = ({ templateId }: GDItem) => getItemRow(this.game, templateId).quality;
    const worn = this.getCurBlueprintData();
    const others = [...this.game.playerManager.itemsMap.values()]
      .filter((item) => item.id !== worn?.id && this.isBlueprint(item.templateId))
      .sort((a, b) => qualityOf(b) - qualityOf(a) || a.templateId - b.templateId);
    return worn ? [worn, ...others] : others;
  }

  private isBlueprint(templateId: number) {
    const row = this.game.staticConfig.getItemConfigById(templateId);
    return row?.type === EMItemType.Equip && row.subtype === EMEquipSlot.GemSlot;
  }

  getBlueprintBaseProRules(templateId: number): BlueprintLine[] {
    const row = this.game.staticConfig.getBluePrintConfigById(templateId);
    if (!row) return [];
    const { properties, rules, values } = row;
    return rules.map((ruleId, index) => ({ ruleId, proId: properties[index], proNum: values[index] }));
  }

  /** Which gems count for it; empty when all do. */
  getBluePrintQualityPro(templateId: number): string {
    const tiers = this.game.staticConfig.getBluePrintConfigById(templateId)?.allowGemQuality ?? [];
    if (tiers.length === 0 || tiers.length === ALL_TIERS.length) return '';
    const names = tiers.map((tier) => this.getGeGemstonePop1Name(tier)).join(UIText.UIGemstoneShop_comma);
    return StringUtil.stringFormat(UIText.UIGemstoneShop_takeEffect, names);
  }

  getBlueprintName({ templateId }: GDItem) {
    const name = getItemRow(this.game, templateId).name;
    return UIText.UIGemstoneBlueprintChanged_title_item + name;
  }

  // ---- Gems

  /** Of a quality, or -1 for all. */
  getGeGemstonePop1Name(tier: number): string {
    if (tier === -1) return UIText.UIGemstoneShop_all;
    const key = TIER_NAMES[tier - 1];
    return key ? UIText[key] : '';
  }

  private readonly gems = computed(() =>
    [...this.game.playerManager.itemsMap.values()].filter(({ templateId }) => isGem(this.game, templateId)),
  );

  /** All that he has. */
  getGemsList(): readonly GDItem[] {
    return this.gems.value;
  }

  /** Those of one quality, or all; the best first, and among equals those with most cells of a colour. */
  getList(quality = -1, color: EMGemColor | 0 = 0): GDItem[] {
    const rowOf = ({ templateId }: GDItem) => getItemRow(this.game, templateId);
    const gems = this.gems.value
      .map((gem) => ({ gem, row: rowOf(gem), cells: countColor(gem, color) }))
      .filter(({ row }) => quality <= 0 || row.quality === quality);
    gems.sort((a, b) => b.row.quality - a.row.quality || b.cells - a.cells || a.row.id - b.row.id);
    return gems.map(({ gem }) => gem);
  }

  /** Where his gems lie: those of the plan in use, or of all plans. */
  private readonly inlaid = computed(() => {
    const { currentGemPlanIndex, gemPlans } = this.game.playerManager;
    const idsOf = (plans: Iterable<{ gems: ReadonlyMap<unknown, { itemId: string }> } | null | undefined>) =>
      new Set([...plans].flatMap((plan) => [...(plan?.gems.values() ?? [])].map(({ itemId }) => itemId)));
    return { current: idsOf([gemPlans?.get(currentGemPlanIndex)]), all: idsOf(gemPlans?.values() ?? []) };
  });

  /** It lies in some plan. */
  isXiangQian({ id }: GDItem): boolean {
    return this.inlaid.value.all.has(id);
  }

  /** It lies in the plan in use. */
  isOnBoard({ id }: GDItem): boolean {
    return this.inlaid.value.current.has(id);
  }

  // ---- Combining

  /** The gems that shall become a better one, in the order in which they were chosen. */
  get usedHCGems(): GDItem[] {
    return [...this.combineSlots.value.values()];
  }

  /** What may become of them, and how likely. */
  getGemstoneBlueprintGaiLv() {
    const gems = this.usedHCGems;
    const [quality, ...others] = new Set(gems.map(({ templateId }) => getItemRow(this.game, templateId).quality));
    if (gems.length !== COMBINED || others.length > 0) return { canhecheng: false, name: '', value: '' };
    const chance = this.game.staticConfig.SettingConfig.gemCombineStoreRule[quality - 1];
    return {
      canhecheng: true,
      name: this.getGeGemstonePop1Name(quality + 1),
      value: `${MathUtil.withoutNoise(100 * chance)}%`,
    };
  }
}

const countColor = ({ gemInfo }: GDItem, color: EMGemColor | 0) =>
  color > 0 ? [...(gemInfo?.colors.values() ?? [])].filter((one) => one === color).length : 0;
