import { type Button, Skeleton } from '../../engine';
import { UIItemTemplate } from '../lists/UIItemTemplate';

/** Seconds from one button to the next. */
const PAUSE = 30;

/** Draws the eye to a row of buttons: now and then a light plays on the next one. */
export class UIMainEffectBtns extends UIItemTemplate.with({ effect: Skeleton }) {
  buttons: Button[] = [];
  /** The button that shone last; -1 before the first. */
  index = -1;

  override addListener() {
    this.effect.node.active = false;
    this.schedule(() => this.playNext(), PAUSE, Number.POSITIVE_INFINITY, PAUSE);
  }

  private async playNext() {
    const { buttons, effect } = this;
    effect.node.active = false;
    if (buttons.length === 0) {
      this.index = -1;
      return;
    }
    this.index = (this.index + 1) % buttons.length;
    effect.node.setParent(buttons[this.index].node);
    // Behind the button's picture.
    effect.node.siblingIndex = 0;
    effect.node.setPosition(0, 0);
    effect.node.active = true;
    effect.clear();
    await effect.play('come');
    if (effect.isValid) effect.node.active = false;
  }
}
