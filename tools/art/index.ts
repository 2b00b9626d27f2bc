import type { Puppet } from '../skeletons/puppet';
import type { Recipe } from '../sounds/recipe';
import type { Drawing } from './drawing';

/** What a feature adds to the game, by name. Its pictures share pages: what is shown together belongs together. */
export interface Art {
  /** Where it lies outside features; those have bundles of their own. */
  bundle?: string;
  /** Names may lie in folders ("battle/hit"); the client finds pictures by the last part. */
  pictures?: Record<string, Drawing>;
  /** By asset path. */
  skeletons?: Record<string, Puppet>;
  /** Played as "sounds/<name>". */
  sounds?: Record<string, Recipe>;
}

/**
 * Declares drawings: the default export of a feature's `art.ts`, alone or in an array. A file of the same name in the
 * `art/` folder beside it takes a drawing's place, with its size and borders.
 */
export function art(pictures: Pictures, more?: More): Art;
export function art(bundle: string, pictures: Pictures, more?: More): Art;
export function art(...args: [Pictures, More?] | [string, Pictures, More?]): Art {
  const [bundle, pictures, more] = isNamed(args) ? args : [undefined, ...args];
  return { bundle, pictures, ...more };
}

const isNamed = (args: [Pictures, More?] | [string, Pictures, More?]): args is [string, Pictures, More?] =>
  typeof args[0] === 'string';

type Pictures = Record<string, Drawing>;
type More = Pick<Art, 'skeletons' | 'sounds'>;

export * from '../skeletons/burst';
export * from '../skeletons/motion';
export * from '../skeletons/people';
export { type Part, type Puppet, puppet } from '../skeletons/puppet';
export * from '../skeletons/things';
export * from '../sounds/recipe';
export * from './banner';
export * from './chest';
export * from './drawing';
export * from './emoji';
export * from './figures';
export * from './frames';
export * from './light';
export * from './scenery';
export * from './signs';
export * from './svg';
export * from './tones';
