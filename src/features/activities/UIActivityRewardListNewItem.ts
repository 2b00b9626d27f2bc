import { Label } from '../../engine';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import type { UIActivityRewardListItemData } from './UIActivityRewardListItemData';

/** The prizes of one quality. */
export interface UIActivityRewardListNewItemData {
  quality: string;
  /** How likely a draw brings one of them. */
  gailv: string;
  list: readonly UIActivityRewardListItemData[];
}

export class UIActivityRewardListNewItem extends UIItemTemplate.with({
  lab_qualityname: Label,
  lab_gailv: Label,
  UIItemsEx,
}) {
  declare data: UIActivityRewardListNewItemData;

  override dataChanged() {
    const { gailv, list, quality } = this.data;
    this.lab_qualityname.string = quality;
    this.lab_gailv.string = gailv;
    this.UIItemsEx.setData(this.game, list);
  }
}
