import { type ItemCount, table, texts } from '../../app/data';
import { EMValueItemId as Value } from '../../items/enums';
import { packShop } from '../shops/packShop';
import { EMHarvestKey } from './EMHarvestKey';

const PACKS = 1320;
const EXCHANGE = 1321;
/** They take turns. */
const SHOPS = [1322, 1323, 1324];
const DAY = 86_400;

const forFeet = (item: ItemCount, feet: number, limit: number) => ({ item, feet, limit });

/** For lucky feet: something new every day. Gold counts in units, which grow with the player. */
const GOODS = [
  [
    forFeet([Value.Box, 20], 60, 5),
    forFeet([Value.BoostTicket, 5], 50, 5),
    forFeet([Value.PetTicket, 1], 120, 3),
    forFeet([Value.BoxLevelStone, 5], 80, 3),
    forFeet([Value.Gold, 10], 40, 10),
    forFeet([Value.Diamond, 50], 100, 2),
  ],
  [
    forFeet([Value.Ticket, 5], 50, 5),
    forFeet([Value.WingTicket, 10], 80, 5),
    forFeet([Value.MythicTicket, 2], 120, 3),
    forFeet([Value.Box, 20], 60, 5),
    forFeet([Value.TowerToken, 2], 60, 3),
    forFeet([Value.Diamond, 50], 100, 2),
  ],
  [
    forFeet([Value.Reins, 5], 90, 5),
    forFeet([Value.MountCombineTicket, 1], 150, 2),
    forFeet([Value.BoostTicket, 5], 50, 5),
    forFeet([Value.PetTicket, 1], 120, 3),
    forFeet([Value.Gold, 10], 40, 10),
    forFeet([Value.Diamond, 50], 100, 2),
  ],
];

const prize = (quality: number, item: ItemCount, weight: number, limit?: number) => ({ quality, item, weight, limit });

