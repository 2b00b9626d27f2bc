import { Node, stopTweens, tween } from '../../../engine';
import { UIPetAni } from '../UIPetAni';
import { UIPetFuseItemBase } from './UIPetFuseItemBase';
import { UIPetFuseSlotState as State } from './UIPetFuseSlotState';

const GREY = '#807053';
/** A held pet floats above the finger, a little larger, so that one sees it. */
const LIFT = 34;
const LIFTED_SCALE = 1.15;
const LIFT_TIME = 0.12;

/** A pet on the board: what the finger takes and drags. */
export class UIPetFuseGridCenter extends UIPetFuseItemBase.with({ petAni: UIPetAni, aniNode: Node, lockNode: Node }) {
  /** The pet that it was made for, wherever it goes. The record of the one in battle is used again for the next. */
  petId = '';
  private _state = State.stand;
  /** Where the pet's feet are while it stands. */
  private ground = 0;

  override onLayout() {
    super.onLayout();
    this.ground = this.aniNode.y;
  }

  override dataChanged() {
    const { data, petData, scale } = this;
    this.node.setScale(scale);
    if (this.petId || !data || !petData) return;
    this.petId = petData.id;
    this.petAni.data = { game: data.game, idx: petData.templateId, isBottomAlign: true, showQuality: true };
    this.showState();
  }

  get state(): State {
    return this._state;
  }

  set state(state: State) {
    if (state === this._state) return;
    this._state = state;
    this.showState();
  }

  private showState() {
    const isGrey = this.state === State.grey;
    this.petAni.getSkeleton().color = isGrey ? GREY : '#ffffff';
    this.lockNode.active = isGrey && !!this.petData?.locked;
  }

  /** Rises to the finger, which is so far from where it stood; the pet itself doesn't jump. */
  lift(dx: number, dy: number) {
    const { aniNode, ground } = this;
    stopTweens(aniNode);
    aniNode.setPosition(-dx, ground - dy);
    tween(aniNode)
      .to(LIFT_TIME, { x: 0, y: ground + LIFT, scale: LIFTED_SCALE }, 'sineOut')
      .start();
  }

  /** Stands on the ground again. */
  drop() {
    const { aniNode, ground } = this;
    stopTweens(aniNode);
    tween(aniNode).to(LIFT_TIME, { x: 0, y: ground, scale: 1 }, 'sineIn').start();
  }

  /** Jumps out of an effect. */
  appear() {
    const { aniNode, ground } = this;
    stopTweens(aniNode);
    aniNode.setPosition(0, ground);
    aniNode.setScale(0.2);
    tween(aniNode).to(0.35, { scale: 1 }, 'backOut').start();
  }
}
