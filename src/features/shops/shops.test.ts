import { expect, test, vi } from 'vitest';
import { make } from '../../../server/rules';
import { type Game, play } from '../../../tests/play';
import { UIText } from '../../app/UIText';
import {
  EMPurchaseOrderStatus,
  GDPlayer,
  GDPlayerBaseInfo,
  GDShopData,
  RespGetPurchaseOrderReward,
} from '../../generated/records';
import { EMValueItemId as Value } from '../../items/enums';
import { platform as sdk } from '../../platform/Platform';
import { EMUIShopType } from './EMUIShopType';
import { confirmPayment, Payments } from './shops.server';
import { UIShop } from './UIShop';

const held = (game: Game, itemId: number) => game.app.rootModel.getItemCount(itemId);

async function openMarket(start: PlayerStart = {}, tab = EMUIShopType.GemShop) {
  const game = await play({ mainTasks: 99, ...start });
  await game.open(UIShop, tab);
  return game;
}

/** The server hears that the player's first order is paid. */
function payOrder({ server }: Game) {
  const [player] = server.players;
  const [address] = player.get(GDPlayer).purchaseOrders.values();
  const order = server.world.at(address)!;
  server.change(() => confirmPayment(player, order));
  return order;
}

test('free goods come at once; others ask first, and close when they are sold out', async () => {
  const game = await openMarket({ items: { diamond: 190, boostTicket: 0, ticket: 0 } });
  const [gift, , priced] = game.rows('UIItemsEx_JiaSuJuan');
  await gift.tap();
  expect(game.panels.at(-1)).toBe('UIShowGetItems');
  await game.tap('btnClosed');
  expect([held(game, Value.BoostTicket), gift.isVisible('soldOut')]).toEqual([1, true]);
  await gift.tap();
  expect(game.panels.at(-1)).toBe('UIShop');

  await priced.tap();
  await game.tap('btnBuy');
  await game.tap('btnClosed');
  expect([held(game, Value.BoostTicket), held(game, Value.Diamond)]).toEqual([6, 140]);
  await game.tap('btnClosed');

  const tickets = game.rows('UIItemsEx_TiaoZhanJuan')[1];
  await tickets.tap();
  await game.tap('btnBuy');
  await game.tap('btnClosed');
  expect(game.panels.at(-1)).toBe('UIShopSecond');

  // The second one empties the shelf.
  game.server.change(() => {
    game.server.players[0].get(GDPlayerBaseInfo).diamond = 90;
  });
  await game.tap('btnBuy');
  expect(game.panels).toEqual(['UIMain', 'UIShop', 'UIShowGetItems']);
});

test('the market stays open when the answer about something free gets lost', async () => {
  const game = await openMarket();
  game.server.trouble('ShopBuy', 'lost');
  const [gift] = game.rows('UIItemsEx_JiaSuJuan');
  await gift.tap();
  await game.until(() => gift.isVisible('soldOut'));
  game.takeComplaints();
  expect(game.panels.at(-1)).toBe('UIShop');
});

test('goods at a price of 0 look free, and come at once', async () => {
  const game = await openMarket();
  const priced = game.rows('UIItemsEx_JiaSuJuan')[2];
  const [goods] = game.app.shopManager
    .getShoopGoods(EMUIShopType.GemShop)
    .filter(({ info }) => info.price.has(Value.Diamond));
  game.server.change(() => {
    game.server.players[0].get(GDShopData).shops.get(EMUIShopType.GemShop)!.goods.get(goods.goodsId)!.price = new Map([
      [Value.Diamond, 0],
    ]);
  });
  await game.pass(100);
  expect([priced.isVisible('spAd'), priced.isVisible('UICostIdNum')]).toEqual([true, false]);
  await priced.tap();
  expect(game.panels.at(-1)).toBe('UIShowGetItems');
});

test('who holds all the arena tickets that he can is sold no single one, but packs of them', async () => {
  const game = await openMarket({ items: { diamond: 1000, ticket: 30 } });
  const [single, pack] = game.rows('UIItemsEx_TiaoZhanJuan');
  await single.tap();
  await game.tap('btnBuy');
  expect([held(game, Value.Diamond), ...game.tips]).toEqual([1000, '当前挑战券已达上限']);
  await game.tap('btnClosed');
  await pack.tap();
  await game.tap('btnBuy');
  expect(held(game, Value.Ticket)).toBeGreaterThan(30);
});

test('where no videos play, what costs one is sold for diamonds', async () => {
  const game = await openMarket({ items: { diamond: 50, boostTicket: 0 } });
  const goods = game.rows('UIItemsEx_JiaSuJuan')[1];
  expect([goods.isVisible('spAd'), goods.isVisible('UICostIdNum')]).toEqual([false, true]);
  await goods.tap();
  await game.tap('btnBuy');
  expect([held(game, Value.BoostTicket), held(game, Value.Diamond)]).toEqual([2, 30]);
});

