/*
 * Draws the pictures, animated figures and alarm sound of the guild battle map in code, and
 * exports them under the names by which they are looked up. Small helpers return pieces of vector
 * markup, which are joined or composed into whole pictures, mostly on a square of 200 units.
 * Puppets then refer to such pictures by name and move them with tracks whose time runs from 0 to
 * 1. A picture name therefore has to stay the same in the export, in the puppets and wherever else
 * it is used.
 */
import {
  arm,
  art,
  bob,
  body,
  breathe,
  circle,
  compose,
  type Drawing,
  drawing,
  ellipse,
  emoji,
  head,
  keys,
  leg,
  linear,
  type Motion,
  motion,
  note,
  type Part,
  PERSON,
  path,
  place,
  puppet,
  radial,
  rect,
  shake,
  sound,
  sway,
  swing,
  wave,
} from '../../../../../tools/art';

/**
 * Side of a ground and of what stands on it, in drawing units. Many coordinates below, such as the
 * 196 by 192 plates in plot, are written for 200, so changing this number alone would not resize
 * the pictures.
 */
const CELL = 200;
/** Colours of the camps, from the first to the fourth, and of the monsters. */
const CAMPS = { red: '#D9483B', purple: '#8E57C9', blue: '#3F8FDB', green: '#4BA34A', orange: '#E8932F' };

// ---- Grounds: plots between the paths of the canyon. What grows at their corners keeps its size when they are stretched.

interface Corner {
  name: string;
  size: number;
  x: number;
  y: number;
}

/**
 * Layers are painted in order: shadow, edge, coloured top, light rim, then what grows there. The
 * top ends at y 188 and the edge at 194, which leaves a lip of 6 units below but only 2 above, so
 * the plot looks raised.
 */
function plot(colours: [string, string], edge: string, corners: Corner[] = [], more = ''): Drawing {
  const ground = [
    rect(2, 6, 196, 192, 30, { fill: '#5a2c14', opacity: 0.35 }),
    rect(2, 2, 196, 192, 30, { fill: edge }),
    rect(5, 4, 190, 184, 27, { fill: linear(colours) }),
    rect(8, 7, 184, 178, 24, { stroke: '#ffffff', width: 3, opacity: 0.22 }),
    more,
    ...corners.map(({ name, size, x, y }) => place(emoji(name, { size }), { x, y })),
  ];
  // The 60 units kept at each side must hold the whole rounded corner and each tuft or pebble.
  // Something drawn nearer the middle would be stretched along with the ground.
  return drawing(CELL, CELL, ground.join(''), { scale: 1.2, sliced: 60 });
}

/**
 * Each tuft is three blades rising from a foot at x, y, the middle one 14 units high. The feet
 * stay within the 60 unit corners: the tuft at 158, 174 covers x 152 to 164, clear of the
 * stretched part that ends at 140.
 */
const tufts = (colour: string) =>
  [
    [24, 40],
    [168, 30],
    [30, 166],
    [172, 160],
    [44, 22],
    [158, 174],
  ]
    .map(([x, y]) =>
      path(`M${x - 6} ${y} q2 -6 -2 -11 M${x} ${y} v-14 M${x + 6} ${y} q-2 -6 2 -11`, {
        stroke: colour,
        width: 3,
        opacity: 0.55,
      }),
    )
    .join('');

/**
 * Flattened ellipses, 0.7 times as high as wide. They too must stay in the corners: the one at 44,
 * 176 with radius 5 reaches x 49, still below 60.
 */
const pebbles = (colour: string) =>
  [
    [26, 34, 7],
    [170, 26, 5],
    [176, 40, 8],
    [28, 168, 9],
    [44, 176, 5],
    [168, 168, 7],
  ]
    .map(([x, y, r]) => ellipse(x, y, r, r * 0.7, { fill: colour, opacity: 0.5 }))
    .join('');

// ---- Fog

/** Puffs over a colour that goes on in the next plot. */
function mist(light: string, strength: number) {
  // A puff has full strength in its middle, half at 0.6 of its radius and none at its rim, so no
  // outline shows. With a strength of 0.75 that is 0.75, 0.375 and 0.
  const puff = (x: number, y: number, r: number) =>
    circle(x, y, r, {
      fill: radial([
        [light, 0, strength],
        [light, 0.6, strength * 0.5],
        [light, 1, 0],
      ]),
    });
  // Each circle lies wholly inside the 200 units, for example the one at 146, 140 with radius 50
  // ends at x 196. The border of the plot thus shows just the base colour, and no puff is cut off
  // where two plots meet.
  return [puff(52, 56, 50), puff(130, 48, 44), puff(84, 118, 60), puff(146, 140, 50), puff(40, 154, 38)].join('');
}

