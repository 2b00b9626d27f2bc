import {
  breathe,
  type Curve,
  circle,
  type Drawing,
  drawing,
  ellipse,
  emoji,
  glow,
  keys,
  linear,
  type Motion,
  motion,
  type Pose,
  type Puppet,
  path,
  puppet,
  rays,
  rect,
  ring,
  spark,
  wave,
} from '../../../../tools/art';

// The rod, its line, and what happens at the float. The origin lies in the middle of the water.

type Spot = readonly [x: number, y: number];

const GRIP: Spot = [250, -330];
/** Each of the rod's two halves. */
const HALF = 250;
/** Where the float comes to lie. */
export const CAST: Spot = [-190, 10];
const STRING = 100;

/** How the tackle is held at one moment: degrees from upright of the lower half, and by how much the tip bends on. */
interface Hold {
  lean: number;
  bend: number;
  float: Spot;
  /** Missing: it lies under water. */
  hook?: Spot;
}

const radians = (degrees: number) => (degrees * Math.PI) / 180;
const along = ([x, y]: Spot, degrees: number, length: number): Spot => [
  x - Math.sin(radians(degrees)) * length,
  y + Math.cos(radians(degrees)) * length,
];
const tipOf = (lean: number, bend: number) => along(along(GRIP, lean, HALF), lean + bend, HALF);
const mix = (a: Spot, b: Spot, part: number): Spot => [a[0] + (b[0] - a[0]) * part, a[1] + (b[1] - a[1]) * part];

/** A line from one spot to another. */
function stretch(from: (time: number) => Spot, to: (time: number) => Spot): Pose {
  const delta = (time: number) => {
    const [[x, y], [toX, toY]] = [from(time), to(time)];
    return [toX - x, toY - y];
  };
  return {
    x: (time) => from(time)[0],
    y: (time) => from(time)[1],
    turn: (time) => (Math.atan2(delta(time)[0], -delta(time)[1]) * 180) / Math.PI,
    height: (time) => Math.hypot(...delta(time)) / STRING,
  };
}

function hold(seconds: number, at: (time: number) => Hold, more: Motion['poses'] = {}, events: Motion['events'] = []) {
  const tip = (time: number) => tipOf(at(time).lean, at(time).bend);
  const float = (time: number) => at(time).float;
  const hook = (time: number) => at(time).hook ?? at(time).float;
  // What lies under water isn't seen.
  const size: Curve = (time) => (at(time).hook ? 1 : 0.01);
  return motion(
    seconds,
    {
      lower: { turn: (time) => at(time).lean },
      tip: { turn: (time) => at(time).bend },
      line: stretch(tip, float),
      leader: stretch(float, hook),
      angler: breathe(0.02),
      float: { x: (time) => float(time)[0], y: (time) => float(time)[1] },
      hook: { x: (time) => hook(time)[0], y: (time) => hook(time)[1], width: size, height: size },
      ...more,
    },
    events,
  );
}

/** Line, float and hook hang straight down from the tip. */
function hanging(lean: number, bend: number, length: number, swing = 0): Hold {
  const tip = tipOf(lean, bend);
  const float: Spot = [tip[0] + swing, tip[1] - length];
  return { lean, bend, float, hook: [float[0] + swing * 0.4, float[1] - 54] };
}

const ripple = (delay: number): Pose => {
  const part: Curve = (time) => (time + delay) % 1;
  return {
    x: () => CAST[0],
    y: () => CAST[1] - 14,
    width: (time) => 0.25 + part(time) * 0.95,
    height: (time) => (0.25 + part(time) * 0.95) * 0.34,
    fade: (time) => 0.7 * (1 - part(time)),
  };
};

/** Water that jumps up around the float, `cycles` times. */
const splash = (index: number, from: number, to: number, cycles = 1): Pose => {
  const part: Curve = (time) =>
    time < from || time > to ? 1 : (((time - from) / (to - from)) * cycles + index * 0.13) % 1;
  const side = [-1, 0.4, 1, -0.5][index];
  return {
    x: (time) => CAST[0] + side * 52 * part(time),
    y: (time) => CAST[1] - 10 + 190 * part(time) * (0.92 - part(time)),
    fade: (time) => (part(time) >= 1 ? 0 : 1 - part(time) ** 2),
  };
};
const drops = (from: number, to: number, cycles?: number) =>
  Object.fromEntries([0, 1, 2, 3].map((index) => [`drop${index}`, splash(index, from, to, cycles)]));

const begin = {
  lean: keys([0, 14], [0.38, -16, 'out'], [0.62, 36, 'in'], [0.8, 20], [1, 22]),
  bend: keys([0, 8], [0.38, -16, 'out'], [0.6, 24, 'in'], [0.74, -4], [1, 10]),
  flight: keys([0.56, 0], [0.84, 1, 'linear']),
};
const snap = {
  lean: keys([0, 22], [0.2, 4, 'out'], [1, 14]),
  bend: keys([0, 34], [0.16, -18, 'out'], [0.4, 16], [0.7, 4], [1, 8]),
};

