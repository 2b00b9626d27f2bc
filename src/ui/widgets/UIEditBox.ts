import { ref } from '@vue/reactivity';
import { UIText } from '../../app/UIText';
import { Button, EditBox, Scope } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { UITools } from '../UITools';
import { View } from '../View';

export interface UIEditBoxData {
  max: number;
  min: number;
  /** Shown as it is, also outside the bounds. */
  cur: number;
  /** What the player reads when a button can't go higher; empty: the usual words. */
  getMaxTips?: (value: number) => string;
}

/** A whole number to choose: one less, one more, the most, or written by hand. Watch `curValue`. */
export class UIEditBox extends View.with({
  btnSub: Button,
  btnAdd: Button,
  btnMax: Button,
  input: EditBox,
}) {
  private readonly value = ref(0);
  private readonly scope = new Scope(this);
  private game!: GameApplication;
  private data!: UIEditBoxData;

  setData(game: GameApplication, data: UIEditBoxData) {
    this.game = game;
    this.data = data;
    this.value.value = data.cur;
    UITools.AddButtonEvent(this.btnSub, this.onBtnMinus, this, true, game);
    UITools.AddButtonEvent(this.btnAdd, this.onBtnAdd, this, true, game);
    UITools.AddButtonEvent(this.btnMax, this.onBtnMax, this, true, game);
    this.input.placeholder = String(data.min);
    this.scope.dispose();
    this.scope.follow(() => this.curValue, this.refreshUI.bind(this));
  }

  get curValue() {
    return this.value.value;
  }

  get max() {
    return this.data.max;
  }

  get min() {
    return this.data.min;
  }

  onBtnAdd() {
    if (this.curValue >= this.max) this.tellMaximum();
    else this.choose(this.curValue + 1);
  }

  onBtnMinus() {
    if (this.curValue <= this.min) this.game.guiManager.showTips(UIText.numberAtLeast);
    else this.choose(this.curValue - 1);
  }

  onBtnMax() {
    if (this.curValue === this.max) this.tellMaximum();
    else this.value.value = this.max;
  }

  /** What the player wrote. */
  onInputValue() {
    const written = Math.floor(Number(this.input.string));
    if (written > 0) this.choose(written);
    else this.value.value = this.min;
    this.refreshUI();
  }

  refreshUI() {
    this.input.string = String(this.curValue);
  }

  /** The nearest number within the bounds; the maximum counts more. */
  private choose(number: number) {
    this.value.value = Math.min(Math.max(number, this.min), this.max);
  }

  private tellMaximum() {
    this.game.guiManager.showTips(this.data.getMaxTips?.(this.curValue) || UIText.numberAtMost);
  }

  override onDestroy() {
    this.scope.dispose();
  }
}
