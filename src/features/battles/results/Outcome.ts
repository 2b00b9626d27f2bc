import { Node, Skeleton, tween } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { View } from '../../../ui/View';

/** Says "victory" or "defeat" over a result, with all that belongs to it. */
export class Outcome extends View.with({ emblem: Skeleton, ribbon: Node }) {
  /** Sound of its coming. */
  sound = '';

  async setShown(game: GameApplication, isShown: boolean) {
    this.node.active = isShown;
    if (!isShown) return;
    game.soundManager.palySound(this.sound);
    this.ribbon.setScale(0.3);
    tween(this.ribbon).to(0.35, { scale: 1 }, 'backOut').start();
    await this.emblem.play('come');
    if (this.isValid) this.emblem.play('stand', true);
  }
}
