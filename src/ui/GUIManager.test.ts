import { ref } from '@vue/reactivity';
import { beforeEach, expect, test, vi } from 'vitest';
import { takeErrors } from '../../tests/errors';
import { doubleTap, pass, tap } from '../../tests/player';
import { openScreen, seen } from '../../tests/screen';
import { Button, Defer, Node, type PrefabNode, registerComponents, stage } from '../engine';
import { nodeHost } from '../engine/nodeHost';
import type { GameApplication } from '../game/GameApplication';
import { UIWait } from './dialogs/UIWait';
import { GUIManagerEvents } from './GUIManager';
import { IPanelDepth } from './IPanelDepth';
import { Panel } from './Panel';

const { PanelMain, PanelOneMenu, PanelOne, PanelTwo, PanelThree, PanelFour } = IPanelDepth;

let game: GameApplication;
/** What happened to the panels, in order. */
let log: string[];

/** A panel class with a layout of its own. */
function panel(name: string, depth: IPanelDepth, showMask = true) {
  class Made extends Panel {
    override depth = depth;
    override showMask = showMask;
    override onShow(_game: GameApplication, data?: unknown) {
      log.push(`${name} shows ${data ?? ''}`.trim());
    }
    override onHide() {
      log.push(`${name} hides`);
    }
  }
  registerComponents({ [name]: Made });
  const layout: PrefabNode = { name, width: 750, height: 1300, components: [{ kind: name }] };
  game.assetsManager.prefabs.get('resources-dynamic')!.set(`prefabs/panels/${name}`, layout);
  return Made;
}

beforeEach(async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  game = await openScreen();
  log = [];
});

const container = () => seen('objPanelContainer');
const drawn = () =>
  container()
    .children.map((node) => (node.active ? node.name : `(${node.name})`))
    .join(' ');

/** Opens panels one on the other: "A1" is a page named A, "A2m" a dialog with a mask. */
async function open(...stack: [string, IPanelDepth, boolean?][]) {
  const panels: Panel[] = [];
  for (const [name, depth, showMask = false] of stack) {
    panels.push((await game.guiManager.pushPanel(panel(name, depth, showMask)))!);
  }
  return panels;
}

test.each<[string, [string, IPanelDepth, boolean?][], string]>([
  ['a panel alone has no mask', [['Main', PanelMain, true]], '(nodeMask) Main'],
  [
    'nobody asks for the mask: it lies beneath everything',
    [
      ['Main', PanelMain],
      ['A', PanelTwo],
    ],
    'nodeMask Main A',
  ],
  [
    'a page never gets the mask',
    [
      ['Main', PanelMain],
      ['A', PanelOne, true],
    ],
    'nodeMask Main A',
  ],
  [
    'the mask lies between a page and its dialog',
    [
      ['Main', PanelMain],
      ['A', PanelOne],
      ['B', PanelTwo, true],
    ],
    'Main A nodeMask B',
  ],
  [
    'the top-most panel that asks has it',
    [
      ['Main', PanelMain],
      ['A', PanelTwo, true],
      ['B', PanelThree, true],
      ['C', PanelFour],
    ],
    'Main A nodeMask B C',
  ],
  [
    'a menu stays behind its page',
    [
      ['Main', PanelMain],
      ['Menu', PanelOneMenu, true],
      ['A', PanelOne],
    ],
    'Main nodeMask Menu A',
  ],
  [
    'only falling depths, read from the top, stay visible',
    [
      ['Main', PanelMain],
      ['A', PanelOne],
      ['B', PanelTwo],
      ['C', PanelTwo],
      ['D', PanelThree],
      ['W', PanelFour],
    ],
    'nodeMask Main A (B) C D W',
  ],
])('%s', async (_, stack, expected) => {
  await open(...stack);
  expect(drawn()).toBe(expected);
});

test('panels closed in any order leave those that remain as if the others had never been', async () => {
  const [main, a, b, c] = await open(
    ['Main', PanelMain],
    ['A', PanelOne],
    ['B', PanelTwo, true],
    ['C', PanelTwo, true],
  );
  expect(drawn()).toBe('Main A (B) nodeMask C');
  game.guiManager.closePanel(b);
  expect(drawn()).toBe('Main A nodeMask C');
  game.guiManager.closePanel(a);
  game.guiManager.closePanel(a);
  expect(drawn()).toBe('Main nodeMask C');
  game.guiManager.closePanel(c);
  expect(drawn()).toBe('(nodeMask) Main');
  game.guiManager.closePanel(main);
  expect(drawn()).toBe('(nodeMask)');
  expect(log.slice(4)).toEqual(['B hides', 'A hides', 'C hides', 'Main hides']);
});

