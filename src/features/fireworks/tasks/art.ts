import {
  art,
  banner,
  drawing,
  keys,
  linear,
  motion,
  type Part,
  type Pose,
  path,
  puppet,
  rect,
  wave,
} from '../../../../tools/art';

const WIDTH = 236;
const HEIGHT = 20;
const TWIST = 12;

const rope = drawing(
  WIDTH,
  HEIGHT,
  rect(1, 3, WIDTH - 2, HEIGHT - 6, 7, {
    fill: linear(['#ffe9b8', '#d9a35c', '#a86c34']),
    stroke: '#6b3d1c',
    width: 2,
  }) +
    path(Array.from({ length: WIDTH / TWIST - 1 }, (_, index) => `M${TWIST * (index + 0.6)} 16 l9 -12`).join(''), {
      stroke: '#7d4a22',
      width: 2.2,
      opacity: 0.65,
    }),
);

/** What the fire has left of it. */
const ash = drawing(
  WIDTH,
  HEIGHT,
  path(`M5 11${Array.from({ length: 14 }, (_, index) => ` q8 ${index % 2 ? 5 : -5} 16 0`).join('')}`, {
    stroke: '#8d7a68',
    width: 5,
    opacity: 0.6,
  }),
);

// ---- The fire on a fuse

const parts: Record<string, Part> = {
  light: { picture: 'ui_glow', scale: 0.75, tint: '#ff9a2e' },
  heart: { picture: 'ui_spark', scale: 1.1, tint: '#fff3b8' },
};
const poses: Record<string, Pose> = {
  light: { width: (time) => 1 + wave(0.12, 0, 3)(time), height: (time) => 1 + wave(0.12, 0.2, 4)(time) },
  heart: { turn: wave(24, 0, 2), width: (time) => 1 + wave(0.2, 0.1, 5)(time) },
};
for (let index = 0; index < 7; index++) {
  const angle = 0.4 + ((index * 2.4) % (2 * Math.PI));
  const begin = index / 9;
  const far = keys([begin, 4], [begin + 0.3, 32, 'out']);
  parts[`spark${index}`] = { picture: 'ui_spark', scale: 0.36, tint: '#ffd257', opacity: 0 };
  poses[`spark${index}`] = {
    x: (time) => Math.cos(angle) * far(time),
    y: (time) => Math.sin(angle) * far(time),
    fade: keys([begin, 0], [begin + 0.03, 1], [begin + 0.3, 0]),
  };
}

export default art(
  {
    fireworks_rope: rope,
    fireworks_ash: ash,
    fireworks_charms: banner({
      sky: ['#161a4a', '#5a3a83', '#e08a6a'],
      far: ['#4a3f86', '#372f6c'],
      near: ['#f3f5ff', '#b9c3ee'],
      things: [
        ['red-paper-lantern', 172, 46, 56],
        ['red-paper-lantern', 514, 46, 56],
        ['pine-decoration', 70, 118, 112],
        ['firecracker', 226, 112, 92],
        ['red-envelope', 343, 92, 108],
        ['firecracker', 460, 112, 92],
        ['pine-decoration', 616, 118, 112],
      ],
    }),
  },
  { skeletons: { 'effect/fireworks_fuse': puppet({ parts, motions: { play: motion(1.2, poses) } }) } },
);
