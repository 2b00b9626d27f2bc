import { EMGemColor } from '../generated/records';

/** A place on the gem board, or in a gem's shape: column and row from the upper left corner. */
export interface Cell {
  x: number;
  y: number;
}

/** The cells of a shape in reading order. Their place in this list is the key of their colour. */
export function cellsOf(shape: string): Cell[] {
  return shape.split('\n').flatMap((row, y) => [...row].flatMap((digit, x) => (digit === '0' ? [] : [{ x, y }])));
}

const COLORS: Partial<Record<EMGemColor, string>> = {
  [EMGemColor.Red]: 'red',
  [EMGemColor.Yellow]: 'yellow',
  [EMGemColor.Blue]: 'blue',
  [EMGemColor.Green]: 'green',
  [EMGemColor.Rainbow]: 'red',
};

/** The picture of a cell. */
export const cellPicture = (color: EMGemColor | undefined) => `gem_big_${COLORS[color ?? EMGemColor.Red] ?? 'red'}`;
