import { expect, test } from 'vitest';
import { findBrowser } from './browser/findBrowser';
import { MiniGame } from './miniGame/MiniGame';

const browser = findBrowser();

test.runIf(browser).each(['bytedance', 'qq', 'huawei'] as const)('the game starts on %s too', async (kind) => {
  const game = await MiniGame.open(browser!, kind);
  await game.start();
  await game.tap('duihaoButton');
  await game.tap('btnLogin');
  await game.see('btnOpenBox');
  await game.photograph(kind);
  // The others don't tell where their button is.
  if (kind === 'bytedance') expect(await game.underMenu()).toEqual([]);
});
