import { expect, test, vi } from 'vitest';
import { type Game, play } from '../../../../tests/play';
import { UIText } from '../../../app/UIText';
import { EMFireworksOrderType, GDFireworksAct, GDFireworksOrder } from '../../../generated/records';
import { EMValueItemId } from '../../../items/enums';
import { FireworksEvents } from '../FireworksEvents';
import { FireworksTradeTab as Tab } from './FireworksTradeTab';
import { UIActFireworksTrade } from './UIActFireworksTrade';

const SECOND = 1000;

async function visit(tab: Tab, fireworks: [number, number] = [3600, 3600]) {
  const game = await play({ mainTasks: 99, fireworks, items: { fireworks: 20, fireCoin: 500 } });
  await game.until(() => game.app.actFireworksManager.activeIsOpen());
  await game.open(UIActFireworksTrade, { tab });
  await game.pass(50); // until it can be seen
  return game;
}

/** Fireworks, coins and bound coins of the player. */
const held = ({ app }: Game) =>
  [EMValueItemId.Fireworks, EMValueItemId.FireCoin, EMValueItemId.FireBindCoin].map((id) =>
    app.rootModel.getItemCount(id),
  );
const orders = (game: Game) =>
  game.rows('list').map((row) => ({ count: Number(row.text('labCnt')), price: Number(row.text('labPrice').slice(1)) }));

test('the player buys from the keeper, then cheaper from somebody else, and the list follows', async () => {
  const game = await visit(Tab.buy);
  const prices = orders(game).map(({ price }) => price);
  expect(prices).toEqual([...prices].sort((a, b) => a - b));
  await game.tap('购买');
  await game.tap('btnAdd');
  expect(game.text('costItem')).toBe('60');
  await game.tap('购买');
  await game.tap('btnClosed');
  expect(held(game)).toEqual([22, 440, 0]);

  const [{ count, price }] = orders(game);
  await game.rows('list')[0].tap();
  await game.tap('购买');
  await game.tap('购买');
  await game.tap('btnClosed');
  expect(held(game)).toEqual([23, 440 - price, 0]);
  expect(orders(game)[0]).toEqual({ count: count - 1, price });
});

test('buttons and orders have the market’s own sound', async () => {
  const game = await visit(Tab.buy);
  const sounds = vi.spyOn(game.app.soundManager, 'palySound');
  await game.tap('btnSale');
  await game.rows('list')[0].tap();
  expect(sounds.mock.calls).toEqual([['panel_open'], ['panel_open']]);
});

test('the market fills although the first answer was lost, and asks twice at once for one list', async () => {
  const game = await play({ mainTasks: 99, fireworks: [3600, 3600] });
  await game.until(() => game.app.actFireworksManager.activeIsOpen());
  game.server.trouble('FireworksMarketSellList', 'lost');
  await game.open(UIActFireworksTrade, { tab: Tab.buy });
  await game.pass(8000, 50);
  const all = orders(game);
  expect(all.length).toBeGreaterThan(0);
  for (let asked = 0; asked < 2; asked++) game.app.actFireworksManager.emit(FireworksEvents.refreshDelegateList);
  await game.pass(500);
  expect(orders(game)).toEqual(all);
});

test('who hears nothing about the order that he has chosen reads so, while the list comes anew', async () => {
  const game = await visit(Tab.buy);
  await game.rows('list')[0].tap();
  game.server.trouble('FireworksMarketEntrustInfo', 'damaged');
  game.server.trouble('FireworksMarketSellList', { late: 500 });
  await game.tap('购买');
  await game.pass(1000);
  expect([game.tips, game.panels.at(-1)]).toEqual([[UIText.lostAnswer], 'UIActFireworksTrade']);
  game.takeComplaints();
});

test('whoever leaves the game while he asks about an order leaves no fault behind', async () => {
  const game = await visit(Tab.buy);
  await game.rows('list')[0].tap();
  game.server.trouble('FireworksMarketEntrustInfo', { late: 500 });
  await game.tap('购买');
  await game.app.rootModel.backToLogin();
  await game.pass(1000);
  expect(game.takeComplaints()).toEqual([]);
});

