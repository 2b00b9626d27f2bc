// How long the script of a frame takes in an aquarium where fifty fish swim: more than its last level has room for.
import './onNode';
import { Skeleton } from '../../src/engine';
import { pass } from '../player';
import { enterGame } from './enterGame';
import { timeFrames } from './frames';

const FRAMES = 900;
const FISH = 50;
/** Small, middle and large fish, and what walks on the ground. */
const KINDS = [80_100_001, 80_200_001, 80_300_001, 80_400_001];

/** Milliseconds of script: the frames of fifteen seconds. */
export async function benchAquarium(): Promise<Record<string, number>> {
  const kept = Array.from({ length: FISH }, (_, index) => KINDS[index % KINDS.length] + (index % 5));
  const { app, end } = await enterGame({ mainTasks: 10, fishing: { kept } });
  const panel = (await app.guiManager.pushPanel('UIFishAquariumMain'))!;
  await pass(1000);
  const swimming = panel.area.children.filter((fish) => fish.getComponentInChildren(Skeleton)?.data).length;
  if (swimming !== FISH) throw new Error(`${swimming} fish swim`);

  const frames = timeFrames(FRAMES);
  await end();
  frames.sort((a, b) => a - b);
  return { 'aquarium with 50 fish, 99 of 100 frames, ms': frames[Math.floor(FRAMES * 0.99)] };
}
