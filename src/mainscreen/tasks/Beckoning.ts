import { Component, type Tween, tween } from '../../engine';

/** Seconds in which the light goes, and comes back. */
const HALF = 0.7;
const DIMMED = 70;

/** A light that comes and goes, so that nobody overlooks what waits for him there. */
export class Beckoning extends Component {
  private glow: Tween | null = null;

  override onEnable() {
    const { node } = this;
    node.opacity = 255;
    this.glow = tween(node).to(HALF, { opacity: DIMMED }, 'sineInOut').to(HALF, { opacity: 255 }, 'sineInOut').repeat();
    this.glow.start();
  }

  override onDisable() {
    this.glow?.stop();
  }
}
