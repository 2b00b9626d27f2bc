import { instantiate, type Node, stage } from '../src/engine';
import type { LayoutElement } from '../src/ui/kit';
import { writePrefab } from '../tools/layouts/writePrefab';

/** Puts a piece of layout into the middle of the scene, without its pictures; texts show their keys. */
export function mount(element: LayoutElement): Node {
  const prefab = writePrefab(element, {
    showsSamples: false,
    text: (key) => key,
    readings: ({ key, sample = '' }) => [key ?? sample].flat(),
    picture: () => undefined,
    sprite: () => ({}),
    uses: () => {},
    mistake: (text) => {
      throw new Error(text);
    },
  });
  return stage.root.addChild(instantiate(prefab));
}
