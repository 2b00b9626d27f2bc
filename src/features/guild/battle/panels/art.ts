import {
  art,
  burst,
  card,
  circle,
  clip,
  clouds,
  compose,
  type Drawing,
  emoji,
  glow,
  group,
  keys,
  linear,
  motion,
  note,
  type Part,
  type Pose,
  path,
  place,
  puppet,
  rect,
  run,
  shade,
  sound,
  spark,
} from '../../../../../tools/art';

// ---- Camps

/** Their colours and beasts, from the first to the fourth. */
const CAMPS = [
  ['#d9483b', 'lion'],
  ['#8e57c9', 'eagle'],
  ['#3f8fdb', 'whale'],
  ['#4ba34a', 'bear'],
] as const;

/** A war banner on its pole. */
const banner = (colour: string, beast: string): Drawing =>
  compose(96, 128, [
    path('M10 8 H86', { stroke: '#5b3418', width: 8 }),
    path('M16 12 H80 V96 L64 112 L48 98 L32 112 L16 96 Z', {
      fill: linear([shade(colour, 0.25), colour, shade(colour, -0.2)]),
      stroke: shade(colour, -0.45),
      width: 4,
    }),
    path('M22 18 H74 V92 L64 102 L48 89 L32 102 L22 92 Z', { stroke: '#ffe28a', width: 2.5, opacity: 0.8 }),
    circle(48, 52, 25, { fill: '#fff3d6', stroke: '#ffe28a', width: 3 }),
    place(emoji(beast, { size: 40 }), { x: 48, y: 52 }),
    circle(10, 8, 6, { fill: '#ffcf3f', stroke: '#7c4a22', width: 2 }),
    circle(86, 8, 6, { fill: '#ffcf3f', stroke: '#7c4a22', width: 2 }),
  ]);

const banners = CAMPS.map(([colour, beast]) => banner(colour, beast));

// ---- Grades: shields of one shape, so that one covers the other when it changes

const SHIELD = 'M64 8 L112 22 V62 Q112 100 64 122 Q16 100 16 62 V22 Z';
const INNER = 'M64 20 L101 31 V62 Q101 92 64 109 Q27 92 27 62 V31 Z';

const grade = (metal: [light: string, dark: string], field: string, sign: string) =>
  compose(128, 128, [
    path(SHIELD, { fill: linear(metal), stroke: shade(metal[1], -0.45), width: 5 }),
    path(INNER, { fill: linear([shade(field, 0.25), shade(field, -0.2)]), stroke: shade(metal[1], -0.3), width: 3 }),
    path('M27 31 L64 20 V109 Q27 92 27 62 Z', { fill: '#ffffff', opacity: 0.13 }),
    place(emoji(sign, { size: 58 }), { x: 64, y: 62 }),
  ]);

const grades = [
  grade(['#e8b083', '#a4602f'], '#7f4a2b', 'axe'),
  grade(['#f4f6f8', '#9fa9b5'], '#5d6f86', 'crossed-swords'),
  grade(['#ffe487', '#e6951a'], '#b23a2e', 'bow-and-arrow'),
  grade(['#d7f6ff', '#62b5e0'], '#2c5fa8', 'gem-stone'),
  grade(['#ffe487', '#e08a12'], '#6b3aa8', 'crown'),
];

// ---- The canyon

const WIDTH = 686;
const HEIGHT = 360;

/** A wall of rock in layers, with light on its upper edge. */
const cliff = (d: string, colours: string[]) =>
  path(d, { fill: linear(colours) }) + path(d, { stroke: '#ffd9a0', width: 3, opacity: 0.35 });

