import { FIRST_BUNDLES } from '../src/game/firstBundles';

/** The bundle of pictures that every feature may show. */
export const SHARED = 'resources-atlas';
/** The bundle of layouts and texts that are there from the start. */
export const START = 'resources-dynamic';

/** Whose layouts may show before anything else is loaded. */
export const FIRST: string[] = [...FIRST_BUNDLES, START];

const OF_A_FEATURE = /^(?:features[/\\]([^/\\]+)|(mainscreen))(?=[/\\]|$)/;

/**
 * The bundle of what a file below `src` declares: a feature's things travel with the feature, whatever bundle it names.
 * Elsewhere the named one counts, and `usual` where none is named.
 */
export function bundleOf(file: string, named: string | undefined, usual: string): string {
  const [, feature, screen] = OF_A_FEATURE.exec(file) ?? [];
  return feature ?? screen ?? named ?? usual;
}
