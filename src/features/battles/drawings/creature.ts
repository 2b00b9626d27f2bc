import {
  bob,
  breathe,
  fall,
  hop,
  keys,
  type Motion,
  motion,
  type Puppet,
  puppet,
  shake,
  sway,
  swing,
} from '../../../../tools/art';

const BLOW: Motion['events'] = [
  ['hit', 0.42],
  ['fire', 0.42],
  ['move_start', 0.7],
];

/** Draws itself up, then darts to the left. */
const dart = (way: number, turn: number): Motion['poses'] => ({
  creature: [
    {
      x: keys([0, 0], [0.26, way * 0.35, 'out'], [0.42, -way, 'in'], [0.62, -way * 0.8], [1, 0]),
      turn: keys([0, 0], [0.26, -turn, 'out'], [0.42, turn, 'in'], [1, 0]),
      width: keys([0, 1], [0.26, 0.9, 'out'], [0.42, 1.16, 'in'], [0.7, 1]),
      height: keys([0, 1], [0.26, 1.12, 'out'], [0.42, 0.9, 'in'], [0.7, 1]),
    },
  ],
});

/** A pet or beast drawn as one picture: it looks to the left and stands on the origin. */
export function creature(picture: string, scale = 1): Puppet {
  const idle = motion(1.5, { creature: [breathe(0.045), sway(1.5, 0.2)] });
  return puppet({
    parts: { creature: { picture, pivot: [0.5, 0.06], scale } },
    motions: {
      idle,
      stand: idle,
      run: motion(0.44, { creature: [hop(16, 0, 1), sway(5)] }),
      attack: motion(0.6, dart(26, 12), BLOW),
      critical: motion(
        0.8,
        { creature: [dart(34, 20).creature, { y: keys([0, 0], [0.3, 40, 'out'], [0.42, 6, 'in'], [0.6, 0]) }].flat() },
        BLOW,
      ),
      drainlife: motion(0.7, dart(26, 12), BLOW),
      hurt: motion(0.4, { creature: [shake(8), swing([0, 0], [0.2, -16, 'out'], [1, 0])] }),
      stun: motion(1.5, { creature: [sway(7), bob(1, 0, 2)] }),
      die: motion(0.8, {
        creature: [
          fall(-82, 0, 0.8),
          { y: keys([0, 0], [0.25, 22, 'out'], [0.5, 10, 'in']), fade: keys([0.7, 1], [1, 0.55]) },
        ],
      }),
    },
  });
}
