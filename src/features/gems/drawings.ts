import {
  clip,
  type Drawing,
  drawing,
  ellipse,
  emoji,
  glow,
  group,
  linear,
  nest,
  path,
  place,
  radial,
  rect,
  shade,
  star,
} from '../../../tools/art';
import { cellsOf } from '../../items/gemShape';
import { BLUEPRINTS } from './blueprints';
import { GEM_KINDS, RAINBOW_GEM } from './shapes';

const COLORS = { red: '#ee4256', yellow: '#ffbe2b', blue: '#3a8ff2', green: '#35b95a' };
const ALL = Object.values(COLORS);

const WIDTH = 88;
const HEIGHT = 96;

/** A cut stone, one cell of a gem. It stands a little out of the board: the row below it covers its foot. */
function jewel(colour: string): Drawing {
  const facet = (d: string, amount: number) => path(d, { fill: shade(colour, amount) });
  return drawing(
    WIDTH,
    HEIGHT,
    rect(2, 10, 84, 84, 15, { fill: shade(colour, -0.55) }) +
      rect(2, 2, 84, 83, 15, { fill: linear([shade(colour, 0.3), colour]) }) +
      group(
        facet('M2 2 H86 L66 22 H22 Z', 0.5) +
          facet('M2 2 L22 22 V64 L2 86 Z', 0.22) +
          facet('M86 2 L66 22 V64 L86 86 Z', -0.12) +
          facet('M2 86 L22 64 H66 L86 86 Z', -0.26) +
          rect(22, 22, 44, 42, 7, { fill: linear([shade(colour, 0.42), shade(colour, 0.02)]) }) +
          path('M26 50 L48 26 H60 L30 60 Z', { fill: '#ffffff', opacity: 0.32 }),
        { clip: clip(rect(2, 2, 84, 83, 15, { fill: '#000' })) },
      ) +
      ellipse(18, 14, 9, 5, { fill: '#ffffff', opacity: 0.8, more: 'transform="rotate(-30 18 14)"' }),
  );
}

const RAINBOW = ['#ee4256', '#ff9a3c', '#ffd83a', '#4fc96a', '#3a8ff2', '#9a63e8'];

/** The whole gem, for shops and lists that don't know its colours yet. */
function kindPicture(id: number, shape: string): Drawing {
  const cells = cellsOf(shape);
  const lines = shape.split('\n');
  const scale = Math.min(0.42, 0.96 / Math.max(lines.length, lines[0].length));
  const size = 84 * scale;
  const parts = cells.map(({ x, y }, index) => {
    const colour = id === RAINBOW_GEM ? COLORS.red : ALL[(id + index) % ALL.length];
    return place(jewel(colour), {
      x: 48 + (x - (lines[0].length - 1) / 2) * size,
      y: 48 + (y - (lines.length - 1) / 2) * size,
      scale,
    });
  });
  return drawing(96, 96, parts.join('') + (id === RAINBOW_GEM ? sparkle(66, 32, 16) + sparkle(32, 66, 9) : ''));
}

const sparkle = (x: number, y: number, r: number) =>
  path(
    `M${x} ${y - r} Q${x} ${y} ${x + r} ${y} Q${x} ${y} ${x} ${y + r} Q${x} ${y} ${x - r} ${y} Q${x} ${y} ${x} ${y - r} Z`,
    {
      fill: '#ffffff',
    },
  );

/** The sign of the gem slot; a glint runs over it. */
const GLINTS = [0, 1, 2, 3, 0];
function emblem(glint: number): Drawing {
  const small = (colour: string, x: number, y: number) => place(jewel(colour), { x, y, scale: 0.36 });
  return drawing(
    96,
    96,
    small(COLORS.blue, 33, 32) +
      small(COLORS.yellow, 63, 32) +
      small(COLORS.red, 33, 62) +
      small(COLORS.green, 63, 62) +
      (glint ? sparkle(20 + glint * 16, 76 - glint * 16, 15) : ''),
  );
}

// ---- What blueprints count

const rule = (body: string) => drawing(48, 48, body);
const stone = (colour: string) => place(jewel(colour), { x: 24, y: 25, scale: 0.48 });
const blocks = (colour: string, places: [x: number, y: number][], scale = 0.22) =>
  places.map(([x, y]) => place(jewel(colour), { x, y, scale })).join('');
const grid = (count: number, gap: number): [number, number][] =>
  Array.from({ length: count * count }, (_, i) => [
    24 + ((i % count) - (count - 1) / 2) * gap,
    24 + (Math.floor(i / count) - (count - 1) / 2) * gap,
  ]);

