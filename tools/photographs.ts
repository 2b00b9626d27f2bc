// Takes the README's pictures anew: npx tsx tools/photographs.ts
import { rmSync } from 'node:fs';
import { chromium } from 'playwright-core';
import type { Player } from '../server';
import { startServer } from '../server/start';
import { GDPlayer, GDPlayerItems } from '../src/generated/records';
import { FLAGS } from '../tests/browser/device';
import { enterPage, tapOnPage } from '../tests/browser/enterPage';
import { findBrowser } from '../tests/browser/findBrowser';
import { buildClient, serveClient } from '../tests/browser/serveClient';
import { ROOT } from './cache';

/** A player who has come some way. */
const START: PlayerStart = {
  level: 24,
  mainTasks: 30,
  chapters: 7,
  servers: [1, 3, 4, 5, 6],
  items: { gold: 48_600, diamond: 1_250 },
  counters: { boxLevel: 9, boxCount: 268 },
};
const BOXES = 60;
const SCREEN = { viewport: { width: 390, height: 844 }, deviceScaleFactor: 1.5, locale: 'en-US' };

process.env.VITE_LANGUAGES = 'on';
const server = await startServer({ start: START, seed: 5 });
const outDir = await buildClient('/tests/browser/PageSight.ts');
const web = await serveClient(outDir, server);
const browser = await chromium.launch({ executablePath: findBrowser(), args: FLAGS });
const page = await browser.newPage(SCREEN);

async function photograph(name: string, patience = 1500) {
  await page.waitForTimeout(patience);
  await page.screenshot({ path: `${ROOT}/docs/${name}.png` });
}

/** Opens boxes and wears what is in them. */
function dress(player: Player) {
  for (let box = 0; box < BOXES; box++) {
    player.request(player.get(GDPlayer), 'OpenBox', { multi: 1 });
    player.request(player.get(GDPlayer), 'WearEquip', { equipId: player.get(GDPlayerItems).tempEquipId });
    const { tempEquipId } = player.get(GDPlayerItems);
    if (tempEquipId) player.request(player.get(GDPlayer), 'DestroyTempEquip', {});
  }
}

await enterPage(page, web.url);
server.players.forEach(dress);
// Without the news about all that he wears now.
await enterPage(page, web.url);
await photograph('main-screen', 3000);

await tapOnPage(page, 'btnMap');
await tapOnPage(page, 'Fight');
await photograph('battle', 3500);

await enterPage(page, web.url);
await tapOnPage(page, 'btnHomeEX');
await photograph('home', 4000);

await browser.close();
await web.close();
await server.close();
rmSync(outDir, { recursive: true });
