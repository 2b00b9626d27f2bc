import { ref } from '@vue/reactivity';
import { beforeEach, expect, test, vi } from 'vitest';
import { takeErrors } from '../../../tests/errors';
import { mount } from '../../../tests/mount';
import { isVisible, pass, tap, textOf } from '../../../tests/player';
import { openScreen, seen } from '../../../tests/screen';
import { delay } from '../../app/time';
import { Label, Node, Scope, stage } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { AskedAlready } from '../../net/AskedAlready';
import { Place } from '../kit';
import { View } from '../View';
import { UITabEx } from '../widgets/UITabEx';
import { ask } from './ask';
import { askToday } from './askToday';
import { behindCurtain } from './behindCurtain';
import { chooseTab } from './chooseTab';
import { countdown } from './countdown';
import { placeNear } from './placeNear';
import { playOnce } from './playOnce';
import { Repeater } from './Repeater';
import { send } from './send';
import { placeParts, showPlace } from './showPlace';

let game: GameApplication;
beforeEach(async () => {
  game = await openScreen();
});

function box(width: number, height: number, x = 0, y = 0) {
  const node = stage.root.addChild(new Node('box'));
  node.setSize(width, height);
  node.setPosition(x, y);
  return node;
}

test('a refusal gives nothing, and the player reads it; who has asked already reads nothing', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const tips = vi.spyOn(game.guiManager, 'showTips').mockResolvedValue();
  const refusals = [new Error('ITEM_NOT_ENOUGH'), new AskedAlready(Promise.resolve())];
  for (const error of refusals) expect(await send(() => Promise.reject(error))).toBeNull();
  expect(takeErrors()).toHaveLength(1);
  expect(tips).toHaveBeenCalledOnce();
  vi.restoreAllMocks();
});

test('a countdown follows the clock and its end, and says once when the time is up', async () => {
  const label = box(0, 0).addComponent(Label);
  const scope = new Scope({});
  const onEnd = vi.fn();
  const end = ref(0);
  const { timestamps } = game.timerManager;
  const at = async (second: number) => {
    timestamps.second = second * 1000;
    await Promise.resolve();
    return label.string;
  };
  countdown(game, scope, label, () => end.value, { onEnd });
  expect(label.string).toBe('00:00:00');
  end.value = 3_725_000;
  expect([await at(0), await at(3600)]).toEqual(['01:02:05', '00:02:05']);
  expect(onEnd).not.toHaveBeenCalled();
  expect([await at(3725), await at(3730)]).toEqual(['00:00:00', '00:00:00']);
  expect(onEnd).toHaveBeenCalledOnce();
  countdown(game, scope, label, () => 0, { onEnd });
  expect(onEnd).toHaveBeenCalledOnce();
  countdown(game, scope, label, () => 0, { onEnd, evenIfOver: true });
  expect(onEnd).toHaveBeenCalledTimes(2);
});

test('a run ends with its last possible step, after the one in which it is stopped, and with its view', async () => {
  const view = box(0, 0).addComponent(Label);
  const repeater = new Repeater(view);
  let steps = 0;
  const upTo = (last: number) => async () => {
    await delay(50);
    return ++steps < last;
  };
  const state = () => [steps, repeater.isRunning, repeater.isBusy];
  repeater.once(upTo(100));
  expect(state()).toEqual([0, false, true]);
  await pass(1000);
  expect(state()).toEqual([1, false, false]);
  repeater.start(upTo(3));
  repeater.start(upTo(100));
  await pass(1000);
  expect(state()).toEqual([3, false, false]);

  repeater.start(upTo(100));
  repeater.stop();
  expect(state()).toEqual([3, false, true]);
  await pass(1000);
  expect(state()).toEqual([4, false, false]);
  // Stopped and begun again within one step, it goes on.
  repeater.start(upTo(100), 0.1);
  repeater.stop();
  repeater.start(upTo(100), 0.1);
  await pass(300);
  expect(steps).toBeGreaterThan(5);
  view.node.destroy();
  const before = steps;
  await pass(1000);
  expect([steps - before <= 1, repeater.isBusy]).toEqual([true, false]);
});

test('the curtain covers a change of scene, and leaves also when that fails', async () => {
  const log: string[] = [];
  const changed = behindCurtain(game, '去钓鱼', async () => {
    log.push(seen('UISceneChanged').name);
    throw new Error('no pond');
  });
  changed.catch((error) => log.push(error.message));
  await pass(2000);
  expect(log).toEqual(['UISceneChanged', 'no pond']);
  expect(() => seen('UISceneChanged')).toThrow();
});

