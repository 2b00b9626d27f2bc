import { type Columns, type ItemCount, numbered, type Text, table } from '../../app/data';
import { EMValueItemId as Value } from '../../items/enums';
import { EMAideSkillId as Skill } from './EMAideSkillId';

const DAY = 86_400;

const aideBase = {
  /** Helpers whom a player can have. */
  aideOwnedMax: 20,
  /** In keepsakes. */
  aideUnbindCost: 30,
  /** What starting over as a helper costs, in diamonds. */
  aideResetCost: 100,
  /** Prices on the market, in keepsakes. */
  aidePriceMin: 50,
  aidePriceMax: 9999,
  /** What it costs to offer a helper there, in keepsakes. */
  aideShelveCost: 10,
  /** Keepsakes that a player can send in a day, and friends' explorations that he can help with. */
  aideGiftDailyNum: 5,
  aideDailyHelpCnt: 3,
  /** So many seconds after it was sent nobody can open a gift any more. */
  aideGiftExpireTime: DAY,
};

declare global {
  interface GameTables {
    AideBase: Columns<typeof aideBase>;
    /** What helpers are good at. The more of it those have who explore, the more they bring home. */
    AideAttribute: {
      id: number;
      name: string;
      /** From these values on it shows in blue, purple and orange. */
      quanlityThreshold: number[];
    };
    AideSkill: {
      id: number;
      /** The only post at which it works: a row of AideDeployment. */
      scope: number;
      /** 1 to 9 */
      quality: number;
      /** How much it adds: a number, or a part such as 0.1. */
      effectCoe1: number;
      name: string;
      desc: string;
    };
    /** Posts, each for three helpers. */
    AideDeployment: {
      id: number;
      name: string;
      /** A helper can take a place once this area is fully explored: rows of AideExplore. */
      areas: number[];
    };
    AideLevel: {
      id: number;
      /** Keepsakes to the next level; 0 at the highest. */
      cost: number;
    };
    /** Areas, in the order in which the player finds them. */
    AideExplore: {
      id: number;
      name: string;
      /** Its picture, which areas/art.ts draws. */
      icon: string;
      /** Seconds until the helpers are back. */
      time: number;
      countMax: number;
      /** How much of the area they explore at a time, in percent. */
      completedDegree: number;
      /** Keepsakes for the whole area. */
      completeReward: number;
    };
    /** What helpers come upon. The columns below the texts have an entry for each option. */
    AideEvent: {
      id: number;
      desc: string;
      /** What a helper says to it. */
      aideDesc: string;
      optionsDescs: string[];
      /** One of those sent needs this skill (AideSkill); 0: none. */
      optionSkill: number[];
      /** So many friends have to help; 0: none. */
      optionHelp: number[];
      /** What it brings. */
      itemId: number[];
      itemCount: number[];
    };
  }
}

const LEVELS = 30;

/** Posts by the hundreds of the skills that work there. */
const [TRADE, MOUNTS, FISHING, ARENA, TREASURE] = [1, 3, 4, 5, 6];

type Option = { text: Text; skill?: Skill; help?: number; item: ItemCount };

function event(id: number, desc: Text, aideDesc: Text, options: Option[]) {
  return {
    id,
    desc,
    aideDesc,
    optionsDescs: options.map(({ text }) => text),
    optionSkill: options.map(({ skill = 0 }) => skill),
    optionHelp: options.map(({ help = 0 }) => help),
    itemId: options.map(({ item }) => item[0]),
    itemCount: options.map(({ item }) => item[1]),
  };
}

