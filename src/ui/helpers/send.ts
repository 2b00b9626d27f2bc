import { ClientUtil } from '../../app/ClientUtil';
import { inTurn } from '../../net/AskedAlready';
import { isLost } from '../../net/Transport';
import { catchUp } from './catchUp';
import { tellLoss } from './presses';

/** How many answers have been lost. */
let losses = 0;

/**
 * Sends a request and gives its answer, or null when there is nothing left to do about it: it was refused, and the player
 * has read why; it is on its way already; he has left; or the answer was lost:
 *
 *     const response = await send(() => player.requestOpenBox(1));
 *     if (response) showAwards(response.awards);
 *
 * Nobody can fetch a lost answer. It is null when the line is back and all that the server has done is here, so that the
 * player sees it; a dialog in which he was about to pay closes then.
 */
export async function send<T>(request: () => Promise<T>): Promise<T | null> {
  const player = whoPlays();
  let answer: T | null = null;
  let wasLost = false;
  await ClientUtil.sendMessage(async () => {
    answer = await request().catch((error: unknown) => {
      wasLost = isLost(error);
      if (wasLost) losses++;
      throw error;
    });
  });
  if (wasLost && player) await catchUp();
  // The next player sees nothing of what the last one has asked for.
  if (player && player !== whoPlays()) return null;
  if (wasLost && player) tellLoss();
  return answer;
}

/**
 * The same for what a panel lists. Asking changes nothing: whoever closes the panel and opens it again while that is on its
 * way gets it too, and it is asked once more when the answer gets lost. Else the list would stay empty.
 */
export async function read<T>(request: () => Promise<T>): Promise<T | null> {
  const player = whoPlays();
  return send(async () => {
    try {
      return await inTurn(request);
    } catch (error) {
      if (!isLost(error)) throw error;
      await catchUp();
      if (player !== whoPlays()) throw error;
      return inTurn(request);
    }
  });
}

/**
 * Tells whether an answer has been lost since then. What goes on by itself, step after step, ends when the server refuses one,
 * which it would refuse again; and goes on after a loss:
 *
 *     const hasLost = watchLosses();
 *     if (!(await this.doStep()) && !hasLost()) this.stop();
 */
export function watchLosses(): () => boolean {
  const before = losses;
  return () => losses > before;
}

const whoPlays = () => ClientUtil.game?.rootModel?.player ?? null;
