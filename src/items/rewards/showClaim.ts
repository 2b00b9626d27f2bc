import { Node } from '../../engine';
import { EMRewardState } from '../enums';

/** What a `Claim` of the layout has; for `View.with({ ...claimParts })`. */
export const claimParts = { btnGetReward: Node, btnGetRewardGray: Node, objGetRewardSucc: Node };

/**
 * Shows how far a reward is: the button that takes it, the grey one before, the stamp afterwards.
 *
 *     this.scope.follow(() => tasks.stateOf(this.data), (state) => showClaim(this, state));
 */
export function showClaim(row: Record<keyof typeof claimParts, Node>, state: EMRewardState) {
  row.btnGetReward.active = state === EMRewardState.CanGetReward;
  row.btnGetRewardGray.active = state === EMRewardState.NoCanReward;
  row.objGetRewardSucc.active = state === EMRewardState.GetRewardSucc;
}
