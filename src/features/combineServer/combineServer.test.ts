import { expect, test, vi } from 'vitest';
import { type Game, play } from '../../../tests/play';
import { EMFunctionType } from '../../app/EMFunctionType';
import { GDActivitySignIn, GDPlayerBaseInfo } from '../../generated/records';
import { EMValueItemId as Value } from '../../items/enums';
import { platform as sdk } from '../../platform/Platform';
import { partsOf } from '../activities/calendar.server';
import { EMUIShopType } from '../shops/EMUIShopType';

const DAY = 86_400_000;
const held = (game: Game, itemId: number) => game.app.rootModel.getItemCount(itemId);

async function celebrate(start: PlayerStart = {}, tab?: string) {
  const game = await play({ activities: ['combineServer'], mainTasks: 99, ...start });
  await game.tap('btnActivityCombineServer');
  await game.until(() => game.panels.length === 3);
  if (tab) await game.tap(tab);
  return game;
}

test('one reward a day, however often the player presses, also when the answer is lost', async () => {
  const game = await celebrate({ items: { box: 0, boostTicket: 0 } });
  const { server } = game;
  expect(game.isVisible('btn1SignRed')).toBe(true);
  const button = game.find('btnGetReward');
  await Promise.all([game.tap(button), game.tap(button)]);
  await game.tap('btnClosed');
  expect([held(game, Value.Box), game.isVisible('btn1SignRed')]).toEqual([20, false]);
  await game.tap('btnGetRewardGray');
  expect(game.tips).toEqual(['明日再来领取新的奖励吧！']);

  server.clock.advance(DAY);
  await game.until(() => game.isVisible('btnGetReward'));
  server.trouble('SignIn', 'lost');
  await game.tap('btnGetReward');
  await game.until(() => game.isVisible('btnGetRewardGray'));
  game.takeComplaints();
  const [signIn] = partsOf(server.players[0], GDActivitySignIn).values();
  expect([held(game, Value.BoostTicket), signIn.rewardGot.size]).toEqual([5, 2]);
});

test('a task is claimed, and the next of its chain appears', async () => {
  const game = await celebrate({ items: { gold: 0 } }, '合服目标');
  const titles = () => game.rows('UIItemsEx').map((row) => row.text('labTitle'));
  expect(titles()).toEqual(['开启宝箱 5 次', '开启宝箱 100 次', '升级 2 次']);
  game.server.change(() => game.server.players[0].emit('openBox', 6));
  await game.until(() => game.isVisible('btn2TaskRed'));
  expect([titles()[0], game.rows('UIItemsEx')[0].text('labSlider')]).toEqual(['开启宝箱 5 次', '6/5']);
  await game.rows('UIItemsEx')[0].tap('btnGetReward');
  await game.tap('btnClosed');
  expect(held(game, Value.Gold)).toBe(1000);
  expect(titles()).toEqual(['开启宝箱 20 次', '开启宝箱 100 次', '升级 2 次']);
  expect(game.isVisible('btn2TaskRed')).toBe(false);
});

test('the market leads who is short of diamonds to them, sells until it is empty, and takes money for new goods', async () => {
  const game = await celebrate({ items: { diamond: 0 } }, '集市商店');
  const setDiamonds = (diamond: number) =>
    game.server.change(() => void Object.assign(game.server.players[0].get(GDPlayerBaseInfo), { diamond }));
  await game.until(() => game.rows('UIItemsEx').length === 6);
  const goods = game.rows('UIItemsEx').find((row) => Number(row.text('labNeed')) < 100)!;
  await goods.tap();
  await game.tap('btnBuy');
  await game.tap('btnConfirm');
  expect(game.panels.at(-1)).toBe('UIShop');
  expect(game.app.shopManager.uiShop).toMatchObject({ curType: EMUIShopType.MoneyShop });
  await game.tap('btnClosed');

  setDiamonds(1000);
  const limit = Number(goods.text('lablimit').split('/')[1]);
  for (let bought = 0; bought < limit; bought++) {
    await goods.tap();
    await game.tap('btnBuy');
    expect(game.panels.at(-1)).toBe('UIShowGetItems');
    await game.tap('btnClosed');
  }
  expect(goods.text('lablimit')).toBe(`限购：${limit}/${limit}`);
  await goods.tap();
  expect([goods.isVisible('objMaskShowQing'), game.panels.at(-1)]).toEqual([true, 'UIActivityCombineServerBlackMall']);

  setDiamonds(0);
  await game.tap('btnUpdate');
  expect([game.tips, goods.isVisible('objMaskShowQing')]).toEqual([['刷新成功'], false]);
  await game.tap('btnUpdate');
  game.expectError('ITEM_NOT_ENOUGH');
  // Tomorrow it is free again, also for who still stands there.
  game.server.clock.advance(86_400_000);
  await game.pass(11_000, 500);
  await game.tap('btnUpdate');
  expect(game.tips).toEqual(['刷新成功']);
});

