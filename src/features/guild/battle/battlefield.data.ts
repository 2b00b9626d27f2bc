import { type Text, table } from '../../../app/data';
import { EMGuildBattleSlotType as Type } from '../../../generated/records';
import { EMPropertyType, EMValueItemId as Value } from '../../../items/enums';
import { planGrounds } from './groundPlan';

declare global {
  interface GameTables {
    /** The grounds of the battle map. Their ids are also those of their slots. */
    GuildBattleGround: {
      id: number;
      line: number;
      column: number;
      width: number;
      height: number;
      /** Row of GuildBattleRes, at the first level. */
      resId: number;
      sideSlots: number[];
      masterSlot: number[];
      ownSlots: number[];
      name: string;
    };
    /** What grounds are, by kind and level: 101, kind and level with two digits each. The next level has the next id. */
    GuildBattleRes: {
      id: number;
      /** `EMGuildBattleSlotType`. */
      type: number;
      level: number;
      icon: string;
      bg: string;
      name: string;
      descO: string;
      descT: string;
      useDesc: string;
      outputDesc: string;
      // Energy
      activeCostEnergy: number;
      lootCostEnergy: number;
      attackCostEnergy: number;
      rescueCostEnergy: number;
      repairCostEnergy: number;
      brokenCostEnergy: number;
      // Seconds
      unlockTime: number;
      lootTime: number;
      repairTime: number;
      brokenTime: number;
      levelUpCostType: number[];
      levelUpCostCount: number[];
      /** What a resource holds, and one load of it. The operator's table may lack these. */
      store?: number;
      goods?: number;
      load?: number;
      /** Of a building: what it adds to this attribute of all members, or percent to each load of its goods. */
      bonus?: number;
      attribute?: number;
      /** Points for the guild: for a load, a fight won, a building wrecked. */
      score?: number;
      /** Row of Monster: who holds it at first. */
      monster?: number;
    };
    GuildBattleCamp: {
      id: number;
      icon: string;
      icon_b: string;
      /** Hexadecimal, without a sign before it. */
      color: string;
      name: string;
    };
    /** Grades of guilds, the highest first. */
    GuildBattleReward: {
      id: number;
      /** The grade's lowest score. */
      score: number;
      icon: string;
      /** Its place in the skeleton that shows a change of grades. */
      animation: string;
      /** What the grade is called. */
      hint: string;
      /** What the places of a battle bring: item ids and counts, from the first place on. */
      rankType: number[];
      rankCount: number[];
      /** What a season's end brings. */
      seasonType: number[];
      seasonCount: number[];
    };
    GuildBattleBase: {
      energyMax: number;
      /** Of a guild's season: month, day, hour and minute of each start. */
      guildBattleSeasonStart: string[];
      /** Days with a battle, from 0 for Sunday. */
      guildBattleWeekNums: number[];
      /** Race points that a guild needs to sign up. */
      guildBattleEntryGuildRaceLimitScore: number;
      /** Battles that a member must have joined for the season's award. */
      quaterRewardBattleDemand: number;
      /** Battles that each step of the season's join awards takes. */
      attendRewardValue: number[];
      /** What each of these steps brings. */
      attendRewardType: number[];
      attendRewardCount: number[];
      guildBattleMapGridPx: number;
      // Seconds
      energyRecoverInterval: number;
      guildBattleEndNotifyTime: number;
      guildBattleTime: number;
      guildBattleSendPosInterval: number;
      guildBattleTaskPointApplyInterval: number;
      attackPointProtectTime: number;
      guildBattlePreTime: number;
      guildBattleSeasonClosingTime: number;
      guildBattleNewMemberLimitTime: number;
      guildBattleServerTimeLimit: number;
      /** Between two pages of the guide before the battle. */
      guildBattleHelpTurningTime: number;
    };
  }
}

const HOUR = 3600;
const DAY = 24 * HOUR;
const FIRST_RES = 1_010_000;
const BUILDING_LEVELS = 5;
const rowOf = (type: number, level: number) => FIRST_RES + 100 * type + level;

