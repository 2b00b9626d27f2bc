import type { GameApplication } from '../../game/GameApplication';
import { ActivityFrame } from '../activities/ActivityFrame';

/** The carnival with which a new game server opens. */
export class UIActivity extends ActivityFrame {
  protected override readonly pageNames = [
    'UIActivityLanding',
    'UIActivityOpenBox',
    'UIActiveGiftBag',
    'UIActivityShop',
  ] as const;

  protected override get source() {
    const { activityManager } = this.game;
    return {
      activeIsOpen: () => activityManager.activeIsOpen(),
      showSignInRed: () => activityManager.showActiveLandingRed(),
      showTaskRed: () => activityManager.showActiveOpenBoxRed(),
    };
  }

  override onShow(game: GameApplication) {
    super.onShow(game);
    if (this.source.activeIsOpen()) game.soundManager.palySound('carnival_organ');
  }
}
