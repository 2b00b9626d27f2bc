import { ref } from '@vue/reactivity';
import type { Row } from '../../../app/data';
import { Node } from '../../../engine';
import { EMValueItemId } from '../../../items/enums';
import { ItemIconInfoEx } from '../../../items/icons/ItemIconInfoEx';
import { UICostIdNumTemplate } from '../../../items/icons/UICostIdNumTemplate';
import { UIItemIconEx } from '../../../items/icons/UIItemIconEx';
import { fillRows } from '../../../ui/lists/rows';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

/** The orders for the aquarium's next level: how many the player has, and what the next one costs. */
export class UIFishAquariumGreadeCostItem extends UIItemTemplate.with({
  UIItemIconEx,
  cost: UICostIdNumTemplate,
  /** The template of the cells, and where they stand side by side. */
  objfreeProgreessItem: Node,
  objfreeProgreessItemParent: Node,
  btnBuy: Node,
  objRedBtn: Node,
}) {
  /** Of the level that the aquarium has. */
  declare data: Row<'FishBox'>;
  /** The player has all orders. */
  readonly isEnough = ref(false);
  private readonly cells: Node[] = [];

  override dataChanged() {
    const { data, game, scope } = this;
    const { fishManager, rootModel } = game;
    const need = data.orderSilverCost.length;
    this.UIItemIconEx.setData(game, new ItemIconInfoEx(game, EMValueItemId.FishBoxOrder, 0));
    scope.follow(
      () => rootModel.getItemCount(EMValueItemId.FishBoxOrder),
      (count) => this.showOrders(count, need),
    );
    scope.follow(
      () => this.price,
      (price) => this.cost.setData(game, EMValueItemId.Silver, price, true),
    );
    scope.bind(this.btnBuy, 'active', () => !this.isEnough.value && this.price > 0);
    scope.bind(this.objRedBtn, 'active', () => fishManager.silverCoin >= this.price);
  }

  /** Of the next order; 0 when all of them are bought. */
  private get price() {
    const bought = this.game.fishManager.getFishBoxData()?.fishBoxUpgradeUpgradeOrder ?? 0;
    return this.data.orderSilverCost[bought] ?? 0;
  }

  /** As many cells as there are orders share the bar. */
  private showOrders(count: number, need: number) {
    const { cells, game, objfreeProgreessItem, objfreeProgreessItemParent } = this;
    this.isEnough.value = count >= need;
    const states = Array.from({ length: need }, (_, index) => index < count);
    fillRows(game, cells, states, objfreeProgreessItemParent, () => objfreeProgreessItem.clone());
    for (const cell of cells) cell.width = objfreeProgreessItemParent.width / need;
  }

  async onBtnBuyClick() {
    const { fishManager, guiTipsManager, rootModel } = this.game;
    if (!rootModel.IsEnough(EMValueItemId.Silver, this.price, true)) return;
    await fishManager.getFishBoxData()!.requestFishCommitFishBoxUpgradeOrder();
    guiTipsManager.showTips('buySucc');
  }
}
