import { Component, type HostTimer, host, Sprite } from '../../engine';

/** Shows pictures in turn by the clock, also while it is hidden. It starts by itself. */
export class UISpriteAnim extends Component {
  /** The sprite beside it unless the layout names one. */
  img!: Sprite;
  /** Names of the pictures, in their order. */
  changeImgArr: string[] = [];
  /** Milliseconds that each picture stays; the last one stays for `interval`. */
  speed = 100;
  interval = 5;
  /** The picture that comes next. */
  private showIndex = 0;
  private timeKey: HostTimer | undefined;

  override onMade() {
    this.img ??= this.getComponent(Sprite)!;
  }

  override onLoad() {
    this.playAnim();
  }

  /** Goes on where it was stopped. */
  playAnim() {
    if (!this.isValid) return;
    this.stopAnim();
    this.img.image = this.changeImgArr[this.showIndex] ?? '';
    if (this.changeImgArr.length < 2) return;
    const isLast = this.showIndex === this.changeImgArr.length - 1;
    const goOn = () => {
      if (isLast) this.showIndex = 0;
      this.playAnim();
    };
    if (!isLast) this.showIndex += 1;
    this.timeKey = host.setTimeout(goOn, isLast ? this.interval : this.speed);
  }

  stopAnim() {
    host.clearTimeout(this.timeKey);
  }

  override onDestroy() {
    this.stopAnim();
  }
}
