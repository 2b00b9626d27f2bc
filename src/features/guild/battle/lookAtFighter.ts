import type { GameApplication } from '../../../game/GameApplication';
import { send } from '../../../ui/helpers/send';
import type { View } from '../../../ui/View';
import { askForPlayer } from '../../profile/lookAtPlayer';
import { UIPlayerInfoData } from '../../profile/UIPlayerInfoData';

/**
 * Shows somebody on the battle ground, as long as the panel is there that `from` lies in; a guild mate with what the guild's
 * buildings add to his attributes.
 */
export async function lookAtFighter(from: View & { game: GameApplication }, playerId: string, guildId: string) {
  const { gbMapManager, guiManager } = from.game;
  const target = await askForPlayer(from.game, playerId);
  if (!target) return;
  const isMate = gbMapManager.getIsSelfGuild(guildId);
  const effects = isMate ? await send(() => gbMapManager.reqGetBattleEffects()) : null;
  await guiManager.pushPanelFrom(from, 'UIPlayerInfo', UIPlayerInfoData.fromGuild(target, effects));
}
