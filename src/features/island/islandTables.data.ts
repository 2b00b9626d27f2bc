import { numbered, type Text, table, type WrittenRow } from '../../app/data';
import { EMPropertyType as Type, EMValueItemId as Value } from '../../items/enums';
import type { RankRewardRow } from '../arena/ranking/RankManager';
import { type FishFigure, figureOf } from '../fishing/fishing.data';
import { FISH_KINDS, type FishKind } from '../fishing/kinds';

declare global {
  interface GameTables {
    /** What holds for the whole island. */
    FishActBase: {
      /** Seconds that a group waits which doesn't fill up. */
      fishActGroupJoinTime: number;
      /** Entries in a period. */
      fishActJoinMax: number;
      /** Seconds before the period's end from which nobody can join. */
      fishActJoinEndTime: number;
      /** The bait that never runs out. */
      fishActBaitInitId: number;
      fishIslandText: string;
      fishIslandTipText: string;
      fishActStartTimeText: string;
    };
    /** What bites there, and what it is worth on the island. */
    FishAct: FishFigure & {
      id: number;
      /** {@link EMFishType} */
      type: number;
      /** {@link EMFishActQuality} */
      quality: number;
      minLen: number;
      maxLen: number;
      /** Points for the group's ranking, at the least length. */
      score: number;
      /** What comes along, and how many of each. */
      sellItems: number[];
      sellCounts: number[];
      /** What it does in the island's aquarium, at the least length. */
      effectType: number[];
      effectValue: number[];
    };
    /** The levels of the island's aquarium. */
    FishActBox: {
      id: number;
      /** How many fish of each type it holds. */
      fishTypeLimit: number[];
      /** Points that the next level costs. */
      scoreCost: number;
    };
    /** Where matches take place. */
    FishActScene: { id: number; name: string; bg: string; skeleton: string };
    /** What a place in the group's ranking brings. */
    FishActReward: RankRewardRow & { rankRange: number };
  }
}

const [SMALL, MIDDLE, BIG, CREATURE, RUBBISH] = [1, 2, 3, 4, 5];

/** Two values in one, as a × 1000 + b. */
const packed = (a: number, b: number) => a * 1000 + b;

/** Fish that bend the rules, for whoever keeps them in his aquarium. */
const SPECIAL: Record<number, [type: number, value: number]> = {
  80100005: [Type.SmallSeaman, 0.5],
  80200004: [Type.MiddleSeaman, 0.5],
  80200005: [Type.FishFriend, 0.2],
  80200006: [Type.SuperBait, packed(50, 2)],
  80300003: [Type.UnlimitedBait, 1],
  80300004: [Type.BigLowButFast, packed(50, 30)],
  80300005: [Type.SuperBait, packed(150, 3)],
  80300006: [Type.BigSeaman, 0.5],
  80300007: [Type.FishMutation, 1],
  80400002: [Type.RubbishSeaman, 0.5],
  80400003: [Type.RubbishScoreUp, 1],
  80400005: [Type.BiologySeaman, 0.5],
};
const SCORE_TYPES = [Type.SmallScore, Type.MiddleScore, Type.BigScore, Type.BiologyScore];
const OTHER_TYPES = [Type.FishingSpeed, Type.Efficiently, Type.Strength, Type.BigFish];

/** By quality, from the lowest on. */
const ofQuality = (quality: number, values: readonly number[]) => values[quality - 1];

function fishRow(kind: FishKind): WrittenRow<'FishAct'> {
  const { id, type, quality, length } = kind;
  const isRubbish = type === RUBBISH;
  const other = OTHER_TYPES[type - 1];
  const effects = SPECIAL[id]
    ? [SPECIAL[id]]
    : [
        [SCORE_TYPES[type - 1], ofQuality(quality, [0.03, 0.05, 0.1, 0.16, 0.25])],
        [other, ofQuality(quality, [0.02, 0.04, 0.07, 0.12, 0.2]) * (other === Type.Strength ? 100 : 1)],
      ];
  const coins = ofQuality(quality, [0, 1, 2, 4, 8]);
  return {
    ...figureOf(kind),
    desc: kind.desc[0],
    id,
    type,
    quality,
    minLen: length[0],
    maxLen: length[1],
    score: Math.round(ofQuality(quality, [8, 14, 26, 48, 90]) * [0.8, 1, 1.4, 1.1, 0.4][type - 1]),
    sellItems: coins ? [Value.IslandShopCoin] : [],
    sellCounts: coins ? [coins] : [],
    effectType: isRubbish ? [] : effects.map(([effect]) => effect),
    effectValue: isRubbish ? [] : effects.map(([, value]) => value),
  };
}

