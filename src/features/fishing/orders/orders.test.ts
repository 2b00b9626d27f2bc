import { expect, test } from 'vitest';
import { make } from '../../../../server';
import { broughtByLetter } from '../../../../tests/letters';
import { play } from '../../../../tests/play';
import { EMFishType, GDFishBaseData, GDFishData, GDFishResult, GDPlayer } from '../../../generated/records';
import { EMValueItemId } from '../../../items/enums';
import { UIFishOrder } from './UIFishOrder';

test('an order is filled and paid, another one swapped and filled, and then all are new', async () => {
  // Two small fish; a fish of 20 centimetres, twice.
  const game = await play({ items: { refreshTicket: 1, fishOrderResetCoin: 1 }, fishing: { orders: [1, 7] } });
  const { fishManager, rootModel } = game.app;
  const [player] = game.server.players;
  const handIn = async (count: number) => {
    for (let i = 0; i < count; i++) {
      game.server.change(() => {
        const fishData = make(GDFishData, { id: 'fresh', templateId: 80_100_001, type: EMFishType.Small, length: 12 });
        player.get(GDFishBaseData).fishingResult = make(GDFishResult, { fishData });
      });
      await game.pass(100);
      await fishManager.reqFishSubmitOrder('');
    }
  };
  await game.open(UIFishOrder);
  await game.tap('btnRefreshAllBill');
  expect(game.tips).toEqual(['还有未完成的订单']);

  await handIn(2);
  await game.pass(100);
  const silver = fishManager.silverCoin;
  expect(game.rows('list')[0].text('orderCount')).toBe('2/2');
  await game.tap('领取');
  await game.until(() => game.panels.at(-1) === 'UIShowGetItems');
  expect(fishManager.silverCoin).toBe(silver + 60);
  await game.tap('btnClosed');

  game.server.random.script(0);
  await game.tap('swapCost');
  await game.tap('确定');
  await game.pass(500);
  expect(rootModel.getItemCount(EMValueItemId.RefreshTicket)).toBe(0);
  expect(fishManager.getOrder(2)!.taskId).toBe(2);
  await handIn(3);
  await game.tap('btnRefreshAllBill');
  expect(game.tips.at(-1)).toBe('还有未领取的奖励');
  await game.tap('领取');
  await game.until(() => game.panels.at(-1) === 'UIShowGetItems');
  await game.tap('btnClosed');
  await game.tap('btnRefreshAllBill');
  expect(game.rows('list')).toHaveLength(4);
  expect(rootModel.getItemCount(EMValueItemId.FishOrderResetCoin)).toBe(0);
});

test('what a finished order brings comes by letter when others take its place', async () => {
  const game = await play({ fishing: { orders: [1, 7] } });
  const { fishManager } = game.app;
  const [player] = game.server.players;
  game.server.change(() => {
    const [done] = player.get(GDPlayer).fishOrders.values();
    game.server.world.at(done)!.curCount = 2;
  });
  await game.pass(86_400_000, 600_000);
  expect(fishManager.getOrder(1)!.curCount).toBe(0);
  const { Pearl, Silver } = EMValueItemId;
  const award = [
    [Silver, 60],
    [Pearl, 5],
  ];
  expect(broughtByLetter(game, '渔场订单奖励')).toEqual([award]);
});

test('each day brings other orders, and none of them is swapped for one of yesterday', async () => {
  const game = await play({ items: { refreshTicket: 1 } });
  const { fishManager, rootModel } = game.app;
  await game.open(UIFishOrder);
  const { taskId } = fishManager.getOrder(1)!;
  await game.tap('swapCost');
  await game.pass(43_200_000, 600_000);
  await game.pass(1000);
  expect(fishManager.getOrder(1)!.taskId).not.toBe(taskId);
  expect([game.panels.at(-1), rootModel.getItemCount(EMValueItemId.RefreshTicket)]).toEqual(['UIFishOrder', 1]);
});

test('he is asked about the ticket, and about many stars, before he reads that he has no ticket', async () => {
  const game = await play({ fishing: { orders: [8] } });
  await game.open(UIFishOrder);
  await game.tap('swapCost');
  expect(game.text('labAmount')).toBe('刷新订单');
  await game.tap('确定');
  expect([game.panels.at(-1), game.tips]).toEqual(['UIConfirm', []]);
  await game.tap('btnConfirm');
  expect(game.tips).toEqual(['刷新券不足']);
});

test('a second press while the new order comes in pays no second ticket', async () => {
  const game = await play({ items: { refreshTicket: 5 }, fishing: { orders: [1, 2] } });
  await game.open(UIFishOrder);
  await game.tap('swapCost');
  await game.tap('labToggleDesc');
  await game.tap('确定');
  await game.pass(1000);
  game.server.trouble('FishOrderRefresh', { late: 1000 });
  await game.tap('swapCost');
  await game.pass(100);
  await game.tap('swapCost');
  await game.pass(2000);
  expect(game.app.rootModel.getItemCount(EMValueItemId.RefreshTicket)).toBe(3);
});
