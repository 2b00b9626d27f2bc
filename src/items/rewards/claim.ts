import type { GameApplication } from '../../game/GameApplication';
import type { GDAward } from '../../generated/records';
import { send } from '../../ui/helpers/send';

interface Won {
  awards: ReadonlyMap<unknown, GDAward>;
}

/**
 * Sends a request that brings the player something, and shows him what. Gives its answer; null when it brought nothing,
 * and he knows why:
 *
 *     onBtnGetRewardClick() {
 *       return claim(this.game, () => this.task.requestGetAward());
 *     }
 */
export async function claim<R extends Won>({ showRewardManager }: GameApplication, request: () => Promise<R>) {
  const response = await send(request);
  if (response) showRewardManager.showUIShowGetItems(response.awards, true);
  return response;
}
