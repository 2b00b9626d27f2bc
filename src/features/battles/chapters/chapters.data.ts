import { errors, type ItemCount, numbered, table, texts } from '../../../app/data';
import { EMValueItemId as Value } from '../../../items/enums';
import { FIRST_BLUEPRINT } from '../../gems/blueprints';
import { gemsOf } from '../../gems/shapes';
import { titleOfChapter } from '../../titles/titles.data';
import { STAGES_PER_CHAPTER } from '../monsters.data';
import { PLACES, placeName } from './places';

declare global {
  interface GameTables {
    /** The adventure, in the order of the rows. */
    Chapter: {
      id: number;
      /** Its stages (rows of MonsterGroup), in the order in which they are fought. */
      contain: number[];
      /** Items for clearing it; empty: none. */
      rewardType: number[];
      rewardCount: number[];
    };
  }
}

/** Beside boxes and diamonds each chapter gives one of these, in turn, and a title or gems as well. */
const SPECIALS: ItemCount[] = [
  [Value.BoostTicket, 3],
  [Value.BoxLevelStone, 5],
  [Value.Ticket, 5],
  [Value.WingTicket, 3],
  [Value.MythicTicket, 2],
];

function rewardsOf(chapter: number): ItemCount[] {
  const [special, count] = SPECIALS[(chapter - 1) % SPECIALS.length];
  const rounds = Math.floor((chapter - 1) / SPECIALS.length);
  const title = titleOfChapter(chapter);
  return [
    [Value.Box, 20 + 5 * chapter],
    [Value.Diamond, 50 + 10 * chapter],
    [special, count * (1 + rounds)],
    title ? [title, 1] : gemsAfter(chapter),
    ...(chapter === 1 ? [[FIRST_BLUEPRINT, 1] as ItemCount] : []),
  ];
}

/** They get better with the chapters. */
function gemsAfter(chapter: number): ItemCount {
  const kinds = gemsOf(1 + Math.min(Math.floor(chapter / 4), 4));
  return [kinds[chapter % kinds.length].id, 2];
}

export default [
  table(
    'Chapter',
    numbered(1, PLACES.length, (id) => ({
      id,
      contain: Array.from({ length: STAGES_PER_CHAPTER }, (_, stage) => (id - 1) * STAGES_PER_CHAPTER + stage + 1),
      rewardType: rewardsOf(id).map(([item]) => item),
      rewardCount: rewardsOf(id).map(([, count]) => count),
    })),
  ),

  texts(Object.fromEntries(PLACES.map(({ name }, index) => [placeName(index + 1), name]))),

  texts({
    maoxian: ['冒险', 'Adventure'],
    attack: ['挑战', 'Fight'],
    tongGuanReward: ['通关奖励', 'Stage Reward'],
    chapterReward: ['章节奖励', 'Chapter Reward'],
    noReward: ['暂无奖励', 'No reward'],
    congratulationsTongguan: ['恭喜！完成所有关卡！', 'Hooray! You have cleared every stage!'],
    UIExploreSecond_desc: ['通关第{0}章全部{1}关后可领取', 'Clear all {1} stages of chapter {0} to claim this'],
    UIExploreSecond_allTaken: ['章节奖励已全部领取', 'You have claimed every chapter reward'],
  }),

  errors({
    CHAPTER_ALL_CLEARED: ['所有关卡都已通关', 'You have already cleared every stage'],
    CHAPTER_NOT_CLEARED: ['本章尚未通关', 'You haven’t cleared this chapter yet'],
  }),
];
