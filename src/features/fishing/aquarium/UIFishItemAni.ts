import { Skeleton, tween } from '../../../engine';
import { View } from '../../../ui/View';
import type { FishRow } from '../UIFishBaseData';

/** Units in a second. */
const SPEED = 45;
/** The `displayType` of what walks. */
const WALKER = 2;
/** Seconds that it stays where it has come to. */
const REST = 1.5;

interface Tank {
  width: number;
  height: number;
}

/** A fish that swims about in its tank, or walks on the ground. */
export class UIFishItemAni extends View.with({ figure: Skeleton }) {
  private tank!: Tank;
  private isWalker = false;

  setData(row: FishRow, tank: Tank) {
    this.tank = tank;
    this.isWalker = row.displayType === WALKER;
    this.figure.skeleton = row.skeleton;
    this.figure.play('swim', true);
    this.figure.node.setScale(row.scale * 0.7);
    this.node.setPosition(...this.somewhere());
  }

  override onLoad() {
    this.swim();
  }

  private somewhere(): [x: number, y: number] {
    const { width, height } = this.tank;
    const x = (Math.random() - 0.5) * width;
    return [x, this.isWalker ? (0.04 + 0.1 * Math.random() - 0.5) * height : (Math.random() * 0.8 - 0.3) * height];
  }

  private async swim() {
    while (this.isValid) {
      const { node } = this;
      const [x, y] = this.somewhere();
      // Pictures look to the left.
      node.scaleX = x < node.x ? 1 : -1;
      const seconds = Math.max(1, Math.hypot(x - node.x, y - node.y) / SPEED);
      await tween(node)
        .to(seconds, { x, y }, 'sineInOut')
        .delay(REST * Math.random())
        .start();
    }
  }
}
