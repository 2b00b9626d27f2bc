import { Defer, host, RequestFailure } from '../engine';

/** Rejects when the work isn't done after so many milliseconds. */
export async function withinTime<T>(work: Promise<T>, ms: number): Promise<T> {
  const late = new Defer<never>();
  const timer = host.setTimeout(() => late.reject(new RequestFailure('No answer in time')), ms);
  try {
    return await Promise.race([work, late.promise]);
  } finally {
    host.clearTimeout(timer);
  }
}
