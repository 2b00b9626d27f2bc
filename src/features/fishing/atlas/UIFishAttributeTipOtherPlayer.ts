import { AttributeItemData } from '../../../app/AttributeItemData';
import { levelText } from '../../../app/amounts';
import { Label } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDBattleTarget } from '../../../generated/records';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { grouped, inOrder } from '../tackle/propertyList';

/** The same of another player, as the server has summed it up. */
export class UIFishAttributeTipOtherPlayer extends Panel.with({
  aquariumLv: Label,
  aquariumList: UIItemsEx,
  atlasList: UIItemsEx,
}) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelFour; // over the player

  override onShow(game: GameApplication, target: GDBattleTarget) {
    this.aquariumLv.string = levelText(target.fishBoxLevel || 1);
    this.aquariumList.setData(game, listOf(game, target.fishBoxProperties));
    this.atlasList.setData(game, listOf(game, target.fishProperties));
  }
}

/** Also what does nothing yet. */
function listOf(game: GameApplication, values: ReadonlyMap<number, number>) {
  const rows = [...values].map(([type, value]) => new AttributeItemData(type, value));
  return grouped(game, inOrder(game, rows));
}
