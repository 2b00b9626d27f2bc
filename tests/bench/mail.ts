// How long the script of a frame takes while a full mail box flies past.
// By hand: npx tsx tests/bench/mail.ts
import { fileURLToPath } from 'node:url';
import { enterGame } from './enterGame';

const LETTERS = 200;
const ROUNDS = 12;
const FRAME = 1 / 60;
/** Seconds from one end to the other. */
const SCROLL_TIME = 3;

/** Milliseconds of script in the worst frame while the letters fly past. */
export async function benchMail(): Promise<Record<string, number>> {
  const { app, end } = await enterGame({ mails: LETTERS });
  const { ScrollView, stage } = await import('../../src/engine');
  const { pass } = await import('../player');
  const panel = (await app.guiManager.pushPanel('UIMailbox'))!;
  await pass(1000);

  const scroll = panel.UIItemsEx.getComponent(ScrollView)!;
  const frames: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    if (round % 2) scroll.scrollToTop(SCROLL_TIME);
    else scroll.scrollToBottom(SCROLL_TIME);
    for (let frame = 0; frame < SCROLL_TIME / FRAME; frame++) {
      const start = performance.now();
      stage.step(FRAME);
      frames[frame] = Math.min(frames[frame] ?? Number.POSITIVE_INFINITY, performance.now() - start);
    }
  }
  await end();
  return { '200 letters fly past, worst frame, ms': Math.max(...frames) };
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  console.log(await benchMail());
  process.exit();
}
