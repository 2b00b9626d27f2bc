import { afterEach, beforeEach, expect, test } from 'vitest';
import type { Player, Server } from '../../../server';
import { startServer } from '../../../server/start';
import {
  EMActivityType,
  GDActivityDig,
  GDActivityTimeLimitedShop,
  GDActivityTimeLimitedTasks,
  GDActivityWheel,
  GDMailBox,
  GDNewServerActivity,
  GDPlayer,
  GDPlayerActivity,
  GDPlayerBaseInfo,
} from '../../generated/records';
import serverRules from '../../generated/serverRules';
import { EMValueItemId as Value } from '../../items/enums';
import { held } from '../../items/items.server';
import { activity, partsOf } from './calendar.server';

const MINUTE = 60_000;

const prize = (itemId: number, quality: number, weight: number, limit?: number) => ({
  item: [itemId, 1] as [number, number],
  quality,
  weight,
  limit,
});

let server: Server;
let player: Player;

/** A fair with a wheel and a board. */
beforeEach(async () => {
  const fair = activity('fair', {
    days: 3,
    parts: { wheel: EMActivityType.Wheel, dig: EMActivityType.Dig },
    group: 'fair',
  });
  server = await startServer({ rules: [...serverRules, fair], seed: 5 });
  const items = [prize(Value.Box, 7, 0.001, 1), prize(Value.Gold, 4, 1000)];
  const progress = [{ rewardTier: 90, rewardPoolId: 1 }];
  Object.assign(server.config, {
    getActivityWheelConfigConfigById: () => ({ id: 'wheel', items, cost: [Value.HarvestTicket, 1], sureEvery: 20 }),
    getActivityDigConfigById: () => ({
      id: 'dig',
      items,
      cost: [Value.IslandActCoin, 1],
      previewRewardIds: [1],
      progress,
    }),
  });
  player = server.addPlayer({ activities: ['fair'], items: { box: 0, gold: 0, harvestTicket: 45, islandActCoin: 9 } });
});
afterEach(() => server.close());

test('a wheel takes its price, and brings its limited prize in time, but no more often than it can', () => {
  const wheel = partsOf(player, GDActivityWheel).get('wheel')!;
  const draw = (count: number) =>
    [...player.request(wheel, 'WheelBuy', { count }).result.values()].map(({ slot }) => slot);
  expect(draw(10)).toEqual(Array(10).fill(2));
  expect(draw(10)).toEqual([...Array(9).fill(2), 1]);
  expect([...draw(10), ...draw(10)]).not.toContain(1);
  expect(() => draw(10)).toThrow('ITEM_NOT_ENOUGH');
  const left = [Value.HarvestTicket, Value.Box, Value.Gold].map((itemId) => held(player, itemId));
  expect([left, wheel.buyTimes, wheel.limitBuyCounts.get(1)]).toEqual([[5, 1, 39], 40, 1]);
});

test('a board is dug up hole by hole or at once, and its steps are rewarded in their order', () => {
  const dig = partsOf(player, GDActivityDig).get('dig')!;
  const { awards } = player.request(dig, 'OpenHole', { id: 4 });
  expect([...awards].map(([place, { extId }]) => [place, extId])).toEqual([[4, 2]]);
  expect(() => player.request(dig, 'OpenHole', { id: 4 })).toThrow('ALREADY_RECEIVED');
  expect(() => player.request(dig, 'ReceiveReward', { no: 0 })).toThrow('NOT_READY');
  expect(player.request(dig, 'OpenHole', { all: true }).awards.size).toBe(8);
  expect(player.request(dig, 'ReceiveReward', { no: 0 }).awards.get(0)).toMatchObject({
    templateId: Value.Box,
    extId: 1,
  });
  expect(() => player.request(dig, 'ReceiveReward', { no: 0 })).toThrow('ALREADY_RECEIVED');
  player.request(dig, 'ResetHole');
  expect([...dig.digHole.values()].map(({ confPoolId }) => confPoolId)).toEqual(Array(9).fill(0));
  expect(() => player.request(dig, 'OpenHole', { id: 0 })).toThrow('ITEM_NOT_ENOUGH');
});