interface Kind {
  type: number;
  art: string;
  name: Text;
  /** What it is. */
  descO: Text;
  /** What it is good for. */
  descT: Text;
  useDesc?: Text;
  outputDesc?: Text;
  goods?: number;
  attribute?: EMPropertyType;
}

const none: Text = ['', ''];

const BUILDINGS: Kind[] = [
  {
    type: Type.Hall,
    art: 'hall',
    name: ['骑士团大厅', 'Guild Hall'],
    descO: ['骑士团在峡谷中的大本营。', 'Your guild’s base in the canyon'],
    descT: ['大厅被毁时，所有建筑都不能升级', 'While it’s destroyed, you can’t upgrade any buildings'],
    attribute: EMPropertyType.Speed,
  },
  {
    type: Type.MineField,
    art: 'mine',
    name: ['矿场', 'Mine'],
    descO: ['从矿脉中炼出更多的铁。', 'Gets more iron out of the rock'],
    descT: ['采集铁矿的收获增加', 'More iron each time you gather'],
    goods: Value.GbIron,
  },
  {
    type: Type.LumberMill,
    art: 'lumberMill',
    name: ['伐木场', 'Lumber Mill'],
    descO: ['锯子不停，木材不断。', 'The saws never stop'],
    descT: ['采集木材的收获增加', 'More wood each time you gather'],
    goods: Value.GbWood,
  },
  {
    type: Type.Bread,
    art: 'bakery',
    name: ['面包房', 'Bakery'],
    descO: ['吃饱了才有力气。', 'Nobody fights on an empty stomach'],
    descT: ['采集粮食的收获增加', 'More wheat each time you gather'],
    goods: Value.GbWheat,
  },
  {
    type: Type.Blacksmith,
    art: 'smithy',
    name: ['铁匠铺', 'Blacksmith'],
    descO: ['为团员打磨武器。', 'Keeps everyone’s weapons sharp'],
    descT: ['战场上所有团员的攻击提高', 'More attack for all members in the canyon'],
    attribute: EMPropertyType.Atk,
  },
  {
    type: Type.Hospital,
    art: 'hospital',
    name: ['医院', 'Hospital'],
    descO: ['照顾受伤的团员。', 'Looks after injured members'],
    descT: ['战场上所有团员的生命提高', 'More health for all members in the canyon'],
    attribute: EMPropertyType.Hp,
  },
  {
    type: Type.Guard,
    art: 'tower',
    name: ['哨塔', 'Watchtower'],
    descO: ['从这里能看到敌人的动向。', 'Spots enemies from far away'],
    descT: ['战场上所有团员的防御提高', 'More defence for all members in the canyon'],
    attribute: EMPropertyType.Def,
  },
];

const RESOURCES: Kind[] = [
  {
    type: Type.Tree,
    art: 'grove',
    name: ['树林', 'Grove'],
    descO: ['高大的树木，适合建造。', 'Tall trees, good for building'],
    descT: none,
    useDesc: ['木材用来升级建筑', 'Wood upgrades buildings'],
    outputDesc: ['产出木材', 'Gives wood'],
    goods: Value.GbWood,
  },
  {
    type: Type.Ore,
    art: 'vein',
    name: ['矿脉', 'Ore Vein'],
    descO: ['岩石中闪着铁光。', 'Iron gleams in the rock'],
    descT: none,
    useDesc: ['铁矿用来升级建筑', 'Iron upgrades buildings'],
    outputDesc: ['产出铁矿', 'Gives iron'],
    goods: Value.GbIron,
  },
  {
    type: Type.River,
    art: 'river',
    name: ['河滩', 'Riverbank'],
    descO: ['水里有鱼，岸边有石料。', 'Fish in the water, stones on the bank'],
    descT: none,
    useDesc: ['石料用来升级建筑', 'Stone upgrades buildings'],
    outputDesc: ['产出石料', 'Gives stone'],
    goods: Value.GbStone,
  },
  {
    type: Type.Land,
    art: 'field',
    name: ['麦田', 'Wheat Field'],
    descO: ['金黄的麦子可以收割了。', 'Golden wheat, ready to harvest'],
    descT: none,
    useDesc: ['粮食用来升级建筑', 'Wheat upgrades buildings'],
    outputDesc: ['产出粮食', 'Gives wheat'],
    goods: Value.GbWheat,
  },
];

