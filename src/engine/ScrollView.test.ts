import { beforeEach, expect, test } from 'vitest';
import { drag, fling, pass, tap } from '../../tests/player';
import { Button, Mask, Node, PageView, ScrollView, stage } from './index';

beforeEach(() => stage.root.destroyAllChildren());

interface Options {
  parent?: Node;
  size?: [number, number];
  content?: [number, number];
  type?: new () => ScrollView;
}

/** A window of 400 × 400 with content anchored at its upper left corner. */
function addScroll({ parent = stage.root, size = [400, 400], content = [400, 2000], type = ScrollView }: Options = {}) {
  const node = parent.addChild(new Node('view'));
  node.setSize(...size);
  node.addComponent(Mask);
  const inner = node.addChild(new Node('content'));
  inner.setAnchor(0, 1);
  inner.setSize(...content);
  const view = node.addComponent(type);
  view.content = inner;
  view.scrollToOffset(0, 0);
  const events: string[] = [];
  for (const event of ['scrollbegan', 'scrollended', 'scrolltotop', 'scrolltobottom', 'pageturned']) {
    node.on(event, () => events.push(event));
  }
  return { node, inner, view, events, offset: () => Math.round(view.getScrollOffset().y) };
}

test('the content sticks to the finger and stays where it is let go', async () => {
  const { node, events, offset } = addScroll();
  await drag(node, 0, 150);
  expect(offset()).toBe(150);
  await pass(500);
  expect(offset()).toBe(150);
  expect(events).toEqual(['scrollbegan', 'scrollended']);
});

test('a fling goes on, and the end brings it back', async () => {
  const { node, view, events, offset } = addScroll();
  await fling(node, 0, 100);
  const lifted = offset();
  await pass(200);
  expect(offset()).toBeGreaterThan(lifted + 100);
  for (let i = 0; i < 4; i++) await fling(node, 0, 190);
  await pass(100);
  let furthest = 0;
  node.on('scrolling', () => {
    furthest = Math.max(furthest, offset());
  });
  await pass(5000);
  expect(offset()).toBe(1600);
  expect(events.filter((event) => event === 'scrolltobottom')).toHaveLength(1);
  expect(events.at(-1)).toBe('scrollended');

  view.elastic = false;
  furthest = 0;
  await fling(node, 0, 190);
  await pass(1000);
  expect(furthest).toBe(0);
  expect(offset()).toBe(1600);
});

test('pulled beyond its end, the content resists and comes back', async () => {
  const { node, view, offset } = addScroll();
  let least = 0;
  node.on('scrolling', () => {
    least = Math.min(least, offset());
  });
  await drag(node, 0, -100);
  expect(least).toBe(-45);
  await pass(1000);
  expect(view.getScrollOffset()).toEqual({ x: 0, y: 0 });
});

test('a touch stops a moving list and clicks nothing; a tap on a resting one clicks', async () => {
  const { node, inner, offset } = addScroll();
  let clicks = 0;
  const button = inner.addChild(new Node('button'));
  button.setSize(400, 2000);
  button.setPosition(200, -1000);
  button.addComponent(Button);
  button.on('click', () => clicks++);
  await fling(node, 0, 150);
  expect(clicks).toBe(0);
  await pass(50);
  await tap(button);
  const stopped = offset();
  await pass(500);
  expect([clicks, offset()]).toEqual([0, stopped]);
  await tap(button);
  expect(clicks).toBe(1);
});

test('scrolls over a time end exactly where they should, at most at the end', async () => {
  const { view, events, offset } = addScroll();
  view.scrollToOffset(0, 300, 0.5);
  await pass(250);
  expect(offset()).toBeGreaterThan(100);
  expect(offset()).toBeLessThan(300);
  await pass(300);
  expect(offset()).toBe(300);
  view.scrollToOffset(0, 9999, 0.2);
  await pass(300);
  expect(offset()).toBe(1600);
  view.scrollToTop();
  expect(offset()).toBe(0);
  expect(events).toEqual(['scrollended', 'scrolltobottom', 'scrollended', 'scrolltotop', 'scrollended']);
});

test('a window of another size shows the same beginning', () => {
  const { node, view, offset } = addScroll();
  view.scrollToOffset(0, 500);
  node.setSize(400, 700);
  expect(offset()).toBe(500);
  node.active = false;
  node.setSize(400, 300);
  node.active = true;
  expect(offset()).toBe(500);
});

test('a window that changes its size while it is hidden appears as its content was placed meanwhile', () => {
  const { node, view, offset } = addScroll();
  node.active = false;
  node.height = 700;
  view.scrollToOffset(0, 0);
  node.active = true;
  expect(offset()).toBe(0);
});

test('content that grows stays under the player, content that shrinks comes back into sight', async () => {
  const { inner, view, offset } = addScroll();
  inner.setAnchor(0.5, 0.5);
  view.scrollToOffset(0, 500);
  inner.height = 3000;
  expect(offset()).toBe(500);
  inner.height = 700;
  expect(offset()).toBe(300);
  inner.height = 100;
  expect(offset()).toBe(0);
  view.scrollToBottom(0.3);
  inner.height = 900;
  view.scrollToBottom(0.3);
  await pass(100);
  inner.height = 600;
  await pass(400);
  expect(offset()).toBe(200);
});

test('of nested views the one moves that goes the finger’s way', async () => {
  const outer = addScroll();
  const inner = addScroll({ parent: outer.inner, size: [400, 200], content: [2000, 200] });
  inner.node.setPosition(200, -200);
  inner.view.horizontal = true;
  inner.view.vertical = false;
  await drag(inner.node, -100, 10);
  expect([inner.view.getScrollOffset().x, outer.offset()]).toEqual([100, 0]);
  await drag(inner.node, -10, 100);
  expect([inner.view.getScrollOffset().x, outer.offset()]).toEqual([100, 100]);
  inner.view.vertical = true;
  inner.inner.height = 900;
  await drag(inner.node, 0, 50);
  expect([inner.offset(), outer.offset()]).toEqual([50, 100]);
});

test('the wheel scrolls, and the outer view once the inner one is at its end', async () => {
  const outer = addScroll();
  const inner = addScroll({ parent: outer.inner, size: [400, 200], content: [400, 300] });
  inner.node.setPosition(200, -200);
  const turn = async () => {
    stage.touches.wheel(375, 650, 0, 80);
    await pass(300);
    return [inner.offset(), outer.offset()];
  };
  expect(await turn()).toEqual([80, 0]);
  expect(await turn()).toEqual([100, 0]);
  expect(await turn()).toEqual([100, 80]);
});

test('pages turn by a flick or by half their width', async () => {
  const { node, inner, view, events } = addScroll({ content: [1200, 400], type: PageView });
  const pages = view as PageView;
  for (let i = 0; i < 3; i++) {
    const page = inner.addChild(new Node());
    page.setSize(400, 400);
    page.setPosition(200 + i * 400, -200);
  }
  const settled = async () => {
    await pass(600);
    return [pages.currentPage, view.getScrollOffset().x];
  };
  await drag(node, -150, 0);
  expect(await settled()).toEqual([0, 0]);
  await fling(node, -60, 0);
  expect(await settled()).toEqual([1, 400]);
  await drag(node, -250, 0);
  expect(await settled()).toEqual([2, 800]);
  await fling(node, -100, 0);
  expect(await settled()).toEqual([2, 800]);
  pages.scrollToPage(0);
  expect(await settled()).toEqual([0, 0]);
  expect(events.filter((event) => event === 'pageturned')).toHaveLength(3);
});
