import { SignInPage } from '../activities/SignInPage';

/** A reward for each of seven days. */
export class UIActivityHarvestNewSignIn extends SignInPage {
  override showMask = true;
  override closesOutside = true;
  protected override readonly timeForm = 'suffix';

  protected override get source() {
    return this.game.activityHarvestNewManager;
  }
}
