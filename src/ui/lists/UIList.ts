import { Debuger } from '../../app/Debuger';
import {
  Component,
  host,
  instantiate,
  type Node,
  type PrefabNode,
  ScrollView,
  stage,
  type Touch,
  tween,
} from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { type RowPlace, RowPlaces } from './RowPlaces';
import { UIListItem } from './UIListItem';

/** Where the template of the rows comes from. */
export enum TemplateType {
  NODE = 1,
  PREFAB = 2,
}

/** Seconds. */
const SNAP_TIME = 0.7;
const NOD_TIME = 0.1;
/** Milliseconds after a scroll in which rows may still find their sizes. */
const SETTLE_TIME = 100;
/** Units; a shorter way is no movement. */
const NEAR = 0.5;

/**
 * A list of any length, in any direction, in one line or as a grid. Only the rows in view exist, and in a single line
 * each may have a size of its own. Stands on the node of the scroll view; see `RowPlaces` for how the rows lie.
 * When the scroll view has no inertia, the list always comes to rest with the beginning of a row.
 *
 * Depths count from the edge at which the list begins.
 */
export class UIList<T = any> extends Component {
  templateType = TemplateType.NODE;
  /** The template, with a component derived from `UIListItem`: one of the two. */
  tmpNode: Node | null = null;
  tmpPrefab: PrefabNode | null = null;
  /** How many rows are filled in one frame; 0: all at once. */
  frameByFrameRenderNum = 0;
  /** This row gives a nod when the list next comes to rest. */
  scrollToListId: number | null = null;
  game!: GameApplication;
  /** The rows in view, first to last. */
  displayData: RowPlace[] = [];
  private dataSource: readonly T[] = [];
  private scrollView!: ScrollView;
  private content!: Node;
  /** There once the list has loaded. */
  private template: Node | null = null;
  private places!: RowPlaces;
  private readonly rows = new Map<number, Node>();
  private readonly pool: Node[] = [];
  /** Shown rows whose entry may have changed. */
  private readonly stale = new Set<number>();
  /** Rows that the player hasn't seen yet. */
  private readonly fresh = new Set<number>();
  /** The row under the finger stays, wherever the list goes. */
  private held: Node | null = null;
  /** Rows are being filled; they may change their size or move the list. */
  private isPlacing = false;
  private hasMoved = false;
  /** How many more rows this frame may fill, if there is a limit; whether some wait for the next one. */
  private budget = 0;
  private isPartial = false;
  private isFitting = false;
  /** Where a `scrollTo` leads: rows on the way may change their size. */
  private aim: { listId: number; offset: number | null; end: number } | null = null;

  // ---- What panels use

  /** Shows the array, which isn't copied. A list that hasn't loaded yet shows it then. */
  setData(game: GameApplication, itemDataList: readonly T[]) {
    this.game = game;
    this.dataSource = itemDataList;
    if (!this.template) return;
    this.arrange();
    // It may still be gliding, far behind the new end.
    if (this.viewStart > this.lastStart) this.moveTo(this.lastStart, 0);
    this.updateAll();
  }

  /** Shows how a list of one row a line has changed. Unless the player is at its beginning, what he reads stays in its place. */
  setDataInPlace(game: GameApplication, itemDataList: readonly T[]) {
    const isAtStart = !this.template || this.viewStart <= this.places.spacing.before;
    const seen = isAtStart ? undefined : this.displayData.find(({ id }) => itemDataList.includes(this.dataSource[id]));
    if (!seen) return this.setData(game, itemDataList);
    const { lines } = this.places;
    const depth = lines.start(seen.id);
    const moved = itemDataList.indexOf(this.dataSource[seen.id]) - seen.id;
    const rows = [...this.rows];
    this.rows.clear();
    for (const [id, row] of rows) this.rows.set(id + moved, row);
    this.places.renumber(moved);
    this.game = game;
    this.dataSource = itemDataList;
    this.arrange();
    this.shift(lines.start(seen.id + moved) - depth);
    this.updateAll();
  }

  /** The nodes that show rows, in no order. */
  get items(): Node[] {
    return [...this.rows.values()];
  }

  getItemData(index: number): T | undefined {
    return this.dataSource[index];
  }

  /** The node that shows a row; null while it is out of view. */
  getItemByListId(listId: number) {
    return this.rows.get(listId) ?? null;
  }

  /** Where a row lies, in view or not; null when there is no such row. */
  getItemPos(listId: number) {
    return this.template && this.places.at(listId);
  }

  /** Fills all rows in view again. */
  updateAll() {
    if (!this.template) return;
    for (const id of this.rows.keys()) this.stale.add(id);
    this.place();
  }

