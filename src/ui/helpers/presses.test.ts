import { beforeEach, expect, test } from 'vitest';
import { pass, tap } from '../../../tests/player';
import { openScreen, seen } from '../../../tests/screen';
import { Button, Defer, Node, type PrefabNode, registerComponents, stage } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { RowView } from '../lists/RowView';
import { Panel } from '../Panel';
import { UITools } from '../UITools';

let game: GameApplication;
/** Requests without an answer. */
let open = 0;
beforeEach(async () => {
  game = await openScreen();
  open = 0;
  Object.defineProperty(game.tesselManager, 'isAsked', { get: () => open > 0 });
});

/** Asks a server that answers when the test wants it. */
async function request<T>(answer: Promise<T>) {
  open++;
  await answer;
  open--;
}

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
    UITools.AddButtonEvent(button.addComponent(Button), handler, view, false);
    return button;
  });
  return { view, buttons };
}

const isMarked = (button: Node) => button.findByName('waiting') !== null;

test('a button rests until its answer has come, with its row, and shows it when that takes a moment', async () => {
  let asked = 0;
  const answers = [new Defer<object>(), new Defer<object>(), new Defer<object>()];
  const ask = () => request(answers[asked++].promise);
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
  const ask = () => request(answers[asked++].promise);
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

test('who has said yes sees on the button that has asked him that it is at work', async () => {
  const answer = new Defer<object>();
  let questions = 0;
  const { buttons } = row(async () => {
    questions++;
    if (await game.guiManager.showConfirm({ strContent: '?', showTwoBtns: true })) await request(answer.promise);
  });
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

test('a dialog that closes with its button leaves the rest to the button that has opened it', async () => {
  class Dialog extends Panel {}
  const layout: PrefabNode = { name: 'Dialog', width: 750, height: 1300, components: [{ kind: 'Dialog' }] };
  game.assetsManager.prefabs.get('resources-dynamic')!.set('prefabs/panels/Dialog', layout);
  registerComponents({ Dialog });
  const answer = new Defer<void>();
  const [button] = row(async () => {
    const dialog = (await game.guiManager.pushPanel(Dialog))!;
    const confirm = dialog.node.addChild(new Node('confirm'));
    confirm.setSize(100, 100);
    const buy = () => {
      game.guiManager.closePanel(dialog);
      return request(answer.promise);
    };
    UITools.AddButtonEvent(confirm.addComponent(Button), buy, dialog, false);
  }).buttons;
  button.parent!.siblingIndex = 0;
  await tap(button);
  await pass(500);
  await tap(seen('confirm'));
  await pass(400);
  expect(isMarked(button)).toBe(true);
  answer.resolve();
  await pass(20);
  expect(isMarked(button)).toBe(false);
});
