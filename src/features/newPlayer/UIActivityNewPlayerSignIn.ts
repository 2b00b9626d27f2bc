import { SignInPage } from '../activities/SignInPage';

/** A reward for each of seven days. */
export class UIActivityNewPlayerSignIn extends SignInPage {
  protected override get source() {
    return this.game.activityNewPlayerManager;
  }
}
