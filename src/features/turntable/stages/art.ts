import {
  art,
  blur,
  type Curve,
  card,
  clip,
  drawing,
  ellipse,
  emoji,
  flyingSparks,
  glow,
  group,
  keys,
  linear,
  motion,
  note,
  type Pose,
  path,
  place,
  plant,
  puppet,
  rect,
  sound,
  spark,
} from '../../../../tools/art';

// ---- The stages: a picture of each place, as wide as its row

const VIEW = { width: 686, height: 224 };

/** What stands there: emoji, where it meets the ground, and its size. */
type Thing = readonly [name: string, x: number, y: number, size: number];

interface PlaceLook {
  sky: readonly [string, string];
  /** Of the ridge far away, and of the ground. */
  far: string;
  ground: readonly [string, string];
  things: readonly Thing[];
}

const PLACES: readonly PlaceLook[] = [
  {
    sky: ['#7fd2f2', '#e3f7fb'],
    far: '#3fb6d3',
    ground: ['#fbe6ad', '#e8c37c'],
    things: [
      ['palm-tree', 632, 190, 130],
      ['pirate-flag', 536, 98, 52],
      ['spiral-shell', 500, 208, 40],
      ['umbrella-on-ground', 60, 136, 84],
    ],
  },
  {
    sky: ['#6aa9d8', '#d5edf6'],
    far: '#2f7fae',
    ground: ['#58bcd8', '#2d8cb4'],
    things: [
      ['sailboat', 620, 168, 118],
      ['anchor', 520, 206, 60],
      ['octopus', 70, 140, 72],
    ],
  },
  {
    sky: ['#8fe0c8', '#effbd6'],
    far: '#6cc07a',
    ground: ['#a9dc6b', '#6db04a'],
    things: [
      ['palm-tree', 640, 200, 140],
      ['palm-tree', 560, 170, 104],
      ['coconut', 500, 206, 36],
      ['palm-tree', 52, 140, 104],
    ],
  },
  {
    sky: ['#4a4470', '#8f7fb4'],
    far: '#3a3358',
    ground: ['#7b6aa0', '#4d4170'],
    things: [
      ['gem-stone', 628, 190, 70],
      ['bat', 560, 96, 70],
      ['rock', 540, 206, 64],
      ['rock', 62, 140, 84],
    ],
  },
  {
    sky: ['#9cc9b0', '#e3efc6'],
    far: '#6d9f7c',
    ground: ['#86b06a', '#4e7d58'],
    things: [
      ['mushroom', 628, 196, 96],
      ['herb', 550, 200, 64],
      ['snail', 500, 210, 40],
      ['lotus', 66, 136, 70],
    ],
  },
  {
    sky: ['#f6c48a', '#fdeccb'],
    far: '#c98a5c',
    ground: ['#d99e66', '#a86a40'],
    things: [
      ['mountain', 620, 186, 130],
      ['wood', 520, 206, 66],
      ['eagle', 70, 110, 72],
    ],
  },
  {
    sky: ['#9db7e8', '#eef1ff'],
    far: '#8699c8',
    ground: ['#b3d17e', '#7aa457'],
    things: [
      ['moai', 630, 196, 124],
      ['moai', 548, 172, 80],
      ['moai', 60, 134, 76],
    ],
  },
  {
    sky: ['#8a3b3b', '#f59a5a'],
    far: '#6b2f36',
    ground: ['#8d4a42', '#542b33'],
    things: [
      ['volcano', 618, 194, 140],
      ['fire', 520, 206, 50],
      ['fire', 66, 134, 64],
    ],
  },
  {
    sky: ['#7a6fc0', '#f0cde6'],
    far: '#6b5ba6',
    ground: ['#c9b58c', '#94805c'],
    things: [
      ['classical-building', 618, 190, 130],
      ['amphora', 520, 208, 58],
      ['amphora', 64, 134, 70],
    ],
  },
  {
    sky: ['#f2a93b', '#fff2c2'],
    far: '#d98a2a',
    ground: ['#ffd75e', '#d99a26'],
    things: [
      ['castle', 618, 192, 136],
      ['crown', 520, 206, 62],
      ['coin', 62, 132, 64],
    ],
  },
];

const view = ({ sky, far, ground, things }: PlaceLook) =>
  drawing(
    VIEW.width,
    VIEW.height,
    [
      group(
        [
          rect(0, 0, VIEW.width, VIEW.height, 0, { fill: linear([...sky]) }),
          path('M0 104 C90 60 170 70 250 96 S420 130 500 84 S640 70 686 96 V224 H0 Z', { fill: far, opacity: 0.55 }),
          path('M0 130 C150 108 260 140 390 130 S600 112 686 134 V224 H0 Z', { fill: linear([...ground]) }),
          path('M230 224 C300 196 420 196 470 168 S560 144 600 138', {
            stroke: '#fff6d8',
            width: 12,
            opacity: 0.35,
          }),
          plant(things.map(([name, x, y, size]) => ({ name, x, y, size }))),
        ].join(''),
        { clip: clip(rect(3, 3, VIEW.width - 6, VIEW.height - 6, 26, { fill: '#fff' })) },
      ),
      rect(3, 3, VIEW.width - 6, VIEW.height - 6, 26, { stroke: '#8a5a2c', width: 6 }),
      rect(8, 8, VIEW.width - 16, VIEW.height - 16, 21, { stroke: '#ffe9b8', width: 3, opacity: 0.8 }),
    ].join(''),
    { scale: 1.2 },
  );

