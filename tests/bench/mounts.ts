// How long the stable takes to open, and what it costs when the bag changes under it, with 20 mounts and 300 items.
import './onNode';
import { pass } from '../player';
import { enterGame } from './enterGame';
import { timeFrames } from './frames';
import { quantile } from './quantile';

const MOUNT = 21_700_071;
/** Pieces of equipment that lie in the bag besides. */
const PIECE = 20_800_001;

/** Milliseconds of script: the median of some openings, and the frames after a change in the bag. */
export async function benchMounts(): Promise<Record<string, number>> {
  const owned = Array.from({ length: 20 }, (): [number, number] => [MOUNT, 3]);
  const items = { grain: 100_000, [PIECE]: 280 };
  const { app, end, timeOpening } = await enterGame({ level: 60, mainTasks: 17, mounts: { owned }, items });
  await pass(1000);

  const opening = await timeOpening('UIMount');

  await app.guiManager.pushPanel('UIMount');
  await pass(1000);
  const { mountsInfo, selectMount } = app.mountManager;
  const frames: number[] = [];
  for (let level = 3; level < 18; level++) {
    await mountsInfo!.requestUpgradeMounts(selectMount.value!.id);
    frames.push(...timeFrames(20));
  }
  await end();
  return {
    'open a stable of 20 mounts, ms': opening,
    'stable while a mount grows, 99 of 100 frames, ms': quantile(frames, 0.99),
  };
}
