/** The first scene's bundle, and that of the launcher which follows it. The build packs and fetches them first, too. */
export const FIRST_BUNDLES = ['resources-startSpine', 'resources-firstScene'] as const;
