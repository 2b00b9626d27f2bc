import { Defer } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';

/**
 * Changes the scene while the curtain covers the screen. It goes when the change is done, or has failed:
 *
 *     await behindCurtain(game, UIText.goFishing, () => game.guiManager.pushPanel(UIFishing));
 *
 * While another curtain is up nothing happens, and it gives null.
 */
export async function behindCurtain<T>(
  { guiManager }: GameApplication,
  text: string,
  change: () => Promise<T>,
): Promise<T | null> {
  const covered = new Defer();
  const done = new Defer();
  if (!(await guiManager.showSceneChangeAction(done.promise, text, covered.resolve))) return null;
  await covered.promise;
  try {
    return await change();
  } finally {
    done.resolve();
  }
}
