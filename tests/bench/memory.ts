// What the game holds in memory on the main screen, before and after a veteran has been through all its functions.
import { existsSync, readFileSync, rmSync } from 'node:fs';
import { type Browser, type CDPSession, chromium } from 'playwright-core';
import { startServer } from '../../server/start';
import { FLAGS, PHONE } from '../browser/device';
import { enterPage } from '../browser/enterPage';
import { findBrowser } from '../browser/findBrowser';
import { buildClient, serveClient } from '../browser/serveClient';
import type {} from './memoryPage';

/** Milliseconds after which the client has let go what nobody has seen for a minute. */
const REST = 100_000;
/** How often he opens everything once more. */
const WALKS = 4;

type Kind = keyof typeof memoryOfPage.kinds;

/** Megabytes of the pictures in this list: those that wait in the page, and those on the graphics card. */
const WEIGH = `function () {
  const sum = (list) => list.reduce((sum, { pixelWidth, pixelHeight }) => sum + pixelWidth * pixelHeight * 4, 0) / 1e6;
  const sources = this.filter((source) => Object.hasOwn(source, 'uid'));
  return [
    sum(sources.filter(({ resource }) => resource)),
    sum(sources.filter(({ _gpuData }) => Object.values(_gpuData).some(Boolean))),
  ];
}`;

/** Calls a function on the list of all objects of a kind that are alive. */
async function ask(session: CDPSession, kind: Kind, functionDeclaration: string) {
  const { result } = await session.send('Runtime.evaluate', { expression: `memoryOfPage.kinds.${kind}.prototype` });
  const { objects } = await session.send('Runtime.queryObjects', { prototypeObjectId: result.objectId! });
  const call = { functionDeclaration, objectId: objects.objectId, returnByValue: true };
  const answer = await session.send('Runtime.callFunctionOn', call);
  await session.send('Runtime.releaseObject', { objectId: objects.objectId! });
  return answer.result.value;
}

async function measure(session: CDPSession) {
  const [inPage, onCard] = await ask(session, 'pictures', WEIGH);
  const nodes: number = await ask(session, 'nodes', 'function () { return this.length }');
  const watchers: number = await ask(session, 'watchers', 'function () { return this.length }');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  return { 'heap, MB': usedSize / 1e6, 'pictures in the page, MB': inPage, 'on the card, MB': onCard, nodes, watchers };
}

/** Megabytes that only the page's own process has; nothing where the system doesn't tell. */
async function weighPage(browser: Browser): Promise<Record<string, number>> {
  const session = await browser.newBrowserCDPSession();
  const { processInfo } = await session.send('SystemInfo.getProcessInfo');
  const files = processInfo.filter(({ type }) => type === 'renderer').map(({ id }) => `/proc/${id}/smaps_rollup`);
  const sizes = files.filter(existsSync).map((file) => {
    const own = readFileSync(file, 'utf8').matchAll(/^Private_\w+: +(\d+) kB/gm);
    return [...own].reduce((sum, [, size]) => sum + Number(size) / 1000, 0);
  });
  // The browser keeps another one ready, which is empty.
  return sizes.length ? { 'page, MB': Math.max(...sizes) } : {};
}

/** Megabytes and counts; the page is held to 150 MB at the end. Nothing where there is no browser. */
export async function benchMemory(): Promise<Record<string, number>> {
  const executablePath = findBrowser();
  if (!executablePath) return {};
  const server = await startServer({ start: { isVeteran: true, activities: 'all', fireworks: [86_400, 86_400] } });
  const outDir = await buildClient('/tests/bench/memoryPage.ts', 'development');
  const web = await serveClient(outDir, server);
  const browser = await chromium.launch({ executablePath, args: FLAGS });
  try {
    const page = await browser.newPage(PHONE);
    const session = await page.context().newCDPSession(page);
    const figures: Record<string, number> = {};
    const note = async (when: string) => {
      const all = { ...(await measure(session)), ...(await weighPage(browser)) };
      for (const [name, value] of Object.entries(all)) figures[`${when}: ${name}`] = value;
    };
    await enterPage(page, web.url);
    await note('main screen');
    await page.evaluate(() => memoryOfPage.walk());
    await note('right after all functions');
    for (let walk = 0; walk < WALKS; walk++) await page.evaluate(() => memoryOfPage.walk());
    await page.waitForTimeout(REST);
    await note(`a while after ${WALKS} more rounds`);
    return figures;
  } finally {
    await browser.close();
    await web.close();
    rmSync(outDir, { recursive: true });
    await server.close();
  }
}
