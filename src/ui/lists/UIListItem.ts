import type { Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { RowView } from './RowView';

/** The list that hears of rows whose size changes. */
interface AdaptiveList {
  onItemAdaptive(row: Node): void;
}

/** The row of a long list. It is filled again and again, with whatever comes into view. */
export class UIListItem<T = any> extends RowView<T> {
  static override executionOrder = -5001;
  /** Index of the shown entry. */
  itemID = 0;
  /** Set on the template: the row has a size of its own for each entry, and its `UIList` makes room for it. */
  adaptiveSize = false;
  _list?: AdaptiveList;

  override onMade() {
    if (this.adaptiveSize) this.node.on('sizechanged', this._onSizeChange, this);
  }

  updateItem(game: GameApplication, itemID: number, data: T, list?: AdaptiveList) {
    this.itemID = itemID;
    this._list = list;
    this.take(game, data);
    this.scope.dispose();
    this.dataChanged();
  }

  _onSizeChange() {
    this._list?.onItemAdaptive(this.node);
  }
}
