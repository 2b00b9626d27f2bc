import { AttributeItemData } from '../../../app/AttributeItemData';
import { Sprite } from '../../../engine';
import { UIAttributeItem } from '../../../items/attributes/UIAttributeItem';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import type { BlueprintLine } from '../GemstoneManager';

/** A line of a blueprint: what it counts, and what each gives. */
export class UIGemstoneBlueprintChangedAttributeItem extends UIItemTemplate.with({ icon: Sprite, UIAttributeItem }) {
  declare data: BlueprintLine;

  override dataChanged() {
    const { proId, proNum, ruleId } = this.data;
    this.icon.image = this.game.staticConfig.getGemRuleConfigById(ruleId)?.icon ?? '';
    this.UIAttributeItem.updateItem(this.game, new AttributeItemData(proId, proNum));
  }
}
