import { beforeEach, expect, test, vi } from 'vitest';
import { isVisible, pass, textOf } from '../../../tests/player';
import { openScreen, seen } from '../../../tests/screen';
import { Defer, host, stage } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { GUIManagerEvents } from '../GUIManager';
import { UISceneChanged } from './UISceneChanged';

let game: GameApplication;
/** What callers hear, in order. */
let log: string[];
beforeEach(async () => {
  game = await openScreen();
  log = [];
  game.guiManager.on(GUIManagerEvents.sceneChangedHide, () => log.push('gone'));
});

const curtain = () => stage.root.getComponentInChildren(UISceneChanged);
const covered = () => log.push('covered');

test('the curtain covers the screen, stands until the scene is ready, and goes', async () => {
  const ready = new Defer();
  game.guiManager.showSceneChangeAction(ready.promise, '去钓鱼', covered);
  game.guiManager.showSceneChangeAction(null, '', () => log.push('second'));
  await pass(300);
  expect([log, isVisible(curtain()!.labNode)]).toEqual([[], false]);
  await pass(1500);
  expect([log, textOf(seen('labPoint')).trimEnd()]).toEqual([['covered'], expect.stringMatching(/^去钓鱼\.{0,3}$/)]);
  ready.resolve();
  await pass(100);
  expect(log).toEqual(['covered']);
  await pass(1000);
  expect([log, curtain()]).toEqual([['covered', 'gone'], null]);
});

test.each<[string, () => unknown]>([
  ['without anything to wait for', () => game.guiManager.showSceneChangeAction(null, '', covered)],
  [
    'when the connection is lost while it comes',
    () => {
      game.guiManager.showSceneChangeAction(new Promise(() => {}), '', covered);
      host.setTimeout(() => game.tesselManager.emit('error', new Error('lost')), 300);
    },
  ],
  ['when the scene fails', () => game.guiManager.showSceneChangeAction(Promise.reject(new Error('x')), '', covered)],
  [
    'without a layout',
    () => {
      game.assetsManager.prefabs.get('resources-dynamic')!.delete(UISceneChanged.prefabUrl);
      vi.spyOn(game.assetsManager, 'getPrefab').mockResolvedValue(null);
      game.guiManager.showSceneChangeAction(new Promise(() => {}), '', covered);
    },
  ],
])('the curtain covers the screen once and goes by itself %s', async (_, show) => {
  show();
  await pass(3000);
  expect([log, curtain()]).toEqual([['covered', 'gone'], null]);
});

test('pages change behind a fade', async () => {
  const { panelTransitionManager: fade } = game;
  const overlays = () => seen('objPanelTransitionContainer').children.map((node) => node.name);
  let isCovered = false;
  fade.showTransition().then(() => (isCovered = true));
  await pass(380);
  expect([isCovered, overlays()]).toEqual([false, ['UIPanelTransitionShow']]);
  await pass(50);
  expect(isCovered).toBe(true);
  fade.hideTransition();
  await pass(0);
  expect([overlays(), seen('anim').opacity]).toEqual([['UIPanelTransitionHide'], 255]);
  await pass(450);
  expect(overlays()).toEqual([]);
});

test('a screen that is told to clear while it darkens is covered first', async () => {
  const { panelTransitionManager: fade } = game;
  const covered = fade.showTransition();
  await pass(200);
  fade.hideTransition();
  await pass(100);
  expect(fade.uiPanelTransitionShow).not.toBeNull();
  await pass(600);
  await covered;
  expect(seen('objPanelTransitionContainer').children).toEqual([]);
});

test("after a lost connection the fade leaves by itself, and its page needn't lift it again", async () => {
  const { panelTransitionManager: fade } = game;
  const overlays = () => seen('objPanelTransitionContainer').children.length;
  fade.showTransition();
  await pass(200);
  game.tesselManager.emit('error', new Error('lost'));
  await pass(800);
  expect(overlays()).toBe(0);
  fade.hideTransition();
  await pass(0);
  expect(overlays()).toBe(0);
});

test('two who want the screen covered share one cover', async () => {
  const { panelTransitionManager: fade } = game;
  const change = async () => {
    await fade.showTransition();
    fade.hideTransition();
  };
  await Promise.all([change(), change(), pass(1000)]);
  expect(seen('objPanelTransitionContainer').children).toEqual([]);
});

test('the cover leaves also when there is nothing to fade it with', async () => {
  const { panelTransitionManager: fade } = game;
  fade.showTransition();
  await pass(500);
  vi.spyOn(game.assetsManager, 'getPrefab').mockResolvedValue(null);
  vi.spyOn(console, 'error').mockReturnValue();
  fade.hideTransition();
  await pass(0);
  expect(seen('objPanelTransitionContainer').children).toEqual([]);
  await fade.showTransition();
});
