import { beforeEach, expect, test } from 'vitest';
import { pass, tap, textOf, type } from '../../tests/player';
import { EditBox, Node, stage } from './index';
import { nodeHost } from './nodeHost';

let node: Node;
let box: EditBox;
let events: string[];
beforeEach(() => {
  stage.root.destroyAllChildren();
  node = stage.root.addChild(new Node('box'));
  node.setSize(300, 60);
  box = node.addComponent(EditBox);
  events = [];
  node.on('textchanged', () => events.push(`changed ${box.string}`));
  node.on('editingended', () => events.push('ended'));
});

test('the player writes into it', async () => {
  box.placeholder = 'Name';
  expect(textOf(node)).toBe('Name');
  await type(node, '小红');
  expect(textOf(node)).toBe('小红');
  expect(events).toEqual(['changed 小红', 'ended']);
  const copy = stage.root.addChild(node.clone());
  expect(textOf(copy)).toBe('小红');
  expect(copy.children).toHaveLength(1);
});

test.each([
  ['number', 0, '12a3元', '123'],
  ['text', 4, 'abcdef', 'abcd'],
  ['text', 4, 'abc😀', 'abc'],
  ['text', 0, 'two\nlines', 'two lines'],
] as const)('%s of length %i: %s becomes %s', async (kind, length, written, kept) => {
  box.inputType = kind;
  box.maxLength = length;
  await type(node, written);
  expect(box.string).toBe(kept);
});

test('a password is not shown', async () => {
  box.inputType = 'password';
  await type(node, 'secret');
  expect(textOf(node)).toBe('••••••');
  expect(box.string).toBe('secret');
});

test('hiding the box closes the keyboard', async () => {
  await tap(node);
  expect(nodeHost.editing).not.toBeNull();
  node.active = false;
  await pass(20);
  expect(nodeHost.editing).toBeNull();
  expect(events).toEqual(['ended']);
});
