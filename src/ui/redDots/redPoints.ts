import type features from '../../generated/dots';
import type { CheckManager } from './CheckManager';
import type { Rule } from './dots';

type NamesIn<D> = D extends Rule ? never : D extends object ? { [K in keyof D]: K | NamesIn<D[K]> }[keyof D] : never;

/** Whether a red dot is lit, by its name. Those of features that are still to come are missing. */
export type RedPoints = { readonly [Name in NamesIn<(typeof features)[number]>]: boolean };

export function redPoints(checkManager: CheckManager): RedPoints {
  const isRed = (name: string) => ({ get: () => checkManager.isRed(name), enumerable: true });
  return Object.defineProperties(
    {} as RedPoints,
    Object.fromEntries(checkManager.names.map((name) => [name, isRed(name)])),
  );
}
