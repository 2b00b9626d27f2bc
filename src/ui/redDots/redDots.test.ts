import { reactive, ref } from '@vue/reactivity';
import { beforeEach, expect, test, vi } from 'vitest';
import { mount } from '../../../tests/mount';
import { isVisible, pass } from '../../../tests/player';
import { openScreen } from '../../../tests/screen';
import { ClientUtil } from '../../app/ClientUtil';
import { bundles, Scope } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { Image } from '../kit';
import { CheckConfig, type CheckRecord } from './CheckConfig';
import { CheckKey } from './CheckKey';
import { CheckManager } from './CheckManager';
import { CheckNode } from './CheckNode';

/** What the checks below look at. */
const state = reactive({ isOpen: true, eggs: 1, mails: 0 });
const CheckOpen = CheckNode.when(() => state.isOpen);
const pets: CheckRecord = {
  key: CheckKey.Pet,
  children: [
    { key: CheckKey.PetFreeEgg, class: CheckOpen.when(() => state.eggs > 0) },
    { key: CheckKey.PetAtlas, class: CheckOpen.when(() => true) },
  ],
};
const mail: CheckRecord = {
  parent: CheckKey.MainMenu,
  key: CheckKey.Mail,
  class: CheckNode.when(() => state.mails > 0),
};

/** Builds the tree; the answer reads a node's count, after all that had to follow the last change. */
function build(...subtrees: CheckRecord[]) {
  const game = { checkManager: new CheckManager(subtrees) } as unknown as GameApplication;
  ClientUtil.game = game;
  CheckConfig.initChecker(game);
  return async (key: string) => {
    await null;
    return game.checkManager.get(key)?.redShowCnt;
  };
}

beforeEach(() => {
  Object.assign(state, { isOpen: true, eggs: 1, mails: 0 });
});

test('groups add up what is lit below them, wherever a feature hangs it', async () => {
  const count = build(mail, pets, { key: CheckKey.MainMenu });
  expect(await count(CheckKey.Pet)).toBe(2);
  expect(await count(CheckKey.MainMenu)).toBe(0);
  Object.assign(state, { eggs: 0, mails: 3 });
  expect(await count(CheckKey.Pet)).toBe(1);
  expect(await count(CheckKey.MainMenu)).toBe(1);
  expect(await count(CheckKey.Root)).toBe(2);
});

test('while a gate is closed nothing behind it counts, and then it counts as things stand', async () => {
  state.isOpen = false;
  const count = build(pets);
  expect(await count(CheckKey.Pet)).toBe(0);
  state.eggs = 0;
  state.isOpen = true;
  expect(await count(CheckKey.PetFreeEgg)).toBe(0);
  expect(await count(CheckKey.Pet)).toBe(1);
});

test('a leaf that is behind a leaf with a gate needs both', async () => {
  const isRunning = ref(true);
  const CheckRunning = CheckOpen.when(() => isRunning.value);
  const count = build({ key: 'Alarm', class: CheckRunning.when(() => true) });
  expect(await count('Alarm')).toBe(1);
  state.isOpen = false;
  expect(await count('Alarm')).toBe(0);
  Object.assign(state, { isOpen: true });
  isRunning.value = false;
  expect(await count('Alarm')).toBe(0);
});

test('a leaf with several conditions is lit while none fails', async () => {
  const count = build({ key: 'Many', class: CheckNode });
  const node = ClientUtil.game.checkManager.get('Many') as CheckNode;
  node.addWatcher(0);
  node.addWatcher(31);
  node.updateCount(0, true);
  expect(await count('Many')).toBe(0);
  node.removeWatcher(31);
  expect(await count('Many')).toBe(1);
});

test('the nodes of a family are told apart by number, and know theirs', async () => {
  const CheckSlot = CheckNode.when((_game, name: string, slot: number) => name === 'slot' && slot === 3);
  const count = build({
    key: 'Slots',
    params: ['slot'],
    children: [{ key: 'Slot', num: 3, start: 2, class: CheckSlot }],
  });
  expect(await Promise.all(['Slot_2', 'Slot_3', 'Slot_4', 'Slot_5'].map(count))).toEqual([0, 1, 0, undefined]);
});

test('a new tree takes over: its nodes answer, and the old ones watch nothing any more', async () => {
  const condition = vi.fn(() => state.eggs > 0);
  const CheckEggs = CheckNode.when(condition);
  const count = build({ key: 'Eggs', class: CheckEggs.when(condition) });
  const { game } = ClientUtil;
  const seen: unknown[] = [];
  new Scope({}).watch(
    () => game.checkManager.get('Eggs')?.redShowCnt,
    (lit) => seen.push(lit),
    { immediate: true },
  );
  CheckConfig.initChecker(game);
  condition.mockClear();
  state.eggs = 0;
  expect(await count('Eggs')).toBe(0);
  expect(condition).toHaveBeenCalledTimes(2);
  await null;
  expect(seen).toEqual([1, 0]);
});

test('of a thousand checks only those are asked again whose reason has changed', async () => {
  const reasons = Array.from({ length: 1000 }, () => ref(false));
  const condition = vi.fn((index: number) => reasons[index].value);
  const count = build({
    key: 'All',
    children: [{ key: 'One', num: 1000, class: CheckNode.when((_game, index: number) => condition(index)) }],
  });
  expect(await count('All')).toBe(0);
  condition.mockClear();
  reasons[500].value = true;
  expect(await count('All')).toBe(1);
  expect(condition.mock.calls).toEqual([[500]]);
});

test('a badge shows its dot while its node counts, at the corner of whatever it sits on', async () => {
  bundles.clear();
  const game = await openScreen();
  (game as { checkManager: CheckManager }).checkManager = new CheckManager([pets]);
  CheckConfig.initChecker(game);
  const button = mount(Image({ size: 100, add: { RgRedPoint: { checkKey: CheckKey.PetFreeEgg } } }));
  await pass(20);
  const dot = button.findByName('img')!;
  expect(isVisible(dot)).toBe(true);
  const { x, y } = dot.toWorld();
  button.setSize(200, 140);
  expect(dot.toWorld()).toEqual({ x: x + 50, y: y + 20 });
  state.eggs = 0;
  await pass(20);
  expect(isVisible(dot)).toBe(false);
});
