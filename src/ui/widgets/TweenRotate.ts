import { Component, tween } from '../../engine';

/** Turns its node for ever. */
export class TweenRotate extends Component {
  /** Of one turn. */
  seconds = 3;

  override onLoad() {
    this.node.angle = 0;
    tween(this.node).to(this.seconds, { angle: 360 }).repeat().start();
  }
}