const softEdge = (colour: string) => {
  // The layers add up towards the middle. The outermost 5 units have an opacity of 0.18, the next
  // 1 - 0.82 * 0.7 = 0.43, then 0.68, and the area inside all four about 0.91.
  const steps = [0.18, 0.3, 0.45, 0.7];
  // Each step moves in by 5 units on all sides, so its size shrinks by 10 and its corner radius by
  // 5, which keeps the rounded borders parallel: 200 wide with radius 40, then 190 with 35.
  return steps
    .map((opacity, i) => rect(i * 5, i * 5, CELL - i * 10, CELL - i * 10, 40 - i * 5, { fill: colour, opacity }))
    .join('');
};

/**
 * Near fog thins out at its border and keeps its corners when stretched.
 */
const fogNear = drawing(CELL, CELL, softEdge('#b7bdd2') + mist('#f3f4fb', 0.75), { scale: 1, sliced: 60 });
/**
 * Far fog is a full square without rounding or a soft edge, so that neighbouring cells join
 * without a seam. Its base colour #6f7a9c is used again by gvg_fog_join and gvg_fog_rise, and
 * these have to change together.
 */
const fogFar = drawing(CELL, CELL, rect(0, 0, CELL, CELL, 0, { fill: '#6f7a9c' }) + mist('#97a2c2', 0.4), { scale: 1 });

/** Fades from one side to the other. */
const veil = (width: number, height: number, colour: string, from: number, to: number) =>
  drawing(
    width,
    height,
    rect(0, 0, width, height, 0, {
      fill: linear([
        [colour, 0, from],
        [colour, 1, to],
      ]),
    }),
    { scale: 1 },
  );

// ---- What stands on them

const shadow = (y: number, width = 150) => ellipse(100, y, width / 2, width / 8, { fill: '#3a2010', opacity: 0.3 });
/**
 * Parts are listed from back to front, which is why a shadow comes first in the scenes that have
 * one.
 */
const scene = (...parts: string[]) => compose(CELL, CELL, parts);
const put = (name: string, size: number, x: number, y: number, more: object = {}) =>
  place(emoji(name, { size, ...more }), { x, y });

/**
 * The two deciduous trees and the fourth evergreen come after the trees behind them, so that the
 * lower ones overlap the upper ones.
 */
const grove = scene(
  shadow(164, 170),
  put('evergreen-tree', 84, 46, 92),
  put('evergreen-tree', 92, 152, 88),
  put('deciduous-tree', 96, 100, 78),
  put('evergreen-tree', 80, 70, 130),
  put('deciduous-tree', 82, 134, 128),
);

/**
 * Three rocks with diamonds of ore laid over them. Each pair is the middle of a diamond 16 wide
 * and 18 high: 52, 92 gives the corners 52, 83 then 60, 92 then 52, 101 and 44, 92.
 */
const vein = scene(
  shadow(156, 170),
  put('rock', 108, 62, 100, { tint: '#8d8494' }),
  put('rock', 124, 128, 92, { tint: '#7b7286' }),
  put('rock', 72, 102, 138, { tint: '#a79db0' }),
  ...[
    [52, 92],
    [76, 112],
    [118, 84],
    [144, 104],
    [104, 138],
    [132, 66],
  ].map(([x, y]) =>
    path(`M${x} ${y - 9} L${x + 8} ${y} L${x} ${y + 9} L${x - 8} ${y} Z`, {
      fill: linear(['#fff0c8', '#e59a4c']),
      stroke: '#8a4a1c',
      width: 2,
    }),
  ),
);

/**
 * One outline serves both bank and water. The bank's stroke of 8 is centred on it, and the water
 * painted afterwards covers the inner half, leaving a strip of sand 4 units wide.
 */
const BANK = 'M6 62 C60 30 90 100 194 52 V128 C130 166 70 104 6 146 Z';
const river = scene(
  path(BANK, { fill: '#e8cf9a', stroke: '#b98c50', width: 8 }),
  path(BANK, { fill: linear(['#7fd4ee', '#3c9fd6']) }),
  path('M28 82 q20 -12 38 0 M88 104 q20 -10 38 0 M132 82 q18 -12 36 -4 M40 118 q16 -8 30 0', {
    stroke: '#ffffff',
    width: 4,
    opacity: 0.7,
  }),
  put('rock', 44, 38, 150, { tint: '#a89f94' }),
  put('rock', 54, 158, 140, { tint: '#b9b0a2' }),
  put('fish', 46, 108, 84),
);

