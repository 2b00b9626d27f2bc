import type { Row } from '../../../app/data';
import { MathUtil } from '../../../app/MathUtil';
import { CrystalType } from './CrystalType';

// How crystals grow, for the game and its server.

/** Crystals that a player can hold, those in sockets included. */
export const CAPACITY = 200;

/** The qualities that crystals have. */
export const QUALITIES = [3, 4, 5, 6] as const;
export type CrystalQuality = (typeof QUALITIES)[number];

const COLUMNS: Readonly<Record<number, 'OfSmall' | 'OfMiddle' | 'OfLarge'>> = {
  [CrystalType.small]: 'OfSmall',
  [CrystalType.zhong]: 'OfMiddle',
  [CrystalType.big]: 'OfLarge',
};

/** Experience from this level to the next. */
export function expNeeded(row: Row<'CrystalLevel'> | undefined, crystalType: number): number {
  const size = COLUMNS[crystalType];
  return (row && size && row[`exp${size}`]) ?? 0;
}

/** All experience that it takes to reach this level. */
export function expAmount(row: Row<'CrystalLevel'> | undefined, crystalType: number): number {
  const size = COLUMNS[crystalType];
  return (row && size && row[`expAmount${size}`]) ?? 0;
}

/** What a crystal gives when it is fed to another one. */
export function expGiven(
  { crystalType, quality }: Row<'Crystal'>,
  gathered: number,
  base: Pick<Row<'CrystalBase'>, 'crystalTransforRatio' | 'crystalTransforExp' | 'crystalTransforExpQualityRatio'>,
): number {
  const own = base.crystalTransforExp[crystalType - 1] * base.crystalTransforExpQualityRatio[quality - 1];
  return Math.floor(MathUtil.withoutNoise(gathered * base.crystalTransforRatio + own));
}

/** How often a number of a skill grows when it has gathered `gathered` and gathers `more`, a step being `step`. */
export function stepsGained(gathered: number, more: number, step: number): number {
  const steps = (amount: number) => Math.floor(MathUtil.withoutNoise(amount / step));
  return steps(gathered + more) - steps(gathered);
}
