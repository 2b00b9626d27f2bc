import { SignInPage } from '../activities/SignInPage';

/** A reward for each of seven days. */
export class UIActivityHarvestNewSignIn extends SignInPage {
  override showMask = true;

  protected override get source() {
    return this.game.activityHarvestNewManager;
  }
}
