import { StringUtil } from '../../../../app/StringUtil';
import { UIText } from '../../../../app/UIText';
import { Label, Sprite } from '../../../../engine';
import { UIItemsEx } from '../../../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../../../ui/lists/UIItemTemplate';

/** A grade, and what each place of a battle brings its guilds. */
export class UIGuildBattleAwardPreviewItem extends UIItemTemplate.with({
  spLvIcon: Sprite,
  labName: Label,
  labScore: Label,
  rewardItems: UIItemsEx,
}) {
  /** Its row in the table, from 1. */
  declare data: number;

  override dataChanged() {
    const { game } = this;
    const { hint, icon, rankCount, rankType, score } = game.staticConfig.GuildBattleRewardConfigList[this.data - 1];
    this.spLvIcon.image = icon;
    this.labName.string = hint;
    this.labScore.string = StringUtil.stringFormat(UIText.UIGuildBattleAwardPreviewItem_score, score);
    this.rewardItems.setData(
      game,
      rankType.map((templateId, index) => ({ index: index + 1, data: { templateId, count: rankCount[index] } })),
    );
  }
}
