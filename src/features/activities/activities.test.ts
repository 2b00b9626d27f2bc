/*
 * Checks the rules of the player's activities, partly on a bare manager and partly through mounted
 * rows. The tests for refreshing, signing in, tasks, rotating shops and the wheel call
 * `PlayerActivityManager` directly, with records made by hand and a clock that they set
 * themselves. The last two start a player with a server instead, mount the rows of
 * `activityPages`, change the server's records and let time pass before they look at the rows
 * again. In those, what a row shows comes from the shop's goods and the player's level or
 * purchases, not from the shared `manager`.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { openItemScreen } from '../../../tests/itemScreen';
import { mount } from '../../../tests/mount';
import { Part } from '../../../tests/Part';
import { play } from '../../../tests/play';
import { registerComponents } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import {
  GDActivityDailyShopConfig,
  GDActivitySignIn,
  GDActivitySignInDayConfig,
  GDActivityTimeLimitedTaskItemConfig,
  GDActivityTimeLimitedTasksItem,
  GDActivityWheelBuyResult,
  GDAward,
  GDDynamicConfigList,
  GDPlayerBaseInfo,
  GDShopData,
  RespActivityWheelBuy,
} from '../../generated/records';
import { EMRewardState, EMValueItemId } from '../../items/enums';
import { DynamicConfigManager } from '../../net/DynamicConfigManager';
import { EMShopType } from '../shops/EMShopType';
import { EMUIShopType } from '../shops/EMUIShopType';
import { LevelPackRow, ShopGoods } from './activityPages';
import { PlayerActivityManager } from './PlayerActivityManager';
import { UIActivityShopCheckItem } from './UIActivityShopCheckItem';
import { UIActivityShopCheckItemData } from './UIActivityShopCheckItemData';
import { UIActivityShopGoodsItem } from './UIActivityShopGoodsItem';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
/** Midnight in the server's zone. */
const MONDAY = Date.UTC(2026, 0, 4, 16);

let game: GameApplication;
let manager: PlayerActivityManager;
// The configuration manager is put into the game before the activity manager is built, and both
// are made anew for each test, so a replaced `getInfo` doesn't reach the next one.
beforeEach(async () => {
  ({ game } = await openItemScreen());
  Object.assign(game, { dynamicConfigManager: new DynamicConfigManager(game) });
  manager = new PlayerActivityManager(game);
});

/**
 * Sets both timestamps, in milliseconds, so that code reading either of them sees the same moment.
 */
function at(time: number) {
  Object.assign(game.timerManager.timestamps, { frame: time, second: time });
}

const make = <T extends object>(type: new () => T, values: Partial<T>) => Object.assign(new type(), values);

// Times are in minutes, and 0 for `lastRefreshAt` means never. The activity runs from 10.5 to 60,
// so 10.9 is still too early and 11, the next full minute, is not. `needRefresh` matters only once
// the end has passed and a refresh after the opening has been made.
test.each([
  ['has just opened', { lastRefreshAt: 0, now: 10.9 }, false],
  ['opened at this minute', { lastRefreshAt: 0, now: 11 }, true],
  ['was never refreshed, and is over', { lastRefreshAt: 0, now: 90, needRefresh: false }, true],
  ['was refreshed since', { lastRefreshAt: 12, now: 30 }, false],
  ['is over and wants another one', { lastRefreshAt: 12, now: 60 }, true],
  ['is over and wants none', { lastRefreshAt: 12, now: 60, needRefresh: false }, false],
  ['was refreshed at its end', { lastRefreshAt: 60, now: 61 }, false],
  ['is part of another', { lastRefreshAt: 0, now: 30, standalone: false }, false],
])('whether to refresh an activity that %s', (_, { now, lastRefreshAt, ...head }, isNeeded) => {
  at(now * MINUTE);
  const times = { openAt: 10.5 * MINUTE, closeAt: 60 * MINUTE, lastRefreshAt: lastRefreshAt * MINUTE };
  // The method returns a key, not the answer; that is read from the score data under this key.
  const key = manager.needRefreshActivity({ standalone: true, needRefresh: true, ...times, ...head });
  expect(manager.getScoreData(key).bool).toBe(isNeeded);
});

