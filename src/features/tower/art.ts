import {
  art,
  blur,
  circle,
  clip,
  compose,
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
  path,
  place,
  puppet,
  radial,
  rect,
  run,
  sound,
} from '../../../tools/art';

/** Soft pictures as large as these need no more pixels. */
const SOFT = { scale: 1.2 };

// ---- A storey

const WIDTH = 600;
const STOREY = 300;
const LEDGE = 34;

const STONES = ['#e6cfa9', '#dcc298', '#ead6b4', '#d5b98d', '#e1c8a0'];
const ROUND = linear(
  [
    ['#5b3420', 0, 0.62],
    ['#7a4b2a', 0.16, 0.2],
    ['#fff3d6', 0.36, 0.22],
    ['#fff3d6', 0.52, 0],
    ['#5b3420', 0.84, 0.24],
    ['#42231a', 1, 0.66],
  ],
  true,
);

/** Courses of stone, the same for every build; each begins half a stone further. */
function bricks(width: number, height: number, course = 38) {
  const stones: string[] = [rect(0, 0, width, height, 0, { fill: '#b4946a' })];
  for (let row = 0; row * course < height; row++) {
    for (let at = -(row % 2) * 46, n = 0; at < width; n++) {
      const length = 74 + ((row * 31 + n * 47) % 34);
      const stone = STONES[(row * 3 + n * 7) % STONES.length];
      stones.push(
        rect(at + 2, row * course + 2, length - 4, course - 4, 7, { fill: stone }),
        path(`M${at + 8} ${row * course + 5.5} h${length - 17}`, { stroke: '#fff8e6', width: 2.4, opacity: 0.6 }),
      );
      at += length;
    }
  }
  return group(stones.join(''), { clip: clip(`<rect width="${width}" height="${height}"/>`) });
}

const arch = (x: number, y: number, width: number, height: number) =>
  `M${x - width / 2} ${y} V${y - height + width / 2} A${width / 2} ${width / 2} 0 0 1 ${x + width / 2} ${y - height + width / 2} V${y} Z`;

/** What one stands on, all around the tower. */
const ledge = (y: number) =>
  [
    rect(14, y + LEDGE - 6, WIDTH - 28, 18, 6, { fill: '#3b2012', opacity: 0.3, filter: blur(4) }),
    rect(0, y, WIDTH, LEDGE, 9, { fill: linear(['#c88f55', ['#a86f3d', 0.45], '#7d4d29']) }),
    path(`M10 ${y + 5} H${WIDTH - 10}`, { stroke: '#ffe2b0', width: 4, opacity: 0.75 }),
    ...Array.from({ length: 9 }, (_, i) => circle(36 + i * 66, y + 20, 4, { fill: '#5d361b' })),
  ].join('');

const banner = (x: number, colour: string, dark: string) =>
  path(`M${x - 27} 62 H${x + 27} V176 L${x} 156 L${x - 27} 176 Z`, {
    fill: linear([colour, dark]),
    stroke: '#5b2a1c',
    width: 3,
  }) +
  path(`M${x - 34} 60 H${x + 34}`, { stroke: '#7d4d29', width: 9 }) +
  place(emoji('crossed-swords', { size: 34 }), { x, y: 108 });

/** A floor from its ledge up to the next one. */
const storey = drawing(
  WIDTH,
  STOREY,
  [
    group(bricks(WIDTH - 40, STOREY), { transform: 'translate(20 0)' }),
    rect(20, 0, WIDTH - 40, STOREY, 0, { fill: ROUND }),
    rect(20, 0, WIDTH - 40, 44, 0, {
      fill: linear([
        ['#3b2012', 0, 0.5],
        ['#3b2012', 1, 0],
      ]),
    }),
    banner(92, '#e2574a', '#a82c2c'),
    banner(WIDTH - 92, '#e2574a', '#a82c2c'),
    path(arch(WIDTH / 2, STOREY - LEDGE, 168, 186), { fill: '#8d6238' }),
    path(arch(WIDTH / 2, STOREY - LEDGE, 140, 170), { fill: linear(['#2c2440', '#4b3557']) }),
    ledge(STOREY - LEDGE),
  ].join(''),
  SOFT,
);

