import { Component, Label, Node, RichText } from '../src/engine';
import * as player from './player';

/** A node, a component on it, or a name: of a node, or what a text there says. */
export type Target = Node | Component | string;

/** A list of any kind. */
interface Rows {
  items: Node[];
}

/** Something on the screen that a player looks at and touches: the whole of it, or one row of a list. */
export class Part {
  constructor(readonly node: Node) {}

  /** What can be seen under this name or with this text; in the top-most panel that has it, the `index`-th. */
  find(target: Target, index = 0): Node {
    if (target instanceof Node) return target;
    if (target instanceof Component) return target.node;
    const found = this.findAll(target);
    if (!found[index]) {
      throw new Error(
        `${found.length || 'Nothing'} named or reading "${target}" can be seen. There is:\n${this.describe()}`,
      );
    }
    return found[index];
  }

  /** What lies over one another, the top-most first: that is where a player looks first. */
  protected layers(): Node[] {
    return [this.node];
  }

  private findAll(name: string): Node[] {
    const shown = this.layers().map(shownNodes);
    const isNamed = (node: Node) => node.name === name;
    const reads = (node: Node) => textOn(node) === name;
    for (const fits of [isNamed, reads]) {
      for (const nodes of shown) if (nodes.some(fits)) return nodes.filter(fits);
    }
    return [];
  }

  private describe() {
    const names = this.layers().map((layer) => [...new Set(shownNodes(layer).map(({ name }) => name))].filter(Boolean));
    return names.map((layer) => layer.join(', ')).join('\n');
  }

  async tap(target: Target = this.node, index = 0) {
    await player.tap(this.find(target, index));
  }

  async drag(target: Target, dx: number, dy: number) {
    await player.drag(this.find(target), dx, dy);
  }

  async fling(target: Target, dx: number, dy: number) {
    await player.fling(this.find(target), dx, dy);
  }

  async type(target: Target, text: string) {
    await player.type(this.find(target), text);
  }

  /** What the player reads there. */
  text(target: Target = this.node, index = 0): string {
    return player.textOf(this.find(target, index));
  }

  /** What he reads on all of this name. */
  texts(name: string): string[] {
    return this.findAll(name).map(player.textOf);
  }

  /** Whether he can see something of this name or with this text. */
  isVisible(target: Target): boolean {
    const nodes = typeof target === 'string' ? this.findAll(target) : [this.find(target)];
    return nodes.some(player.isVisible);
  }

  /** The rows of a list that are in view, from the first one on. */
  rows(list: Target): Part[] {
    const node = this.find(list);
    const component = node.components.find((one) => Array.isArray((one as Component & Partial<Rows>).items));
    if (!component) throw new Error(`${node.name} is no list`);
    const rows = (component as Component & Rows).items.filter((row) => player.isVisible(row));
    const place = (row: Node) => row.worldBox();
    rows.sort((a, b) => Math.round(place(b).y - place(a).y) || place(a).x - place(b).x);
    return rows.map((row) => new Part(row));
  }
}

/** The node and all below it, in layout order, without what is hidden. */
function shownNodes(node: Node): Node[] {
  return node.activeInHierarchy ? [node, ...node.children.flatMap(shownNodes)] : [];
}

function textOn(node: Node) {
  const text = node.getComponent(Label) ?? node.getComponent(RichText);
  return text instanceof RichText ? text.text : text?.string;
}
