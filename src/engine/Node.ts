import { Container } from 'pixi.js';
import type { Component } from './Component';
import { boxOf, type Point, type Rect } from './geometry';
import { copyNode } from './instantiate';
import { activate, deactivate } from './lifecycle';
import { TypedEmitter } from './TypedEmitter';

type ComponentType<T> = abstract new (...args: any[]) => T;

const DEGREE = Math.PI / 180;

/**
 * One thing in the scene. Places count from the parent's anchor, x to the right and y upwards;
 * size and anchor belong to the node, whatever picture it shows.
 *
 * Events: the touches of `Touch`, "sizechanged", "transformchanged", "childadded", "childremoved" and "childmoved"
 * (among its siblings; all three with the child), "parentchanged", "destroyed", "activechanged" (in the tree, not the own flag).
 */
export class Node extends TypedEmitter {
  /** The renderer's side of this node; for the engine only. Pictures come first in it, then the children. */
  readonly view = new Container();
  /** How many pictures of the node's own lie before the children in `view`. */
  private skins = 0;
  private _parent: Node | null = null;
  private readonly _children: Node[] = [];
  readonly components: Component[] = [];
  private _active = true;
  private _inTree = false;
  private _treeVersion = 0;
  private _angle = 0;
  private _opacity = 255;
  private _width = 0;
  private _height = 0;
  private _anchorX = 0.5;
  private _anchorY = 0.5;
  private _valid = true;
  /** Touches go to this node and also to what lies under it. */
  touchThrough = false;
  /** Children are touched only where this node's rectangle shows them. */
  clipsTouch = false;

  constructor(public name = '') {
    super();
  }

  get isValid() {
    return this._valid;
  }

  /** What comes, goes or hides in here makes no work for the rest of the scene. For large parts such as panels. */
  drawApart() {
    this.view.enableRenderGroup();
  }

  // ---- The tree

  get parent() {
    return this._parent;
  }

  get children(): readonly Node[] {
    return this._children;
  }

  /** Grows whenever a node below this one, however deep, comes, goes or moves among its siblings. */
  get treeVersion() {
    return this._treeVersion;
  }

  private countChange() {
    for (let node: Node | null = this; node; node = node._parent) node._treeVersion += 1;
  }

  addChild(child: Node, index = this._children.length) {
    if (child._parent === this) {
      child.siblingIndex = Math.min(index, this._children.length - 1);
      return child;
    }
    child._parent?.detach(child);
    this._children.splice(index, 0, child);
    child._parent = this;
    this.countChange();
    this.view.addChildAt(child.view, this.skins + index);
    child.followTree();
    child.emit('parentchanged');
    this.emit('childadded', child);
    return child;
  }

  /** With `keepPlace` the node stays where it is on the screen, at the same angle and size. */
  setParent(parent: Node | null, keepPlace = false) {
    if (!parent) {
      this.removeFromParent();
      return;
    }
    if (keepPlace) this.placeIn(parent);
    parent.addChild(this);
  }

  /** Takes the place in the other node's space that looks the same as the present one. */
  private placeIn(parent: Node) {
    const inParent = (x: number, y: number) => {
      const world = this.toWorld(x, y);
      return parent.toLocal(world.x, world.y);
    };
    const origin = inParent(0, 0);
    const right = inParent(1, 0);
    const up = inParent(0, 1);
    const rx = right.x - origin.x;
    const ry = right.y - origin.y;
    const ux = up.x - origin.x;
    const uy = up.y - origin.y;
    const mirror = rx * uy - ry * ux < 0 ? -1 : 1;
    this.setPosition(origin.x, origin.y);
    this.setScale(mirror * Math.hypot(rx, ry), Math.hypot(ux, uy));
    this.angle = Math.atan2(mirror * ry, mirror * rx) / DEGREE;
  }

  removeFromParent() {
    const parent = this._parent;
    if (!parent) return;
    parent.detach(this);
    this.followTree();
  }

  private detach(child: Node) {
    this._children.splice(this._children.indexOf(child), 1);
    this.view.removeChild(child.view);
    child._parent = null;
    this.countChange();
    this.emit('childremoved', child);
  }

  get siblingIndex() {
    return this._parent ? this._parent._children.indexOf(this) : 0;
  }

