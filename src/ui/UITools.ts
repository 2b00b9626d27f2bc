import { ClientUtil } from '../app/ClientUtil';
import type { Button, Node, Skeleton, Touch } from '../engine';
import type { GameApplication } from '../game/GameApplication';
import { press } from './helpers/press';

/** What plays named clips: a skeleton, or a component that moves its node. */
interface ClipPlayer {
  /** Settles when the clip has played once. */
  play(clip: string, loop: boolean): Promise<void>;
}

/** What a click on a button does: its sound first, and the tutorial learns of it. */
interface Click {
  game?: GameApplication;
  sound?: string;
  handlers: { handler: (touch: Touch) => unknown; target: object }[];
}

const clicks = new WeakMap<Node, Click>();

function clickOf(button: Button) {
  const { node } = button;
  const known = clicks.get(node);
  if (known) return known;
  const click: Click = { handlers: [] };
  clicks.set(node, click);
  node.on('click', (touch: Touch) => {
    // The first scene is there before the application object.
    if (click.sound) (click.game ?? ClientUtil.game)?.soundManager.palySound(click.sound);
    click.game?.guideManager?.onPress(node);
    for (const { handler, target } of [...click.handlers]) press(button, () => handler.call(target, touch));
  });
  return click;
}

/** Helpers of views. */
export class UITools {
  /**
   * Calls `handler` on `target` with the touch of each click, after the click's sound if there is to be one. Until what it
   * gives is settled the button rests; see `press`.
   * With the application object the tutorial moves on first.
   * Rows may register again with every new data: a click still calls once.
   */
  static AddButtonEvent<T extends object>(
    button: Button,
    handler: (this: T, touch: Touch) => unknown,
    target: T,
    playSound: boolean,
    game?: GameApplication,
    sound = 'click',
  ) {
    const click = clickOf(button);
    // A handler that asks for nothing takes nothing from the others.
    click.game = game ?? click.game;
    if (playSound) click.sound = sound;
    const isKnown = click.handlers.some((one) => one.handler === handler && one.target === target);
    if (!isKnown) click.handlers.push({ handler, target });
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
