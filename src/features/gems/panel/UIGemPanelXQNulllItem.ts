import { Node, Sprite } from '../../../engine';
import type { EMGemColor } from '../../../generated/records';
import { cellPicture } from '../../../items/gemShape';
import { View } from '../../../ui/View';

/** What lies on a cell of the board. */
export interface CoveredCell {
  color: EMGemColor | undefined;
  /** The blueprint counts the gem. */
  counts: boolean;
  /** Where the gem ends: at the right, below. */
  edges: readonly string[];
}

const UNCOUNTED = '#7a7a7a';

/** A cell of the gem board. */
export class UIGemPanelXQNulllItem extends View.with({
  stone: Sprite,
  line1: Node,
  line2: Node,
  /** The held gem would lie here. */
  mark: Node,
}) {
  show(covered: CoveredCell | undefined) {
    this.stone.node.active = !!covered;
    if (!covered) return;
    this.stone.image = cellPicture(covered.color);
    this.stone.color = covered.counts ? '#ffffff' : UNCOUNTED;
    this.line1.active = covered.edges.includes('1');
    this.line2.active = covered.edges.includes('2');
  }
}
