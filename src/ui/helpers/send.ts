import { ClientUtil } from '../../app/ClientUtil';
import { showWait } from './presses';

/** Answers that somebody has got already: the same request, asked for twice, is sent once. */
const given = new WeakSet<object>();

/**
 * Asks the server for what a press stands for, and gives its answer; none when it refuses (the player reads why), when
 * he has left the game meanwhile, or when the same is under way already and its answer goes to the first who asked:
 *
 *     const response = await send(() => player.requestOpenBox(1));
 *     if (response) this.show(response.awards);
 *
 * Until then the button that was pressed rests, and shows it.
 */
export async function send<T>(request: () => Promise<T>): Promise<T | null> {
  const player = whoPlays();
  let answer: T | null = null;
  await showWait(() =>
    ClientUtil.sendMessage(async () => {
      answer = await request();
    }),
  );
  // The next player sees nothing of what the last one has asked for.
  if (player && player !== whoPlays()) return null;
  if (!isObject(answer)) return answer;
  if (given.has(answer)) return null;
  given.add(answer);
  return answer;
}

const whoPlays = () => ClientUtil.game?.rootModel?.player;
const isObject = (answer: unknown): answer is object => typeof answer === 'object' && answer !== null;
