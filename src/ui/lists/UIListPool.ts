import { Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { IPanelDepth } from '../IPanelDepth';
import { Panel } from '../Panel';
import { type PoolEntry, PoolItem } from './PoolItem';

/** Below each row. */
const interval = 10;

/**
 * A list of texts that grows upwards, with rows of several kinds and heights. Only those near the view are placed;
 * the others are parked and used again. The row at the lower edge of the view decides: with each one that passes
 * there, one row goes and one comes.
 */
export class UIListPool extends Panel.with({
  /** The templates, one for each kind. */
  objItemArr: [PoolItem],
  /** Holds the placed rows; its anchor, and that of the view around it, lie on the lower edge. */
  objParent: Node,
  /** Where rows are parked. */
  poolParent: Node,
}) {
  static override prefabUrl = 'prefabs/panels/UIListPool';
  override depth = IPanelDepth.PanelOne;
  /** The kind of each template. */
  objItemTypeArr: number[] = [];
  /** How far above the view rows are placed. */
  sideDistance = 300;
  /** All rows of each kind, placed or parked. */
  poolArr: PoolItem[][] = [];
  dataArr: PoolEntry[] = Array.from({ length: 26 }, () => ({ type: 1002, des: '我是1002' }));
  /** The placed entries: the first, and the one after the last. */
  minShowIndex = 0;
  maxShowIndex = 0;
  /** The view's. */
  recordContentHeigth = 0;
  /** Upper edge of the highest row. */
  posY = 0;
  /** The entry at the lower edge of the view. */
  private lowestInView = 0;

  override onShow(_game: GameApplication) {
    this.recordContentHeigth = this.objParent.height;
    for (const template of this.objItemArr) template.node.active = false;
    this.poolArr = this.objItemArr.map(() => []);
    this.setData();
  }

  /** Fills the view, and some way above it. */
  setData() {
    const enough = this.recordContentHeigth + this.sideDistance;
    while (this.posY < enough && this.maxShowIndex < this.dataArr.length) this.placeAbove();
  }

  override update() {
    for (let next = this.nearest(); next !== this.lowestInView; next = this.nearest()) {
      if (next > this.lowestInView) {
        this.lowestInView += 1;
        if (this.lowestInView >= 2) this.upAddItem();
      } else {
        this.lowestInView -= 1;
        this.downAddItem();
      }
    }
  }

  /** Parks the lowest row and places the next entry above the others. */
  upAddItem() {
    const lowest = this.rowOf(this.minShowIndex);
    const isInView = this.objParent.y + lowest.node.y + lowest.getHeight() / 2 > 0;
    if (this.maxShowIndex === this.dataArr.length || isInView) return;
    this.park(lowest);
    this.minShowIndex += 1;
    this.placeAbove();
  }

  /** Parks the highest row and places the entry before the lowest one below it. */
  downAddItem() {
    const highest = this.rowOf(this.maxShowIndex - 1);
    const isInView = this.objParent.y + this.posY - highest.getHeight() < this.recordContentHeigth;
    if (this.minShowIndex === 0 || isInView) return;
    this.park(highest);
    this.maxShowIndex -= 1;
    this.posY -= highest.getHeight() + interval;
    this.objParent.height = this.posY;

    const { node } = this.rowOf(this.minShowIndex);
    this.minShowIndex -= 1;
    const row = this.take(this.minShowIndex);
    row.node.setPosition(0, node.y - node.height / 2 - interval - row.getHeight() / 2);
  }

  private placeAbove() {
    const row = this.take(this.maxShowIndex);
    this.maxShowIndex += 1;
    const height = row.getHeight();
    row.node.setPosition(0, this.posY + interval + height / 2);
    this.posY += interval + height;
    this.objParent.height = this.posY;
  }

  private take(index: number) {
    const entry = this.dataArr[index];
    const row = this.getPoolItem(entry.type);
    row.setData(entry, index);
    row.showNode();
    this.objParent.addChild(row.node);
    return row;
  }

  private park(row: PoolItem) {
    row.hideNode();
    this.poolParent.addChild(row.node);
  }

  /** A free row of a kind. */
  getPoolItem(type: number) {
    const kind = this.getItemType(type);
    const pool = this.poolArr[kind];
    let row = pool.find((one) => !one.isShowIng);
    if (!row) {
      row = this.objItemArr[kind].node.clone().getComponent(PoolItem)!;
      pool.push(row);
    }
    return row;
  }

  /** Index of a kind's template, or -1. */
  getItemType(type: number) {
    return this.objItemTypeArr.indexOf(type);
  }

  private rowOf(index: number) {
    return this.placedRows().find((row) => row.dataIndex === index)!;
  }

  private placedRows() {
    return this.objParent.children.map((node) => node.getComponent(PoolItem)!);
  }

  /** The entry whose row lies nearest to the lower edge of the view. */
  private nearest() {
    const distance = ({ node }: PoolItem) => Math.abs(this.objParent.y + node.y);
    const rows = this.placedRows();
    return rows.reduce((best, row) => (distance(row) < distance(best) ? row : best), rows[0]).dataIndex;
  }
}