/**
 * Twelve sheaves in three rows, at x 40, 78, 116 and 154, with the middle row moved 8 to the
 * right. Rows are 32 apart but a sheaf is 54 in size, so the order from top to bottom makes nearer
 * rows overlap farther ones.
 */
const field = scene(
  ellipse(100, 116, 90, 60, { fill: linear(['#d9a44a', '#b47a2c']) }),
  ...[72, 104, 136].flatMap((y, row) =>
    [0, 1, 2, 3].map((i) => put('sheaf-of-rice', 54, 40 + i * 38 + (row % 2) * 8, y - 6)),
  ),
);

/** A house with the sign of what is made there. */
const workshop = (house: string, sign: string, hue = 0, more: string[] = []) =>
  scene(shadow(164, 160), put(house, 142, 92, 94, { hue }), ...more, put(sign, 72, 148, 136));

/**
 * Returns markup and not a finished picture, so it has to go through scene. The wall narrows from
 * 68 units at its foot to 52 under the battlements, which are 84 wide and painted afterwards to
 * cover its upper edge. The argument colours the flag alone.
 */
const tower = (top: string) =>
  [
    path('M66 176 L74 70 H126 L134 176 Z', { fill: linear(['#d9cdb9', '#a4937c'], true), stroke: '#6b5a48', width: 4 }),
    path('M58 70 V44 H72 V54 H88 V44 H112 V54 H128 V44 H142 V70 Z', {
      fill: linear(['#e6dbc8', '#b3a28a']),
      stroke: '#6b5a48',
      width: 4,
    }),
    path('M90 176 V150 Q100 136 110 150 V176 Z', { fill: '#5a3a22' }),
    path('M94 96 h12 v18 h-12 Z', { fill: '#5a3a22' }),
    path('M100 44 V8', { stroke: '#6b4322', width: 5 }),
    path('M102 8 L136 18 L102 30 Z', { fill: top, stroke: '#6b2a18', width: 2 }),
  ].join('');

/**
 * The palisade is painted after the castle and so stands in front of it. Stakes are 18 wide and 22
 * apart, and the gap from x 67 to 133 leaves the way to the gate open.
 */
const stronghold = scene(
  shadow(176, 190),
  put('castle', 170, 100, 92),
  ...[14, 36, 58, 142, 164, 186].map((x) =>
    path(`M${x - 9} 184 V150 L${x} 138 L${x + 9} 150 V184 Z`, {
      fill: linear(['#b8794a', '#8a5227'], true),
      stroke: '#5b3418',
      width: 3,
    }),
  ),
);

/** A pennant in the wind, from the top of its pole. */
const pennant = (x: number, y: number, colour: string) =>
  path(`M${x} ${y + 48} V${y}`, { stroke: '#6b4322', width: 5 }) +
  path(`M${x + 2} ${y + 2} Q${x + 18} ${y - 4} ${x + 38} ${y + 10} Q${x + 20} ${y + 12} ${x + 2} ${y + 24} Z`, {
    fill: colour,
    stroke: '#6b2a18',
    width: 2,
  });

/**
 * The pennants come before the building so that it is painted over the lower ends of their poles,
 * which reach down to y 60 and 50.
 */
const hall = scene(
  shadow(172, 190),
  pennant(66, 12, '#f2b63c'),
  pennant(100, 2, '#D9483B'),
  pennant(134, 12, '#f2b63c'),
  put('classical-building', 170, 100, 104),
);

const wasteland = scene(
  put('cactus', 72, 66, 92),
  put('skull', 46, 132, 128),
  put('rock', 52, 140, 76, { tint: '#b98a62' }),
);

/**
 * The debris lies at y 150 and below, and the cracks run above it from y 40 to 128.
 */
const rubble = scene(
  put('rock', 74, 50, 150, { tint: '#8b7766' }),
  put('wood', 64, 150, 150),
  put('rock', 60, 108, 164, { tint: '#a08d7a' }),
  path('M70 40 L92 76 L78 92 L104 128 M140 52 L120 84 L134 108', { stroke: '#3b2414', width: 6, opacity: 0.75 }),
);

// ---- Flags and signs

function banner(colour: string, sign: string): Drawing {
  // The pale strip lies over the coloured shield and brightens its top 8 units, and the sign goes
  // last so that the strip does not wash it out.
  return compose(64, 64, [
    path('M8 4 H56 V46 L32 60 L8 46 Z', { fill: colour, stroke: '#fff3d6', width: 4 }),
    path('M8 4 H56 V12 H8 Z', { fill: '#ffffff', opacity: 0.3 }),
    place(emoji(sign, { size: 36 }), { x: 32, y: 30 }),
  ]);
}

