import { expect, test } from 'vitest';
import { findBrowser } from './browser/findBrowser';
import { MiniGame } from './miniGame/MiniGame';

const browser = findBrowser();

test.runIf(browser)('on a mini-game host', async () => {
  const game = await MiniGame.open(browser!);
  await game.start();
  await new Promise((r) => setTimeout(r, 8000));
  await game.photograph('0');
  await game.see('btnLogin');
  await game.photograph('1');
});
void expect;
