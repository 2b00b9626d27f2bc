import type { Row } from '../../app/data';

/** Above all scores. */
const HIGHEST_SCORE = 99_999_999_999_999;

/** Gold of one fight in the arena at this score, before attributes raise it. */
export function fightGold(setting: Row<'Setting'>, score: number): number {
  const { RivalGoldScoreSection: limits, RivalGoldScoreSectionReward: rewards } = setting;
  const bands: { from: number; to: number; gold: number }[] = [];
  let from = 0;
  for (const to of limits) {
    if (to > 0) bands.push({ from, to, gold: rewards[bands.length] ?? 0 });
    from = to;
  }
  if (from > 0) {
    bands.push({ from, to: HIGHEST_SCORE, gold: rewards[bands.length] ?? rewards[limits.length - 1] ?? 0 });
  }
  return bands.find((band) => band.from <= score && score < band.to)?.gold ?? 0;
}
