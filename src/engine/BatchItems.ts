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
 * Only the drawing follows this order; the nodes stay where they are.
 */
export class BatchItems extends Component {
  /** Children whose rectangles lie outside this node's aren't drawn. */
  culling: Node | null = null;
  private layers: RenderLayer[] = [];

  override update() {
    arrangeSoon(this);
  }

  override onDisable() {
    this.show([]);
    for (const { view } of this.node.children) view.renderable = true;
  }

  /** For the engine: late in the frame, when everything has its place. */
  arrange() {
    if (!this.isValid || !this.enabled || !this.node.activeInHierarchy) return;
    const parts = new Map<string, Container[]>();
    // Names in the order in which they are drawn.
    const order: string[] = [];
    for (const child of this.node.children) collect(child, ROOTS, -1, order, parts);
    this.show(order.map((name) => parts.get(name)!));
    if (this.culling) this.cull(this.culling);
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

  private cull(area: Node) {
    const { x, y, width, height } = area.worldBox();
    const corners = [
      [x, y],
      [x + width, y],
      [x, y + height],
      [x + width, y + height],
    ];
    const box = boxOf(corners.map(([cornerX, cornerY]) => this.node.toLocal(cornerX, cornerY)));
    for (const child of this.node.children) {
      const hasSize = child.width > 0 || child.height > 0;
      child.view.renderable = !hasSize || meets(child.boundingBox(), box);
    }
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

function meets(a: Rect, b: Rect) {
  return a.x <= b.x + b.width && b.x <= a.x + a.width && a.y <= b.y + b.height && b.y <= a.y + a.height;
}
