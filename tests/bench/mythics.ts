// How long the board of mythics takes to open, the script of a frame while its light runs, and what one more item in a
// full bag costs on the main screen, where titles and mythics tell what is new.
import './onNode';
import { pass } from '../player';
import { enterGame } from './enterGame';
import { timeFrames } from './frames';
import { quantile } from './quantile';

const ROUNDS = 15;
const PIECE = 20_100_001;
/** With all mythics and titles some 300 things. */
const PIECES = 270;

/** Milliseconds of script. */
export async function benchMythics(): Promise<Record<string, number>> {
  const mythics = Object.fromEntries(Array.from({ length: 18 }, (_, index) => [index + 1, [1 + index] as const]));
  const titles = Object.fromEntries(Array.from({ length: 12 }, (_, index) => [21_600_001 + index, index ? -1 : 3600]));
  const items = { [PIECE]: PIECES, mythicTicket: 1000 };
  const { app, end, timed, timeOpening } = await enterGame({ level: 60, mainTasks: 60, mythics, titles, items });
  await pass(1000);

  const bag = app.playerManager.playerItems.items;
  const [address] = bag.values();
  const changes: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    changes.push(await timed(() => bag.set('another', address)));
    bag.delete('another');
    await pass(100);
  }

  const opening = await timeOpening('UIMythic');

  const panel = (await app.guiManager.pushPanel('UIMythic'))!;
  await pass(500);
  const frames: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    panel.onBtnItemClick();
    await pass(200);
    frames.push(...timeFrames(120));
    await pass(12_000, 50);
  }
  await end();
  return {
    'one more item in a bag of 300, ms': quantile(changes, 0.5),
    'open the board of mythics, ms': opening,
    'light runs over the mythics, 99 of 100 frames, ms': quantile(frames, 0.99),
  };
}
