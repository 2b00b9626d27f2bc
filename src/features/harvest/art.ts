import {
  art,
  banner,
  blur,
  breathe,
  circle,
  clouds,
  drawing,
  ellipse,
  emoji,
  groundShadow,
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
  radial,
  rect,
  run,
  shade,
  shake,
  sky,
  sound,
  sun,
  swing,
} from '../../../tools/art';

// ---- Painted eggs

const SHELL = 'M48 4 C76 4 92 42 92 68 C92 96 72 112 48 112 C24 112 4 96 4 68 C4 42 20 4 48 4 Z';

/** An egg with a band and dots in lighter colours. */
function egg(colour: string) {
  const light = shade(colour, 0.35);
  const pale = shade(colour, 0.75);
  return drawing(
    96,
    116,
    [
      path(SHELL, { fill: linear([light, colour, shade(colour, -0.25)]), stroke: shade(colour, -0.5), width: 4 }),
      path('M6 60 L20 50 L34 62 L48 50 L62 62 L76 50 L90 60 L90 76 L76 66 L62 78 L48 66 L34 78 L20 66 L6 76 Z', {
        fill: pale,
      }),
      ...[26, 48, 70].map((x) => circle(x, 92, 5, { fill: '#ffe27a' })),
      ...[36, 60].map((x) => circle(x, 34, 5, { fill: pale })),
      ellipse(32, 30, 8, 14, { fill: '#ffffff', opacity: 0.6 }),
    ].join(''),
  );
}

const EGGS = ['#ef4b3f', '#ff9a2e', '#9a5ae0', '#3fa9f0', '#5cc04a', '#f472b6'];

// ---- The machine

const GOLD = linear(['#ffe58a', '#f3b32f', '#c77f14']);
const RED = linear(['#ff7a5c', '#e2432f', '#a8261c']);

/** What lies in the globe, heaped up. */
function heap() {
  const eggs = Array.from({ length: 17 }, (_, i) => {
    const row = i < 6 ? 0 : i < 12 ? 1 : 2;
    const inRow = [i, i - 6, i - 12][row];
    const x = 48 + row * 12 + inRow * (row === 2 ? 48 : 46);
    return place(egg(EGGS[(i * 5 + row) % EGGS.length]), {
      x,
      y: 168 - row * 50,
      scale: 0.62,
      angle: ((i * 67) % 80) - 40,
    });
  });
  return drawing(330, 210, eggs.reverse().join(''), { scale: 1.5 });
}

const globe = drawing(
  380,
  380,
  circle(190, 190, 184, {
    fill: radial([
      ['#eafcff', 0, 0.95],
      ['#a9dff0', 0.75, 0.9],
      ['#6fb6d4', 1, 0.95],
    ]),
    stroke: '#8a4a14',
    width: 8,
  }),
  { scale: 1.5 },
);

const glass = drawing(
  380,
  380,
  [
    circle(190, 190, 178, {
      fill: radial([
        ['#ffffff', 0, 0],
        ['#ffffff', 0.8, 0.04],
        ['#ffffff', 1, 0.4],
      ]),
    }),
    path('M62 150 C72 96 112 62 156 50', { stroke: '#ffffff', width: 20, opacity: 0.8 }),
    path('M56 190 L57 180', { stroke: '#ffffff', width: 18, opacity: 0.8 }),
  ].join(''),
  { scale: 1.5 },
);

const base = drawing(
  360,
  262,
  [
    path('M60 8 H300 L338 226 Q340 254 312 254 H48 Q20 254 22 226 Z', { fill: RED, stroke: '#6e1710', width: 7 }),
    path('M76 24 L48 214', { stroke: '#ffffff', width: 10, opacity: 0.35 }),
    rect(36, 4, 288, 34, 17, { fill: GOLD, stroke: '#8a4a14', width: 6 }),
    // Where the eggs come out.
    path('M122 254 V196 Q122 158 180 158 Q238 158 238 196 V254 Z', { fill: GOLD, stroke: '#8a4a14', width: 6 }),
    path('M138 254 V200 Q138 174 180 174 Q222 174 222 200 V254 Z', { fill: linear(['#3a1410', '#7d2a1c']) }),
    place(emoji('sheaf-of-rice', { size: 62 }), { x: 76, y: 130 }),
    place(emoji('sheaf-of-rice', { size: 62, mirror: true }), { x: 284, y: 130 }),
  ].join(''),
  { scale: 1.5 },
);

