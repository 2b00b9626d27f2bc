import { keys, motion, type Pose } from './motion';
import { type Part, puppet } from './puppet';

/** Sparks that fly out of the middle: parts of a puppet, and their poses for one of its motions. */
export function flyingSparks(picture: string, reach: number, count = 10) {
  const names = Array.from({ length: count }, (_, index) => `spark${index}`);
  const parts: Record<string, Part> = {};
  const poses: Record<string, Pose> = {};
  names.forEach((name, index) => {
    const angle = (index / count) * 2 * Math.PI;
    const far = keys([0, reach * 0.15], [1, reach * (0.75 + (index % 3) * 0.125), 'out']);
    parts[name] = { picture, tint: '#fff0b0', opacity: 0 };
    poses[name] = {
      x: (time) => Math.cos(angle) * far(time),
      y: (time) => Math.sin(angle) * far(time),
      fade: keys([0, 0], [0.1, 1], [0.6, 1], [1, 0]),
    };
  });
  return { parts, poses };
}

/** Light and sparks that burst out of something once (`play`). `light` is a picture of a glow. */
export function burst(light: string, spark: string, reach: number) {
  const { parts, poses } = flyingSparks(spark, reach);
  const size = keys([0, 0.6], [0.5, 2.8, 'out'], [1, 3.2]);
  return puppet({
    parts: { glow: { picture: light, opacity: 0 }, ...parts },
    motions: {
      play: motion(0.8, { glow: { fade: keys([0, 0], [0.12, 1], [1, 0]), width: size, height: size }, ...poses }),
    },
  });
}
