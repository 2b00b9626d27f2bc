import { beforeEach, expect, test, vi } from 'vitest';
import { BoneFollower, bundles, instantiate, Node, Skeleton, stage } from './index';
import { readSkeleton } from './skeletonData';

/** A hand that goes up by 100 in a second, with a "hit" half way. */
const data = readSkeleton(
  {
    skeleton: { spine: '4.3.13' },
    bones: [{ name: 'root' }, { name: 'hand', parent: 'root', x: 10, rotation: 30 }],
    slots: [],
    skins: [{ name: 'default', attachments: {} }],
    events: { hit: {} },
    animations: {
      attack: { bones: { hand: { translate: [{ y: 0 }, { time: 1, y: 100 }] } }, events: [{ time: 0.5, name: 'hit' }] },
      stand: { bones: { hand: { translate: [{ y: 0 }, { time: 1, y: 0 }] } } },
    },
  },
  () => undefined,
);

beforeEach(() => stage.root.destroyAllChildren());

function make() {
  const skeleton = stage.root.addChild(new Node()).addComponent(Skeleton);
  skeleton.setData(data);
  return skeleton;
}

function pass(seconds: number) {
  for (let frame = 0; frame < seconds * 20; frame++) stage.step(0.05);
}

async function isOver(played: Promise<void>) {
  return Promise.race([played.then(() => true), new Promise((resolve) => setImmediate(() => resolve(false)))]);
}

test('an animation tells its events and its end, once or each time around', async () => {
  const skeleton = make();
  const heard: string[] = [];
  skeleton.onEvent = (name) => heard.push(name);
  skeleton.onComplete = (name) => heard.push(`${name} over`);
  const played = skeleton.play('attack');
  pass(0.9);
  expect(await isOver(played)).toBe(false);
  pass(0.2);
  expect(await isOver(played)).toBe(true);
  pass(2);
  expect(heard).toEqual(['hit', 'attack over']);
  skeleton.play('attack', true);
  pass(2.2);
  expect(heard.slice(2)).toEqual(['hit', 'attack over', 'hit', 'attack over']);
});

test('it stands still while its node is hidden', async () => {
  const skeleton = make();
  const played = skeleton.play('attack');
  pass(0.5);
  skeleton.node.active = false;
  pass(3);
  expect(await isOver(played)).toBe(false);
  skeleton.node.active = true;
  pass(0.6);
  expect(await isOver(played)).toBe(true);
});

test.each<[string, (skeleton: Skeleton) => void]>([
  ['another animation takes its place', (skeleton) => skeleton.play('stand')],
  ['it is cleared', (skeleton) => skeleton.clear()],
  ['the data is swapped', (skeleton) => skeleton.setData(data)],
  ['the data is taken away', (skeleton) => skeleton.setData(null)],
  ['the node goes away', (skeleton) => skeleton.node.destroy()],
])('a wait ends when %s', async (_what, end) => {
  const skeleton = make();
  const played = skeleton.play('attack');
  pass(0.3);
  end(skeleton);
  expect(await isOver(played)).toBe(true);
});

test('a wait ends at once without data, without the animation and on a node that is gone', async () => {
  const skeleton = make();
  expect(await isOver(skeleton.play('missing'))).toBe(true);
  skeleton.setData(null);
  expect(await isOver(skeleton.play('attack'))).toBe(true);
  skeleton.node.destroy();
  expect(await isOver(skeleton.play('attack'))).toBe(true);
  const hidden = new Node().addComponent(Skeleton);
  hidden.setData(data);
  const played = hidden.play('attack');
  hidden.node.destroy();
  expect(await isOver(played)).toBe(true);
});

test('a listener may end the node it hears from', () => {
  const skeleton = make();
  skeleton.onEvent = () => skeleton.node.destroy();
  skeleton.play('attack');
  pass(1);
  expect(skeleton.isValid).toBe(false);
});

test('a node follows a bone', () => {
  const skeleton = make();
  const weapon = skeleton.node.addChild(new Node());
  weapon.addComponent(BoneFollower).bone = 'hand';
  skeleton.play('attack');
  pass(0.5);
  expect(weapon.x).toBeCloseTo(10);
  expect(weapon.y).toBeCloseTo(50);
  expect(weapon.angle).toBeCloseTo(30);
  expect([weapon.scaleX, weapon.scaleY].map((scale) => scale.toFixed(3))).toEqual(['1.000', '1.000']);
});

test('a skeleton that several bundles have comes from the one that the layout names', () => {
  vi.spyOn(bundles, 'homeOf').mockImplementation((_type, _name, bundle) => bundle || 'other');
  const load = vi.spyOn(bundles, 'load').mockReturnValue(new Promise(() => {}));
  instantiate({ components: [{ kind: 'Skeleton', props: { skeleton: 'spine/loading', bundle: 'own' } }] });
  expect(load.mock.calls).toEqual([['own']]);
  vi.restoreAllMocks();
});
