import type { Row } from '../../app/data';

/** The qualities whose mythics make a suit each, in the order of the settings about them. */
export const SUITS = [2, 3, 6] as const;

/** The levels of each suit together, by its quality; 0 as long as one of its mythics isn't activated. */
export function suitSums(mythics: readonly { quality: number; level: number }[]): Map<number, number> {
  return new Map(
    SUITS.map((quality) => {
      const levels = mythics.flatMap((mythic) => (suitOf(mythic.quality) === quality ? [mythic.level] : []));
      return [quality, levels.includes(0) ? 0 : levels.reduce((sum, level) => sum + level, 0)];
    }),
  );
}

/** Whatever is neither of the first two belongs to the last one. */
export const suitOf = (quality: number) => SUITS.find((suit) => suit === quality) ?? SUITS[2];

type Settings = Pick<
  Row<'Setting'>,
  'mythicsStageLevel' | 'mythicsStageLevelAttributeValue' | 'mythicsUnlockAttributeValue'
>;

/** The part by which a suit raises its attribute: for being complete, and for each full stage of its levels. */
export function suitBonus(settings: Settings, index: number, levels: number): number {
  if (levels <= 0) return 0;
  const stages = Math.floor(levels / settings.mythicsStageLevel);
  return stages * settings.mythicsStageLevelAttributeValue[index] + settings.mythicsUnlockAttributeValue[index];
}
