// How long the pets' board takes to open, and the script of a frame while somebody stands at each of its places.
// By hand: npx tsx tests/bench/pets.ts
import { fileURLToPath } from 'node:url';
import { enterGame } from './enterGame';
import { quantile } from './quantile';

const FRAME = 1 / 60;
const FRAMES = 600;
const ROUNDS = 15;
const PLACES = [0, ...Array.from({ length: 16 }, (_, index) => index + 1), 1001, 1002, 1003];
/** The best have the most parts. */
const PET = 90_300_007;

/** Milliseconds of script: the median of some openings, and the frames of 20 pets in their light, with the eggs. */
export async function benchPets(): Promise<Record<string, number>> {
  const pets = Object.fromEntries(PLACES.map((place) => [place, PET]));
  const { app, end } = await enterGame({ level: 60, mainTasks: 15, pets });
  const { stage } = await import('../../src/engine');
  const { pass } = await import('../player');
  app.petManager.knowsBoard.value = true;
  await pass(1000);

  const openings: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const start = performance.now();
    const panel = await app.guiManager.pushPanel('UIPetMain');
    stage.step(FRAME);
    openings.push(performance.now() - start);
    panel?.onBtnClosedClick();
    await pass(100);
  }

  const panel = await app.guiManager.pushPanel('UIPetMain');
  panel?.onBtnHelpFold();
  await pass(1000);
  const frames: number[] = [];
  for (let frame = 0; frame < FRAMES; frame++) {
    const start = performance.now();
    stage.step(FRAME);
    frames.push(performance.now() - start);
  }
  await end();
  return {
    'open a full board of pets, ms': quantile(openings, 0.5),
    'full board of pets, 99 of 100 frames, ms': quantile(frames, 0.99),
  };
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  console.log(await benchPets());
  process.exit();
}
