import type { Row } from '../../app/data';
import { MathUtil } from '../../app/MathUtil';
import { EMPropertyType } from '../../items/enums';

/** Above all scores. */
const HIGHEST_SCORE = 99_999_999_999_999;

/** Gold of one fight in the arena at this score, with what the player's attributes add. The server pays by it too. */
export function fightGold(setting: Row<'Setting'>, score: number, attributes: ReadonlyMap<number, number>): number {
  const bonus = (attributes.get(EMPropertyType.Rob) ?? 0) + (attributes.get(EMPropertyType.KeepWealth) ?? 0);
  const gold = baseGold(setting, score) * MathUtil.withoutNoise(1 + bonus);
  // 200 × 1.025 is 204.999…: what is meant counts.
  return Math.floor(Number(gold.toFixed(4)));
}

function baseGold(setting: Row<'Setting'>, score: number): number {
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
