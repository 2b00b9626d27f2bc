import type { AttributeItemData } from '../../app/AttributeItemData';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { Label } from '../../engine';
import { attributeTexts } from '../../items/attributes/attributeTexts';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';

/** What the player's glory has added so far to one attribute. */
export class UIGloryDownAttributeItem extends UIItemTemplate.with({ labProName: Label, labProValue: Label }) {
  declare data: AttributeItemData;

  override dataChanged() {
    const { name, value } = attributeTexts(this.game, this.data);
    this.labProName.string = StringUtil.stringFormat(UIText.UIGolry_added, name);
    this.labProValue.string = StringUtil.stringFormat(UIText.UIGolry_addedValue, value);
  }
}
