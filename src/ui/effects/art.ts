import { art, emoji, keys, motion, type Part, type Pose, puppet, wave } from '../../../tools/art';

/** Half the width and height of the ring on which the stars go round. */
const RING = [46, 13] as const;
const STARS = [0, 1 / 3, 2 / 3];

const circle = (delay: number, spread = keys([0, 1])): Pose => ({
  x: (time) => RING[0] * spread(time) * wave(1, delay)(time),
  y: (time) => -RING[1] * spread(time) * wave(1, delay - 0.25)(time),
  width: (time) => 1 + wave(0.2, delay - 0.25)(time),
  height: (time) => 1 + wave(0.2, delay - 0.25)(time),
});
const perStar = <T>(make: (delay: number) => T) =>
  Object.fromEntries(STARS.map((delay, index) => [`star${index}`, make(delay)]));

/** Stars that circle above a dazed head. */
const stun = puppet({
  parts: perStar((): Part => ({ picture: 'effect_star' })),
  motions: {
    stand: motion(
      1.4,
      perStar((delay) => circle(delay)),
    ),
    gone: motion(
      0.5,
      perStar((delay) => ({ ...circle(delay, keys([0, 1], [1, 2.2, 'out'])), fade: keys([0.3, 1], [1, 0]) })),
    ),
  },
});

/** What leaves the fallen. */
const ghost = puppet({
  parts: { ghost: { picture: 'effect_ghost' } },
  motions: {
    come1: motion(1.6, {
      ghost: {
        y: keys([0, 0], [1, 150, 'out']),
        x: wave(14, 0, 1.5),
        turn: wave(7, 0.1, 1.5),
        fade: keys([0, 0], [0.2, 0.9], [0.6, 0.9], [1, 0]),
      },
    }),
  },
});

export default art(
  { effect_star: emoji('glowing-star', { size: 40 }), effect_ghost: emoji('ghost', { size: 88 }) },
  { skeletons: { 'effect/se_stun': stun, 'effect/se_ghost': ghost } },
);
