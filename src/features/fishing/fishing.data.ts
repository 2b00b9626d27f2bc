import { numbered, type Text, table, type WrittenRow } from '../../app/data';
import {
  EMItemType,
  EMQuality,
  EMResourceItemSubType,
  EMPropertyType as Type,
  EMValueItemId as Value,
} from '../../items/enums';
import { FISH_KINDS, type FishKind } from './kinds';

/** What players see of a fish, wherever it is caught. */
export interface FishFigure {
  desc: string;
  /** 1: it always stops automatic fishing, and is announced with light. */
  specialEffects: number;
  /** "spine/<skeleton>"; of rubbish, its picture. */
  skeleton: string;
  scale: number;
  /** 2: in an aquarium it stays near the ground. */
  displayType: number;
}

declare global {
  interface GameTables {
    /** What can be caught. Each has an item of the same id. */
    Fish: FishFigure & {
      id: number;
      /** {@link EMFishType} */
      type: number;
      /** {@link EMFishQuality} */
      quality: number;
      /** In silver; 0: `pearlPrice` counts. For fish of the least length. */
      price: number;
      pearlPrice: number;
      /** Centimetres. */
      minLen: number;
      maxLen: number;
      /** What comes along with the price, and how many of each. */
      sellItems: number[];
      sellCounts: number[];
      /** What the player gains by it while it swims in the aquarium, at the least length. */
      effectType: number[];
      effectValue: number[];
      /** Of a fish of the least length, against the player's strength. */
      power: number;
    };
    /** {@link EMFishType} */
    FishType: {
      id: number;
      name: string;
    };
    /** What baits do, by their items. */
    FishBait: {
      id: number;
      effects: number[];
      effectValues: number[];
      /** Not allowed on the holiday island. */
      isActBan: boolean;
    };
    /** The fishing grounds. */
    FishScene: {
      id: number;
      name: string;
      desc: string;
      /** Its picture in the list of grounds. */
      icon: string;
      /** What lies behind the water, and the water: "spine/<skeleton>". */
      bg: string;
      skeleton: string;
      /** 0: the game doesn't open it yet. */
      inOpen: number;
      /** What bites there. */
      fishes: number[];
      /** Fish for which automatic fishing can stop. */
      entrustShow: number[];
      /** Rows of FishTask that open it. */
      unlockTasks: number[];
    };
    /** Tasks that open grounds and let tackle break through, and the holiday island's achievements. */
    FishTask: {
      id: number;
      /** Of achievements. */
      taskName: string;
      /** {0}: how many, {1}: of what. */
      desc: string;
      /** {@link EMTaskType}, and what it names. */
      taskType: number;
      needValue: number;
      needCount: number;
      /** Of achievements: what each step takes, and its reward ("item,count,item,count"). */
      stepCounts: number[];
      stepAwards: string[];
    };
    /** The levels of the aquarium. */
    FishBox: {
      id: number;
      name: string;
      /** How many fish of each type it holds. */
      fishTypeLimit: number[];
      /** What each order for the next level costs, in order. */
      orderSilverCost: number[];
      /** Seconds until the next level. */
      timeCost: number;
    };
    /** The pieces of tackle. Lists have an entry for each quality, unless they say something else. */
    FishEquip: {
      id: number;
      name: string;
      /** {@link EMFishSlot} */
      slot: number;
      /** Attributes of a new piece, and their values. */
      baseTypes: number[];
      baseValues: number[];
      /** For each of them: what a level adds, and what each quality adds ("0,0.5,1"). */
      baseLevelBonuses: number[];
      baseQualityBonueses: string[];
      /** The last level in each quality. */
      maxLevels: number[];
      icons: string[];
      /** What hangs on the line; the rod's has a skeleton of its own. */
      skeletonImg: string[];
      /** Pearls for a level: A + B × level + C × qy ^ D. */
      upgradeCostCoeA: number;
      upgradeCostQualityCoeB: number[];
      upgradeCostCoeC: number;
      upgradeCostCoeD: number;
      upgradeCostQy: number[];
      /** Pearls or diamonds to roll attributes again: A + B × qy. */
      recoinCostCoeA: number;
      recoinCostCoeB: number;
      recoinCostQy: number[];
      recoinDiamondCostCoeA: number;
      recoinDiamondCostCoeB: number;
      recoinDiamondCostQy: number[];
    };
    /** Groups of the atlas. */
    FishAtlas: {
      id: number;
      name: string;
      /** Rows of FishFetter. */
      fetters: number[];
    };
    /** Sets of fish; whoever has caught all of one gains by it. */
    FishFetter: {
      id: number;
      name: string;
      fishes: number[];
      /** For each of them. */
      awardCount: number[];
      effects: number[];
      effectValues: number[];
    };
  }
}

