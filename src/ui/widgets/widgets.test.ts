import { beforeEach, expect, test, vi } from 'vitest';
import { drag, pass, tap, textOf, type } from '../../../tests/player';
import { openScreen } from '../../../tests/screen';
import { type Component, Label, Node, Sprite, stage } from '../../engine';
import { nodeHost } from '../../engine/nodeHost';
import type { GameApplication } from '../../game/GameApplication';
import { ContentSwitch } from './ContentSwitch';
import { NodeSwitch } from './NodeSwitch';
import { SpriteSwitch } from './SpriteSwitch';
import { StateNodes } from './StateNodes';
import { ToggleEx } from './ToggleEx';
import { TweenLabWait } from './TweenLabWait';
import { UIAnimImg } from './UIAnimImg';
import { UIAnimImgAuto } from './UIAnimImgAuto';
import { stepsBetween, UIAnimLab } from './UIAnimLab';
import { UIAnimLond } from './UIAnimLond';
import { UIAnimRotateImg } from './UIAnimRotateImg';
import { UIEditBox, type UIEditBoxData } from './UIEditBox';
import { UIProgressBar } from './UIProgressBar';
import { UISpriteAnim } from './UISpriteAnim';
import { UITabEx } from './UITabEx';

let parent: Node;
beforeEach(() => {
  stage.root.destroyAllChildren();
  parent = stage.root.addChild(new Node('parent'));
  parent.setSize(750, 1300);
});

/** A widget on a node of its own, set as a layout would. */
function add<T extends Component>(type: new () => T, values: Partial<T> = {}, beside: (new () => Component)[] = []) {
  const node = new Node(type.name);
  node.setSize(100, 100);
  for (const one of beside) node.addComponent(one);
  const widget = node.addComponent(type);
  Object.assign(widget, values);
  parent.addChild(node);
  return widget;
}

const child = (name: string, of = parent) => of.addChild(new Node(name));
const shown = (nodes: readonly Node[]) => nodes.filter((node) => node.active).map((node) => node.name);

// ---- Switches

test('one child is shown by place or by name; red dots are left alone', () => {
  const content = add(ContentSwitch);
  const { node } = content;
  for (const name of ['buy', 'RedPoint', 'get', 'get']) child(name, node);
  node.children[1].active = false;
  const see = (run: () => unknown) => [run(), shown(node.children)];
  expect(see(() => content.setIdx(2))).toEqual([node.children[2], ['get']]);
  expect(see(() => content.setIdx(1))).toEqual([null, []]);
  expect(see(() => content.setName('get'))).toEqual([node.children[3], ['get', 'get']]);
  node.children[1].active = true;
  expect(see(() => content.setName(''))).toEqual([null, ['RedPoint']]);
});

test('a state shows all its nodes; a node of two states follows the later one', () => {
  const content = add(ContentSwitch);
  const [a, b, both] = ['a', 'b', 'both'].map((name) => child(name));
  Object.assign(content.node.addComponent(StateNodes), { stateName: 'on', stateNodes: [a, both] });
  Object.assign(content.node.addComponent(StateNodes), { stateName: 'off', stateNodes: [b, both] });
  content.setState('on');
  expect(shown([a, b, both])).toEqual(['a']);
  content.setState('off');
  expect(shown([a, b, both])).toEqual(['b', 'both']);
});

test('a switch hides itself when no node has the name', () => {
  const [buy, get] = ['buy', 'get'].map((name) => child(name));
  const posts = add(NodeSwitch, { map: [buy, get].map((obj) => ({ name: obj.name, obj })) });
  posts.showNode_NoneToHideThisNode('7');
  expect(shown([buy, get, posts.node])).toEqual([]);
  posts.showNode_NoneToHideThisNode('get');
  expect(shown([buy, get, posts.node])).toEqual(['get', posts.node.name]);
});

