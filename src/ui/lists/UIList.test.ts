import { beforeEach, expect, onTestFinished, test } from 'vitest';
import { mount } from '../../../tests/mount';
import { drag, fling, isVisible, pass, tap } from '../../../tests/player';
import { Button, Label, Layout, type Node, registerComponents, ScrollView, stage } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { Box, Label as LabelElement, VirtualList, type VirtualListProps } from '../kit';
import { UIList } from './UIList';
import { UIListItem } from './UIListItem';

interface Entry {
  name: string;
  height?: number;
}

/** How often rows were filled. */
let fills = 0;

/** As high as its entry says, or as the template. */
class TestRow extends UIListItem.with({ labName: Label }) {
  declare data: Entry;

  override dataChanged() {
    fills += 1;
    this.labName.string = this.data.name;
    if (!this.getComponent(Layout)) this.node.height = this.data.height ?? 100;
  }
}
registerComponents({ UIList, TestRow });

const game = {} as GameApplication;
const entries = (count: number, height?: (index: number) => number): Entry[] =>
  Array.from({ length: count }, (_, index) => ({ name: `${index}`, height: height?.(index) }));

beforeEach(() => {
  stage.root.destroyAllChildren();
  fills = 0;
});

interface Options extends Omit<Partial<VirtualListProps>, 'size'> {
  /** Of a row. */
  size?: [number, number];
  /** For the content's layout. */
  layout?: object;
}

/** A view of 400 × 500 on rows of 400 × 100, without gaps. */
function addList({ size = [400, 100], layout, ...props }: Options = {}) {
  const [width, height] = size;
  const row = Box({
    view: 'TestRow',
    width,
    height,
    props: { adaptiveSize: true },
    children: LabelElement({ name: 'labName', width: 90, sample: '0' }),
  });
  const element = VirtualList({ width: 400, height: 500, gap: 0, row, ...props });
  Object.assign(element.children[0].components.find(({ kind }) => kind === 'Layout')!.props, layout);
  const node = mount(element);
  const list = node.getComponent(UIList)!;
  const scroll = node.getComponent(ScrollView)!;
  return { node, list, scroll, look: () => look(node, scroll) };
}

/** What the player sees from top to bottom or left to right: the name of each row and where it begins in the view. */
function look(node: Node, { content, horizontal }: ScrollView) {
  const view = node.worldBox();
  return content.children
    .filter(isVisible)
    .map((row) => {
      const box = row.worldBox();
      const at = horizontal ? box.x - view.x : view.y + view.height - box.y - box.height;
      return { name: row.getComponentInChildren(Label)!.string, at: Math.round(at) };
    })
    .sort((a, b) => a.at - b.at)
    .map(({ name, at }) => `${name}@${at}`);
}

/** In every picture from now on, the rows join without gaps and cover the view. */
function watchWhole(added: ReturnType<typeof addList>) {
  const check = () => expectWhole(added);
  stage.on('frame', check);
  onTestFinished(() => stage.off('frame', check));
}

function expectWhole({ node, scroll }: ReturnType<typeof addList>) {
  const view = node.worldBox();
  const boxes = scroll.content.children.filter(isVisible).map((row) => row.worldBox());
  boxes.sort((a, b) => b.y - a.y);
  expect(boxes[0].y + boxes[0].height).toBeGreaterThanOrEqual(view.y + view.height - 0.01);
  expect(boxes.at(-1)!.y).toBeLessThanOrEqual(view.y + 0.01);
  for (let i = 1; i < boxes.length; i++) expect(boxes[i].y + boxes[i].height).toBeCloseTo(boxes[i - 1].y, 3);
}

test('10,000 rows flung from end to end: only those in view exist, and none is ever missing', async () => {
  const added = addList();
  const { node, list, scroll } = added;
  list.setData(game, entries(10_000));
  watchWhole(added);
  for (let i = 0; i < 6; i++) await fling(node, 0, 240);
  await pass(300);
  expect(scroll.getScrollOffset().y).toBeGreaterThan(2000);
  scroll.scrollToBottom(2);
  await pass(2100);
  expect(added.look()).toEqual(['9995@0', '9996@100', '9997@200', '9998@300', '9999@400']);
  scroll.scrollToTop(1);
  await pass(1100);
  expect(added.look()[0]).toBe('0@0');
  expect(scroll.content.children.length).toBeLessThanOrEqual(6);
});

