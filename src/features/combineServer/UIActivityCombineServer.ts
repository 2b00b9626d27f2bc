import { ActivityFrame } from '../activities/ActivityFrame';

/** The celebration of two game servers that have become one. */
export class UIActivityCombineServer extends ActivityFrame {
  protected override readonly pageNames = [
    'UIActivityCombineServerSignIn',
    'UIActivityCombineServerTask',
    'UIActivityCombineServerShop',
    'UIActivityCombineServerBlackMall',
  ] as const;

  protected override get source() {
    return this.game.activityCombineServerManager;
  }
}
