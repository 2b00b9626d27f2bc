import type { EMFunctionType } from '../../app/EMFunctionType';
import { Node, tween } from '../../engine';
import { UIItemTemplate } from '../lists/UIItemTemplate';

/** Seconds in which the light comes and goes. */
const SHINE_TIME = 0.9;

/** Lets a button shine when the player has just unlocked its function. */
export class UIMainFunctionOpenListener extends UIItemTemplate.with({ light: Node }) {
  declare data: EMFunctionType;

  override dataChanged() {
    this.light.active = false;
    this.scope.watch(
      () => this.game.functionManager.canEnter(this.data),
      (isOpen) => isOpen && this.shine(),
    );
  }

  private shine() {
    const { light } = this;
    light.active = true;
    light.opacity = 255;
    light.setScale(0.4);
    tween(light)
      .to(SHINE_TIME, { scaleX: 1.6, scaleY: 1.6, opacity: 0 }, 'sineOut')
      .call(() => {
        light.active = false;
      })
      .start();
  }
}
