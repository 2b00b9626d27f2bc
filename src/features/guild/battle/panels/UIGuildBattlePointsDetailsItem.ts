import { Label, Sprite } from '../../../../engine';
import type { GDGBBattlefieldRank } from '../../../../generated/records';
import { UIListItem } from '../../../../ui/lists/UIListItem';
import { gradeOf } from './gradeOf';

/** A guild and its points. */
export class UIGuildBattlePointsDetailsItem extends UIListItem.with({
  guildIcon: Sprite,
  guildName: Label,
  point: Label,
}) {
  declare data: GDGBBattlefieldRank;

  override dataChanged() {
    const { finalGradeScore, name, score } = this.data;
    this.guildIcon.image = gradeOf(this.game, finalGradeScore)?.icon ?? '';
    this.guildName.string = name;
    this.point.string = String(score);
  }
}
