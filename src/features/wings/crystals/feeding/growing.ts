import { flyingSparks, keys, motion, type Part, type Pose, puppet } from '../../../../../tools/art';

/** Where the stone lies, as seen from the first of its attributes. */
const STONE: [number, number] = [-224, 116];
const AMBER = '#ffb83a';

/** The stone flares up, and light runs over what has grown, one row after the other: "come1" to "come5". */
export function growing() {
  const rows = [0, 1, 2, 3, 4];
  const light = { picture: 'crystal_light', tint: AMBER, opacity: 0 };
  const { parts, poses } = flyingSparks('crystal_spark', 150, 12);
  const sparks = Object.entries(parts).map(([name, part]) => [name, { ...part, at: STONE, tint: AMBER }]);
  const flare = keys([0, 0.3], [0.4, 1.5, 'out'], [1, 1.7]);
  const sweep = (row: number): Pose => {
    const at = row * 0.12;
    return {
      x: keys([at, -240], [at + 0.5, 240]),
      width: () => 1,
      height: () => 0.26,
      fade: keys([at, 0], [at + 0.12, 1], [at + 0.4, 1], [at + 0.5, 0]),
    };
  };
  return puppet({
    parts: {
      flare: { ...light, at: STONE },
      ...Object.fromEntries(rows.map((row): [string, Part] => [`row${row}`, { ...light, at: [0, -36 * row] }])),
      ...Object.fromEntries(sparks),
    },
    motions: Object.fromEntries(
      rows.map((last) => [
        `come${last + 1}`,
        motion(0.8 + 0.1 * last, {
          ...poses,
          flare: { width: flare, height: flare, fade: keys([0, 0], [0.12, 0.9], [0.6, 0.4], [1, 0]) },
          ...Object.fromEntries(rows.slice(0, last + 1).map((row) => [`row${row}`, sweep(row)])),
        }),
      ]),
    ),
  });
}
