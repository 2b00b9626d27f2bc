import { afterEach, expect, test, vi } from 'vitest';
import { takeErrors } from '../../tests/errors';
import { openPage } from '../../tests/play';
import { bundles, stage } from '../engine';
import { nodeHost } from '../engine/nodeHost';
import { UILogin } from '../features/login/UILogin';
import { PlatformType } from '../platform/IPlatform';
import type { GameApplication } from './GameApplication';
import { Launcher } from './Launcher';
import { LaunchFirst } from './LaunchFirst';

afterEach(() => {
  vi.restoreAllMocks();
  stage.resize(750, 1300);
});

const find = <T>(type: abstract new (...args: any[]) => T) => stage.root.getComponentInChildren(type)!;

test.each([
  ['the launcher', 'resources-firstScene', 'btnRetry'],
  ['the game', 'resources-dynamic', 'button'],
  ['the login panel', 'login/index', 'button'],
])('when %s can’t be loaded, the player can try again', async (_, bundle, button) => {
  bundles.clear();
  const fetch = nodeHost.fetch.bind(nodeHost);
  const failing = vi.spyOn(nodeHost, 'fetch').mockImplementation((url, init) => {
    return url.includes(bundle) ? Promise.reject(new Error('offline')) : fetch(url, init);
  });
  const game = await openPage();
  await game.until(() => game.isVisible(button));
  game.expectError(/offline|not exist/);
  await game.tap(button);
  await game.until(() => game.isVisible(button));
  game.expectError(/offline|not exist/);
  failing.mockRestore();
  await game.tap(button);
  await game.until(() => game.isOpen(UILogin));
  expect(find(LaunchFirst).loadingNode.children).toHaveLength(1);
  expect(game.isVisible(button)).toBe(false);
  expect(find(LaunchFirst).scenery.active).toBe(false);
});

test('the loading bar tells whole percents', async () => {
  const game = await openPage();
  await game.until(() => game.isOpen(UILogin));
  const launcher = find(Launcher);
  const written = vi.spyOn(launcher.labProgress, 'string', 'set');
  await launcher.startGame(game.app);
  expect(written.mock.calls.flat()).toEqual(['6%', '10%', '30%', '50%', '60%', '80%', '100%']);
});

test('wide screens show the design’s whole height, and all of them its whole width', async () => {
  const game = await openPage();
  await game.until(() => game.isOpen(UILogin));
  const sizes = [
    [750, 1300],
    [1000, 1300],
    [375, 812],
  ].map(([width, height]) => {
    stage.resize(width, height);
    const { width: w, height: h } = stage.visibleSize;
    return [Math.round(w), Math.round(h)];
  });
  expect(sizes).toEqual([
    [750, 1300],
    [1000, 1300],
    [750, 1624],
  ]);
});

test.each([
  [1300, 440],
  [1624, 500],
])('on a screen %i high the logo stands at %i, also on the login panel', async (height, y) => {
  stage.resize(750, height);
  const game = await openPage();
  expect(find(LaunchFirst).logoIcon1.y).toBe(y);
  await game.until(() => game.isOpen(UILogin));
  expect(game.panel(UILogin).logo.toWorld()).toEqual(find(LaunchFirst).logoIcon1.toWorld());
});

/** Starts the game once more, as on another host. */
async function startOn(type: PlatformType, isAudit: boolean, checkUpdatePromise = vi.fn(async () => {})) {
  const game = await openPage();
  await game.until(() => game.isOpen(UILogin));
  const { app } = game;
  const asked: string[] = [];
  Object.assign(app.platform, {
    type,
    checkSwitch: async (key: string) => {
      asked.push(key);
      return isAudit;
    },
    showProtocol: async () => void asked.push('protocol'),
  });
  (app as unknown as { containers: object }).containers = { hotUpdate: { checkUpdatePromise, hotUpdate: vi.fn() } };
  return { app, asked, checkUpdatePromise };
}

const start = (app: GameApplication) => app.start(() => {});

test.each([
  [PlatformType.WEB, true, [], 0],
  [PlatformType.IOS, true, ['auditNativeIos'], 0],
  [PlatformType.IOS, false, ['auditNativeIos'], 1],
  [PlatformType.ANDROID, false, ['auditNativeAnd'], 1],
  [PlatformType.QQ, true, ['audit', 'protocol'], 0],
  [PlatformType.WECHAT, true, ['audit'], 0],
])('on %s, under review: %s', async (type, isAudit, expected, updates) => {
  const { app, asked, checkUpdatePromise } = await startOn(type, isAudit);
  await start(app);
  expect(asked).toEqual(expected);
  expect(checkUpdatePromise).toHaveBeenCalledTimes(updates);
});

test('a new version is installed instead of offering another try', async () => {
  const { app } = await startOn(PlatformType.IOS, false, vi.fn().mockRejectedValue('needUpdate'));
  const launcher = find(Launcher);
  await launcher.startGame(app);
  expect(takeErrors().map(String)).toEqual(['Error: start game error: needUpdate']);
  expect(app.hotUpdate!.hotUpdate).toHaveBeenCalledOnce();
  expect(launcher.button.node.active).toBe(false);
});