  /** Brings a row to the beginning of the view, or to `offset` of the view's length (0 to 1) behind it. */
  scrollTo(listId: number, timeInSecond: number | null = 0.5, offset: number | null = null) {
    if (!this.template) return;
    const { lines, spacing } = this.places;
    if (lines.count === 0) {
      Debuger.LogContent('pos is null', listId);
      return;
    }
    const id = Math.min(Math.max(listId, 0), this.dataSource.length - 1);
    const seconds = Math.max(0, timeInSecond ?? 0.5);
    const distance = offset === null ? spacing.before : offset * this.viewExtent;
    const start = Math.min(Math.max(lines.start(this.places.lineOf(id)) - distance, 0), this.lastStart);
    if (Math.abs(start - this.viewStart) <= NEAR) return;
    this.aim = { listId: id, offset, end: host.uptime() + seconds * 1000 };
    this.moveTo(start, seconds);
  }

  /** Moves on to the beginning of the nearest row. */
  adhere() {
    const nearest = this.nearestListId;
    // Pulled beyond an end, it comes back by itself.
    if (nearest === null || this.viewStart < 0 || this.viewStart > this.lastStart) return;
    this.scrollTo(nearest, SNAP_TIME);
  }

  /**
   * The row whose beginning is nearest to where rows come to rest: at the beginning of the view, behind the free room
   * there. The last row of all as soon as half of it is in view.
   */
  get nearestListId() {
    if (this.displayData.length === 0) return null;
    const { lines, perLine, spacing } = this.places;
    const end = this.viewStart + this.viewExtent;
    const rest = this.viewStart + spacing.before;
    if (end > lines.middle(lines.count - 1)) return this.dataSource.length - 1;
    const [first] = lines.between(rest, end);
    return (rest > lines.middle(first) ? first + 1 : first) * perLine;
  }

  /** A row has changed its size. */
  onItemAdaptive(row: Node) {
    const id = this.idOf(row);
    if (id === undefined) return;
    const growth = this.places.resize(id, row);
    if (growth === 0) return;
    this._resizeContent();
    // What the player looks at doesn't move for a row that only now appears before it.
    if (this.fresh.has(id) && this.displayData.some((shown) => shown.id > id && this.isSeen(shown.id))) {
      this.shift(growth);
    }
    const { aim } = this;
    const now = host.uptime();
    if (aim && now < aim.end + SETTLE_TIME) this.scrollTo(aim.listId, (aim.end - now) / 1000, aim.offset);
    this.place();
  }

  // ---- Life

  override onLoad() {
    this.scrollView = this.getComponent(ScrollView)!;
    if (!this.scrollView.content) {
      Debuger.LogWorning(`${this.node.name}'s ScrollView unset content!`);
      return;
    }
    const { content } = this.scrollView;
    this.content = content;
    this.template = this.templateType === TemplateType.PREFAB ? instantiate(this.tmpPrefab!) : this.tmpNode!.clone();
    this.template.active = true;
    content.destroyAllChildren();
    this.places = new RowPlaces(content, this.template);
    this.arrange();
    this.moveTo(0, 0);
    this._registerEvent();
    this.place();
  }

  override onDestroy() {
    for (const row of this.pool) row.destroy();
    this.template?.destroy();
  }

  private _registerEvent() {
    const { node } = this;
    node.on('scrolling', this.place, this);
    node.on('scrollbegan', this.onDrag, this);
    node.on('scrollended', this.onRest, this);
    node.on('sizechanged', this._onSizeChanged, this);
    this.content.on('sizechanged', this._onSizeChanged, this);
    // Buttons in a row may keep the other events to themselves.
    node.on('capturestart', this.onTouch, this);
    node.on('captureend', this._onTouchUp, this);
    node.on('touchcancel', this._onTouchUp, this);
  }

  override update() {
    this.budget = this.frameByFrameRenderNum;
    if (this.isPartial) this.place();
  }

  private onDrag() {
    this.aim = null;
  }

  private onRest() {
    const row = this.scrollToListId === null ? null : this.getItemByListId(this.scrollToListId);
    this.scrollToListId = null;
    if (row) tween(row).to(NOD_TIME, { scale: 1.06 }).to(NOD_TIME, { scale: 1 }).start();
    this.place();
    if (!this.scrollView.inertia) this.adhere();
  }

  private _onSizeChanged() {
    if (this.isFitting) return;
    this.arrange();
    this.place();
  }

