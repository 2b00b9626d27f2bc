import { type ItemCount, table, texts } from '../../app/data';
import { EMValueItemId as Value } from '../../items/enums';
import { packShop } from '../shops/packShop';

const SHOP = 1301;

const task = (id: number, boxes: number, rewards: ItemCount[], group?: number) => ({
  id,
  activity: 'combineServerTasks',
  counts: 'openBox' as const,
  request: boxes,
  desc: [`开启宝箱 ${boxes} 次`, `Open ${boxes} chests`] as [string, string],
  rewards,
  group,
});

export default [
  texts({
    UIActivityCombineServer_title: ['合服庆典', 'Merger Party'],
    UIActivityCombineServer_tab1: ['七日签到', 'Seven Days'],
    UIActivityCombineServer_tab2: ['合服目标', 'Goals'],
    UIActivityCombineServer_tab3: ['特惠礼包', 'Gift Packs'],
    UIActivityCombineServer_tab4: ['集市商店', 'Market'],
  }),

  table('ActivitySignInConfig', [
    {
      id: 'combineServerSignIn',
      days: [
        [[Value.Box, 20]],
        [[Value.BoostTicket, 5]],
        [[Value.Gold, 9000]],
        [[Value.Ticket, 10]],
        [[Value.Diamond, 100]],
        [[Value.Box, 60]],
        [[Value.PetTicket, 10]],
      ],
    },
  ]),

  // A chain, and two that stand beside it.
  table('ActivityTasks', [
    task(7101, 5, [[Value.Gold, 1000]], 1),
    task(7102, 20, [[Value.BoostTicket, 2]], 1),
    task(7103, 60, [[Value.Diamond, 50]], 1),
    task(
      7104,
      150,
      [
        [Value.Diamond, 100],
        [Value.Ticket, 5],
      ],
      1,
    ),
    task(7105, 100, [[Value.Box, 30]]),
    task(7106, 300, [
      [Value.PetTicket, 3],
      [Value.Diamond, 80],
    ]),
  ]),

  table('ActivityShopConfig', [{ id: 'combineServerShop', shopId: SHOP }]),
  ...packShop(SHOP, ['合服礼包', 'Merger Packs'], 130100, [
    {
      name: ['见面礼', 'Welcome Gift'],
      items: [
        [Value.Box, 10],
        [Value.Gold, 2000],
      ],
      limitReset: 'day',
    },
    {
      name: ['邻里礼包', 'Neighbour’s Pack'],
      yuan: 6,
      items: [
        [Value.Diamond, 120],
        [Value.Box, 40],
        [Value.BoostTicket, 5],
      ],
      limit: 3,
    },
    {
      name: ['团圆礼包', 'Reunion Pack'],
      yuan: 30,
      items: [
        [Value.Diamond, 400],
        [Value.Box, 200],
        [Value.Ticket, 20],
        [Value.BoxLevelStone, 10],
      ],
    },
    {
      name: ['盛典礼包', 'Gala Pack'],
      yuan: 98,
      items: [
        [Value.Diamond, 1500],
        [Value.PetTicket, 20],
        [Value.Box, 600],
        [Value.BoxLevelStone, 30],
      ],
    },
  ]),

  table('ActivityBlackMarketConfig', [
    {
      id: 'combineServerBlackMall',
      refreshPrice: [Value.Diamond, 20],
      goods: [
        { goodsId: 1010, item: [Value.Ticket, 1], price: [Value.Diamond, 15], limit: 5, showDiscount: 7 },
        { goodsId: 7201, item: [Value.Box, 30], price: [Value.Diamond, 60], limit: 2, showDiscount: 5 },
        { goodsId: 7202, item: [Value.BoostTicket, 5], price: [Value.Diamond, 30], limit: 3, showDiscount: 6 },
        { goodsId: 7203, item: [Value.BoxLevelStone, 5], price: [Value.Gold, 8000], limit: 2 },
        { goodsId: 7204, item: [Value.PetTicket, 1], price: [Value.Diamond, 80], limit: 2, showDiscount: 8 },
        { goodsId: 7205, item: [Value.Gold, 5000], price: [Value.Diamond, 40], limit: 5, showDiscount: 4 },
        { goodsId: 7206, item: [Value.MountCombineTicket, 1], price: [Value.Gold, 20_000], limit: 1 },
        { goodsId: 7207, item: [Value.TowerToken, 1], price: [Value.Diamond, 25], limit: 3 },
      ],
    },
  ]),
];
