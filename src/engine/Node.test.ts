import { expect, test } from 'vitest';
import { Component } from './Component';
import type { Point } from './geometry';
import { Node } from './Node';
import { stage } from './Stage';

function child(parent: Node, x = 0, y = 0, name = '') {
  const node = new Node(name);
  node.setPosition(x, y);
  return parent.addChild(node);
}

const near = ({ x, y }: Point) => ({ x: expect.closeTo(x, 6), y: expect.closeTo(y, 6) });

test('points go to the world and back through turned, scaled and mirrored parents', () => {
  const outer = child(stage.root, -375 + 100, -650 + 200);
  outer.angle = 90;
  const inner = child(outer, 10, 0);
  inner.setScale(-2, 3);
  // Mirrored: 5 to the right is 10 to the left, which the turn makes 10 down.
  expect(inner.toWorld(5, 1)).toEqual(near({ x: 97, y: 200 }));
  expect(inner.toLocal(97, 200)).toEqual(near({ x: 5, y: 1 }));
  inner.setSize(10, 2);
  inner.setAnchor(0, 0);
  expect(inner.worldBox()).toEqual({
    ...near({ x: 94, y: 190 }),
    width: expect.closeTo(6, 6),
    height: expect.closeTo(20, 6),
  });
  expect(inner.boundingBox()).toEqual({ x: -10, y: 0, width: 20, height: 6 });
});

test.each([
  ['plain', { angle: 0, x: 1, y: 1 }],
  ['turned and scaled', { angle: 30, x: 2, y: 2 }],
  ['mirrored', { angle: 0, x: -1, y: 1 }],
  ['turned and mirrored', { angle: 50, x: -1.5, y: 1.5 }],
])('a node keeps its place on the screen when it moves to another parent: %s', (_, look) => {
  const from = child(stage.root, 40, -30);
  const to = child(stage.root, -70, 20);
  from.angle = -20;
  to.angle = look.angle;
  to.setScale(look.x, look.y);
  const node = child(from, 12, 34);
  node.angle = 15;
  const corners = () => [node.toWorld(0, 0), node.toWorld(10, 0), node.toWorld(0, 10)];
  const before = corners();
  node.setParent(to, true);
  expect(node.parent).toBe(to);
  expect(corners()).toEqual(before.map(near));
});

test('the order among siblings is the order in which they are drawn', () => {
  const parent = new Node();
  const [a, b, c] = ['a', 'b', 'c'].map((name) => child(parent, 0, 0, name));
  const names = () => parent.children.map((node) => node.name).join('');
  c.siblingIndex = 0;
  expect(names()).toBe('cab');
  parent.addChild(new Node('d'), 1);
  expect(names()).toBe('cdab');
  parent.addChild(c);
  b.siblingIndex = -5;
  expect(names()).toBe('bdac');
  expect(parent.view.children).toEqual(parent.children.map((node) => node.view));
  expect(a.siblingIndex).toBe(2);
});

test('nodes are found by path and by name, the nearest level first', () => {
  const root = new Node();
  const deep = child(child(child(root, 0, 0, 'a'), 0, 0, 'b'), 0, 0, 'icon');
  const near = child(child(root, 0, 0, 'c'), 0, 0, 'icon');
  expect(root.find('a/b/icon')).toBe(deep);
  expect(root.find('a/x/icon')).toBeNull();
  expect(root.findByName('icon')).toBe(near);
});

test('destroying ends everything below, also when a component takes nodes out meanwhile', () => {
  const ended: string[] = [];
  const parent = child(stage.root);
  class Ends extends Component {
    override onDestroy() {
      ended.push(this.node.name);
      this.node.removeFromParent();
    }
  }
  const nodes = ['a', 'b', 'c'].map((name) => child(parent, 0, 0, name));
  for (const node of nodes) node.addComponent(Ends);
  parent.destroy();
  expect(ended.sort()).toEqual(['a', 'b', 'c']);
  expect(nodes.map((node) => node.isValid)).toEqual([false, false, false]);
});
