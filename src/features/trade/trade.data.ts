import { errors, type Text, table, texts } from '../../app/data';
import { EMValueItemId } from '../../items/enums';
import type { RankRewardRow } from '../arena/ranking/RankManager';
import { EMShopType } from '../shops/EMShopType';
import { TradeTaskType } from './TradeTaskType';
import { describeTask } from './tasks/describeTask';

declare global {
  interface GameTables {
    /** What boats bring and buy. */
    TradeGoods: {
      id: number;
      name: string;
      icon: string;
      /** For one, on a quiet day. */
      price: number;
    };
    /** What boats tell of the next one's prices. */
    TradeRumor: {
      id: number;
      /** Row of TradeGoods, and whether its price is said to rise. */
      goods: number;
      rises: boolean;
      desc: string;
      /** What the next boat tells: it was true, false, or the opposite came about. */
      trueback: string;
      falseback: string;
      reverseback: string;
    };
    /** What the places of a round bring. */
    TradeRankReward: RankRewardRow & { rankRange: number };
    /** What traders are asked to do. Of each group they see one task at a time. */
    TradeTasks: {
      id: number;
      group: number;
      type: TradeTaskType;
      need: number;
      name: string;
      desc: string;
      itemType: number[];
      itemCount: number[];
    };
  }
}

const { Box, BoostTicket, Diamond, Gold, Ticket, TradeMedal } = EMValueItemId;

interface Goods {
  name: readonly [chinese: string, english: string];
  icon: string;
  price: number;
  /** Why they become dear, and why cheap. */
  rise: Text;
  fall: Text;
}

const GOODS: Goods[] = [
  {
    name: ['柠檬', 'Lemons'],
    icon: 'trade_lemon',
    price: 8,
    rise: ['船医说，下一船水手都要吃柠檬。', 'The ship’s doctor wants lemons for every sailor on the next boat.'],
    fall: ['南方的柠檬园今年大丰收。', 'The southern lemon groves are bursting with fruit.'],
  },
  {
    name: ['羊毛', 'Wool'],
    icon: 'trade_wool',
    price: 14,
    rise: ['北方提前下雪了，人人都想织毛衣。', 'Snow has come early up north, and everybody is knitting.'],
    fall: ['牧羊人昨天剪了三千只羊。', 'The shepherds sheared three thousand sheep yesterday.'],
  },
  {
    name: ['蜂蜜', 'Honey'],
    icon: 'trade_honey',
    price: 22,
    rise: ['一头熊闯进了蜂场。', 'A bear has found the beehives.'],
    fall: ['满山的花都开了，蜜蜂忙坏了。', 'The hills are in bloom, and the bees are working overtime.'],
  },
  {
    name: ['茶叶', 'Tea'],
    icon: 'trade_tea',
    price: 32,
    rise: ['女王要办一场千人茶会。', 'The queen has invited a thousand guests to tea.'],
    fall: ['听说城里人都改喝咖啡了。', 'They say the whole town drinks coffee these days.'],
  },
  {
    name: ['香料', 'Spices'],
    icon: 'trade_spice',
    price: 45,
    rise: ['运香料的骆驼队迷路了。', 'The spice caravan has got lost.'],
    fall: ['大厨们流行起清淡口味。', 'The best chefs have gone off spicy food.'],
  },
  {
    name: ['丝线', 'Silk'],
    icon: 'trade_silk',
    price: 62,
    rise: ['公主订了一件百层长裙。', 'The princess has ordered a dress with a hundred layers.'],
    fall: ['裁缝们关门度假去了。', 'All the tailors have gone on holiday.'],
  },
  {
    name: ['陶瓮', 'Pottery'],
    icon: 'trade_pottery',
    price: 84,
    rise: ['一只猫溜进了陶器店。', 'A cat has got into the pottery shop.'],
    fall: ['渔夫捞起了一整船古陶瓮。', 'Fishermen have hauled up a whole wreck full of old pots.'],
  },
  {
    name: ['珊瑚', 'Coral'],
    icon: 'trade_coral',
    price: 110,
    rise: ['暴风雨要来了，没人敢下海。', 'A storm is coming, and the divers are staying home.'],
    fall: ['潜水员发现了新的珊瑚湾。', 'Divers have found a new bay full of coral.'],
  },
  {
    name: ['珍珠', 'Pearls'],
    icon: 'trade_pearl',
    price: 145,
    rise: ['今年的新娘都要戴珍珠。', 'Every bride wants to wear pearls this year.'],
    fall: ['市场上混进了假珍珠。', 'Somebody has been selling glass beads as pearls.'],
  },
  {
    name: ['水晶球', 'Crystal balls'],
    icon: 'trade_crystal',
    price: 190,
    rise: ['占卜师大会就要开幕了。', 'The fortune tellers’ convention opens soon.'],
    fall: ['占卜师们说：别买水晶球。', 'The fortune tellers say not to buy crystal balls.'],
  },
];

