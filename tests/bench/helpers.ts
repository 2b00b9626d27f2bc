// How long the script of a frame takes while the yard is full of helpers, dressed and alive, and how long it opens.
import './onNode';
import { pass } from '../player';
import { enterGame } from './enterGame';
import { timeFrames } from './frames';
import { quantile } from './quantile';

const FRAMES = 600;

/** Milliseconds of script. */
export async function benchHelpers(): Promise<Record<string, number>> {
  const friends = Array.from({ length: 18 }, (_, index) => ({ level: 1 + index }));
  const { app, end, timeOpening } = await enterGame({ mainTasks: 60, helpers: { friends } });

  const opening = await timeOpening('UIHelper');

  await app.guiManager.pushPanel('UIHelper');
  await pass(2000);
  const frames = timeFrames(FRAMES);
  await end();
  return {
    'open the yard of 20 helpers, ms': opening,
    'yard with 8 helpers, 99 of 100 frames, ms': quantile(frames, 0.99),
  };
}
