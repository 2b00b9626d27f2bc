import {
  art,
  blur,
  circle,
  clip,
  confetti,
  drawing,
  ellipse,
  emoji,
  filter,
  glow,
  group,
  linear,
  note,
  path,
  place,
  radial,
  rect,
  run,
  scatter,
  smoke,
  sound,
  spark,
} from '../../../tools/art';

// ---- The village at night

const WIDTH = 900;

const stars = Array.from({ length: 130 }, (_, index) => {
  const y = scatter(index + 200) ** 1.4 * 900;
  const size = 0.8 + 1.9 * scatter(index + 400) ** 3;
  return circle(scatter(index) * WIDTH, y, size, {
    fill: index % 7 ? '#dfe6ff' : '#ffe7b8',
    opacity: 0.35 + 0.6 * scatter(index + 600),
  });
}).join('');

const moon = [
  circle(566, 490, 150, {
    fill: radial([
      ['#dfe4ff', 0, 0.5],
      ['#a9b4f5', 0.35, 0.2],
      ['#a9b4f5', 1, 0],
    ]),
  }),
  path('M566 448 a44 44 0 1 0 40 62 a36 36 0 1 1 -40 -62 Z', { fill: linear(['#fffdf0', '#ffe9b0']) }),
].join('');

const ridge = (d: string, top: string, bottom: string) => path(d, { fill: linear([top, bottom]) });

const night = drawing(
  WIDTH,
  1650,
  [
    rect(0, 0, WIDTH, 1650, 0, {
      fill: linear([
        ['#0b1033', 0],
        ['#171c55', 0.25],
        ['#3a2d7c', 0.43],
        ['#7a4a93', 0.53],
        ['#c77a8d', 0.6],
        ['#2a2a5e', 0.7],
      ]),
    }),
    stars,
    moon,
    ridge(
      'M0 850 C120 740 190 790 290 720 C380 660 440 760 540 740 C650 700 720 650 900 790 V1300 H0 Z',
      '#4d3d86',
      '#8a5a94',
    ),
    ridge('M0 900 C150 820 260 880 400 830 C560 780 700 880 900 820 V1300 H0 Z', '#352f70', '#5a4584'),
  ].join(''),
  { scale: 1 },
);

interface House {
  x: number;
  /** Where it stands. */
  y: number;
  width: number;
  floors?: number;
}

/** The lower part of the sky's picture, from here on. The nearest houses come last. */
const HOUSES: House[] = [
  { x: 262, y: 242, width: 120, floors: 4 },
  { x: 470, y: 232, width: 150 },
  { x: 600, y: 222, width: 130, floors: 2 },
  { x: 60, y: 250, width: 170 },
  { x: 850, y: 246, width: 180 },
  { x: 160, y: 322, width: 230 },
  { x: 730, y: 326, width: 250, floors: 2 },
  { x: 440, y: 344, width: 270 },
];
const FLOOR = 0.36;
const ROOF = 0.34;

/** A roof whose corners point up. `y` is where its eaves are. */
function roofShape(x: number, y: number, width: number) {
  const high = ROOF * width;
  const side = (part: number) => [x - part * width, x + part * width];
  const [tipL, tipR] = side(0.66);
  const [inL, inR] = side(0.42);
  const [topL, topR] = side(0.27);
  return [
    `M${tipL} ${y - high * 0.2} Q${inL} ${y + high * 0.16} ${x} ${y + high * 0.14} Q${inR} ${y + high * 0.16} ${tipR} ${y - high * 0.2}`,
    `Q${inR} ${y - high * 0.28} ${topR} ${y - high} H${topL} Q${inL} ${y - high * 0.28} ${tipL} ${y - high * 0.2} Z`,
  ].join(' ');
}

/** The roofs of a house from below, each a little smaller. */
function roofsOf({ floors = 1, width, x, y }: House) {
  return Array.from({ length: floors }, (_, floor) => {
    const size = width * (1 - 0.13 * floor);
    const eaves = y - FLOOR * width - floor * (floors > 2 ? 0.46 : 0.54) * width;
    return { x, y: eaves, width: size };
  });
}

function lantern(x: number, y: number, size: number) {
  const light = radial([
    ['#ffb35c', 0, 0.75],
    ['#ff7a3d', 0.4, 0.25],
    ['#ff7a3d', 1, 0],
  ]);
  return circle(x, y, size * 1.3, { fill: light }) + place(emoji('red-paper-lantern', { size }), { x, y });
}

