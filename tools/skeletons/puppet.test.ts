import { AnimationState, AnimationStateData, Physics, Skeleton, SkeletonJson } from '@esotericsoftware/spine-core';
import { expect, test } from 'vitest';
import { fall, keys, motion, puppet, wave } from '../art';
import { toSkeleton } from './puppet';

test('the runtime poses a puppet as its motions say, and tells its events', () => {
  const toad = puppet({
    // The hand is drawn first but hangs on the arm.
    parts: { hand: { parent: 'arm', at: [0, -10] }, arm: { at: [5, 20], angle: 90 }, body: { picture: 'toad' } },
    motions: {
      stand: motion(1, { arm: { turn: wave(20) } }),
      croak: motion(
        2,
        {
          arm: [fall(-90, 0, 0.5), { x: keys([0, 0], [1, 8, 'linear']) }],
          body: { fade: keys([0, 1], [1, 0, 'linear']) },
        },
        [
          ['done', 0.75],
          ['noise', 0.25],
        ],
      ),
    },
  });
  const document = JSON.parse(JSON.stringify(toSkeleton(toad, () => ({ width: 30, height: 20 }))));
  const data = new SkeletonJson({ newRegionAttachment: () => null } as any).readSkeletonData(document);
  expect(data.animations.map(({ name, duration }) => [name, duration])).toEqual([
    ['stand', 1],
    ['croak', 2],
  ]);

  const skeleton = new Skeleton(data);
  const state = new AnimationState(new AnimationStateData(data));
  const heard: string[] = [];
  state.addListener({ event: (_entry, event) => heard.push(event.data.name) });
  state.setAnimation(0, 'croak', false);
  for (const seconds of [0, 0.6, 0.4]) {
    state.update(seconds);
    state.apply(skeleton);
  }
  skeleton.updateWorldTransform(Physics.update);

  expect(heard).toEqual(['noise']);
  const { worldX, worldY } = skeleton.findBone('hand')!.appliedPose;
  // The runtime counts downwards, as the renderer does.
  expect([worldX, worldY].map(Math.round)).toEqual([9, -10]);
  expect(skeleton.findSlot('body')!.appliedPose.color.a).toBeCloseTo(0.5);
});
