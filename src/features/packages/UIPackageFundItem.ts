import { Node } from '../../engine';
import type { GDAward, GDGrowthGiftItem } from '../../generated/records';
import { send } from '../../ui/helpers/send';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { EMPackageFundState } from './EMPackageFundState';
import { fundRowHeight } from './fundRows';
import { FUNDS } from './funds';
import type { UIPackageFundItemRewardItemData } from './UIPackageFundItemRewardItem';

/** What one step of a growth fund brings. */
export class UIPackageFundItem extends UIItemTemplate.with({
  freeUIItemsEx: UIItemsEx,
  packageUIItemsEx: UIItemsEx,
  /** One of these shows how far the step is. */
  btnGet: Node,
  btnGetJiXu: Node,
  objNoCanGet: Node,
  objGetSucc: Node,
}) {
  declare data: GDGrowthGiftItem;

  override dataChanged() {
    const { data, game } = this;
    const { packageManager } = game;
    this.node.height = fundRowHeight(data);
    const rewards = (awards: ReadonlyMap<number, GDAward>, isFree: boolean) =>
      [...awards.values()].map(
        (reward): UIPackageFundItemRewardItemData => ({ data, reward, isFree, func: () => this.onBtnGetClick() }),
      );
    this.freeUIItemsEx.setData(game, rewards(data.freeAwards, true));
    this.packageUIItemsEx.setData(game, rewards(data.purchasedAwards, false));

    const type = packageManager.curPackageFundType.value;
    const shown: [EMPackageFundState, Node][] = [
      [EMPackageFundState.mashangGet, this.btnGet],
      [EMPackageFundState.continueGet, this.btnGetJiXu],
      [EMPackageFundState.noComplete, this.objNoCanGet],
      [EMPackageFundState.yiget, this.objGetSucc],
    ];
    this.scope.follow(
      () => packageManager.getPackageFundState(type, data),
      (state) => {
        for (const [of, node] of shown) node.active = of === state;
      },
    );
  }

  async onBtnGetClick() {
    const { data, game } = this;
    const { packageManager, showRewardManager } = game;
    const { claim } = FUNDS[packageManager.curPackageFundType.value];
    const response = await send(() => claim(packageManager.funds!, data.id));
    if (response) showRewardManager.showUIShowGetItems(response.awards);
  }

  onBtnGetJiXuClick() {
    return this.game.packageManager.uiPackageFund?.onBtnMoneyClick();
  }
}
