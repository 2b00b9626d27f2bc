import type { ChangedLayout } from '../../tools/liveSources';
import type { Panel, PanelClass } from '../ui/Panel';
import type { GameApplication } from './GameApplication';

/** In development: a changed layout replaces the old one, and open panels show it at once. */
export function followLayouts(game: GameApplication) {
  const { guiManager, assetsManager } = game;
  const opened = new WeakMap<Panel, () => Promise<unknown>>();
  const pushPanel = guiManager.pushPanel.bind(guiManager);
  guiManager.pushPanel = async (type: PanelClass<any>, ...rest: any[]) => {
    const panel = await pushPanel(type, ...rest);
    if (panel) opened.set(panel, () => guiManager.pushPanel(type, ...rest));
    return panel;
  };

  import.meta.hot?.on('layouts', async (changed: ChangedLayout[]) => {
    for (const { bundle, path, prefab } of changed) assetsManager.prefabs.get(bundle)?.set(path, prefab);
    const paths = changed.map(({ path }) => path);
    const panels = [...guiManager.getPanels()];
    const first = panels.findIndex((panel) => paths.includes((panel.constructor as PanelClass).prefabUrl));
    if (first < 0) return;
    const again = panels.slice(first);
    for (const panel of again) guiManager.closePanel(panel);
    for (const panel of again) await opened.get(panel)?.();
  });
}
