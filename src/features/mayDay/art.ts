import {
  art,
  banner,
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
  type Part,
  type Pose,
  path,
  place,
  plant,
  puppet,
  rect,
  run,
  shake,
  sky,
  sound,
  sun,
  sway,
  swing,
} from '../../../tools/art';

// ---- A bush, and the hole under it

const LEAVES: [x: number, y: number, r: number][] = [
  [46, 92, 34],
  [110, 90, 36],
  [34, 62, 28],
  [122, 60, 28],
  [78, 46, 40],
  [78, 88, 40],
];

const puffs = (dx: number, dy: number, grow: number, fill: string) =>
  LEAVES.map(([x, y, r]) => circle(x + dx, y + dy, r + grow, { fill })).join('');

const bush = drawing(
  156,
  130,
  [
    puffs(0, 2, 4, '#2a6b34'),
    puffs(0, 2, 0, '#3f9a45'),
    puffs(-3, -6, -5, '#62bd52'),
    ...LEAVES.map(([x, y, r]) =>
      ellipse(x - r * 0.3, y - r * 0.45, r * 0.36, r * 0.2, { fill: '#ffffff', opacity: 0.22 }),
    ),
    place(emoji('hibiscus', { size: 42 }), { x: 48, y: 74 }),
    place(emoji('hibiscus', { size: 34 }), { x: 112, y: 54 }),
    place(emoji('hibiscus', { size: 30 }), { x: 92, y: 100 }),
  ].join(''),
);

const hole = drawing(
  164,
  74,
  [
    ellipse(82, 40, 80, 32, { fill: linear(['#f7e3ae', '#d8b472']), stroke: '#b98f55', width: 3 }),
    ellipse(82, 38, 60, 21, { fill: linear(['#5c3a1e', '#8f6236']) }),
    ellipse(82, 46, 46, 12, { fill: '#a97a48', opacity: 0.7 }),
  ].join(''),
);

const shovel = drawing(
  60,
  130,
  [
    rect(26, 18, 9, 66, 4, { fill: linear(['#d9a468', '#94602f'], true), stroke: '#6b4322', width: 2.5 }),
    path('M14 8 H46 V20 H14 Z', { fill: '#e2432f', stroke: '#8a1f14', width: 3 }),
    path('M10 78 H50 V100 Q48 122 30 126 Q12 122 10 100 Z', {
      fill: linear(['#f2f6fa', '#9fb0c0'], true),
      stroke: '#5d6d7d',
      width: 3,
    }),
  ].join(''),
);

const CLODS = [-56, -24, 20, 54];
const there: Pose = { fade: () => 1 };

/** Its origin lies on the ground. */
const dugBush = puppet({
  parts: {
    shadow: { picture: 'mayDay_shadow', at: [0, 0], opacity: 0 },
    hole: { picture: 'mayDay_hole', at: [0, 6], opacity: 0 },
    bush: { picture: 'mayDay_bush', at: [0, -8], pivot: [0.5, 0], opacity: 0 },
    shovel: { picture: 'mayDay_shovel', at: [52, 20], pivot: [0.5, 0], angle: -24, opacity: 0 },
    ...Object.fromEntries(
      CLODS.map((x, index): [string, Part] => [
        `clod${index}`,
        { picture: 'mayDay_clod', at: [x * 0.4, 20], scale: 0.7 + 0.2 * (index % 2), opacity: 0 },
      ]),
    ),
  },
  motions: {
    tree: motion(2.6, { shadow: there, bush: [there, breathe(0.022), sway(2.2)] }),
    dig: motion(1.1, {
      shadow: { fade: keys([0.5, 1], [0.7, 0]) },
      bush: [
        { fade: keys([0.62, 1], [0.74, 0]), y: keys([0.5, 0], [0.74, 60, 'out']) },
        shake(8, 0.1, 0.6, 5),
        { width: keys([0.5, 1], [0.74, 0.5]), height: keys([0.5, 1], [0.74, 0.5]) },
      ],
      hole: {
        fade: keys([0.48, 0], [0.56, 1]),
        width: keys([0.48, 0.4], [0.76, 1, 'over']),
        height: keys([0.48, 0.4], [0.76, 1, 'over']),
      },
      shovel: [
        { fade: keys([0, 0], [0.08, 1], [0.72, 1], [0.86, 0]) },
        { y: keys([0, 60], [0.2, 0, 'in'], [0.32, 34, 'out'], [0.46, 0, 'in'], [0.7, 50, 'out']) },
        swing([0.46, 0], [0.62, 44, 'out']),
      ],
      ...Object.fromEntries(
        CLODS.map((x, index): [string, Pose] => [
          `clod${index}`,
          {
            fade: keys([0.46, 0], [0.5, 1], [0.86, 1], [0.96, 0]),
            x: keys([0.46, 0], [0.94, x * 1.3, 'linear']),
            y: keys([0.46, 0], [0.68, 74 + 16 * (index % 2), 'out'], [0.94, -8, 'in']),
          },
        ]),
      ),
    }),
    hole: motion(1, { hole: there }),
    grow: motion(0.9, {
      hole: { fade: keys([0.1, 1], [0.4, 0]) },
      shadow: { fade: keys([0.2, 0], [0.5, 1]) },
      bush: [
        { fade: keys([0.12, 0], [0.2, 1]) },
        { width: keys([0.12, 0.1], [0.62, 1, 'over']), height: keys([0.12, 0.1], [0.7, 1, 'over']) },
        hop(10, 0.6, 1),
      ],
    }),
  },
});

