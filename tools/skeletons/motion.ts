/** A value over a motion's time, which runs from 0 to 1. */
export type Curve = (time: number) => number;

/** What a motion does to one part; all of it comes on top of the part's place at rest. */
export interface Pose {
  /** Degrees, counter-clockwise. */
  turn?: Curve;
  /** Units to the right and up. */
  x?: Curve;
  y?: Curve;
  /** Factors; 1 leaves the part as it is. */
  width?: Curve;
  height?: Curve;
  /** Opacity, 0 to 1. */
  fade?: Curve;
}

export interface Motion {
  seconds: number;
  /** By part. Several poses of a part add up. */
  poses: Record<string, Pose | Pose[]>;
  /** Event names with their times (0 to 1); a name may come more than once. */
  events: [name: string, time: number][];
}

export function motion(seconds: number, poses: Motion['poses'], events: Motion['events'] = []): Motion {
  return { seconds, poses, events };
}

const EASINGS = {
  linear: (t: number) => t,
  /** Gathers speed. */
  in: (t: number) => t * t * t,
  /** Comes to rest. */
  out: (t: number) => 1 - (1 - t) ** 3,
  both: (t: number) => (t < 0.5 ? 4 * t ** 3 : 1 - (2 - 2 * t) ** 3 / 2),
  /** Shoots over its aim and swings back. */
  over: (t: number) => 1 + 2.7 * (t - 1) ** 3 + 1.7 * (t - 1) ** 2,
};

export type Easing = keyof typeof EASINGS;

/** Goes through values at given times; each key names how it is reached. */
export function keys(...points: [time: number, value: number, easing?: Easing][]): Curve {
  return (time) => {
    const next = points.findIndex(([at]) => at >= time);
    if (next < 0) return points[points.length - 1][1];
    if (next === 0) return points[0][1];
    const [fromTime, from] = points[next - 1];
    const [toTime, to, easing = 'both'] = points[next];
    return from + (to - from) * EASINGS[easing]((time - fromTime) / (toTime - fromTime));
  };
}

/** Swings to and fro; loops without a seam when `cycles` is whole. `delay` lets parts follow each other. */
export function wave(amount: number, delay = 0, cycles = 1): Curve {
  return (time) => amount * Math.sin((time * cycles - delay) * 2 * Math.PI);
}

const plus =
  (base: number, curve: Curve): Curve =>
  (time) =>
    base + curve(time);

/** Rises a little and sinks back, as whatever lives does. */
export function breathe(amount = 0.03, delay = 0, cycles = 1): Pose {
  return { height: plus(1, wave(amount, delay, cycles)), width: plus(1, wave(-amount * 0.6, delay, cycles)) };
}

export function sway(degrees: number, delay = 0, cycles = 1): Pose {
  return { turn: wave(degrees, delay, cycles) };
}

export function bob(units: number, delay = 0, cycles = 1): Pose {
  return { y: wave(units, delay, cycles) };
}

/** Turns through given angles. */
export function swing(...points: Parameters<typeof keys>): Pose {
  return { turn: keys(...points) };
}

/** Crouches, leaps and lands softly. */
export function hop(units: number, from = 0, to = 1): Pose {
  const at = (part: number) => from + (to - from) * part;
  const stretch = Math.min(0.22, 0.08 + units / 500);
  const height = keys(
    [at(0), 1],
    [at(0.2), 1 - stretch, 'out'],
    [at(0.34), 1 + stretch, 'out'],
    [at(0.6), 1],
    [at(0.76), 1 + stretch * 0.5, 'in'],
    [at(0.84), 1 - stretch, 'out'],
    [at(1), 1, 'over'],
  );
  return {
    y: keys([at(0.24), 0], [at(0.5), units, 'out'], [at(0.78), 0, 'in']),
    height,
    width: (time) => 1 / Math.sqrt(height(time)),
  };
}

/** Trembles, and calms down towards the end. */
export function shake(units: number, from = 0, to = 1, cycles = 5): Pose {
  return {
    x: (time) => {
      const part = (time - from) / (to - from);
      return part <= 0 || part >= 1 ? 0 : units * (1 - part) * Math.sin(part * cycles * 2 * Math.PI);
    },
  };
}

/** Tips over and bounces once on the ground. */
export function fall(degrees: number, from = 0, to = 1): Pose {
  const at = (part: number) => from + (to - from) * part;
  return {
    turn: keys([at(0), 0], [at(0.55), degrees, 'in'], [at(0.75), degrees * 0.9, 'out'], [at(1), degrees, 'in']),
  };
}
