import { keys, motion, type Part, type Pose, type Puppet, puppet, wave } from '../../../../tools/art';
import { SHOULDER } from './wings';

/** How a pair of wings moves: slowly, each in its own way. */
export interface Beat {
  /** Seconds of one beat. */
  seconds: number;
  /** Degrees by which the tips rise and sink, and the part by which the wings fold towards the back. */
  lift: number;
  fold: number;
  /** Further pairs behind the first one: their angles, and their sizes. */
  pairs?: [angle: number, size: number][];
  /** Sparks that leave the wings. */
  sparks?: string;
  /** Something that turns on each shoulder. */
  wheel?: boolean;
}

/** On a figure of the usual size. */
const SCALE = 0.58;
/** Between the shoulders. */
const GAP = 5;
const SPARKS = 6;

/** Both wings behind somebody's back. `stand` is all that they do. */
export function flapping(look: string, { seconds, lift, fold, pairs = [], sparks, wheel }: Beat): Puppet {
  const parts: Record<string, Part> = { whole: { scale: SCALE } };
  const poses: Record<string, Pose | Pose[]> = { whole: { y: wave(2.5, 0.2) } };
  const all: typeof pairs = [...pairs, [0, 1]];
  for (const [index, [angle, size]] of all.entries()) {
    const delay = 0.08 * (all.length - 1 - index);
    for (const side of [-1, 1]) {
      const name = `${side < 0 ? 'left' : 'right'}${index}`;
      const picture = `wing_${look}_right`;
      parts[name] = {
        picture,
        parent: 'whole',
        at: [side * GAP, 0],
        pivot: SHOULDER,
        angle: side * angle,
        scale: size,
      };
      const spread = wave(fold / 2, delay + 0.06);
      poses[name] = {
        turn: (time) => side * wave(lift, delay)(time),
        // The left one is the right one's mirror image.
        width: (time) => side * (1 - fold / 2 + spread(time)),
      };
      if (wheel) {
        parts[`wheel${side}`] = { picture: `wing_${look}_wheel`, parent: 'whole', at: [side * (GAP + 4), 0] };
        poses[`wheel${side}`] = { turn: (time) => side * 72 * time };
      }
    }
  }
  for (let index = 0; sparks && index < SPARKS; index++) {
    const name = `spark${index}`;
    const side = index % 2 ? 1 : -1;
    const start = index / SPARKS;
    parts[name] = {
      picture: `wing_${look}_spark`,
      parent: 'whole',
      at: [side * (46 + ((index * 37) % 70)), 70 - ((index * 53) % 90)],
      tint: sparks,
      opacity: 0,
    };
    // Each shines once in a beat; those that would go on beyond its end begin earlier.
    const from = start * 0.62;
    const size = keys([from, 0.2], [from + 0.16, 1], [from + 0.36, 0.2]);
    poses[name] = {
      fade: keys([from, 0], [from + 0.1, 1], [from + 0.24, 0.9], [from + 0.36, 0]),
      y: keys([from, 0], [from + 0.36, 26, 'linear']),
      width: size,
      height: size,
      turn: (time) => 90 * time,
    };
  }
  return puppet({ parts, motions: { stand: motion(seconds, poses) } });
}