/** The tackle with a rod of this quality. */
export function tackle(quality: number): Puppet {
  const drop = { picture: 'fish_drop', opacity: 0 };
  return puppet({
    parts: {
      ripple1: { picture: 'fish_ripple', opacity: 0 },
      ripple2: { picture: 'fish_ripple', opacity: 0 },
      lower: { picture: `fish_pole_${quality}`, at: [...GRIP], pivot: [0.5, 0.12] },
      tip: { picture: `fish_tip_${quality}`, parent: 'lower', at: [0, HALF], pivot: [0.5, 0] },
      line: { picture: 'fish_string', pivot: [0.5, 1] },
      leader: { picture: 'fish_string', pivot: [0.5, 1] },
      angler: { picture: 'fish_angler', at: [GRIP[0] + 44, GRIP[1] - 88], pivot: [0.5, 0] },
      float: {},
      hook: {},
      drop0: drop,
      drop1: drop,
      drop2: drop,
      drop3: drop,
    },
    motions: {
      stand: hold(3, (time) => hanging(14 + wave(0.7)(time), 8 + wave(1, 0.1)(time), 130, wave(9, 0.2)(time))),
      begin: hold(
        1.1,
        (time) => {
          const [lean, bend, part] = [begin.lean(time), begin.bend(time), begin.flight(time)];
          const { float, hook } = hanging(lean, bend, 130, -2 * lean);
          if (part === 0) return { lean, bend, float, hook };
          const [x, y] = mix(float, CAST, part);
          const flying: Spot = [x, y + 150 * Math.sin(part * Math.PI)];
          return { lean, bend, float: flying, ...(part < 1 && { hook: [flying[0] + 20, flying[1] - 36] as Spot }) };
        },
        drops(0.84, 1),
        [
          ['cast', 0.5],
          ['splash', 0.84],
        ],
      ),
      fishing: hold(
        2.6,
        (time) => ({
          lean: 22 + wave(0.5)(time),
          bend: 10 + wave(0.6)(time),
          float: [CAST[0], CAST[1] + wave(5, 0, 2)(time)],
        }),
        { ripple1: ripple(0), ripple2: ripple(0.5) },
      ),
      hooked: hold(
        1.4,
        (time) => {
          const pull = wave(1, 0, 3)(time);
          return {
            lean: 20 - 2 * pull,
            bend: 32 + 6 * pull,
            float: [CAST[0] + wave(34, 0, 1)(time), CAST[1] - 16 + 12 * pull],
          };
        },
        { ripple1: ripple(0), ripple2: ripple(0.5), ...drops(0, 1, 3) },
        [['pull', 0]],
      ),
      getstand: hold(2.2, (time) => hanging(24, 22 + wave(1.6, 0, 2)(time), 46, wave(5, 0.1)(time))),
      get3: hold(
        1.1,
        (time) => {
          const [lean, bend] = [snap.lean(time), snap.bend(time)];
          const tip = tipOf(lean, bend);
          const loose: Spot = [tip[0] - 40 + wave(26, 0, 2)(time), tip[1] - 70];
          return { lean, bend, float: mix(CAST, loose, keys([0, 0], [0.22, 1, 'out'])(time)) };
        },
        drops(0, 0.4),
        [['snap', 0]],
      ),
    },
  });
}

/** The rod's two halves, by quality. */
export function rod(quality: number, colour: string): Record<string, Drawing> {
  const rings = (ys: number[], x: number) =>
    ys.map((y) => rect(x - 9, y, 18, 7, 3, { fill: '#ffe7a8', opacity: 0.9 })).join('');
  const pole = drawing(
    64,
    300,
    [
      path('M25 20 L39 20 L43 300 L21 300 Z', { fill: linear([colour, '#3a2b22'], true) }),
      path('M19 180 Q32 172 45 180 L47 296 Q32 304 17 296 Z', { fill: linear(['#d9a066', '#8a5a34'], true) }),
      rings([40, 110, 170], 32),
      circle(47, 206, 16, { fill: linear(['#f4f6fa', '#98a2b2']) }),
      circle(47, 206, 7, { fill: colour }),
    ].join(''),
    { scale: 1.2 },
  );
  const tip = drawing(
    32,
    HALF,
    path(`M14.5 0 L17.5 0 L22 ${HALF} L10 ${HALF} Z`, { fill: linear([colour, '#3a2b22'], true) }) +
      rings([30, 110, 190], 16),
    { scale: 1.2 },
  );
  return { [`fish_pole_${quality}`]: pole, [`fish_tip_${quality}`]: tip };
}