/** Its sky goes on above it in the colour of its upper edge. */
const canyon = compose(
  WIDTH,
  HEIGHT,
  [
    rect(0, 0, WIDTH, HEIGHT, 0, { fill: linear(['#f7b267', '#f9cf8d', '#fbe6bd']) }),
    circle(343, 132, 92, { fill: '#fff3d0', opacity: 0.7 }),
    circle(343, 132, 62, { fill: '#fff9e6' }),
    cliff('M0 150 H90 L112 176 H196 L214 214 H300 V360 H0 Z', ['#d98b5c', '#b8653c']),
    cliff('M686 138 H600 L578 172 H500 L476 210 H392 V360 H686 Z', ['#d98b5c', '#b8653c']),
    cliff('M0 56 H66 L84 96 H132 L146 178 H176 L196 268 H260 V360 H0 Z', ['#c06b3e', '#8c4526']),
    cliff('M686 40 H628 L612 92 H560 L544 176 H512 L494 268 H430 V360 H686 Z', ['#c06b3e', '#8c4526']),
    ...[112, 152, 206, 244].flatMap((y, index) => [
      path(`M0 ${y} H${70 + 28 * index}`, { stroke: '#6f3219', width: 5, opacity: 0.28 }),
      path(`M686 ${y} H${622 - 28 * index}`, { stroke: '#6f3219', width: 5, opacity: 0.28 }),
    ]),
    path('M0 300 Q160 262 343 276 T686 296 V360 H0 Z', { fill: linear(['#e3a566', '#c27c42']) }),
    place(emoji('cactus', { size: 46 }), { x: 226, y: 268 }),
    place(emoji('rock', { size: 54 }), { x: 474, y: 282 }),
    ...banners.map((drawn, index) =>
      place(drawn, { x: [58, 152, 534, 628][index], y: [236, 256, 256, 236][index], scale: 1.12 }),
    ),
  ],
  { scale: 1.5 },
);

/** Goes on above it, where the screen is tall. */
const canyonSky = compose(WIDTH, 440, [
  clouds([
    [1, 150, 330, 1.1, 0.75],
    [2, 560, 240, 1.3, 0.7],
    [2, 250, 120, 0.8, 0.5],
    [1, 610, 60, 0.7, 0.4],
  ]),
  ...[
    [330, 236, 26],
    [388, 204, 18],
    [282, 196, 15],
  ].map(([x, y, span]) =>
    path(
      `M${x - span} ${y - span / 3} Q${x - span / 2} ${y - span / 1.6} ${x} ${y} Q${x + span / 2} ${y - span / 1.6} ${x + span} ${y - span / 3}`,
      {
        stroke: '#8c4526',
        width: 4,
        opacity: 0.6,
      },
    ),
  ),
]);

/** The top of a dialog: the canyon's floor, with room for what the dialog is about. */
const ridge = compose(
  626,
  150,
  [
    group(
      [
        rect(0, 0, 626, 150, 0, { fill: linear(['#f7b267', '#fbe0b0']) }),
        cliff('M0 26 H60 L78 58 H130 L150 96 H210 V150 H0 Z', ['#c06b3e', '#8c4526']),
        cliff('M626 20 H568 L550 54 H496 L476 96 H416 V150 H626 Z', ['#c06b3e', '#8c4526']),
        path('M0 122 Q180 100 313 108 T626 120 V150 H0 Z', { fill: linear(['#e3a566', '#c98448']) }),
      ].join(''),
      { clip: clip(rect(0, 0, 626, 150, 22, { fill: '#fff' })) },
    ),
    rect(2, 2, 622, 146, 21, { stroke: '#a5673a', width: 4 }),
  ],
  { scale: 1.5 },
);

// ---- How grades change, and buildings grow

/** Each grade as the old or as the new one. */
const gradesAs = (role: 'old' | 'new') =>
  Object.fromEntries(
    grades.map((_, index): [string, Part] => [`${role}${index + 1}`, { picture: `gvg_grade${index + 1}`, opacity: 0 }]),
  );

/** The new grade falls into its place, in a flash. */
function change(from: number, to: number) {
  const size = keys([0, 2.4], [0.45, 0.92, 'in'], [0.6, 1.08, 'out'], [0.75, 1]);
  const poses: Record<string, Pose> = {
    light: { fade: keys([0.3, 0], [0.5, 1], [1.1, 0]), width: keys([0, 1], [1.1, 2]), height: keys([0, 1], [1.1, 2]) },
    [`old${from}`]: { fade: keys([0, 1], [0.45, 1], [0.5, 0]) },
    [`new${to}`]: { fade: keys([0, 0], [0.2, 1]), width: size, height: size },
  };
  return motion(1.2, poses);
}

