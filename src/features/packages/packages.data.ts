import { type ItemCount, type Text, table } from '../../app/data';
import { EMEquipSlot as Slot } from '../../generated/records';
import { EMValueItemId as Value } from '../../items/enums';
import { EMEnchantItemId } from '../enchanting/EMEnchantItemId';
import { GEAR_SETS, gearId, gearName } from '../equipment/gear';
import { gemsOf } from '../gems/shapes';
import { EMHomeItemId } from '../home/EMHomeItemId';
import { EMShopGoodsId } from '../shops/EMShopGoodsId';
import { EMShopType } from '../shops/EMShopType';
import { PATRON_TITLE } from '../titles/titles.data';

const CASH = 50200000;

/** A goods that is a package, by its goods' id. */
interface Pack {
  shop: EMShopType;
  name: Text;
  /** Yuan; left out: free. */
  yuan?: number;
  items: ItemCount[];
  limitReset?: 'day' | 'week' | 'month' | 'never';
  /** 0: any number of times. */
  limit?: number;
  ground?: string;
  /** For the first recharge: opened boxes at which it is offered, and what stands beside the large reward. */
  boxes?: number;
  desc?: Text;
  /** How much more it is worth, in percent. */
  worth?: number;
}

/** The shops of supplies. Names of the others nobody reads. */
const SHOP_NAMES: Partial<Record<EMShopType, Text>> = {
  [EMShopType.PackagePopUpFishMuLiaoBtn1]: ['木料', 'Wood'],
  [EMShopType.PackagePopUpHomeShiLiaoBtn2]: ['石料', 'Stone'],
  [EMShopType.PackagePopUpHomeShiWuBtn3]: ['食物', 'Food'],
};