test('the main screen is blurred while a page is open, wherever it lies', async () => {
  const [main] = await open(['Main', PanelMain]);
  const setBlurryBg = vi.fn();
  game.guiManager.uimain = Object.assign(main, { setBlurryBg, setBlurryImage: vi.fn() });
  const [page, dialog] = await open(['A', PanelOne], ['B', PanelTwo]);
  game.guiManager.closePanel(page);
  expect(setBlurryBg.mock.calls.flat()).toEqual([true, true, false]);
  expect(game.guiManager.onlyShowUIMain()).toBe(false);
  game.guiManager.closePanel(dialog);
  expect(game.guiManager.onlyShowUIMain()).toBe(true);
});

test('a panel that closes others, or itself, while it goes', async () => {
  const [, a, b] = await open(['Main', PanelMain], ['A', PanelOne], ['B', PanelTwo]);
  a.onHide = () => {
    game.guiManager.closePanel(a);
    game.guiManager.closePanel(b);
  };
  const changes = vi.fn();
  game.guiManager.on(GUIManagerEvents.panelChange, changes);
  game.guiManager.closePanel(a);
  expect(drawn()).toBe('(nodeMask) Main');
  expect(changes).toHaveBeenCalledTimes(2);
  await Promise.all([a.closed.promise, b.closed.promise]);
});

/** The next layout comes when the function that it gives is called. */
function hold() {
  const line = new Defer();
  const { assetsManager } = game;
  const getPrefab = assetsManager.getPrefab.bind(assetsManager);
  vi.spyOn(assetsManager, 'getPrefab').mockImplementationOnce(async (...wanted) => {
    await line.promise;
    return getPrefab(...wanted);
  });
  return line.resolve;
}

test('what is opened from a panel goes with it, also while it loads', async () => {
  const { guiManager } = game;
  const [, page, other] = await open(['Main', PanelMain], ['A', PanelOne], ['Other', PanelTwo]);
  const dialog = await guiManager.pushPanelFrom(page, panel('B', PanelTwo));
  await guiManager.pushPanelFrom(dialog!, panel('C', PanelThree));
  // It leads back to the page, which is about to go itself.
  dialog!.onHide = () => void guiManager.pushPanelFrom(page, panel('F', PanelTwo));
  const arrive = hold();
  const late = guiManager.pushPanelFrom(page, panel('D', PanelTwo));
  guiManager.closePanel(page);
  expect(await late).toBeNull();
  arrive();
  await pass(0);
  expect(guiManager.getPanels().slice(1)).toEqual([other]);
  expect(await guiManager.pushPanelFrom(page, panel('E', PanelTwo))).toBeNull();
  expect(log).not.toContain('D shows');
});

test('the pages of a panel close without it, also one that still loads', async () => {
  const { guiManager } = game;
  const [frame] = await open(['A', PanelOne]);
  await guiManager.pushPanelFrom(frame, panel('B', PanelTwo));
  const late = guiManager.pushPanelFrom(frame, panel('C', PanelTwo));
  guiManager.closeFrom(frame);
  expect(await late).toBeNull();
  const next = await guiManager.pushPanelFrom(frame, panel('D', PanelTwo));
  expect(guiManager.getPanels()).toEqual([frame, next]);
});

test('panels are closed by their names, wherever they lie, and those that still load don’t come', async () => {
  const { guiManager } = game;
  await open(['Main', PanelMain]);
  await guiManager.pushPanel('UIConfirm', { strContent: '' });
  await guiManager.pushPanel('UIHelpSpecial', { desc: '', title: '' });
  const arrive = hold();
  const late = guiManager.pushPanel('UIHelpSpecial', { desc: '', title: '' });
  guiManager.closePanels('UIConfirm', 'UIHelpSpecial');
  expect(await late).toBeNull();
  arrive();
  await pass(0);
  expect(drawn()).toBe('(nodeMask) Main');
});

test('what a player has opened doesn’t come when he has left the game', async () => {
  const rootModel: { player: object | null } = { player: {} };
  Object.assign(game, { rootModel });
  const arrive = hold();
  const late = game.guiManager.pushPanel(panel('A', PanelOne));
  rootModel.player = null;
  arrive();
  expect(await late).toBeNull();
  expect([game.guiManager.getPanels(), log]).toEqual([[], []]);
});

