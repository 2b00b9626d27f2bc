import { EMBundleName } from '../../app/EMBundleName';
import type { SkeletonData } from '../../engine';
import { reportError } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';

/** Hands out the skins of effects: skeletons below "effect/" in a bundle. */
export class EffectManager {
  constructor(private readonly game: GameApplication) {}

  /**
   * Calls back with the skin, before it returns when the skin is loaded already, and with none when it can't be had.
   * Settles afterwards.
   */
  async getEffect(
    effectName: string,
    callback: (skin: SkeletonData | null) => void,
    bundleName: string = EMBundleName.Atlas,
  ) {
    const path = `effect/${effectName}`;
    callback(this.game.assetsManager.get(path, 'skeleton', bundleName) ?? (await this.load(path, bundleName)));
  }

  private async load(path: string, bundleName: string) {
    const { assetsManager } = this.game;
    try {
      return await assetsManager.load(path, 'skeleton', bundleName);
    } catch (error) {
      reportError(error, `effect ${path} of ${bundleName}:`);
      return null;
    }
  }
}
