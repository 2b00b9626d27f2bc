import { beforeEach, expect, test } from 'vitest';
import { Node } from './Node';
import { stage } from './Stage';
import { stopTweens, tween } from './tween';

let node: Node;
beforeEach(() => {
  node = stage.root.addChild(new Node());
});

const frames = (count: number, seconds = 0.1) => {
  for (let i = 0; i < count; i++) stage.step(seconds);
};

test('steps follow each other and lose no time between them', () => {
  const log: string[] = [];
  tween(node)
    .to(0.25, { x: 10 })
    .call(() => log.push('there'))
    .delay(0.1)
    .to(0.25, { x: 0, scale: 2 })
    .start();
  frames(2);
  expect(node.x).toBeCloseTo(8);
  expect(log).toEqual([]);
  frames(2);
  expect(log).toEqual(['there']);
  expect(node.x).toBeCloseTo(8);
  expect(node.scaleX).toBeCloseTo(1.2);
  frames(2);
  expect([node.x, node.scaleX, node.scaleY]).toEqual([0, 2, 2]);
});

test('repeated changes start where they first did, relative ones go on, yoyo comes back', () => {
  tween(node).to(1, { angle: 360 }).repeat().start();
  tween(node).by(0.5, { x: 10 }).repeat(3).start();
  tween(node).to(0.2, { opacity: 0 }).to(0.2, { y: 20 }).yoyo(2).start();
  frames(6);
  expect(node.angle).toBeCloseTo(216);
  expect(node.x).toBeCloseTo(12);
  expect([node.opacity, node.y]).toEqual([0, expect.closeTo(0)]);
  frames(6);
  expect(node.angle).toBeCloseTo(72);
  expect(node.opacity).toBe(255);
  frames(20);
  expect(node.x).toBeCloseTo(30);
});

test('parallel parts end with the longest', () => {
  const other = stage.root.addChild(new Node());
  tween(node)
    .parallel(tween(node).to(0.1, { x: 5 }), tween(other).to(0.3, { x: 5 }))
    .to(0.1, { x: 9 })
    .start();
  frames(2);
  expect(node.x).toBe(5);
  frames(2);
  expect([node.x, other.x]).toEqual([9, 5]);
});

test('it stands still while the node is hidden', () => {
  tween(node).to(1, { x: 10 }, 'sineInOut').start();
  frames(5);
  node.active = false;
  frames(50);
  expect(node.x).toBeCloseTo(5);
  node.active = true;
  frames(5);
  expect(node.x).toBe(10);
});

test('whoever waits goes on in any case', async () => {
  const ended: Record<string, boolean> = {};
  const wait = async (name: string, target: Node) => {
    ended[name] = await tween(target).to(1, { x: 10 }).start();
  };
  const [stopped, destroyed] = [stage.root.addChild(new Node()), stage.root.addChild(new Node())];
  const all = [wait('whole', node), wait('stopped', stopped), wait('destroyed', destroyed)];
  frames(5);
  stopTweens(stopped);
  destroyed.destroy();
  frames(5);
  await Promise.all(all);
  expect(ended).toEqual({ whole: true, stopped: false, destroyed: false });
  expect(stopped.x).toBeCloseTo(5);
});

test('repeating nothing does not hang', () => {
  let calls = 0;
  tween(node)
    .call(() => calls++)
    .repeat()
    .start();
  frames(3);
  expect(calls).toBe(4);
});
