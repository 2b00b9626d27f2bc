import { expect, test } from 'vitest';
import { type Game, play } from '../../../../tests/play';
import { GDFireworksShop } from '../../../generated/records';
import { EMValueItemId as Value } from '../../../items/enums';
import { EMShopType } from '../../shops/EMShopType';
import { UIActFireworksGift } from './UIActFireworksGift';
import { UIActFireworksShop } from './UIActFireworksShop';

/** The item that prices name in place of a video. */
const VIDEO = 50_100_000;

const held = (game: Game, ...items: number[]) => items.map((itemId) => game.app.rootModel.getItemCount(itemId));

async function celebrate(items: PlayerStart['items'], seconds: [number, number] = [600, 600]) {
  const game = await play({ mainTasks: 99, fireworks: seconds, items: { fireCoin: 0, fireBindCoin: 0, ...items } });
  await game.until(() => game.app.actFireworksManager.activeIsOpen());
  await game.open(UIActFireworksShop);
  return game;
}

const goods = (game: Game, itemId: number) => {
  const index = game.app.actFireworksManager.getShopGoods().findIndex(({ conf }) => conf.showAwardType === itemId);
  return game.rows('list')[index];
};

test('who has too few coins buys a bag of them, and then the goods', async () => {
  const game = await celebrate({ tubeB: 0 });
  await goods(game, Value.TubeB).tap();
  await game.tap('btnAdd');
  await game.tap('btnBuy');
  expect(game.panels.at(-1)).toBe('UIActFireworksPurchase');
  await game.tap('确定');
  await game.tap('btnConfirm');
  await game.until(() => game.panels.at(-1) === 'UIActFireworksGift');
  await game.rows('UIItemsEx')[1].tap('btnBuy');
  await game.until(() => game.panels.at(-1) === 'UIShowGetItems');
  await game.tap('btnClosed');
  expect(held(game, Value.FireCoin)).toEqual([60]);
  await game.tap('btnClosed');

  await goods(game, Value.TubeB).tap();
  await game.tap('btnAdd');
  await game.tap('btnBuy');
  await game.tap('确定');
  expect(game.panels.at(-1)).toBe('UIShowGetItems');
  expect(held(game, Value.FireCoin, Value.TubeB)).toEqual([44, 2]);
});

test('bound coins go first; what is free comes at once, and only once', async () => {
  const game = await celebrate({ fireBindCoin: 5, fireCoin: 20, tubeB: 0, boostTicket: 0 });
  await goods(game, Value.BoostTicket).tap();
  await game.tap('btnClosed');
  await goods(game, Value.BoostTicket).tap();
  expect([game.panels.at(-1), ...held(game, Value.BoostTicket)]).toEqual(['UIActFireworksShop', 1]);
  await goods(game, Value.TubeB).tap();
  await game.tap('btnBuy');
  await game.tap('确定');
  await game.tap('btnClosed');
  expect(held(game, Value.FireBindCoin, Value.FireCoin, Value.TubeB)).toEqual([0, 17, 1]);
});

test('the stall stays open when the answer about something free gets lost', async () => {
  const game = await celebrate({ boostTicket: 0 });
  game.server.trouble('FireworksShopBuy', 'lost');
  await goods(game, Value.BoostTicket).tap();
  await game.until(() => held(game, Value.BoostTicket)[0] === 1);
  game.takeComplaints();
  expect(game.panels.at(-1)).toBe('UIActFireworksShop');
});

test('goods without a limit name none', async () => {
  const game = await celebrate({});
  const { dynamicConfigManager, guiManager } = game.app;
  for (const shop of [EMShopType.FireworksCoinShop, EMShopType.FireworksGift]) {
    for (const row of dynamicConfigManager.getShopConfig(shop).goods.values()) Object.assign(row, { limit: 0 });
  }
  guiManager.closePanels('UIActFireworksShop');
  await game.open(UIActFireworksShop);
  expect(new Set(game.texts('labXianGou'))).toEqual(new Set(['']));
  await game.open(UIActFireworksGift);
  expect(new Set(game.texts('lablimit'))).toEqual(new Set(['']));
});

test('the stall closes with the festival, and all that was opened from it', async () => {
  const game = await celebrate({ fireCoin: 20 }, [20, 20]);
  await goods(game, Value.TubeB).tap();
  await game.tap('btnBuy');
  await game.pass(38_000, 100);
  await game.until(() => game.panels.join() === 'UIMain');
  expect(game.tips).toEqual(['烟花庆典活动已结束']);
});

test('where no videos play, goods that cost one are sold for diamonds, one at a time', async () => {
  const game = await celebrate({ diamond: 50 });
  game.server.change(() => {
    const { fireworksShopGoods } = game.server.players[0].get(GDFireworksShop);
    for (const info of fireworksShopGoods.values()) info.price = new Map([[VIDEO, 1]]);
  });
  await goods(game, Value.TubeB).tap();
  await game.tap('btnAdd').catch(() => {});
  expect(game.texts('labNeed')).toEqual(['20', '20']);
  game.server.trouble('AdShopBuy', { refused: 'SOLD_OUT' });
  await game.tap('btnBuy');
  game.expectError('SOLD_OUT');
});
