import { Component, Label } from '../../engine';
import { withDots } from '../withDots';

/** A text whose dots run while something is under way. */
export class TweenLabWait extends Component {
  /** The label beside it unless the layout names one. */
  labTarget!: Label;
  /** Starts by itself. */
  loadPlay = false;
  /** Seconds from step to step. */
  waitingTimeInterval = 0.2;
  /** What stands before the dots. */
  desc = '';
  private dots = 0;

  override onMade() {
    this.labTarget ??= this.getComponent(Label)!;
  }

  override onLoad() {
    if (this.loadPlay) this.playAnim();
  }

  playAnim() {
    this.dots = 0;
    this.schedule(this.next, this.waitingTimeInterval, Number.POSITIVE_INFINITY, 1);
  }

  stopAnim() {
    this.unscheduleAllCallbacks();
  }

  private readonly next = () => {
    this.labTarget.string = withDots(this.desc, this.dots++);
  };
}
