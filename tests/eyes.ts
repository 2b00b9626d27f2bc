import { Label, type Node, type Rect, RichText, stage } from '../src/engine';

/** The text that the player reads on a label, or on the first one in the node. Fails when it can't be seen. */
export function textOf(node: Node) {
  const texts = [...node.getComponentsInChildren(Label), ...node.getComponentsInChildren(RichText)];
  const text = texts.find((one) => one.node === node) ?? texts.find((one) => one.node.activeInHierarchy);
  if (!text) throw new Error(`${pathOf(node)} shows no text`);
  mustShow(text.node);
  return text instanceof RichText ? text.text : text.string;
}

/** Whether the player can see any of the node; what lies over it doesn't count. */
export function isVisible(node: Node) {
  try {
    mustShow(node);
    return visibleBox(node) !== null;
  } catch {
    return false;
  }
}

/** A point where a finger gets at the node. */
export function reach(node: Node) {
  mustShow(node);
  const box = visibleBox(node);
  if (!box) throw new Error(`${pathOf(node)} is cut off or outside the screen: ${JSON.stringify(node.worldBox())}`);
  const x = box.x + box.width / 2;
  const y = box.y + box.height / 2;
  const takers = stage.touches.takers(x, y);
  const related = takers.findIndex((taker) => isInside(taker, node) || isInside(node, taker));
  const cover = takers.slice(0, related < 0 ? undefined : related).find((taker) => !taker.touchThrough);
  if (cover) throw new Error(`${pathOf(node)} is covered by ${pathOf(cover)}`);
  if (related < 0) throw new Error(`${pathOf(node)} takes no touches`);
  return { x, y };
}

function mustShow(node: Node) {
  if (!node.isValid) throw new Error(`${node.name} is destroyed`);
  if (!node.activeInHierarchy) {
    const hidden = line(node).find((one) => !one.active) ?? line(node).at(-1)!;
    throw new Error(
      `${pathOf(node)} is hidden: ${pathOf(hidden)} is ${hidden.active ? 'not in the scene' : 'not active'}`,
    );
  }
  const clear = line(node).find((one) => one.opacity === 0);
  if (clear) throw new Error(`${pathOf(node)} can't be seen: ${pathOf(clear)} is fully transparent`);
}

/** What the screen and the masks leave of the node's rectangle. */
function visibleBox(node: Node): Rect | null {
  let box = node.worldBox();
  for (const one of line(node)) {
    if (one === node || !(one.clipsTouch || one === stage.root)) continue;
    const frame = one.worldBox();
    const x = Math.max(box.x, frame.x);
    const y = Math.max(box.y, frame.y);
    const width = Math.min(box.x + box.width, frame.x + frame.width) - x;
    const height = Math.min(box.y + box.height, frame.y + frame.height) - y;
    if (width <= 0 || height <= 0) return null;
    box = { x, y, width, height };
  }
  return box;
}

/** The node and its parents, up to the top. */
function line(node: Node) {
  const nodes = [node];
  for (let parent = node.parent; parent; parent = parent.parent) nodes.push(parent);
  return nodes;
}

const isInside = (node: Node, outer: Node) => line(node).includes(outer);

export const pathOf = (node: Node) =>
  line(node)
    .reverse()
    .map((one) => one.name || '?')
    .join('/');
