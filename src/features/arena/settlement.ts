import type { GameApplication } from '../../game/GameApplication';

/** Milliseconds after the end of a round in which its ranking is being settled, at most. */
const LONGEST = 10 * 60_000;

/**
 * When the settlement that goes on now is over, at the latest; 0 while there is none. It ends as soon as the server
 * names the next round. No fight may start in it.
 */
export function settlementEnd({ timerManager }: GameApplication, ...roundEnds: number[]): number {
  const isSettling = (end: number) => end !== 0 && timerManager.hasCome(end) && !timerManager.hasCome(end + LONGEST);
  const running = roundEnds.filter(isSettling);
  return running.length > 0 ? Math.max(...running) + LONGEST : 0;
}
