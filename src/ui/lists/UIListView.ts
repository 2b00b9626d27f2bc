import { Component, Layout, type Node, type Point, type ScrollView } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { LinePlaces } from './LinePlaces';
import { UIListItem } from './UIListItem';

/**
 * A vertical list of any length on a few rows of one height. Together they cover the view;
 * a row that leaves it moves to the other end and shows the entry there.
 */
export class UIListView<T = any> extends Component {
  /** The template, with a component derived from `UIListItem`. */
  item!: Node;
  scrollView!: ScrollView;
  /** Between rows, above the first and below the last. */
  spacing = 0;
  /** How many rows are made: as many as fit in the view, and two. */
  spawnCount = 0;
  totalCount = 0;
  /** Its anchor lies on its upper edge. */
  content!: Node;
  items: Node[] = [];
  itemDataList: T[] = [];
  itemHeight = 0;
  game!: GameApplication;
  private readonly places = new LinePlaces();
  /** The rows show this entry and those after it. */
  private first = 0;
  private isPrepared = false;

  override onLoad() {
    this.prepare();
  }

  /** Panels fill the list in `onShow`, before a hidden list has loaded. */
  private prepare() {
    if (this.isPrepared) return;
    this.isPrepared = true;
    this.content = this.scrollView.content;
    const layout = this.content.getComponent(Layout);
    if (layout) layout.enabled = false;
    this.itemHeight = this.item.height;
    // The template outlives the content that it may stand in.
    for (const child of [...this.content.children]) child.removeFromParent();
    this.scrollView.enabled = false;
    this.scrollView.node.on('scrolling', this.place, this);
    this.scrollView.node.on('sizechanged', this.place, this);
  }

  override onDestroy() {
    this.item.destroy();
  }

  setData(game: GameApplication, list: readonly T[]) {
    this.prepare();
    this.clearAllItem();
    this.game = game;
    this.itemDataList = [...list];
    this.totalCount = list.length;
    const { spacing } = this;
    this.places.reset(this.totalCount, () => this.itemHeight, { before: spacing, between: spacing, after: spacing });
    this.content.height = this.places.length;
    for (let count = Math.min(this.totalCount, this.spawnCount); count > 0; count--) this.addRow();
    this.scrollView.enabled = true;
    // It may still be gliding, far behind the new end.
    if (this.scrollView.getScrollOffset().y > this.scrollView.getMaxScrollOffset().y) this.scrollView.scrollToBottom();
    this.place();
  }

  /** Shows how the list has changed meanwhile. Unless the player is at its beginning, what he reads stays in its place. */
  setDataInPlace<E extends T>(game: GameApplication, list: readonly E[], idOf: (entry: E) => unknown = (one) => one) {
    this.prepare();
    const old = this.itemDataList as E[];
    const { itemHeight, places, scrollView, spacing } = this;
    const top = scrollView.getScrollOffset().y;
    if (old.length > 0 && top > spacing) {
      const indices = new Map(list.map((entry, index) => [idOf(entry), index]));
      const [first, end] = places.between(top, top + scrollView.node.height);
      const seen = old.slice(first, end).findIndex((entry) => indices.has(idOf(entry)));
      const moved = seen < 0 ? 0 : indices.get(idOf(old[first + seen]))! - first - seen;
      if (moved !== 0) scrollView.shift(0, moved * (itemHeight + spacing));
    }
    this.setData(game, list);
  }

  /** New entries in the same number: rows, places and offset stay. */
  updataData(list: readonly T[]) {
    this.itemDataList = [...list];
    for (const row of this.items) this.fill(row, rowOf(row).itemID);
  }

  /** Removes the rows and goes back to the start. */
  clear() {
    this.prepare();
    this.clearAllItem();
    this.scrollView.scrollToOffset(0, 0);
  }

  clearAllItem() {
    for (const row of this.items) row.destroy();
    this.items = [];
  }

  /** A row's place as seen from the scroll view's node. */
  getPositionInView(row: Node) {
    const { x, y } = this.content.toWorld(row.x, row.y);
    return this.scrollView.node.toLocal(x, y);
  }

  /** Brings a row to the beginning of the view. */
  scrollToRow(index: number) {
    this.scrollView.scrollToOffset(0, index * (this.itemHeight + this.spacing));
  }

  /** Brings a row into view; the list stays at its beginning where all of the row can be seen from there. */
  showRow(index: number) {
    if ((index + 1) * (this.itemHeight + this.spacing) > this.scrollView.node.height) this.scrollToRow(index);
  }

  /** Over two seconds. */
  scrollToFixedPosition({ x, y }: Point) {
    this.scrollView.scrollToOffset(x, y, 2);
  }

  /** Gives each row its entry, and shows those in view. */
  private place() {
    const { items, places, spacing, scrollView } = this;
    if (items.length === 0) return;
    const top = scrollView.getScrollOffset().y;
    const [first, end] = places.between(top - spacing, top + scrollView.node.height + spacing);
    // The screen may be higher than any that the layout was made for.
    while (items.length < end - first) this.addRow();
    const count = items.length;
    // Moves no further than it must, so that a little way back changes nothing.
    this.first = Math.min(Math.max(this.first, end - count), first, this.totalCount - count);
    items.forEach((row, place) => {
      const index = this.first + ((((place - this.first) % count) + count) % count);
      row.active = index >= first && index < end;
      const { isInit, itemID } = rowOf(row);
      if (isInit && itemID === index) return;
      row.setPosition(0, -places.middle(index));
      this.fill(row, index);
    });
  }

  private addRow() {
    this.items.push(this.content.addChild(this.item.clone()));
  }

  private fill(row: Node, index: number) {
    rowOf(row).updateItem(this.game, index, this.itemDataList[index]);
  }
}

const rowOf = (row: Node) => row.getComponent(UIListItem)!;
