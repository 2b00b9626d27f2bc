import { expect, test } from 'vitest';
import { play } from '../../../../tests/play';
import type { Row } from '../../../app/data';
import { GDWingCrystal } from '../../../generated/records';
import { WingCrystalItemData } from './WingCrystalItemData';

test('what a crystal gives, and what its skill grows to', async () => {
  const game = await play();
  const { staticConfig, wingCrystalManager } = game.app;
  Object.assign(staticConfig.CrystalBaseConfig, {
    crystalTransforRatio: 0.85,
    crystalTransforExp: [50],
    crystalTransforExpQualityRatio: [1, 1.5],
  });
  const conf = { crystalType: 1, quality: 2 } as Row<'Crystal'>;
  // Level 3 takes 45, and 60 more are on the way to the next.
  const info = Object.assign(new GDWingCrystal(), { level: 3, exp: 60, skill: new Map([[0, 20]]) });
  const data = new WingCrystalItemData(info, conf);
  expect(data.getUsedExp(game.app)).toBe(164);

  info.skillUpCalc = new Map([[0, 7]]);
  const skill = { levelUpRandomA: [2], levelUpRandomB: [5], levelUpRandomC: [10], levelUpRandom: [3] };
  const after = (levels: number) => wingCrystalManager.jisuan(data, skill as unknown as Row<'CystalSkill'>, levels, 0);
  expect([after(2), after(3)]).toEqual([
    { min: 23, max: 23 },
    { min: 23, max: 26 },
  ]);
});
