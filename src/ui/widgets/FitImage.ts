import { Component, Sprite, stage } from '../../engine';

/** Pictures of a flatter shape are not made for a portrait screen. */
const LEAST_PROPORTION = 750 / 1334;

/** What `FitImageEdge` and `FitWidthImage` share: they follow the screen's size as soon as there is a picture. */
export abstract class FitImage extends Component {
  /** `proportion`: the picture's height for a width of 1. */
  protected abstract fit(sprite: Sprite, proportion: number): void;

  override onLoad() {
    stage.on('resize', this.updateImageFitWidth, this);
    // The picture may still be on its way.
    this.schedule(() => this.updateImageFitWidth());
    this.updateImageFitWidth();
  }

  override onDestroy() {
    stage.offCtx(this);
  }

  updateImageFitWidth() {
    const sprite = this.getComponent(Sprite);
    if (!sprite?.frame) return;
    this.unscheduleAllCallbacks();
    const proportion = sprite.frame.height / sprite.frame.width;
    this.node.active = proportion > LEAST_PROPORTION;
    if (this.node.active) this.fit(sprite, proportion);
  }
}
