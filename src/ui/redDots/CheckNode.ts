import { shallowRef } from '@vue/reactivity';
import type { GameApplication } from '../../game/GameApplication';
import { CheckBase } from './CheckBase';

/** Whether something wants the player's attention. `params` are those of the node's record. */
type Condition = (game: GameApplication, ...params: any[]) => boolean;

/**
 * A leaf of the red-dot tree: one reason for a dot. It counts 1, or 0 while one of its conditions fails.
 *
 *     const CheckPetOpen = CheckNode.when((game) => game.functionManager.IsOpen(EMFunctionType.Wet));
 *     const CheckPetFreeEgg = CheckPetOpen.when((game) => game.petManager.freeEggCnt > 0);
 */
export class CheckNode extends CheckBase {
  /** Bit i is set while condition i fails. */
  private readonly result = shallowRef(0);

  constructor(...params: unknown[]) {
    super();
    this.init(this.game, ...params);
  }

  /**
   * A leaf class with this condition, which is asked again whenever something changes that it read.
   * Called on a leaf class of one's own, the new leaf counts only while that one would.
   */
  static when(condition: Condition): typeof CheckNode {
    const Gate = this;
    return class extends CheckNode {
      override init(game: GameApplication, ...params: unknown[]) {
        if (Gate !== CheckNode) this.baseCondiNode = new Gate(...params);
        this.addWatcher(0);
        this.scope.bind(this, 'countFlag', () => condition(game, ...params));
      }
    };
  }

  /** For leaves that need more than `when` offers: starts what keeps the count right. Own fields have no values yet. */
  init(_game: GameApplication, ..._params: unknown[]) {}

  protected override $getRealCount() {
    return this.result.value === 0 ? 1 : 0;
  }

  get countFlag() {
    return this.count > 0;
  }

  /** The leaf's only condition. */
  set countFlag(flag: boolean) {
    this.updateCount(0, flag);
  }

  // ---- Several conditions, by index from 0 to 31

  /** A new condition fails until it is told otherwise. */
  addWatcher(index: number) {
    this.updateCount(index, false);
  }

  removeWatcher(index: number) {
    this.updateCount(index, true);
  }

  updateCount(index: number, flag: boolean) {
    const bit = 1 << index;
    this.result.value = flag ? this.result.value & ~bit : this.result.value | bit;
  }

  clearConditions() {
    this.result.value = 0;
  }

  override clear() {
    super.clear();
    this.clearConditions();
  }
}
