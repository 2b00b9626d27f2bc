// What travels until the login panel stands, in the built client. By hand: npx tsx tests/bench/download.ts
import { rmSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { gzipSync } from 'node:zlib';
import { chromium, type Response } from 'playwright-core';
import { FLAGS, PHONE } from '../browser/device';
import { findBrowser } from '../browser/findBrowser';
import type {} from '../browser/PageSight';
import { buildClient, serveClient } from '../browser/serveClient';

/** Web servers zip these. */
const TEXT = /javascript|json|html|css|svg/;

interface Arrival {
  file: string;
  bytes: number;
}

/** The files that a new player waits for, zipped as a web server does; none where there is no browser. */
async function listArrivals(): Promise<Arrival[]> {
  const executablePath = findBrowser();
  if (!executablePath) return [];
  const outDir = await buildClient('/tests/bench/startPage.ts');
  const web = await serveClient(outDir);
  const browser = await chromium.launch({ executablePath, args: FLAGS });
  try {
    const page = await browser.newPage(PHONE);
    const responses: Response[] = [];
    page.on('response', (response) => responses.push(response));
    await page.goto(web.url);
    await page.evaluate(() => sight.see('btnLogin'));
    return await Promise.all(responses.map(measure));
  } finally {
    await browser.close();
    await web.close();
    rmSync(outDir, { recursive: true });
  }
}

async function measure(response: Response): Promise<Arrival> {
  const body = await response.body().catch(() => Buffer.alloc(0));
  const isText = TEXT.test(response.headers()['content-type'] ?? '');
  return { file: new URL(response.url()).pathname, bytes: isText ? gzipSync(body).length : body.length };
}

/** Held to 1 MB, whatever the game has. */
export async function benchDownload(): Promise<Record<string, number>> {
  const arrivals = await listArrivals();
  const bytes = arrivals.reduce((sum, arrival) => sum + arrival.bytes, 0);
  return arrivals.length ? { 'first download, MB': bytes / 1e6 } : {};
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const arrivals = await listArrivals();
  for (const { file, bytes } of arrivals.sort((a, b) => b.bytes - a.bytes))
    console.log(`${(bytes / 1000).toFixed(1)} kB  ${file}`);
  process.exit();
}