const PACKS: Record<number, Pack> = {
  ...daily(300100, EMShopType.PackageDaily, [
    {
      name: ['每日惊喜', 'Daily Surprise'],
      items: [
        [Value.Box, 5],
        [Value.BoostTicket, 2],
      ],
    },
    {
      name: ['冒险补给', 'Travel Pack'],
      yuan: 6,
      items: [
        [Value.Diamond, 120],
        [Value.Box, 40],
        [Value.BoostTicket, 5],
      ],
    },
    {
      name: ['竞技补给', 'Arena Pack'],
      yuan: 12,
      items: [
        [Value.Diamond, 240],
        [Value.Ticket, 15],
        [Value.Gold, 8000],
      ],
    },
    {
      name: ['开箱周礼', 'Weekly Chests'],
      yuan: 18,
      limitReset: 'week',
      items: [
        [Value.Diamond, 380],
        [Value.Box, 150],
        [Value.BoxLevelStone, 20],
      ],
    },
    {
      name: ['羽翼周礼', 'Weekly Feathers'],
      yuan: 30,
      limitReset: 'week',
      items: [
        [Value.Diamond, 680],
        [Value.WingTicket, 60],
        [Value.WingGoldenTicket, 5],
      ],
    },
    {
      name: ['骑士月礼', 'Knight’s Pack'],
      yuan: 68,
      limitReset: 'month',
      items: [
        [Value.Diamond, 1680],
        [Value.Box, 500],
        [Value.Reins, 30],
      ],
    },
    {
      name: ['传说月礼', 'Legend’s Pack'],
      yuan: 128,
      limitReset: 'month',
      items: [
        [Value.Diamond, 3280],
        [Value.MythicTicket, 40],
        [Value.Box, 900],
      ],
    },
  ]),
  ...daily(300150, EMShopType.FishPackageDaily, [
    { name: ['渔夫早餐', 'Fisher’s Breakfast'], items: [[Value.FishEnergy, 5]] },
    {
      name: ['小渔获', 'Small Fishing Pack'],
      yuan: 6,
      items: [
        [Value.Silver, 600],
        [Value.FishEnergy, 20],
      ],
    },
    {
      name: ['珍珠周礼', 'Weekly Pearls'],
      yuan: 18,
      limitReset: 'week',
      items: [
        [Value.Pearl, 60],
        [Value.FishEnergy, 60],
      ],
    },
    {
      name: ['深海月礼', 'Deep-Sea Pack'],
      yuan: 68,
      limitReset: 'month',
      items: [
        [Value.Pearl, 260],
        [Value.Silver, 8000],
        [Value.FishEnergy, 200],
      ],
    },
  ]),

  // The first recharge. On newer servers from the newer shops.
  ...firstRecharge(300001, EMShopType.PackageFirstCharge),
  ...firstRecharge(300007, EMShopType.PackageFirstChargeNewMaxServer),
  ...firstRecharge(300004, EMShopType.PPackageFirstChargeNewMinServer),

  // What each card brings: by position, as its panel shows it.
  [EMShopGoodsId.CardMouth]: {
    shop: EMShopType.SpecialShop,
    name: ['月卡', 'Monthly Card'],
    yuan: 30,
    limit: 0,
    items: [
      [Value.Diamond, 300],
      [Value.Box, 60],
    ],
  },
  [EMShopGoodsId.LifeMouth]: {
    shop: EMShopType.SpecialShop,
    name: ['终身卡', 'Lifetime Card'],
    yuan: 98,
    items: [
      [Value.Diamond, 980],
      [PATRON_TITLE, 1],
      [Value.Diamond, 100],
    ],
  },
  [EMShopGoodsId.FishCard]: {
    shop: EMShopType.SpecialShop,
    name: ['钓鱼权益卡', 'Fishing Card'],
    yuan: 30,
    limit: 0,
    items: [
      [Value.Diamond, 300],
      [Value.FishEnergy, 10],
      [Value.Pearl, 5],
    ],
  },

  // Offers for a while.
  300220: offer(EMShopType.PackagePopUpWing, ['羽翼礼包', 'Wing Pack'], 30, [
    [Value.WingTicket, 100],
    [Value.WingGoldenTicket, 10],
    [Value.Diamond, 300],
  ]),
  300230: offer(EMShopType.PackagePopUpShenqi, ['神器礼包', 'Artefact Pack'], 68, [
    [Value.MythicTicket, 30],
    [Value.MythicUniversalFragment, 20],
    [Value.Diamond, 680],
  ]),
  300250: offer(EMShopType.PackagePopUpFuMo, ['附魔礼包', 'Enchanting Pack'], 18, [
    [EMEnchantItemId.Dust, 800],
    [Value.Diamond, 180],
  ]),
  300260: offer(EMShopType.PackagePopUpMount, ['坐骑礼包', 'Mount Pack'], 30, [
    [Value.Reins, 40],
    [Value.MountCombineTicket, 5],
    [Value.Diamond, 300],
    [Value.Gold, 20000],
  ]),
  300270: offer(EMShopType.PackagePopUpGem, ['宝石礼包', 'Gem Pack'], 30, [
    [gemsOf(5)[0].id, 2],
    [gemsOf(4)[0].id, 4],
    [Value.Diamond, 300],
  ]),
  300330: offer(EMShopType.PackagePopUpFishYinBi, ['银币礼包', 'Silver Pack'], 12, [
    [Value.Silver, 3000],
    [Value.FishEnergy, 30],
  ]),
  300340: offer(EMShopType.PackagePopUpFishZhenZhu, ['珍珠礼包', 'Pearl Pack'], 18, [
    [Value.Pearl, 80],
    [Value.FishEnergy, 30],
  ]),

  // Supplies. The first shop only tells whether the home is offered any.
  300240: offer(EMShopType.PackagePopUpHome, ['领地礼包', 'Home Pack'], 6, [
    [Value.Gold, 10000],
    [Value.Diamond, 60],
  ]),
  300370: offer(EMShopType.PackagePopUpFishMuLiaoBtn1, ['木料补给', 'Wood Supplies'], 6, [
    [EMHomeItemId.Timber, 100],
    [Value.Diamond, 60],
    [Value.BoostTicket, 10],
  ]),
  300371: offer(EMShopType.PackagePopUpFishMuLiaoBtn1, ['木料大补给', 'Wood Wagon'], 30, [
    [EMHomeItemId.Timber, 600],
    [Value.Diamond, 300],
    [Value.BoostTicket, 60],
  ]),
  300360: offer(EMShopType.PackagePopUpHomeShiLiaoBtn2, ['石料补给', 'Stone Supplies'], 6, [
    [EMHomeItemId.Stone, 100],
    [Value.Diamond, 60],
    [Value.BoostTicket, 10],
  ]),
  300361: offer(EMShopType.PackagePopUpHomeShiLiaoBtn2, ['石料大补给', 'Stone Wagon'], 30, [
    [EMHomeItemId.Stone, 600],
    [Value.Diamond, 300],
    [Value.BoostTicket, 60],
  ]),
  300350: offer(EMShopType.PackagePopUpHomeShiWuBtn3, ['食物补给', 'Food Supplies'], 6, [
    [EMHomeItemId.Food, 100],
    [Value.Diamond, 60],
    [Value.BoostTicket, 10],
  ]),
  300351: offer(EMShopType.PackagePopUpHomeShiWuBtn3, ['食物大补给', 'Food Wagon'], 30, [
    [EMHomeItemId.Food, 600],
    [Value.Diamond, 300],
    [Value.BoostTicket, 60],
  ]),
};

