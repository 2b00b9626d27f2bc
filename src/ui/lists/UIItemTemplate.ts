import type { GameApplication } from '../../game/GameApplication';
import { RowView } from './RowView';

/** A small view that shows one element of data: a cell, a row of a short list, a part of a panel. */
export class UIItemTemplate<T = any> extends RowView<T> {
  updateItem(game: GameApplication, data: T) {
    this.scope.dispose();
    this.take(game, data);
    this.dataChanged();
  }

  /** For views that can hide what they show without hiding themselves. */
  setVisibleRoot(_active: boolean): void {}
}
