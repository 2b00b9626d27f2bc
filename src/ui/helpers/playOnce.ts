import { EMBundleName } from '../../app/EMBundleName';
import { Node, Skeleton } from '../../engine';

interface EffectOptions {
  /** The only or first one is called "play". */
  animation?: string;
  /** The shared pictures' unless given. */
  bundle?: string;
  /** In the parent's space. */
  x?: number;
  y?: number;
  scale?: number;
  /** Called with the name of each event on the way. */
  onEvent?: (name: string) => void;
}

/** Plays a skeleton once over a node, and resolves when it has gone again; also when there is no such skeleton. */
export async function playOnce(parent: Node, skeleton: string, options: EffectOptions = {}) {
  const { animation = 'play', bundle = EMBundleName.Atlas, x = 0, y = 0, scale = 1, onEvent = null } = options;
  const node = parent.addChild(new Node(skeleton));
  node.setPosition(x, y);
  node.setScale(scale);
  const effect = node.addComponent(Skeleton);
  effect.onEvent = onEvent;
  effect.load(skeleton, bundle);
  await effect.play(animation);
  node.destroy();
}