/** The way from one place to the next. */
const footsteps = drawing(
  72,
  28,
  [0, 1, 2]
    .map((step) => ellipse(12 + 24 * step, step % 2 ? 8 : 20, 9, 5, { fill: '#8a5a2c', opacity: 0.75 }))
    .join(''),
);

/** Where the teams stand before a fight. */
const FIELD = { width: 718, height: 760 };
const field = drawing(
  FIELD.width,
  FIELD.height,
  group(
    [
      rect(0, 0, FIELD.width, FIELD.height, 0, { fill: linear(['#5cc4ee', ['#c8f0f6', 0.24]]) }),
      path('M0 150 C120 90 240 120 360 146 S600 100 718 140 V760 H0 Z', { fill: '#38b6cf', opacity: 0.8 }),
      path('M0 196 C160 176 300 206 420 192 S640 180 718 200 V760 H0 Z', {
        fill: linear(['#fbeab6', ['#f0d08c', 0.4], '#dcae62']),
      }),
      ...[330, 520, 712].map((y) => ellipse(359, y, 340, 46, { fill: '#b9853c', opacity: 0.16, filter: blur(6) })),
      path('M359 224 V748', { stroke: '#fff6d8', width: 8, opacity: 0.55, more: 'stroke-dasharray="18 22"' }),
      plant([
        { name: 'palm-tree', x: 54, y: 214, size: 130 },
        { name: 'palm-tree', x: 664, y: 216, size: 130, mirror: true },
        { name: 'rock', x: 330, y: 212, size: 40 },
        { name: 'pirate-flag', x: 372, y: 208, size: 54 },
      ]),
    ].join(''),
    { clip: clip(rect(0, 0, FIELD.width, FIELD.height, 26, { fill: '#fff' })) },
  ),
  { scale: 1.2 },
);

// ---- An attack: two blades meet

/** They touch at this part of the motion. */
const TOUCH = 0.3;

/** Comes flying from the left (-1) or from the right (1), and bounces off the other one. */
const strike = (side: -1 | 1): Pose => ({
  x: keys([0, 120 * side], [TOUCH, -6 * side, 'in'], [0.42, 14 * side, 'out'], [0.6, 0]),
  turn: keys([0, -90 * side], [TOUCH, 6 * side, 'in'], [0.6, 0]),
  fade: keys([0, 0], [0.08, 1], [0.85, 1], [1, 0]),
});

const afterTouch = (curve: Curve): Curve => {
  return (time) => curve(Math.max(0, (time - TOUCH) / (1 - TOUCH)));
};

const sparks = flyingSparks('hunt_spark', 100, 12);
const flying = Object.entries(sparks.poses).map(([name, { x, y, fade }]): [string, Pose] => [
  name,
  { x: afterTouch(x!), y: afterTouch(y!), fade: afterTouch(fade!) },
]);
const flash = keys([TOUCH, 0.4], [0.8, 1.8, 'out']);

const clash = puppet({
  parts: {
    glow: { picture: 'hunt_light', opacity: 0 },
    left: { picture: 'hunt_blade' },
    right: { picture: 'hunt_bladeBack' },
    ...sparks.parts,
  },
  motions: {
    come: motion(1.1, {
      left: strike(-1),
      right: strike(1),
      glow: { fade: keys([TOUCH, 0], [0.34, 1], [0.8, 0]), width: flash, height: flash },
      ...Object.fromEntries(flying),
    }),
  },
});

const sword = (mirror: boolean) =>
  drawing(110, 110, place(emoji('dagger', { size: 104 }), { x: 55, y: 55, mirror, angle: 180 }));

export default [
  art({
    ...Object.fromEntries(PLACES.map((look, index) => [`hunt_place${index + 1}`, view(look)])),
    hunt_footsteps: footsteps,
    hunt_starGold: emoji('star', { size: 30 }),
    hunt_starRed: emoji('star', { size: 30, hue: -45 }),
    hunt_log: emoji('scroll', { size: 64 }),
  }),
  art(
    { hunt_blade: sword(false), hunt_bladeBack: sword(true), hunt_light: glow(150, '#fff0a8'), hunt_spark: spark(26) },
    {
      skeletons: { 'spine/hunt_clash': clash },
      sounds: {
        hunt_clash: sound(
          note('air', 'E5', 0.2, { volume: 0.2, bend: 0.6 }),
          note('bell', 'A6', 0.3, { volume: 0.16, at: 0.33 }),
          note('knock', 'C5', 0.2, { volume: 0.3, at: 0.33 }),
        ),
      },
    },
  ),
  art({
    hunt_field: field,
    hunt_frame: card(72, 24, { edge: '#8a5a2c', top: '#fff6dc', bottom: '#f3d9a4', thick: 4 }),
    hunt_victory: emoji('trophy', { size: 84 }),
    hunt_defeat: emoji('face-with-head-bandage', { size: 76 }),
  }),
];
