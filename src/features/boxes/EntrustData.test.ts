import { expect, test } from 'vitest';
import { EMPropertyType as Type } from '../../items/enums';
import { DEFAULT_ENTRUST, type EntrustData, isTopQuality, judgeEquipIsMeWantHave } from './EntrustData';

const CRIT = { usedPro1AndPro2: true, pro1: Type.Crit };
const CRIT_AND_STUN = { ...CRIT, pro2: Type.NeglectStun };
const COMBO = { usedPro3AndPro4: true, pro3: Type.Combo };

test.each<[string, boolean, Partial<EntrustData>, Type[], quality?: number]>([
  ['anything without a condition', true, {}, []],
  ['the chosen attribute', true, CRIT, [Type.Dodge, Type.Crit]],
  ['no other attribute', false, CRIT, [Type.Dodge]],
  ['both chosen attributes', true, CRIT_AND_STUN, [Type.NeglectStun, Type.Crit]],
  ['not only one of the two', false, CRIT_AND_STUN, [Type.Crit]],
  ['anything when both may be any', true, { usedPro1AndPro2: true }, []],
  ['what fits the second condition only', true, { ...CRIT, ...COMBO }, [Type.Combo]],
  ['the best qualities besides a condition', true, { ...CRIT, usedPro5: true }, [], 7],
  ['none that is worse', false, { ...CRIT, usedPro5: true }, [], 6],
])('automatic opening keeps %s', (_, isWanted, settings, attributes, quality = 5) => {
  const special = new Map(attributes.map((type) => [type, 0.1]));
  expect(judgeEquipIsMeWantHave({ quality }, { ...DEFAULT_ENTRUST, ...settings }, special)).toBe(isWanted);
});

test('the option for the best qualities starts at 7', () => {
  const settings = { ...DEFAULT_ENTRUST, usedPro5: true };
  expect([6, 7, 11].map((quality) => isTopQuality({ quality }, settings))).toEqual([false, true, true]);
  expect(isTopQuality({ quality: 11 }, DEFAULT_ENTRUST)).toBe(false);
});
