import type { MiniGameApi } from './MiniGameApi';

/** Milliseconds that the first look at the host's clock takes. */
const TRIAL = 3;
/** More units than this for a millisecond: it counts microseconds. */
const FINE = 100;

/** A clock that nobody can set, in milliseconds. Phones count microseconds where the hosts' own tools count milliseconds. */
export function openClock({ getPerformance }: MiniGameApi, now = Date.now): () => number {
  const clock = getPerformance?.();
  if (!clock) return steadyClock(now);
  const start = clock.now();
  const end = now() + TRIAL;
  while (now() < end);
  const perMs = (clock.now() - start) / TRIAL > FINE ? 1000 : 1;
  return () => clock.now() / perMs;
}

/** The device's clock, without the jumps back when somebody sets it. */
function steadyClock(now: () => number) {
  let passed = 0;
  let last = now();
  return () => {
    const time = now();
    passed += Math.max(0, time - last);
    last = time;
    return passed;
  };
}
