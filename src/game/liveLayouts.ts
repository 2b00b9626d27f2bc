import type { ChangedLayout } from '../../tools/liveSources';
import type { Panel, PanelClass } from '../ui/Panel';
import type { GameApplication } from './GameApplication';

/** In development: a changed layout replaces the old one, and open panels show it at once. */
export function followLayouts(game: GameApplication) {
  const { guiManager, assetsManager } = game;
  const opened = new WeakMap<Panel, () => Promise<unknown>>();
  const open = guiManager.open.bind(guiManager);
  guiManager.open = async (from, ...what) => {
    const panel = await open(from, ...what);
    if (panel) opened.set(panel, () => guiManager.open(null, ...what));
    return panel;
  };

  import.meta.hot?.on('layouts', async (changed: ChangedLayout[]) => {
    for (const { bundle, path, prefab } of changed) assetsManager.prefabs.get(bundle)?.set(path, prefab);
    const shows = (panel: Panel) =>
      changed.some(({ path }) => path === (panel.constructor as PanelClass).prefabUrl || isPart(path));
    const panels = [...guiManager.getPanels()];
    const first = panels.findIndex(shows);
    if (first < 0) return;
    // Also those above, so that they come to lie above it again.
    const again = panels.slice(first);
    for (const panel of again) guiManager.closePanel(panel);
    for (const panel of again) await opened.get(panel)?.();
  });
}

/** Rows, icons and the like, which any panel may show. */
const isPart = (path: string) => path.startsWith('prefabs/item/');
