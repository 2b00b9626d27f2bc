/*
 * Draws the festival's pictures and composes its animations and sounds. One function draws the
 * leafy trees from tables of numbers; these pictures are registered by name at the end, and the
 * puppets refer to them by those names. The tree puppet holds all four stages at once, hidden by
 * opacity 0, and each motion fades in what it needs. Names of parts and motions are built from the
 * stage number, and the wheel builds the same motion names when it plays them, so both sides must
 * change together.
 */
import {
  art,
  banner,
  breathe,
  circle,
  clouds,
  type Drawing,
  drawing,
  ellipse,
  emoji,
  glow,
  hill,
  hop,
  keys,
  linear,
  type Motion,
  motion,
  note,
  type Part,
  type Pose,
  path,
  place,
  plant,
  puppet,
  radial,
  rays,
  run,
  shade,
  sky,
  sound,
  spark,
  sun,
  sway,
  swing,
} from '../../../tools/art';
import { wateringCan } from '../../items/drawings';

// ---- The tree, in four sizes

interface Tree {
  /**
   * Trunk and branches are shares of this size, but crown and things are in absolute coordinates,
   * so a new size means moving those by hand.
   */
  width: number;
  height: number;
  /** Width of the trunk at the ground. */
  trunk: number;
  /** Puffs of leaves: middle and radius. */
  crown: [x: number, y: number, r: number][];
  /**
   * The base colour of the crown; its two darker layers are shaded from it.
   */
  leaves: string;
  /** Between the leaves: an emoji, its middle, its size. */
  things: [name: string, x: number, y: number, size: number][];
}

/**
 * Layers go from back to front: branches, trunk, three passes of leaves, highlights, then the
 * things. Here y counts downwards from the top, so the ground lies at y = height.
 */
function tree({ width, height, trunk, crown, leaves, things }: Tree): Drawing {
  const middle = width / 2;
  const bark = linear(['#b57c46', '#8a5830'], true);
  // The trunk ends at 40% of the height and must vanish behind the crown. For a height of 290 that
  // is 116, inside a first puff that reaches from 16 to 156.
  const top = height * 0.4;
  // The trunk narrows to 48% of its ground width. With a middle of 115 and a trunk of 34 it spans
  // 98 to 132 at the ground and about 107 to 123 at the top.
  const stem = `M${middle - trunk / 2} ${height} Q${middle - trunk * 0.2} ${height * 0.75} ${middle - trunk * 0.24} ${top} H${middle + trunk * 0.24} Q${middle + trunk * 0.2} ${height * 0.75} ${middle + trunk / 2} ${height} Z`;
  // Side is -1 or 1 and mirrors the branch. Its end should lie under a puff: at 230 by 290 the
  // left one ends near (60, 133), within the puff of radius 50 at (62, 124).
  const branch = (side: number) =>
    path(
      `M${middle} ${height * 0.68} Q${middle + side * width * 0.08} ${height * 0.56} ${middle + side * width * 0.24} ${height * 0.46}`,
      { stroke: '#9a6536', width: trunk * 0.3 },
    );
  // Draws the whole crown once in one colour, with every radius changed by the same amount. The
  // first pass is 5 larger and makes the dark rim; the last is smaller and shifted up and left,
  // which leaves shade at the lower right. That shrinking is 12% of the first puff's radius, 8.4
  // for 70, so the crown can't be empty.
  const puffs = (grow: number, dx: number, dy: number, fill: string) =>
    crown.map(([x, y, r]) => circle(x + dx, y + dy, r + grow, { fill })).join('');
  return drawing(
    width,
    height,
    [
      branch(-1),
      branch(1),
      path(stem, { fill: bark, stroke: '#6b4322', width: 4 }),
      puffs(5, 0, 3, shade(leaves, -0.45)),
      puffs(0, 0, 2, shade(leaves, -0.18)),
      puffs(-crown[0][2] * 0.12, -5, -8, leaves),
      ...crown.map(([x, y, r]) =>
        ellipse(x - r * 0.3, y - r * 0.42, r * 0.34, r * 0.2, { fill: '#ffffff', opacity: 0.28 }),
      ),
      ...things.map(([name, x, y, size]) => place(emoji(name, { size }), { x, y })),
    ].join(''),
    { scale: 1.5 },
  );
}

/**
 * Stage 2, the smallest tree that has a trunk and crown.
 */
