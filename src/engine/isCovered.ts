import type { Rect } from './geometry';
import type { Node } from './Node';
import { listens } from './Touches';

/** Whether something that takes touches lies over any part of the node. */
export function isCovered(node: Node): boolean {
  const box = node.worldBox();
  for (let lower = node; lower.parent; lower = lower.parent) {
    const { children } = lower.parent;
    if (children.slice(children.indexOf(lower) + 1).some((higher) => liesOver(higher, box))) return true;
  }
  return false;
}

function liesOver(node: Node, box: Rect): boolean {
  if (!node.active) return false;
  const meets = overlap(node.worldBox(), box);
  if (meets && listens(node) && !node.touchThrough) return true;
  if (!meets && node.clipsTouch) return false;
  return node.children.some((child) => liesOver(child, box));
}

const overlap = (a: Rect, b: Rect) =>
  a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;
