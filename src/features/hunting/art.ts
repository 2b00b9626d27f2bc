import {
  art,
  blur,
  card,
  circle,
  compose,
  drawing,
  ellipse,
  emoji,
  glow,
  linear,
  note,
  path,
  place,
  radial,
  rect,
  run,
  sound,
} from '../../../tools/art';

/** Wider than any screen shows: two such tiles side by side never end. */
const WIDTH = 1000;
const SOFT = { scale: 1.2 };

/** What crosses the tile's edge comes in again at the other one. */
const endless = (x: number, draw: (x: number) => string) => [x - WIDTH, x, x + WIDTH].map(draw).join('');

interface Tree {
  x: number;
  /** Where it stands. */
  y: number;
  size: number;
  name?: string;
  tint?: string;
}

const tree = ({ x, y, size, name = 'evergreen-tree', tint }: Tree) =>
  endless(x, (at) => place(emoji(name, { size, tint }), { x: at, y: y - size * 0.46 }));

/** The same wave at both edges. */
const ridge = (y: number, height: number) =>
  `M0 ${y} C125 ${y - height} 250 ${y - height} 375 ${y} S625 ${y + height} 750 ${y} S925 ${y - height / 2} 1000 ${y}`;

/** Morning light between trees that the mist hides. */
function distance() {
  const height = 1200;
  const row = (y: number, size: number, tint: string, shift: number) =>
    Array.from({ length: 9 }, (_, i) => {
      const grown = size * (0.8 + 0.4 * Math.abs(Math.sin(i * 2.7 + shift)));
      return tree({ x: 60 + i * 112 + shift, y, size: grown, tint });
    }).join('');
  const beam = (x: number, width: number) =>
    path(`M${x} 0 h${width} L${x - 260 + width * 1.6} 1100 h${-width * 1.9} Z`, {
      fill: linear([
        ['#fffbd2', 0, 0.55],
        ['#fffbd2', 1, 0],
      ]),
      filter: blur(10),
    });
  const light = radial([
    ['#fffbe0', 0, 0.95],
    ['#fff3b4', 0.35, 0.5],
    ['#fff3b4', 1, 0],
  ]);
  return drawing(
    WIDTH,
    height,
    [
      rect(0, 0, WIDTH, height, 0, { fill: linear(['#58b3b0', ['#a9dcb4', 0.45], ['#f3f4c4', 0.8], '#dcecb0']) }),
      circle(640, 640, 420, { fill: light }),
      row(985, 250, '#a8d8ae', 20),
      row(1010, 330, '#7fc296', -30),
      beam(420, 70),
      beam(640, 110),
      beam(860, 60),
    ].join(''),
    SOFT,
  );
}

/** Trees along the way, and the way itself. */
function woods() {
  const height = 620;
  const ground = 420;
  const grass = linear(['#9ad55f', ['#6fb84c', 0.3], '#4a8f3f']);
  const trees: Tree[] = [
    { x: 90, y: 436, size: 340 },
    { x: 300, y: 428, size: 250, name: 'deciduous-tree' },
    { x: 470, y: 432, size: 300 },
    { x: 690, y: 430, size: 370 },
    { x: 880, y: 434, size: 270, name: 'deciduous-tree' },
  ];
  const small: [name: string, x: number, y: number, size: number][] = [
    ['mushroom', 204, 452, 44],
    ['rock', 402, 458, 58],
    ['wood', 590, 462, 66],
    ['brown-mushroom', 786, 454, 40],
    ['herb', 960, 456, 46],
  ];
  const sand = linear(['#f6e1a8', '#dcb877']);
  return drawing(
    WIDTH,
    height,
    [
      ...trees.map(tree),
      path(`${ridge(ground, 12)} V${height} H0 Z`, { fill: grass }),
      path(ridge(ground, 12), { stroke: '#d6f5a0', width: 5, opacity: 0.7 }),
      ...small.map(([name, x, y, size]) =>
        endless(x, (at) => place(emoji(name, { size }), { x: at, y: y - size / 2 })),
      ),
      path(`${ridge(474, 7)} V548 C875 560 750 536 625 548 S250 560 125 546 S40 540 0 548 Z`, { fill: sand }),
      ...Array.from({ length: 16 }, (_, i) =>
        ellipse(30 + i * 61, 492 + ((i * 37) % 42), 9 + (i % 3) * 3, 4, { fill: '#b98f55', opacity: 0.4 }),
      ),
    ].join(''),
    SOFT,
  );
}

