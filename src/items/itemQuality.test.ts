import { expect, test, vi } from 'vitest';
import { items, openItemScreen } from '../../tests/itemScreen';
import { getWingLevelUpCost } from './getWingLevelUpCost';
import { getItemQualityTextAndColor, getQualityColorText } from './itemQuality';
import { isCrystal, isEquip2, isGem } from './itemRows';

const { gem, crystal, helmet, sword, wing, title, pet } = items;
const { game } = await openItemScreen();

test.each([
  ['an ordinary item', helmet, 'icon_quality_06', '[传奇的]'],
  ['gems share a frame', gem, 'icon_quality_gem', '[天赐的]'],
  ['wings share a frame', wing, 'icon_quality_wing', '[传奇的]'],
  ['reshaped', crystal, 'icon_quality_010', '[重塑的]'],
  ['no quality', pet, 'icon_quality_00', '[普通的]'],
])('%s', (_, { id }, frame, word) => {
  expect(getItemQualityTextAndColor(game, id)).toMatchObject({ qualityFrame: frame, qualityText: word });
});

test('an item that the game data lacks reads as a plain thing, and the log tells once', () => {
  const log = vi.spyOn(console, 'error').mockReturnValue();
  for (let times = 0; times < 2; times++) {
    expect(getItemQualityTextAndColor(game, 99)).toMatchObject({
      qualityFrame: 'icon_quality_01',
      qualityText: '[普通的]',
    });
  }
  expect(log).toHaveBeenCalledOnce();
});

test('kinds of items', () => {
  const kinds = [gem, crystal, helmet, sword, wing, title].map(({ id }) =>
    [isGem, isCrystal, isEquip2].findIndex((is) => is(game, id)),
  );
  expect(kinds).toEqual([0, 1, 2, 2, -1, -1]);
});

test('colour words', () => {
  expect([0, 1, 9, 11, 12].map(getQualityColorText)).toEqual([undefined, '白', '粉', '重塑蓝', undefined]);
});

test('what a wing level costs; of two prices in one item the later holds', () => {
  const row = { id: 1, costType: [5, 6, 5], costCount: [10, 20, 30] };
  Object.assign(game.staticConfig, { getWingsLevelUpConfigById: (id: number) => (id === 1 ? row : undefined) });
  expect([...getWingLevelUpCost(game, 1).values()]).toEqual([
    { costId: 5, costNum: 30 },
    { costId: 6, costNum: 20 },
  ]);
  expect(getWingLevelUpCost(game, 2).size).toBe(0);
});
