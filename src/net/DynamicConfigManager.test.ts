import { beforeEach, expect, test, vi } from 'vitest';
import type { GameApplication } from '../game/GameApplication';
import { EMActivityType, GDDynamicConfigList } from '../generated/records';
import { DynamicConfigManager } from './DynamicConfigManager';
import { sortOutTables } from './sortOutTables';

const prize = (itemId: number) => ({ item: [itemId, 1], weight: 1, quality: 3, name: `prize ${itemId}` });
const pack = { shopGoodsId: 0, item: [], count: [], itemIcon: [], itemDesc: [], packDesc: '', backGroundIcon: '' };
const document = {
  Package: [
    {
      ...pack,
      id: 9,
      item: [1, 2],
      count: [5, 6],
      itemIcon: ['a', 'b'],
      itemDesc: ['甲', '乙'],
      itemDesc_c: ['A', 'B'],
    },
    { ...pack, id: 3 },
  ],
  Shop: [{ id: 1007, name: '贸易商店', name_c: 'Trade Shop' }],
  ShopGoods: [
    { id: 11, shop: 1007, showAwardType: 1, showAwardCount: 2, quality: 4, check: [7, 100] },
    { id: 12, shop: 1007, showAwardType: 2, showAwardCount: 1, limit: 5 },
  ],
  ActivityBlackMarketConfig: [
    { id: 'mall', refreshPrice: [1, 50], goods: [{ goodsId: 4, item: [2, 10], price: [1, 80], limit: 1 }] },
  ],
  ActivityTasks: [{ id: 21, activity: 'week', request: 3, desc: '钓鱼', rewards: [[1, 100]] }],
  ActivitySignInConfig: [{ id: 'days', days: [[[1, 10]], [[1, 20]]] }],
  ActivityWheelConfig: [{ id: 'wheel', items: [prize(1), prize(2)] }],
  ActivityDig: [{ id: 'dig', cost: [1, 1], items: [prize(1), prize(2)], previewRewardIds: [2, 1, 8], progress: [] }],
};

const download = vi.fn(async (_: string): Promise<unknown> => document);
let manager: DynamicConfigManager;

beforeEach(() => {
  download.mockClear();
  const game = {
    assetsManager: { loadRemoteJson: download },
    languageManager: { loadDynamic: async () => {} },
    rootModel: {},
  };
  manager = new DynamicConfigManager(game as unknown as GameApplication);
});

test('downloads each version once, also for callers at the same moment', async () => {
  await manager.loadDynamicConfig('');
  expect(download).not.toHaveBeenCalled();

  await Promise.all([manager.loadDynamicConfig('7'), manager.loadDynamicConfig('7')]);
  expect(manager.getInfo().shops.size).toBe(1);
  await manager.loadDynamicConfig('7');
  expect(download.mock.calls).toEqual([['dynamic/7/Dynamic.json']]);
});

test('a failed download fails every caller, and the next one tries again', async () => {
  download.mockResolvedValueOnce(null);
  const calls = await Promise.allSettled([manager.loadDynamicConfig('7'), manager.loadDynamicConfig('7')]);
  expect(calls.map((call) => call.status)).toEqual(['rejected', 'rejected']);
  expect(manager.getShopConfig(1007).goods.size).toBe(0);

  await manager.loadDynamicConfig('7');
  expect(manager.getShopConfig(1007).goods.size).toBe(2);
});

test('the version asked for last counts, also when an older one arrives after it', async () => {
  let arrive = (_: unknown) => {};
  download.mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)));
  const older = manager.loadDynamicConfig('7');
  await manager.loadDynamicConfig('8');
  arrive({});
  await older;
  expect(manager.getInfo().shops.size).toBe(1);
});

