import { Graphics } from 'pixi.js';
import { Component } from './Component';

/** Shows its node and all below it only inside the node's rectangle or the shape in it; touches too. */
export class Mask extends Component {
  override copied = ['shape', 'radius'];
  private _shape: 'rect' | 'ellipse' | 'rounded' = 'rect';
  private _radius = 0;
  private readonly view = new Graphics();

  override onMade() {
    const { node } = this;
    node.addSkin(this.view);
    node.clipsTouch = true;
    node.on('sizechanged', this.draw, this);
    this.draw();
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

  get shape() {
    return this._shape;
  }

  set shape(value: 'rect' | 'ellipse' | 'rounded') {
    this._shape = value;
    this.draw();
  }

  /** Of rounded corners. */
  get radius() {
    return this._radius;
  }

  set radius(value: number) {
    this._radius = value;
    this.draw();
  }

  private draw() {
    if (!this.node) return;
    const { width, height, anchorX, anchorY } = this.node;
    const left = -anchorX * width;
    const top = (anchorY - 1) * height;
    const view = this.view.clear();
    if (this._shape === 'ellipse') view.ellipse(left + width / 2, top + height / 2, width / 2, height / 2);
    else if (this._shape === 'rounded') view.roundRect(left, top, width, height, this._radius);
    else view.rect(left, top, width, height);
    view.fill('#ffffff');
  }
}
