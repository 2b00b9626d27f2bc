import { Component } from './Component';
import { Label } from './Label';
import type { Node } from './Node';
import { Sprite } from './Sprite';
import { stage } from './Stage';
import type { Touch } from './Touch';
import { type Tween, tween } from './tween';

/** How much smaller a pressed button is. */
const PRESSED = 0.06;

/** Gives under the finger, and emits "click" on its node, with the touch, when the finger lifts on it. */
export class Button extends Component {
  override copied = ['target', 'grayWhenDisabled', 'interactable'];
  /**
   * Set while it rests: a press tells this, and does nothing else. When that says so, it still counts if the rest is over
   * before the finger lifts.
   */
  resting: { onPress(button: Button): boolean } | null = null;
  private _target: Node | null = null;
  private _interactable = true;
  private _grayWhenDisabled = true;
  /** The finger that presses; others are ignored until it lifts. */
  private finger: Touch | null = null;
  private motion: Tween | null = null;
  /** From 0 (free) to 1 (pressed), and the target's scale while free. */
  private _press = 0;
  private scale = { x: 1, y: 1 };

  override onMade() {
    if (!this._interactable && this._grayWhenDisabled) this.setGray(true);
  }

  override onEnable() {
    this.node.on('touchstart', this.onTouchStart, this);
    this.node.on('touchend', this.onTouchEnd, this);
    this.node.on('touchcancel', this.onTouchCancel, this);
  }

  override onDisable() {
    this.node.offCtx(this);
    this.finger = null;
    this.motion?.stop();
    if (this.target.isValid) this.press = 0;
  }

  /** What the press makes smaller. */
  get target() {
    return this._target ?? this.node;
  }

  set target(value: Node) {
    this._target = value;
  }

  /** False: it takes touches, but nothing comes of them. */
  get interactable() {
    return this._interactable;
  }

  set interactable(value: boolean) {
    if (value === this._interactable) return;
    this._interactable = value;
    if (!value) this.release();
    if (this._grayWhenDisabled) this.setGray(!value);
  }

  get grayWhenDisabled() {
    return this._grayWhenDisabled;
  }

  set grayWhenDisabled(value: boolean) {
    if (value === this._grayWhenDisabled) return;
    this._grayWhenDisabled = value;
    if (!this._interactable) this.setGray(value);
  }

  private setGray(gray: boolean) {
    for (const node of new Set([this.node, this.target])) {
      for (const sprite of node.getComponents(Sprite)) sprite.gray = gray;
    }
    for (const label of captions(this.node)) label.gray = gray;
  }

  private onTouchStart(touch: Touch) {
    if (!this._interactable || this.finger) return;
    if (this.resting?.onPress(this) === false) return;
    this.finger = touch;
    this.movePress(0.06, 1);
  }

  private onTouchEnd(touch: Touch) {
    if (touch !== this.finger) return;
    const isHit = this.isUnder(touch) && stage.touches.guard?.isMeant(touch) !== false;
    this.release();
    if (!isHit) return;
    // Still, or again: another finger may have been faster.
    if (this.resting) this.resting.onPress(this);
    else this.click(touch);
  }

  /** Its rim counts, though the press has drawn it away from the finger. */
  private isUnder({ x, y }: Touch) {
    const { press } = this;
    this.press = 0;
    const isUnder = stage.touches.takers(x, y).includes(this.node);
    this.press = press;
    return isUnder;
  }

  private onTouchCancel(touch: Touch) {
    if (touch === this.finger) this.release();
  }

  protected click(touch: Touch) {
    this.node.emit('click', touch);
  }

  private release() {
    this.finger = null;
    if (this.motion) this.movePress(0.12, 0);
  }

  private movePress(seconds: number, press: number) {
    this.motion?.stop();
    this.motion = tween<Button>(this).to(seconds, { press }, 'sineOut');
    this.motion.start();
  }

  /** How far it is pressed, 0 to 1. */
  get press() {
    return this._press;
  }

  set press(value: number) {
    const { target } = this;
    if (this._press === 0) this.scale = { x: target.scaleX, y: target.scaleY };
    if (this._press === value) return;
    this._press = value;
    const factor = 1 - PRESSED * value;
    target.setScale(this.scale.x * factor, this.scale.y * factor);
  }
}

/** The texts on a button, but not those of buttons that lie on it. */
function captions(node: Node): Label[] {
  const below = node.children.filter((child) => !child.getComponent(Button)).flatMap(captions);
  return [...node.getComponents(Label), ...below];
}
