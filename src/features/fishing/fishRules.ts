import type { Row } from '../../app/data';
import { EMFishType, EMTaskType, type GDFishEquip, type GDFishTask, GDPropertyData } from '../../generated/records';
import { EMValueItemId, EMPropertyType as Type } from '../../items/enums';
import type { StaticConfig } from '../../net/StaticConfig';

// What client and server calculate alike.

/** Attributes by their type, in the order in which they were met. */
export type Properties = Map<number, GDPropertyData>;

/** What a sale brings of one item. */
export interface SellAward {
  itemId: number;
  price: number;
}

export function makeProperty(type: number, value: number): GDPropertyData {
  return Object.assign(new GDPropertyData(), { type, value });
}

export function addProperty(properties: Properties, type: number, value: number) {
  const known = properties.get(type);
  if (known) known.value += value;
  else properties.set(type, makeProperty(type, value));
}

/** 0 for an attribute that isn't there. */
export function amountOf(properties: Properties, type: Type): number {
  return properties.get(type)?.value || 0;
}

/** From 1 at the least length to 2 at the greatest. */
export function lengthFactor({ minLen, maxLen }: Pick<Row<'Fish'>, 'minLen' | 'maxLen'>, length: number): number {
  return maxLen > minLen ? 1 + (length - minLen) / (maxLen - minLen) : 1;
}

/** How hard the fish pulls, against the player's strength. */
export function fishPower(fish: Row<'Fish'>, length: number): number {
  return Math.floor(fish.power * lengthFactor(fish, length));
}

/** What a basic attribute has become by the level and the quality of its piece. `position` counts from 1. */
export function baseProperty(
  config: StaticConfig,
  { templateId, quality, level }: Pick<GDFishEquip, 'templateId' | 'quality' | 'level'>,
  position: number,
  { type, value }: Pick<GDPropertyData, 'type' | 'value'>,
): number {
  const row = config.getFishEquipConfigById(templateId);
  if (!row) return 0;
  const ofQuality = Number(row.baseQualityBonueses[position - 1]?.split(',')[quality - 1] ?? 0);
  const bonus = (row.baseLevelBonuses[position - 1] ?? 0) * (level - 1) + ofQuality;
  return type === Type.Strength ? value + bonus : value * (1 + bonus);
}

/** In pearls, for the next level. */
export function levelPrice(row: Row<'FishEquip'>, { quality, level }: { quality: number; level: number }): number {
  const perQuality = row.upgradeCostCoeC * row.upgradeCostQy[quality - 1] ** row.upgradeCostCoeD;
  return Math.floor(row.upgradeCostCoeA + row.upgradeCostQualityCoeB[quality - 1] * level + perQuality);
}

/** For rolling a piece's attributes again, in pearls or in diamonds. */
export function rollPrice(row: Row<'FishEquip'>, quality: number, inDiamonds: boolean): number {
  return Math.floor(
    inDiamonds
      ? row.recoinDiamondCostCoeA + row.recoinDiamondCostCoeB * row.recoinDiamondCostQy[quality - 1]
      : row.recoinCostCoeA + row.recoinCostCoeB * row.recoinCostQy[quality - 1],
  );
}

/** The attributes of these pieces together. */
export function equipProperties(config: StaticConfig, equips: Iterable<GDFishEquip>): Properties {
  const sum: Properties = new Map();
  for (const equip of equips) {
    for (const [position, property] of equip.baseProperties) {
      addProperty(sum, property.type, baseProperty(config, equip, position, property));
    }
    for (const { type, value } of equip.randProperties.values()) addProperty(sum, type, value);
  }
  return sum;
}

/** `effect` is the fraction by which the tackle makes baits better. */
export function baitProperties(config: StaticConfig, baitId: number, effect: number): Properties {
  const sum: Properties = new Map();
  const row = config.getFishBaitConfigById(baitId);
  for (const [index, type] of row?.effects.entries() ?? []) {
    addProperty(sum, type, (row!.effectValues[index] ?? 0) * (1 + effect));
  }
  return sum;
}

