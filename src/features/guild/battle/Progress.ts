import type { EMGuildBattleCampType as Camp } from '../../../generated/records';

/** Work with a deadline. Who reads only what it is doesn't follow the clock. Times in ms. */
export class Progress<S> {
  readonly totalTime: number;

  constructor(
    readonly state: S,
    /** Whose colour it has. */
    readonly camp: Camp,
    /** Its end in epoch ms, and the seconds that it takes. */
    private readonly work: { end: number; seconds: number },
    private readonly clock: { second: number },
  ) {
    this.totalTime = work.seconds * 1000;
  }

  get lastTime() {
    return this.work.end && this.work.end - this.clock.second;
  }

  as<T>(state: T) {
    return new Progress(state, this.camp, this.work, this.clock);
  }
}
