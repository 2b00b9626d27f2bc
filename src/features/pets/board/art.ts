import {
  art,
  breathe,
  circle,
  clip,
  clouds,
  type Drawing,
  drawing,
  ellipse,
  emoji,
  group,
  hill,
  keys,
  linear,
  type Motion,
  motion,
  nest,
  note,
  type Part,
  type Pose,
  path,
  place,
  plant,
  puppet,
  rect,
  run,
  shade,
  shake,
  sky,
  soft,
  sound,
  sun,
  sway,
} from '../../../../tools/art';

// ---- The garden

/** Sky and hills above, where the fighter stands; calm grass below the board. */
const garden = drawing(
  900,
  1650,
  [
    sky(['#7cc8f2', ['#c9ecfb', 0.24], '#c9ecfb']),
    sun(200, 250, 260, '#fff6cf'),
    clouds([
      [2, 120, 210, 1.1, 0.9],
      [1, 720, 170, 1, 0.9],
      [2, 500, 250, 0.7, 0.7],
    ]),
    hill({ ridge: [360, 320, 350, 300, 345, 310, 350], colours: ['#a9dba0', ['#93cf90', 0.1], '#93cf90'] }),
    plant([
      { name: 'deciduous-tree', x: 80, y: 372, size: 120, opacity: 0.9 },
      { name: 'house-with-garden', x: 790, y: 366, size: 120, opacity: 0.95 },
      { name: 'evergreen-tree', x: 690, y: 352, size: 74, opacity: 0.9 },
    ]),
    hill({
      ridge: [400, 385, 392, 384, 394, 382, 398],
      colours: ['#b5e784', ['#93d566', 0.14], ['#7cc559', 0.6], '#69b34d'],
      rim: '#e2f9b8',
    }),
    plant([
      { name: 'tulip', x: 108, y: 690, size: 54 },
      { name: 'sunflower', x: 806, y: 620, size: 70 },
      { name: 'mushroom', x: 800, y: 1010, size: 48 },
      { name: 'hibiscus', x: 96, y: 1120, size: 50 },
      { name: 'rock', x: 70, y: 1380, size: 60 },
    ]),
  ].join(''),
  { scale: 1.1 },
);

const OAK = { outline: '#6b3f1f', light: '#e0ae72', base: '#b9804a' };

/** The tray with all cells. */
const tray = drawing(
  96,
  96,
  nest(96, 96, 34, [
    { inset: 0, top: 4, fill: '#2f4a1c', opacity: 0.3 },
    { inset: 0, bottom: 4, fill: OAK.outline },
    { inset: 2, bottom: 4, fill: linear([OAK.light, OAK.base]) },
    { inset: 11, bottom: 4, fill: '#7a4d28' },
    { inset: 12, top: 3, bottom: 4, fill: linear(['#9ad46c', '#b4e588']) },
  ]),
  { sliced: 42 },
);

/** A nest in the grass, on which a pet stands. */
const nestPicture = drawing(
  134,
  134,
  rect(3, 3, 128, 128, 24, { fill: '#e9f9cb', opacity: 0.42 }) +
    rect(3, 3, 128, 128, 24, { stroke: '#6fae4a', width: 2, opacity: 0.5 }) +
    ellipse(67, 107, 52, 17, { fill: '#8a5a30' }) +
    ellipse(67, 104, 52, 17, { fill: linear(['#e8bf80', '#c4904f']) }) +
    ellipse(67, 103, 40, 11, { fill: '#9c6a38' }) +
    ellipse(67, 105, 38, 9, { fill: '#f6e0ae' }) +
    path('M18 104 q10 8 22 10 M116 104 q-10 9 -24 11 M52 119 q14 3 30 0', {
      stroke: '#fbe6b6',
      width: 2.4,
      opacity: 0.8,
    }),
);

const cushion = drawing(
  112,
  112,
  ellipse(56, 86, 50, 19, { fill: shade('#e07a9a', -0.4) }) +
    ellipse(56, 82, 50, 19, { fill: linear(['#ffb7cb', '#e07a9a']) }) +
    ellipse(56, 79, 36, 11, { fill: '#ffd9e4', opacity: 0.8 }),
);

