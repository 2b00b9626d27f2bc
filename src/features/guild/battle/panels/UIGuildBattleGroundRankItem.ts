import { StringUtil } from '../../../../app/StringUtil';
import { UIText } from '../../../../app/UIText';
import { Label, Sprite } from '../../../../engine';
import type { GDGBBattlefieldRank } from '../../../../generated/records';
import { placeParts, showPlace } from '../../../../ui/helpers/showPlace';
import { UIItemTemplate } from '../../../../ui/lists/UIItemTemplate';
import { ContentSwitch } from '../../../../ui/widgets/ContentSwitch';
import { gradeOf } from './gradeOf';
import { showChange } from './showChange';

export interface GroundRankRow {
  rank: number;
  entry: GDGBBattlefieldRank;
}

/** A guild after a battle: its place, its points, and how its grade score changed. */
export class UIGuildBattleGroundRankItem extends UIItemTemplate.with({
  ...placeParts,
  groundBgNode: ContentSwitch,
  lvIcon: Sprite,
  labName: Label,
  labSeverName: Label,
  labScore: Label,
  labzlScore: Label,
}) {
  declare data: GroundRankRow;

  override dataChanged() {
    const { game } = this;
    const { entry, rank } = this.data;
    this.groundBgNode.setName(entry.guildId === game.guildManager.getGuildId() ? 'self' : 'normal');
    showPlace(this, rank);
    this.labName.string = StringUtil.subName(entry.name);
    this.labSeverName.string = StringUtil.stringFormat(UIText.UIGuildBattleSeasonRank_tips2, entry.serverId);
    showChange(this.labScore, entry.finalGradeScore - entry.gradeScore);
    this.labzlScore.string = String(entry.score);
    const icon = gradeOf(game, entry.finalGradeScore)?.icon;
    if (icon) this.lvIcon.image = icon;
  }
}
