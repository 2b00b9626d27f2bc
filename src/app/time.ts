import { Component, Defer, host, stage } from '../engine';

/** Resolves after `ms` milliseconds of frames; while the start scene isn't there, of the host's clock. */
export function delay(ms: number): Promise<void> {
  const pause = new Defer();
  const launcher = stage.root.find('startNode/StartNode/Launcher')?.getComponent(Component);
  if (launcher) launcher.scheduleOnce(() => pause.resolve(), ms / 1000);
  else host.setTimeout(() => pause.resolve(), ms);
  return pause.promise;
}
