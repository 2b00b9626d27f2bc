import { beforeEach, expect, test } from 'vitest';
import { Alignment, Layout, Node, stage } from './index';

beforeEach(() => stage.root.destroyAllChildren());

function box(width: number, height: number, parent?: Node) {
  const node = new Node();
  node.setSize(width, height);
  return parent ? parent.addChild(node) : node;
}

function addLayout(values: Partial<Layout>, sizes: [number, number][], width = 100, height = 100) {
  const node = box(width, height, stage.root);
  node.setAnchor(0, 1);
  const layout = Object.assign(node.addComponent(Layout), values);
  const children = sizes.map(([w, h]) => box(w, h, node));
  layout.updateLayout();
  return { node, layout, children, places: () => node.children.map(({ x, y }) => [x, y]) };
}

const three: [number, number][] = [
  [20, 10],
  [40, 30],
  [30, 10],
];

test.each<[string, Partial<Layout>, number[][], [number, number]]>([
  [
    'a row grows with its children',
    { type: 'horizontal', spacingX: 5, paddingLeft: 1, paddingRight: 2, resize: 'container' },
    [
      [11, 0],
      [46, 0],
      [86, 0],
    ],
    [103, 100],
  ],
  [
    'a column in the middle',
    { type: 'vertical', spacingY: 5, paddingTop: 1, paddingLeft: 10, align: 'center', resize: 'container' },
    [
      [55, -6],
      [55, -31],
      [55, -56],
    ],
    [100, 61],
  ],
  [
    'a column from the bottom to the top',
    { type: 'vertical', verticalDirection: 'up', align: 'end' },
    [
      [90, -95],
      [80, -75],
      [85, -55],
    ],
    [100, 100],
  ],
  [
    'a grid starts a new line where a child has no room',
    { type: 'grid', spacingX: 10, spacingY: 4, align: 'start', resize: 'container' },
    [
      [10, -5],
      [50, -15],
      [15, -39],
    ],
    [100, 44],
  ],
  [
    'a grid with its lines in the middle',
    { type: 'grid', spacingX: 10, spacingY: 4, align: 'start', justify: 'center', resize: 'container' },
    [
      [25, -5],
      [65, -15],
      [50, -39],
    ],
    [100, 44],
  ],
  [
    'a grid with a set number of columns',
    { type: 'grid', columns: 1, align: 'center', resize: 'container' },
    [
      [10, -5],
      [20, -25],
      [15, -45],
    ],
    [40, 50],
  ],
])('%s', (_, values, places, size) => {
  const result = addLayout(values, three);
  expect(result.places()).toEqual(places);
  expect([result.node.width, result.node.height]).toEqual(size);
});

test('it follows what happens to its children before the next picture', () => {
  const { node, children, places } = addLayout({ type: 'horizontal', resize: 'container' }, three);
  const [a, b] = children;
  a.active = false;
  b.width = 60;
  box(10, 10, node);
  expect(places()[1]).toEqual([40, 0]);
  stage.step(0.01);
  expect(places().slice(1)).toEqual([
    [30, 0],
    [75, 0],
    [95, 0],
  ]);
  expect(node.width).toBe(100);
  b.siblingIndex = 3;
  children[2].destroy();
  stage.step(0.01);
  expect(places().slice(1)).toEqual([
    [5, 0],
    [40, 0],
  ]);
  expect(b.x).toBe(40);
});

test('nested layouts are right at once and within one frame', () => {
  const { node, layout } = addLayout({ type: 'vertical', resize: 'container' }, []);
  const row = box(10, 10, node);
  Object.assign(row.addComponent(Layout), { type: 'vertical', resize: 'container' });
  const child = box(10, 30, row);
  layout.updateLayout();
  expect(node.height).toBe(30);
  child.height = 70;
  stage.step(0.01);
  expect(node.height).toBe(70);
});

test('an aligned node follows its parent, and any parent that it moves to', () => {
  const parent = box(200, 100, stage.root);
  const node = box(20, 10, parent);
  node.setAnchor(0, 1);
  Object.assign(node.addComponent(Alignment), { left: 5, right: 15, bottom: 10 });
  parent.setSize(300, 200);
  expect([node.x, node.y, node.width, node.height]).toEqual([-145, -80, 280, 10]);
  const other = box(100, 100, stage.root);
  other.setAnchor(0, 0);
  other.addChild(node);
  expect([node.x, node.y, node.width]).toEqual([5, 20, 80]);
  parent.setSize(500, 500);
  expect(node.width).toBe(80);
});

test('a node in the middle or at the safe edge stays there when the screen or its own size changes', () => {
  const label = box(50, 20, stage.root);
  Object.assign(label.addComponent(Alignment), { horizontalCenter: 10, top: 30, safeArea: true });
  label.active = false;
  label.active = true;
  expect([label.x, label.y]).toEqual([10, 650 - 40]);
  label.setSize(100, 40);
  expect([label.x, label.y]).toEqual([10, 650 - 50]);
  stage.resize(750, 1500);
  stage.setSafeArea({ top: 44, bottom: 0, left: 0, right: 0 });
  expect(label.y).toBe(750 - 44 - 50);
  stage.setSafeArea({ top: 0, bottom: 0, left: 0, right: 0 });
  stage.resize(750, 1300);
});