test('who has bought all of an order can go on with the keeper', async () => {
  const game = await visit(Tab.buy);
  await game.rows('list')[0].tap();
  for (const target of ['购买', 'btnMax', '购买', 'btnClosed', '购买']) await game.tap(target);
  expect(game.panels.at(-1)).toBe('UIActFireworksTradeMassBuy');
});

test('a list that comes late leaves what he has chosen on another tab meanwhile', async () => {
  const game = await play({ mainTasks: 99, fireworks: [3600, 3600], items: { fireworks: 20 } });
  const { actFireworksManager: manager } = game.app;
  await game.until(() => manager.activeIsOpen());
  game.server.trouble('FireworksMarketSellList', { late: 3000 });
  await game.open(UIActFireworksTrade, { tab: Tab.buy });
  await game.tap('btnSale');
  await game.until(() => game.rows('list').length > 0);
  await game.rows('list')[0].tap();
  const chosen = manager.selectOrder.value;
  await game.pass(4000, 50);
  expect(manager.selectOrder.value).toBe(chosen);
});

test('who sells gets the coins that the dialog has promised', async () => {
  const game = await visit(Tab.sale);
  await game.tap('出售');
  expect(game.panels.at(-1)).toBe('UIActFireworksTrade');
  const [{ price }] = orders(game);
  await game.rows('list')[0].tap();
  await game.tap('出售');
  await game.tap('btnAdd');
  await game.tap('btnAdd');
  const promised = 3 * Math.floor(0.9 * price);
  expect(game.text('labAwardCnt')).toBe(String(promised));
  await game.tap('出售');
  await game.tap('btnClosed');
  expect(held(game)).toEqual([17, 500, promised]);
});

test('an own order earns coins, of which the market keeps its fee, and what is left comes back', async () => {
  const game = await visit(Tab.delegate);
  const { checkManager } = game.app;
  await game.rows('list')[0].tap('提交委托');
  await game.tap('烟花出售');
  expect(game.text('costItem')).toBe('540');
  await game.tap('立即提交');
  expect([held(game), checkManager.isRed('FireWorksEntrust')]).toEqual([[0, 500, 0], false]);
  await game.pass(5 * SECOND, 100);
  expect(checkManager.isRed('FireWorksEntrust')).toBe(true);
  await game.tap('领取');
  expect(['labTotalCnt', 'labFinishCnt', 'labFee'].map((label) => game.text(label))).toEqual(['20', '10', '30']);
  await game.tap('确定');
  expect([held(game), checkManager.isRed('FireWorksEntrust')]).toEqual([[10, 500, 270], false]);
});

test('nobody orders for more coins than he has, and who changes his mind gets all of them back', async () => {
  const game = await visit(Tab.delegate);
  await game.rows('list')[0].tap('提交委托');
  await game.tap('btnAdd', 1);
  await game.tap('立即提交');
  expect([game.tips, game.panels.at(-1)]).toEqual([['烟火币不足'], 'UIActFireworksEntrustSubmit']);
  await game.tap('btnSub', 1);
  await game.tap('立即提交');
  expect(held(game)).toEqual([20, 5, 0]);
  await game.tap('终止');
  await game.tap('确定');
  expect(held(game)).toEqual([20, 500, 0]);
});

test('an order whose answer got lost is there when the player is back, and isn’t posted again', async () => {
  const game = await visit(Tab.delegate);
  await game.rows('list')[0].tap('提交委托');
  game.server.trouble('FireworksMarketCommitEntrust', 'lost');
  await game.tap('立即提交');
  await game.until(() => game.panels.at(-1) === 'UIActFireworksTrade');
  expect([game.tips[0], held(game)]).toEqual(['提交成功', [20, 5, 0]]);
  game.takeComplaints();
});

