import type { Host } from './host';

/** Hosts take a longer wait for none at all. */
const LONGEST_WAIT = 2 ** 31 - 1;

interface Timer {
  id?: ReturnType<typeof setTimeout>;
}

/** Timers of any length, made of the device's own. */
export const timers: Pick<Host, 'setTimeout' | 'clearTimeout'> = {
  setTimeout(run, ms) {
    const timer: Timer = {};
    const wait = (left: number) => {
      const part = Math.min(left, LONGEST_WAIT);
      timer.id = setTimeout(() => (left > part ? wait(left - part) : run()), part);
    };
    wait(ms);
    return timer;
  },
  clearTimeout: (timer) => clearTimeout((timer as Timer | undefined)?.id),
};
