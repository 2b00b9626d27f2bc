// How long the script of a frame takes while three presses set off a hundred fireworks each: as many as are ever shown.
import './onNode';
import { pass } from '../player';
import { enterGame } from './enterGame';
import { timeFrames } from './frames';

const FRAMES = 300;
const ROUNDS = 6;

/** Milliseconds of script: the frames of the show, from the first rocket on. */
export async function benchFireworks(): Promise<Record<string, number>> {
  const { app, end } = await enterGame({ mainTasks: 30, fireworks: [600, 600] });
  const panel = (await app.guiManager.pushPanel('UIActFireworksBloom'))!;
  await pass(1000);
  // The best round is the one that nothing disturbed.
  let best = Number.POSITIVE_INFINITY;
  for (let round = 0; round < ROUNDS; round++) {
    for (let press = 0; press < 3; press++) panel.show.setOff('fireworks', 100);
    const frames = timeFrames(FRAMES);
    frames.sort((a, b) => a - b);
    best = Math.min(best, frames[Math.floor(FRAMES * 0.99)]);
  }
  await end();
  return { 'a hundred fireworks three times, 99 of 100 frames, ms': best };
}
