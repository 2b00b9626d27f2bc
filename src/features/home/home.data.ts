import { errors, numbered, table } from '../../app/data';
import { EMItemType, EMQuality, EMResourceItemSubType, EMPropertyType as Type } from '../../items/enums';
import { monster } from '../battles/monster';
import { EMHomeItemId } from './EMHomeItemId';
import { LOAD_LEVELS, LOADS } from './loads';

declare global {
  interface GameTables {
    /** What can lie on the fields of a home. */
    HomeResource: {
      id: number;
      /** {@link EMHomeResourceGroups} */
      group: number;
      name: string;
      level: number;
      icon: string;
      /** Items for whoever pulls it home. */
      itemId: number[];
      itemCount: number[];
      /** Boxes: nobody may begin to pull who has no room for them. */
      showContent: boolean;
      /** Workers that each side can put on the rope, hired ones included. */
      workerLimitMax: number;
      /** How heavy it is. */
      cargo: number;
    };
    /** Levels of the home. */
    HomeCenterLevel: {
      id: number;
      /** Workers that can be bought. */
      workerCount: number;
      /** What the next level costs. */
      typeLevelUp: number[];
      CountLevelUp: number[];
    };
    /** Levels of the training buildings, from 1. */
    HomeTrainingLevel: {
      id: number;
      /** Of each building: what it raises, and by how much with this level. Only the first row's attributes count. */
      attribute: number[];
      value: number[];
      /** What this level costs, and the home level that it takes. */
      typeLevelUp: number[];
      CountLevelUp: number[];
      homeLevel: number;
    };
    /** Bosses around the home, fought one after the other: the ids count from 1 without gaps. */
    HomeBoss: {
      id: number;
      /** Row of Monster. */
      monsterId: number;
      /** The player's level from which on he can challenge it. */
      unlockLevel: number;
      unlockRewardType: number[];
      unlockRewardCount: number[];
    };
  }
}

const HOME_LEVELS = 10;
const TRAINING_LEVELS = 20;

/** Rows of Monster from here on are bosses around the home. */
const FIRST_MONSTER = 110_000;
const BOSSES = [
  'boar',
  'wolf',
  'frog',
  'monkey',
  'goblin',
  'bear',
  'skull',
  'pumpkin',
  'ogre',
  'tiger',
  'robot',
  'dragon',
];
/** The player's level for the first boss, and for each further one. */
const bossLevel = (index: number) => 6 + 4 * index;

export default [
  table('Item', { type: EMItemType.Resource, subtype: EMResourceItemSubType.HomeRes, resBundle: '' }, [
    {
      id: EMHomeItemId.Food,
      quality: EMQuality.Green_2,
      name: ['食物', 'Food'],
      desc: ['工人干活前总要先吃饱，用来招募工人。', 'Nobody works on an empty stomach. Use it to hire workers.'],
      icon: 'home_food',
    },
    {
      id: EMHomeItemId.Timber,
      quality: EMQuality.Blue_3,
      name: ['木料', 'Wood'],
      desc: ['结实的木料，用来提升领地等级。', 'Good, solid beams. Use them to upgrade your home.'],
      icon: 'home_timber',
    },
    {
      id: EMHomeItemId.Stone,
      quality: EMQuality.Blue_3,
      name: ['石料', 'Stone'],
      desc: ['方方正正的石料，用来升级训练建筑。', 'Nice square stones. Use them to upgrade your training buildings.'],
      icon: 'home_stone',
    },
  ]),

  table(
    'HomeResource',
    LOADS.flatMap(({ firstId, group, name, picture, items }) =>
      numbered(1, LOAD_LEVELS, (level) => ({
        id: firstId + level - 1,
        group,
        name,
        level,
        icon: `home_${picture}`,
        itemId: items.map(([id]) => id),
        itemCount: items.map(([, count]) => count * level),
        showContent: true,
        workerLimitMax: 2 + level,
        cargo: 0.5 + 0.5 * level,
      })),
    ),
  ),

  table(
    'HomeCenterLevel',
    numbered(1, HOME_LEVELS, (id) => ({
      id,
      workerCount: id + 1,
      typeLevelUp: [EMHomeItemId.Timber],
      CountLevelUp: [30 * id],
    })),
  ),

  table(
    'HomeTrainingLevel',
    numbered(1, TRAINING_LEVELS, (id) => ({
      id,
      attribute: [Type.Speed, Type.Hp, Type.Atk, Type.Def],
      value: [1 + Math.floor(id / 5), 40 + 10 * id, 6 + id, 3 + Math.floor(id / 2)],
      typeLevelUp: [EMHomeItemId.Stone],
      CountLevelUp: [10 * id],
      homeLevel: Math.ceil(id / 2),
    })),
  ),

  table(
    'Monster',
    BOSSES.map((look, index) => {
      const strength = 10 + 4 * bossLevel(index);
      return monster(FIRST_MONSTER + index + 1, look, strength, { hp: 400 + 90 * strength });
    }),
  ),

  table(
    'HomeBoss',
    BOSSES.map((_, index) => ({
      id: index + 1,
      monsterId: FIRST_MONSTER + index + 1,
      unlockLevel: bossLevel(index),
      unlockRewardType: [EMHomeItemId.Food, EMHomeItemId.Timber, EMHomeItemId.Stone],
      unlockRewardCount: [20 + 10 * index, 20 + 10 * index, 20 + 10 * index],
    })),
  ),

  errors({
    HOME_FIELD_GONE: ['资源已被采走', 'These resources are already gone'],
    HOME_FIELD_TAKEN: ['其他玩家正在采集该资源', 'Another player is already gathering here'],
    HOME_BUSY_HERE: ['你在该领地已有工人在采集', 'Your workers are already gathering something else here'],
    HOME_WORKER_BUSY: ['工人正在别处采集', 'One of these workers is busy somewhere else'],
    HOME_TOO_MANY_WORKERS: ['已达到最大数量', 'You have no room for more workers'],
    HOME_BOX_FULL: ['宝箱已满', 'You have no room for more chests'],
    HOME_ALL_PULLED: [
      '所有资源都在采集中，无需刷新',
      'Everything is already being gathered, so there’s nothing to refresh',
    ],
    HOME_LEVEL_TOO_LOW: ['需要提升领地等级', 'Upgrade your home first'],
    HOME_MORALE_LOW: ['对方士气已经低迷', 'Their morale is already low'],
    HOME_BOSS_ALL_DEFEATED: ['所有首领都已被击败', 'You’ve defeated every boss'],
  }),
];
