import { expect, test } from 'vitest';
import { entity, int32, map, message, type RecordDeclaration, record, text } from '../src/net/records';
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
