import type { GDActivitySignIn, GDActivitySignInDayConfig } from '../../generated/records';
import { DaysPage, type DaysSource } from './DaysPage';

/** What a sign-in page asks of the manager of its activity. */
export interface SignInSource extends DaysSource {
  getSignInInfo(): GDActivitySignIn | null;
  getSignInList(): readonly GDActivitySignInDayConfig[];
  /** The time at which days change, as a cron text. */
  getSignDaySetKey(): string;
}

/** One reward a day. An activity's own page says whose days it shows; its layout is `SignIn` of activityPages.tsx. */
export abstract class SignInPage extends DaysPage {
  protected abstract override readonly source: SignInSource;

  protected override getDays() {
    const { game, source } = this;
    return game.playerActivityManager.summarySignInList(
      source.getSignInList(),
      source.getSignInInfo(),
      source.getSignDaySetKey(),
    );
  }

  protected override getState() {
    const { game, source } = this;
    return game.playerActivityManager.getSignInState(
      source.getSignInInfo(),
      source.getSignInList(),
      source.getSignDaySetKey(),
    );
  }
}
