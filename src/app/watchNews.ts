import type { Scope } from '../engine';
import type { GameApplication } from '../game/GameApplication';

/** Watches what the player has, for what he is to hear of: what he has long had may come after the login, and is no news. */
export function watchNews<T>(
  { rootModel }: GameApplication,
  scope: Scope,
  getter: () => T,
  callback: (value: T, before: T) => void,
) {
  scope.watch(
    () => (rootModel.hasState ? getter() : null),
    (value, before) => {
      if (value !== null && before !== null) callback(value, before);
    },
  );
}
