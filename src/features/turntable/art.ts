import {
  art,
  breathe,
  burst,
  card,
  circle,
  clouds,
  drawing,
  ellipse,
  emoji,
  groundShadow,
  group,
  hop,
  keys,
  linear,
  motion,
  note,
  type Part,
  type Pose,
  path,
  place,
  plant,
  puppet,
  radial,
  rect,
  run,
  sky,
  sound,
  sway,
} from '../../../tools/art';

// ---- The die: a cube seen from above, with its number on top

/** Where the pips of each number lie on a face of 100 × 100. */
const PIPS: [x: number, y: number][][] = [
  [[50, 50]],
  [
    [26, 26],
    [74, 74],
  ],
  [
    [24, 24],
    [50, 50],
    [76, 76],
  ],
  [
    [27, 27],
    [73, 27],
    [27, 73],
    [73, 73],
  ],
  [
    [25, 25],
    [75, 25],
    [50, 50],
    [25, 75],
    [75, 75],
  ],
  [
    [27, 22],
    [73, 22],
    [27, 50],
    [73, 50],
    [27, 78],
    [73, 78],
  ],
];
/** What can be seen at the left and at the right of each number. */
const BESIDE = [
  [2, 3],
  [3, 6],
  [1, 2],
  [5, 1],
  [4, 6],
  [4, 2],
];

function face(number: number, matrix: string, light: string, dark: string) {
  const red = number === 1;
  const pips = PIPS[number - 1].map(([x, y]) => circle(x, y, red ? 17 : 10.5, { fill: red ? '#e2432f' : '#4a2c17' }));
  const side = rect(2, 2, 96, 96, 17, { fill: linear([light, dark]), stroke: '#b58a55', width: 2.5 });
  return group(side + pips.join(''), { transform: `matrix(${matrix})` });
}

const die = (number: number) => {
  const [left, right] = BESIDE[number - 1];
  return drawing(
    190,
    196,
    [
      path('M95 6 L180 52 L176 138 L95 190 L14 138 L10 52 Z', { fill: '#8a5a2c', stroke: '#8a5a2c', width: 8 }),
      face(left, '0.84 0.44 0.04 0.86 11 54', '#efdcb8', '#d9bb86'),
      face(right, '0.84 -0.44 -0.04 0.86 95 98', '#e2c896', '#c59f63'),
      face(number, '0.84 0.45 -0.84 0.45 95 8', '#fffdf4', '#fbeccb'),
    ].join(''),
  );
};

const NUMBERS = [1, 2, 3, 4, 5, 6];
/** The die lands, and then shows what was thrown. */
const LANDING = 0.5;
/** In which one number takes the place of another. */
const BLINK = 0.03;

/** It falls, rolls over some other numbers and comes to rest. Each throw is called by its number: "04". */
function throwOf(number: number) {
  const others = NUMBERS.filter((other) => other !== number);
  const changes = [0, 0.1, 0.2, 0.3, 0.4];
  // Each stays until the next one is there.
  const shown = (start: number, end: number): Pose => ({
    fade: keys([start - BLINK, 0], [start, 1], [end, 1], [end + BLINK, 0]),
  });
  const rolling = others.map((other, index): [string, Pose] => [
    `die${other}`,
    shown(changes[index], changes[index + 1] ?? LANDING),
  ]);
  return motion(
    1.15,
    {
      cube: [
        {
          x: keys([0, -150], [LANDING, 0, 'linear']),
          y: keys([0, 260], [0.24, 0, 'in'], [0.38, 84, 'out'], [LANDING, 0, 'in'], [0.6, 22, 'out'], [0.7, 0, 'in']),
          turn: keys([0, 300], [LANDING, 0, 'out']),
        },
        {
          width: keys([0.22, 1], [0.25, 1.18], [0.32, 1], [LANDING, 1.14], [0.58, 1], [0.7, 1.05], [0.76, 1]),
          height: keys([0.22, 1], [0.25, 0.8], [0.32, 1], [LANDING, 0.84], [0.58, 1], [0.7, 0.95], [0.76, 1]),
        },
      ],
      shadow: {
        x: keys([0, -150], [LANDING, 0, 'linear']),
        width: keys([0, 0.5], [0.24, 1], [0.38, 0.76], [LANDING, 1]),
        fade: keys([0, 0.3], [0.24, 1], [0.38, 0.6], [LANDING, 1]),
      },
      light: {
        fade: keys([0.68, 0], [0.76, 0.9], [1, 0]),
        width: keys([0.68, 0.6], [1, 1.5]),
        height: keys([0.68, 0.6], [1, 1.5]),
      },
      ...Object.fromEntries(rolling),
      [`die${number}`]: { fade: keys([LANDING - BLINK, 0], [LANDING, 1]) },
    },
    [['land', LANDING]],
  );
}

