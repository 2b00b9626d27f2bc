import { readdirSync, readFileSync } from 'node:fs';
import { defineConfig } from 'vitest/config';
// With its ending: tools that read this file look for nothing else.
import { withoutNames } from './tests/withoutNames.ts';

/** Play the game in a browser. */
const BROWSER = ['tests/browser.test.ts', 'tests/miniGame*.test.ts'];

/** Test files that put something else in a module's place. */
const ALONE = ['src', 'server', 'tools', 'tests'].flatMap((folder) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .map((file) => `${folder}/${file}`)
    .filter((file) => file.endsWith('.test.ts') && /vi\.(mock|resetModules)\(/.test(readFileSync(file, 'utf8'))),
);

// Whoever publishes the game may have the settings of his build in his shell. Tests play the game without any.
for (const name of Object.keys(process.env)) if (/^(VITE|MINI_GAME)_/.test(name)) delete process.env[name];

export default defineConfig({
  plugins: [withoutNames],
  test: {
    globalSetup: ['tests/upToDate.ts'],
    setupFiles: ['tests/setup.ts'],
    // A busy machine is no fault.
    testTimeout: 60_000,
    // Compiled modules outlive a run.
    experimental: { fsModuleCache: true },
    projects: [
      // Loading modules takes longer than most tests, so these files share what is loaded.
      {
        extends: true,
        test: {
          name: 'node',
          include: ['{src,server,tools,tests}/**/*.test.ts'],
          exclude: [...BROWSER, ...ALONE],
          isolate: false,
        },
      },
      { extends: true, test: { name: 'alone', include: ALONE } },
      // In the machine's own time.
      {
        test: {
          name: 'browser',
          include: BROWSER,
          testTimeout: 300_000,
          expect: { poll: { timeout: 20_000 } },
        },
      },
    ],
  },
});
