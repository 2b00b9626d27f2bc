import { defineConfig } from 'vitest/config';

/** Tests that play the game. */
const GAME = ['src/{features,mainscreen,operator}/**/*.test.ts', 'tests/**/*.test.ts'];
/** Plays it in a browser. */
const BROWSER = ['tests/browser.test.ts'];

export default defineConfig({
  test: {
    setupFiles: ['tests/setup.ts'],
    // A busy machine is no fault.
    testTimeout: 30_000,
    // Compiled modules outlive a run: a test file starts in half the time.
    experimental: { fsModuleCache: true },
    projects: [
      // Loading the game costs more than playing it, so these share what is loaded: each test plays a game of its own.
      { extends: true, test: { name: 'game', include: GAME, exclude: BROWSER, isolate: false } },
      { extends: true, test: { name: 'parts', include: ['{src,server,tools}/**/*.test.ts'], exclude: GAME } },
      // In the machine's own time.
      {
        test: {
          name: 'browser',
          include: BROWSER,
          testTimeout: 120_000,
          expect: { poll: { timeout: 20_000 } },
        },
      },
    ],
  },
});