test('answers from the downloaded settings', async () => {
  await manager.loadDynamicConfig('7');

  expect(manager.getPackageConfigList().map((one) => one.id)).toEqual([3, 9]);
  expect(manager.getInfo().packages.get(9)).toMatchObject({
    count: new Map([
      [0, 5],
      [1, 6],
    ]),
    itemDesc_c: new Map([
      [0, 'A'],
      [1, 'B'],
    ]),
  });
  const [first, second] = manager.getShopConfig(1007).goods.values();
  expect(first).toMatchObject({ goodsId: 11, limit: -1, quality: '4', check: new Map([[7, 100]]) });
  expect(second).toMatchObject({ goodsId: 12, limit: 5, order: 1 });

  expect(manager.getActivityBlackMallRefreshPrice('mall')).toEqual({ costId: 1, costNum: 50 });
  expect(manager.getActivityBlackMallGoodsConfig('mall', 4)).toMatchObject({ itemId: 2, itemCount: 10 });
  expect(manager.getActivityBlackMallGoodsConfig('mall', 5)).toBeNull();
  expect(manager.getActivityTimeLimitedTaskItemConfig('week', 21)?.rewards.get(0)).toMatchObject({
    templateId: 1,
    count: 100,
  });
  expect(manager.getActivitySignInList('days').map((day) => day.rewards.get(0)?.count)).toEqual([10, 20]);
  expect(manager.getActivitySignInList('other')).toEqual([]);

  const items = (key: string, type?: EMActivityType) =>
    manager.getActivityWheelsList(key, type).map((one) => one.itemId);
  expect(items('wheel')).toEqual([1, 2]);
  expect(items('dig', EMActivityType.Dig)).toEqual([2, 1]);
  expect(items('wheel', EMActivityType.Shop)).toEqual([]);
  expect(manager.getSettings().iosPlatformChangePunishTime).toBe(0);
});

test('rows that can’t be read are left out and named; the others count', async () => {
  const log = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const goods = { id: 11, shop: 1007, showAwardType: 1, showAwardCount: 2 };
  download.mockResolvedValueOnce({
    Shop: [...document.Shop, { id: 1008 }],
    ShopGoods: [
      goods,
      { ...goods, id: 12, limit: '5' },
      goods,
      { ...goods, id: 13, check: [7] },
      { ...goods, id: 14 },
      null,
    ],
    Package: [
      { ...pack, id: 1, item: undefined },
      { ...pack, id: 2, itemDesc_c: [1] },
    ],
    ActivityWheelConfig: [{ id: 'wheel', items: [prize(1), { weight: 1 }] }],
    ActivityTasks: {},
    Shops: [],
  });
  await manager.loadDynamicConfig('7');
  expect([...manager.getShopConfig(1007).goods.keys()]).toEqual([11, 14]);
  expect(log.mock.calls.flat().map((line) => line.replace('Left out of dynamic/7/Dynamic.json: ', ''))).toEqual([
    'Shop, row 2, name: nothing has to be a text',
    'ShopGoods, row 2, limit: "5" has to be a number',
    'ShopGoods, row 3, id: 11 has to be another than that of an earlier row',
    'ShopGoods, row 4, check: [7] has to be an item and how many, such as [10300000, 50]',
    'ShopGoods, row 6: it has to be a record',
    'Package, row 1, item: nothing has to be a list',
    'Package, row 2, itemDesc_c: [1] has to be a list whose no. 1 is a text',
    expect.stringMatching(
      /^ActivityWheelConfig, row 1, items: .* has to be a list whose no. 2 is a record whose item is an/,
    ),
    'ActivityTasks: it has to be a list of rows',
    'Shops: there is no such table',
  ]);
  log.mockRestore();
});

test('columns that the game doesn’t read are no faults, and are named once for a table', () => {
  const goods = { id: 1, shop: 1007, showAwardType: 1, showAwardCount: 2, pirce: [7, 100] };
  const { faults, unread } = sortOutTables({ ShopGoods: [goods, { ...goods, id: 2 }] });
  expect([faults, [...unread]]).toEqual([[], ['pirce, in ShopGoods']]);
});

test('compares two settings, but not their translations nor what only the second has', () => {
  const log = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const [one, other] = [new GDDynamicConfigList(), new GDDynamicConfigList()];
  other.activityHarvest.set('new', { placeholder: 1 } as never);
  expect(manager.compareConfig(one, other)).toBe(true);
  expect(manager.compareConfig({ name_c: 'a' }, { name_c: 'b' })).toBe(true);
  expect(manager.compareConfig(other, one)).toBe(false);
  expect(manager.compareConfig({ a: 1 }, { a: 2 }, 'top')).toBe(false);
  expect(log.mock.calls.flat()).toEqual(['type not match: .activityHarvest.new', 'value not match: top.a']);
  log.mockRestore();
});
