import { expect, test } from 'vitest';
import { play } from '../../../../tests/play';
import { EMShopType } from '../../shops/EMShopType';
import { UIActivityFishFund } from './UIActivityFishFund';
import { UIActivityFishTask } from './UIActivityFishTask';

test('catches raise the level and bring rewards, until the banquet ends', async () => {
  const game = await play({ activities: ['banquet'] });
  const { activityFishManager, fishManager } = game.app;
  game.server.change(() => game.server.players[0].emit('catchFish', 3));
  await game.pass(100);
  await game.open(UIActivityFishTask);
  expect(game.text('labLv')).toBe('渔获等级：1');
  const silver = fishManager.silverCoin;
  await game.tap('领取');
  await game.until(() => game.panels.at(-1) === 'UIShowGetItems');
  expect(fishManager.silverCoin).toBe(silver + 100);
  await game.tap('btnClosed');
  expect(activityFishManager.showFundRed()).toBe(true);
  await game.tap('等级奖励');
  await game.until(() => game.isOpen(UIActivityFishFund));
  expect(game.rows('UIItemsEx').length).toBeGreaterThan(2);

  await game.pass(14 * 86_400_000, 3_600_000);
  expect(game.panels).toEqual(['UIMain']);
  expect(activityFishManager.activeIsOpen()).toBe(false);
});

test('one reward is claimed at a time', async () => {
  const game = await play({ activities: ['banquet'] });
  game.server.change(() => game.server.players[0].emit('catchFish', 30));
  await game.pass(100);
  await game.open(UIActivityFishTask);
  game.server.trouble('GetAwards', { late: 1000 });
  for (const row of game.rows('UIItemsEx').slice(0, 2)) await row.tap('领取');
  await game.pass(1500);
  const tasks = game.app.activityFishManager.getTaskInfo()!.tasks.values();
  expect([...tasks].filter(({ rewardGot }) => rewardGot)).toHaveLength(1);
});

test('the free pack of the day comes once', async () => {
  const game = await play();
  await game.app.functionManager.openEntry('UIFishPackageDaily', EMShopType.FishPackageDaily);
  expect(game.app.packageManager.showFishPackagDailyRed()).toBe(true);
  await game.rows('UIItemsEx')[0].tap('objCanBuy');
  await game.until(() => game.panels.at(-1) === 'UIShowGetItems');
  expect(game.app.packageManager.showFishPackagDailyRed()).toBe(false);
});
