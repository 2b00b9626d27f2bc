import type { GDActivitySignIn, GDActivitySignInDayConfig } from '../../generated/records';

/** One day of a sign-in, with all that tells whether its reward can be had. */
export class UIActivitySignItemData {
  constructor(
    readonly data: GDActivitySignInDayConfig,
    readonly signInInfo: GDActivitySignIn,
    /** All its days, in their order. */
    readonly signInList: readonly GDActivitySignInDayConfig[],
    /** The time at which days change, as a cron text. */
    readonly signDaySetKey: string,
  ) {}
}
