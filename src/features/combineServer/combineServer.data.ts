import { type ItemCount, table, texts } from '../../app/data';
import { howOften } from '../../app/howOften';
import { EMValueItemId as Value } from '../../items/enums';
import { packShop } from '../shops/packShop';

const SHOP = 1301;

const openBoxes = (id: number, group: number, boxes: number, rewards: ItemCount[]) => ({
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
    UIActivityCombineServer_title: ['合服庆典', 'Better Together'],
    UIActivityCombineServer_tab1: ['七日签到', 'Daily Gifts'],
    UIActivityCombineServer_tab2: ['合服目标', 'Goals'],
    UIActivityCombineServer_tab3: ['特惠礼包', 'Gift Packs'],
    UIActivityCombineServer_tab4: ['集市商店', 'Market'],
    UIActivityCombineServer_signItem7_desc: ['可兑换高级宠物蛋', 'For rare pet eggs'],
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

  // Three chains.
  table('ActivityTasks', [
    openBoxes(7101, 1, 5, [[Value.Gold, 1000]]),
    openBoxes(7102, 1, 20, [[Value.BoostTicket, 2]]),
    openBoxes(7103, 1, 60, [[Value.Diamond, 50]]),
    openBoxes(7104, 2, 100, [[Value.Box, 30]]),
    openBoxes(7105, 2, 200, [
      [Value.Diamond, 100],
      [Value.Ticket, 5],
    ]),
    openBoxes(7106, 2, 400, [
      [Value.PetTicket, 5],
      [Value.Diamond, 150],
    ]),
    ...[2, 4, 8].map((levels, index) => ({
      id: 7107 + index,
      activity: 'combineServerTasks',
      counts: 'levelUp' as const,
      request: levels,
      desc: [`升级 ${levels} 次`, `Level up ${howOften(levels)}`] as [string, string],
      rewards: [[Value.Ticket, 2 * levels]] as ItemCount[],
      group: 3,
    })),
  ]),

  table('ActivityShopConfig', [{ id: 'combineServerShop', shopId: SHOP }]),
  ...packShop(SHOP, ['合服礼包', 'Gift Packs'], 130100, [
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
        { goodsId: 7201, item: [Value.Box, 30], price: [Value.Diamond, 45], limit: 2, showDiscount: 5 },
        { goodsId: 7202, item: [Value.BoostTicket, 5], price: [Value.Diamond, 30], limit: 3, showDiscount: 6 },
        { goodsId: 7203, item: [Value.BoxLevelStone, 5], price: [Value.Gold, 8000], limit: 2 },
        { goodsId: 7204, item: [Value.PetTicket, 1], price: [Value.Diamond, 22], limit: 2, showDiscount: 8 },
        { goodsId: 7205, item: [Value.Gold, 5000], price: [Value.Diamond, 40], limit: 5, showDiscount: 4 },
        { goodsId: 7206, item: [Value.MountCombineTicket, 1], price: [Value.Gold, 20_000], limit: 1 },
        { goodsId: 7207, item: [Value.TowerToken, 1], price: [Value.Diamond, 25], limit: 3 },
      ],
    },
  ]),
];
