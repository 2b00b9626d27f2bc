import { computed, pauseTracking, type Ref, ref, resetTracking, shallowRef } from '@vue/reactivity';
import { guarded, reportError, Scope } from '../engine';
import type { GameApplication } from '../game/GameApplication';
import { delay } from './time';

/** Players who have left the game during this run. */
const left = ref(0);

/**
 * What goes on for the player who is in the game: watches, listeners, regular work. All of it ends when he leaves,
 * for the login panel or a role on another server. A lost connection doesn't end it.
 */
export class PlayerScope extends Scope {
  private readonly endings = new Set<() => void>();

  constructor(private readonly game: GameApplication) {
    super(game);
  }

  /** Calls back once, when the player leaves. */
  onEnd(callback: () => void) {
    this.endings.add(callback);
  }

  /**
   * Does something every so many seconds, never twice at a time, and not while the connection is lost.
   * Gives the function that ends it earlier.
   */
  every(seconds: number, work: () => unknown): () => void {
    let goesOn = true;
    const stop = () => {
      goesOn = false;
      this.endings.delete(stop);
    };
    this.onEnd(stop);
    const run = async () => {
      await delay(seconds * 1000);
      if (!goesOn) return;
      try {
        if (this.game.rootModel.isInGame) await work();
      } catch (error) {
        reportError(error);
      }
      run();
    };
    run();
    return stop;
  }

  /** The player has left; the scope is the next one's. */
  override dispose() {
    super.dispose();
    const endings = [...this.endings];
    this.endings.clear();
    for (const end of endings) guarded(end);
    left.value++;
  }
}

/**
 * State that a manager keeps for the player, and that starts over with the next one:
 *
 *     readonly isFishing = ofPlayer(() => false);
 */
export function ofPlayer<T>(start: () => T): Ref<T> {
  const own = computed(() => {
    void left.value;
    // Only another player starts it over, not a change of what it began with.
    pauseTracking();
    try {
      return shallowRef(start());
    } finally {
      resetTracking();
    }
  });
  return computed({
    get: () => own.value.value,
    set: (value) => {
      own.value.value = value;
    },
  });
}
