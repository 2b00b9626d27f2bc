import { errors, type ItemCount, table, texts } from '../../../app/data';
import { EMValueItemId as Value } from '../../../items/enums';
import { monster } from '../monster';
import { BOSSES, bossPicture } from './bosses';

declare global {
  interface GameTables {
    /** Fought one after the other: the ids count from 1 without gaps. */
    WildBoss: {
      id: number;
      /** Row of Monster. */
      monsterId: number;
      /** The player's level from which on he can challenge it. */
      unlockLevel: number;
      /** Items for the first victory. */
      unlockRewardType: number[];
      unlockRewardCount: number[];
      /** Items for each sweep. */
      sweepRewardType: number[];
      sweepRewardCount: number[];
      /** Diamonds for a sweep, by how many the player has made that day. */
      sweepCost: number[];
    };
  }
}

/** Rows of Monster from here on are wild bosses. */
const FIRST_MONSTER = 100_000;
/** The first sweep of a day is free. */
const SWEEP_COST = [0, 20, 30, 40, 50];

/** Beside boxes and diamonds each first victory gives one of these, in turn. */
const TROPHIES: ItemCount[] = [
  [Value.BoostTicket, 2],
  [Value.WingTicket, 2],
  [Value.BoxLevelStone, 4],
  [Value.MythicTicket, 1],
];

/** As strong as the monsters of a stage that a well-dressed player of its level can reach. */
function strengthAt(playerLevel: number) {
  return 10 + 4 * playerLevel;
}

export default [
  table(
    'Monster',
    BOSSES.map(({ name, look, level }, index) => {
      const strength = strengthAt(level);
      const picture = bossPicture(index + 1);
      return monster(FIRST_MONSTER + index + 1, look, strength, {
        name,
        icon: picture,
        head: `${picture}_head`,
        hp: 400 + 90 * strength,
        crit: 0.1,
      });
    }),
  ),

  table(
    'WildBoss',
    BOSSES.map(({ level }, index) => {
      const [trophy, count] = TROPHIES[index % TROPHIES.length];
      return {
        id: index + 1,
        monsterId: FIRST_MONSTER + index + 1,
        unlockLevel: level,
        unlockRewardType: [Value.Box, Value.Diamond, trophy],
        unlockRewardCount: [30 + 5 * index, 60 + 10 * index, count + Math.floor(index / TROPHIES.length)],
        sweepRewardType: [Value.Box],
        sweepRewardCount: [12 + 2 * index],
        sweepCost: SWEEP_COST,
      };
    }),
  ),

  texts({
    fight: ['挑战', 'Fight'],
    saoDang: ['扫荡', 'Quick Win'],
    todayFirstTimeFree: ['本日首次免费', 'Free Today'],
    UIHomeMap_Defeated: ['已击败', 'Defeated'],
    UIBoos_unlockLevel: ['解锁等级:{0}', 'Level {0}+'],
    UIBoosMopping_left: ['今日剩余{0}次', '{0} left today'],
    UIBoos_title: ['野外首领', 'Wild Bosses'],
    UIBoosMopping_title: ['首领扫荡', 'Quick Win'],
    UIBoosMopping_times_desc: ['本次扫荡可获取', 'You’ll get'],
    UIBoosMopping_times_desc2: ['扫荡次数和消耗每日重置', 'Quick wins and their price reset every day'],
    UIBoosMopping_noTimes_todayNoHaveTimes: ['今日已无扫荡次数', 'No quick wins left today'],
  }),

  errors({ WILD_BOSS_ALL_DEFEATED: ['所有首领都已被击败', 'You have already defeated every boss'] }),
];