const changes = grades.flatMap((_, from) =>
  grades.flatMap((_, to) =>
    from > to || to === from + 1 ? [[`${from + 1}_${to + 1}`, change(from + 1, to + 1)] as const] : [],
  ),
);

/** The camp's banner is raised over the building. */
const raise = (camp: number) =>
  motion(1.4, {
    light: {
      fade: keys([0, 0], [0.3, 1], [1.3, 0]),
      width: keys([0, 1], [1.4, 2.6]),
      height: keys([0, 1], [1.4, 2.6]),
    },
    [`banner${camp}`]: {
      y: keys([0, -90], [0.4, 30, 'out'], [0.6, 20]),
      fade: keys([0, 0], [0.15, 1], [1.1, 1], [1.4, 0]),
    },
    arrow: { y: keys([0.2, -60], [0.9, 50, 'out']), fade: keys([0.2, 0], [0.4, 1], [1, 1], [1.3, 0]) },
  });

export default [
  art(
    {
      ...Object.fromEntries(grades.map((drawn, index) => [`gvg_grade${index + 1}`, drawn])),
      ...Object.fromEntries(banners.map((drawn, index) => [`gvg_camp${index + 1}_b`, drawn])),
      gvg_monster_b: banner('#e8932f', 'goblin'),
      gvg_glow: glow(180, '#ffe9a0'),
      gvg_spark: spark(36),
      gvg_up: compose(64, 64, [
        path('M32 6 L58 34 H44 V58 H20 V34 H6 Z', {
          fill: linear(['#b6f07a', '#4bb53c']),
          stroke: '#286d28',
          width: 4,
        }),
      ]),
      gvg_chest: emoji('wrapped-gift', { size: 64 }),
      gvg_ranking: emoji('trophy', { size: 64 }),
      gvg_season: emoji('sports-medal', { size: 64 }),
      gvg_swords: emoji('crossed-swords', { size: 88 }),
      gvg_flag: emoji('triangular-flag', { size: 88 }),
      gvg_alarmed: card(72, 16, { edge: '#b23a2e', top: '#ffd9c4', bottom: '#f4ab92', thick: 3 }),
      gvg_hourglass: emoji('hourglass-not-done', { size: 88 }),
      gvg_ridge: ridge,
      // Slabs of sandstone that rows lie on; the player's own shines.
      gvg_slab: card(72, 16, { edge: '#b97e4a', top: '#fdebcb', bottom: '#f2d3a2', thick: 3 }),
      gvg_slab_on: card(72, 16, { edge: '#d98a1c', top: '#fff5c9', bottom: '#ffdf8a', thick: 4 }),
      gvg_slab_dark: card(72, 16, { edge: '#8f5a33', top: '#d9b084', bottom: '#c6935f', thick: 3 }),
    },
    {
      skeletons: {
        'spine/se_guildrank': puppet({
          parts: { ...gradesAs('old'), light: { picture: 'gvg_glow', opacity: 0 }, ...gradesAs('new') },
          motions: Object.fromEntries(changes),
        }),
        'spine/se_guildwar_buildinglvup': puppet({
          parts: {
            light: { picture: 'gvg_glow', opacity: 0 },
            ...Object.fromEntries(
              banners.map((_, index) => [`banner${index + 1}`, { picture: `gvg_camp${index + 1}_b`, opacity: 0 }]),
            ),
            arrow: { picture: 'gvg_up', at: [64, 0], opacity: 0 },
          },
          motions: Object.fromEntries(banners.map((_, index) => [`come${index + 1}`, raise(index + 1)])),
        }),
        'effect/gvg_victory': burst('gvg_glow', 'gvg_spark', 220),
      },
      sounds: {
        gvg_horn: sound(
          ...run('flute', 'C4 G4 C5', 0.16, 0.7, { volume: 0.32 }),
          note('bass', 'C3', 0.9, { volume: 0.3 }),
        ),
      },
    },
  ),
  art({ gvg_canyon_entry: canyon, gvg_canyon_sky: canyonSky }),
];
