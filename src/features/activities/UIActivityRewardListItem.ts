import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { Label, Node } from '../../engine';
import { UIItemIconEx } from '../../items/icons/UIItemIconEx';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { prizeInfo } from './prizeInfo';
import type { UIActivityRewardListItemData } from './UIActivityRewardListItemData';

/** A prize, and how often the player can still win it. */
export class UIActivityRewardListItem extends UIItemTemplate.with({
  icon: UIItemIconEx,
  lab_limit: Label,
  /** Lies over it when the player has won all of them. */
  objMask: Node,
}) {
  declare data: UIActivityRewardListItemData;

  override dataChanged() {
    const { countedBy, data, wheel } = this.data;
    const left = this.game.playerActivityManager.getWheelItemlimitTime(data, wheel, countedBy);
    this.icon.setData(this.game, prizeInfo(this.game, data));
    this.lab_limit.string = data.limit > 0 ? StringUtil.stringFormat(UIText.activity_left, left, data.limit) : '';
    this.objMask.active = data.limit > 0 && left === 0;
  }
}
