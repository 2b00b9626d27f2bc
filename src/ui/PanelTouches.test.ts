import { beforeEach, expect, test } from 'vitest';
import { doubleTap, pass } from '../../tests/player';
import { openScreen } from '../../tests/screen';
import { Button, Label, Node, ScrollView, stage } from '../engine';
import { RowView } from './lists/RowView';
import { Price } from './Price';

class Row extends RowView {}
class Cost extends Price {}

let presses = 0;
beforeEach(async () => {
  await openScreen();
  presses = 0;
});

/** As panels make them for their lists. */
const element = (id: number) => ({ goods: { id, places: [1, 2] }, onChosen: () => {} });

/** A button in a row of a list, with its price beside it. */
function place(text: string, onPress: (label: Label, row: Row, price: Label) => void, cost = '免费') {
  const row = stage.root.addChild(new Node('row')).addComponent(Row);
  row.data = element(1);
  const button = row.node.addChild(new Node('button'));
  button.setSize(100, 100);
  button.addComponent(Button);
  const label = button.addChild(new Node('text')).addComponent(Label);
  label.string = text;
  const tag = row.node.addChild(new Node('cost'));
  tag.addComponent(Cost);
  const price = tag.addComponent(Label);
  price.string = cost;
  button.on('click', () => {
    presses++;
    onPress(label, row, price);
  });
  return { button, price };
}

test.each<[what: string, text: string, onPress: Parameters<typeof place>[1], presses: number, price?: string]>([
  ['the same again', '+', () => {}, 2],
  ['a count that goes on', '还剩9次', (label) => void (label.string = '还剩8次'), 2],
  ['a list that was filled anew', '+', (_, row) => void (row.data = element(1)), 2],
  ['a price that rises with each level', '强化', (_, _row, price) => void (price.string = '120'), 2, '95'],
  ['another currency', '强化', (_, _row, price) => void (price.getComponent(Cost)!.itemId = 2), 1, '95'],
  ['another word', '免费', (label) => void (label.string = '停止'), 1],
  ['another price', '刷新', (_, _row, price) => void (price.string = '20'), 1],
  ['another entry', '拒绝', (_, row) => void (row.data = element(2)), 1],
  ['what lay below', '关闭', (_, row) => row.node.destroy(), 1],
])('the second tap of a double tap finds %s', async (_what, text, onPress, count, price) => {
  place('下面', () => {});
  const { button } = place(text, onPress, price);
  await doubleTap(button);
  expect(presses).toBe(count);
});

test('a price that changes under the finger isn’t agreed to', async () => {
  const { button, price } = place('刷新', () => {});
  const { x, y } = button.toWorld();
  stage.touches.start(1, x, y);
  await pass(50);
  price.string = '20';
  stage.touches.end(1, x, y);
  expect(presses).toBe(0);
  await pass(400);
  await doubleTap(button);
  expect(presses).toBe(2);
});

test('a list takes each of several quick strokes', async () => {
  const view = stage.root.addChild(new Node('view')).addComponent(ScrollView);
  view.node.setSize(400, 400);
  const content = view.node.addChild(new Node('content'));
  content.setAnchor(0, 1);
  content.setSize(400, 5000);
  view.content = content;
  view.scrollToOffset(0, 0);
  for (let y = -40; y > -5000; y -= 80) {
    const button = content.addChild(new Node('button'));
    button.setSize(400, 80);
    button.setPosition(200, y);
    button.addComponent(Button);
  }
  const { x, y } = view.node.toWorld();
  for (let stroke = 0; stroke < 3; stroke++) {
    expect(stage.touches.accepts(x, y)).toBe(true);
    stage.touches.start(1, x, y);
    for (let way = 50; way <= 150; way += 50) {
      await pass(20);
      stage.touches.move(1, x, y + way);
    }
    stage.touches.end(1, x, y + 150);
    await pass(150);
  }
});
