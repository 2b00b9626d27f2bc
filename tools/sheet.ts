// Photographs panels in a real browser, on all kinds of screens and in both languages, into one picture:
//   npx tsx tools/sheet.ts /tmp/x.png UIWishes 'UILoans { endsAt: 0, pages: [[1], [2]] }' 'game.mapManager.fight()'
// A panel's name may be followed by its data, an expression over `game`; what begins with "game" is done as it stands.
// Samples of the gallery go by the names on their buttons.
// It also tells which texts are cut off, too small, in the other language, or lie over each other.
// A target that ends in "/" is a folder for a picture of each panel.

import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { type Browser, chromium } from 'playwright-core';
import { EMPropertyType } from '../src/items/enums';
import { FLAGS } from '../tests/browser/device';
import { enterPage } from '../tests/browser/enterPage';
import { findBrowser } from '../tests/browser/findBrowser';
import type {} from './sheetPage';

// The server's rules are among what is generated, so that it comes later.
await import('./generate');
const { startServer } = await import('../server/start');
const { buildClient, serveClient } = await import('../tests/browser/serveClient');
const { EMGuildPost } = await import('../src/generated/records');

/** A phone of 9:21, a tablet of 3:4 and a laptop's window, and how large they are in the picture. */
const SCREENS = [
  { name: 'phone', width: 360, height: 840, scale: 1 },
  { name: 'tablet', width: 630, height: 840, scale: 1 },
  { name: 'laptop', width: 1280, height: 720, scale: 0.5 },
];
const LANGUAGES = ['zh-CN', 'en-GB'];
const GAP = 10;
/** Milliseconds until a panel has come in. */
const PATIENCE = 900;

/** Someone who can get everywhere. */
const START: PlayerStart = {
  level: 60,
  mainTasks: 999,
  chapters: 30,
  servers: [1, 3, 4],
  items: {
    gold: 5_000_000,
    diamond: 48_600,
    boostTicket: 30,
    reins: 860,
    guildRaceTicket: 75,
    grain: 12_400,
    mountCombineTicket: 24,
    wingTicket: 126,
    wingGoldenTicket: 34,
    wingGodTicket: 480,
    aideCoin: 2000,
    fireCoin: 1280,
    fireBindCoin: 340,
    fireworks: 45,
    30100001: 12_600,
    30100002: 84,
    30300001: 620,
    30300002: 480,
    30300003: 1240,
  },
  counters: { boxLevel: 12, boxCount: 26_800, wingStage: 4, wingStageLevel: 7, wingLevel: 33, crystalMustQ6: 41 },
  wears: { 1: 9, 2: 5, 3: 7, 4: 4 },
  helpers: {
    friends: [
      { level: 12, skills: [401, 501] },
      { level: 8, skills: [304, 605, 102] },
      { level: 5, isUnbound: true },
      { level: 9, isUnbound: true },
      { level: 3 },
    ],
    areas: { 1: 100, 2: 68, 3: 0 },
    level: 6,
  },
  activities: 'all',
  fireworks: [7 * 86_400, 86_400],
  guild: { post: EMGuildPost.Leader, members: 24, applications: 3, messages: 30 },
  guildRace: 'running',
  pets: {
    ...{ 0: 90200004, 1: 90100007, 2: 90400002, 3: 90400002, 4: 90500004, 5: 90600003, 6: 90200006, 8: 90300005 },
    ...{ 9: 90100001, 10: 90100003, 14: 90300001, 1001: 90300003, 1002: 90100002 },
  },
  mounts: {
    owned: [
      [21700071, 20],
      [21700051, 12],
      [21700072, 3],
      [21700032, 4],
      [21700022, 1],
    ],
    exploredFor: 9000,
  },
  wings: {
    owned: [8, 1, 4],
    powers: [9, 4, 6, 2],
    crystals: [
      [40201015, 12, 1],
      [40201024, 6, 2],
      [40201056, 9, 3],
      [40203007, 4, 4],
      [40203008, 2],
      [40203007],
      [40201034],
      [40201044],
      [40201013],
      [40201023],
      [40201033],
      [40201026],
      [40201064],
      [40201083],
    ],
  },
  gems: {
    blueprints: [21300006, 21300001, 21300004, 21300005],
    owned: [
      [40100301, 1, 1, 3, 1],
      [40100302, 3],
      [40100402, 4, 4, 2],
      [40100401, 2],
      [40100601, 1],
      [40100502, 3, 4],
      [40100101, 1, 2, 1, 4, 1, 2],
      ...[40100701, 40100601, 40100501, 40100404, 40100403, 40100303, 40100304, 40100201, 40100202].map(
        (id): [number] => [id],
      ),
      ...[40100203, 40100204, 40100102, 40100103, 40100104, 40100104].map((id): [number] => [id]),
    ],
    laid: [
      [0, 0, 0],
      [1, 2, 0],
      [2, 4, 1],
      [3, 0, 2],
      [4, 2, 1],
      [5, 0, 3],
      [6, 1, 3],
    ],
  },
  mythics: { 1: [9, 5], 2: [4, 3], 3: [3], 4: [6, 9], 5: [2], 6: [2], 7: [1], 8: [0, 3], 13: [2, 1] },
  wornMythic: 1,
  enchants: { 1: [7, 140_000], 2: [20, 7200], 8: [12] },
  titles: { 21600002: 600, 21600003: -1, 21600006: -1 },
  glory: 7,
  home: { fields: [103, 3002, 402, 3012, 3021, 301], workers: 5, level: 5, training: [4, 3, 3, 3], bosses: 3 },
  island: { kept: [80100001, 80200005, 80300003], level: 3 },
  tower: {
    floor: 12,
    slots: 5,
    offer: [1, 6, 9],
    cards: [
      [1, 2],
      [3, 5],
      [7, 1],
      [10, 3],
      [4, 1],
    ],
  },
  hunting: { progress: 2, score: 480, cards: 3, endsIn: 840 },
  treasureHunt: 'run',
  trading: { coins: 3260, goods: { 2: 18, 4: 25, 7: 12, 9: 8, 10: 3 }, endsIn: 285 },
  tradeFriends: 5,
  fishing: {
    ...{ energy: 64, baits: 24, grounds: 3, card: true, aquariumLevel: 9, orders: [1, 6, 7, 10] },
    kept: Array.from({ length: 34 }, (_, index) => 80_000_001 + 100_000 * (1 + (index % 4)) + (index % 5)),
    tackle: { level: 5, quality: 3 },
    roll: {
      slot: 1,
      properties: [
        [EMPropertyType.Sweeper, 1, 6],
        [EMPropertyType.Fisher, 0.08, 4],
        [EMPropertyType.Strength, 6, 2],
      ],
    },
  },
};