// ---- The beach

const beach = drawing(
  900,
  1650,
  [
    sky(['#49b8ee', ['#9fdcf5', 0.2], ['#e3f7f8', 0.34], '#e3f7f8']),
    sun(210, 300, 260, '#fffbe0'),
    clouds([
      [2, 640, 250, 1.3, 0.95],
      [1, 240, 420, 0.9, 0.8],
    ]),
    rect(0, 500, 900, 260, 0, { fill: linear(['#2c9fd6', '#4fc4dc', '#a4ecdf']) }),
    ...Array.from({ length: 14 }, (_, i) =>
      path(`M${(i * 173) % 880} ${520 + i * 13} q18 -9 36 0 t36 0`, { stroke: '#ffffff', width: 4, opacity: 0.5 }),
    ),
    plant([
      { name: 'sailboat', x: 640, y: 560, size: 96 },
      { name: 'desert-island', x: 200, y: 560, size: 120 },
    ]),
    hill({ ridge: [690, 712, 690, 716, 694], colours: ['#ffffff', '#ffffff'] }),
    hill({ ridge: [704, 726, 704, 730, 708], colours: ['#fbeabc', ['#f3d798', 0.4], '#dfb56d'], rim: '#fff8df' }),
    ...Array.from({ length: 46 }, (_, i) =>
      ellipse((i * 197) % 900, 770 + ((i * 89) % 860), 5 + (i % 4) * 2, 3, { fill: '#b98f55', opacity: 0.3 }),
    ),
    plant([
      { name: 'palm-tree', x: 60, y: 800, size: 280 },
      { name: 'palm-tree', x: 850, y: 780, size: 250, mirror: true },
      { name: 'crab', x: 110, y: 1340, size: 84 },
      { name: 'spiral-shell', x: 800, y: 1330, size: 74 },
      { name: 'coconut', x: 830, y: 850, size: 60 },
    ]),
  ].join(''),
  { scale: 1.2 },
);

export default [
  art(
    {
      mayDay_beach: beach,
      mayDay_bush: bush,
      mayDay_hole: hole,
      mayDay_shovel: shovel,
      mayDay_clod: drawing(22, 20, circle(11, 10, 9, { fill: linear(['#e9c88a', '#a97a48']) })),
      mayDay_shadow: groundShadow(150, 34),
    },
    {
      skeletons: { 'effect/se_hdqd_tree': dugBush },
      sounds: {
        mayDay_dig: sound(
          note('air', 'C4', 0.16, { at: 0.18, volume: 0.3 }),
          note('knock', 'E3', 0.12, { at: 0.2 }),
          note('air', 'C4', 0.2, { at: 0.48, volume: 0.35 }),
          note('knock', 'C3', 0.14, { at: 0.5 }),
          note('bell', 'E6', 0.8, { at: 0.85, volume: 0.25 }),
        ),
        mayDay_grow: sound(...run('marimba', 'G4 B4 D5 G5', 0.07, 0.3)),
      },
    },
  ),
  art({
    mayDay_banner: banner({
      sky: ['#49b8ee', '#a9e2f5', '#e9fbf4'],
      far: ['#4fc4dc', '#2c9fd6'],
      near: ['#fbeabc', '#e2ba74'],
      things: [
        ['palm-tree', 90, 92, 150],
        ['crab', 206, 144, 64],
        ['beach-with-umbrella', 320, 112, 104],
        ['spiral-shell', 438, 142, 60],
        ['sailboat', 520, 84, 70],
        ['palm-tree', 610, 92, 150],
      ],
    }),
  }),
];
