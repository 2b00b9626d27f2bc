import { type Container, Texture, updateRenderGroupTransforms } from 'pixi.js';
import { beforeEach, expect, test, vi } from 'vitest';
import { pass } from '../../tests/player';
import { BatchItems } from './BatchItems';
import { Mask, Node, Sprite, SpriteFrame, stage } from './index';

const frame = new SpriteFrame('white', Texture.WHITE);
/** Pictures of the renderer, by name of their node and child. */
let names: Map<Container, string>;
let map: Node;

beforeEach(() => {
  stage.root.destroyAllChildren();
  names = new Map();
  map = stage.root.addChild(new Node('map'));
});

/** Parts are nested by their order in the object. */
interface Parts {
  [name: string]: Parts;
}

function add(parent: Node, owner: string, name: string, parts: Parts) {
  const node = parent.addChild(new Node(name));
  node.setSize(100, 100);
  node.addComponent(Sprite).frame = frame;
  for (const skin of node.view.children) names.set(skin, `${owner}.${name}`);
  for (const [part, inner] of Object.entries(parts)) add(node, owner, part, inner);
  return node;
}

/** What the renderer is given, first to last. */
function drawn() {
  const views: Container[] = [];
  const pipe = {
    addRenderable: (view: Container) => views.push(view),
    pushBlendMode() {},
    popBlendMode() {},
    push() {},
    pop() {},
  };
  const renderer = { renderPipes: new Proxy({}, { get: () => pipe }) };
  stage.view.enableRenderGroup();
  updateRenderGroupTransforms(stage.view.renderGroup, true);
  stage.root.view.collectRenderables({} as any, renderer as any, null as any);
  return views.flatMap((view) => names.get(view) ?? []);
}

test('like parts are drawn together, a part that only one has where it stands there', async () => {
  const a = add(map, 'a', 'root', { icon: {}, name: {} });
  add(map, 'b', 'other', { icon: { badge: {} }, name: {} });
  const usual = drawn();
  const batch = map.addComponent(BatchItems);
  await pass(20);
  expect(drawn()).toEqual(['a.root', 'b.other', 'a.icon', 'b.icon', 'b.badge', 'a.name', 'b.name']);

  a.find('icon')!.active = false;
  add(map, 'c', 'root', { name: {} }).siblingIndex = 0;
  await pass(20);
  expect(drawn()).toEqual(['c.root', 'a.root', 'b.other', 'b.icon', 'b.badge', 'c.name', 'a.name', 'b.name']);

  a.find('icon')!.active = true;
  map.children[0].destroy();
  batch.enabled = false;
  expect(drawn()).toEqual(usual);
});

test('a mask keeps what it clips, and what lies outside the area is left out', async () => {
  const a = add(map, 'a', 'root', { clip: { icon: {} }, name: {} });
  a.find('clip')!.addComponent(Mask);
  const b = add(map, 'b', 'root', { name: {} });
  map.addComponent(BatchItems).culling = stage.root;
  await pass(20);
  expect(drawn()).toEqual(['a.root', 'b.root', 'a.clip', 'a.icon', 'a.name', 'b.name']);
  b.x = 5000;
  await pass(20);
  expect(drawn()).toEqual(['a.root', 'a.clip', 'a.icon', 'a.name']);
  b.x = 0;
  await pass(20);
  expect(drawn()).toContain('b.name');
});

test('a still map costs nothing, and a child that moves costs only itself', async () => {
  for (let child = 0; child < 50; child++) add(map, String(child), 'root', { name: {} });
  map.addComponent(BatchItems).culling = stage.root;
  await pass(20);
  const looks = [vi.spyOn(Node.prototype, 'boundingBox'), vi.spyOn(Node.prototype, 'getComponent')];
  await pass(200);
  expect(looks.map((look) => look.mock.calls.length)).toEqual([0, 0]);
  map.children[7].x = 5000;
  await pass(20);
  expect(looks.map((look) => look.mock.calls.length)).toEqual([1, 0]);
  expect(drawn()).not.toContain('7.name');
  map.x = -5000;
  await pass(20);
  expect(drawn()).toEqual(['7.root', '7.name']);
});
