import { reactive, ref } from '@vue/reactivity';
import { beforeEach, expect, test, vi } from 'vitest';
import { takeErrors } from '../../../tests/errors';
import { mount } from '../../../tests/mount';
import { isVisible, pass } from '../../../tests/player';
import { openScreen } from '../../../tests/screen';
import { EMFunctionType } from '../../app/EMFunctionType';
import { bundles, Scope } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { Image } from '../kit';
import { CheckKey } from './CheckKey';
import { CheckManager } from './CheckManager';
import { type Dots, dots, whileOpen } from './dots';

/** What the dots below look at. */
const state = reactive({ isOpen: true, eggs: 1, mails: 0, parties: 0 });
const pets = dots({
  Pet: whileOpen(EMFunctionType.Wet, {
    PetFreeEgg: () => state.eggs > 0,
    PetAtlas: () => true,
  }),
});
const mail = dots({ MainMenu: { Mail: () => state.mails > 0 } });
const party = dots({ MainMenu: { Anchor: () => state.parties > 0 } });

/** The answer reads how many reasons of a name hold. */
function build(...features: Dots[]) {
  const game = { functionManager: { IsOpen: () => state.isOpen } } as unknown as GameApplication;
  const checkManager = new CheckManager(game, features);
  return (name: string) => checkManager.get(name)?.redShowCnt;
}

beforeEach(() => {
  Object.assign(state, { isOpen: true, eggs: 1, mails: 0, parties: 0 });
});

test('a group is red for everything in it, whichever feature brought it', () => {
  const count = build(mail, pets, party);
  expect([count(CheckKey.Pet), count(CheckKey.MainMenu)]).toEqual([2, 0]);
  Object.assign(state, { eggs: 0, mails: 3, parties: 1 });
  expect([count(CheckKey.Pet), count(CheckKey.MainMenu), count(CheckKey.Root)]).toEqual([1, 2, 3]);
});

test('what belongs to a function stays dark while the player cannot use it', () => {
  const count = build(pets);
  state.isOpen = false;
  expect([count(CheckKey.PetFreeEgg), count(CheckKey.Pet)]).toEqual([0, 0]);
  state.isOpen = true;
  expect(count(CheckKey.Pet)).toBe(2);
});

test('nobody asks for a reason while nobody watches, and then only when it may have changed', async () => {
  const reasons = Array.from({ length: 1000 }, () => ref(false));
  const ask = vi.fn((index: number) => reasons[index].value);
  const count = build({ All: Object.fromEntries(reasons.map((_, index) => [`One${index}`, () => ask(index)])) });
  expect(ask).not.toHaveBeenCalled();
  const seen: unknown[] = [];
  const scope = new Scope({});
  scope.watch(
    () => count('All'),
    (lit) => seen.push(lit),
  );
  ask.mockClear();
  reasons[500].value = true;
  await null;
  expect([ask.mock.calls, seen]).toEqual([[[500]], [1]]);
  scope.dispose();
  reasons[501].value = true;
  await null;
  expect(ask).toHaveBeenCalledTimes(1);
});

test("a mistake in one feature's dot is reported, and leaves the others alone", () => {
  const count = build(mail, {
    MainMenu: {
      Broken: () => {
        throw new Error('no such entity');
      },
    },
  });
  state.mails = 1;
  expect(count(CheckKey.MainMenu)).toBe(1);
  expect(takeErrors()).toEqual([new Error('no such entity')]);
});

test('two features cannot bring a dot of the same name', () => {
  expect(() => build(mail, { Mail: () => true })).toThrow('Mail');
});

test('a badge shows its dot while it is lit, at the corner of whatever it sits on', async () => {
  bundles.clear();
  const { checkManager } = await openScreen();
  checkManager.add({ PetFreeEgg: () => state.eggs > 0 });
  const button = mount(Image({ size: 100, add: { RgRedPoint: { checkKey: CheckKey.PetFreeEgg } } }));
  await pass(20);
  const dot = button.findByName('img')!;
  expect(isVisible(dot)).toBe(true);
  const { x, y } = dot.toWorld();
  button.setSize(200, 140);
  // Five units lower than on a button that never changes.
  expect(dot.toWorld()).toEqual({ x: x + 50, y: y + 15 });
  state.eggs = 0;
  await pass(20);
  expect(isVisible(dot)).toBe(false);
});
