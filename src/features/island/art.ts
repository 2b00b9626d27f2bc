import {
  art,
  banner,
  clouds,
  compose,
  drawing,
  ellipse,
  emoji,
  glow,
  hill,
  hop,
  keys,
  linear,
  motion,
  note,
  path,
  place,
  plant,
  puppet,
  rays,
  rect,
  run,
  sky,
  sound,
  spark,
  sun,
  sway,
  wave,
} from '../../../tools/art';
import {
  floatPictures,
  HEIGHT,
  jetty,
  type Life,
  SHORE,
  WIDTH,
  water,
  waterPictures,
  waterPuppet,
} from '../fishing/drawings/ponds';

// ---- Where matches take place: each has its own hour of the day

const shallows = drawing(
  WIDTH,
  HEIGHT,
  [
    sky(['#2fa9ec', ['#7fd6f7', 0.24], ['#e2fbff', 0.4], '#e2fbff']),
    sun(690, 250, 290, '#fffbe0'),
    clouds([
      [1, 190, 330, 1.3, 0.95],
      [2, 520, 210, 0.9, 0.85],
      [2, 780, 440, 0.8, 0.85],
    ]),
    rect(0, 560, WIDTH, 110, 0, { fill: linear(['#2aa8dc', '#63dbe0']) }),
    place(emoji('desert-island', { size: 150 }), { x: 330, y: 540 }),
    place(emoji('sailboat', { size: 96 }), { x: 520, y: 556 }),
    hill({ ridge: [560, 610, 656, 668, 664, 666], colours: ['#fff0c4', '#f2d08b'], rim: '#fffbe4' }),
    hill({ ridge: [668, 664, 662, 640, 596, 560], colours: ['#fff0c4', '#f2d08b'], rim: '#fffbe4' }),
    plant([
      { name: 'palm-tree', x: 150, y: 640, size: 270 },
      { name: 'palm-tree', x: 810, y: 620, size: 290, mirror: true },
      { name: 'umbrella-on-ground', x: 700, y: 664, size: 110 },
      { name: 'hibiscus', x: 250, y: 668, size: 46 },
    ]),
    water(['#c6fbe8', ['#6cebdb', 0.14], ['#27c0d8', 0.5], '#138abb'], '#ffffff'),
    jetty('#ecc88e', '#b88c58'),
  ].join(''),
  { scale: 1 },
);

const LANTERNS = [
  [40, 690, 90],
  [190, 676, 64],
  [300, 668, 48],
];

const pier = drawing(
  WIDTH,
  HEIGHT,
  [
    sky(['#5a4aa8', ['#c25a9a', 0.16], ['#ff9a62', 0.3], ['#ffdf9a', 0.4], '#ffdf9a']),
    sun(470, 600, 420, '#fff3b8'),
    ellipse(470, 600, 92, 92, { fill: linear(['#fffbe0', '#ffc95e']) }),
    clouds([
      [2, 170, 300, 1.2, 0.5],
      [1, 700, 400, 1.1, 0.45],
      [2, 420, 190, 0.8, 0.35],
    ]),
    rect(0, 612, WIDTH, 60, 0, { fill: linear(['#f08a5c', '#ffc984']) }),
    place(emoji('sailboat', { size: 84 }), { x: 600, y: 604 }),
    hill({ ridge: [670, 668, 664, 640, 590, 566], colours: ['#8d4a62', '#6a3656'], rim: '#ffc98a' }),
    ...[
      [650, 520, 250],
      [770, 490, 250],
    ].map(([x, y, size]) => place(emoji('palm-tree', { size, tint: '#7a3c5e' }), { x, y })),
    water(['#ffd08a', ['#f2917a', 0.1], ['#8a5a9c', 0.42], '#3f3f86'], '#fff0c0'),
    ...Array.from({ length: 12 }, (_, i) =>
      ellipse(470 + (i % 2 ? 16 : -14), SHORE + 16 + i * 30, 104 - i * 6, 8, {
        fill: '#fff3b8',
        opacity: 0.6 - i * 0.045,
      }),
    ),
    // A landing stage with lanterns runs along the shore.
    path('M0 712 H330 L300 738 H0 Z', { fill: linear(['#b9764a', '#7c4836']) }),
    ...[30, 130, 220, 296].map((x) => rect(x, 700, 12, 84 - x * 0.1, 4, { fill: linear(['#a8683f', '#5f3630']) })),
    ...LANTERNS.flatMap(([x, y, size]) => [
      place(glow(size * 2.6, '#ffd27a'), { x, y: y - 20 }),
      place(emoji('red-paper-lantern', { size }), { x, y: y - 20 }),
    ]),
    jetty('#c27f52', '#7d4a3c'),
  ].join(''),
  { scale: 1 },
);

