import type { Point } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { EffectItem } from '../../ui/effects/EffectItem';

/** Where effects are played over the whole field, or over somebody on it. */
export class ScreenEffect extends EffectItem {
  /** Settles when it is over, also when there is no such effect. */
  async playOnce(game: GameApplication, effect: string, { x, y }: Point) {
    this.node.setPosition(x, y);
    this.node.active = true;
    game.soundManager.palySound('battle_crit');
    await new Promise<void>((resolve) => {
      this.setDataByEffectName(game, effect, 'come', false, false, { completeCallback: resolve });
    });
    this.node.active = false;
  }
}