// Days change at 4 o'clock, as '0 0 4' says, and the activity closes at hour 52, which is 4
// o'clock on Wednesday.
test('a day of signing in begins at its hour, and nothing is promised beyond the end', () => {
  const days = [1, 2, 3].map((dayIndex) => make(GDActivitySignInDayConfig, { dayIndex }));
  const signIn = make(GDActivitySignIn, { closeAt: MONDAY + 52 * HOUR });
  const states = (time: number) => {
    at(time);
    return manager
      .summarySignInList(days, signIn, '0 0 4')
      .map((day) => EMRewardState[manager.getSignInRewardState(day)]);
  };
  expect(states(MONDAY + HOUR)).toEqual(['CanGetReward', 'NoCanReward', 'NoCanReward']);
  signIn.rewardGot.set(1, true);
  signIn.lastSignInAt = MONDAY + HOUR;
  // The reward taken at hour 1 still counts for the day that began on Sunday at 4, so the second
  // one opens at hour 4, not 24 hours after the first.
  expect(states(MONDAY + 3.9 * HOUR)).toEqual(['GetRewardSucc', 'NoCanReward', 'NoCanReward']);
  expect(states(MONDAY + 4 * HOUR)).toEqual(['GetRewardSucc', 'CanGetReward', 'NoCanReward']);
  expect(manager.getSignInState(signIn, days, '0 0 4').getAllSucc).toBe(false);
  // The last day ends where the activity does.
  signIn.rewardGot.set(2, true);
  // Hour 30 lies in the day from hour 28 to 52. The next would begin just when the activity
  // closes, so all counts as done although the third reward was never taken.
  signIn.lastSignInAt = MONDAY + 30 * HOUR;
  expect(manager.getSignInState(signIn, days, '0 0 4')).toEqual({ getAllSucc: true, canGetList: [] });
});

test('of each group of tasks one shows; what can be taken comes first', () => {
  const task = (taskId: number, group: number, process = 0, rewardGot = false) => ({
    data: make(GDActivityTimeLimitedTasksItem, { taskId, process, rewardGot }),
    configKey: '',
    conf: make(GDActivityTimeLimitedTaskItemConfig, { taskId, group, request: 10 }),
  });
  const ids = (list: ReturnType<typeof task>[]) => list.map(({ data }) => data.taskId);
  // Each task needs 10. In group 2 the first is claimed, so task 2 shows, and task 3 has to wait
  // although it is complete. Task 5 is claimed too, but stays as the only one of its group.
  const chain = [task(1, 2, 12, true), task(2, 2), task(3, 2, 12), task(4, 0), task(5, 7, 12, true), task(9, -1, 12)];
  expect(ids(manager.sortTaskByGroup(chain))).toEqual([4, 9, 2, 5]);
  // Sorting the list then puts the complete task 9 first and the claimed task 5 last; 4 and 2,
  // both unfinished, keep their order.
  expect(ids(manager.sortTaskList(manager.sortTaskByGroup(chain)))).toEqual([9, 4, 2, 5]);
});

// Three shops of 60 s make a round of 180 s. After 150 s two turns are over, so the third shop has
// 30 s left; at 180 s the first begins again. Before the opening both answers are 0.
test.each([
  [-1, 0, 0],
  [0, 11, 60],
  [150, 13, 30],
  [180, 11, 60],
])('%i s after the opening it is the turn of shop %i, for %i s', (passed, shop, left) => {
  const row = make(GDActivityDailyShopConfig, { duration: 60, shops: new Map([11, 12, 13].entries()) });
  const config = make(GDDynamicConfigList, { activityDailyShops: new Map([['daily', row]]) });
  game.dynamicConfigManager.getInfo = () => config;
  at(MONDAY + passed * 1000);
  expect(manager.getDailyShopsId('daily', MONDAY)).toBe(shop);
  expect(manager.getDailyShopEndAt('daily', MONDAY)).toBe(left * 1000);
  expect(manager.getDailyShopsId('none', MONDAY)).toBe(0);
});