const young = tree({
  width: 230,
  height: 290,
  trunk: 34,
  leaves: '#8fd65a',
  crown: [
    [115, 86, 70],
    [62, 124, 50],
    [168, 124, 50],
    [115, 142, 52],
  ],
  things: [
    ['cherry-blossom', 90, 66, 30],
    ['cherry-blossom', 160, 116, 26],
  ],
});

/**
 * Stage 3. The two outer puffs mirror each other around x = 190 only roughly, at 98 and 284.
 */
const tall = tree({
  width: 380,
  height: 430,
  trunk: 60,
  leaves: '#79c552',
  crown: [
    [190, 104, 96],
    [98, 160, 78],
    [284, 160, 78],
    [150, 206, 70],
    [236, 206, 70],
  ],
  things: [
    ['cherry-blossom', 130, 84, 42],
    ['cherry-blossom', 236, 64, 36],
    ['cherry-blossom', 76, 168, 40],
    ['cherry-blossom', 300, 142, 44],
    ['cherry-blossom', 196, 176, 46],
    ['bird', 262, 104, 54],
  ],
});

/**
 * Stage 4, the last one: its leaves are pink, and the lanterns hang low under the outer puffs.
 */
const great = tree({
  width: 520,
  height: 570,
  trunk: 92,
  leaves: '#ff9dc0',
  crown: [
    [260, 124, 116],
    [134, 178, 98],
    [390, 178, 98],
    [76, 262, 70],
    [446, 262, 70],
    [194, 270, 90],
    [328, 270, 90],
  ],
  things: [
    ['cherry-blossom', 190, 88, 52],
    ['cherry-blossom', 318, 74, 46],
    ['cherry-blossom', 96, 206, 50],
    ['cherry-blossom', 428, 186, 52],
    ['cherry-blossom', 258, 190, 56],
    ['cherry-blossom', 352, 262, 44],
    ['red-paper-lantern', 86, 324, 76],
    ['red-paper-lantern', 434, 324, 76],
    ['wrapped-gift', 196, 322, 62],
    ['wrapped-gift', 322, 326, 62],
    ['bird', 366, 128, 62],
  ],
});

/**
 * Stage 1 is a single emoji and so doesn't go through the tree function.
 */
const sprout = drawing(150, 130, place(emoji('seedling', { size: 150 }), { x: 75, y: 62 }), { scale: 1.5 });

/**
 * The flowers alternate by index, blossom first. They stand in pairs on both sides and leave the
 * middle, from 119 to 213, free for the trunk.
 */
const mound = drawing(
  330,
  92,
  [
    ellipse(165, 52, 160, 38, { fill: linear(['#a8703c', '#7d4d29']), stroke: '#5f3a1d', width: 4 }),
    ellipse(165, 42, 124, 22, { fill: '#c08a50', opacity: 0.7 }),
    ...[40, 96, 236, 292].map((x, i) => place(emoji(i % 2 ? 'tulip' : 'blossom', { size: 46 }), { x, y: 56 })),
  ].join(''),
);

/** In the distance. */
const cherry = tree({
  width: 230,
  height: 290,
  trunk: 30,
  leaves: '#ffb3cd',
  crown: [
    [115, 86, 76],
    [60, 128, 54],
    [170, 128, 54],
    [115, 150, 56],
  ],
  things: [],
});

/**
 * These equal the values of the tree type enum, 1 to 4. They yield the motions 1stand and 1water
 * up to 4water, and 1to2, 2to3 and 3to4; the last stage has nothing to grow into.
 */
const STAGES = [1, 2, 3, 4];
/**
 * The x of each falling drop. Parts and poses are both made from this list, so another entry adds
 * a whole drop.
 */
const DROPS = [-34, -8, 18, 44];
/**
 * The x of each spark; as with the drops, the list's length sets their number.
 */
const SPARKS = [-150, -80, 0, 80, 150];
/**
 * Keeps a part fully visible for the whole motion, which the trees need because they rest at
 * opacity 0.
 */
const there: Pose = { fade: () => 1 };

