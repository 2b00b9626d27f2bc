import { instantiate, Node, type Point, type PrefabNode } from '../../../../engine';
import type { GameApplication } from '../../../../game/GameApplication';
import type { GDAward } from '../../../../generated/records';
import type { GestureEvent } from '../../../../ui/Gesture';
import { View } from '../../../../ui/View';
import { GBMapGroundState as State } from '../GBMapGroundState';
import { GuildBattleMapEvent as Event } from '../GuildBattleMapEvent';
import { GuildBattleMapItem } from './GuildBattleMapItem';

/** Nodes that wait for the next ground, at most. */
const POOL = 21;
/** Grounds that come or go in a second: a fast finger doesn't outrun them, and no frame is late. */
const PACE = 120;
/** In one frame, when frames are slow, or where grounds are small and many come at once. */
const MOST = 8;
/** How often a second each ground shows the time that its work still takes. */
const TIMES = 2;
/** Units by which the map can be moved over its edges: what lies there comes out from under the screen's own parts. */
const MARGIN = { top: 440, side: 24, bottom: 310 };
/** How much of its speed the map keeps in a second after the finger has left it, and where it stops. */
const GLIDE = 0.02;
const REST = 40;

/** The map that is dragged under the finger. Only grounds in view have nodes. */
export class GuildBattleMapView extends View.with({
  /** The whole map; its origin is its lower left corner. */
  map: Node,
  itemMapNode: Node,
  viewPort: Node,
}) {
  /** Layout of one ground. */
  itemPrefab!: PrefabNode;
  game!: GameApplication;
  readonly itemMap = new Map<number, GuildBattleMapItem>();
  private readonly needCreateItems = new Set<number>();
  /** Whose turn it is to show its time. */
  private turns = this.itemMap.values();
  private readonly pool: Node[] = [];
  private viewPortGrid = { width: 0, height: 0 };
  private size = { width: 0, height: 0 };
  /** The cell in the middle of the screen. */
  private middle = 0;
  /** Units a second. */
  private speed: Point = { x: 0, y: 0 };
  /** The finger's way since the last frame; null: there is none. */
  private dragged: Point | null = null;

  private get model() {
    return this.game.gbMapManager;
  }

  /** Shows all that is in view at once: the curtain is still down. */
  onShow(game: GameApplication) {
    this.game = game;
    const { gbMapManager: model } = game;
    const { height, width } = model.mapSize!;
    const px = model.mapGridPx;
    for (const node of [this.map, this.itemMapNode]) node.setSize(width * px, height * px);
    this.map.drawApart();
    this.node.on('sizechanged', this.initViewPort, this);
    this.map.on('transformchanged', this.updateViewPortPositonChanged, this);
    model.on(Event.moveTo, this.onMoveTo, this);
    model.on(Event.addScore, this.onAddScore, this);
    model.on(Event.getAward, this.onGetAward, this);
    this.initViewPort();
    const start = model.getInitSlotId();
    if (start) this.onMoveTo(start);
    for (const groundId of model.activeItemSet) this.createItem(groundId);
  }

  onHide() {
    this.game?.gbMapManager.offCtx(this);
    this.map.offCtx(this);
    this.node.offCtx(this);
    for (const node of this.pool.splice(0)) node.destroy();
  }

  // ---- Places

  getGridPosByGridId(gridId: number): Point {
    const { row, column } = this.model.getRowColByGridId(gridId);
    const px = this.model.mapGridPx;
    return { x: (column - 1) * px, y: (this.model.mapSize!.height - (row - 1)) * px };
  }

  getItemPosByGridId(groundId: number): Point | undefined {
    const ground = this.model.getMapConf(groundId);
    if (ground) return this.getGridPosByGridId(this.model.getGridId(ground.line, ground.column));
    console.error(`The map has no ground ${groundId}`);
    return undefined;
  }

  /** The cell at a point of the map; -1 outside. */
  getGridIdByUIPos({ x, y }: Point) {
    const { height, width } = this.map;
    if (!(x > 0 && x < width && y > 0 && y < height)) return -1;
    const px = this.model.mapGridPx;
    return this.model.getGridId(this.model.mapSize!.height - Math.floor(y / px), Math.ceil(x / px));
  }

  // ---- Moving

  /** A little further than to the map's edges. */
  setMapPositon({ x, y }: Point) {
    const within = (place: number, room: number, before: number, after: number) =>
      Math.min(before, Math.max(place, -Math.max(room, 0) - after));
    const left = within(x, this.map.width - this.node.width, MARGIN.side, MARGIN.side);
    const bottom = within(y, this.map.height - this.node.height, MARGIN.bottom, MARGIN.top);
    if (left !== this.map.x || bottom !== this.map.y) this.map.setPosition(left, bottom);
  }

  onMoveTo(groundId: number) {
    const corner = this.getItemPosByGridId(groundId);
    if (!corner) return;
    const { height, width } = this.model.getMapConf(groundId)!;
    const px = this.model.mapGridPx;
    this.speed = { x: 0, y: 0 };
    this.setMapPositon({
      x: this.node.width / 2 - corner.x - (width * px) / 2,
      y: this.node.height / 2 - corner.y + (height * px) / 2,
    });
  }

  onGestureEvent(event: GestureEvent) {
    if (!this.game) return;
    if (event.type === 'TOUCH_BEGAN') this.speed = { x: 0, y: 0 };
    if (event.type === 'DRAG') this.mapMove(event.data.dp);
    if (event.type === 'CLICK') this.mapClick(event.data);
  }

  private mapMove(dp: Point) {
    this.setMapPositon({ x: this.map.x + dp.x, y: this.map.y + dp.y });
    const { x, y } = this.dragged ?? { x: 0, y: 0 };
    this.dragged = { x: x + dp.x, y: y + dp.y };
  }

  /** Selects the ground, or lets go of it. */
  private mapClick({ x, y }: Point) {
    const groundId = this.model.itemIdxMap.get(this.getGridIdByUIPos(this.map.toLocal(x, y)));
    const state = this.model.getGroundState(groundId);
    if (!groundId || state === State.fogFar || state === State.none) return;
    this.model.selectGroundId = this.model.selectGroundId === groundId ? 0 : groundId;
  }

  private glide(seconds: number) {
    if (this.dragged) {
      const share = Math.min(1, seconds * 12);
      this.speed.x += (this.dragged.x / seconds - this.speed.x) * share;
      this.speed.y += (this.dragged.y / seconds - this.speed.y) * share;
      this.dragged = null;
      return;
    }
    if (Math.hypot(this.speed.x, this.speed.y) < REST) return;
    this.setMapPositon({ x: this.map.x + this.speed.x * seconds, y: this.map.y + this.speed.y * seconds });
    const kept = GLIDE ** seconds;
    this.speed = { x: this.speed.x * kept, y: this.speed.y * kept };
  }

  // ---- What is in view

  private initViewPort() {
    const px = this.model.mapGridPx;
    const { height, width } = this.viewPort;
    this.viewPortGrid = { width: Math.ceil(width / px), height: Math.ceil(height / px) };
    this.middle = 0;
    // What was in the middle of the screen stays there when the screen changes.
    const old = this.size;
    this.size = { width: this.node.width, height: this.node.height };
    this.setMapPositon({
      x: this.map.x + (this.size.width - old.width) / 2,
      y: this.map.y + (this.size.height - old.height) / 2,
    });
    this.updateViewPortPositonChanged();
  }

  private updateViewPortPositonChanged() {
    const { x, y } = this.viewPort.toWorld();
    const gridId = this.getGridIdByUIPos(this.map.toLocal(x, y));
    if (gridId <= 0 || gridId === this.middle) return;
    this.middle = gridId;
    const { column, row } = this.model.getRowColByGridId(gridId);
    this.model.updateItemActive(row, column, this.viewPortGrid.width, this.viewPortGrid.height);
    for (const groundId of this.model.activeItemSet) {
      if (!this.itemMap.has(groundId)) this.needCreateItems.add(groundId);
    }
  }

  override update(seconds: number) {
    if (!this.game) return;
    this.glide(seconds);
    this.showTimes(seconds);
    const count = Math.min(MOST, Math.max(Math.ceil(seconds * PACE), this.needCreateItems.size / 4));
    for (let i = 0; i < count; i++) {
      // What goes leaves its node to what comes.
      const old = this.nextToDelete();
      if (old) this.deleteItem(old);
      const next = this.nextToCreate();
      if (next) this.createItem(next);
      if (!old && !next) return;
    }
  }

  private showTimes(seconds: number) {
    for (let left = this.itemMap.size * TIMES * seconds; left > 0; left--) {
      const turn = this.turns.next();
      if (turn.done) this.turns = this.itemMap.values();
      else turn.value.showTimeLeft();
    }
  }

  private nextToCreate() {
    for (const groundId of this.needCreateItems) {
      if (this.model.activeItemSet.has(groundId)) return groundId;
      this.needCreateItems.delete(groundId);
    }
    return undefined;
  }

  private nextToDelete() {
    for (const groundId of this.itemMap.keys()) if (!this.model.activeItemSet.has(groundId)) return groundId;
    return undefined;
  }

  private createItem(groundId: number) {
    this.needCreateItems.delete(groundId);
    const place = this.getItemPosByGridId(groundId);
    if (!place || this.itemMap.has(groundId)) return;
    const node = this.pool.pop() ?? instantiate(this.itemPrefab);
    const item = node.getComponent(GuildBattleMapItem)!;
    this.itemMap.set(groundId, item);
    node.setPosition(place.x, place.y);
    item.updateItem(this.game, { groundId });
    this.itemMapNode.addChild(node, this.indexFor(groundId));
  }

  /** Grounds further down lie over those above them. */
  private indexFor(groundId: number) {
    const lineOf = (id: number) => this.model.getMapConf(id)?.line ?? 0;
    const line = lineOf(groundId);
    const index = this.itemMapNode.children.findIndex((node) => {
      const other = node.getComponent(GuildBattleMapItem)?.data.groundId ?? 0;
      const otherLine = lineOf(other);
      return otherLine > line || (otherLine === line && other > groundId);
    });
    return index < 0 ? this.itemMapNode.children.length : index;
  }

  private deleteItem(groundId: number) {
    const item = this.itemMap.get(groundId)!;
    this.itemMap.delete(groundId);
    item.node.removeFromParent();
    item.dispose();
    if (this.pool.length < POOL) this.pool.push(item.node);
    else item.node.destroy();
  }

  // ---- What the guild has won there

  private onAddScore(groundId: number, score: number) {
    if (this.model.activeItemSet.has(groundId)) this.itemMap.get(groundId)?.playAddScoreAction(score);
  }

  private onGetAward(groundId: number, awards: Map<number, GDAward | null>) {
    if (this.model.activeItemSet.has(groundId)) this.itemMap.get(groundId)?.playAwardAction(awards);
  }
}
