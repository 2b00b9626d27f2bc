// How long the pets' board takes to open, and the script of a frame while somebody stands at each of its places.
import './onNode';
import { pass } from '../player';
import { enterGame } from './enterGame';
import { timeFrames } from './frames';
import { quantile } from './quantile';

const FRAMES = 600;
const PLACES = [0, ...Array.from({ length: 16 }, (_, index) => index + 1), 1001, 1002, 1003];
/** The best have the most parts. */
const PET = 90_300_007;

/** Milliseconds of script: the median of some openings, and the frames of 20 pets in their light, with the eggs. */
export async function benchPets(): Promise<Record<string, number>> {
  const pets = Object.fromEntries(PLACES.map((place) => [place, PET]));
  const { app, end, timeOpening } = await enterGame({ level: 60, mainTasks: 15, pets });
  app.petManager.knowsBoard.value = true;
  await pass(1000);

  const opening = await timeOpening('UIPetMain');

  const panel = await app.guiManager.pushPanel('UIPetMain');
  panel?.onBtnHelpFold();
  await pass(1000);
  const frames = timeFrames(FRAMES);
  await end();
  return {
    'open a full board of pets, ms': opening,
    'full board of pets, 99 of 100 frames, ms': quantile(frames, 0.99),
  };
}
