import { expect, test, vi } from 'vitest';
import { type Game, play } from '../../../tests/play';
import { UIText } from '../../app/UIText';
import {
  GDNewServerActivity,
  GDNewServerBlackMallActivityInfo,
  GDNewServerSignInActivityInfo,
  GDPlayerBaseInfo,
} from '../../generated/records';
import { EMRewardState, EMValueItemId as Value } from '../../items/enums';
import { platform as sdk } from '../../platform/Platform';

const DAY = 86_400_000;
const held = (game: Game, itemId: number) => game.app.rootModel.getItemCount(itemId);
const carnivalOf = ({ server }: Game) => server.players[0].get(GDNewServerActivity);

async function celebrate(start: PlayerStart = {}, tab?: string) {
  const game = await play({ activities: ['carnival'], mainTasks: 99, ...start });
  await game.tap('btnActive');
  await game.until(() => game.panels.length === 3);
  if (tab) await game.tap(tab);
  return game;
}

test('one gift a day, however often the player presses, up to the mount', async () => {
  const game = await celebrate({ items: { box: 0, diamond: 0 } });
  const { server } = game;
  const signIn = server.players[0].get(GDNewServerSignInActivityInfo);
  const request = vi.spyOn(game.app.activityManager.getSignInInfo()!, 'requestSignIn');
  await game.until(() => game.isVisible('h_head'));
  await game.tap('objMountTips');
  await game.until(() => game.isVisible('UIDescribe'));
  game.app.guiManager.hideItemTips();
  const button = game.find('btnGetReward');
  await Promise.all([game.tap(button), game.tap(button)]);
  await game.tap('btnClosed');
  expect([held(game, Value.Box), request.mock.calls.length]).toEqual([30, 1]);
  expect([game.isVisible('btn1SignRed'), game.isVisible('btnGetRewardGray')]).toEqual([false, true]);

  // The button comes back by itself at the change of the day.
  for (let day = 2; day <= 7; day++) {
    server.clock.advance(DAY);
    await game.pass(6000, 500); // until a heartbeat tells the time
    await game.until(() => game.isVisible('btnGetReward'));
    await game.tap('btnGetReward');
    await game.until(() => game.panels.length === 4);
    await game.tap('btnClosed');
  }
  expect([...signIn.days.values()].every(({ rewardGot }) => rewardGot)).toBe(true);
  expect([game.isVisible('objGetAllRewardSucc'), game.isVisible('btnGetRewardGray')]).toEqual([true, false]);
  const [mount] = signIn.days.get(6)!.rewards.values();
  expect(game.app.playerManager.getItems(mount.templateId)).toHaveLength(1);
});

test('nothing is promised for the day after the end', async () => {
  const game = await celebrate();
  const { activityManager } = game.app;
  const { clock } = game.server;
  // Days change at midnight, and the carnival ends with one.
  game.server.change(() => {
    carnivalOf(game).endAt = clock.nextDay();
  });
  await game.tap('btnGetReward');
  await game.tap('btnClosed');
  expect(game.isVisible('objGetAllRewardSucc')).toBe(true);
  expect(activityManager.getSignInList().map((day) => activityManager.getSignInRewardState(day))).toEqual([
    EMRewardState.GetRewardSucc,
    ...Array(6).fill(EMRewardState.NoCanReward),
  ]);
});

test('opened boxes fill the tasks, which keep their places', async () => {
  const game = await celebrate({ items: { gold: 0 } });
  expect(game.isVisible('btn2TaskRed')).toBe(false);
  game.server.change(() => game.server.players[0].emit('openBox', 10));
  await game.until(() => game.isVisible('btn2TaskRed'));
  await game.tap('开箱大吉');
  const [first, second] = game.rows('UIItemsEx');
  expect([first, second].map((row) => [row.text('labTitle'), row.text('labSlider')])).toEqual([
    ['开启宝箱 5 次', '10/5'],
    ['开启宝箱 20 次', '10/20'],
  ]);
  await first.tap('btnGetReward');
  await game.tap('btnClosed');
  expect([held(game, Value.Gold), first.isVisible('objGetRewardSucc'), game.isVisible('btn2TaskRed')]).toEqual([
    1000,
    true,
    false,
  ]);
});

test('a free pack comes at once; a payment can be tried again', async () => {
  const game = await celebrate({ items: { box: 0, diamond: 0 } }, '特惠礼包');
  const [gift, , pack] = game.rows('UIItemsEx');
  await gift.tap('btnBuy');
  await game.tap('btnClosed');
  expect([held(game, Value.Box), gift.isVisible('objBuySucc')]).toEqual([10, true]);
  const pay = vi.spyOn(sdk, 'pay').mockRejectedValueOnce(new Error('cancelled'));
  await pack.tap('btnBuy');
  expect([held(game, Value.Diamond), pack.isVisible('objBuySucc')]).toEqual([0, false]);
  await pack.tap('btnBuy');
  await game.until(() => game.panels.at(-1) === 'UIShowGetItems');
  await game.tap('btnClosed');
  expect([held(game, Value.Diamond), pack.isVisible('objBuySucc')]).toEqual([400, true]);
  pay.mockRestore();
});

test('the market opens with goods, sells them, and follows the server when an answer is lost', async () => {
  const game = await celebrate({ items: { diamond: 1000, gold: 100_000 } }, '集市商店');
  const goodsOf = () => [...game.server.players[0].get(GDNewServerBlackMallActivityInfo).goods.values()];
  await game.until(() => game.rows('UIItemsEx').length >= 6);
  expect(held(game, Value.Diamond)).toBe(1000);
  const [goods] = game.rows('UIItemsEx');
  await goods.tap();
  await game.tap('btnBuy');
  expect(game.panels.at(-1)).toBe('UIShowGetItems');
  await game.tap('btnClosed');
  const [first] = goodsOf().sort((a, b) => a.goodsId - b.goodsId);
  expect([first.buyTimes, goods.text('lablimit')]).toEqual([1, `限购：1/${first.limit}`]);

  // The question has closed by then.
  game.server.trouble('Buy', 'lost');
  await game.rows('UIItemsEx')[1].tap();
  await game.tap('btnBuy');
  await game.until(() => game.tips.includes(UIText.lostAnswer));
  game.expectError('NETWORK_ERROR');

  game.server.trouble('Refresh', 'lost');
  await game.tap('btnUpdate');
  await game.until(() => game.rows('UIItemsEx')[0].text('lablimit').startsWith('限购：0/'));
  game.takeComplaints();
  game.server.change(() => {
    game.server.players[0].get(GDPlayerBaseInfo).diamond = 0;
  });
  await game.tap('btnUpdate');
  game.expectError('ITEM_NOT_ENOUGH');
});

test('the carnival ends while its market is open: all of it goes', async () => {
  const game = await celebrate({}, '集市商店');
  await game.until(() => game.rows('UIItemsEx').length > 0);
  await game.rows('UIItemsEx')[0].tap();
  expect(game.panels.at(-1)).toBe('UIActivityBlackMallSecond');
  game.server.change(() => {
    carnivalOf(game).endAt = game.server.clock.now() + 2000;
  });
  await game.pass(3000);
  expect(game.panels).toEqual(['UIMain']);
  expect(game.isVisible('btnActive')).toBe(false);
});
