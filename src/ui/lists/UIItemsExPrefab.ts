import { Component, instantiate, type Node, type PrefabNode } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { fillRows, showEmptyState } from './rows';

/** Makes one row for each element of a short list, from a layout of its own. */
export class UIItemsExPrefab extends Component {
  objItem!: PrefabNode;
  objItemParent!: Node;
  /** Shown while there are elements, and while there are none. */
  objHaveItems: Node | null = null;
  objNoHaveItems: Node | null = null;
  /** The rows, in the order of the list. */
  items: Node[] = [];
  game!: GameApplication;

  setData(game: GameApplication, list?: Iterable<unknown> | null) {
    this.game = game;
    for (const row of this.items.splice(0)) row.destroy();
    fillRows(game, this.items, list, this.objItemParent, () => instantiate(this.objItem));
    showEmptyState(this.items, this.objHaveItems, this.objNoHaveItems);
  }
}
