/*
 * Draws the guild's pictures as vector shapes and emoji, and adds one moving torch and one sound.
 * Small builders return either fragments of markup, which are joined into larger pictures, or
 * whole drawings. The default export gathers the results in three `art` sets, under the names by
 * which they are asked for. The torch refers to its pictures by such names too, so `guild_glow`,
 * `guild_torch` and `guild_flame` have to stay in step with it.
 */
import {
  art,
  breathe,
  card,
  circle,
  clip,
  compose,
  drawing,
  emoji,
  group,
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
  sway,
} from '../../../tools/art';

/**
 * Frames and edges are computed from these sizes. The windows, the banner and the castle of the
 * hall stand at fixed places instead (343 is half of 686), so they have to be moved by hand when
 * the width changes.
 */
const HALL = { width: 686, height: 300 };
const TABLE = { width: 686, height: 88 };
const CHAIR = { width: 118, height: 168 };
const PENNANT = { width: 216, height: 236 };

/**
 * Pairs run from the lighter to the darker colour.
 */
const WOOD = ['#a9703c', '#7c4a22'];
const RED = ['#c8443a', '#8f2620'];

/** Stones of a wall, each row shifted by half a stone. */
function stones(width: number, height: number) {
  // Rounded up so that the last row reaches the bottom: 300 / 36 gives 9 rows, the last from 290
  // to 322. What hangs over is cut off by the clip of the hall.
  const rows = Math.ceil(height / 36);
  // One column more than the width needs, because odd rows start 39 further left. For 686 there
  // are 10 columns; with 9 an odd row would end at 661 and leave a gap. The colour follows from
  // row and column, not from chance, so that each run draws the same wall, with every third stone
  // of a row in the second colour.
  return Array.from({ length: rows }, (_, row) =>
    Array.from({ length: Math.ceil(width / 78) + 1 }, (_, column) =>
      rect(column * 78 - (row % 2) * 39 + 2, row * 36 + 2, 74, 32, 8, {
        fill: (row * 7 + column * 5) % 3 ? '#8b7a6b' : '#95856f',
      }),
    ).join(''),
  ).join('');
}

/** A tall window with evening light behind it. */
const archedWindow = (x: number) => {
  // The arc of radius 34 spans the whole width of 68, so the top is a half circle with its highest
  // point at 58. For x = 150 the window reaches from 116 to 184. The upright bar starts at 62,
  // where the frame, 8 wide, still covers its end.
  const shape = `M${x - 34} 190V92a34 34 0 0 1 68 0v98z`;
  return [
    path(shape, { fill: linear(['#ffd58a', '#f29b5f', '#8c5f86']), stroke: '#5a4535', width: 8 }),
    path(`M${x} 62V190M${x - 34} 122H${x + 34}`, { stroke: '#5a4535', width: 5 }),
  ].join('');
};

/** The guild's colours, with a castle on them. */
const banner = (x: number, scale: number) =>
  group(
    [
      path('M-62 0H62V150L0 184L-62 150Z', { fill: linear(RED), stroke: '#6d1b16', width: 4 }),
      path('M-51 8H51V143L0 171L-51 143Z', { stroke: '#ffd77d', width: 4 }),
      rect(-74, -10, 148, 14, 7, { fill: linear(['#ffe09a', '#c98b2b']) }),
    ].join(''),
    { transform: `translate(${x} 14) scale(${scale})` },
  );

/**
 * Later shapes cover earlier ones: the glow lies over the stones, windows and banner over the
 * glow, posts and beam over everything else. The clip around the whole group rounds the corners,
 * also those of the posts.
 */
const hall = compose(HALL.width, HALL.height, [
  group(
    [
      rect(0, 0, HALL.width, HALL.height, 0, { fill: '#75655a' }),
      stones(HALL.width, HALL.height),
      rect(0, 0, HALL.width, HALL.height, 0, {
        fill: radial([
          ['#ffcf7a', 0, 0.5],
          ['#7a4a2a', 0.7, 0.2],
          ['#2f1d16', 1, 0.6],
        ]),
      }),
      archedWindow(150),
      archedWindow(536),
      banner(343, 0.95),
      place(emoji('castle', { size: 76 }), { x: 343, y: 88 }),
      ...[0, 1].map((side) => rect(side * (HALL.width - 30), 0, 30, HALL.height, 0, { fill: linear(WOOD, true) })),
      rect(0, 0, HALL.width, 20, 0, { fill: linear(WOOD) }),
    ].join(''),
    { clip: clip(rect(0, 0, HALL.width, HALL.height, 24, { fill: '#fff' })) },
  ),
]);

