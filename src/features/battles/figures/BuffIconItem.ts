import { EMBundleName } from '../../../app/EMBundleName';
import { Label, Sprite } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { View } from '../../../ui/View';

/** Seconds for which the last round stays to be seen. */
const LAST_ROUND = 0.7;

/** The icon of a buff above a fighter, with the rounds that are left of it. */
export class BuffIconItem extends View.with({ img_buffIcon: Sprite, lab_bout: Label }) {
  game!: GameApplication;
  rounds = 0;
  /** Lasts until it is taken away. */
  perpetualShow = false;

  setData(game: GameApplication, icon: string, rounds: number) {
    this.game = game;
    this.rounds = rounds;
    this.perpetualShow = rounds <= 0;
    this.lab_bout.string = this.perpetualShow ? '' : String(rounds);
    game.atlasManager.AttachImage(this.img_buffIcon, icon, EMBundleName.Pet);
  }

  /** Counts one round off. True when it was the last one. */
  changeShowBout() {
    if (this.perpetualShow || this.rounds <= 0) return false;
    this.rounds -= 1;
    if (this.rounds > 0) {
      this.lab_bout.string = String(this.rounds);
      return false;
    }
    this.scheduleOnce(() => {
      this.lab_bout.string = '';
    }, LAST_ROUND);
    return true;
  }
}
