import { Label, Sprite } from '../../../../engine';
import { UIItemTemplate } from '../../../../ui/lists/UIItemTemplate';
import { campIcon } from './campLook';

/** A guild's place in the battle. */
export class GuildBattleMapScoreItem extends UIItemTemplate.with({
  labRank: Label,
  imgCampSwitch: Sprite,
  labName: Label,
  labScore: Label,
}) {
  declare data: { guildId: string; rank: number };

  override dataChanged() {
    const { guildId, rank } = this.data;
    const { gbMapManager: map } = this.game;
    const base = map.getGuildBase(guildId)!;
    this.imgCampSwitch.image = campIcon(this.game, base.campId);
    this.labScore.string = String(base.totalScore);
    this.labName.string = map.getGuildName(guildId);
    this.labName.color = map.getIsSelfGuild(guildId) ? '#ffe28a' : '#ffffff';
    this.labRank.string = String(rank);
  }
}
