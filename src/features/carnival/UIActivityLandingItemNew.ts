import type { GDNewServerSignInActivityDay } from '../../generated/records';
import { UIActivitySignItem } from '../activities/UIActivitySignItem';

/** One day of the carnival, and its reward. */
export class UIActivityLandingItemNew extends UIActivitySignItem<GDNewServerSignInActivityDay> {
  protected override get day() {
    return this.data.dayIndex + 1;
  }

  protected override get rewards() {
    return this.data.rewards;
  }

  protected override get state() {
    return this.game.activityManager.getSignInRewardState(this.data);
  }
}
