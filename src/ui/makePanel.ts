import { delay } from '../app/time';
import { bundles, componentName, componentNamed, instantiate } from '../engine';
import type { GameApplication } from '../game/GameApplication';
import { UIWait } from './dialogs/UIWait';
import type { Panel, PanelClass, PanelName } from './Panel';

/** Milliseconds that a panel waits for pictures that have never been here. */
const PATIENCE = 700;

/** The path of a panel's layout; those of panels that go by their names lie in one of two folders. */
export function layoutOf(panel: PanelClass | PanelName) {
  if (typeof panel !== 'string') return panel.prefabUrl;
  const newer = `prefabs/panels_new/${panel}`;
  return bundles.homeOf('prefab', newer) ? newer : `prefabs/panels/${panel}`;
}

/**
 * Makes a panel from its layout, which is loaded first if need be, with its code. None when it isn't wanted any more by
 * then, and, after a line in the log, without a layout; the player reads about one that could not be fetched.
 */
export async function makePanel<P extends Panel>(
  game: GameApplication,
  wanted: PanelClass<P> | PanelName,
  bundleName?: string,
  isWanted = () => true,
): Promise<P | null> {
  const path = layoutOf(wanted);
  const name = typeof wanted === 'string' ? wanted : componentName(wanted);
  const { assetsManager } = game;
  const prefab = await assetsManager.getPrefab(path, bundleName);
  // Half a panel looks broken; but whoever waits has to read so.
  if (prefab && path !== UIWait.prefabUrl && !assetsManager.isReady(path, bundleName))
    await Promise.race([assetsManager.fetchPicturesOf(path, bundleName), delay(PATIENCE)]);
  if (!isWanted()) return null;
  if (!prefab) {
    console.error(`panel ${name} prefab ${path} not exist.`);
    if (bundles.homeOf('prefab', path)) game.guiTipsManager.showTips('functionNotLoaded');
    return null;
  }
  const node = instantiate(prefab);
  node.drawApart();
  const panel = node.getComponent(typeof wanted === 'string' ? (componentNamed(wanted) as PanelClass<P>) : wanted);
  if (!panel) {
    console.error(`panel ${name} prefab ${path} don't have controller component.`);
    node.destroy();
    return null;
  }
  panel.game = game;
  return panel;
}