/** What a fish sells for: silver or pearls first, then what comes along. */
export function sellAwards(config: StaticConfig, fishId: number, length: number, equip: Properties): SellAward[] {
  const row = config.getFishConfigById(fishId);
  if (!row) return [];
  const isSilver = row.price > 0 || row.pearlPrice <= 0;
  const base = isSilver ? row.price : row.pearlPrice;
  // Agreed with the operator: sweepers get more only for rubbish that brings silver.
  const amount =
    row.type === EMFishType.Rubbish
      ? base * (1 + (row.price > 0 ? amountOf(equip, Type.Sweeper) : 0))
      : Math.floor(base * lengthFactor(row, length)) * (1 + amountOf(equip, Type.Fisher));
  const price = Math.floor(amount);
  const itemId = isSilver ? EMValueItemId.Silver : EMValueItemId.Pearl;
  return [
    ...(price > 0 ? [{ itemId, price }] : []),
    ...row.sellItems.map((id, index) => ({ itemId: id, price: row.sellCounts[index] ?? 0 })),
  ];
}

interface Energy {
  fishEnergy: number;
  energyRecoverLastTime: number;
}

/** What has come back since the server wrote the energy down counts. */
export function currentEnergy(config: StaticConfig, energy: Energy, now: number, max: number): number {
  const { FishEnergyRecoverCount, FishEnergyRecoverInterval } = config.SettingConfig;
  const { fishEnergy, energyRecoverLastTime } = energy;
  const elapsed = now - energyRecoverLastTime;
  const interval = 1000 * FishEnergyRecoverInterval;
  if (energyRecoverLastTime <= 0 || elapsed < interval || fishEnergy >= max) return fishEnergy;
  const recovered = Math.floor(elapsed / interval) * FishEnergyRecoverCount;
  return Math.max(0, fishEnergy + Math.min(max - fishEnergy, recovered));
}

/** An order that takes fish of this kind and isn't finished yet. */
export function wantsFish(config: StaticConfig, order: GDFishTask, fishId: number): boolean {
  if (order.curCount >= order.needCount) return false;
  if (order.taskType === EMTaskType.FishingCustom) return order.needValue === fishId;
  return order.taskType === EMTaskType.FishingType && order.needValue === config.getFishConfigById(fishId)?.type;
}

/** What a fish does for the player while it swims in the aquarium. Of an attribute listed twice the later value counts. */
export function keptFishProperties(config: StaticConfig, fishId: number, length: number): Properties {
  const sum: Properties = new Map();
  const row = config.getFishConfigById(fishId);
  for (const [index, type] of row?.effectType.entries() ?? []) {
    sum.set(type, makeProperty(type, (row!.effectValue[index] ?? 0) * lengthFactor(row!, length) || 0));
  }
  return sum;
}

/** All kept fish together; `feeder` is the fraction by which their keeper gets more out of them. */
export function aquariumProperties(
  config: StaticConfig,
  fishes: Iterable<{ templateId: number; length: number }>,
  feeder: number,
): Properties {
  const sum: Properties = new Map();
  for (const { templateId, length } of fishes) {
    for (const { type, value } of keptFishProperties(config, templateId, length).values()) {
      addProperty(sum, type, value * (1 + feeder));
    }
  }
  return sum;
}

/** Of all sets of fish of which every one has been caught. Agreed with the operator: one on two pages counts twice. */
export function atlasProperties(config: StaticConfig, isKnown: (fishId: number) => boolean): Properties {
  const sum: Properties = new Map();
  for (const id of config.FishAtlasConfigList.flatMap(({ fetters }) => fetters)) {
    const row = config.getFishFetterConfigById(id);
    if (!row?.fishes.every(isKnown)) continue;
    for (const [index, type] of row.effects.entries()) addProperty(sum, type, row.effectValues[index] ?? 0);
  }
  return sum;
}

/** How many fish of each type an aquarium has room for at a level, and at the next: 0 after the last one. */
export function roomsAt(levels: readonly Pick<Row<'FishBox'>, 'id' | 'fishTypeLimit'>[], level: number) {
  const limitsAt = (id: number) => levels.find((row) => row.id === id)?.fishTypeLimit ?? [];
  const isLast = level === levels.length;
  const next = isLast ? [] : limitsAt(level + 1);
  return limitsAt(level).map((count, index) => ({ isLast, count, next: next[index] ?? 0, fishType: index + 1 }));
}
