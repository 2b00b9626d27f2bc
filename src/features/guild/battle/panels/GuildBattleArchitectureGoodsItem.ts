import { UIText } from '../../../../app/UIText';
import { Label, Sprite } from '../../../../engine';
import { UIListItem } from '../../../../ui/lists/UIListItem';

/** How much of some goods a building stores. */
export class GuildBattleArchitectureGoodsItem extends UIListItem.with({
  goodsIcon: Sprite,
  goodsDesc: Label,
  cnt: Label,
}) {
  declare data: { itemId: number; cnt: number };

  override dataChanged() {
    const { cnt, itemId } = this.data;
    const item = this.game.staticConfig.getItemConfigById(itemId);
    this.goodsIcon.image = item?.icon ?? '';
    this.goodsDesc.string = `${item?.name ?? ''}${UIText.UIGuildBattleUpperStorageLimit}`;
    this.cnt.string = String(cnt);
  }
}
