import type { CostIdNumData } from '../../app/DataTypes';
import { UIText } from '../../app/UIText';
import { Label } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { EMValueItemId } from '../../items/enums';
import { RewardItemData } from '../../items/icons/RewardItemData';
import { UICostIdNumTemplate } from '../../items/icons/UICostIdNumTemplate';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';

interface Purchase {
  goods: readonly RewardItemData[];
  costs: readonly CostIdNumData[];
}

/** Shows what is bought and what it costs before the player agrees. `askPurchase` opens it. */
export class UIActFireworksPurchase extends Panel.with({
  goods: UIItemsEx,
  costs: [UICostIdNumTemplate],
  /** Why some of it is paid in other coins. */
  labNote: Label,
}) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelFour;
  /** The player has agreed. */
  isAgreed = false;

  override onShow(game: GameApplication, { costs, goods }: Purchase) {
    const { actFireworksManager } = game;
    this.goods.setData(game, goods);
    this.costs.forEach((view, index) => {
      const cost = costs[index];
      view.node.active = !!cost;
      if (cost) view.setData(game, cost.costId, cost.costNum, true);
    });
    this.labNote.node.active = costs.some(({ costId }) => costId === EMValueItemId.FireBindCoin);
    this.labNote.string = UIText.fireworksPurchaseNotes;
    this.closeOnChange(() => actFireworksManager.activeIsOpen());
  }

  onBtnConfirmClick() {
    this.isAgreed = true;
    this.onBtnClosedClick();
  }
}

/** Asks before goods of the festival are bought; resolves with whether the player agrees. */
export async function askPurchase(
  { guiManager }: GameApplication,
  goods: readonly (readonly [itemId: number, count: number])[],
  costs: readonly CostIdNumData[],
) {
  const items = goods.map(([itemId, count]) => new RewardItemData(itemId, count));
  const panel = await guiManager.pushPanel(UIActFireworksPurchase, { goods: items, costs });
  await panel?.closed.promise;
  return !!panel?.isAgreed;
}