/** Growth funds bring some diamonds at once. */
const FUNDS: [id: number, shop: EMShopType, name: Text, yuan: number][] = [
  [300021, EMShopType.PackageFund, ['成长基金', 'Level Rewards: Chests'], 68],
  [300012, EMShopType.PackageFundPlayerLevel, ['等级基金', 'Level Rewards: Tickets'], 88],
  [300013, EMShopType.PackageFundBoxLevel, ['宝箱基金', 'Chest Upgrade Rewards'], 88],
];

function daily(firstId: number, shop: EMShopType, packs: Omit<Pack, 'shop'>[]) {
  const entries = packs.map((pack, index): [number, Pack] => {
    const ground = `package_ground_${pack.yuan ? (pack.limitReset ?? 'day') : 'free'}`;
    return [firstId + index, { shop, limitReset: 'day', ground, ...pack }];
  });
  return Object.fromEntries(entries);
}

/** Three bags, one after the other: two with a rare piece of equipment, the last with a whole row of gifts. */
function firstRecharge(firstId: number, shop: EMShopType): Record<number, Pack> {
  const ground = 'uipackage_tex_firstCharge';
  return {
    [firstId]: {
      shop,
      name: ['首充礼包', 'Starter Pack'],
      yuan: 6,
      boxes: 60,
      desc: gearName(Slot.Weapon, GEAR_SETS[5]),
      ground: `${ground}1`,
      items: [
        [gearId(Slot.Weapon, 6), 1],
        [Value.Diamond, 100],
        [Value.Box, 60],
        [Value.BoostTicket, 10],
      ],
    },
    [firstId + 1]: {
      shop,
      name: ['勇者礼包', 'Hero’s Pack'],
      yuan: 30,
      boxes: 120,
      desc: gearName(Slot.Shield, GEAR_SETS[6]),
      ground: `${ground}2`,
      items: [
        [gearId(Slot.Shield, 7), 1],
        [Value.Diamond, 400],
        [Value.Box, 200],
        [Value.BoxLevelStone, 20],
      ],
    },
    [firstId + 2]: {
      shop,
      name: ['荣耀礼包', 'Pack of Glory'],
      yuan: 98,
      boxes: 240,
      desc: ['神器券', 'Artefact Ticket'],
      ground: `${ground}3`,
      items: [
        [Value.MythicTicket, 20],
        [Value.Diamond, 1500],
        [Value.Box, 600],
        [Value.WingGoldenTicket, 20],
      ],
    },
  };
}

function offer(shop: EMShopType, name: Text, yuan: number, items: ItemCount[]): Pack {
  const ground = shop in SHOP_NAMES ? 'package_supplies' : 'package_offer';
  return { shop, name, yuan, items, ground, worth: 300 + 20 * items.length };
}

export default [
  table(
    'Shop',
    [...new Set(Object.values(PACKS).map(({ shop }) => shop))].map((id) => ({ id, name: SHOP_NAMES[id] ?? '' })),
  ),
  table(
    'Shop',
    FUNDS.map(([, id, name]) => ({ id, name })),
  ),
  table(
    'ShopGoods',
    Object.entries(PACKS).map(([id, { shop, name, yuan, items, limit = 1, limitReset = 'never' }]) => ({
      id: Number(id),
      shop,
      name,
      showAwardType: items[0][0],
      showAwardCount: items[0][1],
      price: yuan ? ([CASH, 100 * yuan] as ItemCount) : undefined,
      limit: limit || undefined,
      limitReset,
    })),
  ),
  table(
    'Package',
    Object.entries(PACKS).map(([id, { name, items, ground = '', boxes, desc, worth }]) => ({
      id: Number(id),
      shopGoodsId: Number(id),
      item: items.map(([itemId]) => itemId),
      count: items.map(([, count]) => count),
      itemIcon: [],
      itemDesc: desc ? [desc] : [],
      packDesc: name,
      backGroundIcon: ground,
      paramter: boxes,
      showMutiple: worth,
    })),
  ),
  table(
    'ShopGoods',
    FUNDS.map(([id, shop, name, yuan]) => ({
      id,
      shop,
      name,
      showAwardType: Value.Diamond,
      showAwardCount: 300,
      price: [CASH, 100 * yuan] as ItemCount,
      limit: 1,
      limitReset: 'never' as const,
    })),
  ),
];
