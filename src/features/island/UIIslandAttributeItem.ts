import { ClientUtil } from '../../app/ClientUtil';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { Label } from '../../engine';
import { UIAttributeItem } from '../../items/attributes/UIAttributeItem';
import { amountOf } from '../fishing/fishRules';

/** An attribute of somebody on the island; beside it the player's own, where that differs. */
export class UIIslandAttributeItem extends UIAttributeItem.with({ labMine: Label }) {
  override dataChanged() {
    super.dataChanged();
    const { attributeId, num } = this.data;
    const mine = amountOf(this.game.holidayIslandManager.mergeAllPropertyData(), attributeId);
    this.labMine.node.active = mine !== num;
    this.labMine.string = StringUtil.stringFormat(
      UIText.UIActivityHolidayIsland_mine,
      ClientUtil.formatPropertyValueById(attributeId, mine),
    );
  }
}