const crank = drawing(
  112,
  112,
  [
    circle(56, 56, 50, { fill: GOLD, stroke: '#8a4a14', width: 6 }),
    circle(56, 56, 34, { fill: linear(['#fff6cf', '#ffd769']) }),
    rect(14, 42, 84, 28, 14, { fill: RED, stroke: '#6e1710', width: 5 }),
    rect(24, 47, 50, 7, 3, { fill: '#ffffff', opacity: 0.5 }),
  ].join(''),
);

const cap = drawing(
  210,
  74,
  [
    path('M14 66 Q20 16 105 14 Q190 16 196 66 Z', { fill: RED, stroke: '#6e1710', width: 6 }),
    rect(6, 52, 198, 18, 9, { fill: GOLD, stroke: '#8a4a14', width: 5 }),
    circle(105, 14, 11, { fill: GOLD, stroke: '#8a4a14', width: 5 }),
  ].join(''),
);

const GLOBE = 410;

/** Its origin lies on the ground. */
const machine = puppet({
  parts: {
    shadow: { picture: 'machine_shadow', at: [0, 2] },
    globe: { picture: 'machine_globe', parent: 'machine', at: [0, GLOBE] },
    heap: { picture: 'machine_heap', parent: 'machine', at: [0, GLOBE - 162], pivot: [0.5, 0] },
    loose1: { picture: 'machine_egg1', parent: 'machine', at: [-52, GLOBE + 32], angle: 24 },
    loose2: { picture: 'machine_egg2', parent: 'machine', at: [46, GLOBE + 36], angle: -32 },
    glass: { picture: 'machine_glass', parent: 'machine', at: [0, GLOBE] },
    cap: { picture: 'machine_cap', parent: 'machine', at: [0, GLOBE + 168], pivot: [0.5, 0] },
    base: { picture: 'machine_base', parent: 'machine', pivot: [0.5, 0] },
    crank: { picture: 'machine_crank', parent: 'machine', at: [0, 158] },
    machine: {},
  },
  motions: {
    stand: motion(3, {
      machine: breathe(0.008),
      loose1: hop(6, 0.2, 0.5),
      cap: hop(5, 0.6, 0.75),
    }),
    press: motion(1.3, {
      machine: [shake(7, 0.25, 0.95, 7), hop(14, 0.7, 1)],
      crank: swing([0, 0], [0.3, -180], [0.62, -360]),
      heap: [shake(9, 0.2, 0.9, 6), hop(20, 0.25, 0.6), hop(14, 0.6, 0.9)],
      loose1: [hop(120, 0.2, 0.62), swing([0.2, 0], [0.62, 360])],
      loose2: [hop(90, 0.32, 0.78), swing([0.32, 0], [0.78, -360])],
      cap: hop(20, 0.3, 0.6),
      shadow: { width: keys([0.7, 1], [0.82, 0.92], [0.95, 1]) },
    }),
  },
});

// ---- The field at sunset

const WIDTH = 900;

/** Rows of ripe wheat, larger towards the viewer. */
function wheat(top: number, rows: number, first: number) {
  return Array.from({ length: rows }, (_, row) => {
    const size = first + row * 16;
    const count = Math.ceil(WIDTH / (size * 0.62)) + 1;
    return Array.from({ length: count }, (_, i) =>
      place(emoji('sheaf-of-rice', { size }), {
        x: i * size * 0.62 + (row % 2) * size * 0.3,
        y: top + row * 34 + ((i * 29) % 17) - 8,
        angle: ((i * 41) % 16) - 8,
      }),
    ).join('');
  }).join('');
}

