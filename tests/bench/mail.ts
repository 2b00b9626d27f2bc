// How long the script of a frame takes while a full mail box flies past.
import './onNode';
import { ScrollView } from '../../src/engine';
import { pass } from '../player';
import { enterGame } from './enterGame';
import { FRAME, timeFrames } from './frames';

const LETTERS = 200;
const ROUNDS = 12;
/** Seconds from one end to the other. */
const SCROLL_TIME = 3;

/** Milliseconds of script in the worst frame while the letters fly past. */
export async function benchMail(): Promise<Record<string, number>> {
  const { app, end } = await enterGame({ mails: LETTERS });
  const panel = (await app.guiManager.pushPanel('UIMailbox'))!;
  await pass(1000);

  const scroll = panel.UIItemsEx.getComponent(ScrollView)!;
  const frames: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    if (round % 2) scroll.scrollToTop(SCROLL_TIME);
    else scroll.scrollToBottom(SCROLL_TIME);
    timeFrames(SCROLL_TIME / FRAME, frames);
  }
  await end();
  return { '200 letters fly past, worst frame, ms': Math.max(...frames) };
}
