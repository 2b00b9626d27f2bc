import { ref } from '@vue/reactivity';
import type { CostIdNumData } from '../../app/DataTypes';
import { Button, Node } from '../../engine';
import { ItemIconInfoEx } from '../../items/icons/ItemIconInfoEx';
import { UICostIdNumTemplate } from '../../items/icons/UICostIdNumTemplate';
import { UIItemIconEx } from '../../items/icons/UIItemIconEx';
import { restChanged } from '../../ui/helpers/restChanged';
import { fillRows } from '../../ui/lists/rows';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { UITools } from '../../ui/UITools';

/** The orders for the box's next level: how many the player has, and what the next one costs. */
export class UIBoxLevelUpCostItem extends UIItemTemplate.with({
  UIItemIconEx,
  /** The template of the cells, and where they stand side by side. */
  obj_slider_item: Node,
  obj_slider_itemParent: Node,
  btn_buy: Button,
  btn_buy_red: Node,
  btn_buy_UICostIdNum: UICostIdNumTemplate,
}) {
  /** The orders, and how many the level needs. */
  declare data: CostIdNumData;
  /** The player has all of them. */
  readonly isEnough = ref(false);
  private readonly items: Node[] = [];

  override addListener() {
    UITools.AddButtonEvent(this.btn_buy, this.onBtnDingDanClick, this, true, this.game);
  }

  override dataChanged() {
    const { game, scope } = this;
    const { boxLevelUpManager, rootModel } = game;
    const { costId, costNum } = this.data;
    this.UIItemIconEx.setData(game, new ItemIconInfoEx(game, costId, 0));
    scope.follow(
      () => rootModel.getItemCount(costId),
      (count) => {
        this.isEnough.value = count >= costNum;
        this.updateSliderItems(count);
      },
    );
    scope.bind(this.btn_buy.node, 'active', () => !this.isEnough.value);
    scope.follow(
      () => Object.values(boxLevelUpManager.getNextOrderCost() ?? {}),
      () => this.changeCost(),
    );
    scope.bind(this.btn_buy_red, 'active', () => {
      const cost = boxLevelUpManager.getNextOrderCost();
      return cost !== null && rootModel.IsEnough(cost.costId, cost.costNum);
    });
  }

  /** As many cells as there are orders share the bar. */
  private updateSliderItems(count: number) {
    const { game, items, obj_slider_item, obj_slider_itemParent, data } = this;
    const width = obj_slider_itemParent.width / data.costNum;
    const cells = Array.from({ length: data.costNum }, (_, index) => index < count);
    fillRows(game, items, cells, obj_slider_itemParent, () => obj_slider_item.clone());
    for (const cell of items) cell.width = width;
  }

  private changeCost() {
    const cost = this.game.boxLevelUpManager.getNextOrderCost();
    if (!cost) return;
    const { itemId } = this.btn_buy_UICostIdNum;
    this.btn_buy_UICostIdNum.setData(this.game, cost.costId, cost.costNum, true);
    // The next order is paid with something else.
    if (itemId !== 0 && itemId !== cost.costId) restChanged(this.btn_buy);
  }

  async onBtnDingDanClick() {
    const { boxLevelUpManager, guiTipsManager, rootModel } = this.game;
    const cost = boxLevelUpManager.getNextOrderCost();
    if (!cost || !rootModel.IsEnough(cost.costId, cost.costNum, true)) return;
    await rootModel.player!.requestCommitBoxUpgradeOrder();
    guiTipsManager.showTips('buySucc');
  }
}
