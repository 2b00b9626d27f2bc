/*
 * Builds the two moving emblems, one for victory and one for defeat. Each has parts that start
 * invisible, a motion `come` that fades them in, and a motion `stand` that is repeated afterwards.
 * `stand` starts from the values where `come` ends, such as the rays at 39 degrees or the broken
 * swords at -5, so a change to one end must be made to the other as well, or the picture jumps.
 */
import { bob, keys, motion, type Part, type Pose, type Puppet, puppet, sway, wave } from '../../../../tools/art';

/**
 * With four colours there are seven snippets of each.
 */
const SNIPPETS = 28;
/** Colours of `ui_confetti_1` and so on. */
const COLOURS = 4;

/**
 * Gives an object with the keys `snippet0` to `snippet27`. Parts and motions are both made with
 * it, which is how every snippet finds its own flight.
 */
const each = <T>(make: (index: number) => T) =>
  Object.fromEntries(Array.from({ length: SNIPPETS }, (_, index) => [`snippet${index}`, make(index)]));
/** Numbers from 0 to 1 without a pattern that the eye finds. */
const scatter = (index: number, seed: number) => Math.abs(Math.sin((index + 1) * seed) * 9973.13) % 1;
/**
 * The same points for width and height, so a part keeps its proportions while it grows.
 */
const grow = (...points: Parameters<typeof keys>): Pose => ({ width: keys(...points), height: keys(...points) });

/** Shot up from both sides of the emblem, then sinking slowly. */
function flight(index: number): Pose {
  // Odd snippets fly to one side and even ones to the other, 14 each.
  const side = index % 2 ? 1 : -1;
  // At most 0.12 of the motion, so even the latest snippet has ended its climb, at 0.37, well
  // before the fading begins at 0.8. Each `scatter` below has a seed of its own, or delay, height
  // and width would rise and fall together.
  const start = scatter(index, 5.3) * 0.12;
  // From 130 to 390 high. The end lies at least 620 lower, so even the highest snippet sinks to
  // -230 or deeper, below the middle of the trophy.
  const top = 130 + scatter(index, 7.7) * 260;
  const aside = side * (40 + scatter(index, 3.1) * 330);
  return {
    x: keys([start, 0], [start + 0.3, aside * 0.8, 'out'], [1, aside]),
    y: keys([start, 0], [start + 0.25, top, 'out'], [1, top - 620 - scatter(index, 2.2) * 200, 'in']),
    // Between 500 and 1000 degrees in all, turning towards the side it flies to.
    turn: (time) => side * time * (500 + 500 * scatter(index, 9.1)),
    width: wave(1, scatter(index, 4.4), 3 + (index % 3)),
    fade: keys([start, 0], [start + 0.02, 1], [0.8, 1], [1, 0]),
  };
}

/** A trophy drops before crossed swords, and confetti flies. Its origin is the middle of the trophy. */
export const victory: Puppet = puppet({
  parts: {
    rays: { picture: 'ui_rays', scale: 1.5, tint: '#ffe07a', opacity: 0 },
    glow: { picture: 'ui_glow', scale: 2.2, tint: '#fff0b0', opacity: 0 },
    swords: { picture: 'result_swords', at: [0, 6], opacity: 0 },
    trophy: { picture: 'result_trophy', opacity: 0 },
    spark1: { picture: 'ui_spark', at: [-70, 60], scale: 0.9, opacity: 0 },
    spark2: { picture: 'ui_spark', at: [62, 76], scale: 1.1, opacity: 0 },
    ...each((index): Part => ({ picture: `ui_confetti_${(index % COLOURS) + 1}`, scale: 1.1, opacity: 0 })),
  },
  motions: {
    come: motion(2.6, {
      rays: [{ fade: keys([0.1, 0], [0.25, 0.75]), turn: (time) => time * 39 }, grow([0.08, 0.3], [0.3, 1, 'out'])],
      glow: { fade: keys([0.04, 0], [0.12, 1], [0.4, 0.7]) },
      swords: [{ fade: keys([0.06, 0], [0.1, 1]) }, grow([0.06, 0.3], [0.2, 1, 'over'])],
      trophy: [{ fade: keys([0, 0], [0.05, 1]) }, grow([0, 2.2], [0.12, 0.92, 'in'], [0.2, 1, 'over'])],
      spark1: [{ fade: keys([0.25, 0], [0.35, 1], [0.55, 0]), turn: (time) => time * 200 }],
      spark2: [{ fade: keys([0.4, 0], [0.5, 1], [0.7, 0]), turn: (time) => time * -200 }],
      ...each(flight),
    }),
    stand: motion(9, {
      rays: { fade: () => 0.75, turn: (time) => 39 + time * 360 },
      glow: { fade: (time) => 0.7 + wave(0.15, 0, 3)(time) },
      swords: { fade: () => 1 },
      trophy: [{ fade: () => 1 }, bob(5, 0, 3)],
      spark1: { fade: (time) => Math.max(0, wave(1, 0, 4)(time)), turn: (time) => time * 720 },
      spark2: { fade: (time) => Math.max(0, wave(1, 0.5, 4)(time)), turn: (time) => time * -720 },
    }),
  },
});

/** A patched-up shield: nothing that can't be mended. */
export const defeat: Puppet = puppet({
  parts: {
    glow: { picture: 'ui_glow', scale: 2.2, tint: '#a9c4ea', opacity: 0 },
    swords: { picture: 'result_swordsBroken', at: [0, 4], opacity: 0 },
    shield: { picture: 'result_shield', opacity: 0 },
  },
  motions: {
    come: motion(1.1, {
      glow: { fade: keys([0.1, 0], [0.6, 0.55]) },
      swords: { fade: keys([0.1, 0], [0.35, 1]), turn: keys([0.1, 0], [0.5, -7, 'out'], [1, -5]) },
      shield: {
        fade: keys([0, 0], [0.15, 1]),
        y: keys([0, 130], [0.35, 0, 'in'], [0.5, 16, 'out'], [0.65, 0, 'in']),
        turn: keys([0.35, 0], [0.5, 9, 'out'], [0.8, 5]),
      },
    }),
    stand: motion(4, {
      glow: { fade: () => 0.55 },
      swords: { fade: () => 1, turn: () => -5 },
      shield: [{ fade: () => 1, turn: () => 5 }, sway(2)],
    }),
  },
});
