import { type ItemCount, type Text, table, texts } from '../../../app/data';
import { EMValueItemId as Value } from '../../../items/enums';
import { type GiftPack, packShop } from '../../shops/packShop';
import { BANQUET } from './keys';

const FIRST = 7510;
const NAME: Text = ['宴会礼包', 'Banquet Pack'];

const TASKS: [times: number, ...rewards: ItemCount[]][] = [
  [1, [Value.Silver, 100]],
  [5, [Value.Pearl, 10]],
  [15, [Value.RefreshTicket, 2], [Value.Silver, 200]],
  [30, [Value.FishBoxOrder, 1], [Value.Pearl, 30]],
  [60, [Value.FishOrderResetCoin, 2], [Value.Diamond, 60]],
  [120, [Value.Pearl, 100], [Value.Diamond, 150]],
];

const gift = (level: number, ...items: ItemCount[]): GiftPack => ({
  name: NAME,
  items,
  check: [Value.FishBanquetLevel, level],
});

export default [
  table(
    'ActivityTasks',
    TASKS.map(([request, ...rewards], index) => ({
      id: FIRST + index,
      activity: BANQUET.tasksKey,
      counts: 'catchFish' as const,
      request,
      desc: [`钓到 ${request} 条鱼`, `Catch ${request} fish`] as Text,
      rewards,
    })),
  ),
  table('ActivityShopConfig', [
    { id: BANQUET.shop, shopId: FIRST },
    { id: BANQUET.levelShop, shopId: FIRST + 1 },
  ]),
  ...packShop(FIRST, NAME, 10 * FIRST, [
    { name: ['今日小菜', 'Today’s Starter'], items: [[Value.Silver, 80]], limitReset: 'day' },
    {
      name: ['海鲜拼盘', 'Seafood Platter'],
      yuan: 6,
      items: [
        [Value.Pearl, 60],
        [Value.Silver, 600],
      ],
      limit: 3,
    },
    { ...gift(5, [Value.Pearl, 120], [Value.RefreshTicket, 5]), yuan: 12 },
  ]),
  ...packShop(FIRST + 1, NAME, 10 * FIRST + 10, [
    gift(1, [Value.Silver, 100]),
    gift(3, [Value.Pearl, 15]),
    gift(6, [Value.RefreshTicket, 2], [Value.Silver, 300]),
    gift(10, [Value.Pearl, 50], [Value.BoostTicket, 3]),
    gift(16, [Value.FishOrderResetCoin, 2], [Value.Diamond, 60]),
    gift(25, [Value.Pearl, 150], [Value.Diamond, 150]),
  ]),

  texts({
    UIActivityFishTask_title: ['渔获宴会', 'Fishing Banquet'],
    UIActivityFishTask_level: ['渔获等级：{0}', 'Banquet level: {0}'],
    UIActivityFishShop_title: ['宴会礼包', 'Banquet Packs'],
  }),
];
