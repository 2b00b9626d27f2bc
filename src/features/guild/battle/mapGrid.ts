import type { Row } from '../../../app/data';

// The battle map's cells. Lines and columns count from 1 in the upper left corner.

/** More than the map has columns, with those outside its edges. */
const COLUMNS = 1000;

export interface Cells {
  line: number;
  col: number;
  w: number;
  h: number;
}

/** The cells around the map have ids too, which belong to none of it. */
export const gridIdOf = (line: number, column: number) => (line + 1) * COLUMNS + column + 1;

export const placeOfGrid = (gridId: number) => ({
  row: Math.floor(gridId / COLUMNS) - 1,
  column: (gridId % COLUMNS) - 1,
});

/** Which ground covers each cell, and how large the map is. */
export function layOut(grounds: readonly Row<'GuildBattleGround'>[]) {
  const cover = new Map<number, number>();
  const size = { width: 0, height: 0 };
  for (const { column, height, id, line, width } of grounds) {
    if (width <= 0 || height <= 0) continue;
    for (let row = line; row < line + height; row++) {
      for (let col = column; col < column + width; col++) cover.set(gridIdOf(row, col), id);
    }
    size.height = Math.max(size.height, line + height - 1);
    size.width = Math.max(size.width, column + width - 1);
  }
  return { cover, size };
}

/** So many cells around this one, and one more on each side, as far as the map goes. */
export function cellsAround(
  [line, column]: [line: number, column: number],
  { height, width }: { height: number; width: number },
  size: { height: number; width: number },
): Cells {
  const within = (place: number, last: number) => Math.min(Math.max(place, 1), last);
  const first = within(line - Math.floor(height / 2) - 1, size.height);
  const last = within(line + Math.ceil(height / 2) + 1, size.height);
  const left = within(column - Math.floor(width / 2) - 1, size.width);
  const right = within(column + Math.ceil(width / 2) + 1, size.width);
  return { line: first, col: left, w: right - left + 1, h: last - first + 1 };
}

/** The grounds that touch this one. */
export function neighboursOf(
  { column, height, id, line, width }: Row<'GuildBattleGround'>,
  cover: ReadonlyMap<number, number>,
) {
  const sides = new Set<number>();
  for (let row = line - 1; row <= line + height; row++) {
    for (let col = column - 1; col <= column + width; col++) {
      const isCorner = (row < line || row === line + height) && (col < column || col === column + width);
      const side = cover.get(gridIdOf(row, col));
      if (side && side !== id && !isCorner) sides.add(side);
    }
  }
  return [...sides];
}
