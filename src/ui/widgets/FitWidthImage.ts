import { type Sprite, stage } from '../../engine';
import { FitImage } from './FitImage';

/** Stretches a background picture to the width of the screen. */
export class FitWidthImage extends FitImage {
  protected override fit({ node }: Sprite, proportion: number) {
    const { width } = stage.visibleSize;
    node.setSize(width, proportion * width);
  }
}
