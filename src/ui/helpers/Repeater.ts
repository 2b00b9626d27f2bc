import { shallowRef } from '@vue/reactivity';
import { delay } from '../../app/time';

/**
 * What a player lets happen again and again: steps one after the other, until one can't go on or fails, he stops them,
 * or their view closes. The button that has begun it rests so long.
 *
 *     private readonly draws = new Repeater(this);
 *     this.draws.start(() => this.draw()); // or `once`
 *     scope.bind(this.btnStop.node, 'active', () => this.draws.isRunning);
 */
export class Repeater {
  /** "last": no other step follows the one that is under way. */
  private readonly state = shallowRef<'rest' | 'last' | 'run'>('rest');

  constructor(private readonly view: { readonly isValid: boolean }) {}

  /** More steps follow: the player can stop them. */
  get isRunning() {
    return this.state.value === 'run';
  }

  /** A step is under way, be it the last one. */
  get isBusy() {
    return this.state.value !== 'rest';
  }

  /** `step` tells whether there may be another one, so many seconds later. What has been stopped goes on. */
  async start(step: () => Promise<boolean>, pause = 0) {
    if (this.isBusy) this.state.value = 'run';
    else await this.run('run', step, pause);
  }

  async once(step: () => Promise<boolean>) {
    if (!this.isBusy) await this.run('last', step, 0);
  }

  /** After the step that is under way. */
  stop() {
    if (this.isRunning) this.state.value = 'last';
  }

  private async run(state: 'last' | 'run', step: () => Promise<boolean>, pause: number) {
    this.state.value = state;
    try {
      while ((await step()) && this.isRunning && this.view.isValid) {
        if (pause > 0) await delay(pause * 1000);
        if (!this.isRunning || !this.view.isValid) break;
      }
    } finally {
      this.state.value = 'rest';
    }
  }
}