const rules = {
  icon_gemRuleRed: rule(stone(COLORS.red)),
  icon_gemRuleYellow: rule(stone(COLORS.yellow)),
  icon_gemRuleBlue: rule(stone(COLORS.blue)),
  icon_gemRuleGreen: rule(stone(COLORS.green)),
  icon_gemRuleEmpty: rule(
    rect(6, 6, 36, 36, 8, { fill: '#d9bd8c', opacity: 0.5 }) +
      rect(6, 6, 36, 36, 8, { stroke: '#8a6238', width: 3, more: 'stroke-dasharray="7 6"' }),
  ),
  icon_gemRuleGem: rule(blocks('#b06be8', [[15, 14], [15, 33], [34, 33]], 0.23)), // biome-ignore format: places
  icon_gemRuleTile: rule(stone('#c9c2d6')),
  icon_gemRuleFull: rule(rect(2, 2, 44, 44, 8, { fill: '#8a5a30' }) + blocks('#ffbe2b', grid(3, 13.5), 0.16)),
  icon_gemRuleRainbow: rule(
    RAINBOW.map((colour, i) => ellipse(24, 30, 21 - i * 2.6, 21 - i * 2.6, { fill: colour })).join('') +
      ellipse(24, 30, 6, 6, { fill: '#ffffff' }) +
      sparkle(38, 12, 8),
  ),
};

// ---- Blueprints

const OAK = { outline: '#5f3518', light: '#d69c5c', base: '#a86b38' };
const SPOTS = 4;
/** Middle of a board's spot in its picture. */
const spot = (at: number) => 24 + at * 14.6;

/** A wooden tray with some gems in it, as in the workshop, and a seal of its own. */
function blueprint(seal: string, index: number): Drawing {
  const { shape } = GEM_KINDS[index];
  const everywhere = Array.from({ length: SPOTS * SPOTS }, (_, i) => [i % SPOTS, Math.floor(i / SPOTS)]);
  const holes = everywhere.map(([x, y]) => rect(spot(x) - 6.4, spot(y) - 6.4, 12.8, 12.8, 3, { fill: '#2c62ad' }));
  const gems = cellsOf(shape).map(({ x, y }, i) =>
    place(jewel(ALL[(index + i) % ALL.length]), { x: spot(x), y: spot(y) + 0.6, scale: 0.165 }),
  );
  return drawing(
    96,
    96,
    rect(8, 9, 76, 78, 10, { fill: OAK.outline }) +
      rect(8, 6, 76, 76, 10, { fill: linear([OAK.light, OAK.base]) }) +
      rect(14, 14, 64, 64, 6, { fill: '#173a70' }) +
      holes.join('') +
      gems.join('') +
      ellipse(76, 76, 14, 14, { fill: shade(seal, -0.35) }) +
      ellipse(76, 74, 14, 14, { fill: linear([shade(seal, 0.3), seal]) }) +
      place(star(40, 'gold'), { x: 76, y: 74, scale: 0.46 }),
  );
}

// ---- The workshop

/** A jeweller's bench by lamplight. */
const bench = drawing(
  900,
  1650,
  rect(0, 0, 900, 1650, 0, { fill: linear(['#2b2346', ['#3c2f5e', 0.35], ['#4a3a6e', 0.55], '#2d2449']) }) +
    Array.from({ length: 7 }, (_, i) =>
      path(`M${i * 150} 0 Q${i * 150 + 60} 800 ${i * 150 - 20} 1650`, { stroke: '#ffffff', width: 34, opacity: 0.025 }),
    ).join('') +
    ellipse(450, 330, 620, 520, {
      fill: radial([
        ['#ffdf9a', 0, 0.5],
        ['#ffcf7a', 0.5, 0.16],
        ['#ffcf7a', 1, 0],
      ]),
    }),
  { scale: 1.1 },
);

const SHELVES = [
  ['hammer', 'magnifying-glass-tilted-left', 'gem-stone', 'balance-scale', 'alembic'],
  ['books', 'ring', 'candle', 'amphora', 'old-key'],
  ['toolbox', 'crystal-ball', 'crown', 'scroll', 'hourglass-done'],
];