const SIGNS = { red: 'lion', purple: 'eagle', blue: 'whale', green: 'bear', orange: 'goblin' } as const;
/**
 * Taken from the colours, so under strict type checks a camp added to CAMPS without an entry in
 * SIGNS no longer compiles in bannerOf and tallFlag.
 */
type Camp = keyof typeof CAMPS;
const bannerOf = (camp: Camp) => banner(CAMPS[camp], SIGNS[camp]);

/**
 * The light line of 7 lies on a dark one of 12 along the same path, which leaves a dark border of
 * 2.5 on either side. The curves end 38 units from the border, within the 44 that are not
 * stretched.
 */
const ring = (light: string, dark: string) =>
  drawing(
    CELL,
    CELL,
    [
      rect(7, 7, 186, 186, 30, { stroke: dark, width: 12 }),
      rect(7, 7, 186, 186, 30, { stroke: light, width: 7 }),
      rect(14, 14, 172, 172, 24, { stroke: '#ffffff', width: 2, opacity: 0.6 }),
    ].join(''),
    { scale: 1.5, sliced: 44 },
  );

/**
 * A single flat colour, so 8 units are enough for any size it is stretched to.
 */
const square = (colour: string) => drawing(8, 8, rect(0, 0, 8, 8, 0, { fill: colour }), { scale: 1 });
/**
 * Half of the stroke lies outside the radius: 10 + 1.5 = 11.5, which just fits into the half width
 * of 12.
 */
const point = (colour: string) =>
  drawing(24, 24, circle(12, 12, 10, { fill: colour, stroke: '#ffffff', width: 3 }), { scale: 2 });

/**
 * Background and mask show the same sign at the same size and place, so the white shape covers the
 * pale one exactly. Changes to size or position must be made to both.
 */
const work = (sign: string) => ({
  bg: compose(64, 64, [
    circle(32, 32, 30, { fill: '#4a2a14', opacity: 0.75 }),
    place(emoji(sign, { size: 44, saturation: 0 }), { x: 32, y: 32, opacity: 0.6 }),
  ]),
  mask: compose(64, 64, [place(emoji(sign, { size: 44, silhouette: '#ffffff' }), { x: 32, y: 32 })]),
});
/**
 * Each kind of work yields two pictures, for example gvg_map_search_bg and gvg_map_search_mask,
 * which are spread into the export below.
 */
const works = Object.fromEntries(
  Object.entries({
    search: 'magnifying-glass-tilted-left',
    gather: 'pick',
    attack: 'crossed-swords',
    repair: 'hammer',
  }).flatMap(([name, sign]) => {
    const { bg, mask } = work(sign);
    return [
      [`gvg_map_${name}_bg`, bg],
      [`gvg_map_${name}_mask`, mask],
    ];
  }),
);

/**
 * The ends are half circles of radius 10 and the slice is 10 as well, so a bar stays round at any
 * length. It must not get narrower than 20.
 */
const filling = (colour: string) =>
  drawing(40, 20, rect(0, 0, 40, 20, 10, { fill: colour }) + rect(4, 3, 32, 6, 3, { fill: '#ffffff', opacity: 0.4 }), {
    sliced: 10,
  });

/**
 * The corner curve ends 17 units from the border, just inside the slice of 18.
 */
const plate = (colours: string[]) =>
  drawing(80, 40, rect(1, 1, 78, 38, 16, { fill: linear(colours), stroke: '#fff3d6', width: 2 }), { sliced: 18 });

/** The canyon between the plots, stretched over the whole map. */
function canyon() {
  const spot = (i: number, colour: string, size: number) => {
    // Scattered but repeatable: the far decimals of a sine give a number from 0 to just below 400,
    // and the same seed gives the same place again. Math.random would make a different canyon each
    // time.
    const at = (seed: number) => (Math.abs(Math.sin(seed * 12.9898) * 43758.5453) % 1) * 400;
    // The radius factor runs from 0.5 to just below 1.3, so a size of 38 gives radii from 19 to
    // about 49.
    return circle(at(i + 1), at(i + 77), size * (0.5 + at(i + 9) / 500), { fill: colour, opacity: 0.35 });
  };
  return drawing(
    400,
    400,
    [
      rect(0, 0, 400, 400, 0, { fill: '#c27a45' }),
      ...Array.from({ length: 26 }, (_, i) => spot(i, ['#d8935a', '#a9602f', '#e0a56b'][i % 3], 38)),
    ].join(''),
    { scale: 1 },
  );
}