test('rows of their own heights lie without gaps, and scrolling back moves nothing that is in sight', async () => {
  const added = addList();
  const { node, list, scroll, look } = added;
  list.setData(
    game,
    entries(10_000, (index) => 60 + ((index * 37) % 180)),
  );
  watchWhole(added);
  list.scrollTo(5000, 0);
  expect(look()[0]).toBe('5000@0');
  // The rows before it show their heights only now.
  await drag(node, 0, -300);
  expect(look()).toContain('5000@300');
  const { x, y } = node.toWorld();
  stage.touches.wheel(x, y, 0, -100);
  await pass(300);
  expect(look()).toContain('5000@400');
  await fling(node, 0, -240);
  await pass(2000);
  scroll.scrollToTop(1);
  await pass(1500);
  expect(look()[0]).toBe('0@0');
  list.scrollTo(9999, 0.5);
  await pass(700);
  expect(look().at(-1)).toMatch(/^9999@/);
});

test('a row that unfolds moves the others, and leaves no gap when it folds back', async () => {
  const { node, list, look } = addList();
  const data = entries(50);
  list.setData(game, data);
  await drag(node, 0, 130);
  const row = list.getItemByListId(1)!;
  row.height = 250;
  expect(look()).toEqual(['1@-30', '2@220', '3@320', '4@420']);
  row.height = 100;
  expect(look()).toEqual(['1@-30', '2@70', '3@170', '4@270', '5@370', '6@470']);
});

test('entries are inserted, removed and changed where the player is', async () => {
  const { list, look } = addList();
  const data = entries(100);
  list.setData(game, data);
  list.scrollTo(50, 0);
  data.splice(51, 1, { name: 'new', height: 200 }, { name: 'newer' });
  list.setData(game, data);
  expect(look()).toEqual(['50@0', 'new@100', 'newer@300', '52@400']);
  list.setData(game, data.slice(0, 53));
  expect(look()).toEqual(['49@0', '50@100', 'new@200', 'newer@400']);
});

test('a shorter list that comes while the old one glides is in sight at once', async () => {
  const { node, list, look } = addList();
  list.setData(game, entries(1000));
  for (let i = 0; i < 3; i++) await fling(node, 0, 240);
  list.setData(game, entries(3));
  expect(look()).toEqual(['0@0', '1@100', '2@200']);
  await pass(500);
  expect(look()).toEqual(['0@0', '1@100', '2@200']);
  list.setData(game, []);
  expect(look()).toEqual([]);
});

const LINE = ['0@10', '1@115', '2@220', '3@325', '4@430'];
const BACK = ['4@-30', '3@75', '2@180', '1@285', '0@390'];

test.each([
  { name: 'downwards', layout: { type: 'vertical' }, start: LINE, first: '20@10', middle: '20@250', end: '49@390' },
  {
    name: 'upwards',
    layout: { type: 'vertical', verticalDirection: 'up' },
    start: BACK,
    first: '20@390',
    middle: '20@150',
    end: '49@10',
  },
  {
    name: 'to the right',
    layout: { type: 'horizontal' },
    start: LINE,
    first: '20@10',
    middle: '20@250',
    end: '49@390',
  },
  {
    name: 'to the left',
    layout: { type: 'horizontal', horizontalDirection: 'left' },
    start: BACK,
    first: '20@390',
    middle: '20@150',
    end: '49@10',
  },
])('runs $name', ({ layout, start, first, middle, end }) => {
  const padding = { paddingTop: 10, paddingBottom: 10, paddingLeft: 10, paddingRight: 10, spacingX: 5, spacingY: 5 };
  const direction = layout.type === 'horizontal' ? 'row' : 'column';
  const { list, look } = addList({ width: 500, size: [100, 100], direction, layout: { ...padding, ...layout } });
  list.setData(game, entries(50));
  expect(look()).toEqual(start);
  list.scrollTo(20, 0);
  expect(look()).toContain(first);
  list.scrollTo(20, 0, 0.5);
  expect(look()).toContain(middle);
  list.scrollTo(-3, 0);
  expect(look()).toEqual(start);
  list.scrollTo(99, 0);
  expect(look()).toContain(end);
});

test('a grid has its cells in the middle, as many in a line as have room, at least one', () => {
  const place = ({ list }: ReturnType<typeof addList>, id: number) => {
    const { x, y } = list.getItemPos(id)!;
    return [x, y];
  };
  const grid = addList({ size: [120, 100], wrap: true, gap: 8 });
  grid.list.setData(game, entries(20));
  expect([0, 2, 3, 9].map((id) => place(grid, id))).toEqual([
    [-128, -58],
    [128, -58],
    [-128, -166],
    [-128, -382],
  ]);
  expect(grid.scroll.content.height).toBe(8 + 7 * 100 + 6 * 8 + 8);
  const narrow = addList({ size: [500, 100], wrap: true });
  narrow.list.setData(game, entries(2));
  expect([0, 1].map((id) => place(narrow, id))).toEqual([
    [0, -50],
    [0, -150],
  ]);
});

