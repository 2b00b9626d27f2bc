import type { Row } from '../../app/data';
import { MathUtil } from '../../app/MathUtil';

// What the client shows, and the local server does.

/** What a wing gives at a stage, by attribute. One that its row lists twice counts as listed last. */
export function attributesAt({ type, value, levelupValue }: Row<'Wings'>, stage: number): Map<number, number> {
  return new Map(type.map((id, index) => [id, MathUtil.withoutNoise(value[index] + stage * levelupValue[index])]));
}

/** The same for the attribute of its own; empty for a wing without one. */
export function ownAttributeAt(row: Row<'Wings'>, stage: number): Map<number, number> {
  const { typeWings, valueWings, levelupValueWings } = row;
  const [type, value, levelupValue] = [typeWings, valueWings, levelupValueWings].map((column) => column.slice(0, 1));
  return attributesAt({ ...row, type, value, levelupValue }, stage);
}

/** Experience that a feather brings, unless it goes very well. */
export const usualExp = (hasMonthCard: boolean) => (hasMonthCard ? 2 : 1);

/** God tickets for one attempt to energise an attribute of this power level. */
export function godTicketsFor(level: number, most: number): number {
  const root = Math.sqrt(level + 25 / 16) - 1.25;
  return Math.min(5 * (Math.ceil(root / 2 + 0.00001) + 1), most);
}

/** How often it succeeds, in percent. The chance falls within each tier of levels, and jumps up with the next one. */
export function energizeChance(level: number, [divisor, power]: readonly number[]): number {
  if (level === 0) return 100;
  const root = Math.sqrt(level + 9 / 16) - 1.25;
  const tier = Math.floor(root / 2);
  const rate = 1 + 0.2 / (0.35 + tier) - ((root - 2 * tier) / divisor) ** power;
  return MathUtil.Roundup(Math.min(100 * rate, 100), 2);
}