/** Cloth over wood, with what fellows eat and drink. */
const table = compose(TABLE.width, TABLE.height, [
  path(`M0 22H${TABLE.width}V${TABLE.height - 24}q0 24 -24 24H24q-24 0 -24 -24z`, { fill: linear(WOOD) }),
  path(`M44 22H${TABLE.width - 44}V76H44z`, { fill: linear(RED) }),
  path(`M44 70H${TABLE.width - 44}`, { stroke: '#ffd77d', width: 4 }),
  rect(0, 12, TABLE.width, 16, 6, { fill: linear(['#d69a5c', '#9a6230']) }),
]);

/** High-backed, with a red cushion; the leader's has gold on it. */
const chair = (trim: string) =>
  compose(CHAIR.width, CHAIR.height, [
    path(`M4 ${CHAIR.height}V59a55 55 0 0 1 110 0V${CHAIR.height}z`, { fill: linear(WOOD), stroke: trim, width: 5 }),
    path(`M16 ${CHAIR.height}V60a43 43 0 0 1 86 0V${CHAIR.height}z`, { fill: linear(['#7d2a2a', '#561a1c']) }),
  ]);

/** What a member's picture hangs on. */
const pennant = (colours: string[], edge: string) => {
  // Both outlines end in a point at the middle. At 216 by 236 the cloth goes down to 210 at the
  // sides and 232 at the point, the pale seam inside it to 203 and 222. The rod is drawn last and
  // hides the upper edges.
  const { width, height } = PENNANT;
  return compose(width, height, [
    path(`M12 12H${width - 12}V${height - 26}L${width / 2} ${height - 4}L12 ${height - 26}Z`, {
      fill: linear(colours),
      stroke: edge,
      width: 4,
    }),
    path(`M22 20H${width - 22}V${height - 33}L${width / 2} ${height - 14}L22 ${height - 33}Z`, {
      stroke: '#fff0c8',
      width: 2.5,
      opacity: 0.7,
    }),
    rect(2, 4, width - 4, 15, 7, { fill: linear(['#e0a868', '#8d5a2b']) }),
    circle(6, 11, 6, { fill: '#ffd77d' }),
    circle(width - 6, 11, 6, { fill: '#ffd77d' }),
  ]);
};

/**
 * The position decides the name: the first pair becomes `guild_flag_1`, the fourth `guild_flag_4`.
 * New colours belong at the end, otherwise the existing flags change their numbers.
 */
const FLAGS = [RED, ['#4f86c6', '#2f5f9e'], ['#6cb356', '#3f7d31'], ['#9a6ad0', '#6c43a3']];
/**
 * The second colour is also the edge of the cloth, so a pair needs both.
 */
const flag = (colours: string[]) =>
  drawing(
    64,
    72,
    [
      rect(6, 4, 6, 66, 3, { fill: linear(WOOD, true) }),
      path('M12 8H58L48 24L58 40H12Z', { fill: linear(colours), stroke: colours[1], width: 2.5 }),
      circle(30, 24, 7, { fill: '#ffd77d' }),
    ].join(''),
  );

/**
 * Motions address parts by their keys: the flame breathes and sways, the light only breathes, and
 * the holder has no motion and stands still. The `picture` names are keys of the first set below.
 */
const torch = puppet({
  parts: {
    light: { picture: 'guild_glow', at: [0, 26] },
    holder: { picture: 'guild_torch', pivot: [0.5, 1], at: [0, 4] },
    flame: { picture: 'guild_flame', pivot: [0.5, 0.08] },
  },
  motions: { burn: motion(0.9, { flame: [breathe(0.1), sway(5, 0.3)], light: breathe(0.05) }) },
});

/**
 * The first set also carries the torch, under the path of its skeleton, and the sound of joining.
 * The bell's start at 0.42 is three times the 0.14 given for the three flute notes, so the two
 * numbers should change together. Two names of the second set draw the same crown, and the last
 * set takes its flags from `FLAGS`.
 */