test('without gliding it rests with a row at the beginning, also after a snap that was interrupted or had no way to go', async () => {
  const { node, list, look } = addList({ snaps: true });
  list.setData(game, entries(20));
  await drag(node, 0, 130);
  await pass(300);
  await tap(node);
  await pass(1000);
  expect(look()[0]).toBe('1@0');
  await drag(node, 0, 100);
  await pass(1000);
  expect(look()[0]).toBe('2@0');
  await drag(node, 0, 160);
  await pass(1000);
  expect(look()[0]).toBe('4@0');
  list.scrollTo(19, 0);
  await drag(node, 0, -30);
  await pass(1000);
  expect(look().at(-1)).toBe('19@400');
});

test('before its rows there may be more room than half a row: each of them stays where it rests', async () => {
  const { node, list, look } = addList({ snaps: true, padding: [64, 0] });
  list.setData(game, entries(30));
  list.scrollTo(12, 0);
  for (const [way, row] of [
    [20, 12],
    [80, 13],
    [-130, 12],
  ]) {
    await drag(node, 0, way);
    await pass(3000);
    expect(look()).toContain(`${row}@64`);
  }
});

test('rows whose height comes from their own layout find their places before they are drawn', async () => {
  const text = LabelElement({ name: 'labName', wrap: true, width: 380, sample: '' });
  const row = Box({
    view: 'TestRow',
    width: 400,
    height: 60,
    live: true,
    props: { adaptiveSize: true },
    children: text,
  });
  const layout = row.components.find(({ kind }) => kind === 'Layout')!;
  layout.props.resize = 'container';
  const added = addList({ row });
  watchWhole(added);
  added.list.setData(
    game,
    Array.from({ length: 200 }, (_, index) => ({ name: `${index} ${'long '.repeat((index * 7) % 60)}` })),
  );
  await pass(100);
  added.list.scrollTo(120, 0.5);
  await pass(800);
  expect(added.look()[0]).toMatch(/^120 .*@0$/);
  await drag(added.node, 0, -200);
  expect(added.look().find((row) => row.startsWith('120 '))).toMatch(/@200$/);
});

test('a list that is not yet loaded, or hidden, shows its entries when it appears', () => {
  const { node, list, look } = addList({ hidden: true });
  list.setData(game, entries(2));
  list.updateAll();
  list.adhere();
  list.scrollTo(1);
  expect([list.getItemPos(0), list.getItemByListId(0)]).toEqual([null, null]);
  node.active = true;
  expect(look()).toEqual(['0@0', '1@100']);
  node.active = false;
  list.setData(
    game,
    entries(20, () => 250),
  );
  node.active = true;
  expect(look()).toEqual(['0@0', '1@250']);
});

test('a row that was asked for nods when the list has come to it', async () => {
  const { list } = addList();
  list.setData(game, entries(50));
  list.scrollToListId = 20;
  list.scrollTo(20, 0.3);
  await pass(400);
  const row = list.getItemByListId(20)!;
  expect(row.scaleX).toBeGreaterThan(1.02);
  await pass(200);
  expect(row.scaleX).toBe(1);
});

test('a row stays while a finger is on it', async () => {
  const { node, list, scroll } = addList();
  list.setData(game, entries(100));
  const row = list.getItemByListId(2)!;
  row.addComponent(Button);
  const { x, y } = row.toWorld();
  stage.touches.start(1, x, y);
  list.scrollTo(50, 0);
  expect(list.getItemByListId(2)).toBe(row);
  stage.touches.end(1, x, y);
  scroll.scrollToOffset(0, 6000);
  expect(list.getItemByListId(2)).toBeNull();
  expect(node.isValid).toBe(true);
});

test('fills no more rows in a frame than it may', async () => {
  const { list, look } = addList();
  list.frameByFrameRenderNum = 2;
  await pass(20);
  list.setData(game, entries(100));
  const counts: number[] = [];
  for (let frame = 0; frame < 4; frame++) {
    counts.push(fills);
    await pass(17);
  }
  expect(counts).toEqual([2, 4, 5, 5]);
  expect(look()).toHaveLength(5);
});
