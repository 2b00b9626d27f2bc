import { Component, Defer, host, stage } from '../engine';

/** Resolves after `ms` milliseconds of frames; while the start scene isn't there, of the host's clock. */
export function delay(ms: number): Promise<void> {
  const pause = new Defer();
  const launcher = stage.root.find('startNode/StartNode/Launcher')?.getComponent(Component);
  if (launcher) launcher.scheduleOnce(() => pause.resolve(), ms / 1000);
  else host.setTimeout(() => pause.resolve(), ms);
  return pause.promise;
}

/** Milliseconds until what has failed is tried again: a second, and each further time twice as long. */
export const nextPause = (last: number, longest: number) => Math.min(2 * last || 1000, longest);
