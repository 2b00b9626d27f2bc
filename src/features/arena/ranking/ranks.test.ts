import { beforeAll, expect, test } from 'vitest';
import { openScreen } from '../../../../tests/screen';
import { PeakArenaManager } from '../peak/PeakArenaManager';
import { RankManager } from './RankManager';

/** The first places of rows 1 to 4. */
const FIRST = [1, 2, 4, 11];
const ArenaRankRewardConfigList = FIRST.map((rankRange, index) => ({ id: index + 1, rankRange }));
const hunt = (id: number, rankRange: number[], rankRangePercent: number[] = []) => {
  return { id, rankRange, rankRangePercent, rankRangeShow: 'all others', reward: [id], rewardCount: [1] };
};
const staticConfig = {
  ArenaRankRewardConfigList,
  getArenaRankRewardConfigById: (id: number) => ArenaRankRewardConfigList[id - 1],
  TreasureHunterRankRewardConfigList: [hunt(1, [1, 3]), hunt(2, [4, 10]), hunt(3, [], [0, 20]), hunt(4, [])],
};
const ranks = new RankManager({ staticConfig } as never);

// With the texts.
beforeAll(openScreen);

test.each([
  [-1, 4],
  [0, -1],
  [1, 1],
  [3, 2],
  [10, 3],
  [11, 4],
  [500, 4],
])('place %i gets the reward of row %i', (place, row) => {
  expect(ranks.calculationMeRankPosition(ranks.getRankWeekRewardRankMap(), place)).toBe(row);
});

test.each([
  ['a place', 3, 2, [1], '3.'],
  ['a percentage', 11, 15, [3], '15%'],
  ['neither', 11, 40, [4], '-'],
  ['nothing yet', -1, 0, [], '-'],
])('the treasure hunt rewards %s', (_, place, percent, rewards, text) => {
  expect(ranks.getTurntableRankRewardByIndex(place, percent).rewards.map(({ id }) => id)).toEqual(rewards);
  expect(ranks.getTurntableRankIndex(place, percent, '{0}.', '{0}%').rankText).toBe(text);
});

test.each([
  ['on the page', { 0: 'ann', 2: 'me', 1: 'bob' }, 0, [1, 2, 3], 3],
  ['below it', { 0: 'ann' }, 36, [1], 37],
  ['without a place', { 0: 'ann' }, 0, [1], -1],
  ['in an empty ranking', {}, 7, [], -1],
  ['among players who haven’t arrived', { 0: 'ann', 1: '' }, 4, [1], 5],
])('the own row of a player %s', (_, players, selfRank, places, own) => {
  const tesselManager = { getEntity: (id: string) => (id ? { id } : null) };
  const arena = new PeakArenaManager({ tesselManager, rootModel: { player: { id: 'me' } } } as never);
  const page = new Map(Object.entries(players).map(([place, id]) => [Number(place), id]));
  const { list, selfData } = arena.getRankList({ players: page, percent: 5, selfRank }, false, 0);
  expect([list.map(({ rankIndex }) => rankIndex), selfData.rankIndex]).toEqual([places, own]);
});