export default [
  texts({
    harvest_title: ['收获庆典', 'Harvest Festival'],
    harvest_end: ['收获庆典活动已结束', 'The Harvest Festival has ended'],
    harvest_signIn: ['签到', 'Daily Gifts'],
    harvest_package: ['礼包', 'Packs'],
    harvest_shop: ['商店', 'Shop'],
    harvest_eggs: ['寻找彩蛋', 'Egg Hunt'],
    harvest_prizes: ['查看奖品', 'Prizes'],
    harvest_drawOne: ['抽一次', 'Draw Once'],
    harvest_drawTen: ['抽十次', 'Draw Ten'],
    harvest_sure: ['再抽 {0} 次必得', 'Guaranteed within {0} draws:'],
    harvest_top: ['红色品质奖品', 'a divine prize'],
    harvest_feet: ['*每次抽取必得10个幸运兔脚', '*You also get 10 lucky paws with every draw'],
    harvest_mountsFull: [
      '坐骑位置已满，抽中头奖将无法获得坐骑\n请先调整坐骑位置后再来参与',
      'Your stable is full, so there’s no room for the top prize.\nMake some room, then come back!',
    ],
    harvest_exchange: ['兑换', 'Exchange'],
    harvest_nextGoods: ['新货倒计时：{0}', 'New goods in {0}'],
    UIActivityHarvest_title_package: ['庆典礼包', 'Festival Packs'],
    UIActivityHarvest_title_shop: ['庆典商店', 'Festival Shop'],
    UIActivityHarvest_title_sign: ['庆典签到', 'Festival Gifts'],
    UIActivityHarvest_signItem7_desc: ['可用于进阶翅膀', 'For your wings'],
    UIActivityHarvest_title_home: ['寻找彩蛋', 'Egg Hunt'],
    UIActivityHarvestHome_btnToHome: ['前往领地', 'Go Home'],
    harvest_home_text1: ['在领地采集资源时有几率获得彩蛋券', 'You may find egg vouchers when you gather at home'],
    harvest_home_text2: ['资源等级越高获得几率越大', 'Higher-level resources give you better chances'],
    harvest_home_text3: ['每10个彩蛋券可兑换为一枚彩蛋币', 'Swap ten egg vouchers for an egg coin'],
    harvest_home_text4: ['每日最多可获得50个彩蛋券', 'You can find up to 50 egg vouchers a day'],
    harvest_home_restTime: ['可获得彩蛋券数量每日0时重置', 'The limit resets at midnight'],
  }),

  table('ActivityWheelConfig', [
    {
      id: EMHarvestKey.harvestWheel,
      cost: [Value.HarvestTicket, 1],
      sureEvery: 100,
      // By quality 2, 18 and 80 of 100, as the settings tell the players.
      items: [
        prize(7, [Value.MythicTicket, 30], 0.5, 1),
        prize(7, [Value.PetTicket, 30], 0.7, 2),
        prize(7, [Value.Diamond, 2000], 0.8, 3),
        prize(6, [Value.PetTicket, 3], 5),
        prize(6, [Value.WingGoldenTicket, 5], 6),
        prize(6, [Value.BoxLevelStone, 10], 7),
        prize(4, [Value.Diamond, 20], 12),
        prize(4, [Value.Box, 10], 18),
        prize(4, [Value.BoostTicket, 3], 18),
        prize(4, [Value.Ticket, 2], 16),
        prize(4, [Value.Gold, 2000], 16),
      ],
    },
  ]),

  table('ActivitySignInConfig', [
    {
      id: EMHarvestKey.harvestSignIn,
      days: [
        [[Value.HarvestTicket, 3]],
        [[Value.Box, 30]],
        [[Value.HarvestTicket, 5]],
        [[Value.BoostTicket, 10]],
        [[Value.HarvestTicket, 7]],
        [[Value.Diamond, 150]],
        [[Value.WingGodTicket, 10]],
      ],
    },
  ]),

  table('ActivityShopConfig', [
    { id: EMHarvestKey.harvestCashShop, shopId: PACKS },
    { id: EMHarvestKey.harvestExchange, shopId: EXCHANGE },
  ]),
  table('ActivityDailyShopConfig', [{ id: EMHarvestKey.harvestShop, duration: DAY, shops: SHOPS }]),

  table('Shop', [
    { id: EXCHANGE, name: ['彩蛋兑换', 'Egg Exchange'] },
    ...SHOPS.map((id) => ({ id, name: ['庆典商店', 'Festival Shop'] as const })),
  ]),
  table('ShopGoods', [
    {
      id: 132100,
      shop: EXCHANGE,
      showAwardType: Value.HarvestTicket,
      showAwardCount: 1,
      price: [Value.HarvestTicketFragment, 10],
    },
    ...GOODS.flatMap((goods, turn) =>
      goods.map(({ item, feet, limit }, index) => ({
        id: 100 * SHOPS[turn] + index,
        shop: SHOPS[turn],
        showAwardType: item[0],
        showAwardCount: item[1],
        price: [Value.LuckRabbitFeet, feet] as ItemCount,
        limit,
        limitReset: 'day' as const,
      })),
    ),
  ]),

  ...packShop(PACKS, ['庆典礼包', 'Harvest Packs'], 100 * PACKS, [
    { name: ['每日彩蛋', 'Egg of the Day'], items: [[Value.HarvestTicket, 1]], limitReset: 'day' },
    {
      name: ['麦穗礼包', 'Wheat Pack'],
      yuan: 6,
      items: [
        [Value.HarvestTicket, 10],
        [Value.Box, 20],
      ],
      limit: 5,
    },
    {
      name: ['南瓜礼包', 'Pumpkin Pack'],
      yuan: 30,
      items: [
        [Value.HarvestTicket, 50],
        [Value.Diamond, 300],
        [Value.BoostTicket, 10],
      ],
      limit: 3,
    },
    {
      name: ['丰收大礼包', 'Grand Harvest Pack'],
      yuan: 98,
      items: [
        [Value.HarvestTicket, 170],
        [Value.Diamond, 1000],
        [Value.PetTicket, 10],
      ],
      limit: 3,
    },
  ]),
];