const OTHERS: Kind[] = [
  {
    type: Type.Stronghold,
    art: 'stronghold',
    name: ['据点', 'Stronghold'],
    descO: ['谁占领它，谁就拥有周围的资源。', 'Hold it to gather the resources around it'],
    descT: none,
    useDesc: ['一名团员驻守，其他团员可以采集周围的资源', 'One member holds it, and everyone can gather around it'],
  },
  {
    type: Type.Empty,
    art: 'wasteland',
    name: ['荒地', 'Wasteland'],
    descO: ['这里什么也没有。', 'Nothing to see here'],
    descT: none,
  },
];

const COSTS = {
  activeCostEnergy: 1,
  lootCostEnergy: 1,
  attackCostEnergy: 2,
  rescueCostEnergy: 1,
  repairCostEnergy: 1,
  brokenCostEnergy: 2,
};

/** What a ground is drawn on. */
function groundOf(type: number, art: string) {
  if (type <= Type.Guard) return 'gvg_ground_building';
  return type === Type.Empty ? 'gvg_map_land_over' : `gvg_ground_${art}`;
}

/** How long the work takes at a level, in seconds. */
const timesAt = (level: number) => ({
  unlockTime: 4 + level,
  lootTime: 8 + 2 * level,
  repairTime: 10,
  brokenTime: 15 + level,
});

function rowsOf(kinds: readonly Kind[], levels: number, own: (level: number, kind: Kind) => object = () => ({})) {
  return kinds.flatMap(({ type, art, goods, ...texts }) =>
    Array.from({ length: levels }, (_, index) => ({
      id: rowOf(type, index + 1),
      type,
      level: index + 1,
      icon: `gvg_${art}`,
      bg: groundOf(type, art),
      useDesc: none,
      outputDesc: none,
      ...texts,
      ...COSTS,
      ...timesAt(index + 1),
      levelUpCostType: [],
      levelUpCostCount: [],
      ...(goods && { goods }),
      ...own(index + 1, { type, art, goods, ...texts }),
    })),
  );
}

/** What one level of a building adds to its attribute. */
const BONUSES: Partial<Record<EMPropertyType, number>> = {
  [EMPropertyType.Speed]: 1,
  [EMPropertyType.Hp]: 50,
  [EMPropertyType.Atk]: 5,
  [EMPropertyType.Def]: 5,
};

const MATERIALS = [Value.GbWood, Value.GbStone, Value.GbIron, Value.GbWheat];

/** Strongholds, in the order of the map. */
const NAMES: Text[] = [
  ['鹰巢', 'Eagle’s Nest'],
  ['风门', 'Wind Gate'],
  ['赤岩', 'Red Rock'],
  ['回声崖', 'Echo Cliff'],
  ['月牙堡', 'Crescent Fort'],
  ['狼牙关', 'Wolf Pass'],
  ['落石台', 'Rockfall'],
  ['晨曦塔', 'Dawn Tower'],
  ['蛇谷', 'Snake Hollow'],
  ['铁桥', 'Iron Bridge'],
  ['星火台', 'Ember Beacon'],
  ['断剑坡', 'Broken Blade'],
  ['深泉', 'Deep Spring'],
  ['雷鸣堡', 'Thunder Keep'],
  ['白骨滩', 'Bone Shore'],
  ['云梯', 'Cloud Stair'],
  ['幽林口', 'Dark Woods'],
  ['黄沙堡', 'Sand Fort'],
  ['寒鸦岭', 'Jackdaw Ridge'],
  ['暮光台', 'Dusk Terrace'],
];

const grounds = planGrounds();
const strongholds = grounds.filter(({ type }) => type === Type.Stronghold);

