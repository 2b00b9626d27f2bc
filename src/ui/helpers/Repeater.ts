import { shallowRef } from '@vue/reactivity';
import { delay } from '../../app/time';
import type { Component } from '../../engine';

/**
 * Does something again and again for the player: levels up, draws, merges. It ends when a step can't go on or fails,
 * when it is stopped, and with the view that it belongs to. Only one runs at a time.
 *
 *     private readonly levelUps = new Repeater(this);
 *     this.levelUps.start(async () => (await send(this.btnUp, () => wings.requestUpgrade())) !== null, 0.3);
 */
export class Repeater {
  private readonly run = shallowRef<object | null>(null);

  constructor(private readonly view: Component) {}

  /** Can be watched. */
  get isRunning() {
    return this.run.value !== null;
  }

  /** `step` tells whether there may be another one, so many seconds later. Settles at the end. */
  async start(step: () => Promise<boolean>, pause: number) {
    if (this.isRunning) return;
    const run = {};
    this.run.value = run;
    const goesOn = () => this.run.value === run && this.view.isValid;
    try {
      while (goesOn() && (await step())) await delay(pause * 1000);
    } finally {
      if (this.run.value === run) this.stop();
    }
  }

  stop() {
    this.run.value = null;
  }
}
