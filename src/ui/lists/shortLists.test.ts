import { reactive } from '@vue/reactivity';
import { beforeEach, expect, test } from 'vitest';
import { mount } from '../../../tests/mount';
import { drag, isVisible, pass } from '../../../tests/player';
import { Label, Node, registerComponents, stage } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { Box, Group, Items, Label as LabelElement } from '../kit';
import { ContentGroup } from './ContentGroup';
import { ScrollViewArrowVertical } from './ScrollViewArrowVertical';
import { UIItemsEx } from './UIItemsEx';
import { UIItemTemplate } from './UIItemTemplate';

interface Entry {
  name: string;
}

let log: string[] = [];

class TestCell extends UIItemTemplate.with({ labName: Label }) {
  declare data: Entry;

  override addListener() {
    log.push(`listens with ${this.data.name}`);
  }

  override dataChanged() {
    const { data } = this;
    this.scope.follow(
      () => data.name,
      (name) => {
        log.push(name);
        this.labName.string = name;
      },
    );
  }
}
registerComponents({ ContentGroup, TestCell, UIItemsEx });

const game = {} as GameApplication;
const row = () =>
  Box({
    view: 'TestCell',
    width: 200,
    height: 80,
    children: LabelElement({ name: 'labName', width: 90, sample: '0' }),
  });
const entries = (names: string): Entry[] => [...names].map((name) => reactive({ name }));
const textsIn = (rows: readonly Node[]) =>
  rows.filter(isVisible).map((one) => one.getComponentInChildren(Label)!.string);

beforeEach(() => {
  stage.root.destroyAllChildren();
  log = [];
});

test('a row shows one element at a time and forgets it with the next, or with its end', async () => {
  const node = mount(row());
  const cell = node.getComponent(TestCell)!;
  const [a, b] = entries('ab');
  cell.updateItem(game, a);
  cell.updateItem(game, b);
  a.name = 'A';
  b.name = 'B';
  await pass(0);
  expect(log).toEqual(['listens with a', 'a', 'b', 'B']);
  // Filled, but never shown.
  const hidden = mount(Box({ hidden: true, children: row() }));
  hidden.getComponentInChildren(TestCell)!.updateItem(game, a);
  node.destroy();
  hidden.destroy();
  log = [];
  a.name = b.name = 'late';
  await pass(0);
  expect(log).toEqual([]);
});

test('a short list has a row for each element, or its empty state', async () => {
  const empty = Box({ name: 'empty', size: 10 });
  const node = mount(Items({ row: row(), empty, scrolls: true, width: 200, height: 160 }));
  const list = node.getComponent(UIItemsEx)!;
  const shown = () => [textsIn(list.items), node.findByName('empty')!.active];
  list.setData(game, entries('abcde'));
  expect(shown()).toEqual([['a', 'b'], false]);
  await drag(node, 0, 100);
  expect(shown()).toEqual([['b', 'c', 'd'], false]);
  const [first] = list.items;
  list.setDataNoDestoryItems(game, entries('vwxyz'));
  expect(shown()).toEqual([['w', 'x', 'y'], false]);
  expect(list.items[0]).toBe(first);
  list.setData(game, entries('xyz'));
  expect(shown()).toEqual([['x', 'y'], false]);
  expect(first.isValid).toBe(false);
  list.setDataNoDestoryItems(game, entries('k'));
  expect([...shown(), list.items.length]).toEqual([['k'], false, 1]);
  list.setData(game);
  expect(shown()).toEqual([[], true]);
});

test('a group keeps its views by index, and waits until it has loaded', () => {
  const node = mount(Group({ row: row(), hidden: true }));
  const group = node.getComponent(ContentGroup)!;
  group.setData(game, entries('ab'));
  expect(group.getItemList()).toEqual([]);
  node.active = true;
  expect([textsIn(node.children), node.height]).toEqual([['a', 'b'], 160]);
  const [first] = group.getItemList();
  group.setData(game, entries('vwxyz'));
  expect(group.getItemList()[0]).toBe(first);
  group.setData(game, null);
  expect(textsIn(node.children)).toEqual(['v', 'w', 'x', 'y', 'z']);
  group.setData(game, entries('st'));
  expect([textsIn(node.children), group.getItem(3)]).toEqual([['s', 't'], undefined]);
});

test('arrows show while at least a row is hidden that way', async () => {
  const node = mount(Items({ row: row(), scrolls: true, width: 200, height: 160 }));
  const list = node.getComponent(UIItemsEx)!;
  const [up, down] = [new Node(), new Node()];
  new ScrollViewArrowVertical().initWithUIItemEx(list, up, down);
  const arrows = () => [up.active, down.active];
  list.setData(game, entries('ab'));
  expect(arrows()).toEqual([false, false]);
  list.setData(game, entries('abcd'));
  expect(arrows()).toEqual([false, true]);
  await drag(node, 0, 79);
  expect(arrows()).toEqual([false, true]);
  await drag(node, 0, 20);
  expect(arrows()).toEqual([true, false]);
});