const rumour = (index: number, rises: boolean) => {
  const { name, rise, fall } = GOODS[index];
  const [chinese, english] = name;
  const news = (text: string, translated: string): Text => [`${chinese}${text}`, `${english}: ${translated}`];
  const soared = 'the price has soared';
  const dropped = 'the price has dropped';
  return {
    id: 2 * index + (rises ? 1 : 2),
    goods: index + 1,
    rises,
    desc: rises ? rise : fall,
    trueback: news(rises ? '果然涨价了！' : '果然跌价了！', `${rises ? soared : dropped}, just as they said!`),
    falseback: news('的传言是假的，价格没变。', 'just a rumour, the price hasn’t changed.'),
    reverseback: news(rises ? '不涨反跌！' : '不跌反涨！', `quite the opposite, ${rises ? dropped : soared}!`),
  };
};

/** The first place of each band, and its medals, gold and diamonds. */
const BANDS: [first: number, medals: number, gold: number, diamonds: number][] = [
  [1, 60, 5000, 50],
  [2, 45, 4000, 30],
  [3, 35, 3000, 20],
  [4, 25, 2000, 10],
  [7, 15, 1000, 5],
];
const LAST_PLACE = 10;

const task = (id: number, type: TradeTaskType, need: number, medals: number) => ({
  id,
  group: type,
  type,
  need,
  ...describeTask(type, need),
  itemType: [TradeMedal, Gold],
  itemCount: [medals, 20 * medals],
});

