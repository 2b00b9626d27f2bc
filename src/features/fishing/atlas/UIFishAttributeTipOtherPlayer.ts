import { Label } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDBattleTarget } from '../../../generated/records';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { groupedList } from '../tackle/propertyList';

/** The same of another player, as the server has summed it up. */
export class UIFishAttributeTipOtherPlayer extends Panel.with({
  aquariumLv: Label,
  aquariumList: UIItemsEx,
  atlasList: UIItemsEx,
}) {
  override showMask = true;
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication, target: GDBattleTarget) {
    this.aquariumLv.string = `Lv.${target.fishBoxLevel || 1}`;
    this.aquariumList.setData(game, listOf(game, target.fishBoxProperties));
    this.atlasList.setData(game, listOf(game, target.fishProperties));
  }
}

function listOf(game: GameApplication, values: ReadonlyMap<number, number>) {
  return groupedList(game, new Map([...values].map(([type, value]) => [type, { type, value }])));
}
