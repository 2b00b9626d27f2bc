import { ActivityFrame } from '../activities/ActivityFrame';

/** The welcome party of whoever is new to the game. */
export class UIActivityNewPlayer extends ActivityFrame {
  protected override readonly pageNames = [
    'UIActivityNewPlayerSignIn',
    'UIActivityNewPlayerTask',
    'UIActivityNewPlayerShop',
    'UIActivityNewPlayerBlackMall',
  ] as const;

  protected override get source() {
    return this.game.activityNewPlayerManager;
  }
}