/** Where the one stands who fights. */
const podium = drawing(
  260,
  120,
  ellipse(130, 80, 128, 38, { fill: '#2f4a1c', opacity: 0.28 }) +
    path('M8 52 V72 A122 36 0 0 0 252 72 V52 Z', { fill: linear(['#b9804a', '#8b5a2e']) }) +
    ellipse(130, 52, 122, 36, { fill: linear(['#ffe9ae', '#f3c55e']) }) +
    ellipse(130, 50, 104, 28, { fill: linear(['#f7d889', '#ffedba']) }) +
    place(emoji('crossed-swords', { size: 46 }), { x: 130, y: 92 }),
);

// ---- Eggs

const WIDTH = 96;
const HEIGHT = 120;
const SHELL = 'M48 4 C70 4 92 42 92 72 A44 44 0 0 1 4 72 C4 42 26 4 48 4 Z';
const CRACK = 'L92 62 L78 72 L66 58 L54 74 L42 58 L30 72 L18 58 L4 68';

interface Shell {
  colour: string;
  marks: string;
}

const dots = (colour: string, places: [x: number, y: number, r: number][]) =>
  places.map(([x, y, r]) => circle(x, y, r, { fill: colour })).join('');

const SHELLS: Shell[] = [
  {
    colour: '#fff1d6',
    marks: dots('#e8c48c', [
      [30, 40, 7],
      [64, 30, 5],
      [70, 62, 8],
      [26, 78, 8],
      [52, 92, 6],
      [50, 56, 4],
    ]),
  },
  {
    colour: '#7cc7f4',
    marks: dots('#f3fbff', [
      [28, 42, 8],
      [62, 32, 6],
      [74, 66, 9],
      [24, 80, 9],
      [54, 94, 8],
      [48, 60, 5],
    ]),
  },
  {
    colour: '#a878e8',
    marks: [
      [30, 46, 0.36],
      [66, 40, 0.28],
      [70, 78, 0.4],
      [34, 88, 0.3],
    ]
      .map(([x, y, size]) => path(star(x, y, 32 * size), { fill: '#ffe27a' }))
      .join(''),
  },
  {
    colour: '#f2684a',
    marks:
      path(
        'M4 62 q11 14 22 0 q11 14 22 0 q11 14 22 0 q11 14 22 0 V80 q-11 14 -22 0 q-11 14 -22 0 q-11 14 -22 0 q-11 14 -22 0 Z',
        {
          fill: '#ffc24a',
        },
      ) +
      dots('#ffd98a', [
        [36, 34, 5],
        [58, 30, 5],
        [48, 46, 5],
        [40, 100, 5],
        [60, 100, 5],
      ]),
  },
];

function star(x: number, y: number, r: number) {
  const points = Array.from({ length: 10 }, (_, i) => {
    const angle = (i / 10) * 2 * Math.PI - Math.PI / 2;
    const far = i % 2 ? r * 0.45 : r;
    return `${x + Math.cos(angle) * far} ${y + Math.sin(angle) * far}`;
  });
  return `M${points.join(' L')} Z`;
}

/** One half of an egg, in a box as large as the whole one. */
function half({ colour, marks }: Shell, isTop: boolean): Drawing {
  const edge = isTop ? `M0 0 H96 V62 ${CRACK} L0 68 Z` : `M96 120 V62 ${CRACK} L0 68 V120 Z`;
  const whole =
    soft(SHELL, colour) +
    group(marks, { clip: clip(`<path d="${SHELL}"/>`), opacity: 0.9 }) +
    ellipse(32, 36, 9, 16, { fill: '#ffffff', opacity: 0.5, more: 'transform="rotate(24 32 36)"' }) +
    path(SHELL, { stroke: shade(colour, -0.42), width: 3 });
  return drawing(WIDTH, HEIGHT, group(whole, { clip: clip(`<path d="${edge}"/>`) }));
}

const shells = Object.fromEntries(
  SHELLS.flatMap((shell, index) => [
    [`pet_egg${index + 1}_top`, half(shell, true)],
    [`pet_egg${index + 1}_bottom`, half(shell, false)],
  ]),
);

const grow = (curve: (time: number) => number): Pose => ({ width: curve, height: curve });

