// How long a new player on a mid-range phone waits for the login panel, next to a bare page with the same renderer.
// By hand: npx tsx tests/bench/loginTime.ts
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { type Browser, chromium } from 'playwright-core';
import { build } from 'vite';
import { ROOT } from '../../tools/cache';
import { FLAGS, PHONE } from '../browser/device';
import { findBrowser } from '../browser/findBrowser';
import { withScript } from '../browser/withScript';
import { quantile } from './quantile';
import { serveZipped } from './serveZipped';

/** A 4G line: ms to an answer, and bytes a second. */
const LINE = { offline: false, latency: 170, downloadThroughput: 9e6 / 8, uploadThroughput: 9e6 / 8 };
/** How much slower than this machine the phone is. */
const SLOWER = 4;
const ROUNDS = 5;

/** Milliseconds from nothing until a page marks that it is ready. */
async function visit(browser: Browser, url: string) {
  const context = await browser.newContext(PHONE);
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  await devtools.send('Network.enable');
  await devtools.send('Network.emulateNetworkConditions', LINE);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
  await page.goto(url, { waitUntil: 'commit' });
  const ready = await page.waitForFunction(() => performance.getEntriesByName('ready')[0]?.startTime);
  const time = await ready.jsonValue();
  await context.close();
  return time;
}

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
  const [game, pixi] = await Promise.all(['game', 'pixi'].map((name) => serveZipped(join(folder, name))));
  const browser = await chromium.launch({ executablePath, args: FLAGS });
  try {
    const times: number[] = [];
    const parts: number[] = [];
    for (let round = 0; round < ROUNDS; round++) {
      const bare = await visit(browser, pixi.url);
      times.push(await visit(browser, game.url));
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
