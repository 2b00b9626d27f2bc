import { type ItemCount, table, texts } from '../../app/data';
import { howOften } from '../../app/howOften';
import { EMValueItemId as Value } from '../../items/enums';
import { packShop } from '../shops/packShop';

const SHOP = 3102;
/** Comes on the last day. */
const MOUNT = 21700002;

type Step = [request: number, reward: ItemCount];

/** Tasks of one group, which come one after another. */
const chain = (
  firstId: number,
  counts: keyof PlayerEvents,
  desc: (times: number) => [string, string],
  steps: readonly Step[],
) =>
  steps.map(([request, reward], index) => ({
    id: firstId + index,
    activity: 'newPlayerTasks',
    counts,
    request,
    desc: desc(request),
    rewards: [reward],
    group: firstId,
  }));

export default [
  texts({
    UIActivityNewPlayer_party: ['新手派对', 'Welcome Party'],
    UIActivityNewPlayer_frame: ['新服狂欢', 'Welcome Party'],
  }),

  table('ActivitySignInConfig', [
    {
      id: 'newPlayerSignIn',
      days: [
        [[Value.Gold, 3000]],
        [[Value.Box, 30]],
        [[Value.Ticket, 5]],
        [[Value.Diamond, 80]],
        [[Value.BoostTicket, 8]],
        [[Value.BoxLevelStone, 10]],
        [[MOUNT, 1]],
      ],
    },
  ]),

  table('ActivityTasks', [
    ...chain(3121, 'openBox', (times) => [`开启宝箱 ${times} 次`, `Open ${times} chests`], [
      [10, [Value.Gold, 1500]],
      [40, [Value.BoostTicket, 3]],
      [120, [Value.Diamond, 80]],
    ]),
    ...chain(3131, 'levelUp', (times) => [`升级 ${times} 次`, `Level up ${howOften(times)}`], [
      [1, [Value.Box, 10]],
      [5, [Value.Ticket, 5]],
      [15, [Value.Diamond, 120]],
    ]),
    ...chain(3141, 'wear', (times) => [`穿戴装备 ${times} 次`, `Equip ${times} pieces of gear`], [
      [3, [Value.Gold, 1000]],
      [15, [Value.Box, 20]],
    ]),
    ...chain(3151, 'boxLevelUp', (times) => [`升级宝箱 ${times} 次`, `Upgrade your chest ${howOften(times)}`], [
      [1, [Value.BoxLevelStone, 3]],
      [4, [Value.BoxLevelStone, 10]],
    ]),
    ...chain(3161, 'buy', (times) => [`在商店购买 ${times} 次`, `Buy something ${howOften(times)}`], [
      [2, [Value.Ticket, 3]],
      [10, [Value.Diamond, 60]],
    ]),
  ]),

  table('ActivityShopConfig', [{ id: 'newPlayerShop', shopId: SHOP }]),
  ...packShop(SHOP, ['新手礼包', 'Welcome Packs'], 310200, [
    {
      name: ['每日问候', 'Daily Greeting'],
      items: [
        [Value.Box, 10],
        [Value.Gold, 1500],
      ],
      limitReset: 'day',
    },
    {
      name: ['破壳礼包', 'Hatchling Pack'],
      yuan: 6,
      items: [
        [Value.Diamond, 150],
        [Value.Box, 50],
        [Value.BoostTicket, 5],
      ],
    },
    {
      name: ['启程礼包', 'Adventurer’s Pack'],
      yuan: 30,
      items: [
        [Value.Diamond, 500],
        [Value.Box, 200],
        [Value.PetTicket, 5],
        [Value.BoxLevelStone, 10],
      ],
    },
  ]),

  table('ActivityBlackMarketConfig', [
    {
      id: 'newPlayerBlackMall',
      refreshPrice: [Value.Diamond, 10],
      goods: [
        { goodsId: 1010, item: [Value.Ticket, 1], price: [Value.Diamond, 15], limit: 5, showDiscount: 7 },
        { goodsId: 3121, item: [Value.Box, 20], price: [Value.Gold, 6000], limit: 2 },
        { goodsId: 3122, item: [Value.BoostTicket, 3], price: [Value.Diamond, 15], limit: 3, showDiscount: 5 },
        { goodsId: 3123, item: [Value.BoxLevelStone, 3], price: [Value.Gold, 5000], limit: 2 },
        { goodsId: 3124, item: [Value.PetTicket, 1], price: [Value.Diamond, 17], limit: 1, showDiscount: 6 },
        { goodsId: 3125, item: [Value.Gold, 4000], price: [Value.Diamond, 30], limit: 3, showDiscount: 4 },
        { goodsId: 3126, item: [Value.MountCombineTicket, 2], price: [Value.Diamond, 40], limit: 2, showDiscount: 7 },
      ],
    },
  ]),
];
