import { Component, instantiate, type Node, type PrefabNode } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { fillRows } from './rows';
import { UIItemTemplate } from './UIItemTemplate';

/** Shows each element of a short array in a view of its own. A view stays with its index and is filled again. */
export class ContentGroup extends Component {
  /** Layout of one view, with a component derived from `UIItemTemplate`. */
  itemRenderer!: PrefabNode;
  content!: Node;
  game!: GameApplication;
  private _dataSource: readonly unknown[] | null = null;
  private _loadFinish = false;
  private _itemList: Node[] = [];

  override onLoad() {
    this._loadFinish = true;
    this.refresh();
  }

  /** Before the group has loaded it keeps the array until then. */
  setData(game: GameApplication, datas: readonly unknown[] | null) {
    this.game = game;
    this._dataSource = datas;
    this.refresh();
  }

  refresh() {
    if (!this._loadFinish || !this._dataSource) return;
    fillRows(this.game, this._itemList, this._dataSource, this.content, () => instantiate(this.itemRenderer));
  }

  getItem(idx: number): Node | undefined {
    return this._itemList[idx];
  }

  getItemList() {
    return this._itemList.map((view) => view.getComponent(UIItemTemplate)!);
  }
}
