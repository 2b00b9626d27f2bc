import { Graphics } from 'pixi.js';
import { withLook } from './withLook';

/** Shows its node and all below it only inside the node's rectangle or the shape in it; touches too. */
export class Mask extends withLook({
  shape: 'rect' as 'rect' | 'ellipse' | 'rounded',
  /** Of rounded corners. */
  radius: 0,
}) {
  private readonly view = new Graphics();

  override onMade() {
    const { node } = this;
    node.addSkin(this.view);
    node.clipsTouch = true;
    node.on('sizechanged', this.refresh, this);
    this.refresh();
  }

  override onEnable() {
    this.node.view.mask = this.view;
    this.node.clipsTouch = true;
  }

  override onDisable() {
    if (this.enabled) return;
    this.node.view.mask = null;
    this.node.clipsTouch = false;
  }

  protected override refresh() {
    if (!this.node) return;
    const { width, height, anchorX, anchorY } = this.node;
    const left = -anchorX * width;
    const top = (anchorY - 1) * height;
    const { shape, radius } = this.look;
    const view = this.view.clear();
    if (shape === 'ellipse') view.ellipse(left + width / 2, top + height / 2, width / 2, height / 2);
    else if (shape === 'rounded') view.roundRect(left, top, width, height, radius);
    else view.rect(left, top, width, height);
    view.fill('#ffffff');
  }
}
