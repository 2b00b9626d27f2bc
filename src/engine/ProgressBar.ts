import { Component } from './Component';
import type { Node } from './Node';
import { Sprite } from './Sprite';

/** Shows a part of the whole by the length of its bar. */
export class ProgressBar extends Component {
  override copied = ['mode', 'bar', 'fullWidth', 'progress'];
  /** width: the bar's node gets narrower and keeps its round ends; fill: its picture is cut off. */
  mode: 'width' | 'fill' = 'width';
  /** The bar's width at 1; by itself the width that the layout gave it. */
  fullWidth = 0;
  private _bar: Node | null = null;
  private _progress = 0;
  private made = false;

  override onMade() {
    this.made = true;
    this.show();
  }

  get bar() {
    return this._bar;
  }

  set bar(node: Node | null) {
    this._bar = node;
    this.fullWidth = node?.width ?? 0;
    this.show();
  }

  /** 0 to 1. */
  get progress() {
    return this._progress;
  }

  set progress(value: number) {
    this._progress = Math.min(1, Math.max(0, value || 0));
    this.show();
  }

  private show() {
    const bar = this._bar;
    if (!bar || !this.made) return;
    if (this.mode === 'width') {
      bar.width = this.fullWidth * this._progress;
      return;
    }
    const sprite = bar.getComponent(Sprite);
    if (!sprite) return;
    if (sprite.fillType === 'none') sprite.fillType = 'horizontal';
    sprite.fillRange = this._progress;
  }
}
