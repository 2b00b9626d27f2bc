import { Node } from '../../../engine';
import { GoodsView } from '../../shops/GoodsView';

/** A blueprint in the blueprint shop. A tap describes it, also when the player has it. */
export class UIGemstoneBlueprintUIShopItem extends GoodsView.with({ objSelect: Node }) {
  override dataChanged() {
    super.dataChanged();
    const chosen = this.game.gemstoneManager.select_UIGemstoneBlueprintShopItemData;
    this.scope.bind(this.objSelect, 'active', () => chosen.value?.goodsId === this.data.goodsId);
  }

  onBtnClick() {
    this.game.gemstoneManager.select_UIGemstoneBlueprintShopItemData.value = this.data;
  }
}
