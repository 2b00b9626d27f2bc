// How long the script of a frame takes while the messages and the members of a full guild fly past.
// By hand: npx tsx tests/bench/guild.ts
import { fileURLToPath } from 'node:url';
import type { UIList } from '../../src/ui/lists/UIList';
import { enterGame } from './enterGame';

const MEMBERS = 100;
const MESSAGES = 200;
const ROUNDS = 8;
const FRAME = 1 / 60;
/** Seconds from one end to the other. */
const SCROLL_TIME = 3;

/** Milliseconds of script. */
export async function benchGuild(): Promise<Record<string, number>> {
  const { app, end } = await enterGame({ mainTasks: 12, guild: { members: MEMBERS, messages: MESSAGES } });
  const { ScrollView, stage } = await import('../../src/engine');
  const { pass } = await import('../player');

  /** The worst frame while the list goes from one end to the other. */
  const flyPast = (list: UIList) => {
    const scroll = list.getComponent(ScrollView)!;
    const frames: number[] = [];
    for (let round = 0; round < ROUNDS; round++) {
      if (round % 2) scroll.scrollToBottom(SCROLL_TIME);
      else scroll.scrollToTop(SCROLL_TIME);
      for (let frame = 0; frame < SCROLL_TIME / FRAME; frame++) {
        const start = performance.now();
        stage.step(FRAME);
        frames[frame] = Math.min(frames[frame] ?? Number.POSITIVE_INFINITY, performance.now() - start);
      }
    }
    return Math.max(...frames);
  };

  const chat = (await app.guiManager.pushPanel('UIGuildChat'))!;
  await pass(1000);
  const messages = flyPast(chat.messages);
  chat.onBtnClosedClick();

  const page = (await app.guiManager.pushPanel('UIGuildMember'))!;
  await pass(1000);
  const members = flyPast(page.members);
  await end();
  return {
    '200 chat messages fly past, worst frame, ms': messages,
    '100 guild members fly past, worst frame, ms': members,
  };
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  console.log(await benchGuild());
  process.exit();
}