export const tacklePictures: Record<string, Drawing> = {
  fish_string: drawing(6, STRING, rect(1.6, 0, 2.8, STRING, 0, { fill: '#f7fbff', opacity: 0.9 })),
  fish_ripple: ring(150),
  fish_drop: drawing(
    22,
    30,
    path('M11 1 Q21 16 18 23 A8 8 0 0 1 4 23 Q1 16 11 1 Z', { fill: linear(['#ffffff', '#9fdcf7']) }) +
      ellipse(8, 20, 2.5, 4, { fill: '#ffffff' }),
  ),
  fish_rays: rays(560, 12),
  fish_glow: glow(360),
  fish_spark: spark(40),
  fish_angler: emoji('cat', { size: 150 }),
  fish_locked: emoji('locked', { size: 130 }),
  fish_unlocked: emoji('unlocked', { size: 130 }),
  fish_strong: emoji('flexed-biceps', { size: 84 }),
};

/** Something strong hangs on the line. Its origin is where the float lies. */
export const struggle = puppet({
  parts: {
    foam: { picture: 'fish_glow', scale: 0.6, opacity: 0 },
    ring: { picture: 'fish_ripple', opacity: 0 },
    ...Object.fromEntries(
      Array.from({ length: 6 }, (_, i) => [`drop${i}`, { picture: 'fish_drop', opacity: 0, scale: 1.3 }]),
    ),
    bang: { picture: 'fish_strong', at: [0, 120] },
  },
  motions: {
    stand: motion(0.9, {
      foam: { height: () => 0.4, fade: (time) => 0.6 + wave(0.3, 0, 2)(time) },
      ring: {
        width: (time) => 0.5 + time * 1.5,
        height: (time) => (0.5 + time * 1.5) * 0.34,
        fade: (time) => 1 - time,
      },
      bang: { y: (time) => Math.abs(wave(20, 0, 1)(time)), turn: wave(8, 0, 2) },
      ...Object.fromEntries(
        Array.from({ length: 6 }, (_, i): [string, Pose] => {
          const part: Curve = (time) => (time * 2 + i / 6) % 1;
          return [
            `drop${i}`,
            {
              x: (time) => (i - 2.5) * 34 * part(time),
              y: (time) => 260 * part(time) * (0.95 - part(time)),
              fade: (time) => 1 - part(time) ** 2,
              turn: () => (2.5 - i) * 10,
            },
          ];
        }),
      ),
    }),
  },
});

/** Light behind a catch: it opens, then turns slowly. */
export const catchLight = puppet({
  parts: {
    glow: { picture: 'fish_glow', tint: '#fff0b0', scale: 1.5 },
    rays: { picture: 'fish_rays', tint: '#ffe9a0' },
    ...Object.fromEntries(
      Array.from({ length: 8 }, (_, i) => [`spark${i}`, { picture: 'fish_spark', tint: '#fff6cf', opacity: 0 }]),
    ),
  },
  motions: {
    come: motion(0.7, {
      glow: { width: keys([0, 0.2], [0.6, 1, 'over']), height: keys([0, 0.2], [0.6, 1, 'over']) },
      rays: {
        width: keys([0, 0.1], [0.8, 1, 'over']),
        height: keys([0, 0.1], [0.8, 1, 'over']),
        turn: (time) => 20 * time,
      },
      ...Object.fromEntries(
        Array.from({ length: 8 }, (_, i): [string, Pose] => {
          const angle = (i * Math.PI) / 4;
          const reach = keys([0.1, 40], [1, 300, 'out']);
          return [
            `spark${i}`,
            {
              x: (time) => Math.cos(angle) * reach(time),
              y: (time) => Math.sin(angle) * reach(time),
              fade: keys([0.1, 0], [0.3, 1], [1, 0]),
              turn: (time) => time * 120,
            },
          ];
        }),
      ),
    }),
    // A twelfth of a turn brings the rays to where they were.
    stand: motion(4, { rays: { turn: (time) => 20 + 30 * time }, glow: { fade: (time) => 0.9 + wave(0.1)(time) } }),
  },
});

/** A lock that springs open. */
export const unlocking = puppet({
  parts: {
    glow: { picture: 'fish_glow', tint: '#ffe9a0', opacity: 0 },
    lock: { picture: 'fish_locked' },
    open: { picture: 'fish_unlocked', opacity: 0 },
  },
  motions: {
    come: motion(
      1.4,
      {
        lock: { turn: (time) => (time < 0.5 ? wave(9, 0, 8)(time) : 0), fade: keys([0.5, 1], [0.54, 0]) },
        open: {
          fade: keys([0.5, 0], [0.54, 1], [0.8, 1], [1, 0]),
          y: keys([0.54, 0], [1, 70, 'out']),
          width: keys([0.5, 0.8], [0.62, 1.2, 'over'], [0.8, 1]),
          height: keys([0.5, 0.8], [0.62, 1.2, 'over'], [0.8, 1]),
        },
        glow: {
          fade: keys([0.48, 0], [0.58, 1, 'out'], [1, 0]),
          width: keys([0.5, 0.4], [1, 1.4, 'out']),
          height: keys([0.5, 0.4], [1, 1.4, 'out']),
        },
      },
      [['open', 0.52]],
    ),
  },
});