  private onTouch(touch: Touch) {
    let node: Node | null = touch.target;
    while (node && node.parent !== this.content) node = node.parent;
    this.held = node;
  }

  private _onTouchUp() {
    this.held = null;
  }

  // ---- The view

  private get viewExtent() {
    return this.places.vertical ? this.node.height : this.node.width;
  }

  /** The depth of the view's beginning; less than 0 while the list is pulled there. */
  private get viewStart() {
    const offset = this.scrollView.getScrollOffset();
    const passed = this.places.vertical ? offset.y : offset.x;
    return this.places.backwards ? this.lastStart - passed : passed;
  }

  /** The view's beginning when the list has come to its end. */
  private get lastStart() {
    const offset = this.scrollView.getMaxScrollOffset();
    return this.places.vertical ? offset.y : offset.x;
  }

  private moveTo(start: number, seconds: number) {
    const { vertical, backwards } = this.places;
    const offset = backwards ? this.lastStart - start : start;
    this.scrollView.scrollToOffset(vertical ? 0 : offset, vertical ? offset : 0, seconds);
  }

  /** Moves the view along with the rows in it. */
  private shift(depth: number) {
    const { vertical, backwards } = this.places;
    const distance = vertical === backwards ? -depth : depth;
    this.scrollView.shift(vertical ? 0 : distance, vertical ? distance : 0);
  }

  private arrange() {
    this.places.arrange(this.dataSource.length);
    this._resizeContent();
  }

  private _resizeContent() {
    const { content, viewExtent } = this;
    const { length } = this.places.lines;
    // Too short a list doesn't scroll.
    const extent = length < viewExtent ? Math.max(0, viewExtent - 0.1) : length;
    this.isFitting = true;
    if (this.places.vertical) content.height = extent;
    else content.width = extent;
    this.isFitting = false;
  }

  // ---- The rows

  /** Brings the rows in line with the view, again whenever one changes its size or moves the list meanwhile. */
  private place() {
    this.hasMoved = true;
    if (this.isPlacing) return;
    this.isPlacing = true;
    try {
      while (this.hasMoved) {
        this.hasMoved = false;
        this.displayData = this.rowsInView();
        this.placeRows(this.displayData);
      }
    } finally {
      this.isPlacing = false;
    }
  }

  private rowsInView() {
    const { lines, perLine } = this.places;
    const [first, end] = lines.between(this.viewStart, this.viewStart + this.viewExtent);
    const rows: RowPlace[] = [];
    const endId = Math.min(end * perLine, this.dataSource.length);
    for (let id = first * perLine; id < endId; id++) rows.push(this.places.at(id)!);
    return rows;
  }

  private placeRows(shown: RowPlace[]) {
    const free = this.rowsOutOfView(shown);
    this.isPartial = false;
    for (const place of shown) {
      const row = this.rows.get(place.id);
      row?.setPosition(place.x, place.y);
      if (row && !this.stale.has(place.id)) continue;
      if (this.frameByFrameRenderNum > 0 && this.budget-- <= 0) {
        this.isPartial = true;
        continue;
      }
      this.fill(row ?? this.addRow(place, free.pop()), place.id);
      if (this.hasMoved) return;
    }
    for (const id of free) {
      const row = this.rows.get(id)!;
      this.rows.delete(id);
      row.removeFromParent();
      this.pool.push(row);
    }
  }

  private rowsOutOfView(shown: RowPlace[]) {
    const first = shown[0]?.id ?? 0;
    const end = first + shown.length;
    return [...this.rows.keys()].filter((id) => (id < first || id >= end) && this.rows.get(id) !== this.held);
  }

  /** Takes over the row with the id `old`, which is out of view, or one from the pool. */
  private addRow({ id, x, y, left, right, top, bottom }: RowPlace, old: number | undefined) {
    const row = old === undefined ? (this.pool.pop() ?? this.template!.clone()) : this.rows.get(old)!;
    if (old !== undefined) this.rows.delete(old);
    row.setSize(right - left, top - bottom);
    row.setPosition(x, y);
    if (!row.parent) this.content.addChild(row);
    this.rows.set(id, row);
    if (this.fresh.size === 0) stage.once('frame', () => this.fresh.clear());
    this.fresh.add(id);
    return row;
  }

  private fill(row: Node, id: number) {
    this.stale.delete(id);
    row.getComponent(UIListItem)?.updateItem(this.game, id, this.dataSource[id], this);
  }

  private isSeen(id: number) {
    return this.rows.has(id) && !this.fresh.has(id);
  }

  private idOf(row: Node) {
    for (const [id, shown] of this.rows) if (shown === row) return id;
    return undefined;
  }
}
