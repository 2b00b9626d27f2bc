import { type Container, RenderLayer } from 'pixi.js';
import { arrangeSoon } from './arrange';
import { Component } from './Component';
import { boxOf, type Rect } from './geometry';
import { Mask } from './Mask';
import type { Node } from './Node';

/** Holds the children themselves, whatever their names. No node is called so. */
const ROOTS = '';

/**
 * For a node with many children of one structure, such as the cells of a map. Like parts of all of them are drawn one
 * after the other: first all grounds, then all icons, then all names. So no name hides behind a neighbour's ground,
 * and the graphics card gets the same pictures in a row. Parts are alike when they have the same name.
 *
 * Only the drawing follows this order; the nodes stay where they are. While nothing below changes, and nothing moves
 * into the area or out of it, a frame costs next to nothing, however many children there are.
 */
export class BatchItems extends Component {
  /** Children whose rectangles lie outside this node's aren't drawn. */
  culling: Node | null = null;
  private layers: RenderLayer[] = [];
  /** The tree that `layers` shows; see `Node.treeVersion`. */
  private shownVersion = -1;
  /** The culling area as it was last, in the node's own space. */
  private area: Rect | null = null;
  /** Children whose movements are heard, and those of them that have moved since the last frame. */
  private readonly heard = new Set<Node>();
  private readonly moved = new Set<Node>();

  override update() {
    arrangeSoon(this);
  }

  override onDisable() {
    this.show([]);
    this.shownVersion = -1;
    for (const child of this.heard) this.leave(child);
  }

  /** For the engine: late in the frame, when everything has its place. */
  arrange() {
    if (!this.isValid || !this.enabled || !this.node.activeInHierarchy) return;
    if (this.shownVersion !== this.node.treeVersion) this.sort();
    if (this.culling) this.cull(this.culling);
  }

  private sort() {
    const parts = new Map<string, Container[]>();
    // Names in the order in which they are drawn.
    const order: string[] = [];
    for (const child of this.node.children) collect(child, ROOTS, -1, order, parts);
    this.show(order.map((name) => parts.get(name)!));
    // The layers themselves are no nodes: showing them changes nothing here.
    this.shownVersion = this.node.treeVersion;
    this.followChildren();
  }

  private followChildren() {
    for (const child of this.heard) if (child.parent !== this.node) this.leave(child);
    for (const child of this.node.children) {
      if (this.heard.has(child)) continue;
      const onMoved = () => this.moved.add(child);
      this.heard.add(child);
      child.on('transformchanged', onMoved, this);
      child.on('sizechanged', onMoved, this);
      onMoved();
    }
  }

  private leave(child: Node) {
    this.heard.delete(child);
    this.moved.delete(child);
    if (!child.isValid) return;
    child.offCtx(this);
    child.view.renderable = true;
  }

  private show(parts: Container[][]) {
    const { layers, node } = this;
    const isShown = parts.length === layers.length && parts.every((part, index) => isSame(part, layers[index]));
    if (isShown) return;
    for (const layer of layers) {
      layer.detachAll();
      node.removeSkin(layer);
      layer.destroy();
    }
    this.layers = parts.map((part) => {
      const layer = new RenderLayer();
      node.addSkin(layer);
      layer.attach(...part);
      return layer;
    });
  }

  private cull(culling: Node) {
    const { x, y, width, height } = culling.worldBox();
    const corners = [
      [x, y],
      [x + width, y],
      [x, y + height],
      [x + width, y + height],
    ];
    const area = boxOf(corners.map(([cornerX, cornerY]) => this.node.toLocal(cornerX, cornerY)));
    const stands = this.area && isSameBox(area, this.area);
    for (const child of stands ? this.moved : this.node.children) {
      const hasSize = child.width > 0 || child.height > 0;
      child.view.renderable = !hasSize || meets(child.boundingBox(), area);
    }
    this.moved.clear();
    this.area = area;
  }
}

/**
 * Adds a node and all below it to the parts of their names. A new name comes right after the part that was visited
 * before it. Returns the place of the last part.
 */
function collect(node: Node, name: string, before: number, order: string[], parts: Map<string, Container[]>): number {
  let part = parts.get(name);
  if (!part) {
    part = [];
    parts.set(name, part);
    order.splice(before + 1, 0, name);
  }
  part.push(node.view);
  let last = order.indexOf(name);
  // What a mask clips is drawn with it.
  if (node.getComponent(Mask)) return last;
  for (const child of node.children) last = collect(child, child.name, last, order, parts);
  return last;
}

function isSame(part: Container[], { renderLayerChildren }: RenderLayer) {
  return part.length === renderLayerChildren.length && part.every((view, index) => view === renderLayerChildren[index]);
}

const isSameBox = (a: Rect, b: Rect) => a.x === b.x && a.y === b.y && a.width === b.width && a.height === b.height;

function meets(a: Rect, b: Rect) {
  return a.x <= b.x + b.width && b.x <= a.x + a.width && a.y <= b.y + b.height && b.y <= a.y + a.height;
}
