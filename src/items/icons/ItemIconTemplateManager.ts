import type { GameApplication } from '../../app/GameApplication';
import type { Node } from '../../engine';
import type { View } from '../../ui/View';
import { UIItemIconEx } from './UIItemIconEx';

/** Makes item icons, and the figures that stand for items, where a view wants them. */
export class ItemIconTemplateManager {
  constructor(private readonly game: GameApplication) {}

  /** A new icon in the middle of a node. Rejects when the node has gone by then. */
  addItemIcon(itemParent: Node | null) {
    return this.addView(UIItemIconEx, 'prefabs/item/UIItemIconEx', itemParent);
  }

  /** The same for any layout: a feature's own figures. */
  async addView<V extends View>(type: new () => V, prefabUrl: string, parent: Node | null, scale = 1): Promise<V> {
    const node = parent?.isValid ? await this.game.guiManager.addPrefab(parent, prefabUrl) : null;
    const view = node?.getComponent(type);
    if (!view) return Promise.reject();
    view.node.setScale(scale);
    return view;
  }
}