function drawHouse(house: House) {
  const { width, x, y } = house;
  const wall = linear(['#7a4a55', '#43305c']);
  const window = linear(['#fff0b0', '#ffb04d']);
  const roofs = roofsOf(house);
  const floors = roofs.map(({ width: size, y: eaves }, floor) => {
    const bottom = floor ? roofs[floor - 1].y - ROOF * roofs[floor - 1].width * 0.7 : y;
    const inner = size * 0.86;
    const high = bottom - eaves;
    const panes = [-0.28, 0, 0.28].map((part) => {
      const isDoor = floor === 0 && part === 0;
      const [wide, tall] = isDoor ? [0.2 * inner, high * 0.8] : [0.17 * inner, high * 0.42];
      const top = isDoor ? bottom - tall : eaves + high * 0.3;
      const left = x + part * inner - wide / 2;
      const bars = `M${left + wide / 2} ${top} v${tall} M${left} ${top + tall / 2} h${wide}`;
      return [
        rect(left - 6, top - 6, wide + 12, tall + 12, 8, { fill: '#ffb04d', opacity: 0.3, filter: blur(5) }),
        rect(left, top, wide, tall, 3, { fill: isDoor ? linear(['#d9483b', '#7a2233']) : window }),
        path(bars, { stroke: '#7a3f2a', width: 2, opacity: 0.75 }),
      ].join('');
    });
    return rect(x - inner / 2, eaves - 4, inner, high + 4, 2, { fill: wall }) + panes.join('');
  });
  const covers = roofs.map((roof) => {
    const high = ROOF * roof.width;
    const ribs = [-0.36, -0.24, -0.12, 0, 0.12, 0.24, 0.36].map(
      (part) =>
        `M${x + part * 0.62 * roof.width} ${roof.y - high * 0.9} Q${x + part * 0.9 * roof.width} ${roof.y - high * 0.4} ${x + part * 1.25 * roof.width} ${roof.y + high * 0.06}`,
    );
    return [
      path(roofShape(roof.x, roof.y, roof.width), {
        fill: linear(['#4a4f9a', '#23255a']),
        stroke: '#191a45',
        width: 3,
      }),
      path(ribs.join(' '), { stroke: '#6f78c9', width: 2, opacity: 0.4 }),
      // Snow on the ridge.
      path(
        `M${x - 0.29 * roof.width} ${roof.y - high} q${0.29 * roof.width} ${-0.16 * high} ${0.58 * roof.width} 0 q4 ${0.2 * high} ${-0.1 * roof.width} ${0.14 * high} q${-0.08 * roof.width} ${0.14 * high} ${-0.17 * roof.width} 0 q${-0.1 * roof.width} ${0.18 * high} ${-0.2 * roof.width} 0 q${-0.1 * roof.width} 6 ${-0.11 * roof.width} ${-0.14 * high} Z`,
        { fill: linear(['#eef2ff', '#a9b6f0']) },
      ),
    ].join('');
  });
  const [ground] = roofs;
  const lanterns = [-0.5, 0.5].map((part) => lantern(x + part * width, ground.y + width * 0.12, width * 0.17));
  return [...floors.reverse(), ...covers.reverse(), ...lanterns].join('');
}

/** By night everything turns blue. */
const dim = filter(
  '<feColorMatrix type="matrix" values="0.5 0 0 0 0.02  0 0.52 0 0 0.03  0 0 0.72 0 0.1  0 0 0 1 0"/>',
);
const standing = (name: string, x: number, y: number, size: number) =>
  ellipse(x, y, size * 0.4, size * 0.08, { fill: '#11143c', opacity: 0.4 }) +
  group(place(emoji(name, { size }), { x, y: y - size * 0.46 }), { filter: dim });

const street = linear([
  ['#7f86cf', 0],
  ['#4c529f', 0.25],
  ['#272b66', 1],
]);

const village = drawing(
  WIDTH,
  900,
  [
    path('M0 240 Q220 205 450 226 T900 236 V900 H0 Z', { fill: linear(['#6a6bb4', '#3b3f86']) }),
    HOUSES.slice(0, 5).map(drawHouse).join(''),
    path('M0 300 Q240 274 470 296 T900 296 V900 H0 Z', { fill: street }),
    standing('evergreen-tree', 20, 330, 120),
    standing('evergreen-tree', 312, 322, 96),
    standing('evergreen-tree', 585, 326, 104),
    standing('evergreen-tree', 884, 344, 130),
    HOUSES.slice(5).map(drawHouse).join(''),
    ellipse(440, 372, 190, 22, { fill: '#ffb866', opacity: 0.32, filter: blur(12) }),
    ellipse(160, 346, 120, 16, { fill: '#ffb866', opacity: 0.28, filter: blur(10) }),
    ellipse(730, 352, 130, 16, { fill: '#ffb866', opacity: 0.28, filter: blur(10) }),
    standing('snowman-without-snow', 282, 404, 84),
    standing('pine-decoration', 590, 392, 70),
    standing('cat', 640, 412, 46),
  ].join(''),
  { scale: 1.2 },
);

/** What a house hides of those behind it. */
const outlinesOf = (house: House) =>
  roofsOf(house).flatMap(({ width, x, y }) => {
    const half = 0.43 * width;
    return [roofShape(x, y, width), `M${x - half} ${y} H${x + half} V${house.y} H${x - half} Z`];
  });

const without = (picture: string, outline: string) =>
  group(picture, { clip: clip(`<path clip-rule="evenodd" d="M0 0 H${WIDTH} V900 H0 Z ${outline}"/>`) });

