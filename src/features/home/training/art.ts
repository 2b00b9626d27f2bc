import {
  art,
  circle,
  clouds,
  compose,
  drawing,
  ellipse,
  emoji,
  hill,
  linear,
  note,
  path,
  place,
  plant,
  rect,
  run,
  sky,
  sound,
  sun,
} from '../../../../tools/art';

const WOOD = linear(['#d0975a', '#8a5629'], true);
const SIZE = { width: 220, height: 170 };

/** A sandy yard inside a palisade, in the morning. */
function ground() {
  const pale = (x: number, i: number) =>
    path(`M${x} 560 V${392 + ((i * 7) % 16)} l15 -26 l15 26 V560 Z`, { fill: WOOD, stroke: '#6d431f', width: 2 });
  return drawing(
    900,
    1650,
    [
      sky([
        ['#5bb5ec', 0],
        ['#b4e2f8', 0.18],
        ['#fdf1cf', 0.28],
        ['#fdf1cf', 1],
      ]),
      sun(720, 240, 230, '#fff3c0'),
      clouds([
        [1, 190, 240, 1, 0.95],
        [2, 560, 170, 0.8, 0.8],
      ]),
      hill({ ridge: [380, 340, 376, 330, 372, 344, 380], colours: ['#b9e383', ['#93d068', 0.1], '#7cc258'] }),
      plant([
        { name: 'evergreen-tree', x: 90, y: 440, size: 130 },
        { name: 'evergreen-tree', x: 812, y: 436, size: 140 },
        { name: 'deciduous-tree', x: 712, y: 420, size: 110 },
      ]),
      ...Array.from({ length: 30 }, (_, i) => pale(i * 30, i)),
      rect(0, 452, 900, 14, 4, { fill: '#7d4d25' }),
      hill({
        ridge: [520, 508, 520, 506, 518, 508, 520],
        colours: ['#f3dca6', ['#e6c684', 0.3], '#cfa660'],
        rim: '#fff0c8',
      }),
      ...Array.from({ length: 44 }, (_, i) =>
        ellipse((i * 211) % 900, 570 + ((i * 367) % 1060), 16 + (i % 5) * 5, 5, { fill: '#b98a48', opacity: 0.28 }),
      ),
      place(emoji('crossed-swords', { size: 70 }), { x: 66, y: 560 }),
      place(emoji('shield', { size: 66 }), { x: 836, y: 560 }),
    ].join(''),
    { scale: 1.2 },
  );
}

/** A horse behind its fence. */
const stable = compose(SIZE.width, SIZE.height, [
  path('M18 84 L110 14 L202 84 Z', { fill: linear(['#e06a4a', '#a83c2c']) }),
  rect(34, 80, 152, 82, 4, { fill: linear(['#c98f50', '#9d6632']) }),
  rect(62, 88, 96, 74, 8, { fill: '#4a2d18' }),
  place(emoji('horse-face', { size: 92 }), { x: 112, y: 112 }),
  rect(14, 134, 192, 9, 4, { fill: WOOD }),
  rect(14, 150, 192, 9, 4, { fill: WOOD }),
  ...[20, 104, 190].map((x) => rect(x, 122, 12, 44, 4, { fill: linear(['#d9a468', '#94602f']) })),
]);

/** A straw man on a post, who has been hit often. */
const dummy = (x: number, size: number) =>
  [
    rect(x - 7, 70, 14, 96, 4, { fill: WOOD }),
    rect(x - size * 0.8, 74, size * 1.6, 13, 6, { fill: WOOD }),
    rect(x - size * 0.42, 62, size * 0.84, 62, 18, {
      fill: linear(['#f0d28a', '#c99a4c']),
      stroke: '#8a5f28',
      width: 3,
    }),
    path(`M${x - size * 0.42} 92 H${x + size * 0.42}`, { stroke: '#a8402f', width: 7 }),
    circle(x, 42, size * 0.4, { fill: linear(['#f7dfa2', '#d2a557']), stroke: '#8a5f28', width: 3 }),
    path(`M${x - 14} 36 l9 9 m0 -9 l-9 9 M${x + 5} 36 l9 9 m0 -9 l-9 9 M${x - 8} 56 h16`, {
      stroke: '#6d431f',
      width: 3.5,
    }),
  ].join('');

const stakes = compose(SIZE.width, SIZE.height, [
  dummy(64, 50),
  dummy(156, 58),
  place(emoji('dagger', { size: 62 }), { x: 196, y: 66, angle: 200 }),
]);

const range = compose(SIZE.width, SIZE.height, [
  path('M70 84 L40 166 M116 84 L146 166', { stroke: '#8a5629', width: 12 }),
  place(emoji('bullseye', { size: 122 }), { x: 92, y: 68 }),
  place(emoji('bow-and-arrow', { size: 88 }), { x: 172, y: 120 }),
]);

/** An oven, and the anvil before it. */
const smithy = compose(SIZE.width, SIZE.height, [
  rect(96, 2, 34, 60, 4, { fill: linear(['#8d8796', '#5f5a69']) }),
  path('M24 164 V84 Q26 44 74 42 H150 Q194 44 196 84 V164 Z', { fill: linear(['#a29cab', '#6a6474']) }),
  path('M58 164 V108 Q62 74 108 74 Q152 74 156 108 V164 Z', { fill: '#2f2230' }),
  place(emoji('fire', { size: 84 }), { x: 106, y: 122 }),
  path('M132 128 H208 Q204 142 186 144 V156 H200 V168 H142 V156 H156 V144 Q136 142 132 128 Z', {
    fill: linear(['#7d8796', '#3d4450']),
    stroke: '#2a2f38',
    width: 2,
  }),
  place(emoji('hammer', { size: 58 }), { x: 176, y: 106 }),
]);

export default art(
  {
    home_training: ground(),
    home_icon_train1: stable,
    home_icon_train2: stakes,
    home_icon_train3: range,
    home_icon_train4: smithy,
  },
  {
    sounds: {
      home_trained: sound(
        note('bell', 'E5', 0.3, { volume: 0.16 }),
        ...run('marimba', 'E5 G5 B5', 0.08, 0.35, { at: 0.06, volume: 0.3 }),
      ),
      home_stage: sound(
        ...run('marimba', 'G4 C5 E5 G5 C6', 0.1, 0.5, { volume: 0.3 }),
        note('bell', 'C6', 1, { at: 0.5, volume: 0.16 }),
      ),
    },
  },
);
