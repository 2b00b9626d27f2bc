import { DaysPage } from '../activities/DaysPage';

/** A reward for each of seven days. */
export class UIActivityLanding extends DaysPage {
  protected override get source() {
    return this.game.activityManager;
  }

  protected override getDays() {
    return this.source.getSignInList();
  }

  protected override getState() {
    const { source } = this;
    return { getAllSucc: source.getSignInGetAllRewarSucc(), canGetList: source.getSignInCanGetRewardList() };
  }
}
