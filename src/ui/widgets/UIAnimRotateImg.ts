import { Component } from '../../engine';

/** Turns its node, like a gear, from `playAni` to `stopAni`. */
export class UIAnimRotateImg extends Component {
  /** Degrees a second. */
  rotateTimer = 5;
  /** Factor on the speed; a negative one turns the other way. */
  plusMinus = 1;
  private isPaused = true;

  playAni() {
    this.isPaused = false;
  }

  stopAni() {
    this.isPaused = true;
  }

  override update(seconds: number) {
    if (!this.isPaused) this.node.angle += seconds * this.rotateTimer * this.plusMinus;
  }
}
