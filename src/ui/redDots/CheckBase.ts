import { type ComputedRef, computed, shallowRef } from '@vue/reactivity';
import { ClientUtil } from '../../app/ClientUtil';
import { Scope } from '../../engine';

/** A node of the red-dot tree: counts what wants the player's attention. */
export abstract class CheckBase {
  readonly game = ClientUtil.game;
  /** Watches that end when the node is cleared. */
  readonly scope = new Scope(this);
  private readonly gate = shallowRef<CheckBase | null>(null);
  private readonly visible: ComputedRef<number> = computed(() =>
    this.gate.value?.count === 0 ? 0 : this.$getRealCount(),
  );

  /** What it would count without a gate. */
  protected abstract $getRealCount(): number;

  /** A watcher that reads this runs again when it changes. Groups add up only when asked, and only after a change. */
  get count(): number {
    return this.visible.value;
  }

  /** The count under the name that views know. */
  get redShowCnt() {
    return this.count;
  }

  /** While this node counts nothing, its owner counts nothing either. It belongs to the owner alone, and ends with it. */
  get baseCondiNode() {
    return this.gate.value;
  }

  set baseCondiNode(node: CheckBase | null) {
    this.gate.value?.clear();
    this.gate.value = node;
  }

  /** Ends the node's watches and gives up its gate. */
  clear() {
    this.scope.dispose();
    this.baseCondiNode = null;
  }
}
