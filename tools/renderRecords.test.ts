import { expect, test } from 'vitest';
import {
  addFields,
  address,
  entity,
  int32,
  map,
  message,
  type RecordDeclaration,
  record,
  text,
} from '../src/net/records';
import { renderRecords } from './renderRecords';

const later = undefined as unknown as RecordDeclaration;

test.each([
  ['two fields with one number', { GDa: record({ a: int32, b: [1, int32] }) }, 'GDa: b and a have the same'],
  ['a number out of range', { GDa: record({ a: [8192, int32] }) }, "a can't have the field number 8192"],
  ['a record that is declared later', { GDa: record({ a: later }) }, 'write () => TheRecord'],
  ['a record that is not exported', { GDa: record({ a: map(int32, record({ b: text })) }) }, 'no *.records.ts'],
  ['an answer that is not exported', { GDa: entity({}, { requests: { B: [message(), message()] } }) }, 'no *.records'],
])('refuses %s and says where', (_, declarations, message) => {
  const render = () => renderRecords([{ path: 'wings/wings.records.ts', source: '', declarations }]);
  expect(render).toThrow(message);
  expect(render).toThrow('wings/wings.records.ts: GDa');
});

test('refuses a name that two files declare', () => {
  const files = ['a.records.ts', 'b.records.ts'].map((path) => ({ path, source: '', declarations: { GDa: record() } }));
  expect(() => renderRecords(files)).toThrow('b.records.ts: GDa is declared in another file too');
});

test('a feature tells whose address a field holds, and can change nothing else of it', () => {
  const GDa = entity({ first: text, b: [7, map(int32, text)], count: int32 });
  const GDb = entity();
  addFields(GDa, { b: map(int32, address(GDb)), c: [20, address(GDb)] });
  const code = renderRecords([{ path: 'a.records.ts', source: '', declarations: { GDa, GDb } }]).get('a.ts');
  expect(code).toContain('b = new Map<number, Address<GDb>>();');
  expect(GDa.fields.b).toEqual([7, map(int32, address(GDb))]);
  expect(() => addFields(GDa, { count: address(GDb) })).toThrow('count is a field of another kind');
  expect(() => addFields(GDa, { first: [9, text] })).toThrow('keeps its own');
  expect(() => addFields(GDa, { d: text })).toThrow('needs a number');
});