test('a tab has a dot for a gift, also when the videos of the day are watched', async () => {
  const game = await openMarket();
  const goods = game.server.players[0].get(GDShopData).shops.get(EMUIShopType.GemShop)!.goods;
  const [gift, video] = game.app.shopManager.getShoopGoods(EMUIShopType.GemShop);
  const hasDots = [];
  for (const { goodsId, conf } of [video, gift]) {
    game.server.change(() => {
      goods.get(goodsId)!.buyTimes = conf.limit;
    });
    await game.pass(100);
    hasDots.push(game.isVisible('objRedGemShop'));
  }
  expect(hasDots).toEqual([true, false]);
});

test('who is short of diamonds is led to where they are sold', async () => {
  const game = await openMarket({ items: { diamond: 3 } });
  await game.rows('UIItemsEx_JiaSuJuan')[2].tap();
  await game.tap('btnBuy');
  await game.tap('btnConfirm');
  expect(game.panels).toEqual(['UIMain', 'UIShop']);
  expect(game.panel(UIShop).curType).toBe(EMUIShopType.MoneyShop);
  expect(game.rows('UIItemsEx')[0].text('labNeed')).toBe('6元');
});

test('money is paid once, however often the player presses, and the goods are brought by the main screen', async () => {
  const game = await openMarket({ items: { diamond: 0 } }, EMUIShopType.MoneyShop);
  const pay = vi.spyOn(sdk, 'pay');
  game.server.get(Payments).arePaid = false;
  game.server.trouble('CreatePurchaseOrder', { late: 1000 });
  await game.rows('UIItemsEx')[0].tap();
  await game.pass(300);
  expect(game.rows('UIItemsEx')[0].isVisible('waiting')).toBe(true);
  await game.pass(1000);
  await game.tap('btnClosed');
  await game.open(UIShop, EMUIShopType.MoneyShop);
  await game.rows('UIItemsEx')[0].tap();
  expect(pay).toHaveBeenCalledOnce();

  const order = payOrder(game);
  await game.until(() => game.panels.at(-1) === 'UIShowGetItems');
  expect([held(game, Value.Diamond), order.status]).toEqual([60, EMPurchaseOrderStatus.Finish]);

  // Now it is another purchase.
  await game.tap('btnClosed');
  pay.mockRejectedValueOnce(new Error('cancelled'));
  await game.rows('UIItemsEx')[0].tap();
  await game.pass(3000);
  expect([pay.mock.calls.length, held(game, Value.Diamond)]).toEqual([2, 60]);
  pay.mockRestore();
});

test('what the server knows to be paid can be bought again, though the host never told', async () => {
  const game = await openMarket({ items: { diamond: 0 } }, EMUIShopType.MoneyShop);
  const pay = vi.spyOn(sdk, 'pay').mockReturnValue(new Promise(() => {}));
  for (const diamonds of [60, 120]) {
    await game.rows('UIItemsEx')[0].tap();
    await game.until(() => game.panels.at(-1) === 'UIShowGetItems');
    await game.tap('btnClosed');
    expect(held(game, Value.Diamond)).toBe(diamonds);
  }
  pay.mockRestore();
});

test('goods whose payment the player left without a word can be bought later', async () => {
  const game = await openMarket({}, EMUIShopType.MoneyShop);
  game.server.get(Payments).arePaid = false;
  const pay = vi.spyOn(sdk, 'pay').mockReturnValue(new Promise(() => {}));
  await game.rows('UIItemsEx')[0].tap();
  await game.pass(61_000, 500);
  await game.rows('UIItemsEx')[0].tap();
  expect(pay).toHaveBeenCalledTimes(2);
  pay.mockRestore();
});

test('a refused claim is told once, and tried again after longer and longer pauses; what is paid meanwhile comes', async () => {
  const game = await openMarket({ items: { diamond: 0 } }, EMUIShopType.MoneyShop);
  const { purchaseManager } = game.app;
  const told = vi.spyOn(game.app.guiManager, 'showTips');
  const [first, second] = game.rows('UIItemsEx');
  const tries: number[] = [];
  await first.tap();
  await game.until(() => !!purchaseManager.lastReadyOrder);
  const stuck = purchaseManager.lastReadyOrder!;
  vi.spyOn(stuck, 'requestGetReward').mockImplementation(async () => {
    tries.push(game.app.timerManager.timestamps.frame);
    throw new Error('NOT_READY');
  });
  await game.pass(300_000, 50);
  const pauses = tries.slice(1).map((time, index) => Math.round((time - tries[index]) / 1000));
  expect(pauses).toEqual([1, 2, 4, 8, 16, 32, 60, 60, 60]);
  expect(told).toHaveBeenCalledOnce();

  await second.tap();
  await game.pass(3000);
  expect(held(game, Value.Diamond)).toBe(300);
  game.expectError('NOT_READY');
});