test('an activity refuses after its end, and is gone a minute later', () => {
  const lists = player.get(GDPlayerActivity);
  const wheel = partsOf(player, GDActivityWheel).get('wheel')!;
  server.clock.advance(wheel.closeAt - server.clock.now());
  expect(() => player.request(wheel, 'WheelBuy', { count: 1 })).toThrow('ACTIVITY_OVER');
  expect([lists.wheels.size, lists.dig.size, lists.groups.size]).toEqual([1, 1, 1]);
  server.clock.advance(MINUTE);
  expect([lists.wheels.size, lists.dig.size, lists.groups.size]).toEqual([0, 0, 0]);
});

/** What comes by letter to somebody who hasn't claimed it when this activity is over. */
function letterAfter(guest: Player, closeAt: number) {
  server.clock.advance(closeAt + MINUTE - server.clock.now());
  const letters = server.world.all(guest.get(GDMailBox).mails.values());
  const gifts = letters.flatMap(({ attachments, title }) => (title === '活动奖励' ? [...attachments.values()] : []));
  return gifts.map(({ itemTemplateId, count }) => [itemTemplateId, count]);
}

test('what finished tasks bring comes by letter when their activity ends', () => {
  const guest = server.addPlayer({ activities: ['combineServer'] });
  const [tasks] = partsOf(guest, GDActivityTimeLimitedTasks).values();
  const [first, second, third] = [...tasks.tasks.values()].map(
    ({ taskId }) => server.config.getActivityTasksConfigById(taskId)!,
  );
  guest.emit('openBox', third.request - 1);
  guest.request(tasks, 'GetAwards', { taskId: first.id });
  expect(letterAfter(guest, tasks.closeAt)).toEqual(second.rewards);
});

test('so do those of the carnival, the steps of a board, and what levels have opened', () => {
  const guest = server.addPlayer({ activities: ['carnival'] });
  const { endAt } = guest.get(GDNewServerActivity);
  guest.emit('openBox', 5);
  const { closeAt } = partsOf(player, GDActivityWheel).get('wheel')!;
  player.request(partsOf(player, GDActivityDig).get('dig')!, 'OpenHole', { all: true });
  expect(letterAfter(player, closeAt)).toEqual([[Value.Box, 1]]);
  expect(letterAfter(guest, endAt)).toEqual([[Value.Gold, 1000]]);
  const gardener = server.addPlayer({ activities: ['spring'] });
  gardener.get(GDPlayerBaseInfo).plantVal = 5;
  const [shop] = partsOf(gardener, GDActivityTimeLimitedShop).values();
  expect(letterAfter(gardener, shop.closeAt)).toEqual([
    [Value.Box, 20],
    [Value.Gold, 2000],
  ]);
});

test('a gift that has come by letter can’t be fetched as well', () => {
  const guest = server.addPlayer({ activities: ['banquet'] });
  const { closeAt } = guest.server.world.at(guest.get(GDPlayerActivity).fishUnlock)!;
  guest.emit('catchFish', 1000);
  expect(letterAfter(guest, closeAt)).not.toEqual([]);
  const gifts = server.config.ShopGoodsConfigList.filter(
    ({ check, price }) => check?.[0] === Value.FishBanquetLevel && !price,
  );
  for (const { id } of gifts) {
    expect(() => guest.request(guest.get(GDPlayer), 'ShopBuy', { goodsId: id, count: 1 })).toThrow('SOLD_OUT');
  }
});

test('on a new server newcomers find what is made for them, and festivals follow one after the other', () => {
  const newcomer = server.addPlayer({ activities: 'inTurn' });
  const running = () => newcomer.get(GDPlayerActivity).signIn.size;
  const first = running();
  server.clock.advance(4 * 86_400_000);
  const later = running();
  expect([first > 0, later > first]).toEqual([true, true]);
});
