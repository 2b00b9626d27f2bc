import {
  art,
  circle,
  clouds,
  drawing,
  ellipse,
  emoji,
  group,
  keys,
  linear,
  motion,
  note,
  path,
  place,
  puppet,
  radial,
  rect,
  run,
  sound,
} from '../../../../tools/art';

const WIDTH = 700;
const HEIGHT = 300;

type Thing = [name: string, x: number, y: number, size: number];

interface Scene {
  /** From above. */
  sky: string[];
  /** The land in the distance, and the ground in front. */
  far: string[];
  near: string[];
  /** Where things stand: those in the distance first. */
  distant?: Thing[];
  things: Thing[];
  /** What no emoji shows, between the two. */
  drawn?: string;
  light?: [x: number, y: number, colour: string];
}

const stand = ([name, x, y, size]: Thing) =>
  ellipse(x, y, size * 0.38, size * 0.07, { fill: '#16281c', opacity: 0.25 }) +
  place(emoji(name, { size }), { x, y: y - size * 0.46 });

function scene({ sky, far, near, distant = [], things, drawn = '', light }: Scene) {
  const glow = light && [
    circle(light[0], light[1], 170, {
      fill: radial([
        [light[2], 0, 0.95],
        [light[2], 0.25, 0.5],
        [light[2], 1, 0],
      ]),
    }),
  ];
  return drawing(
    WIDTH,
    HEIGHT,
    [
      rect(0, 0, WIDTH, HEIGHT, 0, { fill: linear(sky) }),
      ...(glow ?? []),
      clouds([
        [1, 360, 106, 0.5, 0.7],
        [2, 600, 92, 0.45, 0.6],
      ]),
      path(`M0 176 Q120 120 250 160 T500 150 T${WIDTH} 140 V${HEIGHT} H0 Z`, { fill: linear(far) }),
      ...distant.map(stand),
      drawn,
      path(`M0 228 Q170 194 350 222 T${WIDTH} 212 V${HEIGHT} H0 Z`, { fill: linear(near) }),
      ...things.map(stand),
    ].join(''),
    { scale: 1.4 },
  );
}

/** A windmill on its hill. */
const windmill = (x: number, y: number) =>
  [
    path(`M${x - 34} ${y} L${x - 20} ${y - 104} H${x + 20} L${x + 34} ${y} Z`, {
      fill: linear(['#fff4de', '#d9bd93']),
    }),
    path(`M${x - 26} ${y - 102} L${x} ${y - 134} L${x + 26} ${y - 102} Z`, { fill: '#c4503c' }),
    rect(x - 10, y - 34, 20, 34, 8, { fill: '#7d4d25' }),
    ...[20, 110, 200, 290].map((angle) => {
      const [dx, dy] = [Math.cos((angle * Math.PI) / 180), Math.sin((angle * Math.PI) / 180)];
      const at = (along: number, aside: number) =>
        `${x + dx * along - dy * aside} ${y - 104 + dy * along + dx * aside}`;
      return path(`M${at(6, -2)} L${at(84, -2)} L${at(84, 18)} L${at(22, 14)} Z`, {
        fill: '#fffaf0',
        stroke: '#8a5629',
        width: 3,
      });
    }),
    circle(x, y - 104, 8, { fill: '#8a5629' }),
  ].join('');

/** The way into a mountain, held by beams. */
const adit = (x: number, y: number) =>
  [
    path(`M${x - 150} ${y + 30} Q${x - 130} ${y - 130} ${x} ${y - 150} Q${x + 130} ${y - 130} ${x + 150} ${y + 30} Z`, {
      fill: linear(['#a08b82', '#66544f']),
    }),
    path(`M${x - 58} ${y + 20} V${y - 46} Q${x} ${y - 96} ${x + 58} ${y - 46} V${y + 20} Z`, { fill: '#2a1f24' }),
    ...[-62, 50].map((side) => rect(x + side, y - 62, 14, 84, 3, { fill: linear(['#c98f50', '#8a5629']) })),
    rect(x - 74, y - 76, 148, 17, 4, { fill: linear(['#d9a468', '#94602f']) }),
    place(emoji('diya-lamp', { size: 40 }), { x, y: y - 30 }),
  ].join('');

const sea = [
  path(`M0 158 H${WIDTH} V${HEIGHT} H0 Z`, { fill: linear(['#4fc4dc', '#2a8fc0']) }),
  ...Array.from({ length: 15 }, (_, i) =>
    path(`M${(i * 97) % WIDTH} ${170 + ((i * 23) % 44)} q14 -7 28 0 t28 0`, {
      stroke: '#d5f6ff',
      width: 3,
      opacity: 0.6,
    }),
  ),
].join('');

/** What is left of a temple, and mist before it. */
const ruins = [
  ...[150, 216, 282, 452, 518].map((x, i) => {
    const height = [120, 84, 128, 104, 60][i];
    return (
      rect(x - 13, 222 - height, 26, height, 3, { fill: linear(['#e9e3d4', '#a9a08f'], true) }) +
      rect(x - 19, 216 - height, 38, 12, 3, { fill: '#f4efe2' })
    );
  }),
  rect(128, 84, 176, 15, 3, { fill: '#d9d1bf' }),
  ellipse(220, 206, 250, 22, { fill: '#f4f4ff', opacity: 0.45 }),
  ellipse(520, 186, 230, 18, { fill: '#f4f4ff', opacity: 0.4 }),
].join('');