const atoll = drawing(
  WIDTH,
  HEIGHT,
  [
    sky(['#57c7f4', ['#a5ecf2', 0.24], ['#fff3d6', 0.4], '#fff3d6']),
    sun(180, 300, 260, '#fffbe0'),
    clouds([
      [1, 640, 270, 1.2, 0.95],
      [2, 330, 400, 0.8, 0.85],
    ]),
    place(emoji('volcano', { size: 240 }), { x: 640, y: 520 }),
    hill({ ridge: [640, 610, 630, 600, 590, 630], colours: ['#7fd08a', ['#4caf78', 0.2], '#4caf78'], rim: '#d8f7b0' }),
    plant([
      { name: 'palm-tree', x: 90, y: 650, size: 210 },
      { name: 'palm-tree', x: 320, y: 636, size: 140 },
      { name: 'hut', x: 450, y: 640, size: 104 },
      { name: 'palm-tree', x: 830, y: 650, size: 230, mirror: true },
    ]),
    water(['#d3ffe9', ['#7df0d2', 0.12], ['#2fc9bd', 0.42], '#1287a0'], '#ffffff'),
    // The reef shines through.
    ...[
      [80, 900, 150],
      [210, 1010, 120],
      [60, 1120, 170],
      [330, 1180, 130],
    ].map(([x, y, size]) => place(emoji('coral', { size }), { x, y, opacity: 0.42 })),
    jetty('#e8c48a', '#b48a56'),
  ].join(''),
  { scale: 1 },
);

const SCENES = [shallows, pier, atoll];
const LIVES: Life[] = [
  {
    floats: [
      ['ring-buoy', 250, 40, 76],
      ['turtle', -250, -230, 84],
    ],
    tint: '#ffffff',
  },
  {
    floats: [
      ['sailboat', 250, 60, 80],
      ['dolphin', -250, -240, 96],
    ],
    tint: '#fff0c4',
  },
  {
    floats: [
      ['duck', 240, 40, 64],
      ['turtle', -240, -240, 92],
    ],
    tint: '#ffffff',
  },
];

// ---- What the others are waited for with: a crab that walks to and fro

const crab = puppet({
  parts: { crab: { picture: 'island_crab', pivot: [0.5, 0] } },
  motions: {
    walk: motion(4, {
      crab: [{ x: wave(150, 0, 1) }, { turn: wave(7, 0, 8) }, { y: (time) => 12 * Math.abs(Math.sin(time * 12.566)) }],
    }),
    count: motion(1.2, { crab: [hop(46, 0, 0.6), sway(6)] }),
  },
});

// ---- The end of a match: palms open, the sun comes up behind the place

const SPARKS = 12;
const ending = puppet({
  parts: {
    glow: { picture: 'island_glow', tint: '#fff0b0' },
    rays: { picture: 'island_rays', tint: '#ffe08a' },
    left: { picture: 'island_palm', at: [-60, -96], pivot: [0.5, 0] },
    right: { picture: 'island_palm', at: [60, -96], pivot: [0.5, 0] },

    ...Object.fromEntries(
      Array.from({ length: SPARKS }, (_, i) => [
        `petal${i}`,
        { picture: i % 2 ? 'island_petal' : 'island_spark', opacity: 0, scale: i % 2 ? 0.9 : 1 },
      ]),
    ),
  },
  motions: {
    come: motion(0.9, {
      glow: { width: keys([0, 0.2], [0.6, 1, 'over']), height: keys([0, 0.2], [0.6, 1, 'over']) },
      rays: {
        width: keys([0, 0.1], [0.8, 1, 'over']),
        height: keys([0, 0.1], [0.8, 1, 'over']),
        turn: (time) => 18 * time,
      },
      left: { turn: keys([0, 0], [0.7, 26, 'over']), height: keys([0, 0.2], [0.5, 1, 'over']) },
      right: { turn: keys([0, 0], [0.7, -26, 'over']), height: keys([0, 0.2], [0.5, 1, 'over']) },
      ...Object.fromEntries(
        Array.from({ length: SPARKS }, (_, i) => {
          const angle = (i / SPARKS) * 2 * Math.PI;
          const far = keys([0.1, 40], [0.9, 270, 'out']);
          return [
            `petal${i}`,
            {
              x: (time: number) => Math.cos(angle) * far(time),
              y: (time: number) => Math.sin(angle) * far(time) * 0.7 + 20,
              fade: keys([0.1, 0], [0.25, 1], [0.9, 0]),
              turn: (time: number) => time * 200,
            },
          ];
        }),
      ),
    }),
    stand: motion(4, {
      rays: { turn: (time) => 16.2 + 30 * time },
      left: { turn: (time) => 26 + wave(3)(time) },
      right: { turn: (time) => -26 - wave(3)(time) },
    }),
  },
});

