import { beforeEach, expect, onTestFinished, test } from 'vitest';
import { mount } from '../../../tests/mount';
import { drag, fling, isVisible, pass } from '../../../tests/player';
import { Label, registerComponents, stage } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { Box, Label as LabelElement, List } from '../kit';
import { UIListItem } from './UIListItem';
import { UIListView } from './UIListView';

class TestLine extends UIListItem.with({ labName: Label }) {
  override dataChanged() {
    this.labName.string = `${this.itemID}:${this.data}`;
  }
}
registerComponents({ UIListView, TestLine });

const game = {} as GameApplication;
const numbers = (count: number) => Array.from({ length: count }, (_, index) => index);

beforeEach(() => stage.root.destroyAllChildren());

/** A view of 400 × 512 on rows of 400 × 100 with gaps of 4; 7 rows are made. */
function addList() {
  const row = Box({
    view: 'TestLine',
    width: 400,
    height: 100,
    children: LabelElement({ name: 'labName', width: 90, sample: '0' }),
  });
  const node = mount(List({ width: 400, height: 512, gap: 4, row }));
  const list = node.getComponent(UIListView)!;
  const look = () =>
    list.items
      .filter(isVisible)
      .sort((a, b) => b.y - a.y)
      .map((item) => item.getComponentInChildren(Label)!.string);
  return { node, list, look };
}

test('a few rows show any part of a long list, however far it jumps', async () => {
  const { node, list, look } = addList();
  list.setData(game, numbers(10_000));
  const rows = [...list.items];
  expect(look()).toEqual(['0:0', '1:1', '2:2', '3:3', '4:4']);
  let fewest = 99;
  const count = () => {
    fewest = Math.min(fewest, look().length);
  };
  stage.on('frame', count);
  onTestFinished(() => stage.off('frame', count));
  for (let i = 0; i < 5; i++) await fling(node, 0, 240);
  await pass(200);
  list.scrollView.scrollToBottom();
  expect(look()).toEqual(['9995:9995', '9996:9996', '9997:9997', '9998:9998', '9999:9999']);
  list.scrollView.scrollToTop(0.3);
  await pass(400);
  expect(look()).toEqual(['0:0', '1:1', '2:2', '3:3', '4:4']);
  expect(fewest).toBeGreaterThanOrEqual(5);
  expect(list.items).toEqual(rows);
  expect(rows).toHaveLength(7);
  node.height = 932;
  expect(look()).toHaveLength(9);
});

test('new entries keep the place, or start over after `clear`', async () => {
  const { node, list, look } = addList();
  list.setData(game, numbers(20));
  await drag(node, 0, 300);
  expect(look()).toEqual(['2:2', '3:3', '4:4', '5:5', '6:6', '7:7']);
  list.updataData(numbers(20).reverse());
  expect(look()).toEqual(['2:17', '3:16', '4:15', '5:14', '6:13', '7:12']);
  list.setData(game, numbers(30));
  expect(look()).toEqual(['2:2', '3:3', '4:4', '5:5', '6:6', '7:7']);
  list.setData(game, numbers(6));
  expect(look()).toEqual(['1:1', '2:2', '3:3', '4:4', '5:5']);
  list.clear();
  list.setData(game, numbers(3));
  expect(look()).toEqual(['0:0', '1:1', '2:2']);
  list.setData(game, []);
  expect(list.items).toEqual([]);
});

test('what the player reads stays in its place when others come before it; at the beginning he sees the newest', async () => {
  const { node, list, look } = addList();
  list.setData(game, numbers(20));
  list.setDataInPlace(game, [90, ...numbers(20)]);
  expect(look()[0]).toBe('0:90');
  await drag(node, 0, 300);
  const top = list.items.find((row) => row.getComponentInChildren(Label)!.string === '4:3')!.toWorld().y;
  // What he looked at first has gone meanwhile.
  list.setDataInPlace(game, [92, 91, 90, 0, 2, ...numbers(20).slice(3)]);
  expect(look()).toEqual(['3:0', '4:2', '5:3', '6:4', '7:5', '8:6']);
  expect(list.items.find((row) => row.getComponentInChildren(Label)!.string === '5:3')!.toWorld().y).toBe(top);
});

test('a list moves only for a row that can’t be seen whole from its beginning', () => {
  const { list, look } = addList();
  const firstSeen = (index: number) => {
    list.setData(game, numbers(20));
    list.showRow(index);
    return look()[0];
  };
  expect([3, 4, 9].map(firstSeen)).toEqual(['0:0', '4:4', '9:9']);
});
