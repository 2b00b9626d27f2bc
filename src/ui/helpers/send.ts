import { ClientUtil } from '../../app/ClientUtil';
import { isLost } from '../../net/Transport';
import { Panel } from '../Panel';
import { catchUp } from './catchUp';
import { pressedButton, showWait } from './presses';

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
  const panel = pressedButton()?.node.getComponentInParents(Panel);
  const stock = player && ClientUtil.game.showRewardManager?.takeStock?.();
  let answer: T | null = null;
  let wasLost = false;
  await showWait(async () => {
    await ClientUtil.sendMessage(async () => {
      answer = await request().catch((error: unknown) => {
        wasLost = isLost(error);
        throw error;
      });
    });
    if (wasLost && stock) await catchUp();
  });
  // The next player sees nothing of what the last one has asked for.
  if (player && player !== whoPlays()) return null;
  if (wasLost && stock && ClientUtil.game.showRewardManager.showChanges(stock) && panel && panel.depth > 1) {
    panel.game.guiManager.closePanel(panel);
  }
  if (!isObject(answer)) return answer;
  if (given.has(answer)) return null;
  given.add(answer);
  return answer;
}

const whoPlays = () => ClientUtil.game?.rootModel?.player;
const isObject = (answer: unknown): answer is object => typeof answer === 'object' && answer !== null;
