import { expect, test } from 'vitest';
import { instantiate, Label, Node, type PrefabNode } from './index';
import { textWidth } from './textLayout';

function make(props: Record<string, string | number>, size: Partial<PrefabNode> = {}) {
  const node = instantiate({ ...size, components: [{ kind: 'Label', props: { fontSize: 20, ...props } }] });
  return node.getComponent(Label)!;
}

/** What is drawn, line by line. */
const shown = (label: Label) =>
  (label as any).view.pieces as { text: string; width: number; style: { fontSize: number } }[];

test('the node takes the size of the text, hidden or not, and keeps it up to date', () => {
  const label = make({ string: '一二三' });
  expect([label.node.width, label.node.height]).toEqual([60, 25]);
  label.string = '一';
  expect(label.node.width).toBe(20);
  label.fontSize = 40;
  expect([label.node.width, label.node.height]).toEqual([40, 50]);
});

test('wrapped text makes its node higher and follows its width', () => {
  const label = make({ string: '一二三四五六', overflow: 'wrap' }, { width: 60 });
  expect(label.node.height).toBe(50);
  label.node.width = 40;
  expect(label.node.height).toBe(75);
});

test('clamped text ends in dots where the room ends', () => {
  const label = make({ string: '一二三四五六七八九', overflow: 'clamp' }, { width: 80, height: 50 });
  expect(shown(label).map((piece) => piece.text)).toEqual(['一二三四', '五六七…']);
  label.string = '一二三';
  expect(shown(label).map((piece) => piece.text)).toEqual(['一二三']);
});

test.each([
  ['one line', 100, 30, 1],
  ['where two lines have room, in two', 100, 60, 2],
])('shrunk text fits: %s', (_what, width, height, lineCount) => {
  const label = make({ string: '一二三四五六七八九十一二', overflow: 'shrink' }, { width, height });
  const pieces = shown(label);
  expect(pieces).toHaveLength(lineCount);
  for (const piece of pieces) {
    expect(piece.width).toBeLessThanOrEqual(width + 1);
    expect(textWidth(piece.text, { fontSize: piece.style.fontSize, bold: false })).toBeCloseTo(piece.width, 0);
  }
});

test.each([
  ['one line', 30, 1],
  ['several lines', 60, 8],
])('a text that is too long for the smallest letters ends in dots: %s', (_what, height, lines) => {
  const pieces = shown(make({ string: '占'.repeat(500), overflow: 'shrink' }, { width: 100, height }));
  expect(pieces).toHaveLength(lines);
  expect(pieces.at(-1)!.text).toMatch(/占…$/);
  for (const piece of pieces) expect(piece.width).toBeLessThanOrEqual(101);
});

test('a copy shows what the code has set since the layout was made', () => {
  const label = make({ string: '旧' });
  label.string = '新的';
  label.color = '#ff0000';
  const copy = label.node.clone().getComponent(Label)!;
  expect([copy.string, copy.color, copy.node.width]).toEqual(['新的', '#ff0000', 40]);
});

test('a label made by code fits the size that its node has', () => {
  const node = new Node();
  node.setSize(60, 30);
  const label = node.addComponent(Label);
  label.overflow = 'clamp';
  label.string = '一二三四五';
  expect([node.width, node.height]).toEqual([60, 30]);
  expect(shown(label)).toHaveLength(1);
});
