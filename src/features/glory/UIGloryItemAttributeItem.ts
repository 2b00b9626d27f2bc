import type { AttributeItemData } from '../../app/AttributeItemData';
import { UIText } from '../../app/UIText';
import { Label } from '../../engine';
import { attributeTexts } from '../../items/attributes/attributeTexts';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';

/** What a task adds, in one line. */
export class UIGloryItemAttributeItem extends UIItemTemplate.with({ labProNameAndPro: Label }) {
  declare data: AttributeItemData;

  override dataChanged() {
    const { name, value } = attributeTexts(this.game, this.data);
    this.labProNameAndPro.string = name + UIText.add + value;
  }
}