/**
 * The red is fully transparent up to 0.55 of the gradient, reaches 0.25 at 0.8 and 0.75 at its
 * end, so the middle stays clear and the margins glow.
 */
const hurt = drawing(
  200,
  400,
  rect(0, 0, 200, 400, 0, {
    fill: radial(
      [
        ['#c4231a', 0.55, 0],
        ['#c4231a', 0.8, 0.25],
        ['#a3120c', 1, 0.75],
      ],
      0.5,
      0.5,
      0.75,
    ),
  }),
  { scale: 0.5 },
);

// ---- Figures at work

const WORKER: Record<string, string> = {
  head: 'gvg_worker_head',
  body: 'gvg_worker_body',
  arml: 'gvg_worker_arm',
  armr: 'gvg_worker_arm',
  leg2: 'gvg_worker_leg',
  leg3: 'gvg_worker_leg',
};
/**
 * The names must exist in PERSON, which supplies joints and places. Of the seven, just weapon has
 * no picture in WORKER, so worker gives it the tool. The list also decides which parts seen makes
 * visible.
 */
const LIMBS = ['leg2', 'leg3', 'arml', 'body', 'head', 'weapon', 'armr'];

/** A person of the own guild or another one, with a tool in his hand. */
const worker = (tool: string): Record<string, Part> => ({
  figure: { at: [44, -60], scale: 0.8 },
  ...Object.fromEntries(LIMBS.map((name) => [name, { ...PERSON[name], picture: WORKER[name] ?? tool }])),
});

/** Swings the tool back over the shoulder and down again. */
const strokes: Motion['poses'] = {
  figure: { turn: keys([0, 0], [0.4, -8, 'out'], [0.55, 12, 'in'], [1, 0]) },
  armr: swing([0, 0], [0.4, -140, 'out'], [0.55, -30, 'in'], [0.66, -22], [1, 0]),
  weapon: swing([0, 0], [0.4, 70, 'out'], [0.55, 40, 'in'], [1, 0]),
  arml: swing([0, 0], [0.4, 24], [0.55, -16, 'in'], [1, 0]),
  head: swing([0, 0], [0.4, -5], [0.55, 8], [1, 0]),
};
/**
 * The legs get opposite swings, 26 and -26, with otherwise equal settings, so one goes forward
 * while the other goes back.
 */
const walk: Motion['poses'] = {
  figure: [{ x: wave(16) }, bob(2.5, 0, 4)],
  leg2: sway(26, 0, 4),
  leg3: sway(-26, 0, 4),
  armr: sway(14, 0.1, 2),
  head: sway(7, 0.2, 2),
};
/**
 * The arm rests for the first half, jerks up by 0.6 and is down again by 0.75. In a motion of
 * length 3 the jerk starts at 1.5 and ends at 2.25. Arm and rod start and end at 0, so a repeat
 * shows no jump.
 */
const angle: Motion['poses'] = {
  body: breathe(0.03),
  armr: swing([0, 0], [0.5, 0], [0.6, -36, 'out'], [0.75, 0, 'in'], [1, 0]),
  weapon: swing([0, 0], [0.5, 4], [0.6, 22, 'out'], [0.75, 0], [1, 0]),
  head: sway(4, 0.2),
};

/**
 * Drawn by hand on the same 60 by 76 canvas as the pictures from tool, so that it fits into the
 * worker's hand in the same way.
 */
const scythe = drawing(
  60,
  76,
  path('M30 74 V20', { stroke: '#8a5427', width: 6 }) +
    path('M30 24 Q22 -2 54 10 Q38 10 32 28 Z', { fill: linear(['#f4f7fa', '#a9b6c2']), stroke: '#5d6b78', width: 2 }),
  { scale: 2 },
);
/**
 * The sign is turned about 30, 38, the middle of the canvas.
 */
const tool = (name: string, turn: number, size = 58) =>
  compose(60, 76, [place(emoji(name, { size }), { x: 30, y: 38, angle: turn })], { scale: 2 });

/**
 * Holds a part at full opacity for a whole motion. Parts that start out hidden need such a fade
 * track to appear.
 */
const visible = () => 1;
const flicker = (delay: number) => ({
  fade: visible,
  // Three whole waves in one motion, between 0.82 and 1.18 of the height. The whole number
  // matters: the flame ends at the height it began with.
  height: (time: number) => 1 + 0.18 * Math.sin((time * 3 + delay) * 2 * Math.PI),
  ...sway(5, delay, 2),
});
const drift = (delay: number) => ({
  // Opacity climbs from 0 to 0.75 halfway up and falls back to 0. The puff is thus invisible at
  // the moment its height jumps from 90 back to 0.
  fade: (time: number) => 0.75 * Math.sin(((time + delay) % 1) * Math.PI),
  // With a delay of 0.5 the puff starts at height 45 and opacity 0.75, reaches the top at time 0.5
  // and begins again from below.
  y: (time: number) => ((time + delay) % 1) * 90,
  x: wave(8, delay),
});
/**
 * Half a round apart, so one puff is densest just as the other vanishes.
 */
