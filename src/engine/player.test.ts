import { beforeEach, expect, test } from 'vitest';
import { isVisible, tap, textOf } from '../../tests/player';
import { Button, InputBlocker, Label, Mask, Node, stage } from './index';

let node: Node;
let taps = 0;
beforeEach(() => {
  stage.root.destroyAllChildren();
  const window = stage.root.addChild(new Node('window'));
  window.setSize(400, 400);
  window.addComponent(Mask);
  node = window.addChild(new Node('button'));
  node.setSize(200, 100);
  node.addComponent(Button);
  node.on('click', () => taps++);
  node.addChild(new Node('text')).addComponent(Label).string = '购买';
  taps = 0;
});

test('a player taps what can be seen of a half hidden button, also by its text', async () => {
  node.y = 240;
  await tap(node);
  node.y = 0;
  await tap(node.find('text')!);
  expect(taps).toBe(2);
  expect(textOf(node)).toBe('购买');
});

test.each<[string, () => void, RegExp]>([
  ['outside its window', () => (node.y = 260), /cut off/],
  ['off the screen', () => (node.parent!.x = 900), /outside the screen/],
  ['under a cover', () => stage.root.addChild(cover()), /covered by Canvas\/cover/],
  ['in a hidden parent', () => (node.parent!.active = false), /window is not active/],
  ['faded out', () => (node.opacity = 0), /fully transparent/],
  ['without a listener', () => (node.getComponent(Button)!.enabled = false), /takes no touches/],
])('no player can tap a button %s', async (_, change, message) => {
  change();
  await expect(tap(node)).rejects.toThrow(message);
  expect(taps).toBe(0);
});

test('text that is cut off or hidden is not visible', () => {
  expect(isVisible(node)).toBe(true);
  node.y = 260;
  expect(isVisible(node)).toBe(false);
  node.active = false;
  expect(() => textOf(node)).toThrow(/button/);
});

function cover() {
  const node = new Node('cover');
  node.setSize(750, 1300);
  node.addComponent(InputBlocker);
  return node;
}
