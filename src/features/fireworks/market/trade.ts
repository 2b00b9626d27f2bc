import { UIText } from '../../../app/UIText';
import type { Node } from '../../../engine';
import type { GDAward } from '../../../generated/records';
import { isLost } from '../../../net/Transport';
import { send } from '../../../ui/helpers/send';
import { getWorldPosition } from '../../../ui/NodeUtil';
import type { Panel } from '../../../ui/Panel';
import { FireworksEvents } from '../FireworksEvents';

/**
 * Does what a trade dialog asks for, and closes it. What the trade brings flies from `place` to the market's counters when
 * the player has seen it. Whoever reads that the order is gone trades again, so that he does so only when the server has
 * refused: if its answer got lost, he may have traded already.
 */
export async function trade(dialog: Panel, place: Node, request: () => Promise<Map<number, GDAward>>) {
  const { game, openedFrom: market } = dialog;
  const { actFireworksManager, guiManager, propInit, showRewardManager } = game;
  if (!actFireworksManager.checkTrading()) return dialog.onBtnClosedClick();
  const { x, y } = getWorldPosition(place);
  let isRefused = false;
  const awards = await send(() =>
    request().catch((error: unknown) => {
      isRefused = !isLost(error);
      throw error;
    }),
  );
  if (awards) {
    showRewardManager.showUIShowGetItems(awards, true).then(() => {
      if (market?.isValid) propInit.showTurntableReward(x, y, awards);
    });
  } else if (isRefused) guiManager.showTips(UIText.fireworksOrderGone);
  if (dialog.isValid) dialog.onBtnClosedClick();
  actFireworksManager.emit(FireworksEvents.refreshDelegateList);
}
