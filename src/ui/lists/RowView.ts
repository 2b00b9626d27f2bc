import { Scope } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { View } from '../View';

/** Shows one element of data at a time. Both kinds of rows are one; they differ in who fills them. */
export abstract class RowView<T = any> extends View {
  game!: GameApplication;
  data: T = null!;
  /** The watches that `dataChanged` makes. They end with the element. */
  readonly scope = new Scope(this);
  isInit = false;

  protected take(game: GameApplication, data: T) {
    this.game = game;
    this.data = data;
    if (this.isInit) return;
    this.isInit = true;
    // Unlike `onDestroy`, this also reaches rows that were filled but never shown.
    this.node.once('destroyed', this.dispose, this);
    this.addListener();
  }

  /** Once, when the row has its first element: buttons and other listeners that stay. */
  addListener(): void {}

  /** For every element: shows it. */
  dataChanged(): void {}

  dispose() {
    this.scope.dispose();
  }
}