test('a picture is chosen from a list; a place outside it changes nothing, an unknown name clears it', () => {
  const pictures = add(SpriteSwitch, { spriteFrames: ['red', 'blue'] }, [Sprite]);
  const image = () => pictures.sprite!.image;
  expect([pictures.setIdx(1), image()]).toEqual(['blue', 'blue']);
  expect([pictures.setIdx(2), pictures.setIdx(-1), image()]).toEqual([null, null, 'blue']);
  expect([pictures.setName('red'), image()]).toEqual(['red', 'red']);
  expect([pictures.setName('?'), image()]).toEqual([null, '']);
});

test.each([UITabEx, ToggleEx])('choosing a tab releases its neighbours; a chosen one does nothing: %o', async (Tab) => {
  const tabs = [0, 1, 2].map(() => add(Tab));
  const chosen = () => tabs.flatMap((tab, index) => (tab.mState ? [index] : []));
  const calls: number[] = [];
  tabs.forEach((tab, index) => {
    tab.node.x = 200 * (index - 1);
    tab.addButtonEvent(() => calls.push(index), null);
  });
  await tap(tabs[1].node);
  await tap(tabs[1].node);
  tabs[0].OnclickWithoutMusic();
  expect([chosen(), calls]).toEqual([[0], [1, 0]]);
  tabs[2].setTabState(true);
  expect(chosen()).toEqual([0, 2]);
  tabs[2].setTabState(true);
  tabs[0].setTabState(false);
  expect([chosen(), calls]).toEqual([[2], [1, 0, 2, 2]]);
});

// ---- Animations

/** What a sprite shows each time that it changes, with the time of it. */
function recordPictures(sprite: Sprite, start: number) {
  const seen: string[] = [];
  let last = '';
  stage.on('frame', () => {
    if (sprite.image !== last) seen.push(`${Math.round((nodeHost.now() - start) / 10) * 10} ${sprite.image}`);
    last = sprite.image;
  });
  return seen;
}

test('pictures play once, and again after a lucky draw', async () => {
  const luck = vi.spyOn(Math, 'random').mockReturnValue(0.9);
  const images = add(UIAnimImg, { changeImgArr: ['a', 'b', 'c'] }, [Sprite]);
  const seen = recordPictures(images.img, nodeHost.now());
  await pass(6000, 50);
  luck.mockReturnValue(0.2);
  images.node.active = false;
  images.node.active = true;
  await pass(6000, 50);
  expect(seen.map((one) => one.split(' ')[1]).join('')).toBe('abcabcabc');
  luck.mockRestore();
});

test('a face goes through its pictures while it can be seen', async () => {
  const AttachImage = vi.fn();
  const face = add(UIAnimImgAuto, {}, [Sprite]);
  face.startAnimation({ atlasManager: { AttachImage } } as unknown as GameApplication, 'smile', 3);
  await pass(320);
  face.node.active = false;
  await pass(1000);
  expect(AttachImage.mock.calls.map(([, name]) => name)).toEqual(['smile_01', 'smile_02', 'smile_03', 'smile_01']);
});

test('pictures by the clock: the last one stays for its own time', async () => {
  const images = add(UISpriteAnim, { changeImgArr: ['a', 'b', 'c'], interval: 400 }, [Sprite]);
  const at = async (ms: number) => {
    await pass(ms);
    return images.img.image;
  };
  expect([await at(50), await at(100), await at(100), await at(300), await at(100)]).toEqual(['a', 'b', 'c', 'c', 'a']);
  images.stopAnim();
  expect(await at(500)).toBe('a');
  images.playAnim();
  expect(images.img.image).toBe('b');
});

test.each([
  [0, 5, [1, 2, 3, 4, 5]],
  [0, 100, [10, 11, 12, 14, 16, 20, 25, 33, 50, 100]],
  [100, 50, [50]],
])('a number rolls from %i to %i', (from, to, steps) => {
  expect(stepsBetween(from, to)).toEqual(steps);
});

test('a number shows its first step at once, and the last one is the new number', async () => {
  const number = add(UIAnimLab, {}, [Label]);
  number.setData(7, false);
  expect(textOf(number.node)).toBe('7');
  number.setData(107);
  expect(textOf(number.node)).toBe('17');
  await pass(100);
  expect(Number(textOf(number.node))).toBeLessThan(107);
  await pass(200);
  expect(textOf(number.node)).toBe('107');
});

