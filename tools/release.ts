import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, renameSync } from 'node:fs';
import { join } from 'node:path';
import type { Plugin } from 'vite';
import { ROOT } from './cache';

const BUNDLES = join(ROOT, 'src/generated/public/bundles');

/** What a build calls the list of a bundle's files: another name whenever any of them changes. */
export function indexName(): string {
  const content = createHash('sha1');
  for (const bundle of readdirSync(BUNDLES)) content.update(readFileSync(join(BUNDLES, bundle, 'index.json')));
  return `index-${content.digest('hex').slice(0, 12)}.json`;
}

/** Who plays while a new version is published goes on with the old one, as long as its files are kept. */
export const releases: Plugin = {
  name: 'releases',
  apply: 'build',
  config: () => ({ define: { 'import.meta.env.VITE_INDEX': JSON.stringify(indexName()) } }),
  writeBundle: {
    order: 'post',
    handler({ dir }) {
      const folder = join(dir!, 'bundles');
      const name = indexName();
      for (const bundle of readdirSync(folder)) {
        renameSync(join(folder, bundle, 'index.json'), join(folder, bundle, name));
      }
    },
  },
};
