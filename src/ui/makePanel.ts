import { componentName, instantiate } from '../engine';
import type { GameApplication } from '../game/GameApplication';
import type { Panel, PanelClass } from './Panel';

/** Makes a panel from its layout, which is loaded first if need be. None, after a line in the log, without a layout. */
export async function makePanel<P extends Panel>(
  game: GameApplication,
  type: PanelClass<P>,
  bundleName: string,
): Promise<P | null> {
  const path = type.prefabUrl;
  const prefab = await game.assetsManager.getPrefab(path, bundleName);
  if (!prefab) {
    console.error(`panel ${componentName(type)} prefab ${path} not exist.`);
    return null;
  }
  const node = instantiate(prefab);
  node.drawApart();
  const panel = node.getComponent(type);
  if (!panel) {
    console.error(`panel ${componentName(type)} prefab ${path} don't have controller component.`);
    node.destroy();
    return null;
  }
  panel.game = game;
  return panel;
}
