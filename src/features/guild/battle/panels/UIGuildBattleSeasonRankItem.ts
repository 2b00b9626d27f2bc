import { StringUtil } from '../../../../app/StringUtil';
import { UIText } from '../../../../app/UIText';
import { Label, Node, Sprite } from '../../../../engine';
import { placeParts, showPlace } from '../../../../ui/helpers/showPlace';
import { UIListItem } from '../../../../ui/lists/UIListItem';
import { gradeOf } from './gradeOf';

export interface SeasonRankRow {
  place: number;
  id: string;
  name: string;
  serverId: number;
  score: number;
}

/** A guild in the season's ranking. */
export class UIGuildBattleSeasonRankItem extends UIListItem.with({
  ...placeParts,
  objMe: Node,
  lvIcon: Sprite,
  labName: Label,
  labSeverName: Label,
  labScore: Label,
}) {
  declare data: SeasonRankRow;

  override dataChanged() {
    const { data, game } = this;
    showPlace(this, data.place);
    this.objMe.active = data.id === game.guildManager.getGuildSId();
    this.lvIcon.image = gradeOf(game, data.score)?.icon ?? '';
    this.labName.string = data.name;
    this.labSeverName.string = StringUtil.stringFormat(UIText.UIGuildBattleSeasonRank_tips2, data.serverId);
    this.labScore.string = String(data.score);
  }
}
