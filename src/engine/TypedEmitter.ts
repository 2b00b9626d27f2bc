import { markRaw } from '@vue/reactivity';

interface Listener {
  fn: (...args: any[]) => void;
  /** What the function is called on, and what `offCtx` knows it by. */
  ctx: object | null;
  once: boolean;
}

/** The arguments that the event `K` hands to its listeners. */
type ArgumentsOf<Events, K extends keyof Events> = Events[K] extends any[] ? Events[K] : never;

/**
 * Event base class of nodes, managers and server entities.
 *
 * `Events` maps each event's name to its arguments: `TypedEmitter<{ levelUp: [level: number] }>`.
 * A listener may name a context, so that a view can drop all its listeners at once when it closes.
 */
export class TypedEmitter<Events = any> {
  /** Kept out of reactive state, so that listening wakes no watcher. Removal replaces a list, so a running emit is safe. */
  protected readonly listeners = markRaw(new Map<string, Listener[]>());

  on<K extends keyof Events>(name: K, fn: (...args: ArgumentsOf<Events, K>) => void, ctx: object | null = null): void {
    this.addListener(name, { fn, ctx, once: false });
  }

  /** Listens for the next emit only. */
  once<K extends keyof Events>(
    name: K,
    fn: (...args: ArgumentsOf<Events, K>) => void,
    ctx: object | null = null,
  ): void {
    this.addListener(name, { fn, ctx, once: true });
  }

  /** Removes every listener with this function; only those of `ctx`, and only once-listeners, when asked so. */
  off<K extends keyof Events>(name: K, fn: (...args: any[]) => void, ctx?: object | null, onlyOnce = false): void {
    const key = toKey(name);
    const list = this.listeners.get(key);
    if (!list) return;
    const stays = (one: Listener) => one.fn !== fn || (ctx && one.ctx !== ctx) || (onlyOnce && !one.once);
    this.listeners.set(key, list.filter(stays));
  }

  /** Removes every listener of this context, whatever its event; `null` stands for listeners without a context. */
  offCtx(ctx: object | null): void {
    for (const [key, list] of this.listeners) {
      if (list.some((one) => one.ctx === ctx)) {
        this.listeners.set(
          key,
          list.filter((one) => one.ctx !== ctx),
        );
      }
    }
  }

  /** Calls the listeners there are at this moment: those removed meanwhile too, those added meanwhile not. */
  emit<K extends keyof Events>(name: K, ...args: ArgumentsOf<Events, K>): void {
    const list = this.listeners.get(toKey(name));
    if (!list) return;
    for (let i = 0, count = list.length; i < count; i++) {
      const { fn, ctx, once } = list[i];
      if (once) this.off(name, fn, ctx);
      fn.apply(ctx, args);
    }
  }

  eventNames(): string[] {
    return [...this.listeners.keys()];
  }

  listenerCount(name: keyof Events): number {
    return this.listeners.get(toKey(name))?.length ?? 0;
  }

  clear(): void {
    this.listeners.clear();
  }

  private addListener(name: keyof Events, listener: Listener): void {
    const key = toKey(name);
    const list = this.listeners.get(key);
    if (list) list.push(listener);
    else this.listeners.set(key, [listener]);
  }
}

/** Numbers name the same event as their decimal text. */
function toKey(name: PropertyKey): string {
  return typeof name === 'string' ? name : String(name);
}
