import { art, burst, keys, motion, note, type Part, type Pose, puppet, run, sound } from '../../../tools/art';
import { blueprints, emblems, jewels, kinds, ruleIcons, workshop } from './drawings';

const COLORS = ['red', 'yellow', 'blue', 'green'];

/** A full board: light runs over it, and stones sparkle. */
function fullBoard() {
  const parts: Record<string, Part> = {};
  const poses: Record<string, Pose> = {};
  for (let index = 0; index < 9; index++) {
    const at: [number, number] = [((index * 5) % 9) * 46 - 184, ((index * 7) % 9) * 46 - 184];
    const start = index / 9;
    const shown = keys([0, 0], [0.08, 1], [0.3, 0], [1, 0]);
    const time = (t: number) => (t + 1 - start) % 1;
    parts[`spark${index}`] = { picture: 'gem_spark', at, opacity: 0 };
    poses[`spark${index}`] = {
      fade: (t) => shown(time(t)),
      width: (t) => 0.4 + 1.3 * shown(time(t)),
      height: (t) => 0.4 + 1.3 * shown(time(t)),
      turn: (t) => 120 * time(t),
    };
  }
  return puppet({ parts, motions: { stand: motion(2.4, poses) } });
}

/** Three stones fall into the crucible and melt. */
function melting() {
  const parts: Record<string, Part> = { light: { picture: 'gem_light', at: [0, -60], tint: '#ffd23e', opacity: 0 } };
  const poses: Record<string, Pose> = {
    light: {
      fade: keys([0.45, 0], [0.75, 1], [1, 0]),
      width: keys([0.45, 1], [1, 5, 'out']),
      height: keys([0.45, 0.6], [1, 3, 'out']),
    },
  };
  COLORS.slice(0, 3).forEach((color, index) => {
    const x = (index - 1) * 170;
    const start = index * 0.08;
    parts[color] = { picture: `gem_big_${color}`, at: [x, 80], opacity: 0 };
    poses[color] = {
      x: keys([start, 0], [start + 0.4, -x, 'both']),
      y: keys([start, 0], [start + 0.16, 50, 'out'], [start + 0.4, -150, 'in']),
      turn: keys([start, 0], [start + 0.4, 200]),
      width: keys([start, 0.7], [start + 0.4, 0.4]),
      height: keys([start, 0.7], [start + 0.4, 0.4]),
      fade: keys([start, 0], [start + 0.04, 1], [start + 0.38, 1], [start + 0.42, 0]),
    };
  });
  return puppet({ parts, motions: { come: motion(1.1, poses) } });
}

/** It cracked: splinters fall. */
function cracking() {
  const parts: Record<string, Part> = {};
  const poses: Record<string, Pose> = {};
  for (let index = 0; index < 7; index++) {
    const side = (index - 3) / 3;
    parts[`piece${index}`] = { picture: `gem_big_${COLORS[index % 4]}`, at: [0, 0], opacity: 0 };
    poses[`piece${index}`] = {
      x: keys([0, 0], [1, side * 150, 'out']),
      y: keys([0, 0], [0.3, 70 + (index % 3) * 20, 'out'], [1, -170, 'in']),
      turn: (time) => side * 420 * time,
      width: () => 0.2,
      height: () => 0.26,
      fade: keys([0, 0], [0.05, 1], [0.8, 1], [1, 0]),
    };
  }
  return puppet({ parts, motions: { come: motion(0.9, poses) } });
}

export default [
  art(jewels),
  art(emblems),
  art({ ...kinds, ...blueprints }),
  art(ruleIcons),
  art(workshop, {
    skeletons: {
      'effect/gem_full': fullBoard(),
      'effect/gem_melt': melting(),
      'effect/gem_success': burst('gem_light', 'gem_spark', 220),
      'effect/gem_failure': cracking(),
    },
    sounds: {
      gem_lay: sound(note('bell', 'E6', 0.25, { volume: 0.14 }), note('knock', 'C5', 0.06, { volume: 0.2 })),
      gem_full: sound(...run('harp', 'C5 E5 G5 C6 E6 G6', 0.06, 0.7, { volume: 0.22 })),
      gem_success: sound(...run('bell', 'G5 C6 E6 G6', 0.08, 0.9, { volume: 0.16 })),
      gem_failure: sound(...run('marimba', 'E4 C4 A3', 0.12, 0.4, { volume: 0.3 })),
    },
  }),
];
