import type { Row } from '../../app/data';
import { EMGemRule, type GDGemInfo } from '../../generated/records';
import type { Cell } from '../../items/gemShape';

/** Columns and rows of the board. */
export const BOARD = 5;
export const CELLS = BOARD * BOARD;
export const PLANS = 10;
/** How many gems make a better one. */
export const COMBINED = 3;
/** The best quality that combining brings. */
export const BEST_QUALITY = 6;

type Gem = Pick<GDGemInfo, 'colors'>;

export const isOnBoard = ({ x, y }: Cell) => x >= 0 && x < BOARD && y >= 0 && y < BOARD;

/** The fewer cells a gem has, the higher its tier. Blueprints only count gems of some tiers. */
export const tierOf = ({ colors }: Gem) => 7 - colors.size;

/** How many units of each rule the gems of a board make. */
export function countUnits(gems: Iterable<Gem>, allowed: readonly number[]): (rule: EMGemRule) => number {
  const counting = [...gems].filter((gem) => allowed.includes(tierOf(gem)));
  const colors = counting.flatMap((gem) => [...gem.colors.values()]);
  return (rule) => {
    switch (rule) {
      case EMGemRule.Empty:
        return CELLS - colors.length;
      case EMGemRule.Gem:
        return counting.length;
      case EMGemRule.Tile:
        return colors.length;
      case EMGemRule.Fill:
        return colors.length === CELLS ? 1 : 0;
      default:
        return colors.filter((color) => Number(color) === rule).length;
    }
  };
}

/** What a blueprint makes of the gems on it, by attribute. */
export function totalsOf(blueprint: Row<'BluePrint'>, units: (rule: EMGemRule) => number): Map<number, number> {
  const totals = new Map<number, number>();
  blueprint.rules.forEach((rule, index) => {
    const count = units(rule);
    const attribute = blueprint.properties[index];
    if (count) totals.set(attribute, (totals.get(attribute) ?? 0) + count * blueprint.values[index]);
  });
  return totals;
}
