import type { Component } from './Component';
import { guarded } from './report';

export interface Schedule {
  run: (seconds: number) => void;
  /** Seconds; 0 runs in every frame. */
  interval: number;
  /** Seconds from the last run to the next. */
  left: number;
  passed: number;
  runs: number;
}

/** The components that want frames. */
class Updates {
  private readonly members = new Set<Component>();
  /** Members in execution order; absent after a change. */
  private order: Component[] | null = null;

  get size() {
    return this.members.size;
  }

  add(component: Component) {
    if (this.members.has(component)) return;
    this.members.add(component);
    this.order = null;
  }

  delete(component: Component) {
    if (this.members.delete(component)) this.order = null;
  }

  /** One frame. Components that join during it start with the next one. */
  step(seconds: number) {
    this.order ??= [...this.members].sort((a, b) => a.executionOrder - b.executionOrder);
    for (const component of this.order) {
      if (!this.members.has(component)) continue;
      let wantsMore = true;
      guarded(() => {
        wantsMore = component.step(seconds);
      });
      if (!wantsMore) this.delete(component);
    }
  }
}

export const updates = new Updates();
