// How long a new player on a mid-range phone waits for the login panel, next to a bare page with the same renderer.
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium } from 'playwright-core';
import { build } from 'vite';
import { ROOT } from '../../tools/cache';
import { FLAGS } from '../browser/device';
import { findBrowser } from '../browser/findBrowser';
import { buildClient } from '../browser/serveClient';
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
  const folder = await buildClient('/tests/bench/startPage.ts');
  const bare = mkdtempSync(join(tmpdir(), 'pixi-'));
  await build({
    root: join(ROOT, 'tests/bench/pixi'),
    configFile: false,
    build: { outDir: bare, emptyOutDir: true, target: 'es2022' },
    logLevel: 'error',
  });
  const [game, pixi] = await Promise.all([folder, bare].map((one) => serveZipped(one, new Line(...LINE))));
  const browser = await chromium.launch({ executablePath, args: FLAGS });
  try {
    const times: number[] = [];
    const parts: number[] = [];
    for (let round = 0; round < ROUNDS; round++) {
      const least = await visitUnwatched(browser, pixi.url, SLOWER);
      times.push(await visitUnwatched(browser, game.url, SLOWER));
      parts.push(times[round] / least);
    }
    return { 'login panel on a phone, ms': quantile(times, 0.5), 'times a bare page': quantile(parts, 0.5) };
  } finally {
    await browser.close();
    game.close();
    pixi.close();
    for (const one of [folder, bare]) rmSync(one, { recursive: true });
  }
}
