type Times = Record<'connectTimes' | 'disconnectTimes', number>;

/** Counts connections made and lost. */
export class ApmSocketCounter {
  private counts: Times | undefined;

  add(kind: keyof Times) {
    this.counts ??= { connectTimes: 0, disconnectTimes: 0 };
    this.counts[kind] += 1;
  }

  reset() {
    this.counts = undefined;
  }

  /** Nothing when nothing was counted. */
  getInfo() {
    return this.counts;
  }
}
