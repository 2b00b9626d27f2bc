import { Button, Label, Node } from '../../engine';
import { UITools } from '../UITools';
import type { PopListItemData } from './PopListItemData';
import { UIItemTemplate } from './UIItemTemplate';

export interface PopListRow {
  data: PopListItemData;
  callback: (entry: PopListItemData) => void;
}

/** A row of a drop-down list, with one look while its entry is the chosen one and another while it is not. */
export class UIPopListItem extends UIItemTemplate.with({
  objSelect: Node,
  labSelect: Label,
  objCommmon: Node,
  labCommmon: Label,
  btn: Button,
}) {
  declare data: PopListRow;

  override onLoad() {
    UITools.AddButtonEvent(this.btn, this.onBtnClick, this, false);
  }

  override dataChanged() {
    const { str } = this.data.data;
    this.labSelect.string = str;
    this.labCommmon.string = str;
  }

  showSelect(isShowelect: boolean) {
    UITools.SetActive(this.objSelect, isShowelect);
    UITools.SetActive(this.objCommmon, !isShowelect);
  }

  onBtnClick() {
    return this.data.callback(this.data.data);
  }
}
