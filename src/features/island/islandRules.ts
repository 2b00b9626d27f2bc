import type { Row } from '../../app/data';
import { EMFishType } from '../../generated/records';
import { EMPropertyType as Type, EMValueItemId as Value } from '../../items/enums';
import type { StaticConfig } from '../../net/StaticConfig';
import {
  addProperty,
  amountOf,
  baitProperties,
  lengthFactor,
  type Properties,
  type SellAward,
} from '../fishing/fishRules';

// What client and server calculate alike.

/** Attributes that bend the rules. A fish gives them whole, whatever its length. */
export const SPECIAL_TYPES: ReadonlySet<number> = new Set([
  Type.SmallSeaman,
  Type.MiddleSeaman,
  Type.BigSeaman,
  Type.BiologySeaman,
  Type.RubbishSeaman,
  Type.RubbishScoreUp,
  Type.BigLowButFast,
  Type.NoFishScore,
  Type.UnlimitedBait,
  Type.FishFriend,
  Type.SuperBait,
  Type.FishMutation,
]);

/** The aquarium takes one fish that has any of these. */
const SAILORS: number[] = [Type.SmallSeaman, Type.MiddleSeaman, Type.BigSeaman, Type.BiologySeaman, Type.RubbishSeaman];

/** What makes a catch worth more, by its type. */
const SCORE_FACTORS: Record<number, Type> = {
  [EMFishType.Rubbish]: Type.RubbishScoreUp,
  [EMFishType.Small]: Type.SmallScore,
  [EMFishType.Middle]: Type.MiddleScore,
  [EMFishType.Big]: Type.BigScore,
  [EMFishType.Organism]: Type.BiologyScore,
};

type KeptFish = Iterable<{ templateId: number; length: number }>;

/** It draws its kind to the hook. */
export const hasSailor = (fish: Row<'FishAct'> | undefined) =>
  !!fish?.effectType.some((type) => SAILORS.includes(type));

function effectsOf(row: Row<'FishAct'>, length: number, isWhole: (type: number) => boolean) {
  return row.effectType.map((type, index) => {
    const value = row.effectValue[index] ?? 0;
    return [type, isWhole(type) ? value : value * lengthFactor(row, length) || 0] as const;
  });
}

/** Whole numbers where the attribute is one; else without the noise of adding up. */
export function roundProperties(config: StaticConfig, properties: Properties) {
  for (const property of properties.values()) {
    const isWhole = config.getAttributeConfigById(property.type)?.type === 1;
    property.value = isWhole ? Math.floor(property.value + 1e-6) : Math.round(property.value * 10_000) / 10_000;
  }
}

/** What one fish would do in the aquarium. */
export function fishProperties(config: StaticConfig, fishId: number, length: number): Properties {
  const sum: Properties = new Map();
  const row = config.getFishActConfigById(fishId);
  for (const [type, value] of row ? effectsOf(row, length, () => false) : []) addProperty(sum, type, value);
  roundProperties(config, sum);
  return sum;
}

/** What all fish of the aquarium do together. */
export function tankProperties(config: StaticConfig, fishes: KeptFish): Properties {
  const sum: Properties = new Map();
  for (const { templateId, length } of fishes) {
    const row = config.getFishActConfigById(templateId);
    for (const [type, value] of row ? effectsOf(row, length, (one) => SPECIAL_TYPES.has(one)) : []) {
      addProperty(sum, type, value);
    }
  }
  const friend = amountOf(sum, Type.FishFriend);
  for (const property of sum.values()) if (!SPECIAL_TYPES.has(property.type)) property.value *= 1 + friend;
  return sum;
}

/** The part by which baits work better; `gear` is what tackle and aquarium do. */
export function baitBonus(tank: Properties, gear: Properties): number {
  const superBait = Math.floor(amountOf(tank, Type.SuperBait) / 1000) / 100;
  return superBait + Math.max(0, amountOf(gear, Type.Efficiently));
}

export function merge(...all: Properties[]): Properties {
  const sum: Properties = new Map();
  for (const { type, value } of all.flatMap((properties) => [...properties.values()])) addProperty(sum, type, value);
  return sum;
}

/** Faster for whoever isn't after big fish. Then all values are rounded. */
export function finish(config: StaticConfig, properties: Properties) {
  const packed = amountOf(properties, Type.BigLowButFast);
  if (packed > 0) {
    const [slower, faster] = [Math.floor(packed / 1000) / 100, (packed % 1000) / 100];
    addProperty(properties, Type.FishingSpeed, faster - amountOf(properties, Type.BigFish) * slower);
  }
  roundProperties(config, properties);
}

/** What tackle, aquarium and bait do together, before the last step: see `finish`. */
export function plainSums(config: StaticConfig, tackle: Properties, fishes: KeptFish, baitId: number): Properties {
  const tank = tankProperties(config, fishes);
  const gear = merge(tackle, tank);
  return merge(gear, baitId ? baitProperties(config, baitId, baitBonus(tank, gear)) : new Map());
}

/** All that counts while the player fishes. */
export function allProperties(...of: Parameters<typeof plainSums>): Properties {
  const sum = plainSums(...of);
  finish(of[0], sum);
  return sum;
}

/** How much bait a cast takes. */
export function baitPerCast(config: StaticConfig, tank: Properties): number {
  if (amountOf(tank, Type.UnlimitedBait) > 0) return 0;
  const superBait = amountOf(tank, Type.SuperBait);
  return superBait > 0 ? Math.floor(superBait % 100) : config.SettingConfig.FishCostBait;
}

/** What a catch brings that is handed over: points first, not rounded yet. A fish of the aquarium brings none. */
export function deliveryAwards(
  config: StaticConfig,
  fishId: number,
  length: number,
  properties: Properties | null,
): SellAward[] {
  const row = config.getFishActConfigById(fishId);
  if (!row) return [];
  const items = row.sellItems.map((itemId, index) => ({ itemId, price: row.sellCounts[index] ?? 0 }));
  if (!properties) return items;
  const base = row.score * lengthFactor(row, length) || row.score;
  const price = base * (1 + amountOf(properties, SCORE_FACTORS[row.type]));
  return price > 0 ? [{ itemId: Value.FishGroupScore, price }, ...items] : items;
}
