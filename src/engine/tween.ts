import { Easing } from '@tweenjs/tween.js';
import type { Component } from './Component';
import { Node } from './Node';
import { guarded } from './report';

const curves = {
  quad: Easing.Quadratic,
  cubic: Easing.Cubic,
  quart: Easing.Quartic,
  sine: Easing.Sinusoidal,
  expo: Easing.Exponential,
  circ: Easing.Circular,
  elastic: Easing.Elastic,
  back: Easing.Back,
  bounce: Easing.Bounce,
};

/** "sineOut" starts fast and ends softly; "linear" is even. */
export type Ease = 'linear' | `${keyof typeof curves}${'In' | 'Out' | 'InOut'}`;

/** Members of the target that are numbers; `scale` stands for both directions. */
type Values<T> = { [K in keyof T as T[K] extends number ? K : never]?: number } & { scale?: number };

/** A running part: takes the seconds of each frame, and returns those that it had no use for. */
type Play = Generator<undefined, number, number>;

/** Where movements began and ended, so that they can be repeated and turned back. */
type Tracks = Map<Step, { from: Numbers; goal: Numbers }>;
type Numbers = Record<string, number>;

/** `left` are the seconds that the part before didn't need. */
type Step = (left: number, tracks: Tracks, back: boolean) => Play;

/** Seconds; such a rest must not cost a whole frame. */
const ROUNDING = 1e-6;

const running = new Map<Tween, Play>();

/**
 * Changes numbers of a node or component over time, one step after the other:
 *
 *     await tween(node).to(0.3, { y: 20, opacity: 0 }, 'backOut').delay(0.1).call(done).start();
 *
 * It stands still while the node is hidden, and ends with the node.
 */
export class Tween<T extends Node | Component = any> {
  readonly node: Node;
  private steps: Step[] = [];
  private answer: ((whole: boolean) => void) | null = null;

  constructor(private readonly target: T) {
    this.node = target instanceof Node ? target : target.node;
  }

  /** Changes the target to these values. */
  to(seconds: number, values: Values<T>, ease: Ease = 'linear') {
    return this.add(move(this.target, seconds, values, ease, false));
  }

  /** Changes the target by these amounts. */
  by(seconds: number, values: Omit<Values<T>, 'scale'>, ease: Ease = 'linear') {
    return this.add(move(this.target, seconds, values, ease, true));
  }

  delay(seconds: number) {
    return this.add(move(this.target, seconds, {}, 'linear', false));
  }

  /** Not called on the way back of a `yoyo`. */
  call(run: () => void) {
    // biome-ignore lint/correctness/useYield: takes no time
    return this.add(function* (left, _, back) {
      if (!back) guarded(run);
      return left;
    });
  }

  /** Plays other tweens side by side, until the longest has ended. */
  parallel(...tweens: Tween[]) {
    return this.add(together(tweens.map((one) => inTurn(one.steps))));
  }

  /** Plays everything up to here that many times, for ever without a number. */
  repeat(times = Number.POSITIVE_INFINITY) {
    this.steps = [again(inTurn(this.steps), times, false)];
    return this;
  }

  /** Like `repeat`, but every second time goes back to where the first came from. */
  yoyo(times = Number.POSITIVE_INFINITY) {
    this.steps = [again(inTurn(this.steps), times, true)];
    return this;
  }

  /** Resolves when it is over: with false when it was stopped or its node destroyed. */
  start(): Promise<boolean> {
    this.end(false);
    const done = new Promise<boolean>((resolve) => {
      this.answer = resolve;
    });
    const play = inTurn(this.steps)(0, new Map(), false);
    running.set(this, play);
    this.step(0);
    return done;
  }

  /** Leaves the target as it is now. */
  stop() {
    this.end(false);
  }

  /** For the engine: one frame. */
  step(seconds: number) {
    const play = running.get(this);
    if (!play) return;
    if (!this.node.isValid) {
      this.end(false);
      return;
    }
    const over = play.next(seconds).done;
    if (over && running.get(this) === play) this.end(true);
  }

  private end(whole: boolean) {
    running.delete(this);
    this.answer?.(whole);
    this.answer = null;
  }

  private add(step: Step) {
    this.steps.push(step);
    return this;
  }
}

export function tween<T extends Node | Component>(target: T) {
  return new Tween<T>(target);
}

/** Stops all tweens of a node and of its components. */
export function stopTweens(node: Node) {
  for (const one of [...running.keys()]) if (one.node === node) one.stop();
}

/** One frame of all running tweens. */
export function stepTweens(seconds: number) {
  for (const one of [...running.keys()]) {
    if (one.node.activeInHierarchy || !one.node.isValid) guarded(() => one.step(seconds));
  }
}

function move(target: object, length: number, values: Numbers, ease: Ease, relative: boolean): Step {
  const numbers = target as Numbers;
  const curve = curveOf(ease);
  const { scale, ...changes } = values;
  if (scale !== undefined) Object.assign(changes, { scaleX: scale, scaleY: scale });
  const keys = Object.keys(changes);

  return function* step(left, tracks, back) {
    let track = tracks.get(step);
    // Repeated, a change to a value starts where it did the first time; a change by an amount goes on.
    if (!track || (relative && !back)) {
      const from: Numbers = {};
      const goal: Numbers = {};
      for (const key of keys) {
        from[key] = numbers[key];
        goal[key] = changes[key] + (relative ? from[key] : 0);
      }
      track = { from, goal };
      tracks.set(step, track);
    }
    const start = back ? track.goal : track.from;
    const end = back ? track.from : track.goal;
    let passed = left;
    while (length - passed > ROUNDING) {
      const part = curve(passed / length);
      for (const key of keys) numbers[key] = start[key] + (end[key] - start[key]) * part;
      passed += yield;
    }
    for (const key of keys) numbers[key] = end[key];
    return Math.max(0, passed - length);
  };
}

function inTurn(steps: Step[]): Step {
  return function* (left, tracks, back) {
    for (const step of back ? [...steps].reverse() : steps) left = yield* step(left, tracks, back);
    return left;
  };
}

function together(steps: Step[]): Step {
  return function* (left, tracks, back) {
    const plays = steps.map((step) => step(left, tracks, back));
    let results = plays.map((play) => play.next());
    while (results.some((result) => !result.done)) {
      const seconds = yield;
      results = results.map((result, index) =>
        result.done ? { done: true, value: result.value + seconds } : plays[index].next(seconds),
      );
    }
    return Math.min(...results.map((result) => result.value ?? 0));
  };
}

function again(body: Step, times: number, yoyo: boolean): Step {
  return function* (left, tracks, back) {
    for (let round = 0; round < times; round++) {
      const before = left;
      left = yield* body(left, tracks, (yoyo && round % 2 === 1) !== back);
      // A body without any length must not hold up the frame for ever.
      if (left === before) left += yield;
    }
    return left;
  };
}

function curveOf(ease: Ease): (part: number) => number {
  if (ease === 'linear') return Easing.Linear.None;
  const [, name, mode] = /^([a-z]+)(In|Out|InOut)$/.exec(ease)!;
  return curves[name as keyof typeof curves][mode as 'In' | 'Out' | 'InOut'];
}
