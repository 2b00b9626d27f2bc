import { numberText } from '../../app/amounts';
import { Label, Scope, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { Price } from '../../ui/Price';
import { optional } from '../../ui/View';
import { getItemRow } from '../itemRows';
import { showPicture } from './showPicture';

/** What something costs: the item and how many of it. */
export class UICostIdNumTemplate extends Price.with({ icon: optional(Sprite), labNeed: Label }) {
  /** Of the amount, while the player holds enough. */
  color = '#ffffff';
  /** While he doesn't. */
  readonly notEnoughColor = '#ff2c15';
  /** Stands on a button of its own, which is green, or grey while the player holds too little. */
  isButton = false;
  private isEnough?: boolean;
  private readonly scope = new Scope(this);

  override onMade() {
    // Also reaches a cost that was never shown.
    this.node.once('destroyed', this.scope.dispose, this.scope);
  }

  /** With `isSetNotEnoughColor` the amount is red while the player holds less. */
  setData(game: GameApplication, templateId: number, need: number, isSetNotEnoughColor = false) {
    const { icon, resBundle } = getItemRow(game, templateId);
    this.itemId = templateId;
    if (this.icon) this.icon.node.active = true;
    if (this.icon) showPicture(game, this.icon, icon, resBundle);
    this.labNeed.string = numberText(need);
    this.scope.dispose();
    this.scope.follow(
      () => game.rootModel.getItemCount(templateId) >= need,
      (isEnough) => {
        this.isEnough = isEnough;
        this.showWhether(isEnough || !isSetNotEnoughColor);
      },
    );
  }

  /** A price in money, which the player doesn't hold. */
  showText(text: string) {
    this.scope.dispose();
    this.itemId = 0;
    if (this.icon) this.icon.node.active = false;
    this.labNeed.string = text;
    this.showWhether(true);
  }

  private showWhether(isAffordable: boolean) {
    this.labNeed.color = isAffordable ? this.color : this.notEnoughColor;
    if (this.isButton) this.getComponent(Sprite)!.image = isAffordable ? 'ui_btn_small_green' : 'ui_btn_small_grey';
  }

  /** Whether the player holds enough now; nothing before the first cost. */
  IsEnough() {
    return this.isEnough;
  }
}