const { Fisher, BigFish, Focus, Efficiently, FishingSpeed, Strength } = Type;

/** Taken by type, and by quality from the lowest on. */
const [CREATURE, RUBBISH] = [4, 5];
const byType = <T>(type: number, values: readonly T[]) => values[type - 1];
const byQuality = <T>(quality: number, values: readonly T[]) => values[quality - 1];

export const pictureOf = ({ id }: FishKind) => `fish_${id}`;

export function figureOf(kind: FishKind) {
  const { desc, quality, type } = kind;
  return {
    desc,
    specialEffects: quality === 5 ? 1 : 0,
    skeleton: type === RUBBISH ? pictureOf(kind) : `spine/${pictureOf(kind)}`,
    scale: byType(type, [0.7, 0.9, 1.2, 0.9, 0.9]),
    displayType: type === CREATURE ? 2 : 1,
  };
}

function fishRow(kind: FishKind): WrittenRow<'Fish'> {
  const { id, type, quality, length, pearls = 0, extra } = kind;
  const isRubbish = type === RUBBISH;
  const shells = isRubbish ? 0 : byQuality(quality, [0, 0, 1, 3, 8]);
  const also = [...(shells ? [[Value.Pearl, shells]] : []), ...(extra ? [extra] : [])];
  return {
    ...figureOf(kind),
    id,
    type,
    quality,
    price: pearls ? 0 : Math.round(byQuality(quality, [10, 18, 40, 100, 240]) * byType(type, [0.8, 1, 1.5, 1.2, 0.4])),
    pearlPrice: pearls,
    minLen: length[0],
    maxLen: length[1],
    sellItems: also.map(([itemId]) => itemId),
    sellCounts: also.map(([, count]) => count),
    effectType: isRubbish ? [] : [byType(type, [Type.Atk, Type.Hp, Type.Def, Type.Speed])],
    effectValue: isRubbish ? [] : [byQuality(quality, [2, 4, 8, 15, 30]) * byType(type, [1, 10, 1, 0.5])],
    power: Math.round(byQuality(quality, [5, 8, 13, 20, 30]) * byType(type, [1, 1.5, 2.2, 1.2, 0])),
  };
}

interface Ground {
  name: Text;
  desc: Text;
  unlockTasks: number[];
  inOpen?: number;
}

const GROUNDS: Ground[] = [
  {
    name: ['村口池塘', 'Village Pond'],
    desc: ['一把旧椅子，一池好天气。', 'Still water, tall reeds and all the time in the world.'],
    unlockTasks: [],
  },
  {
    name: ['芦苇河湾', 'Reed Bend'],
    desc: ['风一吹，芦苇就开始聊天。', 'When the wind blows, the reeds start to gossip.'],
    unlockTasks: [1, 2],
  },
  {
    name: ['月影湖', 'Moonlit Lake'],
    desc: ['月亮每晚都来这里照镜子。', 'Every night the moon drops by to admire itself.'],
    unlockTasks: [3, 4],
  },
  {
    name: ['珊瑚海湾', 'Coral Bay'],
    desc: ['海水是暖的，鱼是花的。', 'Warm water, colourful fish.'],
    unlockTasks: [5, 6],
  },
  {
    name: ['冰川裂谷', 'Glacier Rift'],
    desc: ['冰面太厚，还没人凿开它。', 'The ice is so thick that nobody has got through yet.'],
    unlockTasks: [],
    inOpen: 0,
  },
];

function groundRow({ inOpen = 1, ...ground }: Ground, index: number): WrittenRow<'FishScene'> {
  const id = index + 1;
  const fishes = FISH_KINDS.filter(({ grounds }) => grounds.includes(id));
  return {
    ...ground,
    id,
    inOpen,
    icon: `fish_bg_${id}`,
    bg: `fish_bg_${id}`,
    skeleton: `spine/fish_water_${id}`,
    fishes: fishes.map((fish) => fish.id),
    // Each stops automatic fishing at first, so only those are listed that one wants to see.
    entrustShow: fishes.filter(({ type, quality }) => type !== RUBBISH && quality >= 4).map((fish) => fish.id),
  };
}