const dice = puppet({
  parts: {
    shadow: { picture: 'turntable_dieShadow', at: [0, -76] },
    light: { picture: 'turntable_light', opacity: 0 },
    cube: {},
    ...Object.fromEntries(
      NUMBERS.map((number): [string, Part] => [
        `die${number}`,
        { picture: `turntable_die${number}`, parent: 'cube', opacity: 0 },
      ]),
    ),
  },
  motions: {
    rest: motion(2.4, { die6: { fade: () => 1 }, cube: [breathe(0.015), sway(2)] }),
    ...Object.fromEntries(NUMBERS.map((number) => [`0${number}`, throwOf(number)])),
  },
});

// ---- Who guards the treasure: asleep, and awake while a team hunts

const bandit = puppet({
  parts: {
    shadow: { picture: 'turntable_dieShadow', at: [0, -52], scale: 0.8 },
    face: { picture: 'turntable_bandit', at: [0, -56], pivot: [0.5, 0] },
    flag: { picture: 'turntable_flag', at: [34, 16], pivot: [0.1, 0], scale: 0.8 },
  },
  motions: {
    close: motion(3, { face: [breathe(0.03), sway(3)], flag: { fade: () => 0 } }),
    open: motion(0.9, { face: [hop(16), sway(6)], flag: sway(10) }),
  },
});

// ---- The ground: an island in a bright sea

const WAVES = Array.from({ length: 34 }, (_, index) => {
  const [x, y] = [(index * 263) % 880, 360 + ((index * 149) % 1260)];
  return path(`M${x} ${y} q16 -9 32 0 t32 0`, { stroke: '#ffffff', width: 5, opacity: 0.32 });
});

const sea = drawing(
  900,
  1650,
  [
    sky(['#5cc4ee', ['#b5e8f6', 0.14], ['#4fc3dc', 0.2], ['#35b3cf', 0.6], '#1f8fb8']),
    clouds([
      [2, 170, 90, 1, 0.95],
      [1, 720, 130, 1.2, 0.95],
    ]),
    ...WAVES,
    plant([
      { name: 'sailboat', x: 130, y: 385, size: 110 },
      { name: 'desert-island', x: 800, y: 380, size: 120 },
      { name: 'spouting-whale', x: 790, y: 1560, size: 120 },
      { name: 'tropical-fish', x: 90, y: 1590, size: 70 },
    ]),
  ].join(''),
  { scale: 1.2 },
);

const island = drawing(
  736,
  736,
  [
    rect(2, 6, 732, 728, 76, { fill: '#eafcff', opacity: 0.75 }),
    rect(10, 12, 716, 716, 66, { fill: linear(['#fdeebb', '#e9c47e']), stroke: '#cf9f58', width: 4 }),
    rect(140, 140, 456, 456, 70, { fill: '#b98f4c', opacity: 0.35 }),
    rect(144, 148, 448, 444, 64, {
      fill: radial(['#b4e36c', ['#84cb55', 0.6], '#5fae46']),
      stroke: '#4f9440',
      width: 4,
    }),
    ellipse(368, 378, 150, 62, { fill: '#f6dfa0', stroke: '#d6b06a', width: 4 }),
    plant([
      { name: 'volcano', x: 226, y: 262, size: 110 },
      { name: 'palm-tree', x: 520, y: 290, size: 130 },
      { name: 'palm-tree', x: 190, y: 440, size: 110, mirror: true },
      { name: 'parrot', x: 552, y: 430, size: 62 },
      { name: 'hibiscus', x: 336, y: 196, size: 34 },
      { name: 'hibiscus', x: 412, y: 220, size: 26 },
    ]),
  ].join(''),
);