test('a question goes when what it is about changes, and means no', async () => {
  const price = ref(5);
  const answer = game.guiManager.showConfirm({ strContent: 'For 5?', about: () => price.value });
  await pass(100);
  price.value = 6;
  expect(await answer).toBe(false);
  expect(game.guiManager.getPanels()).toEqual([]);
});

test('while a layout loads the player waits; a missing one is logged and the wait ends', async () => {
  await open(['Main', PanelMain]);
  const Missing = panel('UIMissing', PanelTwo);
  game.assetsManager.prefabs.get('resources-dynamic')!.delete('prefabs/panels/UIMissing');
  const arrive = hold();
  const pushed = game.guiManager.pushPanel(Missing);
  await pass(0);
  expect(drawn()).toBe('Main nodeMask UIWait');
  arrive();
  expect(await pushed).toBeNull();
  await pass(0);
  expect(drawn()).toBe('(nodeMask) Main');
  expect(console.error).toHaveBeenCalledWith('panel UIMissing prefab prefabs/panels/UIMissing not exist.');
  expect(takeErrors()).toHaveLength(1);
});

test('the first page can be pressed at once, also when the player has waited for it', async () => {
  const [left] = await open(['Main', PanelMain]);
  game.guiManager.closePanel(left);
  const First = panel('First', PanelOne);
  const layouts = game.assetsManager.prefabs.get('resources-dynamic')!;
  const layout = layouts.get(First.prefabUrl)!;
  layouts.delete(First.prefabUrl);
  const arrive = hold();
  const opening = game.guiManager.pushPanel(First);
  await pass(0);
  expect(drawn()).toContain('UIWait');
  layouts.set(First.prefabUrl, layout);
  arrive();
  (await opening)!.node.addComponent(Button);
  await pass(0);
  expect(stage.touches.accepts(375, 650)).toBe(true);
});

test('a short wait leaves an open dialog bright, but holds off taps; a long one darkens it', async () => {
  const [, dialog] = await open(['Main', PanelMain], ['A', PanelTwo, true]);
  game.guiManager.pushPanel(UIWait, { target: new Promise(() => {}) });
  await pass(200);
  expect(drawn()).toBe('Main nodeMask A UIWait');
  await expect(tap(dialog.node)).rejects.toThrow('covered by');
  await pass(100);
  expect(drawn()).toBe('Main A nodeMask UIWait');
});

test('an urgent question stays on top and can be answered, whatever covers the screen or comes later', async () => {
  const { guiManager, panelTransitionManager } = game;
  await open(['Main', PanelMain]);
  panelTransitionManager.showTransition();
  guiManager.showSceneChangeAction(new Promise(() => {}), '');
  await pass(1000);
  const answer = vi.fn();
  guiManager.showConfirm({ strContent: '?', isUrgent: true }).then(answer);
  await pass(0);
  await open(['Late', PanelFour, true]);
  panelTransitionManager.showTransition();
  await pass(500);
  await tap(seen('btnConfirm'));
  expect(answer).toHaveBeenCalledWith(true);
  expect(drawn()).toBe('Main nodeMask Late');
});

test('a panel whose layout lies in a bundle of its own is opened like any other', async () => {
  class Elsewhere extends panel('Elsewhere', PanelTwo) {
    static override bundleName = 'resources-wing';
  }
  const { prefabs } = game.assetsManager;
  const [path, layout] = [...prefabs.get('resources-dynamic')!].at(-1)!;
  prefabs.get('resources-dynamic')!.delete(path);
  prefabs.get('resources-wing')!.set(path, layout);
  registerComponents({ Elsewhere });
  expect(await game.guiManager.pushPanel(Elsewhere)).toBeInstanceOf(Elsewhere);
});

test('a menu closes on a tap beside it, a dialog does not', async () => {
  const [, dialog] = await open(['Main', PanelMain], ['A', PanelTwo, true]);
  await tap(seen('nodeMask'));
  expect(dialog.isValid).toBe(true);
  dialog.closesOutside = true;
  await tap(seen('nodeMask'));
  expect(dialog.isValid).toBe(false);
});

test('only a tap beside what the player has seen closes it', async () => {
  const [, below] = await open(['Main', PanelMain], ['A', PanelTwo, true]);
  below.closesOutside = true;
  const { touches } = stage;
  const canTap = () => touches.accepts(20, 20);
  expect(canTap()).toBe(false);
  await pass(500);
  touches.start(1, 20, 20);
  touches.move(1, 20, 200);
  touches.end(1, 20, 200);
  expect(below.isValid).toBe(true);

  touches.start(1, 20, 20);
  const [above] = await open(['B', PanelThree, true]);
  above.closesOutside = true;
  touches.end(1, 20, 20);
  expect([above.isValid, below.isValid, canTap()]).toEqual([true, true, false]);
});