export default [
  art(
    {
      guild_hall: hall,
      guild_table: table,
      guild_chair: chair('#5e3516'),
      guild_throne: chair('#f0b93c'),
      guild_mug: emoji('beer-mug', { size: 44 }),
      guild_meat: emoji('meat-on-bone', { size: 44 }),
      guild_flame: emoji('fire', { size: 48 }),
      guild_torch: drawing(20, 44, path('M3 0H17L13 44H7Z', { fill: linear(WOOD), stroke: '#4e2c12', width: 2 })),
      guild_glow: drawing(
        140,
        140,
        circle(70, 70, 70, {
          fill: radial([
            ['#ffd27a', 0, 0.7],
            ['#ffb14a', 0.5, 0.25],
            ['#ffb14a', 1, 0],
          ]),
        }),
      ),

      guild_pennant: pennant(['#4f86c6', '#2f5f9e'], '#24487a'),
      guild_pennant_deputy: pennant(['#9a6ad0', '#6c43a3'], '#4d2d7c'),
      guild_pennant_leader: pennant(RED, '#6d1b16'),

      guild_board: card(96, 18, { edge: '#a9703c', top: '#fff6dc', bottom: '#f4deb0', thick: 6 }),
      guild_pin: drawing(
        36,
        40,
        circle(18, 15, 13, { fill: radial(['#ff8d7c', '#c8322a'], 0.35, 0.3, 0.8), stroke: '#7d1a12', width: 2 }),
      ),

      guild_tab_chat: emoji('speech-balloon', { size: 72 }),
      guild_tab_members: emoji('shield', { size: 72 }),
      guild_tab_raids: emoji('crossed-swords', { size: 72 }),
      guild_tab_shop: emoji('military-medal', { size: 72 }),
      guild_gear: emoji('gear', { size: 64 }),
      guild_code: emoji('mobile-phone', { size: 64 }),
      guild_quill: emoji('pencil', { size: 56 }),
      guild_letters: emoji('scroll', { size: 56 }),
    },
    {
      skeletons: { 'spine/guild_torch': torch },
      sounds: {
        guildJoin: sound(...run('flute', 'G4 C5 E5', 0.14, 0.3), note('bell', 'G5', 0.9, { at: 0.42 })),
      },
    },
  ),

  // Posts are shown beside names, also elsewhere.
  art({
    guild_leader: emoji('crown', { size: 48 }),
    guild_deputy: emoji('military-medal', { size: 48 }),
    guild_huiZhang: emoji('crown', { size: 48 }),
    guild_ChengYuan: emoji('shield', { size: 48 }),
  }),

  // Before one has a guild.
  art({
    guild_road: compose(686, 200, [
      group(
        [
          rect(0, 0, 686, 200, 0, { fill: linear(['#8fd0f0', '#d7f0dd']) }),
          path('M0 128Q170 70 340 122T686 104V200H0Z', { fill: '#7fc06a' }),
          path('M0 160Q190 118 380 154T686 142V200H0Z', { fill: '#5fa650' }),
          path('M300 200Q330 164 306 146T352 118L372 118Q336 146 356 160T400 200Z', { fill: '#e9cf98' }),
          place(emoji('castle', { size: 118 }), { x: 362, y: 76 }),
          place(emoji('castle', { size: 66 }), { x: 120, y: 92, opacity: 0.9 }),
          place(emoji('japanese-castle', { size: 72 }), { x: 584, y: 84, opacity: 0.95 }),
          place(emoji('evergreen-tree', { size: 60 }), { x: 216, y: 130 }),
          place(emoji('evergreen-tree', { size: 74 }), { x: 480, y: 128 }),
          place(emoji('deciduous-tree', { size: 66 }), { x: 38, y: 142 }),
          place(emoji('deciduous-tree', { size: 58 }), { x: 656, y: 148 }),
        ].join(''),
        { clip: clip(rect(0, 0, 686, 200, 24, { fill: '#fff' })) },
      ),
    ]),
    ...Object.fromEntries(FLAGS.map((colours, index) => [`guild_flag_${index + 1}`, flag(colours)])),
  }),
];
