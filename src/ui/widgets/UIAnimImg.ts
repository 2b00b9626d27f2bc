import { Component, Sprite } from '../../engine';

/** Percent of the draws after which the pictures are shown again. */
const CHANCE = 30;

/** Shows pictures in turn, rests on the last one, and now and then starts again. */
export class UIAnimImg extends Component {
  /** The sprite beside it unless the layout names one. */
  img!: Sprite;
  /** Names of the pictures, in their order. */
  changeImgArr: string[] = [];
  /** Milliseconds from picture to picture. */
  speed = 100;
  /** Seconds from draw to draw. */
  interval = 5;
  private index = 0;

  override onMade() {
    this.img ??= this.getComponent(Sprite)!;
  }

  override onEnable() {
    this.next();
  }

  override onDisable() {
    this.stopAni();
  }

  stopAni() {
    this.unscheduleAllCallbacks();
  }

  private next() {
    this.img.image = this.changeImgArr[this.index] ?? '';
    if (this.index < this.changeImgArr.length - 1) {
      this.index += 1;
      this.scheduleOnce(() => this.next(), this.speed / 1000);
    } else {
      this.index = 0;
      this.scheduleOnce(() => this.draw(), this.interval);
    }
  }

  private draw() {
    if (Math.random() * 100 <= CHANCE) this.next();
    else this.scheduleOnce(() => this.draw(), this.interval);
  }
}
