/*
 * Draws the hollow and the casket's contents, and builds the two puppets that move: casket() for
 * the box and dazzle() for the light that bursts out. OPENINGS drives the box, since each entry
 * yields its own pair of lights and its own kai motion. UIWingCrystalShopNew plays these motions
 * by name and waits for the open event, so motion names, the event and the length of come2 are a
 * contract with that panel.
 */
import {
  chest,
  circle,
  type Drawing,
  drawing,
  ellipse,
  flyingSparks,
  group,
  hop,
  keys,
  linear,
  motion,
  type Part,
  type Pose,
  path,
  place,
  puppet,
  radial,
  rect,
  shade,
  shake,
  swing,
} from '../../../../../tools/art';
import { CrystalType } from '../CrystalType';
import { stone } from '../stones';

// The casket, and the hollow in which it stands.

const WIDTH = 640;
const HEIGHT = 600;

/** A raw crystal that grows out of the rock: one side in the light, one in the shade. */
function shard(x: number, y: number, width: number, height: number, angle: number, colour: string): string {
  // The foot lies at the origin and up is negative, so the crystal turns about its foot before it
  // is moved into place. A width of 62 and a height of 330 give a half of 31 and shoulders at
  // -257.4, with the tip at -330.
  const [half, shoulder] = [width / 2, -height * 0.78];
  return group(
    [
      path(`M${-half} 0 L${-half} ${shoulder} L0 ${-height} L${half} ${shoulder} L${half} 0 Z`, {
        fill: shade(colour, -0.2),
        stroke: shade(colour, -0.55),
        width: 5,
      }),
      path(`M${-half} 0 L${-half} ${shoulder} L${-half * 0.2} ${shoulder * 0.94} L${-half * 0.2} 0 Z`, {
        fill: linear([shade(colour, 0.6), shade(colour, 0.05)]),
      }),
      path(`M${-half} ${shoulder} L0 ${-height} L${-half * 0.2} ${shoulder * 0.94} Z`, { fill: shade(colour, 0.75) }),
      path(`M${half} ${shoulder} L0 ${-height} L${-half * 0.2} ${shoulder * 0.94} Z`, { fill: shade(colour, 0.2) }),
    ].join(''),
    { transform: `translate(${x} ${y}) rotate(${angle})` },
  );
}

export function hollow(): Drawing {
  // The right side is the left one mirrored: x becomes 640 - x, so the crystal at 18 stands again
  // at 622.
  const side = (mirror: boolean) =>
    group(
      [
        shard(18, 470, 62, 330, 6, '#5a6fd8'),
        shard(74, 500, 54, 250, 14, '#8a5ae0'),
        shard(4, 540, 60, 190, 22, '#4cb8e8'),
        shard(124, 530, 42, 150, 24, '#b06af0'),
        shard(60, 566, 46, 120, 4, '#5ad0d8'),
      ].join(''),
      mirror ? { transform: `translate(${WIDTH} 0) scale(-1 1)` } : {},
    );
  // Computed from the index instead of at random, so each run gives the same picture. Index 4
  // lands at x 149.2 and y 116.4; the remainder by 460 keeps the dust above the floor.
  const dust = Array.from({ length: 46 }, (_, index) =>
    circle((index * 197.3) % WIDTH, (index * 131.7 + index * index * 3.1) % 460, 1.2 + (index % 3) * 0.8, {
      fill: '#f4e4ff',
      opacity: 0.25 + (index % 4) * 0.14,
    }),
  );
  // Later shapes cover earlier ones: the glow and dust lie behind the crystals, and the floor
  // hides whatever part of them reaches below its edge.
  return drawing(
    WIDTH,
    HEIGHT,
    [
      rect(0, 0, WIDTH, HEIGHT, 0, { fill: linear(['#1d1440', '#3a2470', '#5a3488']) }),
      circle(WIDTH / 2, 340, 330, {
        fill: radial([
          ['#e6b8ff', 0, 0.75],
          ['#a06ae8', 0.45, 0.35],
          ['#a06ae8', 1, 0],
        ]),
      }),
      ...dust,
      side(false),
      side(true),
      path(`M0 ${HEIGHT} V520 Q160 470 320 474 Q480 470 ${WIDTH} 520 V${HEIGHT} Z`, {
        fill: linear(['#6b4a9c', '#3a2560']),
      }),
      path('M0 520 Q160 470 320 474 Q480 470 640 520', { stroke: '#c9a0f5', width: 4, opacity: 0.6 }),
      ellipse(320, 512, 170, 26, { fill: '#c9a4f2', opacity: 0.35 }),
    ].join(''),
    { scale: 1.2 },
  );
}

/** Filled to the brim. */
const inside = drawing(
  152,
  56,
  [
    path('M26 6 H126 Q140 6 146 54 H6 Q12 6 26 6 Z', { fill: '#2a1850' }),
    ...(
      [
        [26, 36, CrystalType.small, '#4cb8f0', -12],
        [54, 30, CrystalType.zhong, '#e0405a', 10],
        [82, 34, CrystalType.big, '#f5a623', -6],
        [108, 30, CrystalType.zhong, '#9a62f0', 16],
        [130, 38, CrystalType.small, '#63d58a', 8],
      ] as const
    ).map(([x, y, type, colour, angle]) => place(stone(type, colour), { x, y, angle, scale: 0.42 })),
  ].join(''),
  { scale: 2.4 },
);

/**
 * The keys are the names by which the parts in casket() ask for their pictures.
 */
export const casketPictures = { ...chest('casket', '#7650c8', '#f7c84e'), casket_inside: inside };

