import type { AttributeItemData } from '../../app/AttributeItemData';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { Label, Node } from '../../engine';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { optional } from '../../ui/View';
import { attributeTexts, getFishAttributeDesc } from './attributeTexts';

/** An attribute of the holiday island, told by its description. */
export class UISpecialAttributeItem extends UIItemTemplate.with({
  labProNameAndPro: optional(Label),
  labProName: optional(Label),
  labProValue: optional(Label),
  /** Behind every second row. */
  bgNode: optional(Node),
}) {
  declare data: AttributeItemData;

  override dataChanged() {
    const { attributeId, num, valueAddStr, index } = this.data;
    const { name, desc } = attributeTexts(this.game, this.data);
    if (this.labProNameAndPro) this.labProNameAndPro.string = `${name}:${UIText.unitGap}${desc}`;
    else {
      this.labProName!.string = StringUtil.stringFormat(UIText.attributeInFull, name);
      this.labProValue!.string = valueAddStr + getFishAttributeDesc(this.game, attributeId, num);
    }
    if (this.bgNode) this.bgNode.active = index % 2 === 1;
  }
}