/** Light in the door of a floor that is won. */
const light = drawing(
  200,
  220,
  [
    circle(100, 130, 96, {
      fill: radial([
        ['#ffe69a', 0, 0.9],
        ['#ffcf5e', 0.5, 0.35],
        ['#ffcf5e', 1, 0],
      ]),
    }),
    path(arch(100, 220, 140, 170), { fill: linear(['#fff3b8', ['#ffd667', 0.5], '#f2a233']) }),
    place(emoji('triangular-flag', { size: 92 }), { x: 108, y: 140 }),
  ].join(''),
  SOFT,
);

/** Above the last floor. */
const roof = drawing(
  WIDTH,
  STOREY,
  [
    path('M300 4 V70', { stroke: '#7d4d29', width: 8 }),
    path('M304 8 L378 28 L304 50 Z', { fill: linear(['#ffd84f', '#f0a024']), stroke: '#8a4c08', width: 3 }),
    path('M300 48 Q350 150 560 236 H40 Q250 150 300 48 Z', {
      fill: linear(['#f07a5e', ['#d94a3c', 0.4], '#9c2730']),
      stroke: '#6d1a1e',
      width: 4,
    }),
    ...[-150, -75, 0, 75, 150].map((x) =>
      path(`M300 66 Q${300 + x * 0.4} 160 ${300 + x * 1.4} 234`, { stroke: '#7d1f26', width: 3, opacity: 0.45 }),
    ),
    group(bricks(WIDTH - 40, 40, 40), { transform: `translate(20 ${STOREY - 62})` }),
    ledge(STOREY - LEDGE),
  ].join(''),
  SOFT,
);

/** Where the tower stands. */
const ground = drawing(
  1000,
  STOREY,
  [
    path('M0 70 Q240 22 500 40 T1000 66 V300 H0 Z', { fill: linear(['#a9dd6a', ['#78bd4e', 0.3], '#4d8f40']) }),
    path('M420 30 H580 Q600 120 690 300 H310 Q400 120 420 30 Z', { fill: linear(['#f7e4b0', '#d9b674']) }),
    ...[
      ['evergreen-tree', 90, 10, 190],
      ['deciduous-tree', 890, 6, 180],
      ['rock', 250, 90, 70],
      ['mushroom', 760, 100, 56],
      ['tulip', 190, 150, 52],
    ].map(([name, x, y, size]) =>
      place(emoji(name as string, { size: size as number }), { x: x as number, y: (y as number) + 20 }),
    ),
  ].join(''),
  SOFT,
);

// ---- From afar

const FAR = { width: 626, height: 440 };
/** Of its tiers, from the ground up. */
const TIERS = 9;

/** The whole tower above the clouds. */
function far() {
  const { width, height } = FAR;
  const x = width / 2;
  const tier = (index: number) => {
    const wide = 176 - index * 12;
    const y = 372 - index * 33;
    return [
      rect(x - wide / 2, y - 30, wide, 32, 3, {
        fill: linear(['#a97b4d', ['#f3dcb4', 0.35], ['#e2c594', 0.6], '#8e6038'], true),
      }),
      ...[-0.28, 0, 0.28].map((part) =>
        path(arch(x + part * wide, y - 4, 11, 18), { fill: index % 2 === 0 ? '#ffd667' : '#5b3a4c' }),
      ),
      rect(x - wide / 2 - 7, y - 4, wide + 14, 9, 4, { fill: linear(['#c88f55', '#7d4d29']) }),
    ].join('');
  };
  const top = 372 - TIERS * 33;
  const scene = [
    rect(0, 0, width, height, 0, { fill: linear(['#3a4f9c', ['#7f8fd0', 0.35], ['#f4b99a', 0.72], '#ffe2b0']) }),
    ...Array.from({ length: 26 }, (_, i) =>
      circle((i * 157) % width, (i * 61) % 150, 1 + (i % 3) * 0.7, { fill: '#ffffff', opacity: 0.75 }),
    ),
    place(glow(420, '#ffe9b0'), { x, y: 210 }),
    path('M0 330 L90 250 L160 312 L250 236 L350 320 L450 244 L540 306 L626 254 V440 H0 Z', {
      fill: linear(['#8f86c4', '#c9a0ae']),
      opacity: 0.8,
    }),
    ...Array.from({ length: TIERS }, (_, index) => tier(index)),
    path(`M${x} ${top - 52} L${x + 38} ${top + 2} H${x - 38} Z`, {
      fill: linear(['#f07a5e', '#a82c2c']),
      stroke: '#6d1a1e',
      width: 3,
    }),
    path('M0 372 Q150 336 313 352 T626 366 V440 H0 Z', { fill: linear(['#9bd364', '#4f9243']) }),
    ...[
      [54, 350, 96],
      [132, 368, 70],
      [500, 360, 84],
      [586, 352, 104],
    ].map(([at, y, size]) => place(emoji('evergreen-tree', { size, tint: '#4f9a5a' }), { x: at, y })),
    path('M286 358 H340 Q344 400 396 440 H230 Q282 400 286 358 Z', { fill: '#f3dda2' }),
  ];
  const round = clip(`<rect width="${width}" height="${height}" rx="26"/>`);
  return drawing(width, height, group(scene.join(''), { clip: round }), SOFT);
}