test('new goods are free on a new day also for who was cut off when it began', async () => {
  const game = await celebrate({ items: { diamond: 0 } }, '集市商店');
  await game.until(() => game.rows('UIItemsEx').length === 6);
  await game.tap('btnUpdate');
  game.app.tesselManager.transport!.socket!.send = () => {};
  game.server.clock.advance(DAY);
  game.app.tesselManager.onHeartbeat(game.server.clock.now());
  await game.pass(2000);
  game.server.disconnect();
  await game.until(() => game.app.rootModel.isInGame);
  await game.pass(1000);
  game.takeComplaints();
  await game.tap('btnUpdate');
  expect(game.tips).toEqual(['刷新成功']);
});

test('a market whose goods the client knows nothing of yet costs nothing to look at', async () => {
  const game = await celebrate({ items: { diamond: 1000 } }, '集市商店');
  await game.until(() => game.rows('UIItemsEx').length === 6);
  game.app.dynamicConfigManager.getInfo().activityBlackMall.get('combineServerBlackMall')!.goods = new Map();
  for (const tab of ['特惠礼包', '集市商店', '特惠礼包', '集市商店']) await game.tap(tab);
  await game.pass(500);
  expect(held(game, Value.Diamond)).toBe(1000);
});

test('a free pack comes at once; a payment can be tried again', async () => {
  const game = await celebrate({ items: { box: 0, diamond: 0 } }, '特惠礼包');
  const [gift, pack] = game.rows('UIItemsEx');
  await gift.tap('btnBuy');
  await game.tap('btnClosed');
  expect([held(game, Value.Box), gift.isVisible('objBuySucc')]).toEqual([10, true]);
  const pay = vi.spyOn(sdk, 'pay').mockRejectedValueOnce(new Error('cancelled'));
  await pack.tap('btnBuy');
  expect(held(game, Value.Diamond)).toBe(0);
  await pack.tap('btnBuy');
  await game.until(() => game.panels.at(-1) === 'UIShowGetItems');
  expect([held(game, Value.Diamond), pay.mock.calls.length]).toEqual([120, 2]);
  pay.mockRestore();
});

test('at its end the pages go, and the button with them', async () => {
  const game = await celebrate({}, '集市商店');
  const { functionManager } = game.app;
  const celebration = game.server.world.at(game.app.playerActivityManager.getPlayerActivity()!.mergeServer)!;
  game.server.change(() => {
    celebration.closeAt = game.server.clock.now() + 2000;
  });
  expect(functionManager.IsOpen(EMFunctionType.ActivityCombineServer)).toBe(true);
  await game.pass(3000);
  expect([game.panels, game.isVisible('btnActivityCombineServer')]).toEqual([['UIMain'], false]);
});

test('the market sells what the player has read, and a double tap asks for new goods once', async () => {
  const game = await celebrate({ items: { diamond: 5000, gold: 500_000 } }, '集市商店');
  await game.until(() => game.rows('UIItemsEx').length === 6);
  await game.doubleTap('btnUpdate');
  await game.pass(500);
  expect(held(game, Value.Diamond)).toBe(5000);

  game.server.trouble('Refresh', { slow: 800 });
  await game.tap('btnUpdate');
  await game.rows('UIItemsEx')[0].tap();
  expect(game.panels.at(-1)).toBe('UIActivityBlackMallSecond');
  await game.pass(1500);
  // Its place has other goods by now.
  expect(game.panels.at(-1)).not.toBe('UIActivityBlackMallSecond');
});