export default [
  table(
    'GuildBattleGround',
    grounds.map(({ type, level, ...ground }) => ({
      ...ground,
      resId: rowOf(type, level),
      name: NAMES[strongholds.findIndex(({ id }) => id === ground.id)] ?? none,
    })),
  ),
  table('GuildBattleRes', [
    ...rowsOf(BUILDINGS, BUILDING_LEVELS, (level, { attribute }) => ({
      score: 30,
      bonus: attribute ? BONUSES[attribute]! * level : 10 * (level - 1),
      ...(level < BUILDING_LEVELS && { levelUpCostType: MATERIALS, levelUpCostCount: MATERIALS.map(() => 20 * level) }),
    })),
    ...rowsOf(RESOURCES, 3, (level) => ({ store: 100 * level, load: 10 * level, score: 5 * level })),
    ...rowsOf(OTHERS.slice(0, 1), 3, (level) => ({
      score: 20 * level,
      descT: [`攻占时为骑士团赢得${20 * level}积分`, `Earns your guild ${20 * level} points when you take it`],
      monster: 20 + 10 * level,
    })),
    ...rowsOf(OTHERS.slice(1), 1),
  ]),
  table('GuildBattleCamp', [
    { id: 1, icon: 'gvg_camp1', icon_b: 'gvg_camp1_b', color: 'D9483B', name: ['赤狮营', 'Red Lions'] },
    { id: 2, icon: 'gvg_camp2', icon_b: 'gvg_camp2_b', color: '8E57C9', name: ['紫鹰营', 'Purple Eagles'] },
    { id: 3, icon: 'gvg_camp3', icon_b: 'gvg_camp3_b', color: '3F8FDB', name: ['蓝鲸营', 'Blue Whales'] },
    { id: 4, icon: 'gvg_camp4', icon_b: 'gvg_camp4_b', color: '4BA34A', name: ['绿熊营', 'Green Bears'] },
    { id: 99, icon: 'gvg_monster', icon_b: 'gvg_monster_b', color: 'E8932F', name: ['怪物', 'Monsters'] },
  ]),
  table(
    'GuildBattleReward',
    (
      [
        ['王者', 'Royal', 2000],
        ['钻石', 'Diamond', 1200],
        ['黄金', 'Gold', 700],
        ['白银', 'Silver', 300],
        ['青铜', 'Bronze', 0],
      ] as const
    ).map(([zh, en, score], index, { length }) => ({
      id: index + 1,
      score,
      icon: `gvg_grade${length - index}`,
      animation: String(length - index),
      hint: [`${zh}骑士团`, `${en} Guild`] satisfies Text,
      rankType: [Value.Diamond, Value.Diamond, Value.Diamond, Value.Diamond],
      rankCount: [200, 150, 100, 50].map((count) => count + 40 * (length - 1 - index)),
      seasonType: [Value.Diamond, Value.GuildRaceTicket],
      seasonCount: [300 + 200 * (length - 1 - index), 200 + 100 * (length - 1 - index)],
    })),
  ),
  table('GuildBattleBase', {
    energyMax: 20,
    guildBattleSeasonStart: ['1_1_5_0', '4_1_5_0', '7_1_5_0', '10_1_5_0', '12_31_23_59'],
    guildBattleWeekNums: [2, 4, 6],
    guildBattleEntryGuildRaceLimitScore: 100,
    quaterRewardBattleDemand: 3,
    attendRewardValue: [1, 2, 3, 4],
    attendRewardType: [Value.Diamond, Value.Diamond, Value.GuildRaceTicket, Value.Diamond],
    attendRewardCount: [50, 100, 300, 300],
    guildBattleMapGridPx: 100,
    energyRecoverInterval: 10,
    guildBattleEndNotifyTime: 60,
    guildBattleTime: 10 * 60,
    guildBattleSendPosInterval: 30,
    guildBattleTaskPointApplyInterval: 30,
    attackPointProtectTime: 20,
    guildBattlePreTime: 20,
    guildBattleSeasonClosingTime: 2 * 60,
    guildBattleNewMemberLimitTime: DAY,
    guildBattleServerTimeLimit: DAY,
    guildBattleHelpTurningTime: 4,
  }),
];
