// How long the stable takes to open, and what it costs when the bag changes under it, with 20 mounts and 300 items.
// By hand: npx tsx tests/bench/mounts.ts
import { fileURLToPath } from 'node:url';
import { enterGame } from './enterGame';
import { quantile } from './quantile';

const FRAME = 1 / 60;
const ROUNDS = 15;
const MOUNT = 21_700_071;
/** Pieces of equipment that lie in the bag besides. */
const PIECE = 20_800_001;

/** Milliseconds of script: the median of some openings, and the frames after a change in the bag. */
export async function benchMounts(): Promise<Record<string, number>> {
  const owned = Array.from({ length: 20 }, (): [number, number] => [MOUNT, 3]);
  const items = { grain: 100_000, [PIECE]: 280 };
  const { app, end } = await enterGame({ level: 60, mainTasks: 17, mounts: { owned }, items });
  const { stage } = await import('../../src/engine');
  const { pass } = await import('../player');
  await pass(1000);

  const openings: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const start = performance.now();
    const panel = await app.guiManager.pushPanel('UIMount');
    stage.step(FRAME);
    openings.push(performance.now() - start);
    panel?.onBtnClosedClick();
    await pass(100);
  }

  await app.guiManager.pushPanel('UIMount');
  await pass(1000);
  const { mountsInfo, selectMount } = app.mountManager;
  const frames: number[] = [];
  for (let level = 3; level < 18; level++) {
    await mountsInfo!.requestUpgradeMounts(selectMount.value!.id);
    for (let frame = 0; frame < 20; frame++) {
      const start = performance.now();
      stage.step(FRAME);
      frames.push(performance.now() - start);
    }
  }
  await end();
  return {
    'open a stable of 20 mounts, ms': quantile(openings, 0.5),
    'stable while a mount grows, 99 of 100 frames, ms': quantile(frames, 0.99),
  };
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  console.log(await benchMounts());
  process.exit();
}
