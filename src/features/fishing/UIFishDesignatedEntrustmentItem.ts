import { Label } from '../../engine';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import type { FishItemInfo } from './FishItemInfo';

/** Fish that are equally rare. */
export class UIFishDesignatedEntrustmentItem extends UIItemTemplate.with({ qualityDesc: Label, fishes: UIItemsEx }) {
  declare data: FishItemInfo[];

  override dataChanged() {
    this.qualityDesc.string = this.data[0].qualityText ?? '';
    this.fishes.setData(this.game, this.data);
  }
}