test('dots run after a second; the loading text rests for good once it was hidden', async () => {
  const wait = add(TweenLabWait, { loadPlay: true, desc: '匹配中' }, [Label]);
  const label = new Node('lab').addComponent(Label);
  const loading = add(UIAnimLond, { lab: label });
  await pass(900);
  expect([wait.labTarget.string, label.string]).toEqual(['', '游戏加载中..']);
  const texts = new Set<string>();
  for (let step = 0; step < 8; step++) {
    await pass(200);
    texts.add(wait.labTarget.string);
  }
  expect([...texts]).toEqual(['匹配中   ', '匹配中.  ', '匹配中.. ', '匹配中...']);
  loading.node.active = false;
  loading.node.active = true;
  const { string } = label;
  await pass(2000);
  expect(label.string).toBe(string);
});

test('a gear turns while it is told to', async () => {
  const gear = add(UIAnimRotateImg, { plusMinus: -2 });
  await pass(1000);
  gear.playAni();
  await pass(1000);
  gear.stopAni();
  await pass(1000);
  expect(gear.node.angle).toBeCloseTo(-10, 0);
});

// ---- Numbers

async function openNumbers() {
  const game = await openScreen();
  const node = (await game.guiManager.addPrefab(stage.root.children[0], 'prefabs/dev/UIWidgetGallery', 'gallery'))!;
  const tips: string[] = [];
  vi.spyOn(game.guiManager, 'showTips').mockImplementation(async (text) => void tips.push(text));
  return { game, tips, box: node.getComponentInChildren(UIEditBox)!, bar: node.getComponentInChildren(UIProgressBar)! };
}

test('a number box stays in its bounds and says why', async () => {
  const { game, tips, box } = await openNumbers();
  const set = (data: Partial<UIEditBoxData>) => box.setData(game, { min: 1, max: 5, cur: 1, ...data });
  set({ cur: 9 });
  set({ cur: 4, getMaxTips: (value) => (value > 5 ? '!' : '') });
  const { btnAdd, btnSub, btnMax } = box;
  for (const button of [btnAdd, btnAdd, btnMax]) await tap(button.node);
  expect([box.curValue, textOf(box.input.node), tips]).toEqual([5, '5', ['已经达到最大值', '已经达到最大值']]);
  await tap(btnSub.node);
  expect(box.curValue).toBe(4);
  set({});
  await tap(btnSub.node);
  expect([box.curValue, tips.at(-1)]).toEqual([1, '已经达到最小值']);
  for (const [written, value] of [
    ['99', 5],
    ['2.5', 2],
    ['0', 1],
    ['-3', 1],
    ['4', 4],
    ['', 1],
  ] as const) {
    await type(box.input.node, written);
    expect([written, box.curValue, box.input.string]).toEqual([written, value, String(value)]);
  }
});

test('a bar reaches every number, by its buttons and by dragging', async () => {
  const { game, tips, bar } = await openNumbers();
  bar.setData(game, { min: 0, max: 49, checkMaxTips: (value) => `${value}!` });
  for (let value = 1; value <= 49; value++) {
    bar.btnAdd.node.emit('click');
    expect(bar.curValue).toBe(value);
  }
  await tap(bar.btnAdd.node);
  expect(tips).toEqual(['49!']);
  const right = bar.pointNode.x;
  for (let value = 48; value >= 0; value--) {
    bar.btnMinus.node.emit('click');
    expect(bar.curValue).toBe(value);
  }
  await pass(0);
  expect([bar.pointNode.x, right]).toEqual([
    bar.pointNode.width / 2,
    bar.pointNode.parent!.width - bar.pointNode.width / 2,
  ]);
  await drag(bar.touchNode, bar.touchNode.width, 0);
  expect(bar.curValue).toBe(49);
  bar.setData(game, { min: 1, max: 10, checkMaxTips: () => '' });
  await tap(bar.touchNode);
  expect(bar.curValue).toBe(5);
});
