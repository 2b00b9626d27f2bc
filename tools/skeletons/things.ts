import { bob, breathe, hop, keys, motion, shake, sway, swing, wave } from './motion';
import { type Puppet, puppet } from './puppet';

/** A treasure chest on the ground, drawn by `chest(prefix, …)`: it can't wait to be opened. */
export function openingChest(prefix: string): Puppet {
  return puppet({
    parts: {
      shadow: { picture: 'ui_shadow', at: [0, 3], scale: 1.2 },
      rays: { picture: 'ui_rays', at: [0, 92], scale: 0.7, tint: '#fff0b0', opacity: 0 },
      inside: { picture: `${prefix}_inside`, parent: 'chest', at: [0, 72], pivot: [0.5, 0] },
      light: { picture: 'ui_glow', parent: 'chest', at: [0, 96], tint: '#ffe27a', opacity: 0 },
      lid: { picture: `${prefix}_lid`, parent: 'chest', at: [78, 76], pivot: [0.96, 0.06] },
      base: { picture: `${prefix}_base`, parent: 'chest', pivot: [0.5, 0.04] },
      lock: { picture: `${prefix}_lock`, parent: 'lid', at: [-75, 4], pivot: [0.5, 0.8] },
      spark1: { picture: 'ui_spark', at: [-52, 110], scale: 0.7, opacity: 0 },
      spark2: { picture: 'ui_spark', at: [10, 150], opacity: 0 },
      spark3: { picture: 'ui_spark', at: [66, 118], scale: 0.8, opacity: 0 },
      chest: {},
    },
    motions: {
      stand: motion(2.4, {
        chest: [hop(14, 0.55, 0.85), breathe(0.012)],
        lid: swing([0, 0], [0.66, 0], [0.72, -9, 'out'], [0.8, 0, 'in']),
        lock: swing([0, 0], [0.66, 0], [0.74, 14], [0.82, -9], [0.9, 4], [0.97, 0]),
        shadow: { width: keys([0.6, 1], [0.7, 0.86], [0.8, 1]) },
      }),
      open: motion(
        1.1,
        {
          chest: [shake(5, 0, 0.34, 4), hop(30, 0.2, 0.7)],
          lid: swing([0.36, 0], [0.5, -78, 'out'], [0.62, -62], [0.74, -68]),
          lock: swing([0.36, 0], [0.52, 40, 'out'], [0.7, 60]),
          light: {
            fade: keys([0.38, 0], [0.5, 1, 'out'], [1, 0.8]),
            width: keys([0.38, 0.4], [0.6, 1.25, 'over']),
            height: keys([0.38, 0.4], [0.6, 1.25, 'over']),
          },
          rays: { fade: keys([0.4, 0], [0.56, 0.9, 'out'], [1, 0.6]), turn: (time) => time * 60 },
          spark1: {
            fade: keys([0.42, 0], [0.5, 1], [0.8, 0]),
            y: keys([0.42, -30], [0.8, 34, 'out']),
            turn: (time) => time * 120,
          },
          spark2: {
            fade: keys([0.46, 0], [0.56, 1], [0.9, 0]),
            y: keys([0.46, -50], [0.9, 40, 'out']),
            turn: (time) => time * -90,
          },
          spark3: {
            fade: keys([0.44, 0], [0.54, 1], [0.86, 0]),
            y: keys([0.44, -34], [0.86, 36, 'out']),
            turn: (time) => time * 140,
          },
        },
        [['open', 0.46]],
      ),
    },
  });
}

/** What turns while the player waits: a coin that flips over its shadow. */
export function waiting(coin: string, dotPicture: string): Puppet {
  const dot = (delay: number) => ({
    y: (time: number) => Math.max(0, wave(12, delay)(time)),
    fade: (time: number) => 0.55 + wave(0.45, delay)(time),
  });
  return puppet({
    parts: {
      shadow: { picture: 'ui_shadow', at: [0, -44], scale: 0.62 },
      coin: { picture: coin, at: [0, 6] },
      dot1: { picture: dotPicture, at: [-26, -74] },
      dot2: { picture: dotPicture, at: [0, -74] },
      dot3: { picture: dotPicture, at: [26, -74] },
    },
    motions: {
      stand: motion(1.2, {
        coin: [{ width: (time) => Math.cos(time * 2 * Math.PI) }, bob(7, 0, 1), sway(4)],
        shadow: { width: (time) => 1 - wave(0.12)(time) },
        dot1: dot(0),
        dot2: dot(0.14),
        dot3: dot(0.28),
      }),
    },
  });
}
