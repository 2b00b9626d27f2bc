import { mkdtempSync, rmSync, utimesSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { Component, instantiate, registerComponents, stage } from '../src/engine';
import type { PrefabNode } from '../src/engine/prefabFormat';
import {
  Box,
  Button,
  Column,
  component,
  Image,
  Label,
  type LayoutElement,
  List,
  node,
  Page,
  Row,
  Screen,
  ScrollView,
  Stack,
  template,
} from '../src/ui/kit';
import { EventCalls } from '../src/ui/kit/EventCalls';
import { tap } from '../tests/player';
import { compileLayouts } from './layouts';
import { ModuleLoader } from './layouts/ModuleLoader';
import type { Pictures } from './layouts/Pictures';
import { Surroundings } from './layouts/Surroundings';
import { Texts } from './layouts/Texts';
import { writePrefab } from './layouts/writePrefab';

const pictures = {
  find: (name: string) =>
    ({
      coin: { bundle: 'resources-atlas', picture: { width: 96, height: 48 } },
      ui_page: { bundle: 'resources-atlas', picture: { width: 160, height: 160 } },
      ui_close: { bundle: 'resources-atlas', picture: { width: 72, height: 72 } },
      plate: { bundle: 'resources-wing', picture: { width: 64, height: 64, sliced: [20, 20, 20, 20] } },
    })[name],
} as unknown as Pictures;
const texts = new Texts();
texts.read([
  {
    kind: 'texts',
    texts: { buy: '购买', sell: ['卖掉', 'Take it to the market'], left: ['今日剩余{0}次', '{0} left for today'] },
  },
]);

function compile(root: LayoutElement) {
  const surroundings = new Surroundings('resources-wing', pictures, texts);
  return { root: writePrefab(root, surroundings), mistakes: surroundings.mistakes };
}

function find(root: PrefabNode, name: string): PrefabNode {
  const all = (one: PrefabNode): PrefabNode[] => [one, ...(one.children ?? []).flatMap(all)];
  return all(root).find((one) => one.name === name)!;
}

const props = (root: PrefabNode, name: string, kind: string) =>
  find(root, name).components?.find((one) => one.kind === kind)?.props;

test('gives everything its place, counted upwards from the parent', () => {
  const { root, mistakes } = compile(
    Column({
      width: 400,
      height: 300,
      padding: [16, 24],
      gap: 8,
      children: [
        Row({
          name: 'row',
          self: 'stretch',
          gap: 16,
          children: [
            Image({ name: 'picture', image: 'coin' }),
            Box({ name: 'rest', grow: true, height: 20 }),
            Image({ name: 'half', image: 'coin', width: 48 }),
          ],
        }),
        Box({ name: 'body', grow: true, width: 100, anchor: [0, 1] }),
        Box({ name: 'corner', size: 40, top: -10, right: -10 }),
        Box({ name: 'moved', size: 40, x: 30, y: 50 }),
        Stack({ name: 'stack', size: 60, children: [Box({ size: 10 }), Box({ name: 'over', size: 20, bottom: 0 })] }),
      ],
    }),
  );
  const places = Object.fromEntries(
    ['row', 'picture', 'rest', 'half', 'body', 'corner', 'moved', 'stack', 'over'].map((name) => {
      const { x = 0, y = 0, width, height } = find(root, name);
      return [name, [x, y, width, height]];
    }),
  );
  expect(places).toEqual({
    row: [0, 110, 352, 48],
    picture: [-128, 0, 96, 48],
    rest: [24, 0, 176, 20],
    half: [152, 0, 48, 24],
    // Its place is that of its anchor, the upper left corner.
    body: [-50, 78, 100, 144],
    corner: [190, 140, 40, 40],
    moved: [30, 50, 40, 40],
    stack: [0, -104, 60, 60],
    over: [0, -20, 20, 20],
  });
  expect(mistakes).toEqual([]);
});

test('what stands in a screen follows its edges, and nothing else does', () => {
  const { root, mistakes } = compile(
    Screen({
      padding: 16,
      gap: 8,
      children: [
        Box({ name: 'head', height: 100, children: Box({ name: 'inHead', size: 20, left: 10, y: 0 }) }),
        Box({ name: 'list', grow: true, children: Box({ name: 'inList', size: 20, self: 'end' }) }),
        Box({ name: 'foot', self: 'center', width: 300, height: 80, children: Box({ name: 'inFoot', size: 20 }) }),
        Box({ name: 'middle', size: 50, y: 100 }),
      ],
    }),
  );
  const alignment = (name: string) => props(root, name, 'Alignment');
  expect(root.components).toEqual([{ kind: 'Alignment', props: { top: 0, right: 0, bottom: 0, left: 0 } }]);
  expect(alignment('head')).toEqual({ left: 16, right: 16, top: 16 });
  expect(alignment('inHead')).toEqual({ left: 10 });
  expect(alignment('list')).toEqual({ left: 16, right: 16, top: 124, bottom: 104 });
  expect(alignment('inList')).toEqual({ right: 0, top: 0 });
  expect(alignment('foot')).toEqual({ bottom: 16 });
  expect(alignment('inFoot')).toBeUndefined();
  expect(alignment('middle')).toBeUndefined();
  expect(mistakes).toEqual([]);
});

test('links point to the nearest of a name, to elements, and handlers to the view around them', () => {
  const mark = Image({ image: 'coin' });
  const { root, mistakes } = compile(
    Column({
      view: 'UIShop',
      children: [
        Box({ name: 'title', size: 10 }),
        Row({
          name: 'row',
          view: 'UIRow',
          props: {
            near: node('title'),
            far: component('footer', 'Label'),
            mark: node(mark),
            map: [{ name: 'a', obj: node('title') }],
            rows: template(
              Row({ name: 'made', children: Box({ size: 10, view: 'UIPart', props: { self: node('made') } }) }),
            ),
          },
          children: [Box({ name: 'title', size: 10 }), mark, Button({ name: 'buy', size: 80, onClick: 'onBuy' })],
        }),
        Label({ name: 'footer', text: 'buy' }),
      ],
    }),
  );
  expect(props(root, 'row', 'UIRow')).toMatchObject({
    near: { $node: [1, 0] },
    far: { $component: 'Label', at: [2] },
    mark: { $node: [1, 1] },
    map: [{ name: 'a', obj: { $node: [1, 0] } }],
    rows: {
      $prefab: { name: 'made', children: [{ components: [{ kind: 'UIPart', props: { self: { $node: [] } } }] }] },
    },
  });
  expect(props(root, 'buy', 'EventCalls')).toEqual({
    calls: [{ event: 'click', method: 'onBuy' }],
    target: { $component: 'UIRow', at: [1] },
  });
  expect(props(root, 'footer', 'Label')).toMatchObject({ string: '购买' });
  expect(mistakes).toEqual([]);
});

test('a label keeps its room, or grows from the side it stands at', () => {
  const { root } = compile(
    Column({
      width: 300,
      align: 'start',
      children: [
        Label({ name: 'stretched' }),
        Row({
          name: 'row',
          width: 200,
          children: [Label({ name: 'words', text: 'buy' }), Box({ size: 20, margin: [0, 0, 0, 50] })],
        }),
        Row({ name: 'live', live: true, children: [Label({ name: 'free', sample: '1280' }), Box({ size: 20 })] }),
      ],
    }),
  );
  expect(find(root, 'stretched')).toMatchObject({ width: 300 });
  expect(props(root, 'stretched', 'Label')).toMatchObject({ overflow: 'shrink', align: 'left' });
  // Two signs of 26 units, and the room up to the box beside them.
  expect(find(root, 'words').width).toBeGreaterThan(52);
  expect(props(root, 'words', 'Label')).toMatchObject({ overflow: 'shrink', align: 'left' });
  expect(find(root, 'free')).toMatchObject({ anchorX: 0 });
  expect(props(root, 'free', 'Label')).not.toHaveProperty('overflow');
});

test.each([
  ['a text', { text: 'sell' }, 'Take it to the market'],
  ['a sample of a text', { sample: '今日剩余12次' }, '12 left for today'],
  ['a sample with its English', { sample: ['[史诗的]头盔', '[Epic] Helmet'] as const }, '[Epic] Helmet'],
])('%s has room in every language', (_, shown, english) => {
  const width = (props: object) =>
    find(
      compile(Row({ width: 600, children: [Label({ name: 'words', ...props }), Box({ grow: true })] })).root,
      'words',
    ).width;
  expect(width(shown)).toBe(width({ literal: english }));
});

test.each<[string, LayoutElement, RegExp]>([
  [
    'a text that is too small to read in English',
    Label({ name: 'labSell', text: 'sell', width: 100 }),
    /labSell .*"Take it/,
  ],
  ['an unknown picture', Image({ image: 'nothing', size: 10 }), /no picture "nothing"/],
  ['an unknown text', Label({ text: 'nothing' }), /no text "nothing"/],
  ['a button too small for a finger', Button({ name: 'btnGo', size: 60 }), /btnGo is 60 units wide/],
  ['a squeezed nine-slice', Image({ name: 'bg', image: 'plate', width: 30, height: 50 }), /bg .*"plate".*at least 40/],
  ['a handler without a view', Button({ size: 80, onClick: 'onGo' }), /no element around it has a view/],
  ['a link into nowhere', Box({ view: 'UIFoo', props: { item: node('lost') } }), /refers to lost/],
  [
    'a text without room',
    Row({ width: 100, children: [Label({ name: 'labName' }), Box({ size: 10 })] }),
    /labName has no text yet/,
  ],
  [
    'a text beyond the edge of the screen',
    Screen({
      children: [Row({ top: 0, children: [Box({ size: 700 }), Label({ name: 'labGold', sample: '12800' })] })],
    }),
    /labGold reaches \d+ units beyond the screen/,
  ],
  [
    'places that depend on the screen',
    Screen({ justify: 'around', children: [Box({ name: 'a', size: 10 }), Box({ size: 10 }), Box({ size: 10 })] }),
    /a can't follow the screen's size/,
  ],
])('refuses %s', (_, root, message) => {
  expect(compile(root).mistakes.join('\n')).toMatch(message);
});

test('a list has as many rows as the tallest screen shows', () => {
  const row = Box({ view: 'UIRow', width: 400, height: 100 });
  const { root } = compile(Screen({ children: List({ name: 'rows', row, grow: true, gap: 0 }) }));
  expect(props(root, 'rows', 'UIListView')).toMatchObject({
    item: { $node: [0, 0, 0] },
    scrollView: { $component: 'ScrollView', at: [0] },
    spawnCount: Math.ceil(1750 / 100) + 2,
  });
});

test('a page fills every screen, and its handlers reach its class', async () => {
  const calls: string[] = [];
  class UIFoo extends Component {
    onBtnClosedClick() {
      calls.push('close');
    }
    onPay() {
      calls.push('pay');
    }
  }
  registerComponents({ UIFoo, EventCalls });
  const children = ScrollView({ name: 'list', grow: true, children: Box({ size: 80 }) });
  const footer = Button({ name: 'pay', width: 200, height: 90, onClick: 'onPay' });
  const { root, mistakes } = compile(Page({ view: 'UIFoo', children, footer }));
  expect(mistakes).toEqual([]);

  stage.root.destroyAllChildren();
  // Another test's host may have had a notch or a menu button.
  stage.setSafeArea({});
  const page = stage.root.addChild(instantiate(root));
  const places = [
    [750, 1300],
    [750, 1624],
    [975, 1300],
  ].map(([width, height]) => {
    stage.setPolicy(width / height > 750 / 1300 ? 'height' : 'width');
    stage.resize(width, height);
    stage.step(0.02);
    const list = page.findByName('list')!.worldBox();
    const pay = page.findByName('pay')!.worldBox();
    return {
      listTop: height - list.y - list.height,
      gap: list.y - pay.y - pay.height,
      payBottom: pay.y,
      left: list.x - (width - 750) / 2,
    };
  });
  expect(places[0]).toEqual({ listTop: 116, gap: 16, payBottom: 36, left: 32 });
  expect(places[1]).toEqual(places[0]);
  expect(places[2]).toEqual(places[0]);

  await tap(page.findByName('pay')!);
  await tap(page.findByName('btnClosed')!);
  expect(calls).toEqual(['pay', 'close']);
});

test('runs only changed files again, and those that import them', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'layouts-'));
  const write = (name: string, content: string) => writeFileSync(join(folder, name), content);
  const load = async (loader: ModuleLoader, name: string) => (await loader.load(join(folder, name))).default;
  write('size.ts', 'export const size: number = 1;');
  write('user.ts', "import { size } from './size'; export default { size };");
  write('other.ts', 'export default {};');
  const loader = new ModuleLoader();
  const other = await load(loader, 'other.ts');
  expect(await load(loader, 'user.ts')).toEqual({ size: 1 });

  write('size.ts', 'export const size: number = 2;');
  utimesSync(join(folder, 'size.ts'), 1, 1);
  loader.forgetChanged();
  expect(await load(loader, 'user.ts')).toEqual({ size: 2 });
  expect(await load(loader, 'other.ts')).toBe(other);
  rmSync(folder, { recursive: true });
});

test('compiles every layout there is', async () => {
  expect((await compileLayouts()).get('gallery')).toHaveProperty('prefabs/dev/UIGallery');
});
