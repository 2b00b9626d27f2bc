import type { Row } from '../../../app/data';

/** Which reward belongs to which place: the client shows by these rules, and the local server pays by them. */

/** The places that get one reward: from `min` up to, but not, `max`; -1: all that follow. */
export interface Band {
  min: number;
  max: number;
}

interface BandRow {
  readonly id: number;
  /** The first place that gets it. */
  readonly rankRange: number;
}

/** By the ids of the rows. A band ends where that of the next id begins. */
export function bandsOf(rows: readonly BandRow[]): Map<number, Band> {
  const firstPlaces = new Map(rows.map(({ id, rankRange }) => [id, rankRange]));
  return new Map(rows.map(({ id, rankRange }) => [id, { min: rankRange, max: firstPlaces.get(id + 1) ?? -1 }]));
}

/** The row whose band holds the place; players without one (-1) get what the last places get. 0: none at all. */
export function bandAt(bands: ReadonlyMap<number, Band>, place: number): number {
  if (place === 0 || bands.size === 0) return -1;
  for (const [id, { min, max }] of bands) if (min <= place && place < max) return id;
  return Math.max(...bands.keys());
}

/** What a place in the arena brings, from 1; -1 without one. */
export function arenaReward<T extends BandRow>(rows: readonly T[], place: number): T | undefined {
  const own = bandAt(bandsOf(rows), place);
  return rows.find(({ id }) => id === own);
}

type HuntRow = Row<'TreasureHunterRankReward'>;

/** The treasure hunt rewards the first by their place and the others by their part of all; null: by neither. */
export function findHuntRow(rows: readonly HuntRow[], place: number, percent: number) {
  if (isUnranked(place, percent)) return null;
  const byPlace = rows.find(({ rankRange }) => holds(rankRange, place));
  if (byPlace) return { row: byPlace, isRankPercent: false, value: place };
  const byPercent = rows.find(({ rankRangePercent }) => holds(rankRangePercent, percent));
  return byPercent ? { row: byPercent, isRankPercent: true, value: percent } : null;
}

/** What a place in the treasure hunt brings. All who are ranked get something: at least the last row. */
export function huntReward(rows: readonly HuntRow[], place: number, percent: number): HuntRow | undefined {
  return isUnranked(place, percent) ? undefined : (findHuntRow(rows, place, percent)?.row ?? rows.at(-1));
}

const isUnranked = (place: number, percent: number) => place < 1 && percent <= 0;

/** Both ends belong to the range; an empty one holds nothing. */
const holds = ([min, max]: readonly number[], value: number) => min <= value && value <= max;
