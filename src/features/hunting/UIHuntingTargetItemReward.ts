import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { Label, Node } from '../../engine';
import type { RewardItemData } from '../../items/icons/RewardItemData';
import { UIRewardItem } from '../../items/icons/UIRewardItem';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { coinFactor } from './coinFactor';

export interface TargetReward {
  reward: RewardItemData;
  /** The player's place, of the coins; else -1. */
  num: number;
}

/** A reward of a target, with how many times the player gets it. */
export class UIHuntingTargetItemReward extends UIItemTemplate.with({ UIRewardItem, objBei: Node, lab: Label }) {
  declare data: TargetReward;

  override dataChanged() {
    const { reward, num } = this.data;
    const factor = coinFactor(num);
    this.UIRewardItem.updateItem(this.game, reward);
    this.objBei.active = factor > 1;
    this.lab.string = StringUtil.stringFormat(UIText.UIHuntingTarget_times, factor, '').trim();
  }
}
