import { EditBox, type Node, stage } from '../src/engine';
import { FRAME, nodeHost } from '../src/engine/nodeHost';
import { pathOf, reach } from './eyes';

export { isVisible, textOf } from './eyes';

const FINGER = 1;
/** Milliseconds from touching down to lifting off. */
const TAP_TIME = 50;
const PATIENCE = 500;
const DRAG_TIME = 200;
const FLING_TIME = 80;
/** A finger that rests this long before it lifts flings nothing. */
const REST_TIME = 150;

stage.run();

/** Lets the time go on, with frames, timers and all that arrives meanwhile. Long waits may take coarser frames. */
export function pass(ms: number, frame = FRAME) {
  return nodeHost.advance(ms, frame);
}

/** Taps the middle of what can be seen of the node. Fails where a player could not. */
export async function tap(node: Node) {
  const { x, y } = reach(node);
  await tapAt(x, y);
}

/** Taps whatever lies there; a corner of the screen lies beside every dialog. */
export async function tapAt(x: number, y: number) {
  await touchDown(x, y);
  await pass(TAP_TIME);
  stage.touches.end(FINGER, x, y);
  await nodeHost.settle();
}

/** Two quick taps on one place, as impatient fingers do: the second one goes to whatever lies there by then. */
export async function doubleTap(node: Node) {
  const { x, y } = reach(node);
  await touchDown(x, y);
  await pass(TAP_TIME);
  stage.touches.end(FINGER, x, y);
  await pass(100);
  stage.touches.start(FINGER, x, y);
  await pass(TAP_TIME);
  stage.touches.end(FINGER, x, y);
  await nodeHost.settle();
}

/** Moves a finger from the node by this way, upwards for a positive `dy`, and rests before lifting it. */
export async function drag(node: Node, dx: number, dy: number) {
  const end = await move(node, dx, dy, DRAG_TIME);
  await pass(REST_TIME);
  stage.touches.end(FINGER, end.x, end.y);
  await nodeHost.settle();
}

/** Like `drag`, but quickly and without a rest. */
export async function fling(node: Node, dx: number, dy: number) {
  const end = await move(node, dx, dy, FLING_TIME);
  stage.touches.end(FINGER, end.x, end.y);
  await nodeHost.settle();
}

async function move(node: Node, dx: number, dy: number, ms: number) {
  const { x, y } = reach(node);
  await touchDown(x, y);
  const frames = Math.round(ms / FRAME);
  for (let frame = 1; frame <= frames; frame++) {
    await pass(FRAME);
    stage.touches.move(FINGER, x + (dx * frame) / frames, y + (dy * frame) / frames);
  }
  return { x: x + dx, y: y + dy };
}

/** Who looks first touches only what takes touches. */
async function touchDown(x: number, y: number) {
  for (let waited = 0; waited < PATIENCE && !stage.touches.accepts(x, y); waited += 50) await pass(50);
  // As in a browser, a touch elsewhere ends writing.
  nodeHost.editing?.onEnd();
  stage.touches.start(FINGER, x, y);
}

/** Taps an edit box, writes this instead of what is there, and presses enter. */
export async function type(node: Node, text: string) {
  const box = node.getComponentInChildren(EditBox);
  if (!box) throw new Error(`${pathOf(node)} has no edit box`);
  await tap(box.node);
  if (!nodeHost.editing) throw new Error(`${pathOf(node)} does not open the keyboard`);
  nodeHost.editing.onInput(text);
  nodeHost.editing.onEnd(true);
  await nodeHost.settle();
}
