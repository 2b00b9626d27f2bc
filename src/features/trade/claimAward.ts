import type { GameApplication } from '../../game/GameApplication';
import { RewardItemData } from '../../items/icons/RewardItemData';
import { send } from '../../ui/helpers/send';

/**
 * Claims what the player's last round has brought, unless he has it already: an answer may get lost after the award was
 * paid. Null when there is nothing new to tell.
 */
export async function claimAward({ tradeManager }: GameApplication) {
  const round = tradeManager.getRound();
  if (!round || round.finalAward > 0) return null;
  const response = await send(() => round.requestFinalAward(1));
  if (!response) return null;
  const list = [...response.awards.values()].map(({ count, templateId }) => new RewardItemData(templateId, count));
  return { rank: response.myRank, list };
}