  set siblingIndex(index: number) {
    const parent = this._parent;
    if (!parent) return;
    const from = parent._children.indexOf(this);
    const to = Math.max(0, Math.min(index, parent._children.length - 1));
    if (from === to) return;
    parent._children.splice(from, 1);
    parent._children.splice(to, 0, this);
    parent.countChange();
    parent.view.setChildIndex(this.view, parent.skins + to);
    parent.emit('childmoved', this);
  }

  /** The node at a path of names below this one, such as "bottom/btnOpen". */
  find(path: string): Node | null {
    let node: Node | undefined = this;
    for (const name of path.split('/')) node = node?._children.find((child) => child.name === name);
    return node ?? null;
  }

  /** The first node of that name below this one, nearest levels first. */
  findByName(name: string): Node | null {
    let level: readonly Node[] = this._children;
    while (level.length > 0) {
      const found = level.find((node) => node.name === name);
      if (found) return found;
      level = level.flatMap((node) => node._children);
    }
    return null;
  }

  /** Calls back for this node and everything below it, parents first. */
  walk(visit: (node: Node) => void) {
    visit(this);
    for (const child of [...this._children]) child.walk(visit);
  }

  destroyAllChildren() {
    for (const child of [...this._children]) child.destroy();
  }

  /** A copy with everything below it, without a parent. */
  clone(): Node {
    return copyNode(this);
  }

  /** Ends the node with all below it: components, timers, tweens and listeners. */
  destroy() {
    if (!this._valid) return;
    this.removeFromParent();
    this.bury();
    this.view.destroy({ children: true });
  }

  private bury() {
    this._valid = false;
    for (const child of [...this._children]) child.bury();
    for (const component of this.components) component.end();
    this.emit('destroyed');
    this.clear();
  }

  // ---- Components

  addComponent<T extends Component>(type: new () => T): T {
    const component = new type();
    this.attach(component);
    component.onMade?.();
    if (this._inTree) activate([component]);
    return component;
  }

  /** Takes a component without waking it, so that a layout can be filled in first. */
  attach(component: Component) {
    component.node = this;
    this.components.push(component);
  }

  getComponent<T>(type: ComponentType<T>): T | null {
    for (const component of this.components) if (component instanceof type) return component;
    return null;
  }

  getComponents<T>(type: ComponentType<T>): T[] {
    return this.components.filter((component): component is Component & T => component instanceof type);
  }

  getComponentInChildren<T>(type: ComponentType<T>): T | null {
    const own = this.getComponent(type);
    if (own) return own;
    for (const child of this._children) {
      const found = child.getComponentInChildren(type);
      if (found) return found;
    }
    return null;
  }

  getComponentsInChildren<T>(type: ComponentType<T>): T[] {
    return [...this.getComponents(type), ...this._children.flatMap((child) => child.getComponentsInChildren(type))];
  }

  /** Of this node, or of the nearest one that it lies in. */
  getComponentInParents<T>(type: ComponentType<T>): T | null {
    return this.getComponent(type) ?? this.parent?.getComponentInParents(type) ?? null;
  }

  // ---- Active

  get active() {
    return this._active;
  }

  set active(value: boolean) {
    if (this._active === value) return;
    this._active = value;
    this.view.visible = value;
    this.followTree();
  }

  /** Shown, with all its parents, in the running scene. */
  get activeInHierarchy() {
    return this._inTree;
  }

  /** Makes this node the top of the running scene. */
  enterTree() {
    this.followTree(true);
  }

  /** Wakes or rests the components after the own flag or a parent changed. */
  private followTree(top = this._parent?._inTree ?? false) {
    const inTree = this._active && top;
    if (inTree === this._inTree) return;
    const changed: Node[] = [];
    this.mark(inTree, changed);
    const components = changed.flatMap((node) => node.components);
    if (inTree) activate(components);
    else deactivate(components);
    for (const node of changed) if (node._inTree === inTree) node.emit('activechanged');
  }

  private mark(inTree: boolean, changed: Node[]) {
    if (this._inTree === inTree) return;
    this._inTree = inTree;
    changed.push(this);
    for (const child of this._children) child.mark(inTree && child._active, changed);
  }

  // ---- Place

  get x() {
    return this.view.position.x;
  }

  set x(value: number) {
    this.view.position.x = value;
    this.moved();
  }

  get y() {
    return 0 - this.view.position.y;
  }

  set y(value: number) {
    this.view.position.y = -value;
    this.moved();
  }

  setPosition(x: number, y: number) {
    this.view.position.set(x, -y);
    this.moved();
  }

  get scaleX() {
    return this.view.scale.x;
  }

  set scaleX(value: number) {
    this.setScale(value, this.scaleY);
  }

