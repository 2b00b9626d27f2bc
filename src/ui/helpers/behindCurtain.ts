import { Defer } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';

/**
 * Changes the scene while the curtain covers the screen. It goes when the change is done, or has failed:
 *
 *     await behindCurtain(game, UIText.goFishing, () => game.guiManager.pushPanel(UIFishing));
 *
 * While another curtain is up, or when the player has left before this one is, nothing happens, and it gives null.
 */
export async function behindCurtain<T>(
  { guiManager, rootModel }: GameApplication,
  text: string,
  change: () => Promise<T>,
): Promise<T | null> {
  const player = rootModel?.player;
  const covered = new Defer();
  const done = new Defer();
  if (!(await guiManager.showSceneChangeAction(done.promise, text, covered.resolve))) return null;
  await covered.promise;
  try {
    return player === rootModel?.player ? await change() : null;
  } finally {
    done.resolve();
  }
}
