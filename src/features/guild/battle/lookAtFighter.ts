import type { GameApplication } from '../../../game/GameApplication';
import { send } from '../../../ui/helpers/send';
import { askForPlayer } from '../../profile/lookAtPlayer';
import { UIPlayerInfoData } from '../../profile/UIPlayerInfoData';

/** Shows somebody on the battle ground; a guild mate with what the guild's buildings add to his attributes. */
export async function lookAtFighter(game: GameApplication, playerId: string, guildId: string) {
  const { gbMapManager, guiManager } = game;
  const target = await askForPlayer(game, playerId);
  if (!target) return;
  const isMate = gbMapManager.getIsSelfGuild(guildId);
  const effects = isMate ? await send(() => gbMapManager.reqGetBattleEffects()) : null;
  await guiManager.pushPanel('UIPlayerInfo', UIPlayerInfoData.fromGuild(target, effects));
}
