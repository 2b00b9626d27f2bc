import { countText } from '../../../app/amounts';
import { ClientUtil } from '../../../app/ClientUtil';
import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Label, Node, Sprite } from '../../../engine';
import { EMGemRule } from '../../../generated/records';
import { explainRow } from '../../../items/attributes/explainAttribute';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import type { BlueprintLine } from '../GemstoneManager';

/** Of what nothing on the board brings yet. */
const PALE = 120;

/** A line of the worn blueprint: what a unit gives, how many lie there, and what they come to. */
export class UIGemPanelXQBaseProItem extends UIItemTemplate.with({
  colorIcon: Sprite,
  labNameAndValue: Label,
  objAdd: Node,
  labAddValue: Label,
  labResultValue: Label,
}) {
  declare data: BlueprintLine & { units(rule: EMGemRule): number };

  override addListener() {
    explainRow(this.game, this.node, () => {
      const { ruleId } = this.data;
      const rule = this.game.staticConfig.getGemRuleConfigById(ruleId);
      const text = ruleId === EMGemRule.Fill ? UIText.UIGemPanel_adds : UIText.UIGemPanel_eachAdds;
      return rule && { name: rule.name, desc: StringUtil.stringFormat(text, this.labNameAndValue.string) };
    });
  }

  override dataChanged() {
    const { game, scope } = this;
    const { proId, proNum, ruleId, units } = this.data;
    const { staticConfig } = game;
    this.colorIcon.image = staticConfig.getGemRuleConfigById(ruleId)?.icon ?? '';
    const attribute = staticConfig.getAttributeConfigById(proId);
    const name = attribute?.name ?? '';
    const signed = (value: number) => (value < 0 ? '' : '+') + ClientUtil.formatPropertyValueById(proId, value);
    this.labNameAndValue.string = name + UIText.unitGap + signed(proNum);
    scope.follow(
      () => units(ruleId),
      (count) => {
        this.objAdd.active = count > 0;
        this.labNameAndValue.node.opacity = this.colorIcon.node.opacity = count > 0 ? 255 : PALE;
        this.labAddValue.string = `${countText(count)} = `;
        this.labResultValue.string = signed(count * proNum);
      },
    );
  }
}