const field = drawing(
  WIDTH,
  1650,
  [
    sky(['#f9a35a', ['#ffcf7a', 0.28], ['#fff0b8', 0.5], '#fbd98a']),
    sun(450, 640, 430, '#fffbe0'),
    clouds([
      [1, 150, 380, 1.1, 0.7],
      [2, 720, 300, 1.2, 0.65],
      [1, 560, 520, 0.7, 0.5],
    ]),
    hill({ ridge: [770, 700, 760, 690, 760, 720], colours: ['#d9a94e', '#b98638'], rim: '#ffe9a8' }),
    plant([
      { name: 'house-with-garden', x: 170, y: 830, size: 170 },
      { name: 'deciduous-tree', x: 60, y: 820, size: 130 },
      { name: 'deciduous-tree', x: 790, y: 800, size: 150 },
      { name: 'tractor', x: 690, y: 840, size: 110 },
    ]),
    hill({ ridge: [850, 880, 850, 870, 840], colours: ['#efc25a', '#d79b36'], rim: '#fff0b0' }),
    wheat(880, 3, 66),
    hill({ ridge: [1010, 985, 1000, 985, 1015], colours: ['#c9d06a', ['#93b04a', 0.25], '#5e8a38'], rim: '#f3f7b0' }),
    ellipse(450, 1120, 330, 74, { fill: '#f0dc9a', opacity: 0.75, filter: blur(8) }),
    plant([
      { name: 'jack-o-lantern', x: 120, y: 1130, size: 120 },
      { name: 'ear-of-corn', x: 216, y: 1150, size: 76 },
      { name: 'basket', x: 786, y: 1136, size: 120 },
      { name: 'red-apple', x: 700, y: 1160, size: 52 },
      { name: 'rabbit', x: 836, y: 1250, size: 110, mirror: true },
    ]),
  ].join(''),
  { scale: 1.2 },
);

export default [
  art(
    {
      harvest_field: field,
      harvest_egg_red: egg(EGGS[0]),
      harvest_egg_orange: egg(EGGS[1]),
      harvest_egg_purple: egg(EGGS[2]),
      harvest_days: emoji('spiral-calendar'),
      machine_shadow: groundShadow(430, 60),
      machine_globe: globe,
      machine_heap: heap(),
      machine_egg1: drawing(60, 72, place(egg(EGGS[3]), { x: 30, y: 36, scale: 0.6 })),
      machine_egg2: drawing(60, 72, place(egg(EGGS[5]), { x: 30, y: 36, scale: 0.6 })),
      machine_glass: glass,
      machine_base: base,
      machine_crank: crank,
      machine_cap: cap,
    },
    {
      skeletons: { 'effect/se_eggfestivity_gacha': machine },
      sounds: {
        harvest_crank: sound(
          ...[0, 0.12, 0.24, 0.36, 0.48, 0.6].map((at) => note('knock', at % 0.24 ? 'G4' : 'C5', 0.08, { at })),
          note('air', 'C4', 0.5, { at: 0.7, volume: 0.2 }),
        ),
        harvest_won: sound(
          ...run('marimba', 'C5 E5 G5 C6', 0.08, 0.5),
          note('bell', 'E6', 1, { at: 0.34, volume: 0.3 }),
        ),
      },
    },
  ),
  art({
    harvest_banner: banner({
      sky: ['#f9a35a', '#ffd98a', '#fff3c4'],
      far: ['#d9a94e', '#b98638'],
      near: ['#e9c35a', '#c58f30'],
      things: [
        ['house-with-garden', 96, 108, 112],
        ['sheaf-of-rice', 210, 124, 84],
        ['jack-o-lantern', 300, 136, 72],
        ['rabbit', 400, 126, 92],
        ['sheaf-of-rice', 492, 124, 84],
        ['deciduous-tree', 606, 100, 128],
      ],
    }),
    harvest_nest: banner({
      sky: ['#8fd0ee', '#d5f1f7', '#f5fbe0'],
      far: ['#9ccf6a', '#74ad4f'],
      near: ['#7cc559', '#4f9c45'],
      things: [
        ['house-with-garden', 110, 96, 130],
        ['wood', 226, 138, 60],
        ['nest-with-eggs', 343, 104, 128],
        ['hatching-chick', 470, 130, 76],
        ['deciduous-tree', 590, 92, 136],
      ],
    }),
    harvest_dot: emoji('egg', { size: 28 }),
  }),
];