/** What a jeweller has on his wall. Higher screens show more of it. */
const shelves = drawing(
  734,
  450,
  SHELVES.map((things, row) => {
    const y = 400 - row * 150;
    return [
      ...things.map((name, i) => place(emoji(name, { size: 88 }), { x: 103 + i * 132, y: y - 44 })),
      rect(24, y + 7, 686, 8, 4, { fill: '#120c22', opacity: 0.4 }),
      rect(24, y - 3, 686, 14, 6, { fill: linear([OAK.light, OAK.base]) }),
    ].join('');
  }).join(''),
  { scale: 1.2 },
);

/** The tray around the board. */
const tray = drawing(
  120,
  120,
  nest(120, 120, 30, [
    { inset: 0, top: 6, fill: '#120c22', opacity: 0.45 },
    { inset: 0, bottom: 6, fill: OAK.outline },
    { inset: 2, bottom: 6, fill: linear([OAK.light, OAK.base]) },
    { inset: 5, bottom: 6, stroke: '#ffe2a6', width: 1.6, opacity: 0.7 },
    { inset: 16, bottom: 6, fill: '#4d2b14' },
    { inset: 18, top: 3, bottom: 6, fill: linear(['#29427a', '#35559a']) },
  ]),
  { sliced: 46 },
);

/** A free cell, drawn on blue paper. */
const cell = drawing(
  84,
  84,
  rect(3, 3, 78, 78, 12, { fill: '#ffffff', opacity: 0.07 }) +
    rect(3, 3, 78, 78, 12, { stroke: '#bcd6ff', width: 2, opacity: 0.5 }) +
    path('M42 34 V50 M34 42 H50', { stroke: '#bcd6ff', width: 2, opacity: 0.45 }),
);

/** Where a gem ends. */
const edge = drawing(8, 84, rect(1, 0, 6, 84, 3, { fill: '#1c1030', opacity: 0.75 }));

const paper = drawing(
  120,
  120,
  nest(120, 120, 16, [
    { inset: 0, top: 5, fill: '#120c22', opacity: 0.4 },
    { inset: 0, bottom: 5, fill: '#c9a368' },
    { inset: 2, bottom: 5, fill: linear(['#fff6dd', '#f4e2b8']) },
    { inset: 8, bottom: 5, stroke: '#d8b778', width: 1.6, opacity: 0.8 },
  ]),
  { sliced: 40 },
);

/** The crucible in which three gems melt into one. */
const crucible = drawing(
  460,
  400,
  ellipse(230, 352, 190, 34, { fill: '#120c22', opacity: 0.4 }) +
    path('M70 190 Q60 340 170 352 H290 Q400 340 390 190 Z', { fill: linear(['#6d6480', '#3a3350']) }) +
    path('M92 210 Q92 320 176 336', { stroke: '#b8aed0', width: 8, opacity: 0.5 }) +
    ellipse(230, 190, 172, 48, { fill: '#8f84a8' }) +
    ellipse(230, 190, 150, 38, { fill: linear(['#ff8a2a', '#ffd23e']) }) +
    ellipse(230, 186, 110, 22, { fill: '#fff3b0', opacity: 0.75 }) +
    place(emoji('fire', { size: 120 }), { x: 130, y: 344 }) +
    place(emoji('fire', { size: 150 }), { x: 230, y: 336 }) +
    place(emoji('fire', { size: 120 }), { x: 330, y: 344 }),
);

const holder = drawing(
  128,
  128,
  ellipse(64, 68, 60, 58, { fill: '#120c22', opacity: 0.4 }) +
    ellipse(64, 62, 60, 60, { fill: linear(['#ffe08a', '#c98a1e']) }) +
    ellipse(64, 62, 52, 52, { fill: linear(['#3a2c5c', '#5a4788']) }),
);

export const jewels = Object.fromEntries(
  Object.entries(COLORS).map(([name, colour]) => [`gem_big_${name}`, jewel(colour)]),
);
export const kinds = Object.fromEntries(GEM_KINDS.map(({ id, shape }) => [`gem_${id}`, kindPicture(id, shape)]));
export const emblems = Object.fromEntries(GLINTS.map((glint, index) => [`gem_slot_${index + 1}`, emblem(glint)]));
export const blueprints = Object.fromEntries(
  BLUEPRINTS.map(({ seal }, index) => [`blueprint_${index + 1}`, blueprint(seal, index)]),
);
export const ruleIcons = rules;
export const workshop = {
  gem_bench: bench,
  gem_shelves: shelves,
  gem_tray: tray,
  gem_cell: cell,
  gem_edge: edge,
  gem_paper: paper,
  gem_crucible: crucible,
  gem_holder: holder,
  gem_light: glow(96),
  gem_spark: drawing(32, 32, sparkle(16, 16, 15)),
};
