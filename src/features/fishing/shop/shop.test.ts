import { expect, test } from 'vitest';
import { play } from '../../../../tests/play';
import { GDFishSilverShop, GDPlayer } from '../../../generated/records';
import { EMValueItemId } from '../../../items/enums';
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
  await game.tap('已售罄');
  expect(game.tips).toEqual(['已达到购买上限']);
  await game.tap('btnClosed');

  await game.rows('goods')[1].tap();
  await game.until(() => game.isOpen(UIFishShopSecond));
  await game.tap('btnBuy');
  expect(game.tips.at(-1)).toMatch('银币');
});

test('goods for 0 silver look free, and are', async () => {
  const game = await play({ items: { silver: 0 } });
  game.server.change(() => {
    const { silverShopGoods } = game.server.players[0].get(GDFishSilverShop);
    [...silverShopGoods.values()][2].price = new Map([[EMValueItemId.Silver, 0]]);
  });
  await game.pass(100);
  await game.open(UIFishShop, EMUIFishShopType.silverCoin);
  expect(game.rows('goods').map((row) => row.isVisible('spAd'))).toEqual([true, false, true, false, false, false]);
  await game.rows('goods')[2].tap();
  await game.until(() => game.isOpen(UIFishShopSecond));
  await game.tap('btnFree');
  await game.until(() => game.panels.at(-1) === 'UIShowGetItems');
});

test('goods for silver that come late are there without another look', async () => {
  const game = await play();
  const me = game.server.players[0].get(GDPlayer);
  const { fishSilverShop } = me;
  game.server.change(() => Object.assign(me, { fishSilverShop: '' }));
  await game.pass(100);
  await game.open(UIFishShop, EMUIFishShopType.silverCoin);
  game.server.change(() => Object.assign(me, { fishSilverShop }));
  await game.pass(100);
  expect(game.rows('goods')).toHaveLength(6);
});

test('there are new goods for silver each day, and for a ticket at once, but one gift a day', async () => {
  const game = await play({ mainTasks: 99, items: { refreshTicket: 3 } });
  const { fishManager, rootModel } = game.app;
  const shop = fishManager.silverShop!;
  await shop.requestBuy(fishManager.getShopList()[0].goodsId, 1);
  const first = shop.lastRefreshAt;
  await game.open(UIFishShop, EMUIFishShopType.silverCoin);
  await game.tap('refreshShopBtn');
  await game.tap('selectBtn');
  await game.tap('确定');
  await game.pass(200);
  expect(shop.lastRefreshAt).toBeGreaterThan(first);
  expect(fishManager.fishShopRed()).toBe(false);

  // Nobody asks any more: two presses while the server thinks are one.
  game.server.trouble('ManualRefresh', { late: 2000 });
  await game.tap('refreshShopBtn');
  await game.tap('refreshShopBtn');
  await game.pass(3000);
  expect(rootModel.getItemCount(EMValueItemId.RefreshTicket)).toBe(1);

  await game.tap('btnClosed');
  await game.pass(43_200_000, 600_000);
  await game.pass(1000);
  expect(game.app.redPointManager.FishShop).toBe(true);
});

test('new goods that are refused at midnight come a little later, and the player reads of no refusal', async () => {
  const game = await play({ mainTasks: 99 });
  game.server.trouble('AutoRefresh', { refused: 'SERVER_ERROR' });
  await game.pass(43_200_000, 600_000);
  await game.pass(3000);
  expect(game.app.fishManager.isSilverShopOld).toBe(true);
  await game.pass(600_000, 60_000);
  expect([game.app.fishManager.isSilverShopOld, game.tips]).toEqual([false, []]);
});
