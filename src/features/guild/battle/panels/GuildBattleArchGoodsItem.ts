import { Label, Sprite } from '../../../../engine';
import { UIListItem } from '../../../../ui/lists/UIListItem';

/** Goods, and how many. */
export class GuildBattleArchGoodsItem extends UIListItem.with({ icon: Sprite, cnt: Label }) {
  declare data: { itemId: number; cnt: number };

  override dataChanged() {
    const { cnt, itemId } = this.data;
    this.icon.image = this.game.staticConfig.getItemConfigById(itemId)?.icon ?? '';
    this.cnt.string = String(cnt);
  }
}
