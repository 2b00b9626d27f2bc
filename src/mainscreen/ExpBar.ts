import { type Label, type Node, stopTweens, tween } from '../engine';

/** Seconds. */
const TIME = 0.2;

/** The experience on its way to the next level. At a new level it fills up first, then grows from nothing. */
export class ExpBar {
  private isShown = false;

  constructor(
    private readonly slider: Node,
    /** As wide as the full bar. */
    private readonly frame: Node,
    private readonly label: Label,
  ) {}

  /** Without `max` nobody knows how far it is. */
  async setExp(exp: number, max?: number) {
    const { slider, frame } = this;
    const width = max ? (exp / max) * frame.width : 0;
    const text = max ? `${exp}/${max}` : String(exp);
    if (!this.isShown) {
      this.isShown = true;
      slider.width = width;
      this.label.string = text;
      return;
    }
    stopTweens(slider);
    const growth = tween(slider);
    if (slider.width > width) growth.to(TIME, { width: frame.width }).to(0, { width: 0 });
    await growth.to(TIME, { width }).start();
    this.label.string = text;
  }
}
