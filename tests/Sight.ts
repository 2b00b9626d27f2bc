import { Component, Label, Node, RichText } from '../src/engine';
import { isVisible, textOf } from './eyes';

/** A node, a component on it, or a name: of a node, or what a text there says. */
export type Target = Node | Component | string;

/** Something on the screen that a player looks at: the whole of it, or a part. */
export class Sight {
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

  /** What the player reads there. */
  text(target: Target = this.node, index = 0): string {
    return textOf(this.find(target, index));
  }

  /** What he reads on all of this name. */
  texts(name: string): string[] {
    return this.findAll(name).map(textOf);
  }

  /** Whether he can see something of this name or with this text. */
  isVisible(target: Target): boolean {
    const nodes = typeof target === 'string' ? this.findAll(target) : [this.find(target)];
    return nodes.some(isVisible);
  }
}

/** The layers and panels of the running game, the top-most first. */
export function layersOf(screen: Node): Node[] {
  const containers = screen.find('startNode/StartNode/Launcher/layers')?.children ?? [];
  const panels = containers.find(({ name }) => name === 'objPanelContainer')?.children ?? [];
  const others = containers.filter(({ name }) => name !== 'objPanelContainer');
  return [screen, ...others, ...panels].reverse();
}

/** The node and all below it, in layout order, without what is hidden. */
function shownNodes(node: Node): Node[] {
  return node.activeInHierarchy ? [node, ...node.children.flatMap(shownNodes)] : [];
}

function textOn(node: Node) {
  const text = node.getComponent(Label) ?? node.getComponent(RichText);
  return text instanceof RichText ? text.text : text?.string;
}
