// What the drone costs that flies over the main screen: a skeleton and a movement, all the time.
// By hand: npx tsx tests/bench/drone.ts
import '../../src/engine/nodeCanvas';
import { fileURLToPath } from 'node:url';
import { enterGame } from './enterGame';

const FRAME = 1 / 60;
/** Flight, rest, and the next flight. */
const FRAMES = 900;
const ROUNDS = 3;

/** Milliseconds of script in a frame of the main screen while the drone is out. */
export async function benchDrone(): Promise<Record<string, number>> {
  const { end } = await enterGame({ level: 30, activities: ['drone'] });
  const { Skeleton, stage } = await import('../../src/engine');
  const { pass } = await import('../player');
  const drone = stage.root.findByName('se_holloween_bat')!;
  while (!drone.activeInHierarchy || !drone.getComponent(Skeleton)!.data) await pass(50);

  /** Frame by frame, each as fast as in the round that disturbed it least. */
  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    for (let frame = 0; frame < FRAMES; frame++) {
      const start = performance.now();
      stage.step(FRAME);
      times[frame] = Math.min(times[frame] ?? Number.POSITIVE_INFINITY, performance.now() - start);
    }
  }
  if (!drone.activeInHierarchy) throw new Error('The drone has gone');
  await end();
  times.sort((a, b) => a - b);
  return {
    'main screen with its drone, typical frame, ms': times[times.length >> 1],
    'main screen with its drone, 99 of 100 frames, ms': times[Math.floor(times.length * 0.99)],
  };
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  console.log(await benchDrone());
  process.exit();
}
