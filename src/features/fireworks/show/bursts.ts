import { between } from './Canvas';

/** How a rocket bursts. Distances in units, times in seconds. */
export interface Burst {
  /** Its stars fly in these directions; 1 is as far as the burst reaches. */
  stars: readonly (readonly [x: number, y: number])[];
  /** A second, smaller flower in the middle: how many of the stars, from the end. */
  core?: number;
  reach: number;
  life: number;
  /** How far a star's tail goes back. */
  tail: number;
  /** How fast the stars sink. */
  weight: number;
  /** Its stars break into glitter at the end. */
  crackles?: boolean;
}

/** Even over a ball, as one sees it from the ground. */
function ball(count: number, size = 1) {
  const golden = Math.PI * (3 - Math.sqrt(5));
  return Array.from({ length: count }, (_, index) => {
    const depth = 1 - (2 * (index + 0.5)) / count;
    const radius = size * Math.sqrt(1 - depth * depth) * between(0.9, 1.06);
    const angle = index * golden + between(-0.1, 0.1);
    return [radius * Math.cos(angle), radius * Math.sin(angle)] as const;
  });
}

/** A hoop, seen from the side. */
function hoop(count: number) {
  const tilt = between(-0.6, 0.6);
  return Array.from({ length: count }, (_, index) => {
    const angle = (2 * Math.PI * index) / count;
    const [x, y] = [Math.cos(angle), 0.42 * Math.sin(angle)];
    return [x * Math.cos(tilt) - y * Math.sin(tilt), x * Math.sin(tilt) + y * Math.cos(tilt)] as const;
  });
}

function heart(count: number) {
  return Array.from({ length: count }, (_, index) => {
    const angle = (2 * Math.PI * index) / count;
    const y = 13 * Math.cos(angle) - 5 * Math.cos(2 * angle) - 2 * Math.cos(3 * angle) - Math.cos(4 * angle);
    return [Math.sin(angle) ** 3, (y + 2) / 16] as const;
  });
}

/** A few thick branches. */
function palm(count: number) {
  return Array.from({ length: count }, (_, index) => {
    const branch = ((index % 9) / 9) * 2 * Math.PI;
    const along = 0.55 + (0.45 * Math.floor(index / 9)) / (count / 9);
    return [along * Math.cos(branch + between(-0.05, 0.05)), along * Math.sin(branch + between(-0.05, 0.05))] as const;
  });
}

export const BURSTS: readonly (() => Burst)[] = [
  // A peony with a heart of another colour.
  () => ({ stars: [...ball(64), ...ball(20, 0.42)], core: 20, reach: 200, life: 1.9, tail: 0.09, weight: 1 }),
  // A chrysanthemum.
  () => ({ stars: ball(84), reach: 230, life: 2.1, tail: 0.24, weight: 1 }),
  // A weeping willow.
  () => ({ stars: ball(60), reach: 190, life: 3, tail: 0.5, weight: 2.1 }),
  () => ({ stars: ball(72), reach: 190, life: 2.3, tail: 0.08, weight: 0.9, crackles: true }),
  () => ({ stars: [...hoop(40), ...ball(32, 0.5)], core: 32, reach: 215, life: 1.9, tail: 0.07, weight: 0.8 }),
  () => ({ stars: heart(56), reach: 175, life: 2, tail: 0.05, weight: 0.6 }),
  () => ({ stars: palm(63), reach: 220, life: 2.2, tail: 0.3, weight: 1.4 }),
];

/** One of several around a larger flower. */
export const SMALL = (): Burst => ({ stars: ball(24), reach: 85, life: 1.3, tail: 0.09, weight: 0.8, crackles: true });

/** Of the stars, and of what is in their middle. */
export const COLOURS: readonly (readonly [outer: number, core: number])[] = [
  [0xff2a1f, 0xffc23d],
  [0xff9413, 0xff3b2a],
  [0x12a8ff, 0xffffff],
  [0x5f7dff, 0xff4fc4],
  [0xff2f9e, 0x46dcff],
  [0x22dd55, 0xffd21f],
  [0x9a45ff, 0xffc23d],
  [0xffb62e, 0xff4a38],
];
export const GOLD = 0xffc861;