export default [
  table('AideBase', aideBase),

  table('AideAttribute', [
    { id: 1, name: ['体力', 'Stamina'], quanlityThreshold: [20, 40, 70] },
    { id: 2, name: ['机敏', 'Wits'], quanlityThreshold: [20, 40, 70] },
    { id: 3, name: ['手艺', 'Craft'], quanlityThreshold: [20, 40, 70] },
    { id: 4, name: ['口才', 'Charm'], quanlityThreshold: [20, 40, 70] },
  ]),

  table('AideLevel', [...numbered(1, LEVELS - 1, (id) => ({ id, cost: 5 + 5 * id })), { id: LEVELS, cost: 0 }]),

  table('AideDeployment', [
    { id: FISHING, name: ['渔场', 'Fishing'], areas: [1, 2, 4] },
    { id: MOUNTS, name: ['马场', 'Stable'], areas: [1, 2, 4] },
    { id: ARENA, name: ['竞技场', 'Arena'], areas: [1, 3, 5] },
    { id: TRADE, name: ['商船', 'Boat'], areas: [1, 3, 5] },
    { id: TREASURE, name: ['寻宝', 'Treasure'], areas: [2, 3, 6] },
  ]),

  table('AideSkill', [
    {
      ...{ id: Skill.AddTradeInitCangKu, scope: TRADE, quality: 2, effectCoe1: 20 },
      name: ['堆货能手', 'Stacker'],
      desc: ['航海贸易的初始仓库增加20', 'Start Sea Trade with 20 more warehouse room'],
    },
    {
      ...{ id: Skill.AddTradeInitBi, scope: TRADE, quality: 3, effectCoe1: 300 },
      name: ['小金库', 'Nest Egg'],
      desc: ['航海贸易的初始资金增加300', 'Start Sea Trade with 300 more coins'],
    },
    {
      ...{ id: Skill.BuyWarehouseCost, scope: TRADE, quality: 3, effectCoe1: 0.2 },
      name: ['老木匠', 'Old Carpenter'],
      desc: ['仓库全部扩建后，继续扩建的价格降低20%', 'The last warehouse extensions cost 20% less'],
    },
    {
      ...{ id: Skill.BuyWarehouseJianShaoBaiFenBi, scope: TRADE, quality: 4, effectCoe1: 0.1 },
      name: ['砍价高手', 'Haggler'],
      desc: ['扩建仓库的价格降低10%', 'All warehouse extensions cost 10% less'],
    },
    {
      ...{ id: Skill.TradeGoodsNotInBoatSellBaiFenBi, scope: TRADE, quality: 5, effectCoe1: 0.5 },
      name: ['三寸不烂之舌', 'Silver Tongue'],
      desc: ['对方不收的货物也能卖到买价的50%', 'Sell unwanted goods for 50% of what you paid'],
    },
    {
      ...{ id: Skill.AddMountLiangCaoXiaoLv, scope: MOUNTS, quality: 2, effectCoe1: 0.1 },
      name: ['割草好手', 'Reaper'],
      desc: ['坐骑探索获得的粮草增加10%', 'Exploring mounts find 10% more carrots'],
    },
    {
      ...{ id: Skill.AddMountGrid, scope: MOUNTS, quality: 5, effectCoe1: 1 },
      name: ['驯马师', 'Horse Whisperer'],
      desc: ['坐骑探索的位置增加1个', 'One more mount can explore'],
    },
    {
      ...{ id: Skill.AddFishOrderAward, scope: FISHING, quality: 4, effectCoe1: 0.2 },
      name: ['鱼贩子', 'Fishmonger'],
      desc: ['钓鱼订单的奖励增加20%', 'Fish orders pay 20% more'],
    },
    {
      ...{ id: Skill.AddFishEnergyMaximum, scope: FISHING, quality: 2, effectCoe1: 20 },
      name: ['耐心', 'Patience'],
      desc: ['钓鱼体力上限增加20', 'You can hold 20 more fishing energy'],
    },
    {
      ...{ id: Skill.FightItemLimitCount, scope: ARENA, quality: 3, effectCoe1: 5 },
      name: ['陪练', 'Sparring Partner'],
      desc: ['挑战券上限增加5', 'You can hold 5 more arena tickets'],
    },
    {
      ...{ id: Skill.skill_605, scope: TREASURE, quality: 4, effectCoe1: 1 },
      name: ['幸运星', 'Lucky Star'],
      desc: ['每天可多获得1次免费寻宝', 'One more free Treasure Hunt roll a day'],
    },
  ]),

  table('AideExplore', [
    {
      ...{ id: 1, icon: 'helper_area_1', time: 60, countMax: 2, completedDegree: 50, completeReward: 30 },
      name: ['风车草甸', 'Windmill Meadow'],
    },
    {
      ...{ id: 2, icon: 'helper_area_2', time: 1800, countMax: 2, completedDegree: 34, completeReward: 60 },
      name: ['蘑菇林地', 'Mushroom Wood'],
    },
    {
      ...{ id: 3, icon: 'helper_area_3', time: 3600, countMax: 3, completedDegree: 25, completeReward: 100 },
      name: ['旧矿坑', 'Old Mine'],
    },
    {
      ...{ id: 4, icon: 'helper_area_4', time: 7200, countMax: 3, completedDegree: 25, completeReward: 150 },
      name: ['贝壳海湾', 'Shell Bay'],
    },
    {
      ...{ id: 5, icon: 'helper_area_5', time: 14_400, countMax: 4, completedDegree: 20, completeReward: 220 },
      name: ['雾中遗迹', 'Misty Ruins'],
    },
    {
      ...{ id: 6, icon: 'helper_area_6', time: 28_800, countMax: 5, completedDegree: 20, completeReward: 350 },
      name: ['雪峰之巅', 'Snowy Summit'],
    },
  ]),

  table('AideEvent', [
    event(
      1,
      [
        '路边停着一辆陷进泥里的货车，车夫急得直跺脚。',
        'A cart is stuck in the mud, and the driver is at his wits’ end.',
      ],
      ['车上好像装着不少好东西！', 'It looks like it’s full of good stuff!'],
      [
        { text: ['帮忙推车', 'Help push'], item: [Value.Gold, 500] },
        { text: ['重新码好货物', 'Reload the cart'], skill: Skill.AddTradeInitCangKu, item: [Value.AideCoin, 15] },
        { text: ['叫朋友一起来推', 'Push it with a friend'], help: 1, item: [Value.Diamond, 30] },
      ],
    ),
    event(
      2,
      ['小溪里银光闪闪，一大群鱼正逆流而上。', 'The stream is glittering. A whole shoal of fish is swimming by!'],
      ['要是带了鱼竿就好了……', 'If only we had a fishing rod…'],
      [
        { text: ['徒手捞几条', 'Catch some by hand'], item: [Value.Silver, 50] },
        { text: ['静静等大鱼', 'Wait for the big one'], skill: Skill.AddFishEnergyMaximum, item: [Value.Pearl, 5] },
        { text: ['和朋友拉网', 'Use a net with a friend'], help: 1, item: [Value.AideCoin, 20] },
      ],
    ),
    event(
      3,
      ['一匹野马在草丛里探出头来，好奇地看着你们。', 'A wild horse peeks out of the grass, as curious as you are.'],
      ['别出声，它会跑的！', 'Shh, or it’ll run away!'],
      [
        { text: ['慢慢绕开', 'Walk around it'], item: [Value.Gold, 400] },
        {
          text: ['割一把嫩草喂它', 'Feed it fresh grass'],
          skill: Skill.AddMountLiangCaoXiaoLv,
          item: [Value.Reins, 10],
        },
        { text: ['和朋友围住它', 'Surround it with friends'], help: 2, item: [Value.Reins, 20] },
      ],
    ),
    event(
      4,
      [
        '石门上刻着一只铁拳，门后传来挑战的吼声。',
        'There’s an iron fist carved into the door. Behind it, someone is shouting for a fight!',
      ],
      ['我……我在后面给你加油！', 'I… I’ll cheer you on from back here!'],
      [
        { text: ['敲门问路', 'Knock and ask the way'], item: [Value.Gold, 600] },
        { text: ['接受挑战', 'Accept the challenge'], skill: Skill.FightItemLimitCount, item: [Value.Ticket, 3] },
        { text: ['和朋友一起上', 'Fight alongside friends'], help: 2, item: [Value.Diamond, 50] },
      ],
    ),
    event(
      5,
      ['树洞里藏着一只上了锁的旧箱子。', 'There’s an old chest hidden in a hollow tree. It’s locked.'],
      ['摇一摇，里面叮当响！', 'Give it a shake. It jingles!'],
      [
        { text: ['整箱搬走', 'Take the whole chest'], item: [Value.Box, 20] },
        { text: ['凭运气试密码', 'Guess the code'], skill: Skill.skill_605, item: [Value.Diamond, 40] },
        { text: ['请朋友帮忙撬开', 'Force it open with a friend'], help: 1, item: [Value.BoostTicket, 5] },
      ],
    ),
  ]),
];
