import { ref } from '@vue/reactivity';
import { Button, Node, ProgressBar, Scope, type Touch } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { UITools } from '../UITools';
import { View } from '../View';

export interface UIProgressBarData {
  /** Whole numbers. */
  min: number;
  max: number;
  /** What the player reads when the plus button can't go higher; empty: nothing. */
  checkMaxTips(cur: number): string;
}

/** Half of a rounding error must not cost a whole number. */
const ROUNDING = 1e-9;

/** A whole number to choose by dragging along a bar or with a minus and a plus button. */
export class UIProgressBar extends View.with({
  btnAdd: Button,
  btnMinus: Button,
  /** The knob; its parent is anchored at the left end. */
  pointNode: Node,
  /** Takes the touches; anchored at its left end. */
  touchNode: Node,
}) {
  /** The chosen part of the whole, 0 to 1. */
  private readonly touchPbValue = ref(0);
  private readonly scope = new Scope(this);
  private game!: GameApplication;
  private data: UIProgressBarData | null = null;

  override onLoad() {
    for (const event of ['touchstart', 'touchmove', 'touchend']) this.touchNode.on(event, this.onTouch, this);
  }

  /** New bounds keep the chosen part. */
  setData(game: GameApplication, data: UIProgressBarData) {
    this.game = game;
    this.data = data;
    const sound = game.staticConfig.SoundConfig.panel_open;
    UITools.AddButtonEvent(this.btnMinus, this.onBtnMinus, this, true, game, sound);
    UITools.AddButtonEvent(this.btnAdd, this.onBtnAdd, this, true, game, sound);
    this.scope.dispose();
    this.scope.follow(() => this.curProgress, this.refresh.bind(this));
  }

  get curProgress() {
    return this.touchPbValue.value;
  }

  get curValue() {
    return this.min + Math.floor(this.curProgress * (this.max - this.min) + ROUNDING);
  }

  get max() {
    return this.data?.max ?? 0;
  }

  get min() {
    return this.data?.min ?? 0;
  }

  private onTouch({ x, y }: Touch) {
    const part = this.touchNode.toLocal(x, y).x / this.touchNode.width;
    this.touchPbValue.value = Math.min(1, Math.max(0, part));
  }

  private onBtnAdd() {
    const { curValue } = this;
    if (curValue < this.max) {
      this.choose(curValue + 1);
      return;
    }
    const tip = this.data!.checkMaxTips(curValue);
    if (tip) this.game.guiManager.showTips(tip);
  }

  private onBtnMinus() {
    if (this.curValue > this.min) this.choose(this.curValue - 1);
  }

  private choose(value: number) {
    this.touchPbValue.value = (value - this.min) / (this.max - this.min);
  }

  private refresh() {
    this.getComponent(ProgressBar)!.progress = this.curProgress;
    const { pointNode: knob } = this;
    const room = knob.parent!.width - knob.width;
    knob.x = knob.width * knob.anchorX + this.curProgress * room;
  }

  override onDestroy() {
    this.scope.dispose();
  }
}
