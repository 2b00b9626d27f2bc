import { Label } from '../../engine';
import { UIItemTipsTemplate } from '../../items/icons/UIItemTipsTemplate';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';

/** How much the player holds of a material. */
export class UIEnchantingMoneyItem extends UIItemTemplate.with({ UIItemTipsTemplate, labNum: Label }) {
  /** The item's id. */
  declare data: number;

  override dataChanged() {
    const { data, game } = this;
    this.UIItemTipsTemplate.setData(game, data);
    this.scope.bind(this.labNum, 'string', () => String(game.rootModel.getItemCount(data)));
  }
}
