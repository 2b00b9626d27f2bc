import { Debuger } from '../../app/Debuger';
import { Layout, type Node } from '../../engine';
import { LinePlaces, type Spacing } from './LinePlaces';

/** A row's edges, and where its anchor goes, in the content's space. */
export interface RowPlace {
  id: number;
  x: number;
  y: number;
  left: number;
  right: number;
  top: number;
  bottom: number;
}

/**
 * How the rows of a `UIList` lie in its content: in lines of one or more, each line in the middle.
 * Direction and distances come from the content's layout, which then leaves the rows alone.
 */
export class RowPlaces {
  readonly vertical: boolean;
  /** The list begins at the lower edge, or at the right one. */
  readonly backwards: boolean;
  /** Along the direction. */
  readonly spacing: Spacing;
  readonly lines = new LinePlaces();
  /** How many rows lie side by side. */
  perLine = 1;
  /** Across the direction. */
  private readonly across: Spacing;
  private readonly isGrid: boolean;
  private readonly columns: number;
  private readonly cellWidth: number;
  private readonly cellHeight: number;
  /** Extents of single rows that differ from the template's, also of those out of view. */
  private ownExtents = new Map<number, number>();
  private count = 0;

  constructor(
    private readonly content: Node,
    private readonly template: Node,
  ) {
    let layout = content.getComponent(Layout);
    if (layout) layout.enabled = false;
    else {
      Debuger.LogContent('未设置布局,使用默认配置');
      layout = Object.assign(new Layout(), { verticalDirection: 'up' });
    }
    const { type, spacingX, spacingY, paddingLeft, paddingRight, paddingTop, paddingBottom } = layout;
    const givesSize = layout.resize === 'children';
    this.isGrid = type === 'grid';
    this.columns = layout.columns;
    this.vertical = this.isGrid ? layout.startAxis === 'horizontal' : type === 'vertical';
    this.backwards = this.vertical ? layout.verticalDirection === 'up' : layout.horizontalDirection === 'left';
    this.cellWidth = (givesSize && layout.cellWidth) || template.width;
    this.cellHeight = (givesSize && layout.cellHeight) || template.height;
    const x: Spacing = { before: paddingLeft, between: spacingX, after: paddingRight };
    const y: Spacing = { before: paddingTop, between: spacingY, after: paddingBottom };
    const along = this.vertical ? y : x;
    this.across = this.vertical ? x : y;
    this.spacing = this.backwards ? { ...along, before: along.after, after: along.before } : along;
    // Depths are counted from there.
    const start = this.backwards === this.vertical ? 0 : 1;
    if (this.vertical) content.anchorY = start;
    else content.anchorX = start;
  }

  /** Gives that many rows their places. */
  arrange(count: number) {
    this.count = count;
    const { between } = this.across;
    const room = this.room + between;
    const fitting = this.columns || Math.floor(room / (this.breadth + between));
    this.perLine = this.isGrid ? Math.max(1, fitting) : 1;
    const extent = this.vertical ? this.cellHeight : this.cellWidth;
    const extentOf = this.perLine > 1 ? () => extent : (line: number) => this.ownExtents.get(line) ?? extent;
    this.lines.reset(Math.ceil(count / this.perLine), extentOf, this.spacing);
  }

  /** Null when there is no such row. */
  at(id: number): RowPlace | null {
    if (!(id >= 0 && id < this.count)) return null;
    const { lines, vertical, breadth, template } = this;
    const { rect } = this.content;
    const { before, between } = this.across;
    const line = this.lineOf(id);
    const start = lines.start(line);
    const extent = lines.extent(line);
    const along = this.backwards === vertical ? start : -start - extent;
    const margin = before + (this.room - this.perLine * (breadth + between) + between) / 2;
    const across = margin + (id % this.perLine) * (breadth + between);
    const left = vertical ? rect.x + across : along;
    const bottom = vertical ? along : rect.y + rect.height - across - breadth;
    const width = vertical ? breadth : extent;
    const height = vertical ? extent : breadth;
    return {
      id,
      x: left + width * template.anchorX,
      y: bottom + height * template.anchorY,
      left,
      right: left + width,
      top: bottom + height,
      bottom,
    };
  }

  lineOf(id: number) {
    return Math.floor(id / this.perLine);
  }

  /** Takes over the size that a row has given itself, and returns by how much it has grown. Cells of a grid are all alike. */
  resize(id: number, row: Node) {
    if (this.perLine > 1 || id >= this.count) return 0;
    const extent = this.vertical ? row.height : row.width;
    const growth = extent - this.lines.extent(id);
    if (growth === 0) return 0;
    this.ownExtents.set(id, extent);
    this.lines.resize(id, extent);
    return growth;
  }

  /** So many rows have come before those that are known. */
  renumber(moved: number) {
    this.ownExtents = new Map([...this.ownExtents].map(([id, extent]) => [id + moved, extent]));
  }

  /** Of a row, across the direction. */
  private get breadth() {
    return this.vertical ? this.cellWidth : this.cellHeight;
  }

  /** For the rows of a line. */
  private get room() {
    const { before, after } = this.across;
    return (this.vertical ? this.content.width : this.content.height) - before - after;
  }
}
