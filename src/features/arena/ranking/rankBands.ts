import type { RankRewardRow } from './RankManager';

/** The first place of a band, and how many of each reward it brings. */
export type RankBand = [first: number, ...counts: number[]];

/** The rows of a table of rewards for places: each band goes up to where the next one begins. */
export function rankBands(reward: number[], bands: readonly RankBand[]): (RankRewardRow & { rankRange: number })[] {
  return bands.map(([rankRange, ...rewardCount], index) => {
    const last = (bands[index + 1]?.[0] ?? 0) - 1;
    const rankRangeShow = last < 0 ? `${rankRange}+` : last === rankRange ? `${rankRange}` : `${rankRange}-${last}`;
    return { id: index + 1, rankRange, rankRangeShow, reward: [...reward], rewardCount };
  });
}
