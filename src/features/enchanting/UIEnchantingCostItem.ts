import type { CostIdNumData } from '../../app/DataTypes';
import { Label } from '../../engine';
import { UIItemTipsTemplate } from '../../items/icons/UIItemTipsTemplate';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';

/** An item that a step costs, and how much of that the player has. */
export class UIEnchantingCostItem extends UIItemTemplate.with({
  UIItemTipsTemplate,
  labHaveNum: Label,
  labNeedNum: Label,
}) {
  declare data: CostIdNumData;
  colorRed = '';
  colorCommom = '';

  override dataChanged() {
    const { data, game, scope } = this;
    const { costId, costNum } = data;
    this.UIItemTipsTemplate.setData(game, costId);
    this.labNeedNum.string = String(costNum);
    const held = () => game.rootModel.getItemCount(costId);
    scope.bind(this.labHaveNum, 'string', () => String(Math.min(held(), costNum)));
    scope.bind(this.labHaveNum, 'color', () => (held() >= costNum ? this.colorCommom : this.colorRed));
  }
}
