import { type ItemCount, table, texts } from '../../app/data';
import { EMValueItemId as Value } from '../../items/enums';
import { packShop } from '../shops/packShop';

const SHOP = 3101;
/** Comes on the last day. */
const MOUNT = 21700001;

const TASKS: [boxes: number, ...rewards: ItemCount[]][] = [
  [5, [Value.Gold, 1000]],
  [20, [Value.BoostTicket, 2]],
  [50, [Value.Diamond, 30], [Value.Ticket, 2]],
  [100, [Value.BoxLevelStone, 5]],
  [200, [Value.Diamond, 80], [Value.BoostTicket, 5]],
  [400, [Value.PetTicket, 5], [Value.Ticket, 5]],
  [800, [Value.Diamond, 200], [Value.Box, 100]],
];

export default [
  texts({
    UIActivityNewPlayer_title: ['新服狂欢', 'Carnival'],
    UIActivityNewPlayer_tab1: ['七日签到', 'Daily Gifts'],
    UIActivityNewPlayer_tab2: ['开箱大吉', 'Tasks'],
    UIActivityNewPlayer_tab3: ['特惠礼包', 'Gift Packs'],
    UIActivityNewPlayer_tab4: ['集市商店', 'Market'],
    UIActivityNewPlayer_signItem7_desc: ['金色品质坐骑', 'Legendary mount'],
  }),

  table('ActivitySignInConfig', [
    {
      id: 'newServer',
      days: [
        [[Value.Box, 30]],
        [[Value.Diamond, 50]],
        [[Value.BoostTicket, 5]],
        [[Value.Gold, 9000]],
        [[Value.Ticket, 10]],
        [[Value.Diamond, 150]],
        [[MOUNT, 1]],
      ],
    },
  ]),

  table(
    'ActivityTasks',
    TASKS.map(([boxes, ...rewards], index) => ({
      id: 3101 + index,
      activity: 'newServer',
      counts: 'openBox' as const,
      request: boxes,
      desc: [`开启宝箱 ${boxes} 次`, `Open ${boxes} chests`] as [string, string],
      rewards,
    })),
  ),

  table('ActivityShopConfig', [{ id: 'newServer', shopId: SHOP }]),
  ...packShop(SHOP, ['狂欢礼包', 'Carnival Packs'], 310100, [
    {
      name: ['入场礼', 'Admission Gift'],
      items: [
        [Value.Box, 10],
        [Value.Gold, 2000],
      ],
      limitReset: 'day',
    },
    {
      name: ['爆米花礼包', 'Popcorn Pack'],
      yuan: 6,
      items: [
        [Value.Diamond, 120],
        [Value.Box, 40],
        [Value.BoostTicket, 5],
      ],
      limit: 3,
    },
    {
      name: ['马戏团礼包', 'Circus Pack'],
      yuan: 30,
      items: [
        [Value.Diamond, 400],
        [Value.Box, 200],
        [Value.Ticket, 20],
        [Value.BoxLevelStone, 10],
      ],
    },
    {
      name: ['摩天轮礼包', 'Big Wheel Pack'],
      yuan: 98,
      items: [
        [Value.Diamond, 1500],
        [Value.PetTicket, 20],
        [Value.Box, 600],
        [Value.BoxLevelStone, 30],
      ],
    },
  ]),

  // Only what new players know already.
  table('ActivityBlackMarketConfig', [
    {
      id: 'newServer',
      refreshPrice: [Value.Diamond, 20],
      goods: [
        { goodsId: 1010, item: [Value.Ticket, 1], price: [Value.Diamond, 15], limit: 5, showDiscount: 7 },
        { goodsId: 3101, item: [Value.Box, 30], price: [Value.Diamond, 45], limit: 2, showDiscount: 5 },
        { goodsId: 3102, item: [Value.BoostTicket, 5], price: [Value.Diamond, 30], limit: 3, showDiscount: 6 },
        { goodsId: 3103, item: [Value.BoxLevelStone, 5], price: [Value.Gold, 8000], limit: 2 },
        { goodsId: 3104, item: [Value.PetTicket, 1], price: [Value.Diamond, 22], limit: 2, showDiscount: 8 },
        { goodsId: 3105, item: [Value.Gold, 5000], price: [Value.Diamond, 40], limit: 5, showDiscount: 4 },
        { goodsId: 3106, item: [Value.Reins, 10], price: [Value.Gold, 12_000], limit: 1 },
        { goodsId: 3107, item: [Value.Pearl, 20], price: [Value.Diamond, 25], limit: 3 },
        { goodsId: 3108, item: [Value.Box, 100], price: [Value.Diamond, 180], limit: 1, showDiscount: 6 },
        { goodsId: 3109, item: [Value.BoostTicket, 1], price: [Value.Gold, 2500], limit: 5 },
        { goodsId: 3110, item: [Value.Grain, 300], price: [Value.Gold, 20_000], limit: 1 },
        { goodsId: 3111, item: [Value.FishEnergy, 50], price: [Value.Diamond, 50], limit: 2, showDiscount: 8 },
      ],
    },
  ]),
];
