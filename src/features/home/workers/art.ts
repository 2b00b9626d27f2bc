import {
  art,
  burst,
  compose,
  drawing,
  ellipse,
  emoji,
  glow,
  linear,
  note,
  path,
  place,
  rect,
  run,
  sound,
  spark,
} from '../../../../tools/art';
import { HOUSES, housePicture } from './houses';

type Thing = [name: string, size: number, x: number, mirror?: boolean];

const WIDTH = 300;
const HEIGHT = 210;

/** What stands in the yard, from the tent of the first night to the castle; the last thing in front. */
const GROWTH: Thing[][] = [
  [['camping', 130, 150]],
  [['hut', 150, 150]],
  [
    ['hut', 160, 130],
    ['sheaf-of-rice', 74, 232],
  ],
  [['house', 170, 150]],
  [
    ['evergreen-tree', 110, 50],
    ['house-with-garden', 184, 158],
  ],
  [
    ['hut', 116, 52],
    ['house-with-garden', 190, 180],
    ['sunflower', 56, 70],
  ],
  [
    ['evergreen-tree', 120, 36],
    ['houses', 196, 160],
  ],
  [
    ['hut', 104, 44],
    ['evergreen-tree', 110, 262],
    ['houses', 200, 156],
    ['fountain', 68, 240],
  ],
  [
    ['deciduous-tree', 120, 40],
    ['deciduous-tree', 116, 262, true],
    ['castle', 190, 150],
  ],
  [
    ['castle', 120, 52],
    ['castle', 120, 248, true],
    ['castle', 208, 150],
    ['fountain', 70, 150],
  ],
];

const house = (things: Thing[]) =>
  compose(
    WIDTH,
    HEIGHT,
    things.map(([name, size, x, mirror]) => place(emoji(name, { size }), { x, y: HEIGHT - size * 0.48, mirror })),
    { scale: 1.5 },
  );

/** A lawn under the morning sky, with the path to the door. */
function yard() {
  const post = (x: number) => rect(x, 158, 9, 36, 3, { fill: linear(['#c98f50', '#8f5b2c']) });
  return drawing(
    690,
    270,
    [
      rect(0, 0, 690, 270, 0, { fill: linear(['#6cc0f0', ['#c9ecfa', 0.6], '#fdf1cf']) }),
      path('M0 150 Q110 96 240 138 T470 120 T690 142 V270 H0 Z', { fill: '#a3d3a4' }),
      path('M0 186 Q200 152 400 176 T690 172 V270 H0 Z', { fill: linear(['#a9de70', '#6fb84a']) }),
      path('M176 206 Q200 232 120 270 L300 270 Q262 236 232 206 Z', {
        fill: linear(['#f4e0a6', '#e3c584']),
        opacity: 0.9,
      }),
      rect(384, 168, 330, 6, 3, { fill: '#b57b40' }),
      rect(384, 180, 330, 6, 3, { fill: '#9d6632' }),
      ...Array.from({ length: 9 }, (_, i) => post(392 + i * 36)),
      ellipse(172, 214, 150, 18, { fill: '#1d4a2a', opacity: 0.2 }),
    ].join(''),
    { scale: 1.5 },
  );
}

export default art(
  {
    home_yard: yard(),
    ...Object.fromEntries(GROWTH.slice(0, HOUSES).map((things, index) => [housePicture(index + 1), house(things)])),
    home_state_0: emoji('smiling-face-with-sunglasses', { size: 64 }),
    home_state_1: emoji('slightly-smiling-face', { size: 64 }),
    home_state_2: emoji('grinning-face-with-sweat', { size: 64 }),
    home_state_3: emoji('sleeping-face', { size: 64 }),
    home_glitter_light: glow(120, '#ffe9a0'),
    home_glitter_spark: spark(40),
  },
  {
    skeletons: { 'effect/home_glitter': burst('home_glitter_light', 'home_glitter_spark', 170) },
    sounds: {
      /** Hammers, and then it stands. */
      home_built: sound(
        ...run('knock', 'C4 C4 E4', 0.13, 0.1, { volume: 0.35 }),
        ...run('marimba', 'C5 E5 G5 C6', 0.09, 0.45, { at: 0.42, volume: 0.3 }),
        note('bell', 'G6', 0.9, { at: 0.8, volume: 0.14 }),
      ),
      home_hired: sound(...run('marimba', 'G4 C5 E5', 0.09, 0.35, { volume: 0.3 })),
    },
  },
);