// ---- Cards

const CARDS = [
  ...['dagger', 'shield', 'anatomical-heart', 'prayer-beads', 'magnifying-glass-tilted-left'],
  ...['ninja', 'bat', 'crossed-swords', 'hammer', 'dragon-face'],
];

const sparks = flyingSparks('tower_spark', 120, 12);
const swell = keys([0, 0.5], [0.4, 2.2, 'out'], [1, 2.6]);

/** A card goes up in light, and comes down in its slot. */
const cardLight = puppet({
  parts: { glow: { picture: 'tower_glow', opacity: 0 }, ...sparks.parts },
  motions: {
    gone: motion(0.5, { glow: { fade: keys([0, 0], [0.3, 1], [1, 0]), width: swell, height: swell } }, [['gone', 0.4]]),
    come: motion(
      0.7,
      { glow: { fade: keys([0, 0], [0.15, 1], [1, 0]), width: swell, height: swell }, ...sparks.poses },
      [['come', 0.3]],
    ),
  },
});

export default [
  art(
    {
      tower_storey: storey,
      tower_light: light,
      tower_roof: roof,
      tower_ground: ground,
      tower_sky: drawing(
        16,
        400,
        rect(0, 0, 16, 400, 0, {
          fill: linear([
            ['#ffffff', 0],
            ['#ffffff', 1, 0],
          ]),
        }),
        { scale: 1 },
      ),
      tower_stars: drawing(
        734,
        500,
        Array.from({ length: 60 }, (_, i) =>
          circle((i * 263) % 734, (i * 97) % 500, 1.4 + (i % 4) * 0.7, { fill: '#ffffff', opacity: 0.9 }),
        ).join(''),
        { scale: 1 },
      ),
    },
    {
      sounds: {
        tower_climb: sound(
          note('bass', 'C2', 0.5, { volume: 0.6 }),
          note('knock', 'G2', 0.3, { volume: 0.5, at: 0.05, bend: 0.6 }),
          note('air', 'C3', 0.7, { volume: 0.25, at: 0.08, bend: 0.7 }),
          ...run('harp', 'C4 E4 G4 C5', 0.09, 0.6, { volume: 0.3, at: 0.35 }),
        ),
      },
    },
  ),
  art({
    tower_far: far(),
    tower_flag: emoji('triangular-flag', { size: 64 }),
    tower_rewards: emoji('wrapped-gift', { size: 96 }),
  }),
  art(
    {
      ...Object.fromEntries(CARDS.map((name, index) => [`tower_card_${index + 1}`, emoji(name, { size: 96 })])),
      tower_cards: emoji('joker', { size: 112 }),
      tower_glow: glow(120, '#ffe9a0'),
      tower_spark: compose(28, 28, [
        path('M14 0 Q15 13 28 14 Q15 15 14 28 Q13 15 0 14 Q13 13 14 0 Z', { fill: '#ffffff' }),
        ellipse(14, 14, 4, 4, { fill: '#ffffff' }),
      ]),
    },
    {
      skeletons: { 'spine/tower_card': cardLight },
      sounds: {
        tower_fly: sound(note('air', 'E5', 0.35, { volume: 0.35, bend: 2 })),
        tower_card: sound(
          note('knock', 'C4', 0.12, { volume: 0.45 }),
          ...run('bell', 'E5 B5', 0.08, 0.5, { volume: 0.22, at: 0.03 }),
        ),
      },
    },
  ),
];
