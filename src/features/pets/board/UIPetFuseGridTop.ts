import { Label, Node } from '../../../engine';
import { UIPetFuseItemBase } from './UIPetFuseItemBase';
import { UIPetFuseSlotState as State } from './UIPetFuseSlotState';

/** The level of a pet on the board. */
export class UIPetFuseGridTop extends UIPetFuseItemBase.with({ info: Node, petLv: Node, labLv: Label }) {
  private _state = State.stand;

  override dataChanged() {
    const { petData, scale, scope } = this;
    this.node.setScale(scale);
    this.petLv.setScale(1 / scale); // Its number is as high as everywhere.
    scope.bind(this.petLv, 'active', () => !!petData && petData.level > 0);
    scope.bind(this.labLv, 'string', () => String(petData?.level ?? 0));
  }

  get state(): State {
    return this._state;
  }

  /** It stays behind when the pet is dragged away, and hides until then. */
  set state(state: State) {
    this._state = state;
    this.info.active = state !== State.drag;
  }
}
