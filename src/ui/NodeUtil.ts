import type { Node, Point } from '../engine';

// Places on the screen where things start, end or pop up. The width stands for the height: what is tapped is square.

/** The node's anchor. */
export function getWorldPosition(node: Node): Point {
  return node.toWorld();
}

/** Above a node that is anchored in its middle. */
export function getWorldPositionTop(node: Node): Point {
  const { x, y } = node.toWorld();
  return { x, y: y + node.width / 2 };
}

/** The middle of a node that is anchored at its upper left corner. */
export function getWorldPositionCenter(node: Node): Point {
  const { x, y } = node.toWorld();
  return { x: x + node.width / 2, y: y - node.width / 2 };
}
