import { readFileSync } from 'node:fs';
import { chromium } from 'playwright-core';
import { expect, onTestFinished, test } from 'vitest';
import { GDMainTaskInfo, GDPlayerBaseInfo, GDPlayerEquips, GDPlayerItems } from '../src/generated/records';
import { BrowserGame } from './browser/BrowserGame';
import { FLAGS } from './browser/device';
import { findBrowser } from './browser/findBrowser';

/** Luck that draws the same piece from every box. */
const SAME = Array(1000).fill(0.7);

const browser = findBrowser();

test.runIf(browser)(
  'a new player gets into the game, opens boxes, and comes back after a lost connection',
  async () => {
    const game = await BrowserGame.open(browser!);
    game.server.random.script(...SAME);

    // The loading bar waits until it has been seen.
    const showLogin = await game.hold('**/resources-atlas/index-*.json');
    await game.page.goto(game.url);
    await game.see('30%');
    await game.photograph('1 loading');
    showLogin();

    await game.tap('duihaoButton');
    await game.see('obj_duihao');
    await game.photograph('2 login');
    await game.tap('btnLogin');
    await game.see('btnOpenBox');
    await game.photograph('3 main screen');

    // The music repeats without a gap, and after a call it comes back with the next touch.
    await expect.poll(() => game.page.evaluate(() => heardInPage.seam)).toBeGreaterThanOrEqual(0);
    expect(await game.page.evaluate(() => heardInPage.seam)).toBeLessThan(0.05);
    await game.page.evaluate(() => heardInPage.context!.suspend());
    await game.tap('btnOpenBox');
    await expect.poll(() => game.page.evaluate(() => heardInPage.context!.state)).toBe('running');
    await game.see('btnWear');
    await game.photograph('4 first piece');
    await game.tap('btnWear');
    await game.tap('领取');
    await game.see('UIShowGetItems');
    await game.photograph('5 reward of the main task');
    await game.tap('btnClosed');

    await game.tap('btnOpenBox');
    await game.see('btnWear');
    await game.photograph('6 second piece');
    await game.tap('btnWear');
    const [player] = game.server.players;
    await expect.poll(() => player.get(GDPlayerItems).tempEquipId).toBe('');

    game.server.maintenance = true;
    game.server.disconnect();
    await game.see('网络连接异常, 请检查网络.');
    await game.photograph('7 connection lost');
    game.server.maintenance = false;
    await game.tap('确定');
    // What covers the screen meanwhile takes touches too.
    await expect.poll(() => game.server.sessionsOf(player)).toHaveLength(1);
    await game.tap('btnOpenBox');
    await game.tap('btnWear');

    await expect.poll(() => player.get(GDPlayerItems).tempEquipId).toBe('');
    expect(player.get(GDPlayerEquips).equips.size).toBe(3);
    expect(player.get(GDMainTaskInfo).completedMainTasks.size).toBe(1);
    const { totalOpenBox, boxCount, gold } = player.get(GDPlayerBaseInfo);
    expect(totalOpenBox).toBe(3);
    await game.see(`${boxCount}`);
    await game.see(`${gold}`);
    await game.photograph('8 back again');
  },
);

test.runIf(browser)(
  'whoever is logged in on the platform has a player of his own, in the same browser too',
  async () => {
    const game = await BrowserGame.open(browser!);
    /** The number of the player whom this user of the platform gets; nobody: the page has no SDK yet. */
    const visit = async (user: string | null) => {
      await game.page.addInitScript((user) => {
        if (user) Object.assign(globalThis, { QSDK: { weakLogin: async () => ({ id: user }) } });
      }, user);
      await game.page.goto(game.url);
      if (!user) await game.tap('duihaoButton');
      await game.tap('btnLogin');
      await game.see('btnOpenBox');
      const isOn = () => game.server.players.flatMap((one, index) => (game.server.sessionsOf(one).length ? index : []));
      await expect.poll(isOn).toHaveLength(1);
      return isOn()[0];
    };
    expect([await visit(null), await visit('ann'), await visit('bob'), await visit('ann')]).toEqual([0, 1, 2, 1]);
  },
);

test.runIf(browser)('a page says that its own script is missing, and nothing of what others bring', async () => {
  const chrome = await chromium.launch({ executablePath: browser, args: FLAGS });
  onTestFinished(() => chrome.close());
  const page = await chrome.newPage();
  const files: Record<string, string> = { '/': readFileSync('index.html', 'utf8') };
  await page.route('**/*', (route) => {
    const body = files[new URL(route.request().url()).pathname];
    const contentType = body === files['/'] ? 'text/html' : 'text/javascript';
    return route.fulfill(body === undefined ? { status: 404 } : { body, contentType });
  });
  const failure = page.locator('#failure');
  await page.goto('http://game.example.com/');
  expect(await failure.isVisible()).toBe(true);

  files['/src/game/main.ts'] = 'globalThis.isHere = true;';
  await failure.getByRole('button').click();
  await page.waitForFunction('globalThis.isHere');
  await page.evaluate(async () => {
    const script = Object.assign(document.createElement('script'), { type: 'module', src: '/sdk/part.js' });
    const end = new Promise((resolve) => (script.onerror = resolve));
    document.head.append(script);
    await end;
  });
  expect(await failure.isVisible()).toBe(false);
});
