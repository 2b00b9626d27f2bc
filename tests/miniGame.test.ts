import { expect, test } from 'vitest';
import type { SafeArea } from '../src/engine';
import { GDPlayerBaseInfo, GDPlayerItems } from '../src/generated/records';
import { BrowserGame } from './browser/BrowserGame';
import { findBrowser } from './browser/findBrowser';
import { likeness } from './miniGame/likeness';
import { MiniGame } from './miniGame/MiniGame';

/** Luck that draws the same piece from every box. */
const SAME = Array(1000).fill(0.7);
/** How much of two photographs is the same, from 0 to 1: what moves is elsewhere in the next moment. */
const ALIKE = 0.97;
const VERSION_KEY = '__VEL_DORN_VERSION_REC_';

const browser = findBrowser();

test.runIf(browser)(
  'on a mini-game host a new player opens boxes, types a code and comes back after a lost connection',
  async () => {
    const game = await MiniGame.open(browser!);
    game.server.random.script(...SAME);
    game.breakDownloads('/package/scripts');
    await game.start();
    await game.expectError(/download failed/);
    game.breakDownloads('');
    await game.tap('btnRetry');

    await game.tap('duihaoButton');
    await game.see('obj_duihao');
    // The same moments in a browser, while the mini game goes on.
    const page = photographPage(await game.page.evaluate(() => phone.look('safeArea')));
    page.catch(() => {});
    const photographs = [await game.photograph('1 login')];
    expect(await game.underMenu()).toEqual([]);
    await game.tap('btnLogin');
    await game.tap('btnOpenBox');
    await game.see('btnWear');
    photographs.push(await game.photograph('2 first piece'));
    await game.tap('btnWear');
    await game.tap('领取');
    await game.tap('btnClosed');
    expect(await game.underMenu()).toEqual([]);

    // The panel for gift codes comes from the content network.
    game.breakDownloads('/bundles/packages');
    await game.tap('btnMenuBig');
    await game.tap('btn_convertibility');
    await game.expectError(/UIConvertibility .*not exist/);
    await game.expectError(/load packages|getPrefab error/);
    game.breakDownloads('');
    await game.tap('btn_convertibility');
    await game.tap('editBoxConvertibility');
    await game.type('WELCOME');
    await game.see('WELCOME');
    await game.photograph('3 gift code');
    await game.tap('btnConvert');
    await game.see('UIShowGetItems');
    await game.tap('btnClosed');

    const [player] = game.server.players;
    game.server.maintenance = true;
    game.server.disconnect();
    await game.see('网络连接异常, 请检查网络.');
    await game.photograph('4 connection lost');
    game.server.maintenance = false;
    await game.tap('确定');
    // What covers the screen meanwhile takes touches too.
    await expect.poll(() => game.server.sessionsOf(player)).toHaveLength(1);
    await game.tap('btnClosed');
    await game.tap('btnOpenBox');
    await game.tap('btnWear');
    await expect.poll(() => player.get(GDPlayerItems).tempEquipId).toBe('');
    expect(player.get(GDPlayerBaseInfo).totalOpenBox).toBe(2);
    expect(await game.page.evaluate(() => phone.sounds)).toContainEqual(expect.stringMatching(/\.mp3$/));

    // The phone is short of memory: what isn't seen goes, and comes again.
    await game.page.evaluate(() => phone.fire('memorywarning'));
    await game.tap('btnMenuBig');
    await game.tap('btn_convertibility');
    await game.see('btnConvert');
    await game.photograph('5 the panel again');

    // What was downloaded stays, until there is a new version.
    const kept = () => game.page.evaluate(() => Object.keys(phone.memory.files).length);
    expect(await kept()).toBeGreaterThan(2);
    await game.start();
    await game.see('btnLogin');
    expect(await kept()).toBeGreaterThan(2);
    await game.page.evaluate((key) => {
      const { files, storage } = phone.memory;
      const [name] = Object.keys(files);
      files[`${name}.old`] = files[name];
      storage[key] = '=0.0.1';
    }, VERSION_KEY);
    await game.start();
    await game.see('btnLogin');
    // Some may have been downloaded again already.
    const names = await game.page.evaluate(() => Object.keys(phone.memory.files));
    expect(names.filter((name) => name.endsWith('.old'))).toEqual([]);

    for (const [index, expected] of (await page).entries()) {
      expect(await likeness(expected, photographs[index])).toBeGreaterThan(ALIKE);
    }
  },
);

/** The login panel and the first piece on a page, whose screen is covered like the phone's. */
async function photographPage(area: SafeArea) {
  const game = await BrowserGame.open(browser!);
  game.server.random.script(...SAME);
  const photograph = async (index: number) => {
    await game.page.evaluate(() => sight.painted());
    return game.photograph(`for the mini game ${index}`);
  };
  await game.page.goto(game.url);
  await game.tap('duihaoButton');
  await game.page.evaluate((area) => sight.coverLike(area), area);
  await game.see('obj_duihao');
  const login = await photograph(1);
  await game.tap('btnLogin');
  await game.tap('btnOpenBox');
  await game.see('btnWear');
  return [login, await photograph(2)];
}
