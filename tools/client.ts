import { readdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import type { InlineConfig, Plugin } from 'vite';
import { ROOT } from './cache';
import { liveSources } from './liveSources';
import { withNotices } from './notices';
import { preloads } from './preloads';
import { releases } from './release';

const NOTHING = '\0nothing';

/** What players don't need stays at home: the samples for people who make panels, and the files of earlier bundles. */
const withoutLeftovers: Plugin = {
  name: 'without-leftovers',
  apply: 'build',
  enforce: 'pre',
  resolveId: (id) => (id.endsWith('/views/gallery') ? NOTHING : null),
  load: (id) => (id === NOTHING ? 'export {}' : null),
  writeBundle({ dir }) {
    const folder = join(dir!, 'bundles');
    rmSync(join(folder, 'gallery'), { recursive: true, force: true });
    for (const bundle of readdirSync(folder)) {
      const index = readFileSync(join(folder, bundle, 'index.json'), 'utf8');
      for (const file of readdirSync(join(folder, bundle))) {
        if (file !== 'index.json' && !index.includes(file)) rmSync(join(folder, bundle, file));
      }
    }
  },
};

/** How the client becomes a web page, for whoever serves or builds it. */
export const client = {
  configFile: false,
  // Settings are environment variables alone.
  envDir: false,
  root: ROOT,
  // Bundles, fonts and settings, made by the generators.
  publicDir: 'src/generated/public',
  plugins: [liveSources(), withoutLeftovers, withNotices, preloads, releases],
  build: {
    outDir: 'dist/web', // mini games lie beside it
    target: ['es2022', 'safari15.4', 'chrome97', 'firefox104'],
    chunkSizeWarningLimit: 4000,
    // For the oldest of these, fields would be defined one by one, which makes objects four times as slow.
    rolldownOptions: { transform: { assumptions: { setPublicClassFields: true } } },
  },
} satisfies InlineConfig;
