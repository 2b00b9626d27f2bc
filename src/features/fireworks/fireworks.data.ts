import { type Columns, type ItemCount, table, texts } from '../../app/data';
import { EMFireworksTaskType } from '../../generated/records';
import { EMValueItemId as Value } from '../../items/enums';
import type { RankRewardRow } from '../arena/ranking/RankManager';
import { rankBands } from '../arena/ranking/rankBands';
import { EMShopType } from '../shops/EMShopType';
import { packShop } from '../shops/packShop';

declare global {
  interface GameTables {
    FireworksBase: Columns<typeof base>;
    /** What can be made, and from what. Each has one material that the coin shop sells, and one that must be found. */
    FireworksCompose: {
      id: number;
      inputIds: number[];
      inputCount: number[];
      outputIds: number[];
      outputCount: number[];
      /** The material that the coin shop sells. */
      canPurchase: number;
      /** The practice that it brings. */
      skillfulPoint: number;
    };
    /** How firecrackers and fireworks are set off: one row for each kind and number. */
    FireworksFire: {
      id: number;
      costIds: number[];
      costCount: number[];
      /** What the show is worth in its ranking. */
      showPoint: number;
      /** What it brings for certain. */
      fixedIds: number[];
      fixedCount: number[];
      /** Each piece brings one of these. */
      randomIds: number[];
      randomCount: number[];
    };
    FireworksTask: {
      id: number;
      /** What it counts: EMFireworksTaskType. */
      type: number;
      name: string;
      /** Names the progress at {0}. */
      desc: string;
      /** The goods that open it; 0: open from the start. */
      shopGoodsId: number;
      // By stage.
      stepCount: number[];
      /** "item id,count,item id,count" */
      stepAwards: string[];
      /** Frames of the rewards. */
      quality: string[];
    };
  }
}

const { FireBindCoin, FireCoin, Firecracker, Fireworks, TubeA, TubeB } = Value;

const base = {
  // The chance of a great success: A × practice / (practice + B), of the player and of his helper.
  baseComposeCoeA: 0.5,
  baseComposeCoeB: 100,
  helpComposeCoeA: 0.3,
  helpComposeCoeB: 100,
  /** Seconds for which a call for help holds. */
  frieworksMakeShare: 600,
  /** So many are set off at once. */
  fireCount: [1, 10, 100],
  /** The lowest and the highest price on the market. The keeper sells for the latter. */
  npcBuyPrice: 15,
  npcSellPrice: 30,
  /** The most pieces of an order. */
  submitMaxNum: 99,
  /** Percent kept back from what a sale brings. */
  submitFee: 10,
  /** Orders that a player may have at a time. */
  submitGridNum: 4,
  /** What places bring: among the makers of a day, and for the shows of the whole festival. */
  makeRankRewards: rankBands(
    [FireBindCoin, Value.Diamond, Value.BoostTicket],
    [
      [1, 200, 100, 10],
      [2, 160, 80, 8],
      [3, 130, 60, 6],
      [4, 100, 40, 5],
      [11, 60, 20, 3],
      [31, 30, 10, 2],
    ],
  ) as RankRewardRow[],
  showRankRewards: rankBands(
    [Value.Diamond, Value.PetTicket, Value.WingGoldenTicket],
    [
      [1, 1500, 30, 30],
      [2, 1200, 25, 25],
      [3, 1000, 20, 20],
      [4, 700, 12, 15],
      [11, 400, 8, 10],
      [31, 200, 5, 5],
    ],
  ) as RankRewardRow[],
};

/** What one piece brings, and a number of them. */
const KINDS = [
  {
    id: 100,
    item: Firecracker,
    showPoint: 1,
    fixed: [[Value.Gold, 100]],
    random: [
      [Value.Box, 1],
      [Value.Gold, 300],
      [FireBindCoin, 2],
    ],
  },
  {
    id: 200,
    item: Fireworks,
    showPoint: 5,
    fixed: [
      [Value.Gold, 300],
      [FireBindCoin, 5],
    ],
    random: [
      [Value.Diamond, 10],
      [Value.Box, 5],
      [Value.BoostTicket, 1],
      [Value.Ticket, 1],
    ],
  },
] satisfies { id: number; item: Value; showPoint: number; fixed: ItemCount[]; random: ItemCount[] }[];

const idsOf = (items: ItemCount[]) => items.map(([itemId]) => itemId);
const countsOf = (items: ItemCount[]) => items.map(([, count]) => count);

const LUCKY_CHARM = 200_601;
const frames = ['icon_quality_03', 'icon_quality_04', 'icon_quality_05', 'icon_quality_06'];
const stage = (...items: ItemCount[]) => items.flat().join(',');

