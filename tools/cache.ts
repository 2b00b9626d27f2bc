import { fileURLToPath } from 'node:url';

/** The repository's root. */
export const ROOT = fileURLToPath(new URL('..', import.meta.url)).replace(/\/$/, '');

/** Finished work of the generators, kept between runs. Deleting it costs one slower build. */
export const CACHE = `${ROOT}/node_modules/.cache/client`;
