// How long the script of a frame takes on the May-Day beach: nine skeletons that sway, and that all grow at once.
import './onNode';
import { pass } from '../player';
import { enterGame } from './enterGame';
import { FRAME, timeFrames } from './frames';

const ROUNDS = 12;
/** Longer than any bush takes to grow. */
const GROWTH = 1.2;

/** Milliseconds of script in the worst frame while the whole board grows anew. */
export async function benchBushes(): Promise<Record<string, number>> {
  const { app, end } = await enterGame({ activities: ['mayDay'] });
  const panel = (await app.guiManager.pushPanel('UIActivityHoliday51'))!;
  await pass(1000);

  const frames: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    for (const bush of panel.UIItemsEx) bush.resetState();
    timeFrames(GROWTH / FRAME, frames);
    for (const bush of panel.UIItemsEx) bush.release();
    await pass(100);
  }
  await end();
  return { 'nine bushes grow at once, worst frame, ms': Math.max(...frames) };
}
