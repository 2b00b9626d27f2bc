// What the drone costs that flies over the main screen: a skeleton and a movement, all the time.
import './onNode';
import { Skeleton, stage } from '../../src/engine';
import { pass } from '../player';
import { enterGame } from './enterGame';
import { timeFrames } from './frames';

/** Flight, rest, and the next flight. */
const FRAMES = 900;
const ROUNDS = 3;

/** Milliseconds of script in a frame of the main screen while the drone is out. */
export async function benchDrone(): Promise<Record<string, number>> {
  const { end } = await enterGame({ level: 30, activities: ['drone'] });
  const drone = stage.root.findByName('se_holloween_bat')!;
  while (!drone.activeInHierarchy || !drone.getComponent(Skeleton)!.data) await pass(50);

  /** Frame by frame, each as fast as in the round that disturbed it least. */
  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    timeFrames(FRAMES, times);
  }
  if (!drone.activeInHierarchy) throw new Error('The drone has gone');
  await end();
  times.sort((a, b) => a - b);
  return {
    'main screen with its drone, typical frame, ms': times[times.length >> 1],
    'main screen with its drone, 99 of 100 frames, ms': times[Math.floor(times.length * 0.99)],
  };
}
