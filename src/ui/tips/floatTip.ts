import type { Node, Point } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { TipsItem } from './TipsItem';

/** So many letters are read while a tip rests; each one more takes so many seconds. */
const AT_A_GLANCE = 20;
const PER_LETTER = 0.05;

/** Starts a floating tip as the top-most of its container. */
export async function floatTip(
  game: GameApplication,
  container: Node,
  text: string,
  worldPosition: Point | null | undefined,
  [rise, settle, rest]: [number, number, number],
) {
  const node = await game.guiManager.addPrefab(container, 'prefabs/panels/tipsItem');
  if (!node) return;
  if (worldPosition) {
    const { x, y } = container.toLocal(worldPosition.x, worldPosition.y);
    node.setPosition(x, y);
  }
  const reading = PER_LETTER * Math.max(0, text.length - AT_A_GLANCE);
  node.getComponent(TipsItem)?.setData(text, rise, settle, rest + reading);
}
