import { expect, test } from 'vitest';
import { GDGlobal } from '../generated/records';
import { CreateEntity } from './EntityFactory';

test('makes entities by the name of their class, and nothing else', () => {
  expect(CreateEntity('GDGlobal')).toBeInstanceOf(GDGlobal);
  for (const name of ['GDUnknown', 'ReqLogin', 'constructor', '__proto__']) expect(CreateEntity(name)).toBeNull();
});