test('what draws have won is told one by one or together; the tree’s growth always together, at the end', () => {
  const { Box, Gold, SpringPlantValItemId: Growth } = EMValueItemId;
  const won: [number, number][] = [
    [Growth, 10],
    [Gold, 2],
    [Box, 1],
    [Growth, 10],
    [Gold, 3],
  ];
  const result = won.map(([templateId, count]) =>
    make(GDActivityWheelBuyResult, { awards: new Map([[0, make(GDAward, { templateId, count })]]) }),
  );
  const response = make(RespActivityWheelBuy, { result: new Map(result.entries()) });
  const list = (isMerged: boolean) =>
    manager.getShowGetItemList(response, 'wheel', isMerged).map(({ templateId, count }) => [templateId, count]);
  // The two growth awards become one of 20 behind the rest, while the two of gold stay apart.
  expect(list(false)).toEqual([
    [Gold, 2],
    [Box, 1],
    [Gold, 3],
    [Growth, 20],
  ]);
  expect(list(true)).toEqual([
    [Growth, 20],
    [Gold, 5],
    [Box, 1],
  ]);
});

test('gift packs open one after the other, and nobody can pay for one that is still closed', async () => {
  const { WeeklyBoxLevel } = EMValueItemId;
  const player = await play({ counters: { weeklyBoxLevel: 15 }, mainTasks: 99 });
  const { purchaseManager, shopManager } = player.app;
  const packs = shopManager.getShoopGoods(EMShopType.PackageDaily).slice(1, 4);
  // The packs need levels 10, 20 and 30, and the player has 15.
  for (const [index, { conf }] of packs.entries()) conf.check = new Map([[WeeklyBoxLevel, 10 * (index + 1)]]);
  shopManager.checkFundList(packs);
  registerComponents({ UIActivityShopCheckItem });
  const rows = packs.map((pack) => {
    const row = mount(LevelPackRow({})).getComponent(UIActivityShopCheckItem)!;
    row.updateItem(player.app, new UIActivityShopCheckItemData(pack));
    return row;
  });
  const stateOf = ({ obj_buySucc, obj_canBuy, obj_noCanBuy }: UIActivityShopCheckItem) =>
    [obj_canBuy, obj_noCanBuy, obj_buySucc].map(({ active }) => active);
  expect(rows.map(stateOf)).toEqual([
    [true, false, false],
    [false, true, false],
    [false, true, false],
  ]);
  // The bar shows the way to the next pack's level: (15 − 10) / (20 − 10) = 0.5. The last pack has
  // no next one, so its bar is hidden and the expression gives `false`.
  expect(rows.map((row) => row.obj_slider.active && row.slider.height / row.slider_max.height)).toEqual([
    0.5,
    0,
    false,
  ]);
  expect(rows[1].lab_closedValue.string).toBe('等级20');

  const pay = vi.spyOn(purchaseManager, 'purchase').mockResolvedValue();
  // Calls the handler directly, so it must refuse by itself, without relying on the hidden button.
  await rows[1].onBtnBuyClick();
  expect(pay).not.toHaveBeenCalled();
  player.server.change(() => {
    player.server.players[0].get(GDPlayerBaseInfo).weeklyBoxLevel = 20;
  });
  await player.pass(200);
  // Level 20 opens the second pack and fills the first bar.
  expect([stateOf(rows[1]), rows[0].slider.height]).toEqual([[true, false, false], rows[0].slider_max.height]);
  await rows[1].onBtnBuyClick();
  expect(pay).toHaveBeenCalledOnce();
  for (const { node } of rows) node.destroy();
});

test('goods of a shop say what they cost and how many are left, and ask before they are bought', async () => {
  const player = await play({ items: { diamond: 1000 }, mainTasks: 99 });
  const [, , boostTickets] = player.app.shopManager.getShoopGoods(EMUIShopType.GemShop);
  registerComponents({ UIActivityShopGoodsItem });
  const node = mount(ShopGoods());
  const row = new Part(node);
  const { info } = boostTickets;
  node.getComponent(UIActivityShopGoodsItem)!.updateItem(player.app, boostTickets);
  expect(['labNum', 'lablimit', 'labNeed'].map((label) => row.text(label))).toEqual(['5', '限购：0/10', '50']);
  // A tap only opens the second panel.
  await row.tap();
  expect(player.panels.at(-1)).toBe('UIShopSecond');
  // Ten purchases reach the limit of 10, which brings up the mask.
  player.server.change(() => {
    player.server.players[0].get(GDShopData).shops.get(EMUIShopType.GemShop)!.goods.get(info.goodsId)!.buyTimes = 10;
  });
  await player.pass(200);
  expect(row.isVisible('objMaskShowQing')).toBe(true);
  node.destroy();
});
