import { keys, motion, type Pose, puppet, wave } from '../../../../tools/art';

const SPARKS = 10;
const grow = (curve: (time: number) => number): Pose => ({ width: curve, height: curve });

const sparkNames = Array.from({ length: SPARKS }, (_, index) => `spark${index}`);

/** The light behind a new pet: it bursts out, then turns slowly. */
export const appearance = puppet({
  parts: {
    rays: { picture: 'pet_rays', tint: '#ffd86b', opacity: 0 },
    glow: { picture: 'pet_light', tint: '#fff3c0', scale: 4, opacity: 0 },
    ...Object.fromEntries(sparkNames.map((name) => [name, { picture: 'pet_spark', scale: 1.6, opacity: 0 }])),
  },
  motions: {
    come: motion(0.7, {
      rays: [{ fade: keys([0, 0], [0.3, 0.8]) }, grow(keys([0, 0.2], [0.7, 1.12, 'out'], [1, 1]))],
      glow: [{ fade: keys([0, 0], [0.12, 1], [1, 0.7]) }, grow(keys([0, 0.3], [0.35, 1.7, 'out'], [1, 1]))],
      ...Object.fromEntries(
        sparkNames.map((name, index): [string, Pose] => {
          const angle = (index / SPARKS) * 2 * Math.PI;
          const far = keys([0.05, 30], [1, 230 + (index % 3) * 40, 'out']);
          return [
            name,
            {
              x: (time) => Math.cos(angle) * far(time),
              y: (time) => Math.sin(angle) * far(time),
              fade: keys([0.05, 0], [0.12, 1], [0.6, 1], [1, 0]),
            },
          ];
        }),
      ),
    }),
    stand: motion(9, {
      rays: { turn: (time) => time * 60, fade: () => 0.8 },
      glow: { fade: (time) => 0.7 + wave(0.12, 0, 4)(time) },
    }),
  },
});
