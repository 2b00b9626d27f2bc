import { delay } from '../app/time';
import { RequestFailure } from '../engine';

/** Milliseconds for what a host answers by itself, without asking the player. */
export const OWN_PATIENCE = 10_000;
/** Milliseconds for what it has to ask its own servers before the game can go on. */
export const START_PATIENCE = 20_000;

/**
 * The end of what a host promises, such as payments, shares and authorisations: some never tell how it went, so it
 * rejects when the player has been back in the game for so many milliseconds. While the host's own page covers the
 * game, no time passes.
 */
export function hostAnswer<T>(answer: Promise<T>, patience = 60_000): Promise<T> {
  const silence = delay(patience).then(() => {
    throw new RequestFailure('The host never told how it went');
  });
  return Promise.race([answer, silence]);
}
