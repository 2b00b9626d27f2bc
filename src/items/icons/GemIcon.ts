import { Component, Node, Sprite } from '../../engine';
import type { GDGemInfo } from '../../generated/records';
import { type Cell, cellPicture, cellsOf } from '../gemShape';

/** Columns and rows that have room; larger gems are drawn smaller. */
const ROOM = 3;

/** A gem: the cells of its shape in their colours, around the middle of the node. */
export class GemIcon extends Component {
  override copied = ['pitchX', 'pitchY', 'cellWidth', 'cellHeight', 'fits'];
  /** From cell to cell. */
  pitchX = 28;
  pitchY = 28;
  cellWidth = 28;
  cellHeight = 30;
  /** False draws the cells in their size however many there are. */
  fits = true;
  columns = 0;
  rows = 0;
  private readonly cells: Sprite[] = [];

  setData({ shape, colors }: GDGemInfo) {
    const places = cellsOf(shape);
    const lines = shape.split('\n');
    this.rows = lines.length;
    this.columns = lines[0].length;
    this.node.setScale(this.fits ? Math.min(1, ROOM / Math.max(this.rows, this.columns)) : 1);
    for (const extra of this.cells.splice(places.length)) extra.node.destroy();
    places.forEach((cell, index) => {
      this.cells[index] ??= this.node.addChild(new Node('cell')).addComponent(Sprite);
      const sprite = this.cells[index];
      const { x, y } = this.placeOf(cell);
      sprite.node.setSize(this.cellWidth, this.cellHeight);
      sprite.node.setPosition(x, y);
      sprite.image = cellPicture(colors.get(index));
    });
  }

  /** The middle of a cell; of the upper left one whether or not the gem has it. */
  placeOf({ x, y }: Cell) {
    return { x: (x - (this.columns - 1) / 2) * this.pitchX, y: ((this.rows - 1) / 2 - y) * this.pitchY };
  }
}
