// Takes the README's pictures anew: npx tsx tools/photographs.ts
import { chromium } from 'playwright-core';
import { createServer } from 'vite';
import type { Player } from '../server';
import { startServer } from '../server/start';
import { GDPlayer, GDPlayerItems } from '../src/generated/records';
import { findBrowser } from '../tests/browser/findBrowser';
import type {} from '../tests/browser/PageSight';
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
/** Draws without a graphics card. */
const FLAGS = ['--use-angle=swiftshader', '--enable-unsafe-swiftshader'];

process.env.VITE_CONFIG_NATIVE_IGNORE_WARNING = 'true';
process.env.VITE_LANGUAGES = 'on';
const server = await startServer({ start: START, seed: 5 });
const proxy = { '/ws': { target: server.url, ws: true } };
const web = await createServer({ server: { port: 0, hmr: false, watch: null, proxy } });
await web.listen();
const browser = await chromium.launch({ executablePath: findBrowser(), args: FLAGS });
const page = await browser.newPage(SCREEN);

async function tap(target: string) {
  const { x, y } = await page.evaluate((target) => sight.place(target), target);
  await page.mouse.click(x, y);
}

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

async function enter() {
  await page.goto(web.resolvedUrls!.local[0]);
  await page.addScriptTag({ type: 'module', url: '/tests/browser/PageSight.ts' });
  await page.waitForFunction(() => 'sight' in globalThis);
  await page.evaluate(() => sight.see('btnLogin'));
  if (!(await page.evaluate(() => sight.isVisible('obj_duihao')))) await tap('duihaoButton');
  await tap('btnLogin');
  await page.evaluate(() => sight.see('btnOpenBox'));
}

await enter();
server.players.forEach(dress);
// Without the news about all that he wears now.
await enter();
await photograph('main-screen', 3000);

await tap('btnMap');
await tap('Fight');
await photograph('battle', 3500);

await enter();
await tap('btnHomeEX');
await photograph('home', 4000);

await browser.close();
await web.close();
await server.close();
