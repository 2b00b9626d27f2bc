/*
 * Draws the sky, the orb with its light and the symbols of the powers, and builds two puppets that
 * play short effects over them. Each puppet joins a flash of light with sparks from flyingSparks,
 * and the growing one adds feathers. Its motions share one set of parts and differ in the poses
 * they give them; light, rays and feathers have opacity 0 until a pose fades them in.
 */
import {
  circle,
  cloud,
  type Drawing,
  drawing,
  ellipse,
  emoji,
  flyingSparks,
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
} from '../../../../tools/art';

/**
 * The sun's x of 351 is half of this. Clouds and islands have fixed places too, so a new width
 * means moving them all.
 */
const WIDTH = 702;
/** As high as the sky is on the tallest screens; lower ones show its lower part. */
const HEIGHT = 1300;

/** A rock that floats in the sky, with grass and a tree on it. */
const island = (x: number, y: number, scale: number, tree: string) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${[
    path('M-62 0 Q-40 46 -14 56 Q0 84 12 54 Q42 44 62 0 Z', { fill: linear(['#b98f6d', '#7a5b58']) }),
    path('M-66 2 Q-50 -14 0 -14 Q52 -14 66 2 Q40 14 0 12 Q-42 14 -66 2 Z', { fill: linear(['#b7e27a', '#6fb552']) }),
    place(emoji(tree, { size: 62 }), { x: -14, y: -38 }),
    place(emoji('tulip', { size: 24 }), { x: 30, y: -16 }),
  ].join('')}</g>`;

const puff = (variant: 1 | 2, x: number, y: number, scale: number, opacity = 1) =>
  place(cloud(variant), { x, y, scale, opacity });

/** The sea of clouds at sunrise. */
export const sky: Drawing = drawing(
  WIDTH,
  HEIGHT,
  [
    rect(0, 0, WIDTH, HEIGHT, 0, {
      fill: linear(['#3f74cc', ['#78aeec', 0.45], ['#ffcfc4', 0.78], ['#ffe2bd', 0.9], ['#f7c7b8', 1]]),
    }),
    circle(351, 1020, 360, {
      fill: radial([
        ['#fffdf0', 0, 0.95],
        ['#ffeeb8', 0.3, 0.6],
        ['#ffe2b0', 1, 0],
      ]),
    }),
    puff(2, 580, 320, 0.9, 0.35),
    puff(1, 130, 470, 0.9, 0.4),
    puff(1, 590, 660, 0.7, 0.55),
    puff(2, 110, 740, 0.8, 0.6),
    island(92, 990, 0.9, 'deciduous-tree'),
    island(612, 930, 0.72, 'evergreen-tree'),
    puff(1, 40, 1170, 1.3, 0.6),
    puff(2, 670, 1150, 1.6, 0.6),
    puff(1, 380, 1215, 1.4, 0.55),
    puff(2, 170, 1260, 1.7, 0.8),
    puff(1, 570, 1270, 1.5, 0.8),
    puff(2, 380, 1330, 1.8, 0.9),
    puff(1, 20, 1320, 1.4, 0.95),
  ].join(''),
  { scale: 1 },
);

/** A ball of glass that holds power. */
export const orb: Drawing = drawing(
  148,
  148,
  [
    circle(74, 76, 70, { fill: '#2b3f86', opacity: 0.35 }),
    circle(74, 74, 68, { fill: linear(['#fff6d8', '#e9c277', '#a9772e']) }),
    circle(74, 74, 61, { fill: '#2c3f8f' }),
    circle(74, 74, 59, { fill: radial(['#9fd2ff', ['#5a86e0', 0.6], ['#34479f', 1]], 0.5, 0.35, 0.7) }),
    path('M24 62 A52 52 0 0 1 124 62 Q74 38 24 62 Z', { fill: '#ffffff', opacity: 0.35 }),
    ellipse(74, 122, 34, 7, { fill: '#bfe4ff', opacity: 0.4 }),
  ].join(''),
);

/**
 * A ring, not a disc: clear in the middle and brightest at 0.76 of the way out, which is about 73
 * of the radius of 96.
 */
export const orbLight: Drawing = drawing(
  192,
  192,
  circle(96, 96, 96, {
    fill: radial([
      ['#fff3b0', 0, 0],
      ['#ffe680', 0.66, 0.2],
      ['#ffd23e', 0.76, 0.95],
      ['#ffb300', 1, 0],
    ]),
  }),
  { scale: 1 },
);

/** For each attribute that has one, by its id; 0 stands for all others. */
export const POWERS: Record<string, Drawing> = {
  wing_power_0: emoji('sparkles', { size: 72 }),
  wing_power_1: emoji('high-voltage', { size: 72 }),
  wing_power_2: emoji('red-heart', { size: 72 }),
  wing_power_3: emoji('crossed-swords', { size: 72 }),
  wing_power_4: emoji('shield', { size: 72 }),
};

// ---- What lights up when wings grow

const flash = (size: number, to = 1): Pose => ({
  fade: keys([0, 0], [0.12, 0.95, 'out'], [to, 0]),
  width: keys([0, size * 0.3], [to, size, 'out']),
  height: keys([0, size * 0.3], [to, size, 'out']),
});

/**
 * Odd, so that one feather falls in the middle, and without a common factor with the 4 in falling,
 * so that no two feathers start together.
 */
const FEATHERS = 9;

/** Feathers that sink, swaying. */
function falling() {
  const parts: Record<string, Part> = {};
  const poses: Record<string, Pose> = {};
  for (let index = 0; index < FEATHERS; index++) {
    // Runs 0, 0.12, 0.24, 0.09 and so on. The latest start, 0.24, puts the top of the rise at 0.44
    // and full opacity at 0.32, so the keys below stay in rising order.
    const start = ((index * 4) % FEATHERS) * 0.03;
    const side = index % 2 ? 1 : -1;
    parts[`feather${index}`] = { picture: 'wing_feather', at: [(index - (FEATHERS - 1) / 2) * 52, 60], opacity: 0 };
    // Each feather is first thrown up by 90, 110, 130 or 150, then sinks steadily to 150 below its
    // start.
    poses[`feather${index}`] = {
      y: keys([start, 0], [start + 0.2, 90 + ((index * 5) % 4) * 20, 'out'], [1, -150, 'linear']),
      // One and a half swings, back at 0 when time is 1. The turn below uses the same sine, so a
      // feather tilts as it drifts, and neighbours go opposite ways.
      x: (time) => side * 26 * Math.sin(time * 3 * Math.PI),
      turn: (time) => side * 50 * Math.sin(time * 3 * Math.PI),
      fade: keys([start, 0], [start + 0.08, 1], [0.75, 1], [1, 0]),
    };
  }
  return { parts, poses };
}

/** "come2": a lucky step, "come3": a level, "come": a stage, "fail": nothing. */
export function growing() {
  const sparks = flyingSparks('wing_spark', 250, 14);
  const feathers = falling();
  const light: Part = { picture: 'wing_light', opacity: 0 };
  // Keeps the path and fade of each spark but holds its size at 0.8. The new width and height must
  // come after the spread, or the old ones would win.
  const near = Object.fromEntries(
    Object.entries(sparks.poses).map(([name, pose]) => [name, { ...pose, width: () => 0.8, height: () => 0.8 }]),
  );
  // The greater the step, the longer the motion and the wider the flash: 3.4, 5, then 7. The last
  // is over at 0.7, while rays and feathers go on to the end.
  return puppet({
    parts: {
      rays: { picture: 'wing_rays', tint: '#fff0a8', opacity: 0 },
      light: { ...light, tint: '#fff3c0' },
      dark: { ...light, tint: '#8a93b8' },
      ...sparks.parts,
      ...feathers.parts,
    },
    motions: {
      come2: motion(0.5, { light: flash(3.4), ...near }),
      come3: motion(0.9, { light: flash(5), ...sparks.poses, ...feathers.poses }),
      come: motion(1.5, {
        rays: [flash(1.5), { turn: (time) => 60 * time }],
        light: flash(7, 0.7),
        ...sparks.poses,
        ...feathers.poses,
      }),
      fail: motion(0.5, { dark: flash(2.4) }),
    },
  });
}

/** Power that goes into an orb, or that is lost. */
export function powering() {
  const { parts, poses } = flyingSparks('wing_spark', 110, 10);
  // Reads each path backwards: at time 0 a spark is where it would have ended, at 1 where it would
  // have begun. The fade still runs forwards. Each pose must have x and y, and whatever else it
  // holds is dropped.
  const inwards = Object.fromEntries(
    Object.entries(poses).map(([name, { x, y, fade }]) => [
      name,
      { x: (time: number) => x!(1 - time), y: (time: number) => y!(1 - time), fade },
    ]),
  );
  const light: Part = { picture: 'wing_light', opacity: 0 };
  return puppet({
    parts: { light: { ...light, tint: '#ffe27a' }, dark: { ...light, tint: shade('#8a93b8', -0.3) }, ...parts },
    motions: {
      come: motion(0.7, { light: [flash(2.4)], ...inwards }),
      fail: motion(0.5, { dark: flash(1.7), ...poses }),
    },
  });
}