/** How the casket opens for each quality, from 3 on: the colour of its light, and how long it keeps everybody waiting. */
const OPENINGS = [
  { tint: '#7fc4ff', seconds: 1, leap: 20, sparks: 0.5 },
  { tint: '#cf9bff', seconds: 1.2, leap: 26, sparks: 0.65 },
  { tint: '#ffe27a', seconds: 1.5, leap: 34, sparks: 0.8 },
  { tint: '#ffa040', seconds: 2, leap: 44, sparks: 1 },
];

export function casket() {
  // Every opening has its own rays and gleam, larger for better qualities. All start at opacity 0,
  // and only the motion with the same index fades them in.
  const lights: Record<string, Part> = {};
  OPENINGS.forEach(({ tint }, index) => {
    lights[`rays${index}`] = { picture: 'crystal_rays', at: [0, 130], scale: 1.1 + 0.1 * index, tint, opacity: 0 };
    lights[`gleam${index}`] = { picture: 'crystal_light', at: [0, 120], scale: 1.6 + 0.4 * index, tint, opacity: 0 };
  });
  /** The lid is thrown open at this part of the motion; before, light leaks out and the casket trembles. */
  const open = ({ seconds, leap }: (typeof OPENINGS)[number], index: number) => {
    // Leaves the last half second for the opening itself, however long the wait: 0.5 for a motion
    // of 1 second, 0.75 for one of 2. An entry must therefore last longer than half a second.
    const at = 1 - 0.5 / seconds;
    // Maps 0 to 1 onto that last half second. The lid is fully thrown back at late(0.4), 0.2
    // seconds after the start, and the open event comes after 0.05 seconds, for each quality
    // alike.
    const late = (part: number) => at + (1 - at) * part;
    return motion(
      seconds,
      {
        casket: [shake(7, 0, at, 4 + 3 * index), hop(leap, at - 0.24, Math.min(1, at + 0.2))],
        lid: swing(
          [0, 0],
          [at * 0.4, -4],
          [at * 0.5, 0],
          [at * 0.75, -8],
          [at * 0.85, -2],
          [at, -2],
          [late(0.4), -82, 'out'],
          [1, -74],
        ),
        lock: swing([at, 0], [late(0.4), 50, 'out'], [1, 66]),
        [`gleam${index}`]: {
          fade: keys([0, 0], [at * 0.75, 0.5], [at, 0.4], [late(0.3), 1, 'out'], [1, 0.9]),
          width: keys([0, 0.3], [at, 0.7], [late(0.6), 1.5, 'over']),
          height: keys([0, 0.3], [at, 0.7], [late(0.6), 1.5, 'over']),
        },
        [`rays${index}`]: {
          fade: keys([at * 0.6, 0], [at, 0.3], [late(0.4), 1, 'out'], [1, 0.8]),
          turn: (time) => time * 70,
        },
      },
      [['open', late(0.1)]],
    );
  };
  // Names count from 1 but indexes from 0: the panel plays kai4 for quality 6, which is the entry
  // at index 3 with rays3 and gleam3.
  const openings = Object.fromEntries(OPENINGS.map((opening, index) => [`kai${index + 1}`, open(opening, index)]));
  // Swings between 0.15 and 0.55 and is back at 0.35 after each whole unit of time, so the looped
  // stand shows no jump.
  const breath: Pose = { fade: (time) => 0.35 + 0.2 * Math.sin(2 * Math.PI * time) };
  // close begins with the lid at -74 and the lock at 66, just where each opening ends, and returns
  // both to 0, where stand begins. Change these angles together or the lid jumps.
  return puppet({
    parts: {
      shadow: { picture: 'crystal_shadow', at: [0, 4], scale: 1.9 },
      ...lights,
      aura: { picture: 'crystal_light', at: [0, 90], scale: 2, tint: '#e0b0ff', opacity: 0.4 },
      inside: { picture: 'casket_inside', parent: 'casket', at: [0, 72], pivot: [0.5, 0] },
      lid: { picture: 'casket_lid', parent: 'casket', at: [78, 76], pivot: [0.96, 0.06] },
      base: { picture: 'casket_base', parent: 'casket', pivot: [0.5, 0.04] },
      lock: { picture: 'casket_lock', parent: 'lid', at: [-75, 4], pivot: [0.5, 0.8] },
      casket: { scale: 1.5 },
    },
    motions: {
      stand: motion(3, {
        aura: breath,
        casket: [shake(4, 0.6, 0.85, 3), hop(8, 0.6, 0.85)],
        lid: swing([0, 0], [0.66, 0], [0.72, -5, 'out'], [0.8, 0, 'in']),
        lock: swing([0, 0], [0.66, 0], [0.74, 12], [0.82, -8], [0.9, 3], [0.97, 0]),
      }),
      ...openings,
      close: motion(0.4, {
        lid: swing([0, -74], [0.7, 0, 'in'], [0.85, -4, 'out'], [1, 0]),
        lock: swing([0, 66], [0.8, 0]),
      }),
    },
  });
}

/** The light that leaves it, and everything that glitters in it. */
export function dazzle() {
  // The sparks' parts and poses belong together, so both are spread into the puppet. come2 lasts
  // 0.72 seconds, the same as DAZZLE in the panel, which hides the effect after that time.
  const { parts, poses } = flyingSparks('crystal_spark', 300, 18);
  // Used for width and height alike, which keeps the light's proportions while it grows from 0.4
  // to 4.
  const size = keys([0, 0.4], [0.6, 3.6, 'out'], [1, 4]);
  return puppet({
    parts: { light: { picture: 'crystal_light', opacity: 0 }, ...parts },
    motions: {
      come2: motion(0.72, { light: { fade: keys([0, 0], [0.3, 1], [1, 0.2]), width: size, height: size }, ...poses }),
      stand: motion(0.2, {}),
    },
  });
}
