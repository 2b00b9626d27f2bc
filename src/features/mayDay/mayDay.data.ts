import { type ItemCount, table, texts } from '../../app/data';
import { EMValueItemId as Value } from '../../items/enums';
import { packShop } from '../shops/packShop';
import { EMIslandKey } from './EMIslandKey';

const SHOP = 1340;
const PACKS = 1341;
/** The mount that comes from the sea. */
const JADE_DRAGON = 21_700_071;
/** What the first digging brings. */
const REDTAIL_FOX = 21_700_032;

const prize = (quality: number, item: ItemCount, weight: number) => ({ quality, item, weight });

/** What the board hides, by quality 2, 8, 20, 30 and 40 of 100, as the settings tell the players. */
const PRIZES = [
  prize(7, [Value.Diamond, 500], 1),
  prize(7, [JADE_DRAGON, 1], 1),
  // Only for those who dig a lot.
  prize(7, [Value.PetTicket, 10], 0),
  prize(6, [Value.PetTicket, 2], 4),
  prize(6, [Value.BoxLevelStone, 10], 4),
  prize(5, [Value.IslandShopCoin, 30], 12),
  prize(5, [Value.Diamond, 30], 8),
  prize(5, [REDTAIL_FOX, 1], 0),
  prize(4, [Value.IslandShopCoin, 15], 15),
  prize(4, [Value.BoostTicket, 3], 15),
  prize(3, [Value.IslandShopCoin, 8], 15),
  prize(3, [Value.Gold, 800], 12),
  prize(3, [Value.Box, 5], 13),
];
const numberOf = (quality: number, itemId: number) =>
  PRIZES.findIndex((prize) => prize.quality === quality && prize.item[0] === itemId) + 1;

export default [
  texts({
    mayDay_title: ['海岛庆典', 'Beach Festival'],
    mayDay_openAll: ['全部开启', 'Dig All'],
    mayDay_change: ['换一批', 'Refresh'],
    mayDay_prizes: ['奖励预览', 'Prizes'],
    mayDay_shop: ['商店', 'Shop'],
    mayDay_packs: ['礼包', 'Packs'],
    mayDay_island: ['假日岛', 'Island'],
    mayDay_progress: ['累计贝壳', 'Shells found'],
    mayDay_allSteps: ['已领取全部阶段奖励', 'All rewards claimed'],
    mayDay_allOpen: ['已开启全部宝藏，请换一批后再尝试开启', 'You’ve dug up every treasure. Refresh to find more!'],
    mayDay_noneOpen: ['未挖取时无法更换', 'Dig somewhere first'],
    mayDay_askChange: [
      '是否要更换一批新的宝藏？',
      'Swap these for new treasures? You’ll lose whatever is still buried here.',
    ],
    mayDay_shopTitle: ['海岛商店', 'Shell Shop'],
    mayDay_packsTitle: ['海岛礼包', 'Beach Packs'],
  }),

  table('Help', [
    {
      id: 1340,
      interface: '海岛庆典',
      name: ['海岛庆典', 'Beach Festival'],
      desc: [
        '用铲子挖开灌木，找到下面的宝藏。\n挖得越多，累计贝壳越多，可领取阶段奖励。\n挖到的贝壳币可以在海岛商店使用。',
        'Dig under the bushes to find treasure.\nThe more you dig, the more extra rewards you can claim.\nSpend your shell coins in the Shell Shop.',
      ],
    },
  ]),

  table('ActivityDig', [
    {
      id: EMIslandKey.islandDig,
      cost: [Value.IslandActCoin, 1],
      items: PRIZES,
      previewRewardIds: PRIZES.flatMap(({ weight }, index) => (weight > 0 ? [index + 1] : [])),
      progress: [
        { rewardTier: 90, rewardPoolId: numberOf(5, REDTAIL_FOX) },
        { rewardTier: 270, rewardPoolId: numberOf(6, Value.BoxLevelStone) },
        { rewardTier: 540, rewardPoolId: numberOf(6, Value.PetTicket) },
        { rewardTier: 900, rewardPoolId: numberOf(7, Value.Diamond) },
        { rewardTier: 1800, rewardPoolId: numberOf(7, Value.PetTicket) },
      ],
    },
  ]),

  table('ActivityShopConfig', [
    { id: EMIslandKey.islandShop, shopId: SHOP },
    { id: EMIslandKey.islandCashShop, shopId: PACKS },
  ]),

  table('Shop', [{ id: SHOP, name: ['海岛商店', 'Shell Shop'] }]),
  table(
    'ShopGoods',
    (
      [
        [Value.Box, 20, 30, 5],
        [Value.BoostTicket, 5, 30, 5],
        [Value.Ticket, 5, 35, 5],
        [Value.PetTicket, 1, 60, 5],
        [Value.BoxLevelStone, 5, 50, 5],
        [Value.Diamond, 100, 100, 3],
        [Value.Gold, 10, 25, 10], // in units, which grow with the player
        [Value.MythicTicket, 2, 80, 3],
        [Value.IslandActCoin, 1, 40, 9],
      ] as const
    ).map(([showAwardType, showAwardCount, shells, limit], index) => ({
      id: 100 * SHOP + index,
      shop: SHOP,
      showAwardType,
      showAwardCount,
      price: [Value.IslandShopCoin, shells] as ItemCount,
      limit,
      limitReset: 'never' as const,
    })),
  ),

  ...packShop(PACKS, ['海岛礼包', 'Beach Packs'], 100 * PACKS, [
    { name: ['海滩铲子', 'Beach Shovels'], items: [[Value.IslandActCoin, 9]], limitReset: 'day' },
    {
      name: ['椰子礼包', 'Coconut Pack'],
      yuan: 6,
      items: [
        [Value.IslandActCoin, 18],
        [Value.IslandShopCoin, 60],
      ],
      limit: 5,
    },
    {
      name: ['宝藏礼包', 'Treasure Pack'],
      yuan: 30,
      items: [
        [Value.IslandActCoin, 90],
        [Value.Diamond, 300],
        [Value.IslandShopCoin, 200],
      ],
      limit: 3,
    },
  ]),
];
