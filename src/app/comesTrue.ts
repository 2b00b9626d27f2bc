import { Defer, host, Scope } from '../engine';

/** Waits until it is so, at most so many milliseconds, and gives whether it is. */
export async function comesTrue(isSo: () => boolean, ms: number): Promise<boolean> {
  if (isSo()) return true;
  const end = new Defer();
  const scope = new Scope(end);
  scope.watch(isSo, () => end.resolve());
  const timer = host.setTimeout(() => end.resolve(), ms);
  await end.promise;
  host.clearTimeout(timer);
  scope.dispose();
  return isSo();
}