test('an order whose claims get lost, one after the other, lets the next one through', async () => {
  const game = await openMarket({ items: { diamond: 0 } }, EMUIShopType.MoneyShop);
  const { purchaseManager } = game.app;
  const [first, second] = game.rows('UIItemsEx');
  await first.tap();
  await game.until(() => !!purchaseManager.lastReadyOrder);
  vi.spyOn(purchaseManager.lastReadyOrder!, 'requestGetReward').mockRejectedValue(new Error('NETWORK_ERROR'));
  await game.pass(2000);
  await second.tap();
  await game.pass(3000);
  expect(held(game, Value.Diamond)).toBe(300);
  game.expectError('NETWORK_ERROR');
});

test('who has paid gets it, also when a second claim is needed and its answer is lost', async () => {
  const game = await openMarket({ items: { diamond: 0 } }, EMUIShopType.MoneyShop);
  game.server.trouble('GetReward', { refused: 'NOT_READY' });
  await game.rows('UIItemsEx')[0].tap();
  await game.until(() => game.tips.includes('条件尚未达成'));
  game.server.trouble('GetReward', 'lost');
  await game.until(() => held(game, Value.Diamond) > 0);
  await game.pass(500);
  game.expectError(/NOT_READY|NETWORK_ERROR/);
});

test('who can’t pay because the order got lost reads that the connection dropped', async () => {
  const game = await openMarket({}, EMUIShopType.MoneyShop);
  game.server.get(Payments).arePaid = false;
  const pay = vi.spyOn(sdk, 'pay');
  game.server.trouble('CreatePurchaseOrder', 'lost');
  await game.rows('UIItemsEx')[0].tap();
  await game.until(() => game.tips.includes(UIText.lostAnswer));
  expect(pay).not.toHaveBeenCalled();
  pay.mockRestore();
  game.expectError('NETWORK_ERROR');
});

test('an order is claimed once, also while the server still has to say that it is done', async () => {
  const { app } = await openMarket();
  const [diamonds] = app.shopManager.getShoopGoods(EMUIShopType.MoneyShop);
  const { orderId } = await app.rootModel.player!.requestCreatePurchaseOrder(diamonds.goodsId, '', false);
  const order = app.tesselManager.getEntity(app.rootModel.player!.purchaseOrders.get(orderId))!;
  vi.spyOn(order, 'requestGetReward').mockResolvedValueOnce(make(RespGetPurchaseOrderReward));
  order.status = EMPurchaseOrderStatus.Ready;
  expect(app.purchaseManager.lastReadyOrder).toBe(order);
  await app.purchaseManager.getOrderReward(order);
  expect(app.purchaseManager.lastReadyOrder).toBeNull();
});

test('what is paid while the connection is lost waits until the player is back', async () => {
  const game = await openMarket({ items: { diamond: 0 } }, EMUIShopType.MoneyShop);
  game.server.get(Payments).arePaid = false;
  await game.rows('UIItemsEx')[0].tap();
  payOrder(game);
  await game.pass(20);
  game.server.trouble('ListServers', { late: 3000 });
  game.server.disconnect();
  await game.pass(2500);
  expect([game.tips, held(game, Value.Diamond)]).toEqual([[], 0]);
  await game.until(() => game.panels.at(-1) === 'UIShowGetItems');
  expect(held(game, Value.Diamond)).toBe(60);
});

test('an order whose claim is refused lets the others through', async () => {
  const game = await openMarket({ items: { diamond: 0 } });
  const { purchaseManager, shopManager } = game.app;
  const [small, big] = shopManager.getShoopGoods(EMUIShopType.MoneyShop);
  game.server.trouble('GetReward', { refused: 'SERVER_ERROR' });
  await Promise.all([small, big].map(({ info }) => Promise.race([purchaseManager.purchase(info), game.pass(1500)])));
  await game.pass(8000);
  game.expectError('SERVER_ERROR');
  expect(held(game, Value.Diamond)).toBe(360);
});

test('what was bought counts for its day, week or month', async () => {
  const game = await openMarket();
  const { shopManager } = game.app;
  const gift = () => shopManager.getShoopGoods(EMUIShopType.GemShop)[0];
  await game.rows('UIItemsEx_JiaSuJuan')[0].tap();
  expect(shopManager.isSellOut(gift())).toBe(true);
  expect(game.isVisible('objPanel1GemShopCDParent')).toBe(true);
  game.server.clock.advance(86_400_000);
  await game.pass(500);
  expect(shopManager.isSellOut(gift())).toBe(false);
});

test('gold is sold by what the player’s level earns: no shop gives more of it than the largest pack for diamonds', async () => {
  const { PackageConfigList, ShopGoodsConfigList } = (await play()).app.staticConfig;
  const packages = new Set(PackageConfigList.map(({ shopGoodsId }) => shopGoodsId));
  const gold = ShopGoodsConfigList.filter(({ id, showAwardType }) => showAwardType === Value.Gold && !packages.has(id));
  const packs = gold.filter(({ shop }) => shop === EMUIShopType.DiamondsShop);
  const most = Math.max(...packs.map(({ showAwardCount }) => showAwardCount));
  expect(gold.filter(({ showAwardCount }) => showAwardCount > most)).toEqual([]);
});
