import { expect, test } from 'vitest';
import type { Row } from '../../app/data';
import { type Pull, ropeSpeed } from './rope';

const setting = {
  HomeWokerActionPoint: 100,
  HomeOwnerAdvance: 20,
  MaxPullSpeedParameter: 200,
  lowMoraleSpeedPenalty: 0.5,
} as Row<'Setting'>;

test.each<[what: string, pull: Partial<Pull>, speed: number]>([
  ['nobody pulls', {}, 0],
  ['one owner alone', { owners: 1 }, -66.67],
  ['one intruder alone', { enemies: 1 }, 66.67],
  ['a heavier load is slower', { owners: 1, cargo: 2 }, -40],
  ['a tie is the owner’s', { owners: 2, enemies: 2 }, -18.18],
  ['only the winner’s fatigue counts', { owners: 1, ownerFactor: 0.5, enemyFactor: 0.1 }, -33.33],
  ['low morale takes strength and speed from an intruder who wins', { enemies: 1, lowMorale: 0.6 }, 23.08],
  ['and doesn’t slow the owner', { owners: 1, enemies: 1, lowMorale: 0.6 }, -46.15],
  ['five with low morale against three: a tie after all', { owners: 3, enemies: 5, lowMorale: 0.6 }, -18.18],
])('%s', (_, pull, speed) => {
  const none = { owners: 0, enemies: 0, cargo: 1, ownerFactor: 1, enemyFactor: 1, lowMorale: null };
  expect(ropeSpeed(setting, { ...none, ...pull })).toBeCloseTo(speed, 2);
});
