import { readdirSync } from 'node:fs';
import { expect, onTestFinished, test } from 'vitest';
import { Button, bundles, DESIGN, instantiate, type PrefabNode, stage } from '../src/engine';
import { UILogin } from '../src/features/login/UILogin';
import { UIMain } from '../src/mainscreen/UIMain';
import { type FakeMiniGame, fakeHost } from '../src/platform/fakes';
import { hostRect } from '../src/platform/hostRect';
import { PlatformType } from '../src/platform/IPlatform';
import { Panel, type PanelClass } from '../src/ui/Panel';
import { className } from './className';
import { takeErrors } from './errors';
import { isVisible } from './eyes';
import { launch, play } from './play';

interface Layout {
  bundle: string;
  path: string;
  prefab: PrefabNode;
}

async function allLayouts(): Promise<Layout[]> {
  const layouts: Layout[] = [];
  for (const name of readdirSync('src/generated/public/bundles')) {
    const bundle = await bundles.load(name);
    for (const path of bundle.list('', 'prefab')) {
      layouts.push({ bundle: name, path, prefab: await bundle.load(path, 'prefab') });
    }
  }
  return layouts;
}

/** The class of the panel that a layout shows, if it is one. Fails when the layout lacks a widget. */
function panelOf(prefab: PrefabNode): PanelClass | undefined {
  const node = instantiate(prefab);
  const panel = node.getComponent(Panel);
  node.destroy();
  return panel?.constructor as PanelClass | undefined;
}

test('every layout has the widgets that its classes name', async () => {
  await launch();
  const mistakes: string[] = [];
  for (const { path, prefab } of await allLayouts()) {
    try {
      panelOf(prefab);
    } catch (error) {
      mistakes.push(`${path}: ${error}`);
    }
  }
  expect(mistakes).toEqual([]);
});

/** Those that a player has before him anyway. */
const SCREENS: PanelClass[] = [UILogin, UIMain];

test('every panel that needs no data opens and closes', async () => {
  const game = await play({ level: 60 });
  const mistakes: string[] = [];
  for (const { bundle, path, prefab } of await allLayouts()) {
    if (bundle === 'gallery') continue;
    try {
      const type = panelOf(prefab);
      if (!type || SCREENS.includes(type) || type.prototype.onShow.length > 1) continue;
      const panel = await game.open(type, undefined, bundle);
      await game.pass(300);
      game.app.guiManager.closePanel(panel);
      await game.pass(0);
    } catch (error) {
      mistakes.push(`${path}: ${error}`);
    }
    mistakes.push(...[...takeErrors(), ...game.takeComplaints()].map((error) => `${path}: ${error}`));
  }
  expect(mistakes).toEqual([]);
});

test.each([
  ['with a notch', 812, { left: 281, bottom: 80, height: 32 }],
  ['without a notch', 667, { left: 281, bottom: 58, height: 32 }],
])('on a phone %s, nothing to tap lies under the host’s menu button', async (_, height, button) => {
  const platform = fakeHost(PlatformType.WECHAT) as FakeMiniGame;
  platform.runtime.api.getMenuButtonBoundingClientRect = () => button;
  platform.runtime.api.getSystemInfoSync = () => ({ platform: 'ios', screenWidth: 375, screenHeight: height });
  stage.resize(750, 2 * height);
  onTestFinished(() => stage.resize(DESIGN.width, DESIGN.height));
  const game = await play({ platform, level: 60, mainTasks: 99 });
  const covered: string[] = [];
  const look = (panel: Panel) => {
    for (const { node } of panel.node.getComponentsInChildren(Button)) {
      if (!isVisible(node)) continue;
      const { left, top, ...size } = hostRect(node, { screenWidth: 375, screenHeight: height });
      const isBelow = top >= button.bottom || top + size.height <= button.bottom - button.height;
      if (left + size.width > 281 && left < 368 && !isBelow)
        covered.push(`${className(panel.constructor)}: ${node.name}`);
    }
  };
  look(game.panel(UIMain));
  for (const { bundle, prefab } of await allLayouts()) {
    const type = bundle === 'gallery' ? undefined : panelOf(prefab);
    if (!type || SCREENS.includes(type) || type.prototype.onShow.length > 1) continue;
    const panel = await game.open(type, undefined, bundle);
    await game.pass(300);
    look(panel);
    game.app.guiManager.closePanel(panel);
    await game.pass(0);
  }
  game.takeComplaints();
  expect(covered).toEqual([]);
});
