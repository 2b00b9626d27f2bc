import '../src/generated/galleryViews';
import { readdirSync } from 'node:fs';
import { expect, test } from 'vitest';
import { bundles, instantiate, type PrefabNode } from '../src/engine';
import { UILogin } from '../src/features/login/UILogin';
import { UIMain } from '../src/mainscreen/UIMain';
import { Panel, type PanelClass } from '../src/ui/Panel';
import { takeErrors } from './errors';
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
