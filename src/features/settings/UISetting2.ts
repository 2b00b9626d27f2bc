import { Button, Node, type Point } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { EMHomeResourceGroups as Group } from '../../generated/records';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';
import { UISetting2Item } from './UISetting2Item';
import { UISetting2PopListItem } from './UISetting2PopListItem';

/** Which new resources of his home the player wants to hear of. */
export class UISetting2 extends Panel.with({
  UISetting2Item0: UISetting2Item,
  UISetting2Item1: UISetting2Item,
  UISetting2Item2: UISetting2Item,
  UISetting2Item3: UISetting2Item,
  UISetting2Item4: UISetting2Item,
  UISetting2Item5: UISetting2Item,
  UISetting2Item6: UISetting2Item,
  UISetting2Item7: UISetting2Item,

  /** The levels to choose from: their layer, and the list in it. */
  objPop: Node,
  objPopItems: Node,
  popList: [UISetting2PopListItem],
  btnClosedPop: Button,
}) {
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication) {
    game.settingManager.UISetting2 = this;
    this.UISetting2Item0.updateItem(game, Group.Gold);
    this.UISetting2Item1.updateItem(game, Group.HomeFood);
    this.UISetting2Item2.updateItem(game, Group.Box);
    this.UISetting2Item3.updateItem(game, Group.Diamond);
    this.UISetting2Item4.updateItem(game, Group.GemTicket);
    this.UISetting2Item5.updateItem(game, Group.MythicTicket);
    this.UISetting2Item6.updateItem(game, Group.MountsRein);
    this.UISetting2Item7.updateItem(game, Group.RandomResource);
  }

  override onHide() {
    this.game.settingManager.UISetting2 = null;
  }

  /** Drops a list down from a place in the world, as far as the panel reaches, and tells which level was chosen. */
  showPopList(pos: Point, list: readonly { str: string; level: number }[], func: (level: number) => void) {
    this.objPop.active = true;
    const { x, y } = this.objPop.toLocal(pos.x, pos.y);
    const lowest = this.objPopItems.height - this.objPop.height / 2;
    this.objPopItems.setPosition(x, Math.max(y, lowest));
    const callback = (level: number) => {
      this.onBtnClosedPopClick();
      return func(level);
    };
    this.popList.forEach((row, index) => {
      row.node.active = index < list.length;
      if (list[index]) row.updateItem(this.game, { ...list[index], callback });
    });
  }

  onBtnClosedPopClick() {
    this.objPop.active = false;
  }
}