export default [
  table(
    'TradeGoods',
    GOODS.map(({ name, icon, price }, index) => ({ id: index + 1, name, icon, price })),
  ),
  table(
    'TradeRumor',
    GOODS.flatMap((_, index) => [rumour(index, true), rumour(index, false)]),
  ),
  table(
    'TradeRankReward',
    BANDS.map(([rankRange, ...rewardCount], index) => {
      const last = (BANDS[index + 1]?.[0] ?? LAST_PLACE + 1) - 1;
      const rankRangeShow = last === rankRange ? `${rankRange}` : `${rankRange}-${last}`;
      return { id: index + 1, rankRange, rankRangeShow, reward: [TradeMedal, Gold, Diamond], rewardCount };
    }),
  ),
  table('TradeTasks', [
    task(101, TradeTaskType.Buy, 1, 5),
    task(102, TradeTaskType.Buy, 50, 10),
    task(103, TradeTaskType.Buy, 200, 15),
    task(104, TradeTaskType.Buy, 1000, 30),
    task(201, TradeTaskType.Sell, 1, 5),
    task(202, TradeTaskType.Sell, 50, 10),
    task(203, TradeTaskType.Sell, 200, 15),
    task(204, TradeTaskType.Sell, 1000, 30),
    task(301, TradeTaskType.Round, 1, 10),
    task(302, TradeTaskType.Round, 5, 20),
    task(303, TradeTaskType.Round, 20, 40),
  ]),

  table('Shop', [{ id: EMShopType.TradeShop, name: ['航海商店', 'Trade Shop'] }]),
  table('ShopGoods', { shop: EMShopType.TradeShop, limitReset: 'day' }, [
    { id: 100701, showAwardType: Box, showAwardCount: 10, price: [TradeMedal, 20], limit: 5 },
    { id: 100702, showAwardType: BoostTicket, showAwardCount: 5, price: [TradeMedal, 25], limit: 5 },
    { id: 100703, showAwardType: Diamond, showAwardCount: 20, price: [TradeMedal, 60], limit: 3 },
    { id: 100704, showAwardType: Gold, showAwardCount: 5, price: [TradeMedal, 15] },
    { id: 100705, showAwardType: Ticket, showAwardCount: 2, price: [TradeMedal, 40], limit: 2 },
    { id: 100706, showAwardType: EMValueItemId.WingTicket, showAwardCount: 10, price: [TradeMedal, 50], limit: 2 },
  ]),

  table('Help', { interface: '航海贸易' }, [
    {
      id: 2901,
      name: ['航海贸易', 'Sea Trade'],
      desc: [
        '每局5分钟，与九位商人同场竞技。\n每30秒有一艘商船靠岸：低价买入货物，高价卖给后面的船。结束时资产最多者获胜。',
        'A round lasts 5 minutes, and you trade against nine other players.\nA boat arrives every 30 seconds. Buy cheap from one and sell to another for more. The richest trader at the end wins.',
      ],
    },
    {
      id: 2902,
      name: ['传言', 'Rumours'],
      desc: [
        '每艘船会带来一条关于下一艘船价格的传言。\n传言多半是真的，但有时是假的，甚至完全相反。',
        'Each boat brings a rumour about the next one’s prices.\nMost are true. Some are false, and now and then the exact opposite happens.',
      ],
    },
    {
      id: 2903,
      name: ['货仓与资产', 'Warehouse and Assets'],
      desc: [
        '货仓空间可以用贸易币扩充，仅在本局有效。\n结束时未卖出的货物只按买入价的25%计入资产，记得及时出手！',
        'You can buy more room with trade coins. It lasts for the round.\nGoods you haven’t sold by the end only count for a quarter of what you paid. Sell in time!',
      ],
    },
  ]),

  errors({
    TRADE_OVER: ['本局贸易已经结束', 'This round is over'],
    TRADE_RUNNING: ['你已在贸易中', 'You’re already trading'],
    TRADE_BOAT_GONE: ['贸易商船已经离开', 'That boat has left'],
    TRADE_NO_ROOM: ['货仓空间不足', 'Your warehouse doesn’t have room for that'],
    TRADE_LATE: ['已过进入时间', 'It’s too late to join'],
    TRADE_HELPERS_FULL: ['出战的好友助手已满', 'You already have all the partners you can take'],
  }),

  texts({
    // {0} is a line break, {1} a percentage
    tradeSellNotInBoatDesc: [
      '当前商船不收购该货物，{0}只能以买入价的{1}出售',
      'This boat doesn’t want these,{0}so it only pays {1} of what you paid',
    ],
    lun: ['轮', ''],
    tradeTurnEnd: ['，', ', '],
    tips_UITradeGame_boatZoule: ['贸易商船走了...', 'The boat has left'],
    tips_UITradeGame_tradeMoneyIsNotEnough: ['贸易币不足，无法买入', 'You need more trade coins'],
    tips_UITradeGame_tradeCangKuIsFull: ['货仓已满，无法买入', 'Your warehouse is full'],
    initTradeMoney: ['初始贸易币', 'Starting coins'],
    initTradeCangKu: ['初始仓库', 'Starting room'],

    UITrade_join: ['参加贸易', 'Join a Round'],
    UITrade_enter: ['前往码头', 'To the Docks'],
    UITrade_result: ['查看结算', 'View Result'],
    UITrade_endsIn: ['本局剩余时间', 'The round ends in'],
    UITrade_over: ['本局贸易已结束', 'Your round is over'],
    UITrade_opensIn: ['距离下次开放', 'Next round in'],
    UITrade_notPlanned: ['近期没有商船靠岸', 'No boats are expected for now'],
    UITrade_tasks: ['任务', 'Tasks'],
    UITrade_shop: ['商店', 'Shop'],
    // {0} is a line break
    UITrade_noHelpers: ['有好友助手未选择,{0}是否前往调整', 'You can take another partner.{0}Choose one first?'],
    UITrade_chooseHelpers: ['选择助手', 'Choose'],
    UITrade_joinAnyway: ['直接参加', 'Join Anyway'],

    UITradeReadyWindow_title: ['准备出航', 'Ready to Trade'],
    UITradeReadyWindow_more: ['花费{0}钻石，带{1}贸易币开局', 'Start with {1} coins for {0} diamonds'],
    UITradeReadyWindow_go: ['开始贸易', 'Start Trading'],

    UITradeGame_waiting: ['商船靠岸中，请稍候', 'A boat is on its way'],
    UITradeGame_rumour: ['传言', 'Rumour'],
    UITradeGame_news: ['消息', 'News'],
    UITradeGame_warehouse: ['货仓', 'Warehouse'],
    UITradeGame_extend: ['扩充货仓', 'More Room'],
    UITradeGame_largest: ['已无法扩充', 'Max Size'],
    UITradeGame_unwanted: ['不收购', 'No sale'],
    UITradeGame_empty: [
      '货仓是空的。低价买入，等下一艘船再高价卖出！',
      'Nothing here yet. Buy cheap, then sell to the next boat for more!',
    ],

    UITradeGameGoodsBuy_price: ['单价：{0}', 'Price: {0}'],
    UITradeGameGoodsBuy_room: ['货仓剩余空间：{0}', 'Room left: {0}'],
    UITradeGameGoodsSell_title: ['出售', 'Sell'],
    UITradeGameGoodsSell_held: ['拥有：', 'You have: '],
    UITradeGameGoodsSell_paid: ['买入均价：', 'You paid: '],
    UITradeGameBuyCapacity_desc: ['增加{0}格空间，仅本局有效', 'Room for {0} more goods in this round'],
    UITradeGameBuyCapacity_done: ['货仓扩充成功', 'You have more room now'],

    UITradeTeam_title: ['商人', 'Traders'],
    UITradeTeam_me: ['我', 'You'],
    UITradeRank_title: ['贸易排名', 'Ranking'],
    UITradeGameResult_title: ['贸易结算', 'Trade Results'],
    UITradeGameResult_place: ['本局名次', 'Your rank'],
  }),
];
