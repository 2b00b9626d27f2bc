import { Label } from '../../../../engine';
import { ItemIconInfoEx } from '../../../../items/icons/ItemIconInfoEx';
import { UIItemIconEx } from '../../../../items/icons/UIItemIconEx';
import { UIItemTemplate } from '../../../../ui/lists/UIItemTemplate';

/** A material, and how many are needed: red while there aren't enough. */
export class UIGuildBattleUpgardeGoodsItem extends UIItemTemplate.with({ icon: UIItemIconEx, cnt: Label }) {
  declare data: { id: number; Cnt: number };

  override dataChanged() {
    const { game, scope } = this;
    const { Cnt, id } = this.data;
    this.icon.setData(game, new ItemIconInfoEx(game, id, 0));
    this.cnt.string = String(Cnt);
    scope.bind(this.cnt, 'color', () => (game.rootModel.getItemCount(id) >= Cnt ? '#8A2C00' : '#FF0000'));
  }
}