const [target, ...panels] = process.argv.slice(2);
if (!target || panels.length === 0) throw new Error('Name the picture, and at least one panel');

process.env.VITE_LANGUAGES = 'on';
const outDir = await buildClient('/tools/sheetPage.ts', 'development');
const browser = await chromium.launch({ executablePath: findBrowser(), args: FLAGS });

const rows = await Promise.all(LANGUAGES.map((language) => photograph(browser, language)));
if (target.endsWith('/')) {
  mkdirSync(target, { recursive: true });
  for (const [index, panel] of panels.entries()) {
    const name = panel.match(/^\w+/)?.[0];
    await writeSheet(`${target}${index}-${name}.png`, [index]);
  }
} else await writeSheet(target, [...panels.keys()]);

await browser.close();
rmSync(outDir, { recursive: true });

/** The pictures of one language: each panel on each screen. */
async function photograph(browser: Browser, locale: string) {
  // Of its own, so that people have names in this language.
  const server = await startServer({ start: START, seed: 5 });
  const web = await serveClient(outDir, server);
  // The page itself allows no code made from text, such as the data of a panel.
  const page = await browser.newPage({ locale, viewport: SCREENS[0], bypassCSP: true });
  page.on('pageerror', (error) => console.error(`${locale}: ${error.stack}`));
  await enterPage(page, web.url);
  const pictures: Buffer[][] = panels.map(() => []);
  for (const { width, height } of SCREENS) {
    await page.setViewportSize({ width, height });
    for (const [index, panel] of panels.entries()) {
      await page.evaluate((panel) => showForSheet(panel), panel).catch((error) => console.error(panel, error.message));
      await page.waitForTimeout(PATIENCE);
      const faults = await page.evaluate((locale) => readSheet(locale), locale);
      for (const fault of faults) console.log(`${locale} ${width}x${height} ${panel}: ${fault}`);
      pictures[index].push(await page.screenshot());
    }
  }
  await page.close();
  await web.close();
  await server.close();
  return pictures;
}

/** Two lines for each panel, one for each language. */
async function writeSheet(file: string, shown: number[]) {
  const height = Math.max(...SCREENS.map((screen) => screen.height * screen.scale)) + GAP;
  const width = SCREENS.reduce((sum, screen) => sum + screen.width * screen.scale + GAP, 0);
  const canvas = createCanvas(width, height * shown.length * LANGUAGES.length);
  const context = canvas.getContext('2d');
  for (const [row, pictures] of shown.flatMap((index) => rows.map((pictures) => pictures[index])).entries()) {
    let left = 0;
    for (const [column, picture] of pictures.entries()) {
      const screen = SCREENS[column];
      const size = [screen.width * screen.scale, screen.height * screen.scale] as const;
      context.drawImage(await loadImage(picture), left, row * height, ...size);
      left += size[0] + GAP;
    }
  }
  writeFileSync(file, canvas.toBuffer('image/png'));
}
