import type { GameApplication } from '../../game/GameApplication';

/**
 * Tells whether the connection has held since then. Whoever goes on step by step learns from it why there was no answer: the
 * server has refused, and would refuse again; or the line broke, and has come back:
 *
 *     const hasHeld = watchLine(game);
 *     if (!(await send(() => …)) && hasHeld()) stop();
 */
export function watchLine({ tesselManager }: GameApplication): () => boolean {
  const { transport } = tesselManager;
  return () => transport === tesselManager.transport;
}
