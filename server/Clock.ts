import type { Host, HostTimer } from '../src/engine/host';
import { guarded } from '../src/engine/report';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;
/** The game's days change by the time of UTC+8, wherever the server runs. */
const SERVER_ZONE = 8 * HOUR;

/** Where the time comes from: the machine, or a test that owns it. */
export type Time = Pick<Host, 'now' | 'setTimeout' | 'clearTimeout'>;

export const machineTime: Time = {
  now: () => Date.now(),
  setTimeout: (run, ms) => setTimeout(run, ms),
  clearTimeout: (timer) => clearTimeout(timer as NodeJS.Timeout),
};

export interface Timer {
  time: number;
  run: () => void;
}

/** The server's clock and its timers. All times are epoch milliseconds. */
export class Clock {
  /** The next one first. */
  private timers: Timer[] = [];
  private wakeUp: HostTimer | undefined;
  /** How far the server is ahead of the time around it. */
  private lead = 0;

  constructor(
    private readonly time: Time,
    /** Runs all that falls due at once. */
    private readonly change: (run: () => void) => void,
  ) {}

  now(): number {
    return this.time.now() + this.lead;
  }

  /** When the game's day began that `time` lies in; `hour` is for features whose days begin later than midnight. */
  dayStart(time = this.now(), hour = 0): number {
    const shift = SERVER_ZONE - hour * HOUR;
    return Math.floor((time + shift) / DAY) * DAY - shift;
  }

  /** When the next of the game's days begins. */
  nextDay(hour = 0): number {
    return this.dayStart(this.now(), hour) + DAY;
  }

  after(ms: number, run: () => void): Timer {
    return this.at(this.now() + ms, run);
  }

  at(time: number, run: () => void): Timer {
    const timer = { time, run };
    const later = this.timers.findIndex((other) => other.time > time);
    this.timers.splice(later < 0 ? this.timers.length : later, 0, timer);
    this.sleep();
    return timer;
  }

  cancel(timer: Timer | undefined) {
    this.timers = this.timers.filter((other) => other !== timer);
  }

  /** Puts the server's clock forward, past everybody else's. Timers run in order, each at its own time. */
  advance(ms: number) {
    const end = this.now() + ms;
    this.change(() => {
      while (this.timers.length && this.timers[0].time <= end) {
        const { time, run } = this.timers.shift()!;
        this.lead += Math.max(0, time - this.now());
        guarded(run);
      }
    });
    this.lead += Math.max(0, end - this.now());
    this.sleep();
  }

  /** Puts the clock to a time: forward with all that falls due, or back. */
  set(time: number) {
    const ms = time - this.now();
    if (ms > 0) this.advance(ms);
    else this.lead += ms;
  }

  stop() {
    this.timers = [];
    this.time.clearTimeout(this.wakeUp);
  }

  private sleep() {
    this.time.clearTimeout(this.wakeUp);
    if (!this.timers.length) return;
    const ms = Math.min(Math.max(0, this.timers[0].time - this.now()), DAY);
    this.wakeUp = this.time.setTimeout(() => this.advance(0), ms);
  }
}
