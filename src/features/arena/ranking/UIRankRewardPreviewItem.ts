import { Label, Node } from '../../../engine';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import type { UIRankRewardPreviewItemData } from './UIRankRewardPreviewItemData';

/** Some places and what they bring, marked while the player has one of them. */
export class UIRankRewardPreviewItem extends UIItemTemplate.with({ labRank: Label, UIItemsEx, objMeRank: Node }) {
  declare data: UIRankRewardPreviewItemData;

  override dataChanged() {
    this.labRank.string = this.data.rankRangeShow;
    this.UIItemsEx.setData(this.game, this.data.rewards);
    this.objMeRank.active = false;
  }

  /** The own place, from 1; less without one. */
  updateMeRank(meRank: number) {
    this.objMeRank.active = this.data.holds(meRank);
  }

  setMeRank(meRank: number) {
    this.updateMeRank(meRank);
  }

  updateTowerMeRank(meRank: number) {
    this.updateMeRank(meRank);
  }
}
