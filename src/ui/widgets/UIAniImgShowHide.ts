import { Component, type Node, type Tween, tween } from '../../engine';

/** Seconds of half a blink. */
const HALF = 0.1;

/** Blinks a node for as long as it is enabled. */
export class UIAniImgShowHide extends Component {
  obj!: Node;
  private blink: Tween | null = null;

  override onEnable() {
    this.blink = tween(this.obj).to(HALF, { opacity: 0 }).to(HALF, { opacity: 255 }).repeat();
    this.blink.start();
  }

  override onDisable() {
    this.stopAni();
  }

  stopAni() {
    this.blink?.stop();
    if (this.obj.isValid) this.obj.opacity = 255;
  }
}
