import { stage } from '../../src/engine';

export const FRAME = 1 / 60;

/**
 * Milliseconds of script in each of so many frames. With the times of earlier rounds the lower ones count: those of the
 * round that disturbed the frame least.
 */
export function timeFrames(count: number, best: number[] = []): number[] {
  for (let frame = 0; frame < count; frame++) {
    const start = performance.now();
    stage.step(FRAME);
    best[frame] = Math.min(best[frame] ?? Infinity, performance.now() - start);
  }
  return best;
}
