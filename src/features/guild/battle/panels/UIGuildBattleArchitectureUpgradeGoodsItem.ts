import { Label, Sprite } from '../../../../engine';
import { UIListItem } from '../../../../ui/lists/UIListItem';

/** What the player holds of some goods, and what he can hold. */
export class UIGuildBattleArchitectureUpgradeGoodsItem extends UIListItem.with({ icon: Sprite, desc: Label }) {
  declare data: { itemId: number; maxCnt: number };

  override dataChanged() {
    const { itemId, maxCnt } = this.data;
    const { rootModel, staticConfig } = this.game;
    this.icon.image = staticConfig.getItemConfigById(itemId)?.icon ?? '';
    this.desc.string = `${rootModel.getItemCount(itemId)}/${maxCnt}`;
  }
}
