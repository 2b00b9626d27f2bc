import { Component } from './Component';
import type { Touch } from './Touch';

const EVENTS = ['touchstart', 'touchmove', 'touchend', 'touchcancel', 'wheel'];

/** Takes every touch that reaches its node, so that nothing under it or above it in the tree is touched. */
export class InputBlocker extends Component {
  override onEnable() {
    for (const event of EVENTS) this.node.on(event, stop, this);
  }

  override onDisable() {
    for (const event of EVENTS) this.node.off(event, stop, this);
  }
}

function stop(touch: Touch) {
  touch.stop();
}
