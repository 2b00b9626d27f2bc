import { ClientUtil } from '../app/ClientUtil';
import type { Button, Node, Skeleton, Touch } from '../engine';
import type { GameApplication } from '../game/GameApplication';

/** What plays named clips: a skeleton, or a component that moves its node. */
interface ClipPlayer {
  /** Settles when the clip has played once. */
  play(clip: string, loop: boolean): Promise<void>;
}

/** What comes before the handlers of a button: its sound, and the tutorial learns of the press. */
interface Press {
  game?: GameApplication;
  sound?: string;
}

/** Of buttons that have one. Each has only one, whoever registers handlers. */
const presses = new WeakMap<Node, Press>();

function beforeHandlers(node: Node, press: Press) {
  const known = presses.get(node);
  if (known) {
    // A handler that asks for nothing takes nothing from the others.
    known.game = press.game ?? known.game;
    known.sound = press.sound ?? known.sound;
    return;
  }
  presses.set(node, press);
  node.on('click', () => {
    // The first scene is there before the application object.
    if (press.sound) (press.game ?? ClientUtil.game)?.soundManager.palySound(press.sound);
    press.game?.guideManager?.onPress(node);
  });
}

/** Helpers of views. */
export class UITools {
  /**
   * Calls `handler` on `target` with the touch of each click, after the click's sound if there is to be one.
   * With the application object the tutorial moves on first.
   * Rows may register again with every new data: a click still calls once.
   */
  static AddButtonEvent<T extends object>(
    button: Button,
    handler: (this: T, touch: Touch) => void,
    target: T,
    playSound: boolean,
    game?: GameApplication,
    sound = 'click',
  ) {
    const { node } = button;
    if (playSound || game) beforeHandlers(node, { game, sound: playSound ? sound : undefined });
    node.off('click', handler, target);
    node.on('click', handler, target);
  }

  static SetActive(node: Node, active: boolean) {
    node.active = active;
  }

  /** Settles when the animation has played once; a looping one goes on. */
  static playSpineAnimation(skeleton: Skeleton, name: string, loop: boolean) {
    return skeleton.play(name, loop);
  }

  /** Shows another skeleton of a bundle, which is loaded first if need be. */
  static async replaceSkeletonData(game: GameApplication, skeleton: Skeleton, resName: string, bundle: string) {
    if (!game.assetsManager.isBundleAlready(bundle)) await game.assetsManager.start(null, bundle);
    await skeleton.load(`spine/${resName}`, bundle);
  }

  /** Plays a clip once (`mode` 1), or until it is stopped (0). */
  static playAni(animation: ClipPlayer, clip: string, mode: 0 | 1) {
    return animation.play(clip, mode === 0);
  }
}
