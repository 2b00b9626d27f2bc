import { EMBundleName } from '../../app/EMBundleName';
import { Skeleton, type SkeletonData } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { optional, View } from '../View';

export interface EffectItemData {
  /** Once, when the animation has played to its end for the first time, or can't play at all. */
  completeCallback?: () => void;
  /** At each event of the animation. */
  eventCallback?: () => void;
}

/** A place in a layout where effects are played. Of several requests only the latest counts, however late skins arrive. */
export class EffectItem extends View.with({ spine: optional(Skeleton) }) {
  private latest = 0;

  /** Takes the effect away; nobody hears of its end. */
  clear() {
    this.latest += 1;
    if (!this.spine) return;
    this.spine.setData(null);
    this.spine.node.active = false;
  }

  /** Plays an animation of the effect of this name. With `isShow` it stays on the screen after its end. */
  async setDataByEffectName(
    game: GameApplication,
    effectName: string,
    animation: string,
    loop: boolean,
    isShow = false,
    data: EffectItemData | null = null,
    bundleName: string = EMBundleName.Atlas,
  ) {
    this.clear();
    const request = this.latest;
    const start = (skin: SkeletonData | null) => {
      if (request !== this.latest || !this.isValid) return;
      this.play(skin, animation, data, loop, () => {
        if (!isShow || !skin) this.spine!.node.active = false;
      });
    };
    if (this.spine) await game.effectManager.getEffect(effectName, start, bundleName);
  }

  /** Plays an animation of a skin that the caller has. The whole item hides after its end. */
  setData(skin: SkeletonData, animation: string, data: EffectItemData | null, loop: boolean) {
    this.clear();
    this.play(skin, animation, data, loop, () => {
      this.node.active = false;
    });
  }

  private async play(
    skin: SkeletonData | null,
    animation: string,
    data: EffectItemData | null,
    loop: boolean,
    hide: () => void,
  ) {
    const { spine, latest } = this;
    if (!spine) return;
    spine.node.active = true;
    spine.setData(skin);
    spine.onEvent = () => data?.eventCallback?.();
    await spine.play(animation, loop);
    if (latest !== this.latest || !this.isValid) return;
    hide();
    data?.completeCallback?.();
  }
}
