import { keys, type Motion, motion, type Part, type Pose, puppet, wave } from '../../../../tools/art';
import { QUALITY_COLOURS } from './badges';

const SPARKS = 4;

/** The light of a quality around a pet's feet: "stand1" to "stand7". From purple on, sparks rise in it. */
export function qualityAura() {
  const parts: Record<string, Part> = {};
  for (const [index, tint] of QUALITY_COLOURS.entries()) {
    parts[`light${index + 1}`] = { picture: 'pet_light', at: [0, 6], tint, opacity: 0 };
  }
  for (let spark = 0; spark < SPARKS; spark++) {
    parts[`spark${spark}`] = { picture: 'pet_spark', at: [(spark - 1.5) * 26, 4], opacity: 0 };
  }
  const motions: Record<string, Motion> = {};
  for (const [index] of QUALITY_COLOURS.entries()) {
    const quality = index + 1;
    const poses: Record<string, Pose> = {
      [`light${quality}`]: {
        fade: (time) => 0.75 + wave(0.2)(time),
        width: (time) => 1.9 + wave(0.08)(time),
        height: () => 0.62,
      },
    };
    for (let spark = 0; spark < (quality < 4 ? 0 : SPARKS); spark++) {
      const from = (spark * 0.37) % 0.5;
      const size = keys([from, 0.5], [from + 0.2, 1], [from + 0.5, 0.3]);
      poses[`spark${spark}`] = {
        y: keys([from, 0], [from + 0.5, 60 + quality * 8, 'out']),
        fade: keys([from, 0], [from + 0.1, 1], [from + 0.5, 0]),
        width: size,
        height: size,
      };
    }
    motions[`stand${quality}`] = motion(2.4, poses);
  }
  return puppet({ parts, motions });
}
