import type { Component, Node } from '../src/engine';
import * as player from './player';
import { Sight, type Target } from './Sight';

/** A list of any kind. */
interface Rows {
  items: Node[];
}

/** Something on the screen that a player looks at and touches: the whole of it, or one row of a list. */
export class Part extends Sight {
  async tap(target: Target = this.node, index = 0) {
    await player.tap(this.find(target, index));
  }

  async doubleTap(target: Target = this.node) {
    await player.doubleTap(this.find(target));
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
