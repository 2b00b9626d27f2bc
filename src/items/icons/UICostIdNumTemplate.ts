import { Label, Scope, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { Price } from '../../ui/Price';
import { optional } from '../../ui/View';
import { getItemRow } from '../itemRows';
import { showPicture } from './showPicture';

/** What something costs: the item and how many of it. */
export class UICostIdNumTemplate extends Price.with({ icon: optional(Sprite), labNeed: Label }) {
  /** Of the amount, while the player holds enough and while he doesn't. A layout may choose others. */
  color = '#ffffff';
  notEnoughColor = '#ff2c15';
  private isEnough?: boolean;
  private readonly scope = new Scope(this);

  override onMade() {
    // Also reaches a cost that was never shown.
    this.node.once('destroyed', this.scope.dispose, this.scope);
  }

  /** With `isSetNotEnoughColor` the amount is red while the player holds less. */
  setData(game: GameApplication, templateId: number, need: number, isSetNotEnoughColor = false) {
    const { icon, resBundle } = getItemRow(game, templateId);
    if (this.icon) this.icon.node.active = true;
    if (this.icon) showPicture(game, this.icon, icon, resBundle);
    this.labNeed.string = String(need);
    this.scope.dispose();
    this.scope.watch(
      () => game.rootModel.getItemCount(templateId) >= need,
      (isEnough) => {
        this.isEnough = isEnough;
        this.labNeed.color = isEnough || !isSetNotEnoughColor ? this.color : this.notEnoughColor;
      },
      { immediate: true },
    );
  }

  /** A price in money, which the player doesn't hold. */
  showText(text: string) {
    this.scope.dispose();
    if (this.icon) this.icon.node.active = false;
    this.labNeed.string = text;
    this.labNeed.color = this.color;
  }

  /** Whether the player holds enough now; nothing before the first cost. */
  IsEnough() {
    return this.isEnough;
  }
}
