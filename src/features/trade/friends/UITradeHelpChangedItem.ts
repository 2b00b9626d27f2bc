import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import type { HelperToChoose } from './UITradeHelpChanged';
import { UITradeHelpItem } from './UITradeHelpItem';

/** A friend who could make room. */
export class UITradeHelpChangedItem extends UIItemTemplate.with({ friend: UITradeHelpItem }) {
  declare data: HelperToChoose;

  override dataChanged() {
    this.friend.updateItem(this.game, this.data.data);
  }

  onBtnClick() {
    return this.data.callback(this.data.data);
  }
}