/** Where light from above falls: white, to be tinted. */
const lit = drawing(
  WIDTH,
  900,
  HOUSES.map((house, index) => {
    const light = linear([
      ['#ffffff', 0, 0.95],
      ['#ffffff', 0.55, 0.45],
      ['#ffffff', 1, 0.12],
    ]);
    const strength = index < 5 ? 0.6 : 1;
    const roofs = roofsOf(house)
      .reverse()
      .map(({ width, x, y }) => path(roofShape(x, y, width), { fill: light, opacity: strength }))
      .join('');
    return HOUSES.slice(index + 1)
      .flatMap(outlinesOf)
      .reduce(without, roofs);
  }).join('') +
    path('M0 330 Q240 304 470 350 T900 330 V900 H0 Z', {
      fill: linear([
        ['#ffffff', 0, 0.34],
        ['#ffffff', 0.3, 0.12],
        ['#ffffff', 1, 0],
      ]),
    }),
  { scale: 0.75 },
);

// ---- Light and sparks

/** A bright head, and a tail to its left. */
const comet = drawing(
  96,
  24,
  [
    path('M4 12 Q60 2 84 3 A9 9 0 0 1 84 21 Q60 22 4 12 Z', {
      fill: linear(
        [
          ['#ffffff', 0, 0],
          ['#ffffff', 0.6, 0.35],
          ['#ffffff', 1, 0.85],
        ],
        true,
      ),
    }),
    circle(84, 12, 11, {
      fill: radial([
        ['#ffffff', 0, 1],
        ['#ffffff', 0.45, 0.85],
        ['#ffffff', 1, 0],
      ]),
    }),
  ].join(''),
  { scale: 1 },
);

const cracker = drawing(
  52,
  28,
  [
    rect(2, 3, 44, 22, 6, { fill: linear(['#ff7a5c', '#d9281f', '#9c1218']), stroke: '#6e0f12', width: 2 }),
    rect(8, 3, 6, 22, 1, { fill: '#ffd35e' }),
    rect(35, 3, 6, 22, 1, { fill: '#ffd35e' }),
  ].join(''),
);

// ---- Signs

/** A shell on its way out of the tube. */
const mortar = drawing(
  96,
  96,
  [
    path('M48 4 L54 22 L72 16 L62 31 L78 40 L59 42 L60 60 L48 46 L36 60 L37 42 L18 40 L34 31 L24 16 L42 22 Z', {
      fill: linear(['#fff2a8', '#ff9a2e']),
    }),
    path('M30 52 H66 L62 90 H34 Z', { fill: linear(['#ff6a54', '#c3241d']), stroke: '#6e0f12', width: 3 }),
    path('M31 60 H65 M33 80 H63', { stroke: '#ffd35e', width: 6 }),
    ellipse(48, 52, 18, 6, { fill: '#4a1220', stroke: '#ffd35e', width: 3 }),
  ].join(''),
);

/** A strip of red paper with golden signs. */
const charm = drawing(
  96,
  96,
  [
    rect(26, 8, 44, 78, 5, { fill: linear(['#ff5e48', '#c9261f']), stroke: '#7a1410', width: 3 }),
    rect(32, 14, 32, 66, 3, { stroke: '#ffd35e', width: 2.5 }),
    path('M40 26 H56 M48 22 V40 M40 34 H56 M39 48 H57 V60 H39 Z M48 48 V72 M40 72 H56', {
      stroke: '#ffe08a',
      width: 4,
    }),
  ].join(''),
);

export default [
  art({ fireworks_night: night }),
  art({
    fireworks_mortar: mortar,
    fireworks_scales: emoji('balance-scale'),
    fireworks_makers: emoji('hammer-and-wrench'),
    fireworks_charm: charm,
  }),
  art(
    {
      // The light on its roofs comes with the village.
      fireworks_village: village,
      fireworks_comet: comet,
      fireworks_glow: glow(128),
      fireworks_star: spark(32),
      fireworks_lit: lit,
      fireworks_cracker: cracker,
      fireworks_paper: confetti('#e8352b', 1),
      fireworks_smoke: smoke(),
    },
    {
      sounds: {
        lihua_fire: sound(
          note('flute', 'A5', 0.75, { volume: 0.1, bend: 2.2 }),
          note('air', 'C5', 0.7, { volume: 0.22, bend: 2 }),
        ),
        lihua_boom: sound(
          note('knock', 'C2', 0.5, { volume: 0.9, bend: 0.5 }),
          note('air', 'E3', 0.9, { volume: 0.55, bend: 0.4 }),
          ...run('knock', 'C6 G6 E6 B6 D6 A6', 0.07, 0.05, { at: 0.45, volume: 0.1 }),
        ),
        bianpao_boom: sound(
          note('knock', 'A3', 0.09, { volume: 0.7, bend: 0.6 }),
          note('air', 'A5', 0.09, { volume: 0.5 }),
          note('knock', 'D4', 0.08, { at: 0.06, volume: 0.5, bend: 0.6 }),
          note('air', 'C6', 0.08, { at: 0.06, volume: 0.4 }),
        ),
      },
    },
  ),
];