test.each([
  ['who is slower than somebody else reads that the order is gone', ['手慢了，已被其他玩家抢先', '订单已消失']],
  ['who has bought, but got no answer, reads that the connection dropped', ['刚才断线了，请看看是否已经完成']],
])('%s', async (_what, tips) => {
  const game = await visit(Tab.buy);
  const { server } = game;
  await game.rows('list')[0].tap();
  const order = server.world.find(GDFireworksOrder, game.app.actFireworksManager.selectOrder.value)!;
  await game.tap('购买');
  const isFaster = tips.length > 1;
  if (isFaster) server.change(() => Object.assign(order, { soldCount: order.count, isFinish: true }));
  else server.trouble('FireworksMarketBuy', 'lost');
  await game.tap('购买');
  await game.until(() => game.app.rootModel.isInGame && game.panels.at(-1) === 'UIActFireworksTrade');
  await game.pass(100);
  expect([game.tips, held(game)]).toEqual([tips, isFaster ? [20, 500, 0] : [21, 500 - order.price, 0]]);
  expect(orders(game)[0].count).toBeGreaterThan(0);
  game.takeComplaints();
});

test('a second tap never ends the order that has moved up under the finger', async () => {
  const game = await visit(Tab.delegate);
  const { server } = game;
  const [player] = server.players;
  server.change(() => {
    for (const count of [2, 3, 4]) {
      const order = { orderType: EMFireworksOrderType.Sell, itemId: EMValueItemId.Fireworks, count, price: 20 };
      player.request(player.get(GDFireworksAct), 'FireworksMarketCommitEntrust', order);
    }
  });
  const counts = () => game.app.actFireworksManager.getMarketDelegateList().map(({ cnt }) => cnt);
  await game.until(() => counts().length === 3);
  server.trouble('FireworksMarketFinishEntrust', { late: 1000 });
  await game.tap('终止', 0);
  await game.pass(300);
  await game.tap('终止', 0);
  await game.until(() => game.panels.at(-1) === 'UIActFireworksEntrustResult');
  expect([counts(), player.get(GDFireworksAct).myOrders.size]).toEqual([[3, 4], 2]);
});

test('a trade dialog stays with its tab, and with the time in which fireworks are traded', async () => {
  const game = await visit(Tab.buy, [20, 60]);
  await game.rows('list')[0].tap();
  game.server.trouble('FireworksMarketEntrustInfo', { slow: 800 });
  await game.tap('购买');
  await game.tap('提交委托');
  await game.pass(1500);
  expect(game.panels.at(-1)).toBe('UIActFireworksTrade');

  await game.tap('购买烟花');
  await game.tap('购买');
  expect(game.panels.at(-1)).toBe('UIActFireworksTradeMassBuy');
  await game.pass(20 * SECOND, 100);
  await game.tap('购买');
  expect([game.tips, game.panels.at(-1)]).toEqual([['活动已结束'], 'UIActFireworksTrade']);
});

test('after the active phase nothing is traded any more, but what is on the market can be fetched', async () => {
  const game = await visit(Tab.delegate, [30, 60]);
  await game.rows('list')[0].tap('提交委托');
  await game.tap('立即提交');
  await game.tap('购买烟花');
  await game.pass(30 * SECOND, 100);
  await game.tap('购买');
  expect([game.tips, game.panels.at(-1)]).toEqual([['活动已结束'], 'UIActFireworksTrade']);
  await game.tap('btnClose');

  await game.open(UIActFireworksTrade, { tab: Tab.buy });
  await game.pass(50);
  expect([game.isVisible('购买烟花'), game.isVisible('提交委托')]).toEqual([false, true]);
  await game.tap('领取');
  await game.tap('确定');
  expect(held(game)).toEqual([53, 5, 0]);
});

test('what is still on the market when the festival ends comes back by itself', async () => {
  const game = await visit(Tab.delegate, [4, 4]);
  await game.rows('list')[0].tap('提交委托');
  await game.tap('立即提交');
  expect(held(game)).toEqual([20, 5, 0]);
  await game.pass(7 * SECOND, 100);
  await game.until(() => game.tips.length > 0);
  await game.pass(SECOND);
  expect([game.tips, game.panels.at(-1), held(game)]).toEqual([['烟花庆典活动已结束'], 'UIMain', [20, 500, 0]]);
  expect(game.app.actFireworksManager.getMarketDelegateList()).toEqual([]);
});
