import { Defer } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';

/**
 * Changes the scene while the curtain covers the screen. It goes when the change is done, or has failed:
 *
 *     await behindCurtain(game, UIText.goFishing, () => game.guiManager.pushPanel(UIFishing));
 *
 * While another curtain is up nothing happens.
 */
export async function behindCurtain<T>({ guiManager }: GameApplication, text: string, change: () => Promise<T>) {
  const covered = new Defer();
  const done = new Defer();
  guiManager.showSceneChangeAction(done.promise, text, covered.resolve);
  await covered.promise;
  try {
    return await change();
  } finally {
    done.resolve();
  }
}
