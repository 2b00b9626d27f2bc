import { expect, test } from 'vitest';
import { mount } from '../../../../tests/mount';
import { AttributeItemData } from '../../../app/AttributeItemData';
import { registerComponents } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { Attribute } from '../../../ui/kit';
import { UIHelperAttributeItem } from './UIHelperAttributeItem';

registerComponents({ UIHelperAttributeItem });

const [GREEN, BLUE, PURPLE, ORANGE] = ['#2f7d1f', '#1f62a8', '#8a3fc0', '#c9560a'];

test.each<[thresholds: number[], colors: [value: number, color: string][]]>([
  [
    [10, 20, 30],
    [
      [9, GREEN],
      [10, BLUE],
      [25, PURPLE],
      [30, ORANGE],
    ],
  ],
  // The last one is the best, however many there are.
  [
    [10, 20],
    [
      [15, BLUE],
      [20, ORANGE],
    ],
  ],
  [[10, 20, 30, 40], [[30, ORANGE]]],
  [[], [[99, GREEN]]],
])('with the thresholds %j attributes have the colours %j', (quanlityThreshold, colors) => {
  const game = { staticConfig: { getAideAttributeConfigById: () => ({ id: 1, name: '机敏', quanlityThreshold }) } };
  const row = mount(Attribute({ view: 'UIHelperAttributeItem' })).getComponent(UIHelperAttributeItem)!;
  for (const [value, color] of colors) {
    row.updateItem(game as unknown as GameApplication, new AttributeItemData(1, value));
    expect([row.labProValue.string, row.labProValue.color]).toEqual([String(value), color]);
  }
});
