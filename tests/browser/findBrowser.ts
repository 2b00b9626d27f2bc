import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome'];

/**
 * The machine's Chromium: the one that the setting CHROMIUM names, or the first on the path.
 * Without one the browser test is skipped, but not where changes are checked.
 */
export function findBrowser(): string | undefined {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const paths = NAMES.flatMap((name) => folders.map((folder) => join(folder, name)));
  const browser = process.env.CHROMIUM ?? paths.find(existsSync);
  if (browser) return browser;
  const complaint = 'No Chromium on the path or in CHROMIUM: the browser test';
  if (process.env.CI) throw new Error(`${complaint} can't run`);
  process.stderr.write(`${complaint} is skipped\n`);
  return undefined;
}