/** Two sets for each ground: its fish by how rare they are. */
const FETTERS = GROUNDS.flatMap(({ name }, index) => {
  const here = FISH_KINDS.filter(({ grounds, type }) => grounds.includes(index + 1) && type !== RUBBISH);
  const [zh, en] = name as [string, string];
  return [
    { name: [`${zh}·常客`, `${en}: Common Fish`] as Text, fishes: here.filter(({ quality }) => quality < 3) },
    { name: [`${zh}·稀客`, `${en}: Rare Fish`] as Text, fishes: here.filter(({ quality }) => quality >= 3) },
  ].flatMap((set, rare) =>
    set.fishes.length > 0 ? { ...set, id: 2 * index + rare + 1, ground: index + 1, rare } : [],
  );
});

interface Bait {
  name: Text;
  desc: Text;
  quality: number;
  effects: [type: number, value: number][];
  /** Not allowed on the holiday island. */
  isActBan?: boolean;
}

const BAITS: Bait[] = [
  {
    name: ['饼干', 'Cookie'],
    desc: ['烤一烤就有，永远用不完。', 'A bit of baking, and there’s always more.'],
    quality: EMQuality.White_1,
    effects: [],
  },
  {
    name: ['蚯蚓', 'Worm'],
    desc: ['鱼儿上钩更快。', 'Fish bite sooner.'],
    quality: EMQuality.Green_2,
    effects: [[FishingSpeed, 0.3]],
  },
  {
    name: ['鲜虾', 'Fresh Shrimp'],
    desc: ['大鱼也忍不住尝一口。', 'Big fish can’t resist it.'],
    quality: EMQuality.Blue_3,
    effects: [
      [BigFish, 0.4],
      [Focus, 0.2],
    ],
  },
  {
    name: ['流光饵', 'Glitter Bait'],
    desc: ['闪闪发光，引来罕见的客人。', 'Big fish love its glitter.'],
    quality: EMQuality.Purple_4,
    effects: [
      [BigFish, 0.8],
      [Strength, 15],
      [FishingSpeed, 0.3],
    ],
    isActBan: true,
  },
];
const baitId = (index: number) => 30_400_001 + index;

const QUALITIES = [1, 2, 3, 4, 5, 6];

/** What the four pieces differ in. */
const TACKLE: { name: Text; look: string; base: [type: number, value: number][] }[] = [
  {
    name: ['鱼竿', 'Rod'],
    look: 'rod',
    base: [
      [Strength, 16],
      [Fisher, 0.05],
    ],
  },
  {
    name: ['鱼钩', 'Hook'],
    look: 'hook',
    base: [
      [Focus, 0.05],
      [BigFish, 0.05],
    ],
  },
  {
    name: ['鱼线', 'Line'],
    look: 'wire',
    base: [
      [Strength, 8],
      [Focus, 0.05],
    ],
  },
  {
    name: ['浮漂', 'Float'],
    look: 'float',
    base: [
      [FishingSpeed, 0.05],
      [Efficiently, 0.05],
    ],
  },
];

const tackleRow = ({ name, look, base }: (typeof TACKLE)[number], index: number): WrittenRow<'FishEquip'> => ({
  id: index + 1,
  name,
  slot: index + 1,
  baseTypes: base.map(([type]) => type),
  baseValues: base.map(([, value]) => value),
  baseLevelBonuses: base.map(([type]) => (type === Strength ? 2 : 0.1)),
  baseQualityBonueses: base.map(([type]) => (type === Strength ? '0,15,35,60,90,130' : '0,1,2.2,3.6,5.2,7')),
  maxLevels: [5, 8, 10, 12, 15, 20],
  icons: QUALITIES.map((quality) => `fish_${look}_${quality}`),
  skeletonImg: look === 'hook' || look === 'float' ? QUALITIES.map((quality) => `fish_line_${look}_${quality}`) : [],
  upgradeCostCoeA: 2,
  upgradeCostQualityCoeB: [2, 4, 7, 11, 16, 22],
  upgradeCostCoeC: 1,
  upgradeCostCoeD: 2,
  upgradeCostQy: QUALITIES,
  recoinCostCoeA: 5,
  recoinCostCoeB: 5,
  recoinCostQy: QUALITIES,
  recoinDiamondCostCoeA: 10,
  recoinDiamondCostCoeB: 10,
  recoinDiamondCostQy: QUALITIES,
});

