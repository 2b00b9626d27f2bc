import type { GameApplication } from '../../../game/GameApplication';
import type { EMRankType, RespGetRank } from '../../../generated/records';
import { UIWait } from '../../../ui/dialogs/UIWait';
import { read } from '../../../ui/helpers/send';

/**
 * Asks for the first places of a ranking, for the panel that shows them. Null when that fails, which the player reads:
 *
 *     const ranking = await askRanking(game, EMRankType.RogueTower);
 *     if (ranking) game.guiManager.pushPanel('UITowerRank', ranking);
 */
export async function askRanking(
  game: GameApplication,
  type: EMRankType,
  count = game.staticConfig.SettingConfig.rankListFirstRequestShow,
): Promise<RespGetRank | null> {
  const { player } = game.rootModel;
  // Who comes back while an earlier answer is on its way shares it, and gets in too.
  const ranking = await read(() => {
    const target = player!.requestGetRank(type, count, 0);
    game.guiManager.pushPanel(UIWait, { target });
    return target;
  });
  if (!ranking && player === game.rootModel.player) game.guiTipsManager.showTips('getRankLose');
  return ranking;
}
