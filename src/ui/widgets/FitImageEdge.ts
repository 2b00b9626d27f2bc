import { type Sprite, stage } from '../../engine';
import { FitImage } from './FitImage';

export enum EdgeSide {
  Left = 0,
  Right = 1,
}

/** Width of the part of a wide screen that the game itself fills. */
const MIDDLE = 750;

/** Fills the margin on one side of a wide screen with that edge of a background picture. */
export class FitImageEdge extends FitImage {
  edge = EdgeSide.Left;

  protected override fit(sprite: Sprite) {
    const margin = (stage.visibleSize.width - MIDDLE) / 2;
    const part = margin / MIDDLE;
    const isLeft = this.edge === EdgeSide.Left;
    sprite.node.x = isLeft ? -margin : margin;
    sprite.fillType = 'horizontal';
    sprite.fillStart = isLeft ? 0 : 1 - part;
    sprite.fillRange = part;
  }
}
