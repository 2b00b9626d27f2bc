// How long the script of a frame takes while the yard is full of helpers, dressed and alive, and how long it opens.
// By hand: npx tsx tests/bench/helpers.ts
import { fileURLToPath } from 'node:url';
import { enterGame } from './enterGame';
import { quantile } from './quantile';

const FRAME = 1 / 60;
const ROUNDS = 15;
const FRAMES = 600;

/** Milliseconds of script. */
export async function benchHelpers(): Promise<Record<string, number>> {
  const friends = Array.from({ length: 18 }, (_, index) => ({ level: 1 + index }));
  const { app, end } = await enterGame({ mainTasks: 60, helpers: { friends } });
  const { stage } = await import('../../src/engine');
  const { pass } = await import('../player');

  const openings: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const start = performance.now();
    const panel = await app.guiManager.pushPanel('UIHelper');
    stage.step(FRAME);
    openings.push(performance.now() - start);
    await pass(300);
    panel?.onBtnClosedClick();
    await pass(100);
  }

  await app.guiManager.pushPanel('UIHelper');
  await pass(2000);
  const frames: number[] = [];
  for (let frame = 0; frame < FRAMES; frame++) {
    const start = performance.now();
    stage.step(FRAME);
    frames.push(performance.now() - start);
  }
  await end();
  return {
    'open the yard of 20 helpers, ms': quantile(openings, 0.5),
    'yard with 8 helpers, 99 of 100 frames, ms': quantile(frames, 0.99),
  };
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  console.log(await benchHelpers());
  process.exit();
}