  get scaleY() {
    return this.view.scale.y;
  }

  set scaleY(value: number) {
    this.setScale(this.scaleX, value);
  }

  /** A negative factor mirrors the node. */
  setScale(x: number, y = x) {
    this.view.scale.set(x, y);
    this.moved();
  }

  /** Degrees, counter-clockwise. */
  get angle() {
    return this._angle;
  }

  set angle(value: number) {
    this._angle = value;
    this.view.rotation = -value * DEGREE;
    this.moved();
  }

  private moved() {
    // Most nodes have no listeners at all, and this runs for everything that moves.
    if (this.listeners.size > 0 && this.listenerCount('transformchanged') > 0) this.emit('transformchanged');
  }

  /** 0 to 255; covers everything below the node. */
  get opacity() {
    return this._opacity;
  }

  set opacity(value: number) {
    this._opacity = value;
    this.view.alpha = value / 255;
  }

  // ---- Size

  get width() {
    return this._width;
  }

  set width(value: number) {
    this.setSize(value, this._height);
  }

  get height() {
    return this._height;
  }

  set height(value: number) {
    this.setSize(this._width, value);
  }

  setSize(width: number, height: number) {
    if (width === this._width && height === this._height) return;
    this._width = width;
    this._height = height;
    this.emit('sizechanged');
  }

  get anchorX() {
    return this._anchorX;
  }

  set anchorX(value: number) {
    this.setAnchor(value, this._anchorY);
  }

  get anchorY() {
    return this._anchorY;
  }

  set anchorY(value: number) {
    this.setAnchor(this._anchorX, value);
  }

  /** 0 to 1 from the left and from the bottom. */
  setAnchor(x: number, y: number) {
    if (x === this._anchorX && y === this._anchorY) return;
    this._anchorX = x;
    this._anchorY = y;
    this.emit('sizechanged');
  }

  /** The node's own rectangle around its anchor. */
  get rect(): Rect {
    return {
      x: -this._anchorX * this._width,
      y: -this._anchorY * this._height,
      width: this._width,
      height: this._height,
    };
  }

  // ---- Points

  /** A point of this node's space in its parent's. */
  toParent(x: number, y: number): Point {
    const { position, scale } = this.view;
    const sx = x * scale.x;
    const sy = y * scale.y;
    if (this._angle === 0) return { x: position.x + sx, y: sy - position.y };
    const cos = Math.cos(this._angle * DEGREE);
    const sin = Math.sin(this._angle * DEGREE);
    return { x: position.x + sx * cos - sy * sin, y: sx * sin + sy * cos - position.y };
  }

  /** A point of the parent's space in this node's. */
  fromParent(x: number, y: number): Point {
    const { position, scale } = this.view;
    const px = x - position.x;
    const py = y + position.y;
    if (this._angle === 0) return { x: px / scale.x, y: py / scale.y };
    const cos = Math.cos(this._angle * DEGREE);
    const sin = Math.sin(this._angle * DEGREE);
    return { x: (px * cos + py * sin) / scale.x, y: (py * cos - px * sin) / scale.y };
  }

  /** A point of this node's space in the world: units from the lower left corner of the screen. */
  toWorld(x = 0, y = 0): Point {
    let point = { x, y };
    for (let node: Node | null = this; node; node = node._parent) point = node.toParent(point.x, point.y);
    return point;
  }

  toLocal(worldX: number, worldY: number): Point {
    const point = this._parent ? this._parent.toLocal(worldX, worldY) : { x: worldX, y: worldY };
    return this.fromParent(point.x, point.y);
  }

  private get corners(): Point[] {
    const { x, y, width, height } = this.rect;
    return [
      { x, y },
      { x: x + width, y },
      { x, y: y + height },
      { x: x + width, y: y + height },
    ];
  }

  /** The rectangle in the parent's space. */
  boundingBox(): Rect {
    return boxOf(this.corners.map(({ x, y }) => this.toParent(x, y)));
  }

  worldBox(): Rect {
    return boxOf(this.corners.map(({ x, y }) => this.toWorld(x, y)));
  }

  // ---- For widgets

  /** Puts a picture of the renderer behind the children. */
  addSkin(skin: Container) {
    this.view.addChildAt(skin, this.skins);
    this.skins += 1;
  }

  removeSkin(skin: Container) {
    if (skin.parent !== this.view) return;
    this.view.removeChild(skin);
    this.skins -= 1;
  }
}
