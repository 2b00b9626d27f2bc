import { type ItemCount, type Text, table, texts } from '../../app/data';
import { EMValueItemId as Value } from '../../items/enums';
import { type GiftPack, packShop } from '../shops/packShop';
import { EMWeeklyType } from './EMWeeklyType';

/** What one week has to do and to sell. */
interface WeekData {
  tasks: EMWeeklyType;
  shop: EMWeeklyType;
  levelUp: EMWeeklyType;
  /** Its first task; its goods and shops are numbered from this number too. */
  firstId: number;
  name: Text;
  levelItem: Value;
  /** The event that its tasks count, what it is called, and how often for each task. */
  counts: keyof PlayerEvents;
  desc: (times: number) => Text;
  times: [number, number, number, number, number, number];
  /** What this week is good for: its presents are mostly of that. */
  treat: Value;
}

const week = ({ firstId, name, levelItem, treat, ...week }: WeekData) => {
  const REWARDS: ItemCount[][] = [
    [[treat, 5]],
    [
      [treat, 10],
      [Value.Gold, 2000],
    ],
    [
      [treat, 20],
      [Value.Diamond, 60],
    ],
    [[Value.BoostTicket, 3]],
    [
      [Value.BoostTicket, 5],
      [Value.Ticket, 5],
    ],
    [
      [Value.PetTicket, 3],
      [Value.Diamond, 120],
    ],
  ];
  const gift = (level: number, ...items: ItemCount[]): GiftPack => ({ name, items, check: [levelItem, level] });
  const shop = firstId;
  const levelUp = firstId + 1;
  return [
    table(
      'ActivityTasks',
      week.times.map((times, index) => ({
        id: firstId + index,
        activity: week.tasks,
        counts: week.counts,
        request: times,
        desc: week.desc(times),
        rewards: REWARDS[index],
        // Three chains: for a day, for some days, for the whole week.
        group: Math.floor(index / 2) + 1,
      })),
    ),
    table('ActivityShopConfig', [
      { id: week.shop, shopId: shop },
      { id: week.levelUp, shopId: levelUp },
    ]),
    ...packShop(shop, name, 10 * firstId, [
      {
        name: ['每日小礼', 'Daily Treat'],
        items: [
          [treat, 5],
          [Value.Gold, 1000],
        ],
        limitReset: 'day',
      },
      {
        name: ['本周特惠', 'Week’s Special'],
        yuan: 6,
        items: [
          [Value.Diamond, 120],
          [treat, 30],
        ],
        limit: 3,
      },
      {
        name: ['本周豪礼', 'Week’s Finest'],
        yuan: 30,
        items: [
          [Value.Diamond, 400],
          [treat, 100],
          [Value.PetTicket, 5],
        ],
      },
      { ...gift(5, [treat, 60], [Value.BoostTicket, 10]), yuan: 12 },
      { ...gift(15, [treat, 150], [Value.PetTicket, 10], [Value.Diamond, 300]), yuan: 45 },
    ]),
    ...packShop(levelUp, name, 10 * firstId + 10, [
      gift(1, [treat, 5]),
      gift(2, [Value.Gold, 3000], [Value.BoostTicket, 1]),
      gift(4, [treat, 15], [Value.Diamond, 30]),
      gift(7, [Value.Ticket, 5], [Value.BoostTicket, 3]),
      gift(10, [treat, 30], [Value.PetTicket, 2]),
      gift(15, [Value.Diamond, 150], [Value.BoxLevelStone, 5]),
      gift(20, [treat, 80], [Value.PetTicket, 5], [Value.Diamond, 200]),
    ]),
  ];
};

export default [
  texts({
    shop: ['商店', 'Shop'],
    weeklyNew_text1: ['捕鱼周', 'Fishing'],
    weeklyNew_text2: ['开箱周', 'Chests'],
    weeklyNew_text3: ['竞技周', 'Arena'],
    UIFisivityFishFund_title: ['等级奖励', 'Level Rewards'],
    UIActivityWeeklyNewShop_title: ['每周商店', 'Weekly Shop'],
    UIActivityWeeklyNewShop_levels: ['等级特惠', 'Level Deals'],
  }),

  ...week({
    tasks: EMWeeklyType.weeklyFishTasks,
    shop: EMWeeklyType.weeklyFishShop,
    levelUp: EMWeeklyType.weeklyFishLevelUp,
    firstId: 7410,
    name: ['捕鱼周礼包', 'Fishing Week Pack'],
    levelItem: Value.WeeklyFishLevel,
    counts: 'catchFish',
    desc: (times) => [`钓到 ${times} 条鱼`, `Catch ${times} fish`],
    times: [5, 20, 60, 100, 200, 400],
    treat: Value.Ticket,
  }),
  ...week({
    tasks: EMWeeklyType.weeklyBoxTasks,
    shop: EMWeeklyType.weeklyBoxShop,
    levelUp: EMWeeklyType.weeklyBoxLevelUp,
    firstId: 7420,
    name: ['开箱周礼包', 'Chest Week Pack'],
    levelItem: Value.WeeklyBoxLevel,
    counts: 'openBox',
    desc: (times) => [`开启宝箱 ${times} 次`, `Open ${times} chests`],
    times: [5, 30, 100, 200, 400, 800],
    treat: Value.Box,
  }),
  ...week({
    tasks: EMWeeklyType.weeklyBattleTasks,
    shop: EMWeeklyType.weeklyBattleShop,
    levelUp: EMWeeklyType.weeklyBattleLevelUp,
    firstId: 7430,
    name: ['竞技周礼包', 'Arena Week Pack'],
    levelItem: Value.WeeklyBattleLevel,
    counts: 'fight',
    desc: (times) => [`在竞技场战斗 ${times} 次`, `Fight ${times} times in the Arena`],
    times: [1, 5, 15, 20, 40, 80],
    treat: Value.Ticket,
  }),
];
