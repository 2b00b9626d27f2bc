import { ClientUtil } from '../../app/ClientUtil';
import { isInDoubt, isLost } from '../../net/Transport';
import { IPanelDepth } from '../IPanelDepth';
import { Panel } from '../Panel';
import { catchUp } from './catchUp';
import { pressedButton, showWait } from './presses';

/** What the player holds at a moment. */
type Stock = ReturnType<typeof ClientUtil.game.showRewardManager.takeStock>;

/** How many answers have been lost. */
let losses = 0;

/** Answers that somebody has got already: the same request, asked for twice, is sent once. */
const given = new WeakSet<object>();

/**
 * Sends a request and gives its answer, or null when there is nothing to do about it: it was refused, and the player has
 * read why; he has left; somebody else has the answer; or it was lost:
 *
 *     const response = await send(() => player.requestOpenBox(1));
 *     if (response) showAwards(response.awards);
 *
 * Nobody can fetch a lost answer, but the player sees what has become of his request: what he got, that it is done, or
 * that he has to try again. A dialog in which he has paid closes then, so that he doesn't pay twice.
 *
 * Until then the pressed button rests, with all that decides about the same: see `holdButton`.
 */
export async function send<T>(request: () => Promise<T>): Promise<T | null> {
  const player = whoPlays();
  const panel = pressedButton()?.node.getComponentInParents(Panel) ?? null;
  const before = player ? ClientUtil.game.showRewardManager?.takeStock() : undefined;
  let answer: T | null = null;
  let wasLost = false;
  await showWait(async () => {
    await ClientUtil.sendMessage(async () => {
      answer = await request().catch((error: unknown) => {
        if (isLost(error)) losses++;
        wasLost = isInDoubt(error);
        throw error;
      });
    });
    if (wasLost && before) await catchUp();
  });
  // The next player sees nothing of what the last one has asked for.
  if (player && player !== whoPlays()) return null;
  if (wasLost && before) makeUpFor(before, panel);
  if (!isObject(answer)) return answer;
  if (given.has(answer)) return null;
  given.add(answer);
  return answer;
}

/**
 * The same for a step of something longer: without an answer it rejects without a reason, so that no further step
 * follows. Whoever runs the steps may `send` them as one.
 */
export async function sendStep<T>(request: () => Promise<T>): Promise<T> {
  const answer = await send(request);
  if (answer === null) return Promise.reject();
  if (isObject(answer)) given.delete(answer);
  return answer;
}

/**
 * The same for what a panel lists. Whoever closes the panel and opens it again while that is on its way gets it too. Asking
 * changes nothing, so it is asked once more when the answer gets lost: else the list would stay empty.
 */
export async function sendForAll<T>(request: () => Promise<T>): Promise<T | null> {
  const player = whoPlays();
  const shared = await send(async () => {
    try {
      return { answer: await request() };
    } catch (error) {
      if (!isInDoubt(error)) throw error;
      await catchUp();
      if (player !== whoPlays()) throw error;
      return { answer: await request() };
    }
  });
  return shared ? shared.answer : null;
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

/** An answer was lost. What the player held before it tells whether the server has done what he had asked for. */
function makeUpFor(before: Stock, panel: Panel | null) {
  const { guiManager, guiTipsManager, showRewardManager } = ClientUtil.game;
  const { hasCome, hasGone } = showRewardManager.showChanges(before, panel !== null);
  const wasOpen = panel?.isValid === true;
  const isDialog = wasOpen && panel.depth > IPanelDepth.PanelOne && !panel.goesOn;
  if (hasGone && isDialog) guiManager.closePanel(panel);
  // Nobody waits for what has begun by itself, and a dialog that has closed by itself has told him.
  if (wasOpen && !hasCome) guiTipsManager.showTips(hasGone ? 'doneThoughLost' : 'lostTryAgain');
}

const whoPlays = () => ClientUtil.game?.rootModel?.player ?? null;

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;
