import { type Node, stage } from '../../engine';

/** Units between a popup and what it belongs to, and between it and the screen's edge. */
const GAP = 12;

/** Puts a popup above what was tapped, or below it where there is no room, and wholly onto the screen. */
export function placeNear(popup: Node, target: Node) {
  const { safeArea, visibleSize } = stage;
  const around = target.worldBox();
  const { x, y, width, height } = popup.worldBox();
  const highest = visibleSize.height - safeArea.top - GAP - height;
  const above = around.y + around.height + GAP;
  const bottom = above <= highest ? above : Math.max(safeArea.bottom + GAP, around.y - GAP - height);
  const middle = around.x + around.width / 2 - width / 2;
  const left = Math.min(Math.max(middle, GAP), visibleSize.width - GAP - width);
  const anchor = popup.toWorld();
  const { x: toX, y: toY } = popup.parent!.toLocal(anchor.x + left - x, anchor.y + bottom - y);
  popup.setPosition(toX, toY);
}
