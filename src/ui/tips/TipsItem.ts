import { host, Label, Sprite, tween } from '../../engine';
import { readingTime } from '../helpers/readingTime';
import { View } from '../View';

/** The backdrop waits this long for the size of the laid-out text, in milliseconds. */
const LAYOUT_WAIT = 50;

/** Longer texts get a second line. */
const MOST_WIDTH = 620;

/** A short text that rises over the screen, rests and fades away. */
export class TipsItem extends View.with({
  titlelabel: Label,
  bg: Sprite,
}) {
  title = '';

  /** The times are extra seconds of the three phases: up, back a little, rest. */
  setData(text: string, time1 = 0, time2 = 0, time3 = 0) {
    this.title = text;
    this.updateUI(time1, time2, time3);
  }

  updateUI(time1 = 0, time2 = 0, time3 = 0) {
    this.showText();
    this.node.opacity = 255;
    this.titlelabel.node.opacity = 0;
    this.bg.node.active = false;
    tween(this.node)
      .to(0.1 + time1, { x: 0, y: 200 })
      .to(0.05 + time2, { x: 0, y: 170 })
      .delay(readingTime(this.title) + time3)
      .to(0.2, { opacity: 0 })
      .call(() => this.die())
      .start();
    host.setTimeout(() => {
      if (!this.isValid) return;
      const { node } = this.titlelabel;
      node.opacity = 255;
      this.bg.node.active = true;
      this.bg.node.setSize(node.width + 40, node.height + 10);
    }, LAYOUT_WAIT);
  }

  private showText() {
    const label = this.titlelabel;
    label.string = this.title;
    if (label.node.width <= MOST_WIDTH) return;
    label.overflow = 'wrap';
    label.node.width = MOST_WIDTH;
  }

  die() {
    this.title = '';
    this.node.destroy();
  }
}