/** The can comes, tips over and pours. */
const pouring = (top: number): Record<string, Pose | Pose[]> => ({
  can: [
    { fade: keys([0, 0], [0.1, 1], [0.88, 1], [1, 0]), y: () => top, x: keys([0, 60], [0.16, 0, 'out']) },
    swing([0.14, 0], [0.28, 42, 'over'], [0.76, 42], [0.9, 0]),
  ],
  ...Object.fromEntries(
    DROPS.map((_, index): [string, Pose] => {
      // The first drop starts at 0.28, the moment the can is fully tipped; the others follow at
      // 0.33, 0.38 and 0.43, so they don't fall in a row.
      const from = 0.28 + 0.05 * index;
      // Gives -1 while the drop is hidden, otherwise its progress from 0 to just under 1. One fall
      // takes 0.2 of the motion and then repeats, until 0.84.
      const cycle = (time: number) => (time < from || time > 0.84 ? -1 : ((time - from) * 5) % 1);
      // Squared progress makes the drop speed up, and it nears y = -10 from whatever height. With
      // top 190 and progress 0.5 it is at 160 - 0.25 * 170 = 117.5, with a fade of 0.875.
      return [
        `drop${index}`,
        {
          fade: (time) => (cycle(time) < 0 ? 0 : 1 - cycle(time) ** 3),
          y: (time) => top - 30 - Math.max(0, cycle(time)) ** 2 * (top - 20),
        },
      ];
    }),
  ),
});

/**
 * The height of the can for stages 1 to 4, read at stage - 1. A further stage needs its own entry,
 * or the can and drops get no valid position.
 */
const TOPS = [190, 330, 440, 470];

function watering(stage: number): Motion {
  return motion(1.7, {
    [`tree${stage}`]: [there, hop(10, 0.55, 0.95), sway(1.5, 0, 2)],
    ...pouring(TOPS[stage - 1]),
  });
}

/** It swells, and stands there larger in a shower of sparks. */
function growing(stage: number): Motion {
  // The new tree starts at half size and springs past its full size before it settles at 0.72. The
  // old one fades out from 0.36 to 0.46 while the new one fades in from 0.36 to 0.44, and the
  // light peaks at 0.42 to cover the change.
  const grow = keys([0.36, 0.5], [0.72, 1, 'over']);
  return motion(1.5, {
    [`tree${stage}`]: {
      fade: keys([0.36, 1], [0.46, 0]),
      width: keys([0, 1], [0.2, 0.9], [0.42, 1.25, 'out']),
      height: keys([0, 1], [0.2, 0.86], [0.42, 1.35, 'out']),
    },
    [`tree${stage + 1}`]: { fade: keys([0.36, 0], [0.44, 1]), width: grow, height: grow },
    light: { fade: keys([0.2, 0], [0.42, 0.95, 'out'], [1, 0]), width: (t) => 0.6 + t, height: (t) => 0.6 + t },
    ...Object.fromEntries(
      SPARKS.map((_, index): [string, Pose] => [
        `spark${index}`,
        {
          fade: keys([0.38, 0], [0.5, 1], [0.98, 0]),
          y: keys([0.38, -120], [1, 100 + 40 * (index % 3), 'out']),
          // Even and odd sparks turn in opposite directions.
          turn: (time) => 200 * time * (index % 2 ? 1 : -1),
        },
      ]),
    ),
  });
}

/** Its origin lies on the ground. */
const springTree = puppet({
  parts: {
    mound: { picture: 'spring_mound', at: [0, 0] },
    light: { picture: 'spring_glow', at: [0, 200], scale: 2, tint: '#fff2a8', opacity: 0 },
    ...Object.fromEntries(
      STAGES.map((stage): [string, Part] => [
        `tree${stage}`,
        { picture: `spring_tree${stage}`, at: [0, stage === 1 ? 4 : 8], pivot: [0.5, 0], opacity: 0 },
      ]),
    ),
    ...Object.fromEntries(
      DROPS.map((x, index): [string, Part] => [`drop${index}`, { picture: 'spring_drop', at: [x, 0], opacity: 0 }]),
    ),
    can: { picture: 'spring_can', at: [96, 0], scale: 1.7, opacity: 0 },
    ...Object.fromEntries(
      SPARKS.map((x, index): [string, Part] => [
        `spark${index}`,
        { picture: 'spring_spark', at: [x, 200], scale: 0.9 + 0.2 * (index % 3), tint: '#fff0a0', opacity: 0 },
      ]),
    ),
  },
  motions: Object.fromEntries(
    STAGES.flatMap((stage) => [
      [`${stage}stand`, motion(3.2, { [`tree${stage}`]: [there, breathe(0.012), sway(1.2)] })],
      [`${stage}water`, watering(stage)],
      ...(stage < 4 ? [[`${stage}to${stage + 1}`, growing(stage)]] : []),
    ]),
  ),
});

