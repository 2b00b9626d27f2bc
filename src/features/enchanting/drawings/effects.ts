import { burst, keys, type Motion, motion, type Part, type Pose, type Puppet, puppet } from '../../../../tools/art';

const GRAINS = 18;
const MOTES = 9;

/** Dust that flows into the middle in a whirl, and the light that it leaves there. */
function pouring(): Puppet {
  const parts: Record<string, Part> = { light: { picture: 'enchant_light', opacity: 0 } };
  const poses: Record<string, Pose> = {
    light: {
      fade: keys([0.45, 0], [0.7, 0.9, 'out'], [1, 0]),
      width: keys([0.45, 0.6], [1, 2.6, 'out']),
      height: keys([0.45, 0.6], [1, 2.6, 'out']),
    },
  };
  for (let index = 0; index < GRAINS; index++) {
    const start = (index % 6) * 0.05;
    const end = start + 0.5;
    const far = keys([start, 200 + (index % 4) * 34], [end, 6, 'in']);
    const angle = (time: number) => (index / GRAINS) * 2 * Math.PI + 2.4 * time;
    const size = keys([start, 1.3], [end, 0.5]);
    parts[`grain${index}`] = { picture: 'enchant_spark', tint: index % 3 ? '#dcb8ff' : '#fff0b8', opacity: 0 };
    poses[`grain${index}`] = {
      x: (time) => Math.cos(angle(time)) * far(time),
      y: (time) => 0.7 * Math.sin(angle(time)) * far(time),
      fade: keys([start, 0], [start + 0.12, 1], [end - 0.04, 1], [end, 0]),
      width: size,
      height: size,
    };
  }
  return puppet({ parts, motions: { play: motion(0.9, poses) } });
}

/** Motes that rise from the circle for as long as it shines. */
function rising(): Puppet {
  const parts: Record<string, Part> = {};
  const poses: Motion['poses'] = {};
  for (let index = 0; index < MOTES; index++) {
    const phase = index / MOTES;
    const x = (((index * 4) % MOTES) / (MOTES - 1) - 0.5) * 230;
    const way = (time: number) => (time + phase) % 1;
    parts[`mote${index}`] = { picture: 'enchant_spark', at: [x, 0], tint: '#f1d6ff', scale: 0.7, opacity: 0 };
    poses[`mote${index}`] = {
      y: (time) => 170 * way(time),
      fade: (time) => 0.9 * Math.sin(Math.PI * way(time)),
    };
  }
  return puppet({ parts, motions: { stand: motion(4.5, poses) } });
}

export const effects: Record<string, Puppet> = {
  'effect/enchant_pour': pouring(),
  'effect/enchant_motes': rising(),
  'effect/enchant_level': burst('enchant_light', 'enchant_spark', 190),
  'effect/enchant_rune': burst('enchant_light', 'enchant_spark', 46),
};
