import { expect, test } from 'vitest';
import { StaticConfig } from './StaticConfig';
import { listTables } from './tableNames';

const empty = Object.fromEntries(listTables.map((table) => [table, []]));

test('finds rows by the id as the table writes it', () => {
  const first = { id: 7, name: 'first' };
  const second = { id: 7, name: 'second' };
  const expired = { id: 'AIDE_GIFT_EXPIRED', cn: 'gone' };
  const config = new StaticConfig({ ...empty, Item: [first, second], ErrorCodeString: [expired] });

  expect(config.ItemConfigList).toEqual([first, second]);
  expect(config.getItemConfigById(7)).toBe(second);
  expect(config.ItemConfigMap.get(7)).toBe(second);
  expect(config.getItemConfigById('7' as never)).toBeUndefined();
  expect(config.getErrorCodeStringConfigById('AIDE_GIFT_EXPIRED')).toBe(expired);
  expect(config.getErrorCodeStringConfigById('UNHEARD_OF')).toBeUndefined();
  expect(config.getAttributeConfigById(1)).toBeUndefined();
});

test.each([
  ['a list', [{ gemMax: 200 }]],
  ['an object', { gemMax: 200 }],
])('reads a one-row table from %s', (_, Setting) => {
  expect(new StaticConfig({ ...empty, Setting }).SettingConfig.gemMax).toBe(200);
});

test('needs every table, unless the document is only a part', () => {
  const { Item: _, ...rest } = empty;
  expect(() => new StaticConfig(rest)).toThrow('"Item"');
  expect(() => new StaticConfig({ ...empty, Item: {} })).toThrow('"Item"');
  expect(new StaticConfig(rest, true).ItemConfigList).toEqual([]);
});
