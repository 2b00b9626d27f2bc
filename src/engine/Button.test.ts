import { beforeEach, expect, test } from 'vitest';
import { pass, tap } from '../../tests/player';
import { Button, Label, Node, stage, Toggle } from './index';

let clicks: string[] = [];
beforeEach(() => {
  stage.root.destroyAllChildren();
  clicks = [];
});

function addButton<T extends Button = Button>(name: string, x = 0, type = Button as unknown as new () => T) {
  const node = stage.root.addChild(new Node(name));
  node.setSize(100, 80);
  node.x = x;
  node.on('click', () => clicks.push(name));
  return node.addComponent(type);
}

const place = (x = 0) => [375 + x, 650] as const;

test('a tap clicks and gives under the finger', async () => {
  const button = addButton('a');
  button.node.setScale(-1, 1);
  await tap(button.node);
  expect(clicks).toEqual(['a']);
  expect(button.node.scaleX).toBeGreaterThan(-0.99);
  await tap(button.node);
  await pass(300);
  expect([button.node.scaleX, button.node.scaleY]).toEqual([-1, 1]);
  // Lifted before a frame has shown the press.
  stage.touches.start(1, ...place());
  stage.touches.end(1, ...place());
  await pass(300);
  expect(button.node.scaleY).toBe(1);
});

test('it clicks only when the finger lifts on it and nothing has come over it meanwhile', () => {
  addButton('a');
  stage.touches.start(1, ...place());
  stage.touches.move(1, ...place(60));
  stage.touches.end(1, ...place(60));
  expect(clicks).toEqual([]);
  stage.touches.start(1, ...place());
  addButton('cover');
  stage.touches.end(1, ...place());
  expect(clicks).toEqual([]);
});

test('a tap on its rim clicks, though it gives under the finger', async () => {
  addButton('a');
  stage.touches.start(1, ...place(49));
  await pass(100);
  stage.touches.end(1, ...place(49));
  expect(clicks).toEqual(['a']);
});

test('two fingers click once', () => {
  addButton('a');
  stage.touches.start(1, ...place());
  stage.touches.start(2, ...place(10));
  stage.touches.end(2, ...place(10));
  stage.touches.end(1, ...place());
  expect(clicks).toEqual(['a']);
});

test('a disabled button covers, but does nothing; one that is hidden while pressed recovers', async () => {
  addButton('under');
  const button = addButton('a');
  button.interactable = false;
  await tap(button.node);
  expect(clicks).toEqual([]);
  button.interactable = true;
  stage.touches.start(1, ...place());
  await pass(100);
  button.node.active = false;
  stage.touches.end(1, ...place());
  button.node.active = true;
  expect(clicks).toEqual([]);
  expect(button.node.scaleX).toBe(1);
  await tap(button.node);
  expect(clicks).toEqual(['a']);
});

test('a disabled button takes the colour from its own text, not from that of a button on it', () => {
  const outer = new Node();
  const inner = new Node();
  const [button, label, other] = [
    outer.addComponent(Button),
    new Node().addComponent(Label),
    inner.addComponent(Label),
  ];
  inner.addComponent(Button);
  outer.addChild(label.node);
  outer.addChild(inner);
  button.interactable = false;
  expect([label.gray, other.gray]).toEqual([true, false]);
  button.interactable = true;
  expect(label.gray).toBe(false);
});

test('a toggle flips when tapped and shows its mark', async () => {
  const toggle = addButton('a', 0, Toggle);
  toggle.checkMark = toggle.node.addChild(new Node('mark'));
  const flips: boolean[] = [];
  toggle.node.on('toggle', (one: Toggle) => flips.push(one.isChecked));
  expect(toggle.checkMark.active).toBe(false);
  await tap(toggle.node);
  expect(toggle.checkMark.active).toBe(true);
  toggle.isChecked = false;
  await tap(toggle.node);
  await tap(toggle.node);
  expect(flips).toEqual([true, true, false]);
});
