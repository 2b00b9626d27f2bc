// How long a new player on a mid-range phone waits for the login panel, next to a bare page with the same renderer.
// By hand: npx tsx tests/bench/loginTime.ts
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { chromium } from 'playwright-core';
import { build } from 'vite';
import { ROOT } from '../../tools/cache';
import { FLAGS } from '../browser/device';
import { findBrowser } from '../browser/findBrowser';
import { withScript } from '../browser/withScript';
import { Line } from './Line';
import { quantile } from './quantile';
import { serveZipped } from './serveZipped';
import { visitUnwatched } from './visitUnwatched';

/** 4G: ms to an answer, and bytes a second. */
const LINE = [170, 9e6 / 8] as const;
/** How much slower than this machine the phone is. */
const SLOWER = 4;
const ROUNDS = 5;

/** Held to twice the bare page; nothing where there is no browser. */
export async function benchLoginTime(): Promise<Record<string, number>> {
  const executablePath = findBrowser();
  if (!executablePath) return {};
  const folder = mkdtempSync(join(tmpdir(), 'client-'));
  process.env.NODE_ENV = 'production';
  process.env.VITE_CONFIG_NATIVE_IGNORE_WARNING = 'true';
  const into = (name: string) => ({ outDir: join(folder, name), emptyOutDir: true });
  await build({
    root: ROOT,
    plugins: [withScript('/tests/bench/startPage.ts')],
    build: into('game'),
    logLevel: 'error',
  });
  await build({
    root: join(ROOT, 'tests/bench/pixi'),
    configFile: false,
    build: { ...into('pixi'), target: 'es2022' },
    logLevel: 'error',
  });
  const [game, pixi] = await Promise.all(
    ['game', 'pixi'].map((name) => serveZipped(join(folder, name), new Line(...LINE))),
  );
  const browser = await chromium.launch({ executablePath, args: FLAGS });
  try {
    const times: number[] = [];
    const parts: number[] = [];
    for (let round = 0; round < ROUNDS; round++) {
      const bare = await visitUnwatched(browser, pixi.url, SLOWER);
      times.push(await visitUnwatched(browser, game.url, SLOWER));
      parts.push(times[round] / bare);
    }
    return { 'login panel on a phone, ms': quantile(times, 0.5), 'times a bare page': quantile(parts, 0.5) };
  } finally {
    await browser.close();
    game.close();
    pixi.close();
    rmSync(folder, { recursive: true });
  }
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  console.log(await benchLoginTime());
  process.exit();
}