export default [
  table('FireworksBase', base),

  table('FireworksCompose', [
    {
      id: 101,
      inputIds: [Value.FireA, TubeA],
      inputCount: [2, 1],
      outputIds: [Firecracker],
      outputCount: [2],
      canPurchase: TubeA,
      skillfulPoint: 2,
    },
    {
      id: 102,
      inputIds: [Value.FireB, TubeB],
      inputCount: [2, 1],
      outputIds: [Fireworks],
      outputCount: [1],
      canPurchase: TubeB,
      skillfulPoint: 5,
    },
  ]),

  table(
    'FireworksFire',
    KINDS.flatMap(({ id, item, showPoint, fixed, random }) =>
      base.fireCount.map((count, index) => ({
        id: id + index,
        costIds: [item],
        costCount: [count],
        showPoint: showPoint * count,
        fixedIds: idsOf(fixed),
        fixedCount: countsOf(fixed).map((each) => each * count),
        randomIds: idsOf(random),
        randomCount: countsOf(random),
      })),
    ),
  ),

  table('FireworksTask', { shopGoodsId: 0, quality: frames }, [
    {
      id: 1,
      type: EMFireworksTaskType.Fire,
      name: ['平安符', 'Charm of Peace'],
      desc: ['燃放鞭炮或烟花 {0}', 'Set off crackers or fireworks: {0}'],
      stepCount: [5, 20, 50, 120],
      stepAwards: [
        stage([FireBindCoin, 20]),
        stage([FireBindCoin, 40], [Value.Diamond, 30]),
        stage([FireBindCoin, 60], [Value.Diamond, 60]),
        stage([Value.Diamond, 120], [Value.PetTicket, 3]),
      ],
    },
    {
      id: 2,
      type: EMFireworksTaskType.Compose,
      name: ['巧手符', 'Charm of Skill'],
      desc: ['在焰火工坊制作 {0}', 'Make things in the workshop: {0}'],
      stepCount: [3, 10, 30, 60],
      stepAwards: [
        stage([TubeA, 5]),
        stage([TubeB, 5], [Value.Box, 20]),
        stage([FireBindCoin, 60], [Value.Box, 40]),
        stage([FireBindCoin, 120], [Value.WingGoldenTicket, 10]),
      ],
    },
    {
      id: 3,
      type: EMFireworksTaskType.ShopCost,
      name: ['招财符', 'Charm of Wealth'],
      desc: ['在年货小店花费烟火币 {0}', 'Spend fire coins in the shop: {0}'],
      stepCount: [50, 200, 500, 1000],
      stepAwards: [
        stage([Value.Gold, 2000]),
        stage([Value.Gold, 5000], [Value.BoostTicket, 5]),
        stage([Value.Diamond, 80], [Value.BoostTicket, 10]),
        stage([Value.Diamond, 150], [Value.BoxLevelStone, 10]),
      ],
    },
    {
      id: 4,
      type: EMFireworksTaskType.Fire,
      name: ['鸿运符', 'Charm of Fortune'],
      desc: ['燃放鞭炮或烟花 {0}', 'Set off crackers or fireworks: {0}'],
      shopGoodsId: LUCKY_CHARM,
      stepCount: [10, 40, 100, 200],
      stepAwards: [
        stage([FireCoin, 60]),
        stage([FireCoin, 120], [Value.Diamond, 100]),
        stage([FireCoin, 200], [Value.PetTicket, 5]),
        stage([Value.Diamond, 600], [Value.PetTicket, 10]),
      ],
    },
  ]),

  // What is sold for fire coins; bound ones go first.
  table('Shop', [
    { id: EMShopType.FireworksCoinShop, name: ['年货小店', 'New Year Shop'] },
    { id: EMShopType.FireworksTaskShop, name: ['新春求符', 'New Year Charms'] },
  ]),
  table('ShopGoods', { shop: EMShopType.FireworksCoinShop }, [
    { id: 111_300, showAwardType: Value.BoostTicket, showAwardCount: 1, limit: 1, limitReset: 'day' },
    { id: 111_301, showAwardType: TubeA, showAwardCount: 1, price: [FireBindCoin, 3] },
    { id: 111_302, showAwardType: TubeB, showAwardCount: 1, price: [FireBindCoin, 8] },
    {
      id: 111_303,
      showAwardType: Value.Box,
      showAwardCount: 10,
      price: [FireBindCoin, 20],
      limit: 10,
      limitReset: 'day',
    },
    {
      id: 111_304,
      showAwardType: Value.Ticket,
      showAwardCount: 2,
      price: [FireBindCoin, 25],
      limit: 3,
      limitReset: 'day',
    },
    {
      id: 111_305,
      showAwardType: Value.BoostTicket,
      showAwardCount: 5,
      price: [FireBindCoin, 30],
      limit: 5,
      limitReset: 'day',
    },
    { id: 111_306, showAwardType: Value.Diamond, showAwardCount: 50, price: [FireBindCoin, 100], limit: 10 },
    { id: 111_307, showAwardType: Value.PetTicket, showAwardCount: 1, price: [FireBindCoin, 120], limit: 10 },
    { id: 111_308, showAwardType: Value.WingGoldenTicket, showAwardCount: 2, price: [FireBindCoin, 80], limit: 10 },
  ]),
  table('ShopGoods', [
    {
      id: LUCKY_CHARM,
      shop: EMShopType.FireworksTaskShop,
      name: ['鸿运符', 'Charm of Fortune'],
      showAwardType: FireCoin,
      showAwardCount: 60,
      price: [50_200_000, 600],
      limit: 1,
    },
  ]),

  ...packShop(EMShopType.FireworksGift, ['新年福袋', 'Lucky Bags'], 200_500, [
    {
      name: ['每日福袋', 'Bag of the Day'],
      items: [
        [FireBindCoin, 30],
        [TubeA, 3],
        [TubeB, 1],
      ],
      limitReset: 'day',
    },
    {
      name: ['小小福袋', 'Little Bag'],
      yuan: 6,
      items: [
        [FireCoin, 60],
        [Value.FireA, 10],
      ],
      limit: 5,
    },
    {
      name: ['如意福袋', 'Bag of Wishes'],
      yuan: 30,
      items: [
        [FireCoin, 320],
        [Value.FireB, 20],
        [TubeB, 10],
      ],
      limit: 3,
    },
    {
      name: ['满堂红福袋', 'Grand Bag'],
      yuan: 98,
      items: [
        [FireCoin, 1080],
        [Fireworks, 10],
        [Value.Diamond, 500],
      ],
      limit: 3,
    },
  ]),

  texts({
    fireworksIsEnd: ['烟花庆典活动已结束', 'The Fireworks Festival has ended'],
    fireworksEndsIn: ['{0}后结束', '{0} left'],
    fireworksClosesIn: ['活动已结束，{0}后关闭', 'Over. Closes in {0}'],
    fireworksHours: ['hh时mm分', ''], // where there is none, hours and minutes read as everywhere
    fireworksRules: ['焰火庆典说明', 'Festival Rules'],
    fireworksWorkshopRules: ['焰火工坊说明', 'Workshop Rules'],
    purchaseConfirmation: ['购买确认', 'Buy These?'],
    fireworksAllBuy: ['共需购买', 'You get'],
    spend: ['花费', 'Price'],
    fireworksPurchaseNotes: ['注意：绑定烟火币不足时，将消耗烟火币', 'Your bound fire coins are spent first.'],
    UIBloomFireworks: ['烟花', 'Fireworks'],
    UIBloomFirecrackers: ['鞭炮', 'Crackers'],
    UIBloomDischarge: ['燃放', 'Set Off'],
    UIBloomFireworksWorkshop: ['焰火工坊', 'Workshop'],
    UIBloomFireworksBazaar: ['焰火集市', 'Market'],
    UIBloomMakeRank: ['制作排行', 'Makers'],
    UIBloomDischargeRank: ['燃放排行', 'Shows'],
    UIBloomNewYearShop: ['年货小店', 'Shop'],
    UIBloomNewYearsTalisman: ['新春求符', 'Charms'],
    fireworksNewYearBlessingBag: ['新年福袋', 'Lucky Bags'],
    FirecrackerNotEnough: ['鞭炮数量不足', 'You need more firecrackers'],
    FireworksNotEnough: ['烟花数量不足', 'You need more fireworks'],
    fireworksSeeRewards: ['查看奖励', 'View Rewards'],
    fireworksIncentivesForSettingOff: ['燃放奖励', 'Rewards'],
    fireworksViewingDegree: ['观赏度', 'Show points'],
    fireworksFixedRewards: ['固定奖励', 'Guaranteed'],
    fireworksRandomRewards: ['随机奖励', 'One random reward for each'],
    'fireworksProficiency_:': ['熟练度：', 'Skill: '],
    'fireworksHighProbabilityOfSuccess_:': ['大成功几率：', 'Great success: '],
    fireworksMake: ['制作', 'Make'],
    fireworksPractice: ['多制作，熟练度越高，大成功几率越高！', 'The more you make, the better your chances!'],
    fireworksIncreaseProbability: ['邀请好友协助 提高大成功几率！', 'Invite a friend for a better chance!'],
    'fireworksCo-production': ['协力制作', 'Is helping'],
    fireworksInvite: ['邀请好友', 'Invite'],
    fireworksProductionIsMissing: ['全部制作缺少', 'Missing'],
    fireworksNoPowder: ['火药，开启宝箱可获得', 'Powder, from chests'],
    fireworksNothingMissing: ['材料充足', 'Nothing'],
    'fireworksOne-clickPurchase': ['一键购买', 'Buy All'],
    fireworksMadeSuccessfully: ['制作成功', 'Well Made'],
    fireworksGreatSuccess: ['大成功', 'Great Success'],
    fireworksLacks: ['{0}不足', 'You need more {0}'],
    fireworksLacksBuy: ['{0}不足，是否前往购买？', 'You need more {0}. Buy some?'],
    fireworksHelpTooLate: ['协助失败\n活动已结束', 'You’re too late to help.\nThe festival has ended.'],
    fireworksHelpExpired: ['协助失败\n协助链接过期', 'You’re too late to help.\nThis link has expired.'],
    fireworksHelpTaken: ['协助失败\n已有其他玩家进行协助', 'You’re too late to help.\nSomeone else got there first.'],
  }),
];