const peak = (x: number, y: number, size: number) =>
  path(`M${x - size} ${y} L${x} ${y - size * 1.1} L${x + size} ${y} Z`, { fill: linear(['#8fa6cc', '#5d76a6']) }) +
  path(
    `M${x - size * 0.42} ${y - size * 0.64} L${x} ${y - size * 1.1} L${x + size * 0.42} ${y - size * 0.64} l${-size * 0.16} ${size * 0.12} l${-size * 0.14} ${-size * 0.1} l${-size * 0.14} ${size * 0.16} l${-size * 0.14} ${-size * 0.14} Z`,
    { fill: '#ffffff' },
  );

export default art(
  {
    helper_area_1: scene({
      sky: ['#58b4ee', '#bfe7fa', '#fdf3cf'],
      far: ['#b9e383', '#86c65c'],
      near: ['#9ad55f', '#5fa944'],
      light: [600, 60, '#fff6c8'],
      drawn: group(windmill(0, 0), { transform: 'translate(500 214) scale(0.8)' }),
      things: [
        ['sunflower', 60, 262, 74],
        ['ewe', 200, 268, 80],
        ['sheaf-of-rice', 350, 276, 60],
        ['sunflower', 640, 270, 84],
      ],
    }),
    helper_area_2: scene({
      sky: ['#2f8f8a', '#8fd6b0', '#e9f5c4'],
      far: ['#5fa57a', '#3d7f63'],
      near: ['#5f9e52', '#35683f'],
      distant: [
        ['evergreen-tree', 70, 210, 150],
        ['deciduous-tree', 210, 204, 130],
        ['evergreen-tree', 540, 206, 160],
        ['evergreen-tree', 650, 208, 130],
      ],
      things: [
        ['mushroom', 150, 270, 96],
        ['brown-mushroom', 300, 278, 62],
        ['mushroom', 440, 264, 130],
        ['hedgehog', 590, 276, 66],
      ],
    }),
    helper_area_3: scene({
      sky: ['#7a6a92', '#c99a9a', '#f3cfa0'],
      far: ['#a58878', '#7d6258'],
      near: ['#b58f68', '#7a5a42'],
      drawn: adit(400, 210),
      things: [
        ['rock', 90, 270, 90],
        ['pick', 210, 268, 76],
        ['gem-stone', 590, 274, 58],
        ['rock', 660, 264, 74],
      ],
    }),
    helper_area_4: scene({
      sky: ['#4fb0ee', '#b4e8fa', '#fff3d0'],
      far: ['#8fd0b0', '#5fa98a'],
      near: ['#fbe6b0', '#e0b870'],
      light: [150, 70, '#fff6c8'],
      drawn: sea,
      things: [
        ['palm-tree', 90, 262, 190],
        ['spiral-shell', 280, 274, 66],
        ['crab', 430, 272, 68],
        ['palm-tree', 620, 268, 170],
      ],
    }),
    helper_area_5: scene({
      sky: ['#55608f', '#98a0c4', '#d9d6e6'],
      far: ['#8a98ac', '#66788c'],
      near: ['#7f9a84', '#4c6658'],
      drawn: ruins,
      things: [
        ['moai', 620, 268, 130],
        ['herb', 80, 274, 60],
        ['amphora', 350, 274, 76],
      ],
    }),
    helper_area_6: scene({
      sky: ['#3f63b8', '#8fb4ee', '#e6f2ff'],
      far: ['#c4d6f0', '#93aed6'],
      near: ['#ffffff', '#c9dcf2'],
      drawn: peak(200, 216, 130) + peak(430, 218, 170) + peak(610, 216, 110),
      things: [
        ['evergreen-tree', 70, 270, 110],
        ['snowman', 330, 274, 84],
        ['tent', 520, 272, 96],
        ['evergreen-tree', 650, 268, 120],
      ],
    }),
    area_compass: emoji('compass', { size: 84 }),
    area_bubble_spark: emoji('sparkles', { size: 72 }),
  },
  {
    skeletons: {
      // Something was found.
      'spine/area_find': puppet({
        parts: { spark: { picture: 'area_bubble_spark' } },
        motions: {
          stand: motion(1.6, {
            spark: {
              width: keys([0, 1], [0.5, 1.16], [1, 1]),
              height: keys([0, 1], [0.5, 1.16], [1, 1]),
              turn: keys([0, -6], [0.5, 8], [1, -6]),
            },
          }),
        },
      }),
      'spine/area_compass': puppet({
        parts: { compass: { picture: 'area_compass' } },
        motions: {
          stand: motion(3.2, { compass: { turn: keys([0, -14], [0.2, 16], [0.45, -9], [0.7, 12], [1, -14]) } }),
        },
      }),
    },
    sounds: {
      area_go: sound(
        note('flute', 'G4', 0.16, { volume: 0.2 }),
        ...run('flute', 'C5 E5', 0.13, 0.34, { at: 0.14, volume: 0.2 }),
      ),
      area_found: sound(
        ...run('marimba', 'E5 G5 C6 E6', 0.08, 0.4, { volume: 0.3 }),
        note('bell', 'C6', 0.9, { at: 0.34, volume: 0.14 }),
      ),
    },
  },
);
