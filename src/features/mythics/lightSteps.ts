/** Tiles of the board. */
export const TILES = 25;

/** Seconds that the light rests on a tile: at first, at full speed, and how much longer each of the last ones takes. */
const FIRST = 0.3;
const FAST = 0.05;
const SLOWER = 0.13;

/**
 * How long the light rests on each tile on its way from one to another, in seconds. It begins slowly, races once or twice
 * around the board, and slows down over the last `slowing` tiles. Without `slowing` it goes straight there.
 */
export function lightSteps(from: number, to: number, slowing: number): number[] {
  if (slowing === 0) {
    const way = to > from ? to - from : TILES - from + to;
    return Array.from({ length: way }, (_, step) => (step === 0 ? FIRST : FAST));
  }
  const way = (from <= 9 ? TILES : 2 * TILES) - from + to;
  return Array.from({ length: way }, (_, step) => {
    if (step < 2) return FIRST - step * FAST;
    const late = step - (way - slowing - 1);
    return late < 0 ? FAST : FAST + SLOWER * (late + 1);
  });
}
