import { Label, type Node, stage } from '../src/engine';
import { TextView } from '../src/engine/TextView';
import type { TextPiece } from '../src/engine/textLayout';
import { isVisible, pathOf } from '../tests/eyes';

/** Units that letters are high at least. */
const LEAST = 20.5;
/** Units by which two texts may touch. */
const TOUCH = 6;

interface Seen {
  text: string;
  where: string;
  left: number;
  right: number;
  top: number;
  bottom: number;
}

/** What is wrong with the texts that a player sees there: cut off, too small, in the other language, or over each other. */
export function findTextFaults(root: Node, language: string): string[] {
  const other = language.startsWith('zh') ? /[a-z]{3}/ : /[\u3000-\u9fff\uff00-\uffef]/;
  const faults: string[] = [];
  const seen: Seen[] = [];
  for (const { node, view } of textsIn(root)) {
    const pieces = view.pieces.filter(({ text }) => text.trim());
    if (pieces.length === 0) continue;
    const text = pieces.map((piece) => piece.text).join('');
    const where = pathOf(node).split('/').slice(-4).join('/');
    const whole = node.getComponent(Label)?.string ?? text;
    if (text.endsWith('…') && !whole.trim().endsWith('…')) faults.push(`cut off: ${where}: ${whole}`);
    const scale = Math.abs(node.toWorld(1, 0).x - node.toWorld(0, 0).x);
    const size = scale * Math.min(...pieces.map(({ style }) => style.fontSize));
    if (size < LEAST) faults.push(`${Math.round(size)} high: ${where}: ${text}`);
    if (other.test(text)) faults.push(`other language: ${where}: ${text}`);
    const box = { text, where, ...boxOf(node, pieces) };
    for (const one of seen) if (cover(one, box)) faults.push(`over each other: ${where}: ${one.text} | ${text}`);
    seen.push(box);
  }
  return faults;
}

function* textsIn(node: Node): Generator<{ node: Node; view: TextView }> {
  if (!node.active) return;
  const view = node.view.children.find((child) => child instanceof TextView);
  if (view && isVisible(node)) yield { node, view };
  for (const child of node.children) yield* textsIn(child);
}

/** Around the letters, in units of the screen. */
function boxOf(node: Node, pieces: readonly TextPiece[]) {
  const corners = pieces.flatMap(({ x, y, width, style }) => [
    node.toWorld(x, 0.75 * style.fontSize - y),
    node.toWorld(x + width, -y),
  ]);
  const [xs, ys] = [corners.map(({ x }) => x), corners.map(({ y }) => y)];
  return { left: Math.min(...xs), right: Math.max(...xs), bottom: Math.min(...ys), top: Math.max(...ys) };
}

function cover(a: Seen, b: Seen) {
  const width = Math.min(a.right, b.right) - Math.max(a.left, b.left);
  const height = Math.min(a.top, b.top) - Math.max(a.bottom, b.bottom);
  return width > TOUCH && height > TOUCH && a.top <= stage.visibleSize.height;
}
