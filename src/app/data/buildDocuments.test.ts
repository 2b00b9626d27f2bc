import { expect, test } from 'vitest';
import type { Declaration } from '.';
import { buildDocuments } from './buildDocuments';

const rows = (table: string, ...rows: object[]): Declaration => ({ kind: 'rows', table, rows });
const build = (files: Record<string, Declaration[]>) =>
  buildDocuments(
    Object.entries(files).map(([file, declarations]) => ({ file, declarations })),
    (text) => text.replaceAll('金', '金(繁)'),
  );

test('puts the rows and texts of all files together, in three languages', () => {
  const { tables, chinese, english, traditional } = build({
    'a.data.ts': [
      rows('Item', { id: 1, name: ['金币', 'Gold'], desc: '闪亮' }),
      { kind: 'texts', texts: { buy: ['购买', 'Buy'], gold: '金' } },
    ],
    'b.data.ts': [
      rows('Item', { id: 2, name: ['钻石', 'Diamond'], desc: '' }),
      rows('AideEvent', { id: 5, desc: '有人', aideDesc: '谁', optionsDescs: [['看看', 'Look'], '走开'] }),
      rows('Setting', { huntOpenShowTxt: ['每天', 'daily'] }),
    ],
  });

  expect(tables.Item).toEqual([
    { id: 1, name: '金币', desc: '闪亮' },
    { id: 2, name: '钻石', desc: '' },
  ]);
  expect(tables.AideEvent[0].optionsDescs).toEqual(['看看', '走开']);
  expect(tables.Pet).toEqual([]);
  expect(chinese).toEqual({ buy: '购买', gold: '金' });
  expect(english).toMatchObject({
    buy: 'Buy',
    gold: '金',
    'Item.name_1': 'Gold',
    'Item.desc_1': '闪亮',
    'AideEvent.optionsDescs_5_0': 'Look',
    'AideEvent.optionsDescs_5_1': '走开',
    'Setting.huntOpenShowTxt': 'daily',
  });
  expect(traditional['Item.name_1']).toBe('金(繁)币');
});

test('names everything that is wrong, with its files', () => {
  const wrong = () =>
    build({
      'a.data.ts': [rows('Item', { id: 1 }), { kind: 'texts', texts: { buy: '购买' } }],
      'b.data.ts': [rows('Item', { id: 1 }), rows('Itme', { id: 2 }), { kind: 'texts', texts: { buy: '买' } }],
    });
  expect(wrong).toThrow(/Item 1 is declared twice: a\.data\.ts and b\.data\.ts/);
  expect(wrong).toThrow(/no table "Itme" \(b\.data\.ts\)/);
  expect(wrong).toThrow(/Text "buy" is declared twice: a\.data\.ts and b\.data\.ts/);
});
