import { table, texts } from '../../../app/data';
import { EMValueItemId as Value } from '../../../items/enums';
import type { RankRewardRow } from './RankManager';
import { type RankBand, rankBands } from './rankBands';

declare global {
  interface GameTables {
    /** What a place in the arena's ranking brings every day, and every week. */
    ArenaDailyRankReward: RankRewardRow & { rankRange: number };
    ArenaRankReward: RankRewardRow & { rankRange: number };
    /** The treasure hunt rewards places, first and last, and below them percentages of all players. */
    TreasureHunterRankReward: {
      id: number;
      /** Both empty where the other one counts. */
      rankRange: number[];
      rankRangePercent: number[];
      rankRangeShow: string;
      reward: number[];
      rewardCount: number[];
    };
  }
}

/** Diamonds, boxes and tickets. */
const BANDS: RankBand[] = [
  [1, 200, 60, 5],
  [2, 160, 50, 4],
  [3, 130, 40, 4],
  [4, 100, 30, 3],
  [11, 70, 20, 2],
  [31, 50, 15, 2],
  [101, 30, 10, 1],
];

const rewards = (factor: number) =>
  rankBands(
    [Value.Diamond, Value.Box, Value.Ticket],
    BANDS.map(([first, ...counts]) => [first, ...counts.map((count) => factor * count)]),
  );

export default [
  table('ArenaDailyRankReward', rewards(1)),
  table('ArenaRankReward', rewards(5)),

  texts({
    curMyRank: ['当前我的排名', 'Your rank'],
    noRanking: ['暂无排名', 'No ranking yet'],
    rankReward: ['排名奖励', 'Rank Rewards'],
    dayReward: ['日奖励', 'Daily'],
    weekReward: ['周奖励', 'Weekly'],
    clickToLookMoreRank: ['点击查看更多排名', 'Tap to see more'],
    rewardPreview: ['奖励预览', 'Rewards'],
    rank: ['排名', 'Rank'],
    reward: ['奖励', 'Reward'],
    jiesuabzhong: ['正在结算中', 'Counting the results'],
    rankInPlaces: ['第{0}名', 'Rank {0}'],
    rankInPercent: ['前{0}%', 'Top {0}%'],
  }),
];