/** "stand1" to "stand4": the egg stirs; "open1" to "open4": it breaks, and a new one comes. */
function eggs() {
  const parts: Record<string, Part> = {
    light: { picture: 'ui_glow', at: [0, 56], tint: '#fff3b0', opacity: 0, scale: 0.9 },
  };
  const motions: Record<string, Motion> = {};
  for (const [index] of SHELLS.entries()) {
    const number = index + 1;
    const egg = `egg${number}`;
    const [bottom, top] = [`bottom${number}`, `top${number}`];
    parts[egg] = {};
    parts[bottom] = { parent: egg, picture: `pet_egg${number}_bottom`, pivot: [0.5, 0], opacity: 0 };
    parts[top] = { parent: egg, picture: `pet_egg${number}_top`, pivot: [0.5, 0], opacity: 0 };
    const isThere: Pose = { fade: () => 1 };
    motions[`stand${number}`] = motion(1.6, {
      [egg]: [sway(7, 0, 2), breathe(0.03, 0.1, 2)],
      [top]: isThere,
      [bottom]: isThere,
    });
    const back = keys([0.74, 0], [1, 1, 'over']);
    const isBack = (time: number) => time > 0.74;
    motions[`open${number}`] = motion(0.62, {
      [egg]: [shake(9, 0, 0.4, 4), grow((time) => (isBack(time) ? back(time) : 1))],
      [top]: {
        y: (time) => (isBack(time) ? 0 : keys([0.38, 0], [0.68, 86, 'out'])(time)),
        turn: (time) => (isBack(time) ? 0 : keys([0.38, 0], [0.72, 70, 'out'])(time)),
        fade: (time) => (isBack(time) ? 1 : keys([0.5, 1], [0.72, 0])(time)),
      },
      [bottom]: { fade: (time) => (isBack(time) ? 1 : keys([0.54, 1], [0.72, 0])(time)) },
      light: [{ fade: keys([0.3, 0], [0.44, 1], [0.8, 0]) }, grow(keys([0.3, 0.3], [0.7, 1.3, 'out']))],
    });
  }
  return puppet({ parts, motions });
}

// ---- What happens on the board

const SPARKS = 9;
const TINTS = ['#ffe27a', '#ff9fc0', '#9fe8ff'];
const sparks = Array.from({ length: SPARKS }, (_, index) => `spark${index}`);

/** Sparks that fly out from the middle, or in a swirl. */
function spray(far: number, turns = 0): Record<string, Pose[]> {
  return Object.fromEntries(
    sparks.map((name, index) => {
      const way = keys([0.1, 16], [1, far + (index % 3) * 18, 'out']);
      const angle = (time: number) => (index / SPARKS + turns * time) * 2 * Math.PI;
      return [
        name,
        [
          {
            x: (time) => Math.cos(angle(time)) * way(time),
            y: (time) => Math.sin(angle(time)) * way(time),
            fade: keys([0.08, 0], [0.14, 1], [0.6, 1], [1, 0]),
          },
          grow(keys([0.1, 1.1], [1, 0.3])),
        ],
      ];
    }),
  );
}