/** Sunbeams that come and go behind the tree. */
const light = puppet({
  parts: {
    rays: { picture: 'spring_rays', scale: 1.6, tint: '#fff6c8', opacity: 0.5 },
    glow: { picture: 'spring_glow', scale: 2.2, tint: '#fff6c8', opacity: 0.6 },
  },
  motions: {
    stand: motion(12, {
      rays: { turn: (time) => 60 * time, fade: (time) => 0.45 + 0.15 * Math.cos(time * 4 * Math.PI) },
      glow: { fade: (time) => 0.55 + 0.15 * Math.cos(time * 4 * Math.PI) },
    }),
  },
});

// ---- The meadow

const meadow = drawing(
  900,
  1650,
  [
    sky(['#7fcdf2', ['#bfe8f5', 0.3], ['#fdeef4', 0.52], '#ffe3ee']),
    sun(700, 420, 300, '#fffdf0'),
    clouds([
      [1, 160, 330, 1.3, 0.95],
      [2, 690, 250, 1.1, 0.9],
      [1, 520, 560, 0.8, 0.7],
    ]),
    hill({ ridge: [800, 730, 790, 720, 780, 740], colours: ['#f3b7cf', '#d991b4'], rim: '#ffe3ee' }),
    ...[70, 190, 300, 640, 750, 860].map((x, i) =>
      place(cherry, { x, y: 780 + 14 * (i % 2), scale: 0.62 + 0.08 * (i % 3), mirror: i % 2 > 0 }),
    ),
    hill({ ridge: [870, 850, 880, 850, 875], colours: ['#b6e07a', '#86c455'], rim: '#e8f9c0' }),
    hill({ ridge: [1000, 985, 970, 985, 1005], colours: ['#9ddb66', ['#6fbb4e', 0.3], '#468a3e'], rim: '#e2f8b0' }),
    ellipse(450, 1096, 300, 62, {
      fill: radial([
        ['#d9f2a0', 0, 0.9],
        ['#d9f2a0', 1, 0],
      ]),
    }),
    plant([
      { name: 'tulip', x: 90, y: 1180, size: 70 },
      { name: 'blossom', x: 770, y: 1120, size: 66 },
      { name: 'tulip', x: 836, y: 1190, size: 80 },
      { name: 'herb', x: 300, y: 1250, size: 60 },
      { name: 'blossom', x: 600, y: 1270, size: 70 },
      { name: 'butterfly', x: 690, y: 1010, size: 54 },
    ]),
  ].join(''),
  { scale: 1.2 },
);

/**
 * Names here are what the rest asks for: the tree pictures must match the stage names in the
 * puppet, and the sounds those that the wheel plays. The water sound starts together with its
 * motion, so its notes wait until 0.45 and 0.5, close to the first drop at 0.28 * 1.7 = 0.476.
 */
export default [
  art(
    {
      spring_meadow: meadow,
      spring_mound: mound,
      spring_tree1: sprout,
      spring_tree2: young,
      spring_tree3: tall,
      spring_tree4: great,
      spring_can: wateringCan(),
      spring_glow: glow(300),
      spring_rays: rays(480),
      spring_spark: spark(36),
      spring_drop: emoji('droplet', { size: 30 }),
      spring_rabbit: emoji('rabbit', { size: 120, mirror: true }),
    },
    {
      skeletons: { 'effect/se_zsj_tree': springTree, 'effect/spring_light': light },
      sounds: {
        spring_water: sound(
          note('air', 'A5', 1, { at: 0.45, volume: 0.18 }),
          ...run('marimba', 'E6 B5 G6 D6 A5 E6', 0.13, 0.2, { at: 0.5, volume: 0.2 }),
        ),
        spring_grow: sound(...run('harp', 'C4 E4 G4 C5 E5 G5 C6', 0.07, 0.9), note('bell', 'C6', 1.2, { at: 0.6 })),
      },
    },
  ),
  art({
    spring_banner: banner({
      sky: ['#7fcdf2', '#d5f0f7', '#ffe9f1'],
      far: ['#f3b7cf', '#d991b4'],
      near: ['#9ddb66', '#5fa748'],
      things: [
        ['tulip', 70, 138, 64],
        ['deciduous-tree', 170, 98, 130],
        ['rabbit', 286, 130, 80],
        ['seedling', 384, 134, 74],
        ['cherry-blossom', 490, 70, 64],
        ['bird', 560, 56, 56],
        ['red-paper-lantern', 632, 74, 72],
      ],
    }),
  }),
];
