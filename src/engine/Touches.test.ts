import { beforeEach, expect, test } from 'vitest';
import { takeErrors } from '../../tests/errors';
import { Node } from './Node';
import { stage } from './Stage';
import type { Touch } from './Touch';

let log: string[] = [];
beforeEach(() => {
  stage.touches.cancelAll();
  stage.root.destroyAllChildren();
  log = [];
});

const taken = () => log.splice(0).join(' ');

/** A listening node; places from the lower left corner of the screen. */
function pad(name: string, x: number, y: number, size = 100, parent = stage.root) {
  const node = parent.addChild(new Node(name));
  node.setSize(size, size);
  const place = parent.toLocal(x, y);
  node.setPosition(place.x, place.y);
  for (const event of ['start', 'move', 'end', 'cancel']) node.on(`touch${event}`, () => log.push(name + event));
  return node;
}

test('the top-most node takes the touch and its listening parents hear of it', () => {
  pad('under', 100, 100);
  const top = pad('top', 100, 100);
  const plain = top.addChild(new Node());
  pad('inner', 100, 100, 20, plain);
  stage.touches.start(1, 100, 100);
  stage.touches.end(1, 100, 100);
  expect(taken()).toBe('innerstart topstart innerend topend');
  stage.touches.start(1, 130, 100);
  stage.touches.start(2, 400, 400);
  expect(taken()).toBe('topstart');
});

test('a gesture stays with the node that took its start, wherever that node goes', () => {
  const from = pad('from', 100, 100);
  const inner = pad('inner', 100, 100, 20, from);
  const to = pad('to', 500, 500);
  stage.touches.start(1, 100, 100);
  to.addChild(inner);
  stage.touches.move(1, 500, 500);
  stage.touches.end(1, 700, 700);
  expect(taken()).toBe('innerstart fromstart innermove frommove innerend fromend');
});

test('stop keeps an event from the parents, claim keeps the rest of the gesture', () => {
  const outer = pad('outer', 100, 100);
  const inner = pad('inner', 100, 100, 20, outer);
  inner.on('touchstart', (touch: Touch) => touch.stop());
  outer.on('touchmove', (touch: Touch) => touch.claim(outer));
  inner.on('touchcancel', () => {
    throw new Error('must not keep the touch from going on');
  });
  stage.touches.start(1, 100, 100);
  stage.touches.move(1, 110, 100);
  stage.touches.move(1, 120, 100);
  stage.touches.end(1, 120, 100);
  expect(taken()).toBe('innerstart innermove outermove innercancel outermove outerend');
  expect(takeErrors()).toHaveLength(1);
});

test('a parent can hear of a touch before the nodes in it', () => {
  const outer = pad('outer', 100, 100);
  pad('inner', 100, 100, 20, outer);
  outer.on('capturestart', () => log.push('first'));
  outer.on('captureend', (touch: Touch) => touch.stop());
  stage.touches.start(1, 100, 100);
  stage.touches.end(1, 100, 100);
  expect(taken()).toBe('first innerstart outerstart');
});

test('see-through nodes share the touch with what lies under them', () => {
  pad('under', 100, 100);
  pad('glass', 100, 100).touchThrough = true;
  stage.touches.start(1, 100, 100);
  expect(taken()).toBe('glassstart understart');
});

test('nothing is touched that is hidden, cut off or turned away', () => {
  pad('under', 100, 100);
  const window = stage.root.addChild(new Node());
  window.setSize(50, 50);
  window.clipsTouch = true;
  const wide = pad('wide', 100, 100, 200, window);
  const corner = window.toWorld();
  const touch = (x: number, y: number) => {
    stage.touches.start(1, x, y);
    const takers = taken();
    stage.touches.cancelAll();
    log = [];
    return takers;
  };
  expect(touch(100, 100)).toBe('understart');
  expect(touch(corner.x, corner.y)).toBe('');
  wide.setSize(2000, 2000);
  expect(touch(corner.x, corner.y)).toBe('widestart');
  expect(touch(100, 100)).toBe('understart');
  wide.active = false;
  expect(touch(corner.x, corner.y)).toBe('');
  const turned = pad('turned', 400, 400);
  turned.angle = 45;
  expect(touch(445, 445)).toBe('');
  expect(touch(400, 465)).toBe('turnedstart');
});

test('a destroyed node hears nothing more, the others go on', () => {
  const outer = pad('outer', 100, 100);
  const inner = pad('inner', 100, 100, 20, outer);
  stage.touches.start(1, 100, 100);
  inner.destroy();
  stage.touches.end(1, 100, 100);
  expect(taken()).toBe('innerstart outerstart outerend');
});
