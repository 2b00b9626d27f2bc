import type { EditBox } from '../../../engine';

/** Puts what the player has written as a whole number, and empties the field when it is none above 0. Gives the number. */
export function writeNumber(input: EditBox, highest = Number.MAX_SAFE_INTEGER): number {
  const written = Math.floor(Number(input.string));
  const number = written > 0 ? Math.min(written, highest) : 0;
  input.string = number > 0 ? String(number) : '';
  return number;
}