// ---- Tiles and pieces

/** By kind: edge, top and bottom. */
const TILES = [
  ['#c98a16', '#fff0b0', '#f7c948'],
  ['#b98f55', '#fffaf0', '#f3dfb8'],
  ['#7342b8', '#e7d3ff', '#b98af0'],
  ['#c04a22', '#ffdcc2', '#fb9a62'],
  ['#3d8c34', '#dcf7c4', '#94d870'],
  ['#22708f', '#d6f4ff', '#83cfe8'],
] as const;

const pin = (ring: string, dark: string) =>
  drawing(
    88,
    108,
    [
      path('M30 74 L44 104 L58 74 Z', { fill: ring, stroke: dark, width: 4 }),
      circle(44, 42, 39, { fill: ring, stroke: dark, width: 4 }),
      circle(44, 42, 31, { fill: '#fffaf0' }),
    ].join(''),
  );

const times = (factor: number, colour: string) =>
  drawing(
    96,
    96,
    [
      place(emoji('glowing-star', { size: 96 }), { x: 48, y: 48 }),
      path(factor === 2 ? 'M36 42 Q48 30 58 42 Q60 52 38 68 H60' : 'M37 36 H58 L47 49 Q62 50 58 62 Q50 72 37 64', {
        stroke: '#ffffff',
        width: 17,
      }),
      path(factor === 2 ? 'M36 42 Q48 30 58 42 Q60 52 38 68 H60' : 'M37 36 H58 L47 49 Q62 50 58 62 Q50 72 37 64', {
        stroke: colour,
        width: 9,
      }),
    ].join(''),
  );

export default art(
  {
    turntable_sea: sea,
    turntable_island: island,
    ...Object.fromEntries(
      TILES.map(([edge, top, bottom], type) => [
        `turntable_tile${type}`,
        card(108, 20, { edge, top, bottom, thick: 4 }),
      ]),
    ),
    turntable_start: emoji('chequered-flag'),
    turntable_free: emoji('game-die'),
    turntable_again: emoji('repeat-button'),
    turntable_surprise: emoji('wrapped-gift'),
    turntable_times2: times(2, '#d9381e'),
    turntable_times3: times(3, '#8a2be2'),
    turntable_pinMe: pin('#ffc93c', '#9a5f0a'),
    turntable_pin: pin('#6cc3f2', '#1d5c88'),
    ...Object.fromEntries(NUMBERS.map((number) => [`turntable_die${number}`, die(number)])),
    turntable_dieShadow: groundShadow(190, 46),
    turntable_light: drawing(220, 220, circle(110, 110, 108, { fill: radial(['#fff6c2', '#fff6c200']) })),
    turntable_spark: drawing(
      26,
      26,
      path('M13 0 L16 10 L26 13 L16 16 L13 26 L10 16 L0 13 L10 10 Z', { fill: '#ffffff' }),
    ),
    turntable_bandit: emoji('raccoon', { size: 120 }),
    turntable_flag: emoji('pirate-flag', { size: 60 }),
  },
  {
    skeletons: {
      'spine/turntable_dice': dice,
      'spine/turntable_bandit': bandit,
      'spine/turntable_happy': burst('turntable_light', 'turntable_spark', 110),
    },
    sounds: {
      turntable_won: sound(...run('bell', 'E6 G6 B6', 0.06, 0.5, { volume: 0.2 })),
      turntable_lucky: sound(
        ...run('harp', 'C5 E5 G5 C6 E6', 0.05, 0.8, { volume: 0.26 }),
        note('bell', 'C7', 0.9, { volume: 0.16, at: 0.24 }),
      ),
      turntable_flip: sound(
        note('air', 'E5', 0.14, { volume: 0.12, bend: 2 }),
        note('marimba', 'C6', 0.1, { volume: 0.2 }),
      ),
    },
  },
);
