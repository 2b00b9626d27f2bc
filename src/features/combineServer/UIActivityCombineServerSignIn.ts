import { SignInPage } from '../activities/SignInPage';

/** A reward for each of seven days. */
export class UIActivityCombineServerSignIn extends SignInPage {
  protected override get source() {
    return this.game.activityCombineServerManager;
  }
}