const smoking = { smoke1: drift(0), smoke2: drift(0.5) };
const burning = { fire1: flicker(0), fire2: flicker(0.4), ...smoking };
/**
 * Resting state of the building's extra parts: a motion has to fade them in.
 */
const hidden = { opacity: 0 } as const;
/**
 * Puts the fade of each limb in front of its strokes and flattens both into one list. Legs and
 * body have no strokes, so the empty list drops out and the fade alone remains. The figure is not
 * a limb, so motions add its track themselves.
 */
const seen = Object.fromEntries(LIMBS.map((name) => [name, [{ fade: visible }, strokes[name] ?? []].flat()]));

/**
 * At rest nothing of this shows, since each part with a picture is hidden, and the figure merely
 * carries the limbs. A motion reveals what it names: break shows fire, smoke and worker,
 * break_stand just smoke, repairing just the worker, and upgrade a glow with a rising arrow. A new
 * part needs both the hidden state and a fade track.
 */
const building = puppet({
  parts: {
    fire1: { picture: 'gvg_fire', at: [-42, -10], pivot: [0.5, 0.1], scale: 1.1, ...hidden },
    fire2: { picture: 'gvg_fire', at: [40, 6], pivot: [0.5, 0.1], scale: 0.85, ...hidden },
    smoke1: { picture: 'ui_smoke', at: [-30, 20], scale: 0.6, tint: '#5a5148', ...hidden },
    smoke2: { picture: 'ui_smoke', at: [32, 30], scale: 0.7, tint: '#6b6157', ...hidden },
    glow: { picture: 'ui_glow', scale: 1.4, tint: '#ffe27a', ...hidden },
    rise: { picture: 'ui_up', at: [0, -20], scale: 1.8, ...hidden },
    ...Object.fromEntries(
      Object.entries(worker('gvg_hammer')).map(([name, part]) => [
        name,
        name === 'figure' ? { at: [44, -70], scale: 0.9 } : { ...part, ...hidden },
      ]),
    ),
  } as Record<string, Part>,
  motions: {
    break: motion(1.2, { ...burning, ...seen, figure: strokes.figure }),
    break_stand: motion(2.4, smoking),
    repairing: motion(0.9, { ...seen, figure: strokes.figure }),
    upgrade: motion(1.4, {
      glow: {
        fade: keys([0, 0], [0.3, 1, 'out'], [1, 0]),
        width: keys([0, 0.4], [0.5, 1.3, 'out']),
        height: keys([0, 0.4], [0.5, 1.3, 'out']),
      },
      rise: { fade: keys([0, 0], [0.2, 1], [0.75, 1], [1, 0]), y: keys([0, 0], [1, 90, 'out']) },
    }),
  },
});

/**
 * The order gives the camps their numbers, from 1 for red to 4 for green. It names the pictures
 * gvg_flag1 to gvg_flag4, the parts flag1 to flag4 and the motions come1 to come4, and must agree
 * with gvg_camp1 to gvg_camp4 below. Orange has no flag to plant.
 */
const COLOURS: Camp[] = ['red', 'purple', 'blue', 'green'];
/** The flag of a camp is planted, and stands for a moment. */
const planting = (camp: number) =>
  motion(1.8, {
    [`flag${camp}`]: [
      { fade: keys([0, 0], [0.15, 1], [0.85, 1], [1, 0]), y: keys([0, 90], [0.3, 0, 'in']) },
      { turn: keys([0.3, 0], [0.4, -8], [0.5, 6], [0.6, 0]) },
    ],
    dust: { fade: keys([0.28, 0], [0.32, 0.9], [0.6, 0]), width: keys([0.28, 0.5], [0.6, 1.5, 'out']) },
  });

/**
 * The foot of the pole is at 20, 166. The flag puppet's pivot of 0.18 and 0.02 is measured against
 * this canvas: 0.18 * 110 = 19.8 across and 0.02 * 170 = 3.4 up from the bottom. Moving the pole
 * or changing the size means changing the pivot, or the flag will not sway about its foot.
 */
