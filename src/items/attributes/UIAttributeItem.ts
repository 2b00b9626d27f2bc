import type { AttributeItemData } from '../../app/AttributeItemData';
import { UIText } from '../../app/UIText';
import { Label, Node } from '../../engine';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { optional } from '../../ui/View';
import { attributeTexts } from './attributeTexts';

/** The name and the value of an attribute. A layout has one label for both, or one for each. */
export class UIAttributeItem extends UIItemTemplate.with({
  labProNameAndPro: optional(Label),
  labProName: optional(Label),
  labProValue: optional(Label),
  labProDesc: optional(Label),
  /** Behind every second row. */
  bgNode: optional(Node),
}) {
  declare data: AttributeItemData;

  override dataChanged() {
    const { name, desc, value, prefixedValue } = attributeTexts(this.game, this.data);
    if (this.labProNameAndPro) this.labProNameAndPro.string = `${name}:${UIText.unitGap}${value}`;
    else {
      this.labProName!.string = `${name}:`;
      this.labProValue!.string = prefixedValue;
    }
    if (this.labProDesc) this.labProDesc.string = desc;
    if (this.bgNode) this.bgNode.active = this.data.index % 2 === 1;
  }
}
