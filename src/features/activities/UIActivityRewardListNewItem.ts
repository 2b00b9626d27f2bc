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
  /** Seconds until they show: all at once would hold up the frame in which their panel opens. */
  delay: number;
}

export class UIActivityRewardListNewItem extends UIItemTemplate.with({
  lab_qualityname: Label,
  lab_gailv: Label,
  UIItemsEx,
}) {
  declare data: UIActivityRewardListNewItemData;

  override dataChanged() {
    const { delay, gailv, list, quality } = this.data;
    this.lab_qualityname.string = quality;
    this.lab_gailv.string = gailv;
    const show = () => this.UIItemsEx.setData(this.game, list);
    if (delay === 0) show();
    else this.scheduleOnce(show, delay);
  }
}