test('a tap beside a page leaves the menu that it hides', async () => {
  const [, menu] = await open(['Main', PanelMain], ['A', PanelTwo, true], ['B', PanelOne]);
  menu.closesOutside = true;
  seen('B').setSize(600, 600);
  await tap(seen('nodeMask'));
  expect(menu.isValid).toBe(true);
});

test('a double tap beside a menu closes that one alone, and presses nothing below it', async () => {
  const [main, below, above] = await open(['Main', PanelMain], ['A', PanelTwo, true], ['B', PanelThree, true]);
  below.closesOutside = above.closesOutside = true;
  const button = main.node.addChild(new Node('button'));
  button.setSize(750, 1300);
  button.addComponent(Button);
  const onClick = vi.fn();
  button.on('click', onClick);
  await pass(400);
  await doubleTap(seen('nodeMask'));
  expect([above.isValid, below.isValid]).toEqual([false, true]);
  await pass(400);
  await doubleTap(seen('nodeMask'));
  expect([below.isValid, onClick.mock.calls.length]).toEqual([false, 0]);
});

test('on a slow phone, the second tap of a double tap does not close the menu that the first one opens', async () => {
  const [main] = await open(['Main', PanelMain]);
  const button = main.node.addChild(new Node('button'));
  button.setSize(200, 200);
  button.addComponent(Button);
  let menu: Panel | undefined;
  button.on('click', async () => {
    nodeHost.stall(600);
    [menu] = await open(['A', PanelTwo, true]);
    menu.closesOutside = true;
  });
  await pass(400);
  await doubleTap(button);
  expect(menu?.isValid).toBe(true);
  await tap(seen('nodeMask'));
  expect(menu?.isValid).toBe(false);
});

test('on a slow phone, too, what opens by itself can be seen before it can be pressed', async () => {
  await open(['Main', PanelMain]);
  const Offer = panel('Offer', PanelTwo);
  Offer.prototype.onShow = function () {
    this.node.addComponent(Button);
    nodeHost.stall(600);
  };
  await game.guiManager.pushPanel(Offer);
  const canPress = () => stage.touches.accepts(375, 650);
  expect(canPress()).toBe(false);
  await pass(300);
  expect(canPress()).toBe(false);
  await pass(200);
  expect(canPress()).toBe(true);
});

test('a thousand openings leave nothing behind', async () => {
  const [main] = await open(['Main', PanelMain]);
  const listeners = () =>
    game.guiManager.eventNames().reduce((sum, name) => sum + game.guiManager.listenerCount(name), 0);
  const before = listeners();
  const watched = vi.fn();
  for (let round = 0; round < 1000; round++) {
    const [one] = await open(['A', PanelTwo, true]);
    one.scope.listen(game.guiManager, GUIManagerEvents.panelChange, () => {});
    one.scope.watch(() => game.timerManager.timestamps.second, watched);
    game.guiManager.closePanel(one);
  }
  game.timerManager.timestamps.second += 1000;
  await pass(100);
  expect(watched).not.toHaveBeenCalled();
  expect(listeners()).toBe(before);
  expect(container().children).toHaveLength(2);
  expect(game.guiManager.getPanels()).toEqual([main]);
});

test('nobody presses what has just opened by itself, nor with the second tap of a double tap what lay below', async () => {
  const { guiManager } = game;
  const pressed: string[] = [];
  /** A finger on the middle of the screen, whatever lies there. */
  const press = async () => {
    stage.touches.start(1, 375, 650);
    await pass(30);
    stage.touches.end(1, 375, 650);
    await pass(30);
  };
  const open = async (name: string, onPress = () => {}) => {
    const opened = (await guiManager.pushPanel(panel(name, PanelTwo)))!;
    const button = opened.node.addChild(new Node(name));
    button.setSize(200, 200);
    button.addComponent(Button);
    button.on('click', () => {
      pressed.push(name);
      onPress();
    });
    return opened;
  };
  await open('below', () => open('wanted'));
  await press();
  expect(pressed).toEqual([]);
  await pass(400);
  const result = await open('result', () => guiManager.closePanel(result));
  await press();
  await pass(400);
  await press();
  await press();
  expect(pressed).toEqual(['result']);
  await pass(400);
  await press();
  await press();
  // Nor what the first one has opened; a moment later it is his.
  expect(pressed).toEqual(['result', 'below']);
  await pass(400);
  await press();
  expect(pressed).toEqual(['result', 'below', 'wanted']);
});