export default [
  table('Help', [
    {
      id: 1301,
      interface: '钓鱼',
      name: ['抛竿', 'Casting'],
      desc: [
        '点击池塘抛竿，等待鱼儿上钩。每次抛竿消耗1点体力，体力会慢慢恢复。\n除饼干外，每次抛竿还会消耗一份鱼饵。\n有时鱼会溜走或挣断鱼线，渔具越好越少发生。',
        'Tap the water to cast, then wait for a bite. Each cast costs 1 energy, which refills over time.\nIt also uses up bait, unless you fish with cookies.\nSometimes a fish gets away or breaks the line. Better fishing gear makes that rarer.',
      ],
    },
    {
      id: 1302,
      interface: '钓鱼',
      name: ['渔获', 'Your Catch'],
      desc: [
        '渔获可以出售、放入水族箱，或提交给需要它的订单。\n同一种鱼越长越值钱。',
        'Sell what you catch, put it in your aquarium or use it to fill an order.\nThe longer the fish, the more it’s worth.',
      ],
    },
  ]),

  table('Fish', FISH_KINDS.map(fishRow)),
  table(
    'Item',
    { type: EMItemType.Fish, resBundle: '' },
    FISH_KINDS.map((kind) => ({
      id: kind.id,
      subtype: kind.type,
      quality: kind.quality,
      name: kind.name,
      desc: kind.desc,
      icon: pictureOf(kind),
    })),
  ),
  table('FishType', [
    { id: 1, name: ['小型鱼', 'Small Fish'] },
    { id: 2, name: ['中型鱼', 'Medium Fish'] },
    { id: 3, name: ['大型鱼', 'Large Fish'] },
    { id: 4, name: ['水中生物', 'Water Creature'] },
    { id: 5, name: ['杂物', 'Rubbish'] },
  ]),

  table('FishScene', GROUNDS.map(groundRow)),
  table('FishTask', { taskName: '', stepCounts: [], stepAwards: [] }, [
    { id: 1, desc: ['累计钓到{0}条{1}', 'Catch {0} {1}'], taskType: 11, needValue: 1, needCount: 3 },
    {
      id: 2,
      desc: ['钓到{0}条{1}厘米以上的鱼', 'Catch {0} fish of {1} cm or more'],
      taskType: 14,
      needValue: 25,
      needCount: 1,
    },
    { id: 3, desc: ['累计钓到{0}条{1}', 'Catch {0} {1}'], taskType: 11, needValue: 2, needCount: 3 },
    {
      id: 4,
      desc: ['钓到{0}条{1}以上的鱼', 'Catch {0} fish, {1} or better'],
      taskType: 15,
      needValue: 3,
      needCount: 2,
    },
    { id: 5, desc: ['累计钓到{0}条{1}', 'Catch {0} {1}'], taskType: 11, needValue: 3, needCount: 3 },
    {
      id: 6,
      desc: ['钓到{0}条{1}以上的鱼', 'Catch {0} fish, {1} or better'],
      taskType: 15,
      needValue: 4,
      needCount: 1,
    },
  ]),

  table(
    'Item',
    { type: EMItemType.Resource, subtype: EMResourceItemSubType.Bait, resBundle: '' },
    BAITS.map(({ name, desc, quality }, index) => ({
      id: baitId(index),
      name,
      desc,
      quality,
      icon: `fish_bait_${index + 1}`,
    })),
  ),
  table(
    'FishBait',
    BAITS.map(({ effects, isActBan = false }, index) => ({
      id: baitId(index),
      effects: effects.map(([type]) => type),
      effectValues: effects.map(([, value]) => value),
      isActBan,
    })),
  ),

  table('FishEquip', TACKLE.map(tackleRow)),

  table(
    'FishBox',
    numbered(1, 10, (level) => ({
      id: level,
      name: [`${level}级水族箱`, `Aquarium Level ${level}`] as Text,
      fishTypeLimit: [3 + level, 2 + level, 1 + Math.floor(level / 1.25), 1 + Math.floor(level / 2)],
      orderSilverCost: Array.from({ length: Math.min(2 + level, 8) }, (_, order) => 40 * level * (order + 1)),
      timeCost: 30 * level * level,
    })),
  ),

  table(
    'FishAtlas',
    GROUNDS.flatMap(({ name }, index) => {
      const fetters = FETTERS.filter(({ ground }) => ground === index + 1).map(({ id }) => id);
      return fetters.length > 0 ? { id: index + 1, name, fetters } : [];
    }),
  ),
  table(
    'FishFetter',
    FETTERS.map(({ id, name, fishes, ground, rare }) => ({
      id,
      name,
      fishes: fishes.map((fish) => fish.id),
      awardCount: fishes.map(() => 1),
      effects: [rare ? Type.Atk : Type.Hp],
      effectValues: [(rare ? 15 : 100) * ground],
    })),
  ),
];
