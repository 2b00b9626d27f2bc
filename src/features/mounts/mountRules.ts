import type { Row } from '../../app/data';
import { EMPropertyType } from '../../items/enums';

// What the client shows and the server holds to.

/** Cells for mounts: at first, and at most. */
export const FIRST_CELLS = 5;
export const MOST_CELLS = 20;
/** Searches a day, for gold and for diamonds each. */
export const SEARCHES = 10;
/** So many searches bring a red mount for certain. */
export const PITY = 50;
/** Mounts carry home what they find in so many seconds, and no more. */
export const EXPLORE_TIME = 8 * 3600;
/** Levels of a stage. */
export const STAGE = 5;
/** Each level adds this part of a mount's first attributes. */
const GROWTH = 0.1;

/** By quality: reins for a mount, and the grain that it finds in a second. */
const BY_QUALITY: Record<number, { price: number; grain: number }> = {
  2: { price: 10, grain: 0.02 },
  3: { price: 20, grain: 0.03 },
  4: { price: 40, grain: 0.05 },
  5: { price: 100, grain: 0.08 },
  7: { price: 300, grain: 0.15 },
};
const NOTHING = { price: 0, grain: 0 };

export const reinsFor = ({ quality }: Row<'Mounts'>) => (BY_QUALITY[quality] ?? NOTHING).price;
/** A released mount brings half of its price back. */
export const reinsBack = (row: Row<'Mounts'>) => Math.floor(reinsFor(row) / 2);
export const grainOf = ({ quality }: Row<'Mounts'>) => (BY_QUALITY[quality] ?? NOTHING).grain;

/** Diamonds for the next cell; each one costs more than the last. */
export const cellPrice = (cells: number) => 50 * Math.max(1, cells - FIRST_CELLS + 1);

/** What a mount has at a level: attributes and their values. */
export function attributesAt({ defaultAttributeType, defaultAttributeValue }: Row<'Mounts'>, level: number) {
  const factor = 1 + GROWTH * (level - 1);
  return defaultAttributeType.map(
    (type, index) => [type, Math.round(defaultAttributeValue[index] * factor * 10_000) / 10_000] as const,
  );
}

/** Every mount has these; combining changes only the others. */
const BASE: readonly number[] = [EMPropertyType.MountHp, EMPropertyType.MountAtk, EMPropertyType.MountDef];
export const isSpecial = (attributeId: number) => !BASE.includes(attributeId);
