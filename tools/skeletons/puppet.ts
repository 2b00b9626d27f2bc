import type { Curve, Motion, Pose } from './motion';

/** A limb, a lid, a wheel: whatever moves as one. */
export interface Part {
  /** Name of a picture of the same bundle. A part without one carries others, or nodes of the scene. */
  picture?: string;
  /** The part that it moves with. */
  parent?: string;
  /** Its pivot, in units from the parent's pivot, upwards. */
  at?: [x: number, y: number];
  /** Where the pivot lies in the picture: 0 to 1 from the left and from the bottom. */
  pivot?: [x: number, y: number];
  /** Degrees, counter-clockwise. */
  angle?: number;
  scale?: number;
  /** Colours a white picture. */
  tint?: string;
  /** Opacity at rest, 0 to 1. A motion's `fade` takes its place. */
  opacity?: number;
}

export interface Puppet {
  /** In drawing order, the lowest first. */
  parts: Record<string, Part>;
  motions: Record<string, Motion>;
}

/** A small skeleton: parts, and named motions with their events. */
export function puppet(description: Puppet): Puppet {
  return description;
}

const VERSION = '4.3.13';
const STEPS_PER_SECOND = 30;

/** The puppet as a skeleton document. `sizeOf` gives the size of a picture in design units. */
export function toSkeleton({ parts, motions }: Puppet, sizeOf: (picture: string) => { width: number; height: number }) {
  const attachments: Record<string, Record<string, object>> = {};
  const slots = Object.entries(parts).flatMap(
    ([name, { picture, pivot = [0.5, 0.5], tint = '#ffffff', opacity = 1 }]) => {
      if (!picture) return [];
      const { width, height } = sizeOf(picture);
      attachments[name] = { [picture]: { x: width * (0.5 - pivot[0]), y: height * (0.5 - pivot[1]), width, height } };
      return [{ name, bone: name, attachment: picture, color: `${tint.slice(1)}${hex(opacity)}` }];
    },
  );
  const events = Object.values(motions).flatMap((motion) => motion.events.map(([name]) => [name, {}]));
  return {
    skeleton: { spine: VERSION, x: 0, y: 0, width: 0, height: 0 },
    bones: [{ name: 'root' }, ...sortByParent(parts).map((name) => bone(name, parts[name]))],
    slots,
    skins: [{ name: 'default', attachments }],
    events: Object.fromEntries(events),
    animations: Object.fromEntries(Object.entries(motions).map(([name, motion]) => [name, animation(motion, parts)])),
  };
}

const hex = (part: number) =>
  Math.round(part * 255)
    .toString(16)
    .padStart(2, '0');

function bone(name: string, { parent = 'root', at: [x, y] = [0, 0], angle = 0, scale = 1 }: Part) {
  return {
    name,
    parent,
    x,
    y,
    ...(angle && { rotation: angle }),
    ...(scale !== 1 && { scaleX: scale, scaleY: scale }),
  };
}

/** Parents first, as readers need them. */
function sortByParent(parts: Record<string, Part>): string[] {
  const sorted = new Set<string>();
  const add = (name: string, child?: string) => {
    if (!parts[name]) throw new Error(`part ${child} hangs on ${name}, which isn't there`);
    const { parent } = parts[name];
    if (parent && !sorted.has(parent)) add(parent, name);
    sorted.add(name);
  };
  for (const name of Object.keys(parts)) add(name);
  return [...sorted];
}

function animation({ seconds, poses, events }: Motion, parts: Record<string, Part>) {
  const bones: Record<string, object> = {};
  const slots: Record<string, object> = {};
  for (const [name, declared] of Object.entries(poses)) {
    if (!parts[name]) throw new Error(`a motion moves ${name}, which isn't there`);
    const pose = [declared].flat();
    const channel = (names: (keyof Pose)[], rest: number, tolerance: number) => {
      const curves = names.map((of) => pose.flatMap((one) => one[of] ?? []));
      if (curves.every((list) => !list.length)) return undefined;
      return sample(
        curves.map((list) => combine(list, rest)),
        seconds,
        tolerance,
      );
    };
    const rotate = channel(['turn'], 0, 0.25)?.map(([time, value]) => ({ time, value }));
    const translate = channel(['x', 'y'], 0, 0.2)?.map(([time, x, y]) => ({ time, x, y }));
    const scale = channel(['width', 'height'], 1, 0.003)?.map(([time, x, y]) => ({ time, x, y }));
    const alpha = channel(['fade'], 1, 0.01)?.map(([time, value]) => ({ time, value }));
    if (rotate || translate || scale)
      bones[name] = { ...(rotate && { rotate }), ...(translate && { translate }), ...(scale && { scale }) };
    if (alpha && parts[name].picture) slots[name] = { alpha };
  }
  // The last key of some timeline says how long the motion lasts.
  bones.root = {
    rotate: [
      { time: 0, value: 0 },
      { time: round(seconds), value: 0 },
    ],
  };
  const timed = events.map(([name, time]) => ({ time: round(time * seconds), name })).sort((a, b) => a.time - b.time);
  // Readers take an empty list for an endless animation.
  return { bones, slots, ...(timed.length && { events: timed }) };
}

/** Offsets add up, factors multiply. */
function combine(curves: Curve[], rest: number): Curve {
  if (rest === 0) return (time) => curves.reduce((sum, curve) => sum + curve(time), 0);
  return (time) => curves.reduce((product, curve) => product * curve(time), 1);
}

const round = (value: number) => Math.round(value * 1000) / 1000;

type Key = [time: number, ...values: number[]];

/** Straight lines between as few keys as keep every value within the tolerance. */
function sample(curves: Curve[], seconds: number, tolerance: number): Key[] {
  const steps = Math.max(2, Math.ceil(seconds * STEPS_PER_SECOND));
  const all = Array.from({ length: steps + 1 }, (_, i): Key => {
    const time = i / steps;
    return [time * seconds, ...curves.map((curve) => curve(time))];
  });
  return thin(all, tolerance).map((key) => key.map(round) as Key);
}

function thin(all: Key[], tolerance: number): Key[] {
  const first = all[0];
  const last = all[all.length - 1];
  let worst = 0;
  let at = 0;
  for (let i = 1; i < all.length - 1; i++) {
    const part = (all[i][0] - first[0]) / (last[0] - first[0]);
    for (let value = 1; value < first.length; value++) {
      const error = Math.abs(all[i][value] - (first[value] + (last[value] - first[value]) * part));
      if (error > worst) [worst, at] = [error, i];
    }
  }
  if (worst <= tolerance) return [first, last];
  return [...thin(all.slice(0, at + 1), tolerance).slice(0, -1), ...thin(all.slice(at), tolerance)];
}