/** "mix": a pet has hatched; "merge": two have become one; "mystery": one has turned into another. */
const arrival = puppet({
  parts: {
    glow: { picture: 'ui_glow', at: [0, 40], tint: '#fff3c0', opacity: 0 },
    beam: { picture: 'ui_beam', at: [0, -14], pivot: [0.5, 0], tint: '#d9a6ff', scale: 0.7, opacity: 0 },
    ring: { picture: 'ui_ring', at: [0, 40], tint: '#ffe08a', opacity: 0 },
    ...Object.fromEntries(
      sparks.map((name, index) => [
        name,
        { picture: 'ui_spark', at: [0, 40], tint: TINTS[index % TINTS.length], scale: 0.6, opacity: 0 } as Part,
      ]),
    ),
    shellLeft: { picture: 'pet_egg1_bottom', at: [0, 12], scale: 0.4, opacity: 0 },
    shellRight: { picture: 'pet_egg1_top', at: [0, 30], scale: 0.4, opacity: 0 },
  },
  motions: {
    mix: motion(0.58, {
      glow: [{ fade: keys([0, 1], [1, 0]) }, grow(keys([0, 0.3], [0.5, 0.9, 'out']))],
      ring: [{ fade: keys([0, 0.9], [0.8, 0]) }, grow(keys([0, 0.2], [0.8, 0.8, 'out']))],
      shellLeft: {
        x: keys([0, 0], [1, -70, 'out']),
        turn: keys([0, 0], [1, 160]),
        fade: keys([0, 1], [0.7, 1], [1, 0]),
      },
      shellRight: {
        x: keys([0, 0], [1, 70, 'out']),
        turn: keys([0, 0], [1, -160]),
        fade: keys([0, 1], [0.7, 1], [1, 0]),
      },
      ...spray(70),
    }),
    merge: motion(0.75, {
      glow: [{ fade: keys([0, 1], [0.25, 1], [1, 0]) }, grow(keys([0, 0.4], [0.2, 1.15, 'out'], [1, 0.8]))],
      ring: [{ fade: keys([0, 1], [0.7, 0]) }, grow(keys([0, 0.2], [0.7, 1.05, 'out']))],
      ...spray(92, 0.12),
    }),
    mystery: motion(1, {
      beam: { fade: keys([0, 0], [0.15, 1], [0.7, 0.8], [1, 0]), height: keys([0, 0.1], [0.3, 1, 'out']) },
      glow: [{ fade: keys([0, 0.8], [1, 0]) }, grow(keys([0, 0.4], [0.4, 1, 'out']))],
      ...spray(76, 0.8),
    }),
  },
});

/** Over a pet that eats ("expup") and one that rises ("lvup"). */
const growth = puppet({
  parts: {
    beam: { picture: 'ui_beam', at: [0, -50], pivot: [0.5, 0], tint: '#ffe27a', scale: 0.7, opacity: 0 },
    ring: { picture: 'ui_ring', at: [0, -40], tint: '#fff0a0', opacity: 0 },
    arrow: { picture: 'ui_up', at: [0, 20], scale: 1.8, opacity: 0 },
    ...Object.fromEntries(
      [0, 1, 2].map((index) => [
        `heart${index}`,
        { picture: 'pet_heart', at: [(index - 1) * 30, 0], opacity: 0 } as Part,
      ]),
    ),
  },
  motions: {
    expup: motion(
      0.9,
      Object.fromEntries(
        [0, 1, 2].map((index) => [
          `heart${index}`,
          {
            y: keys([index * 0.12, 0], [0.7 + index * 0.12, 74, 'out']),
            fade: keys([index * 0.12, 0], [0.15 + index * 0.12, 1], [0.5 + index * 0.12, 1], [0.75 + index * 0.12, 0]),
          } as Pose,
        ]),
      ),
    ),
    lvup: motion(0.9, {
      beam: { fade: keys([0, 0], [0.15, 1], [0.7, 0.9], [1, 0]), height: keys([0, 0.1], [0.35, 1, 'out']) },
      ring: [{ fade: keys([0, 1], [0.6, 0]), height: () => 0.35 }, grow(keys([0, 0.2], [0.6, 0.8, 'out']))],
      arrow: { fade: keys([0.1, 0], [0.25, 1], [0.8, 1], [1, 0]), y: keys([0.1, -40], [0.6, 30, 'out'], [1, 44]) },
    }),
  },
});

export default art(
  {
    pet_garden: garden,
    pet_tray: tray,
    pet_nest: nestPicture,
    pet_cushion: cushion,
    pet_podium: podium,
    pet_heart: emoji('red-heart', { size: 30 }),
    ...shells,
  },
  {
    skeletons: { 'effect/pet_eggs': eggs(), 'effect/se_pet_upgrade': arrival, 'effect/pet_growth': growth },
    sounds: {
      pet_hatch: sound(
        note('knock', 'E5', 0.08),
        note('knock', 'G5', 0.08, { at: 0.12 }),
        note('knock', 'C6', 0.12, { at: 0.24 }),
      ),
      pet_merge: sound(
        ...run('marimba', 'C5 E5 G5 C6', 0.055, 0.5, { volume: 0.3 }),
        note('air', 'G5', 0.35, { volume: 0.08 }),
      ),
      pet_eat: sound(...run('marimba', 'G4 B4 D5', 0.09, 0.3, { volume: 0.25 })),
      pet_rise: sound(...run('bell', 'E5 G5 B5 E6', 0.08, 0.6, { volume: 0.2 })),
    },
  },
);
