import { Component, tween } from '../../engine';

/** Turns its node for ever, once every three seconds. */
export class TweenRotate extends Component {
  override onLoad() {
    this.node.angle = 0;
    tween(this.node).to(3, { angle: 360 }).repeat().start();
  }
}
