import type { AttributeItemData } from '../../app/AttributeItemData';
import { Label, Node } from '../../engine';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { optional } from '../../ui/View';
import { attributeTexts } from './attributeTexts';

/** An attribute as it is and as it will be after the next level, if there is one. */
export class UIAttributeUpLevelItem extends UIItemTemplate.with({
  lab_proName: Label,
  lab_curlevel_pro: Label,
  lab_nextlevel_pro: Label,
  lab_curlevel_noNextLevel_pro: Label,
  arrow: optional(Node),
}) {
  declare data: AttributeItemData;

  override dataChanged() {
    const { nextLevelNum } = this.data;
    const hasNext = nextLevelNum !== '';
    const { name, prefixedValue } = attributeTexts(this.game, this.data);
    this.lab_proName.string = name;
    this.lab_curlevel_pro.string = this.lab_curlevel_noNextLevel_pro.string = prefixedValue;
    this.lab_nextlevel_pro.string = nextLevelNum;
    for (const part of [this.lab_curlevel_pro.node, this.lab_nextlevel_pro.node, this.arrow]) {
      if (part) part.active = hasNext;
    }
    this.lab_curlevel_noNextLevel_pro.node.active = !hasNext;
  }
}
