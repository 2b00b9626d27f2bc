import type { GameApplication } from '../../game/GameApplication';
import { send } from '../../ui/helpers/send';
import {
  type EmUIPlayerInfoShowBtnProType,
  type EmUIPlayerInfoShowScoreType,
  UIPlayerInfoData,
} from './UIPlayerInfoData';

/** All that can be seen of a player; null when the player has read why not. */
export async function askForPlayer(game: GameApplication, playerId: string) {
  const response = await send(() => game.rootModel.player!.requestGetPlayerDetails(playerId));
  return game.tesselManager.getEntity(response?.info);
}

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
  const target = await askForPlayer(game, playerId);
  if (target) await game.guiManager.pushPanel('UIPlayerInfo', new UIPlayerInfoData(target, btnType, scoreType));
}
