import { beforeEach, expect, test, vi } from 'vitest';
import { pass } from '../../tests/player';
import { Button, Node, stage } from '../engine';
import { Gesture, type GestureEvent } from './Gesture';

let events: GestureEvent[];
const clicked = vi.fn();
/** The types in order; of drags and pinches with their values. */
const told = () =>
  events.splice(0).map((event) => {
    if (event.type === 'DRAG') return ['DRAG', event.data.dp.x, event.data.dp.y];
    if (event.type === 'PINCH') return ['PINCH', Math.round(event.data.zoom * 100) / 100];
    if (event.type === 'QUICK_CLICK') return ['QUICK_CLICK', event.data.times];
    return event.type;
  });

beforeEach(async () => {
  await pass(1000);
  stage.root.destroyAllChildren();
  clicked.mockClear();
  events = [];
  const map = stage.root.addChild(new Node('map'));
  map.setSize(700, 700);
  map.addComponent(Gesture);
  map.on('gesture', (event) => events.push(event));
  const button = map.addChild(new Node('house'));
  button.setSize(100, 100);
  button.addComponent(Button);
  button.on('click', clicked);
});

/** In the middle of the button on the map. */
const down = (id = 1, dx = 0) => stage.touches.start(id, stage.root.width / 2 + dx, stage.root.height / 2);
const move = (id: number, dx: number) => stage.touches.move(id, stage.root.width / 2 + dx, stage.root.height / 2);
const up = (id = 1, dx = 0) => stage.touches.end(id, stage.root.width / 2 + dx, stage.root.height / 2);

async function click(rest: number) {
  down();
  await pass(50);
  up();
  await pass(rest);
}

test('a touch that hardly moves is a click, however slow, and buttons below get it too', async () => {
  down();
  move(1, 29);
  await pass(2000);
  up(1, 29);
  expect(told()).toEqual(['TOUCH_BEGAN', 'TOUCH_MOVED', 'CLICK', 'TOUCH_ENDED', 'TOUCH_FINISHED']);
  expect(clicked).toHaveBeenCalledOnce();
});

test('a cancelled touch is no click', async () => {
  down();
  stage.touches.cancel(1);
  expect(told()).toEqual(['TOUCH_BEGAN', 'TOUCH_ENDED', 'TOUCH_FINISHED']);
});

test('clicks in quick succession are counted', async () => {
  await click(249);
  await click(249);
  await click(250);
  await click(0);
  expect(told().filter((event) => event === 'CLICK' || event[0] === 'QUICK_CLICK')).toEqual([
    'CLICK',
    'CLICK',
    ['QUICK_CLICK', 2],
    'CLICK',
    ['QUICK_CLICK', 3],
    'CLICK',
  ]);
});

test('a drag tells its whole way, one step a frame, and clicks nothing, however short it was', async () => {
  down();
  move(1, 40);
  await pass(50);
  move(1, 45);
  move(1, 60);
  await pass(50);
  up(1, 62);
  expect(told().filter((event) => event[0] === 'DRAG')).toEqual([
    ['DRAG', 40, 0],
    ['DRAG', 20, 0],
    ['DRAG', 2, 0],
  ]);
  down();
  up(1, -100);
  expect(told()).toEqual(['TOUCH_BEGAN', ['DRAG', -100, 0], 'TOUCH_ENDED', 'TOUCH_FINISHED']);
  expect(clicked).not.toHaveBeenCalled();
});

test('two fingers pinch, and the first that lifts ends it', async () => {
  down(1, 0);
  down(2, 100);
  move(2, 120);
  await pass(50);
  move(1, -30);
  await pass(50);
  up(2, 120);
  move(1, 200);
  await pass(50);
  up(1, 200);
  expect(told().filter((event) => Array.isArray(event) || event === 'CLICK')).toEqual([
    ['PINCH', 1.2],
    ['PINCH', 1.25],
  ]);
  expect(clicked).not.toHaveBeenCalled();
});
