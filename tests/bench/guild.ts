// How long the script of a frame takes while the messages and the members of a full guild fly past.
import './onNode';
import { ScrollView } from '../../src/engine';
import type { UIList } from '../../src/ui/lists/UIList';
import { pass } from '../player';
import { enterGame } from './enterGame';
import { FRAME, timeFrames } from './frames';

const MEMBERS = 100;
const MESSAGES = 200;
const ROUNDS = 8;
/** Seconds from one end to the other. */
const SCROLL_TIME = 3;

/** Milliseconds of script. */
export async function benchGuild(): Promise<Record<string, number>> {
  const { app, end } = await enterGame({ mainTasks: 12, guild: { members: MEMBERS, messages: MESSAGES } });

  /** The worst frame while the list goes from one end to the other. */
  const flyPast = (list: UIList) => {
    const scroll = list.getComponent(ScrollView)!;
    const frames: number[] = [];
    for (let round = 0; round < ROUNDS; round++) {
      if (round % 2) scroll.scrollToBottom(SCROLL_TIME);
      else scroll.scrollToTop(SCROLL_TIME);
      timeFrames(SCROLL_TIME / FRAME, frames);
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
