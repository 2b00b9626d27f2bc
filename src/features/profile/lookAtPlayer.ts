import type { GameApplication } from '../../game/GameApplication';
import { send } from '../../ui/helpers/send';
import {
  type EmUIPlayerInfoShowBtnProType,
  type EmUIPlayerInfoShowScoreType,
  UIPlayerInfoData,
} from './UIPlayerInfoData';

/**
 * Shows all that can be seen of a player, by the id of his profile:
 *
 *     lookAtPlayer(game, userInfo.id);
 */
export async function lookAtPlayer(
  game: GameApplication,
  playerId: string,
  btnType?: EmUIPlayerInfoShowBtnProType,
  scoreType?: EmUIPlayerInfoShowScoreType,
) {
  const response = await send(() => game.rootModel.player!.requestGetPlayerDetails(playerId));
  const target = game.tesselManager.getEntity(response?.info);
  if (target) await game.guiManager.pushPanel('UIPlayerInfo', new UIPlayerInfoData(target, btnType, scoreType));
}
