import type { Node } from './Node';
import { guarded } from './report';
import { type Schedule, updates } from './updates';

type ComponentType<T> = abstract new (...args: any[]) => T;

/** Gives its node a behaviour or a look. One instance sits on one node for its whole life. */
export abstract class Component {
  /** Lower ones are loaded, enabled and updated first. */
  static executionOrder = 0;
  node!: Node;
  /** Members that a copy of the node takes over; see `copyNode`. */
  copied: string[] = [];
  private _enabled = true;
  private loaded = false;
  private started = false;
  private running = false;
  private schedules: Schedule[] = [];

  /** Once, as soon as it has its node and the values of a layout, hidden or not. Widgets make their pictures here. */
  onMade?(): void;
  /** Once, when the node first joins the active tree. */
  onLoad?(): void;
  /** Each time the component starts to run. */
  onEnable?(): void;
  /** Once, before the first frame in which it runs. */
  start?(): void;
  /** Every frame, with the seconds since the last one. */
  update?(seconds: number): void;
  onDisable?(): void;
  onDestroy?(): void;

  get executionOrder() {
    return (this.constructor as typeof Component).executionOrder;
  }

  get isValid() {
    return this.node.isValid;
  }

  get enabled() {
    return this._enabled;
  }

  set enabled(value: boolean) {
    this._enabled = value;
    if (this.loaded) this.follow();
  }

  getComponent<T>(type: ComponentType<T>) {
    return this.node.getComponent(type);
  }

  // ---- Timers; they stand still while the node is hidden

  /**
   * Calls back every `interval` seconds (0: every frame), first after `delay` or one interval,
   * and `repeat` more times after the first.
   */
  schedule(run: (seconds: number) => void, interval = 0, repeat = Number.POSITIVE_INFINITY, delay = 0) {
    this.unschedule(run);
    const schedule = { run, interval, left: delay || interval, passed: 0, runs: repeat + 1 };
    this.schedules = [...this.schedules, schedule];
    if (this.running) updates.add(this);
  }

  scheduleOnce(run: (seconds: number) => void, delay = 0) {
    this.schedule(run, 0, 0, delay);
  }

  unschedule(run: (seconds: number) => void) {
    this.schedules = this.schedules.filter((schedule) => schedule.run !== run);
  }

  unscheduleAllCallbacks() {
    this.schedules = [];
  }

  // ---- For the engine

  /** The node has joined the active tree. */
  wake() {
    if (this.loaded || !this.node.activeInHierarchy) return;
    this.loaded = true;
    this.onLoad?.();
  }

  /** Starts or stops running, as node and flag say now. */
  follow() {
    const running = this._enabled && this.node.isValid && this.node.activeInHierarchy;
    if (running === this.running) return;
    this.running = running;
    if (!running) {
      updates.delete(this);
      this.onDisable?.();
      return;
    }
    if (this.update || this.schedules.length > 0 || (this.start && !this.started)) updates.add(this);
    this.onEnable?.();
  }

  end() {
    guarded(() => this.follow());
    this.schedules = [];
    if (this.loaded) guarded(() => this.onDestroy?.());
  }

  /** One frame; false when nothing is left to do in the next ones. */
  step(seconds: number) {
    if (!this.started) {
      this.started = true;
      this.start?.();
    }
    this.update?.(seconds);
    for (const schedule of this.schedules) {
      if (!this.running) break;
      this.runSchedule(schedule, seconds);
    }
    return this.update !== undefined || this.schedules.length > 0;
  }

  private runSchedule(schedule: Schedule, seconds: number) {
    schedule.passed += seconds;
    // A rounding error of a microsecond must not cost a whole frame.
    while (schedule.passed + 1e-6 >= schedule.left && this.schedules.includes(schedule)) {
      const seconds = schedule.interval > 0 ? schedule.left : schedule.passed;
      schedule.passed -= seconds;
      schedule.left = schedule.interval;
      schedule.runs -= 1;
      if (schedule.runs <= 0) this.unschedule(schedule.run);
      guarded(() => schedule.run(seconds));
      if (schedule.interval <= 0) return;
    }
  }
}
