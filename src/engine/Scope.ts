import { ReactiveEffect } from '@vue/reactivity';
import { guarded } from './report';
import { type Job, queueJob } from './Scheduler';
import type { TypedEmitter } from './TypedEmitter';

interface Watch {
  effect: ReactiveEffect;
  job: Job;
}

type EventsOf<E> = E extends TypedEmitter<infer Events> ? Events : never;

/**
 * The reactive watches of one view or manager and the events that it hears, released together.
 * Callbacks after the first run wait until the running code is through, so nobody sees half an update.
 * One that throws is reported and doesn't keep the others from running.
 */
export class Scope {
  private watches: Watch[] = [];
  private readonly emitters = new Set<TypedEmitter>();

  constructor(readonly owner: object) {}

  /**
   * Calls back when the getter's value is another one than before: lists are compared by their elements, other objects
   * by identity. `() => opponents.map(({ id }) => id)` follows who they are, `() => [level, exp]` any of the two.
   */
  watch<T>(getter: () => T, callback: (value: T, old: T) => void) {
    this.observe(getter, callback, false);
  }

  /** The same with a first call before it returns, without an old value: for what shows what there is. */
  follow<T>(getter: () => T, callback: (value: T, old: T | undefined) => void) {
    this.observe(getter, callback, true);
  }

  private observe<T>(getter: () => T, callback: (value: T, old: any) => void, isFollowed: boolean) {
    let value: T | undefined;
    const effect = new ReactiveEffect(getter);
    const job: Job = () =>
      guarded(() => {
        // What it reads through a computed value may have come out the same as before.
        if (!effect.dirty) return;
        const old = value;
        value = effect.run();
        if (!isSame(value, old)) callback(value, old);
      });
    job.allowRecurse = true;
    effect.scheduler = () => queueJob(job);
    this.watches.push({ effect, job });

    guarded(() => {
      value = effect.run();
      if (isFollowed) callback(value, undefined);
    });
  }

  /** Keeps a property equal to the getter's value. */
  bind<T extends object, K extends keyof T>(target: T, property: K, getter: () => T[K]) {
    this.follow(getter, (value) => {
      target[property] = value;
    });
  }

  /** Calls the owner back at each event of a manager, an entity or a node. */
  listen<E extends TypedEmitter, K extends keyof EventsOf<E>>(
    emitter: E,
    name: K,
    callback: (...args: EventsOf<E>[K] extends any[] ? EventsOf<E>[K] : any[]) => void,
  ) {
    this.emitters.add(emitter);
    emitter.on(name as string, callback.bind(this.owner), this);
  }

  /** Ends all watches and stops listening; the scope can be used again. */
  dispose() {
    for (const emitter of this.emitters) emitter.offCtx(this);
    this.emitters.clear();
    const watches = this.watches;
    this.watches = [];
    for (const { effect, job } of watches) {
      effect.stop();
      job.active = false;
    }
  }
}

/** Lists are the same when their elements are. */
export function isSame(a: unknown, b: unknown): boolean {
  if (!Array.isArray(a) || !Array.isArray(b)) return Object.is(a, b);
  return a.length === b.length && a.every((element, index) => isSame(element, b[index]));
}
