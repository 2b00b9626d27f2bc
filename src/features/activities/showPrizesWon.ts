import type { GameApplication } from '../../game/GameApplication';
import type { RespActivityWheelBuy } from '../../generated/records';

/**
 * Presents what draws from a wheel have brought, also when the festival has ended while it still turned. Resolves when
 * the player has seen it.
 */
export function showPrizesWon(game: GameApplication, response: RespActivityWheelBuy, wheelKey: string) {
  const { playerActivityManager, showRewardManager } = game;
  return showRewardManager.showDraw(playerActivityManager.getShowGetItemList(response, wheelKey, false));
}
