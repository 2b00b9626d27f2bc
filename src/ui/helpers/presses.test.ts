import { beforeEach, expect, test } from 'vitest';
import { pass, tap } from '../../../tests/player';
import { openScreen, seen } from '../../../tests/screen';
import { Button, Defer, Node, stage } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { RowView } from '../lists/RowView';
import { holdButton } from './presses';
import { send } from './send';

let game: GameApplication;
beforeEach(async () => {
  game = await openScreen();
});

/** A row of 100 by 100 below each other, with a button for each of these. */
function row(...handlers: (() => unknown)[]) {
  class Row extends RowView {}
  const node = stage.root.addChild(new Node('row'));
  const view = node.addComponent(Row);
  view.data = {};
  const buttons = handlers.map((handler, index) => {
    const button = node.addChild(new Node(`button${index}`));
    button.setSize(100, 100);
    button.setPosition(150 * index, 0);
    button.addComponent(Button);
    button.on('click', handler, view);
    return button;
  });
  return { view, buttons };
}

const isMarked = (button: Node) => button.findByName('waiting') !== null;

test('a button rests until its answer has come, with its row, and shows it when that takes a moment', async () => {
  let asked = 0;
  const answers = [new Defer<object>(), new Defer<object>(), new Defer<object>()];
  const ask = () => send(() => answers[asked++].promise);
  const { view, buttons } = row(ask, ask);
  const [button, other] = buttons;
  await tap(button);
  await pass(150);
  expect(isMarked(button)).toBe(false);
  await pass(100);
  expect(isMarked(button)).toBe(true);
  await tap(button);
  await tap(other);
  expect(asked).toBe(1);

  answers[0].resolve({});
  await pass(20);
  expect(isMarked(button)).toBe(false);
  await tap(other);
  // Who presses again sees it at once.
  await tap(button);
  expect([asked, isMarked(other)]).toEqual([2, true]);
  // What the row shows now has nothing to do with it.
  view.data = { id: 2 };
  await pass(20);
  expect(isMarked(other)).toBe(false);
  await tap(button);
  expect(asked).toBe(3);
});

test('who goes on tapping is heard as soon as the answer has come, but not on another button of the row', async () => {
  let asked = 0;
  const answers = [new Defer<object>(), new Defer<object>(), new Defer<object>()];
  const ask = () => send(() => answers[asked++].promise);
  const [button, other] = row(ask, ask).buttons;
  /** The answer comes while the finger is down. */
  const tapDuring = async (node: Node) => {
    const { x, y } = node.toWorld();
    stage.touches.start(1, x, y);
    answers[asked - 1].resolve({});
    await pass(50);
    stage.touches.end(1, x, y);
    return asked;
  };
  await tap(button);
  expect([await tapDuring(button), await tapDuring(other)]).toEqual([2, 2]);
});

test('a button shows that it is at work also when it had to look something up first', async () => {
  const known = Promise.resolve(true);
  const [button] = row(async () => {
    if (await known.then(() => known)) await send(() => new Promise<object>(() => {}));
  }).buttons;
  await tap(button);
  await pass(400);
  expect(isMarked(button)).toBe(true);
});

test('what begins by itself in the next frame, which browsers draw before any timer, belongs to no press', async () => {
  const [button] = row(() => {}).buttons;
  await tap(button);
  stage.once('frame', () => void send(() => new Promise<object>(() => {})));
  stage.step(0);
  await pass(400);
  expect(isMarked(button)).toBe(false);
});

test('who has said yes sees on the button that has asked him that it is at work', async () => {
  const answer = new Defer<object>();
  let questions = 0;
  const { buttons } = row(() =>
    holdButton(async () => {
      questions++;
      if (await game.guiManager.showConfirm({ strContent: '?', showTwoBtns: true })) await send(() => answer.promise);
    }),
  );
  const [button] = buttons;
  await tap(button);
  await pass(1000);
  expect(isMarked(button)).toBe(false);
  await tap(seen('btnConfirm'));
  await pass(400);
  expect(isMarked(button)).toBe(true);
  await tap(button);
  expect(questions).toBe(1);
  answer.resolve({});
  await pass(20);
  expect(isMarked(button)).toBe(false);
  await tap(button);
  expect(questions).toBe(2);
});
