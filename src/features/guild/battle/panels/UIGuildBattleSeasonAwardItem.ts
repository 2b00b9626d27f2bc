import type { Row } from '../../../../app/data';
import { StringUtil } from '../../../../app/StringUtil';
import { UIText } from '../../../../app/UIText';
import { Label, Node, Sprite } from '../../../../engine';
import { rewardItems } from '../../../../items/rewards/rewardItems';
import { UIItemsEx } from '../../../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../../../ui/lists/UIItemTemplate';

/** What a season brings with a grade. */
export class UIGuildBattleSeasonAwardItem extends UIItemTemplate.with({
  lvIcon: Sprite,
  labName: Label,
  labNeedScore: Label,
  /** The guild isn't there yet. */
  nodeLock: Node,
  rewardItems: UIItemsEx,
}) {
  declare data: { grade: Row<'GuildBattleReward'>; isLocked: boolean };

  override dataChanged() {
    const { grade, isLocked } = this.data;
    this.lvIcon.image = grade.icon;
    this.labName.string = grade.hint;
    this.labNeedScore.string = StringUtil.stringFormat(UIText.UIGuildBattleAwardPreviewItem_score, grade.score);
    this.nodeLock.active = isLocked;
    this.rewardItems.setData(this.game, rewardItems(grade.seasonType, grade.seasonCount));
  }
}
