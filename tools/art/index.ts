import type { Puppet } from '../skeletons/puppet';
import type { Recipe } from '../sounds/recipe';
import type { Drawing } from './drawing';

/** What a feature adds to one bundle, by name. */
export interface Art {
  bundle: string;
  /** Names may lie in folders ("battle/hit"); the client finds pictures by the last part. */
  pictures?: Record<string, Drawing>;
  /** By asset path. Their parts are pictures of the same bundle. */
  skeletons?: Record<string, Puppet>;
  /** Played as "sounds/<name>". */
  sounds?: Record<string, Recipe>;
}

/**
 * Declares drawings: the default export of a feature's `art.ts`, alone or in an array. A file of the same name in the
 * `art/` folder beside it takes a drawing's place, with its size and borders.
 */
export function art(
  bundle: string,
  pictures: Record<string, Drawing>,
  more: Pick<Art, 'skeletons' | 'sounds'> = {},
): Art {
  return { bundle, pictures, ...more };
}

export * from '../skeletons/motion';
export * from '../skeletons/people';
export { type Part, type Puppet, puppet } from '../skeletons/puppet';
export * from '../skeletons/things';
export * from '../sounds/recipe';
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
