import { Alignment } from './Alignment';
import { arrangeSoon } from './arrange';
import { Component } from './Component';
import type { Node } from './Node';

const PARTS = { start: 0, center: 0.5, end: 1 };
/** Rounding must not send a child to the next line. */
const TOLERANCE = 0.01;

type Axis = 'x' | 'y';

interface Line {
  children: Node[];
  length: number;
  /** Its size across. */
  depth: number;
}

/**
 * Places its node's visible children one after the other, in their order. It follows all changes before the next
 * picture, or at once with `updateLayout`. Children with an `Alignment` stay where that puts them.
 */
export class Layout extends Component {
  override copied = [
    'type',
    'spacingX',
    'spacingY',
    'paddingLeft',
    'paddingRight',
    'paddingTop',
    'paddingBottom',
    'resize',
    'align',
    'justify',
    'columns',
    'startAxis',
    'horizontalDirection',
    'verticalDirection',
    'cellWidth',
    'cellHeight',
  ];
  type: 'horizontal' | 'vertical' | 'grid' = 'vertical';
  spacingX = 0;
  spacingY = 0;
  paddingLeft = 0;
  paddingRight = 0;
  paddingTop = 0;
  paddingBottom = 0;
  /** container: the node becomes as large as its children need; children: they take the cell's size. */
  resize: 'none' | 'container' | 'children' = 'none';
  /** Across the direction; "none" leaves the children's places there as they are. */
  align: 'none' | 'start' | 'center' | 'end' = 'none';
  /** Where a line of a grid lies that doesn't fill it. */
  justify: 'start' | 'center' | 'end' = 'start';
  /** How many a line of a grid holds; 0: as many as have room. */
  columns = 0;
  /** Along which side a grid fills its lines. */
  startAxis: 'horizontal' | 'vertical' = 'horizontal';
  horizontalDirection: 'right' | 'left' = 'right';
  verticalDirection: 'down' | 'up' = 'down';
  cellWidth = 0;
  cellHeight = 0;
  private dirty = true;
  private arranging = false;

  override onEnable() {
    const { node } = this;
    for (const event of ['childmoved', 'sizechanged']) node.on(event, this.changed, this);
    node.on('childadded', this.onChildAdded, this);
    node.on('childremoved', this.onChildRemoved, this);
    for (const child of node.children) this.listen(child);
    this.changed();
  }

  override onDisable() {
    this.node.offCtx(this);
    for (const child of this.node.children) child.offCtx(this);
  }

  private onChildAdded(child: Node) {
    this.listen(child);
    this.changed();
  }

  private onChildRemoved(child: Node) {
    child.offCtx(this);
    this.changed();
  }

  private listen(child: Node) {
    child.on('sizechanged', this.changed, this);
    child.on('activechanged', this.changed, this);
  }

  private changed() {
    if (this.arranging) return;
    this.dirty = true;
    arrangeSoon(this);
  }

  /** Places everything now, with the layouts inside that have changed. */
  updateLayout() {
    this.dirty = true;
    const inside = this.node.getComponentsInChildren(Layout).filter((layout) => layout.enabled);
    for (const layout of inside.reverse()) layout.arrange();
  }

  /** For the engine: places the children if anything has changed. */
  arrange() {
    if (!this.dirty || !this.isValid || !this.enabled) return;
    this.dirty = false;
    this.arranging = true;
    this.place();
    this.arranging = false;
  }

  private place() {
    const along: Axis =
      this.type === 'horizontal' || (this.type === 'grid' && this.startAxis === 'horizontal') ? 'x' : 'y';
    const across: Axis = along === 'x' ? 'y' : 'x';
    const children = this.node.children.filter((child) => child.active && !child.getComponent(Alignment)?.enabled);
    if (this.resize === 'children') for (const child of children) this.resizeChild(child);
    const lines = this.linesOf(children, along, across);
    const depth =
      lines.reduce((sum, line) => sum + line.depth, 0) + this.spacing(across) * Math.max(0, lines.length - 1);
    if (this.resize === 'container') {
      const length = Math.max(0, ...lines.map((line) => line.length));
      if (this.type !== 'grid' || this.columns > 0) this.setSize(along, length + this.padding(along));
      if (this.type === 'grid') this.setSize(across, depth + this.padding(across));
    }

    let lineAt = this.paddingBefore(across);
    for (const line of lines) {
      const room = this.type === 'grid' ? line.depth : this.sizeOf(this.node, across) - this.padding(across);
      const rest = this.type === 'grid' ? this.sizeOf(this.node, along) - this.padding(along) - line.length : 0;
      let at = this.paddingBefore(along) + rest * PARTS[this.justify];
      for (const child of line.children) {
        this.put(child, along, at);
        at += this.sizeOf(child, along) + this.spacing(along);
        if (this.align !== 'none') {
          this.put(child, across, lineAt + (room - this.sizeOf(child, across)) * PARTS[this.align]);
        } else if (this.type === 'grid') this.put(child, across, lineAt);
      }
      lineAt += line.depth + this.spacing(across);
    }
  }

  private linesOf(children: Node[], along: Axis, across: Axis) {
    const lines: Line[] = [];
    const room = this.sizeOf(this.node, along) - this.padding(along) + TOLERANCE;
    let line: Line | undefined;
    for (const child of children) {
      const size = this.sizeOf(child, along);
      const longer = line ? line.length + this.spacing(along) + size : size;
      const full =
        line && this.type === 'grid' && (this.columns > 0 ? line.children.length >= this.columns : longer > room);
      if (!line || full) {
        line = { children: [], length: size, depth: 0 };
        lines.push(line);
      } else line.length = longer;
      line.children.push(child);
      line.depth = Math.max(line.depth, this.sizeOf(child, across));
    }
    return lines;
  }

  private resizeChild(child: Node) {
    child.setSize(this.cellWidth || child.width, this.cellHeight || child.height);
  }

  /** Puts the child's near edge that far from the node's, seen in the direction of the layout. */
  private put(child: Node, axis: Axis, distance: number) {
    const { rect } = this.node;
    if (axis === 'x') {
      const left = this.horizontalDirection === 'right' ? distance : rect.width - distance - child.width;
      child.x = rect.x + left + child.anchorX * child.width;
    } else {
      const bottom = this.verticalDirection === 'up' ? distance : rect.height - distance - child.height;
      child.y = rect.y + bottom + child.anchorY * child.height;
    }
  }

  private sizeOf(node: Node, axis: Axis) {
    return axis === 'x' ? node.width : node.height;
  }

  private setSize(axis: Axis, size: number) {
    if (axis === 'x') this.node.width = size;
    else this.node.height = size;
  }

  private spacing(axis: Axis) {
    return axis === 'x' ? this.spacingX : this.spacingY;
  }

  private padding(axis: Axis) {
    return axis === 'x' ? this.paddingLeft + this.paddingRight : this.paddingTop + this.paddingBottom;
  }

  private paddingBefore(axis: Axis) {
    if (axis === 'x') return this.horizontalDirection === 'right' ? this.paddingLeft : this.paddingRight;
    return this.verticalDirection === 'down' ? this.paddingTop : this.paddingBottom;
  }
}