test.each([
  [-1, '-', false],
  [0, '-', false],
  [3, null, true],
  [4, '4', false],
])('place %i of a ranking reads %s, with a medal: %s', (place, text, hasMedal) => {
  class Row extends View.with(placeParts) {}
  const node = mount(Place({}));
  const row = node.addComponent(Row);
  row.onLayout();
  showPlace(row, place);
  expect([isVisible(row.labRank.node) ? textOf(row.labRank.node) : null, row.spRank.node.active]).toEqual([
    text,
    hasMedal,
  ]);
});

test('tabs report what is chosen, the first one at once', async () => {
  const tabs = [0, 1].map((index) => box(100, 80, index * 200).addComponent(UITabEx));
  const chosen: number[] = [];
  chooseTab(tabs, (index) => chosen.push(index), 1);
  await tap(tabs[0].node);
  await tap(tabs[0].node);
  expect([chosen, tabs.map((tab) => tab.mState)]).toEqual([
    [1, 0],
    [true, false],
  ]);
});

test('a question with its tick set is not asked again before tomorrow', async () => {
  const clientSave = new Map<string, string>();
  const requestUpdateClientSave = async (entries: Map<string, string>) => {
    for (const [key, value] of entries) clientSave.set(key, value);
  };
  const player = { id: 'p1', clientSave, requestUpdateClientSave };
  Object.assign(game, { rootModel: { player } });
  const ask = async (...buttons: string[]) => {
    const asked = askToday(game, 'refresh', { richTextDesc: '?' });
    await pass(0);
    for (const button of buttons) await tap(seen(button));
    return asked;
  };
  game.timerManager.timestamps.second = Date.UTC(2026, 0, 5, 4);
  expect(await ask('btnSure')).toBe(true);
  expect(await ask('selectBtn', 'btnCancel')).toBe(false);
  expect(await ask('selectBtn', 'btnSure')).toBe(true);
  expect(await ask()).toBe(true);
  game.timerManager.timestamps.second += 86_400_000;
  expect(await ask('btnCancel')).toBe(false);
});

test.each<[string, [number, number], [number, number]]>([
  ['above what was tapped', [375, 650], [375, 762]],
  ['below it at the top of the screen', [375, 1250], [375, 1138]],
  ['inside the screen at its edge', [40, 650], [162, 762]],
])('a popup stands %s', (_, [x, y], expected) => {
  const target = box(100, 100, x - 375, y - 650);
  const popup = box(300, 100);
  popup.setAnchor(0, 0);
  popup.setScale(1);
  placeNear(popup, target);
  const { x: left, y: bottom, width, height } = popup.worldBox();
  expect([left + width / 2, bottom + height / 2]).toEqual(expected);
});

test('a popup stays with what was tapped when the window takes another size', () => {
  const target = box(100, 100);
  const popup = box(300, 100);
  placeNear(popup, target);
  stage.resize(1600, 900);
  const [around, { x, y, width }] = [target.worldBox(), popup.worldBox()];
  stage.resize(750, 1300);
  expect([x + width / 2, y]).toEqual([around.x + 50, around.y + 112]);
});

test('an effect plays once and goes, also when there is none of that name', async () => {
  const parent = box(10, 10);
  const events: string[] = [];
  const played = playOnce(parent, 'spine/chest', { animation: 'open', onEvent: (name) => events.push(name) });
  await pass(500);
  expect(parent.children).toHaveLength(1);
  await pass(1000);
  await played;
  await playOnce(parent, 'spine/none');
  expect([parent.children.length, events]).toEqual([0, ['open']]);
  expect(takeErrors()).toHaveLength(1);
});

test('what the player has not asked for is asked quietly', async () => {
  const tips = vi.spyOn(game.guiManager, 'showTips').mockResolvedValue();
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  Object.assign(game, { rootModel: { player: {} } });
  expect([await ask(async () => 5), await ask(() => Promise.reject(new Error('NOT_READY')))]).toEqual([5, null]);
  const late = ask(async () => 5);
  Object.assign(game.rootModel, { player: {} });
  expect([await late, tips.mock.calls.length, warn.mock.calls.length]).toEqual([null, 0, 1]);
  vi.restoreAllMocks();
});
