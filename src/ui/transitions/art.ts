import { art, bob, keys, motion, type Part, type Pose, puppet } from '../../../tools/art';

/** Seconds in which the clouds close, and in which they part. */
const COME = 0.7;
const GO = 0.6;

/** Rows of clouds, each from both sides: how far from the middle, how high, how large. */
const ROWS = [
  [-640, 2.9],
  [-430, 3.3],
  [-210, 3],
  [0, 3.5],
  [220, 3.1],
  [440, 3.3],
  [660, 3],
] as const;

/** Every cloud waits this far outside, and stands this far from the middle. */
const OUTSIDE = 1100;
const INSIDE = 250;

const clouds: Record<string, Part> = {};
const coming: Record<string, Pose> = {};
const standing: Record<string, Pose> = {};
const going: Record<string, Pose> = {};

ROWS.forEach(([y, scale], row) => {
  for (const side of [-1, 1]) {
    const name = `cloud${row}${side < 0 ? 'left' : 'right'}`;
    const late = (row % 3) * 0.07;
    clouds[name] = { picture: row % 2 ? 'ui_cloud_1' : 'ui_cloud_2', at: [side * INSIDE, y], scale };
    coming[name] = { x: keys([late, side * OUTSIDE], [0.8 + late, 0, 'out']) };
    standing[name] = bob(6, row * 0.17);
    going[name] = { x: keys([late, 0], [0.8 + late, side * OUTSIDE, 'in']) };
  }
});

/** Clouds that close over the screen, stand and part again. */
const curtain = puppet({
  parts: {
    sky: { picture: 'ui_white', scale: 300, tint: '#bfe3f7' },
    ...clouds,
  },
  motions: {
    come: motion(COME, { ...coming, sky: { fade: keys([0.35, 0], [0.95, 1]) } }),
    stand: motion(3, standing),
    go: motion(GO, { ...going, sky: { fade: keys([0.05, 1], [0.65, 0]) } }),
  },
});

export default art({}, { skeletons: { 'spine/curtain': curtain } });
