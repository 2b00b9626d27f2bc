import { expect, test } from 'vitest';
import { loadGameData } from '../../../server/gameData';
import { EMPropertyType as Type, EMValueItemId as Value } from '../../items/enums';
import { amountOf, makeProperty, type Properties } from '../fishing/fishRules';
import { allProperties, baitPerCast, deliveryAwards, tankProperties } from './islandRules';

const { staticConfig: config } = await loadGameData();
const [DOUGH, WORM] = [30_400_001, 30_400_002];
const MINNOW = 80_100_001;
const FRIEND = 80_200_005;
const [SUPER_BAIT, ENDLESS_BAIT, SMALL_BUT_FAST] = [80_300_005, 80_300_003, 80_300_004];

const tackle = (values: [type: Type, value: number][]): Properties =>
  new Map(values.map(([type, value]) => [type, makeProperty(type, value)]));
const kept = (ids: number[]) =>
  ids.map((templateId) => ({ templateId, length: config.getFishActConfigById(templateId)!.minLen }));

test.each<[string, kept: number[], tackle: [Type, number][], bait: number, type: Type, expected: number]>([
  ['a special fish lifts what the others do', [MINNOW, FRIEND], [], DOUGH, Type.SmallScore, 0.036],
  ['seven of 150 make a bait 10.5 times better', Array(7).fill(SUPER_BAIT), [], WORM, Type.FishingSpeed, 3.45],
  ['the tackle makes a bait better', [], [[Type.Efficiently, 0.5]], WORM, Type.FishingSpeed, 0.45],
  // 0.2 + 0.3 - 0.3 × 0.5
  [
    'small but fast: big fish slow him down',
    [SMALL_BUT_FAST],
    [
      [Type.FishingSpeed, 0.2],
      [Type.BigFish, 0.3],
    ],
    DOUGH,
    Type.FishingSpeed,
    0.35,
  ],
  ['strength is a whole number', [], [[Type.Strength, 24.9]], DOUGH, Type.Strength, 24],
])('attributes on the island: %s', (_, ids, values, bait, type, expected) => {
  expect(amountOf(allProperties(config, tackle(values), kept(ids), bait), type)).toBe(expected);
});

test.each([
  ['as everywhere', [], config.SettingConfig.FishCostBait],
  ['its last two digits', [SUPER_BAIT], 3],
  ['none', [SUPER_BAIT, ENDLESS_BAIT], 0],
])('bait for a cast: %s', (_, ids, expected) => {
  expect(baitPerCast(config, tankProperties(config, kept(ids)))).toBe(expected);
});

test('a catch brings points by its type; a fish of the aquarium brings none', () => {
  const better = tackle([
    [Type.SmallScore, 0.25],
    [Type.BigScore, 9],
  ]);
  const { minLen, score } = config.getFishActConfigById(MINNOW)!;
  expect(deliveryAwards(config, MINNOW, minLen, better)).toEqual([
    { itemId: Value.FishGroupScore, price: score * 1.25 },
  ]);
  expect(deliveryAwards(config, MINNOW, minLen, null)).toEqual([]);
});
