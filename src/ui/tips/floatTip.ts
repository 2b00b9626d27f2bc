import type { Node, Point } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { TipsItem } from './TipsItem';

/** Starts a floating tip as the top-most of its container. Those below it can't be read any more, and hide. */
export async function floatTip(
  game: GameApplication,
  container: Node,
  text: string,
  worldPosition: Point | null | undefined,
  times: [number, number, number],
) {
  const node = await game.guiManager.addPrefab(container, 'prefabs/panels/tipsItem');
  if (!node) return;
  for (const { node: tip } of container.getComponentsInChildren(TipsItem)) if (tip !== node) tip.opacity = 0;
  if (worldPosition) {
    const { x, y } = container.toLocal(worldPosition.x, worldPosition.y);
    node.setPosition(x, y);
  }
  node.getComponent(TipsItem)?.setData(text, ...times);
}