/** A plank of the strip, with rope at its ends. */
const plank = (light: string, dark: string, edge: string) =>
  drawing(
    96,
    72,
    [
      rect(2, 2, 92, 68, 20, { fill: linear([light, dark]), stroke: edge, width: 3 }),
      path('M14 22 H82 M14 50 H82', { stroke: edge, width: 2, opacity: 0.18 }),
    ].join(''),
    { sliced: [24, 26, 24, 26] },
  );

export default [
  // Each travels when a match takes place there.
  ...SCENES.map((scene, index) => {
    const name = `island_bg_${index + 1}`;
    return art(
      { [name]: scene, ...floatPictures(LIVES[index], name), ...waterPictures },
      { skeletons: { [`spine/island_water_${index + 1}`]: waterPuppet(LIVES[index], name) } },
    );
  }),
  art(
    {
      island_crab: emoji('crab', { size: 130 }),
      island_plank: plank('#fff6dd', '#f0d6a2', '#a8703a'),
      island_plank_me: plank('#ffe58a', '#ffc044', '#b5701a'),
      island_info: emoji('sunglasses'),
    },
    {
      skeletons: { 'spine/island_crab': crab },
      sounds: {
        island_start: sound(...run('marimba', 'C5 C5 C5 G5', 0.16, 0.4, { volume: 0.4 })),
        island_rise: sound(...run('marimba', 'E5 A5', 0.08, 0.3, { volume: 0.3 })),
      },
    },
  ),
  art(
    {
      island_glow: glow(420),
      island_rays: rays(520, 14),
      island_palm: emoji('palm-tree', { size: 190 }),
      island_petal: emoji('hibiscus', { size: 44 }),
      island_spark: spark(40),
    },
    {
      skeletons: { 'effect/island_ending': ending },
      sounds: {
        // The first three places; all others.
        island_won: sound(
          ...run('harp', 'G4 C5 E5 G5', 0.1, 0.5, { volume: 0.3 }),
          ...run('marimba', 'C6 G5 C6', 0.14, 0.5, { at: 0.42, volume: 0.4 }),
          note('bell', 'E6', 1.2, { at: 0.84, volume: 0.2 }),
        ),
        island_done: sound(...run('marimba', 'E5 G5 C5', 0.14, 0.4, { volume: 0.35 })),
      },
    },
  ),
  art({
    island_beach: compose(610, 230, [
      rect(0, 0, 610, 230, 26, { fill: linear(['#36aeee', ['#a9e8f7', 0.5], '#e9fff6']) }),
      place(glow(300, '#fff6c0'), { x: 470, y: 50 }),
      place(emoji('sun', { size: 72 }), { x: 470, y: 54 }),
      path('M0 118 H610 V180 H0 Z', { fill: linear(['#2aa8dc', '#7fe8dc']) }),
      place(emoji('desert-island', { size: 96 }), { x: 250, y: 104 }),
      place(emoji('sailboat', { size: 66 }), { x: 372, y: 116 }),
      path('M0 168 Q150 138 305 160 T610 150 V204 Q610 230 584 230 H26 Q0 230 0 204 Z', {
        fill: linear(['#fff3cd', '#eec981']),
      }),
      place(emoji('palm-tree', { size: 170 }), { x: 84, y: 96 }),
      place(emoji('umbrella-on-ground', { size: 108 }), { x: 204, y: 164 }),
      place(emoji('crab', { size: 54 }), { x: 306, y: 190 }),
      place(emoji('fishing-pole', { size: 90 }), { x: 412, y: 160 }),
      place(emoji('palm-tree', { size: 190 }), { x: 536, y: 96, mirror: true }),
    ]),
  }),
  art({
    island_banner: banner({
      sky: ['#5a4aa8', '#f08a7a', '#ffe0a0'],
      far: ['#ffb878', '#d9709a'],
      near: ['#fbe0ac', '#dba868'],
      things: [
        ['palm-tree', 80, 92, 150],
        ['turtle', 196, 146, 64],
        ['coconut', 282, 150, 50],
        ['parrot', 372, 112, 92],
        ['spiral-shell', 470, 144, 60],
        ['palm-tree', 606, 92, 150],
      ],
    }),
  }),
];