const SCENES: Text[] = [
  ['椰风浅滩', 'Palm Shallows'],
  ['落日栈桥', 'Sunset Pier'],
  ['珊瑚环礁', 'Coral Atoll'],
];

/** Shell coins, diamonds and boxes for each place of a group. */
const PLACES = [
  [120, 80, 30],
  [90, 50, 20],
  [70, 30, 15],
  [50, 20, 10],
  [40, 10, 8],
  [30, 0, 5],
];

interface Achievement {
  id: number;
  taskName: Text;
  desc: Text;
  taskType: number;
  needValue?: number;
  /** How much, and how many shell coins for it. */
  steps: [count: number, coins: number][];
}

const ACHIEVEMENTS: Achievement[] = [
  {
    id: 9001,
    taskName: ['海岛常客', 'Island Regular'],
    desc: ['累计交付{0}条渔获', 'Deliver {0} fish'],
    taskType: 21,
    steps: [
      [3, 20],
      [20, 40],
      [80, 80],
    ],
  },
  {
    id: 9002,
    taskName: ['慧眼识鱼', 'A Keen Eye'],
    desc: ['累计交付{0}条{1}的鱼', 'Deliver {0} {1} fish'],
    taskType: 22,
    needValue: 4,
    steps: [
      [1, 30],
      [5, 60],
      [20, 120],
    ],
  },
  {
    id: 9003,
    taskName: ['积分达人', 'High Scorer'],
    desc: ['累计获得{0}海岛积分', 'Earn {0} points on the island'],
    taskType: 23,
    steps: [
      [200, 30],
      [2000, 60],
      [10_000, 150],
    ],
  },
];

export default [
  table('FishActBase', {
    fishActGroupJoinTime: 20,
    fishActJoinMax: 3,
    fishActJoinEndTime: 300,
    fishActBaitInitId: 30_400_001,
    fishIslandText: [
      '和五位渔友同场比拼：钓鱼、交付、冲击排行！',
      'Fish against five others. Catch, deliver, climb to the top!',
    ],
    fishIslandTipText: [
      '参与后将匹配五位对手。\\n比赛持续3分钟，确定出发吗？',
      'You’ll fish against five others for 3 minutes.\\nReady?',
    ],
    fishActStartTimeText: ['每天 00:00 - 24:00', 'Every day, all day'],
  }),
  table('FishAct', FISH_KINDS.map(fishRow)),
  table(
    'FishActBox',
    numbered(1, 6, (id) => ({
      id,
      fishTypeLimit: [SMALL, MIDDLE, BIG, CREATURE].map((type) =>
        Math.max(1, Math.ceil((id + 1) / 2) - (type > 2 ? 1 : 0)),
      ),
      scoreCost: 60 * id * id,
    })),
  ),
  table(
    'FishActScene',
    SCENES.map((name, index) => ({
      id: index + 1,
      name,
      bg: `island_bg_${index + 1}`,
      skeleton: `spine/island_water_${index + 1}`,
    })),
  ),
  table(
    'FishActReward',
    PLACES.map(([coins, diamonds, boxes], index) => ({
      id: index + 1,
      rankRange: index + 1,
      rankRangeShow: `${index + 1}`,
      reward: [Value.IslandShopCoin, ...(diamonds ? [Value.Diamond] : []), Value.Box],
      rewardCount: [coins, ...(diamonds ? [diamonds] : []), boxes],
    })),
  ),
  table(
    'FishTask',
    ACHIEVEMENTS.map(({ steps, needValue = 0, ...task }) => ({
      ...task,
      needValue,
      needCount: steps[0][0],
      stepCounts: steps.map(([count]) => count),
      stepAwards: steps.map(([, coins]) => `${Value.IslandShopCoin},${coins}`),
    })),
  ),
];