const tallFlag = (camp: Camp) =>
  compose(110, 170, [
    path('M20 166 V8', { stroke: '#7a4a22', width: 8 }),
    circle(20, 8, 7, { fill: '#ffd24a', stroke: '#a35c08', width: 2 }),
    path('M24 16 Q60 4 104 18 L92 48 L104 80 Q60 68 24 80 Z', { fill: CAMPS[camp], stroke: '#fff3d6', width: 4 }),
    place(emoji(SIGNS[camp], { size: 44 }), { x: 58, y: 46 }),
  ]);

/**
 * These limbs are not hidden, unlike those of the building, so motions can use the plain tracks
 * without a fade.
 */
const person = (picture: string, motions: Record<string, Motion>) => puppet({ parts: worker(picture), motions });

/**
 * The first record holds pictures, the second the puppets and sounds built on them. In the attack
 * the swords mirror each other with opposite angles and meet at 0.5. The clash starts to show at
 * 0.46 and is fully visible at that same moment, so the times have to move together. In the alarm
 * the second bell begins 0.16 after the first and overlaps it.
 */
export default art(
  {
    gvg_canyon: canyon(),
    gvg_ground: plot(['#ecc98f', '#d9a868'], '#a5703a', [], pebbles('#a5703a')),
    gvg_ground_grove: plot(['#a9d16d', '#83b552'], '#5d8a38', [], tufts('#3f7a2c')),
    gvg_ground_vein: plot(['#c9b9b0', '#a99488'], '#7b6558', [], pebbles('#5f4d44')),
    gvg_ground_river: plot(['#c3dc8c', '#9dc46b'], '#6d9245', [], tufts('#4b8436')),
    gvg_ground_field: plot(['#e9d27a', '#d2ae4e'], '#a07c2a', [], tufts('#a5761f')),
    gvg_ground_stronghold: plot(['#e2a878', '#c68354'], '#8b4f2a', [], pebbles('#6f3d1f')),
    gvg_ground_building: plot(['#f1dfb4', '#dcc08a'], '#a98550', [], pebbles('#b08e58')),
    gvg_map_land_over: plot(['#cf9566', '#b87a4c'], '#8f5730', [], pebbles('#7d4a28')),
    gvg_map_land_fog: fogNear,
    gvg_map_land_fogban: fogFar,
    gvg_map_icon_fog: compose(CELL, CELL, [
      place(emoji('fog', { size: 20 }), { x: -60, y: -60 }),
      put('cloud', 150, 100, 96),
      put('magnifying-glass-tilted-left', 80, 112, 116),
    ]),
    gvg_fog_shade: veil(20, 20, '#56618a', 0.75, 0),
    gvg_fog_rise: veil(20, 20, '#6f7a9c', 0, 0.9),
    gvg_fog_join: square('#6f7a9c'),
    gvg_grove: grove,
    gvg_vein: vein,
    gvg_river: river,
    gvg_field: field,
    gvg_stronghold: stronghold,
    gvg_wasteland: wasteland,
    gvg_hall: hall,
    gvg_mine: workshop('mountain', 'hammer-and-pick'),
    gvg_lumberMill: workshop('hut', 'carpentry-saw', 0, [put('wood', 60, 44, 146)]),
    gvg_bakery: workshop('house', 'baguette-bread'),
    gvg_smithy: workshop('house', 'hammer', 200),
    gvg_hospital: workshop('hospital', 'herb'),
    gvg_tower: scene(shadow(174, 120), tower('#3F8FDB')),
    gvg_broken: rubble,
    gvg_map_selected: ring('#ffe14a', '#a35c08'),
    gvg_map_selected_take: ring('#7df06a', '#1f6b22'),
    gvg_flash: drawing(60, 60, rect(0, 0, 60, 60, 26, { fill: '#ffffff' }), { scale: 1, sliced: 28 }),
    gvg_camp1: bannerOf('red'),
    gvg_camp2: bannerOf('purple'),
    gvg_camp3: bannerOf('blue'),
    gvg_camp4: bannerOf('green'),
    gvg_monster: bannerOf('orange'),
    ...works,
    gvg_loading_fill_red: filling(CAMPS.red),
    gvg_loading_fill_purple: filling(CAMPS.purple),
    gvg_loading_fill_blue: filling(CAMPS.blue),
    gvg_loading_fill_green: filling(CAMPS.green),
    gvg_loading_fill_white: filling('#ffffff'),
    gvg_fog_name_bg: plate(['#7f89a8', '#5f6a8c']),
    gvg_resource_name_bg: plate(['#c98a4f', '#9a5d2c']),
    gvg_icon_map_landban: square('#6f7a9c'),
    gvg_icon_map_landover: square('#b87a4c'),
    gvg_icon_map_landresource: square('#ecd79a'),
    gvg_icon_map_landred: square(CAMPS.red),
    gvg_icon_map_landgreen: square(CAMPS.green),
    gvg_icon_map_landpurple: square(CAMPS.purple),
    gvg_icon_map_landblue: square(CAMPS.blue),
    gvg_icon_map_landpoint: square(CAMPS.orange),
    gvg_icon_map_pointred: point(CAMPS.red),
    gvg_icon_map_pointpurple: point(CAMPS.purple),
    gvg_icon_map_pointblue: point(CAMPS.blue),
    gvg_icon_map_pointgreen: point(CAMPS.green),
    gvg_icon_map_pointorange: point(CAMPS.orange),
    gvg_icon_map_pointfun: point('#9b8d7d'),
    gvg_map_here: compose(40, 40, [put('round-pushpin', 38, 20, 20)]),
    gvg_map_view: drawing(40, 40, rect(2, 2, 36, 36, 4, { stroke: '#ffffff', width: 4 }), { sliced: 10 }),
    gvg_hurt: hurt,
    gvg_news: emoji('megaphone', { size: 64 }),
    gvg_find: emoji('compass', { size: 64 }),
    gvg_members: emoji('busts-in-silhouette', { size: 64 }),
    gvg_surrender: emoji('white-flag', { size: 64 }),
    gvg_worker_head: head('man-light', { emoji: 'rescue-workers-helmet', y: -20, size: 56 }),
    gvg_worker_body: body({ cloth: '#3f7fc4', trim: '#f2c14e' }),
    gvg_worker_arm: arm({ cloth: '#f4efe2' }),
    gvg_worker_leg: leg({ cloth: '#6b4a2f', boot: '#3f2a1a' }),
    gvg_lens: tool('magnifying-glass-tilted-left', 90, 50),
    gvg_scythe: scythe,
    gvg_pick: tool('pick', -45),
    gvg_axe: tool('axe', -45),
    gvg_rod: tool('fishing-pole', -20, 72),
    gvg_hammer: tool('hammer', -45),
    gvg_fire: emoji('fire', { size: 64 }),
    gvg_sword: tool('dagger', 135, 76),
    gvg_clash: emoji('collision', { size: 60 }),
    ...Object.fromEntries(COLOURS.map((camp, i) => [`gvg_flag${i + 1}`, tallFlag(camp)])),
  },
  {
    skeletons: {
      'spine/se_guildwar_explore': person('gvg_lens', { stand: motion(3.2, walk) }),
      'spine/se_guildwar_reap': person('gvg_scythe', { stand: motion(1.3, strokes) }),
      'spine/se_guildwar_mining': person('gvg_pick', { come: motion(1, strokes) }),
      'spine/se_guildwar_lumbering': person('gvg_axe', { come: motion(1.1, strokes) }),
      'spine/se_guildwar_fishing': person('gvg_rod', { stand: motion(3, angle), over: motion(1.5, angle) }),
      'spine/se_guildwar_building': building,
      'spine/se_guildwar_flag': puppet({
        parts: {
          dust: { picture: 'ui_smoke', at: [0, -70], scale: 0.8, tint: '#e8c79a', opacity: 0 },
          ...Object.fromEntries(
            COLOURS.map((_, i) => [
              `flag${i + 1}`,
              { picture: `gvg_flag${i + 1}`, at: [0, -70], pivot: [0.18, 0.02], opacity: 0 } as Part,
            ]),
          ),
        },
        motions: Object.fromEntries(COLOURS.map((_, i) => [`come${i + 1}`, planting(i + 1)])),
      }),
      'spine/se_guildwar_attack': puppet({
        parts: {
          left: { picture: 'gvg_sword', at: [-34, -30], pivot: [0.5, 0.1], angle: -20 },
          right: { picture: 'gvg_sword', at: [34, -30], pivot: [0.5, 0.1], angle: 20 },
          clash: { picture: 'gvg_clash', at: [0, 26], opacity: 0 },
        },
        motions: {
          stand: motion(1, {
            left: swing([0, 0], [0.35, 34, 'out'], [0.5, -24, 'in'], [1, 0]),
            right: swing([0, 0], [0.35, -34, 'out'], [0.5, 24, 'in'], [1, 0]),
            clash: [{ fade: keys([0.46, 0], [0.5, 1], [0.75, 0]) }, shake(4, 0.5, 0.8)],
          }),
        },
      }),
    },
    sounds: { gvg_alarm: sound(note('bell', 'A4', 0.5), note('bell', 'E5', 0.6, { at: 0.16 })) },
  },
);
