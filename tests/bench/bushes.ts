// How long the script of a frame takes on the May-Day beach: nine skeletons that sway, and that all grow at once.
// By hand: npx tsx tests/bench/bushes.ts
import { fileURLToPath } from 'node:url';
import { enterGame } from './enterGame';

const FRAME = 1 / 60;
const ROUNDS = 12;
/** Longer than any bush takes to grow. */
const GROWTH = 1.2;

/** Milliseconds of script in the worst frame while the whole board grows anew. */
export async function benchBushes(): Promise<Record<string, number>> {
  const { app, end } = await enterGame({ activities: ['mayDay'] });
  const { stage } = await import('../../src/engine');
  const { pass } = await import('../player');
  const panel = (await app.guiManager.pushPanel('UIActivityHoliday51'))!;
  await pass(1000);

  const frames: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    for (const bush of panel.UIItemsEx) bush.resetState();
    for (let frame = 0; frame < GROWTH / FRAME; frame++) {
      const start = performance.now();
      stage.step(FRAME);
      frames[frame] = Math.min(frames[frame] ?? Number.POSITIVE_INFINITY, performance.now() - start);
    }
    for (const bush of panel.UIItemsEx) bush.release();
    await pass(100);
  }
  await end();
  return { 'nine bushes grow at once, worst frame, ms': Math.max(...frames) };
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  console.log(await benchBushes());
  process.exit();
}
