import { Label, Node } from '../../../engine';
import { placeParts, showPlace } from '../../../ui/helpers/showPlace';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import type { GuildRankEntry } from './GuildRaidManager';

/** A guild in the race. */
export class UIGuildRaceRankItem extends UIItemTemplate.with({
  ...placeParts,
  labName: Label,
  labValue: Label,
  objMe: Node,
}) {
  declare data: GuildRankEntry;

  override dataChanged() {
    const { data, game, scope } = this;
    const { guildManager, tesselManager } = game;
    const guild = () => tesselManager.getEntity(data.player.guildBaseInfo);
    showPlace(this, data.rankIndex);
    scope.bind(this.labName, 'string', () => guild()?.name ?? '');
    scope.bind(this.labValue, 'string', () => String(data.player.totalScore));
    scope.bind(this.objMe, 'active', () => guild()?.guildId === guildManager.getGuildId());
  }
}
