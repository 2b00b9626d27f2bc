import { expect, test } from 'vitest';
import { play } from '../../../../tests/play';
import { EMValueItemId } from '../../../items/enums';
import { worthOf } from '../helperRules';
import { UIHelperTrade } from './UIHelperTrade';

const SECOND = 1000;
const UNLOCKED = { mainTasks: 99, items: { aideCoin: 2000 } };

test('the player buys whom nobody else has bought before him', async () => {
  const game = await play({ ...UNLOCKED, helpers: {} });
  const { helperManager, rootModel } = game.app;
  const before = helperManager.getHelperAllList().length;
  await game.open(UIHelperTrade);
  const rows = () => game.rows('UIListView');
  const name = rows()[1].text('lab_playername');

  game.server.trouble('AuctionBuy', { refused: 'AIDE_SOLD' });
  await rows()[0].tap('btn');
  await game.tap('btn_buy');
  game.expectError('AIDE_SOLD');
  expect(game.tips).toEqual(['助手已被其他玩家买走']);
  await game.tap('btn_closed');

  game.server.random.script(0.9);
  const price = Number(rows()[1].text('lab_price'));
  await rows()[1].tap('btn');
  await game.tap('btn_buy');
  expect(game.panels.at(-1)).toBe('UIHelperTrade');
  expect(helperManager.getHelperAllList()).toHaveLength(before + 1);
  expect(rootModel.getItemCount(EMValueItemId.AideCoin)).toBe(2000 - price);
  expect(rows()[1].text('lab_playername')).toBe(name);
  await rows()[1].tap('btn');
  expect(game.tips.at(-1)).toBe('该助手已售出');
});

test('who comes back to the market while its first page is on its way finds helpers there', async () => {
  const game = await play({ ...UNLOCKED, helpers: {} });
  game.server.trouble('AuctionList', { slow: 3000 });
  for (let visit = 0; visit < 2; visit++) {
    game.app.guiManager.closePanels('UIHelperTrade');
    await game.open(UIHelperTrade);
    await game.pass(500);
  }
  await game.pass(3000);
  expect(game.rows('UIListView').length).toBeGreaterThan(0);
});

test('an order chosen while the first page is on its way counts, and a page takes time', async () => {
  const game = await play({ ...UNLOCKED, helpers: {} });
  game.server.trouble('AuctionList', { late: 3000 });
  await game.open(UIHelperTrade);
  await game.tap('btn_poplistlab');
  await game.tap('耐心');
  await game.pass(4 * SECOND);
  expect(game.text('btn_poplistlab')).toBe('按耐心排序');
  expect(game.rows('UIListView')[0].text('lab_skill')).toMatch(/^技能：【耐心】/);

  await game.pass(2 * SECOND);
  await game.tap('btn_right');
  await game.tap('btn_right');
  expect([game.text('lab_page'), game.tips]).toEqual(['2', ['正在处理，请稍后再试']]);
  // Behind the last page there is nobody, and a way back.
  for (const page of ['3', '4']) {
    await game.pass(5 * SECOND);
    await game.tap('btn_right');
    expect(game.text('lab_page')).toBe(page);
  }
  expect(game.text('obj_onHaveHelper')).toBe('这里没有符合条件的助手');
  await game.pass(5 * SECOND);
  await game.tap('btn_left');
  expect(game.text('lab_page')).toBe('3');
});

test('a helper is sold for the price that the player has set, and his income waits', async () => {
  const game = await play({ ...UNLOCKED, helpers: { friends: [{ level: 5, isUnbound: true }, {}] } });
  const { rootModel } = game.app;
  await game.open(UIHelperTrade);
  await game.tap('tab_sell');
  await game.tap('寄售一名助手');
  await game.rows('UIItemsEx')[0].tap('script');
  const worth = Number(game.text('labPrice'));
  expect(worth).toBeGreaterThan(40 + 12 * 5);
  await game.tap('labPrice');
  await game.tap('btnSub');
  await game.tap('确定');
  await game.tap('btn_sell');
  await game.tap('btnConfirm');
  expect(game.panels.at(-1)).toBe('UIHelperTrade');
  expect(game.rows('UIListView')[0].text('lab_price')).toBe(String(worth - 1));

  await game.pass(40 * SECOND, 500);
  await game.tap('领取');
  await game.tap('btnClosed');
  expect(rootModel.getItemCount(EMValueItemId.AideCoin)).toBe(2000 - 10 + worth - 1);
  expect(game.rows('UIListView')).toHaveLength(1);
});

test('nobody pays more for a helper than he is worth, so that selling on makes nobody rich', async () => {
  const game = await play({ ...UNLOCKED, helpers: { friends: [{ level: 3, isUnbound: true }] } });
  const { helperManager } = game.app;
  const aide = helperManager.getInfo()!;
  const friend = helperManager.getHelperAllList().at(-1)!;
  const sells = async (price: number) => {
    await aide.requestAuctionUp(friend.id, price);
    await game.pass(40 * SECOND, 500);
    return aide.auctionIncomeLogs.get(friend.id);
  };
  const worth = worthOf(friend);
  expect(await sells(worth + 1)).toBeUndefined();
  await aide.requestAuctionDown(friend.id);
  // Nor when he was offered at a fair price a moment before.
  await aide.requestAuctionUp(friend.id, worth);
  await aide.requestAuctionDown(friend.id);
  expect(await sells(9999)).toBeUndefined();
  await aide.requestAuctionDown(friend.id);
  expect(await sells(worth)).toBe(worth);
});

test.each([
  ['is taken off the market when the player is sure', 0, ['撤回', '确认'], '已撤回寄售'],
  ['comes back at once after his time there', 25 * 3600, ['领回'], '助手已回来'],
])('a helper on sale %s', async (_what, seconds, taps, tip) => {
  const game = await play({ ...UNLOCKED, helpers: { friends: [{ isUnbound: true }] } });
  const { helperManager } = game.app;
  const friend = helperManager.getHelperAllList().at(-1)!;
  // Too dear for anybody.
  await helperManager.getInfo()!.requestAuctionUp(friend.id, 9999);
  await game.pass(seconds * SECOND, 60 * SECOND);
  await game.open(UIHelperTrade);
  await game.tap('tab_sell');
  for (const word of taps) await game.tap(word);
  expect([game.tips, game.rows('UIListView').length]).toEqual([[tip], 1]);
  expect(helperManager.getGDPlayerAideWorker(friend.id)!.auctionEndTime).toBe(0);
});

test.each([
  ['unbind somebody first', [{}], ['前往解绑'], 'UIHelperManage'],
  ['invite a friend first', [], ['立即邀请'], 'UIHelperInvite'],
])('who has nobody to sell is told to %s', async (_what, friends, taps, panel) => {
  const game = await play({ ...UNLOCKED, helpers: { friends } });
  await game.open(UIHelperTrade);
  await game.tap('tab_sell');
  await game.tap('寄售一名助手');
  for (const word of taps) await game.tap(word);
  expect(game.panels.at(-1)).toBe(panel);
});