/** Bushes right before the eye. */
function thicket() {
  const height = 130;
  const bushes = Array.from({ length: 12 }, (_, i) => {
    const r = 46 + 22 * Math.abs(Math.sin(i * 1.9));
    return endless(40 + i * 84, (x) => circle(x, height + 8, r, { fill: i % 2 ? '#2c6a3a' : '#255a35' }));
  });
  const plants = ['herb', 'leafy-green', 'herb', 'tulip', 'leafy-green', 'herb'].map((name, i) => {
    const size = 74 + 10 * (i % 3);
    return endless(80 + i * 165, (x) => place(emoji(name, { size }), { x, y: height - size * 0.42 }));
  });
  return drawing(WIDTH, height, [...bushes, ...plants].join(''), SOFT);
}

/** Where hunters meet before they set out. */
const camp = compose(610, 230, [
  rect(0, 0, 610, 230, 26, { fill: linear(['#274a6a', ['#5f7f8f', 0.5], '#f0b67a']) }),
  place(glow(420, '#ffd58a'), { x: 330, y: 180 }),
  ...[40, 120, 210, 430, 520, 580].map((x, i) =>
    place(emoji('evergreen-tree', { size: 130 + 24 * (i % 3), tint: '#2f6a5a' }), { x, y: 130 - 8 * (i % 3) }),
  ),
  path('M0 190 Q150 168 305 182 T610 176 V204 Q610 230 584 230 H26 Q0 230 0 204 Z', {
    fill: linear(['#7dae52', '#4d7f3e']),
  }),
  place(emoji('tent', { size: 128 }), { x: 130, y: 138 }),
  place(emoji('fire', { size: 62 }), { x: 320, y: 158 }),
  place(emoji('wood', { size: 44, angle: 90 }), { x: 320, y: 194 }),
  place(emoji('dog', { size: 82 }), { x: 420, y: 160 }),
  place(emoji('bow-and-arrow', { size: 96 }), { x: 516, y: 150 }),
]);

const CARDS = [
  ...['bow-and-arrow', 'honey-pot', 'shield', 'eagle'],
  ...['pot-of-food', 'dog-face', 'hiking-boot', 'owl'],
];

export default [
  art(
    {
      hunting_far: distance(),
      hunting_woods: woods(),
      hunting_near: thicket(),
    },
    {
      sounds: {
        hunting_won: sound(...run('harp', 'G4 C5 E5 G5', 0.08, 0.5, { volume: 0.3 })),
      },
    },
  ),
  art({ hunting_camp: camp, hunting_trophy: emoji('trophy', { size: 170 }) }),
  art(
    {
      ...Object.fromEntries(CARDS.map((name, index) => [`hunting_card_${index + 1}`, emoji(name, { size: 96 })])),
      hunting_card: card(64, 16, { edge: '#6f9a3f', top: '#fbffe6', bottom: '#dcefb0', thick: 5 }),
    },
    {
      sounds: {
        hunting_card: sound(
          note('air', 'E5', 0.1, { volume: 0.3, bend: 1.5 }),
          note('bell', 'E6', 0.2, { volume: 0.12, at: 0.06 }),
        ),
      },
    },
  ),
  art({
    uihunting_icon_1jin: emoji('1st-place-medal', { size: 56 }),
    uihunting_icon_2yin: emoji('2nd-place-medal', { size: 56 }),
    uihunting_icon_3tong: emoji('3rd-place-medal', { size: 56 }),
  }),
];
