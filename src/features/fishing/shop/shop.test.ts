import { expect, test } from 'vitest';
import { play } from '../../../../tests/play';
import { EMUIFishShopType } from './EMUIFishShopType';
import { UIFishShop } from './UIFishShop';
import { UIFishShopSecond } from './UIFishShopSecond';

test('the gift of the day is taken once, and whoever is short of silver reads so', async () => {
  const game = await play({ items: { silver: 0 } });
  const { fishManager } = game.app;
  expect(fishManager.fishShopRed()).toBe(true);
  await game.open(UIFishShop, EMUIFishShopType.silverCoin);
  await game.rows('goods')[0].tap();
  await game.until(() => game.isOpen(UIFishShopSecond));
  await game.tap('btnFree');
  await game.until(() => game.panels.at(-1) === 'UIShowGetItems');
  await game.tap('btnClosed');
  expect(fishManager.fishShopRed()).toBe(false);
  await game.tap('btnFree');
  expect(game.tips).toEqual(['已达到购买上限']);
  await game.tap('btnClosed');

  await game.rows('goods')[1].tap();
  await game.until(() => game.isOpen(UIFishShopSecond));
  await game.tap('btnBuy');
  expect(game.tips.at(-1)).toMatch('银币');
});

test('there are new goods for silver each day, and for a ticket at once, but one gift a day', async () => {
  const game = await play({ items: { refreshTicket: 1 } });
  const { fishManager, rootModel, tesselManager } = game.app;
  const shop = tesselManager.getEntity(rootModel.player!.fishSilverShop)!;
  await shop.requestBuy(fishManager.getShopList()[0].goodsId, 1);
  const first = shop.lastRefreshAt;
  await game.open(UIFishShop, EMUIFishShopType.silverCoin);
  await game.tap('refreshShopBtn');
  await game.tap('确定');
  await game.pass(200);
  expect(shop.lastRefreshAt).toBeGreaterThan(first);
  expect(fishManager.fishShopRed()).toBe(false);
  await game.tap('btnClosed');

  await game.pass(86_400_000, 600_000);
  await game.open(UIFishShop);
  await game.pass(200);
  expect(fishManager.fishShopRed()).toBe(true);
});
