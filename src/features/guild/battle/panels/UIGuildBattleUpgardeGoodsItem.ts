import { Label } from '../../../../engine';
import { ItemIconInfoEx } from '../../../../items/icons/ItemIconInfoEx';
import { UIItemIconEx } from '../../../../items/icons/UIItemIconEx';
import { UIItemTemplate } from '../../../../ui/lists/UIItemTemplate';

/** A material, what is there of it, and what is needed: red while that isn't enough. */
export class UIGuildBattleUpgardeGoodsItem extends UIItemTemplate.with({ icon: UIItemIconEx, cnt: Label }) {
  declare data: { id: number; Cnt: number };

  override dataChanged() {
    const { game, scope } = this;
    const { Cnt, id } = this.data;
    const held = () => game.rootModel.getItemCount(id);
    this.icon.setData(game, new ItemIconInfoEx(game, id, 0));
    scope.bind(this.cnt, 'string', () => `${held()}/${Cnt}`);
    scope.bind(this.cnt, 'color', () => (held() >= Cnt ? '#8A2C00' : '#FF0000'));
  }
}
