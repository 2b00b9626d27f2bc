import { Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import type { Properties } from '../fishing/fishRules';

/** What somebody of the group fishes with: plain attributes, and those that bend the rules. */
export class UIActivityHolidayIslandAttributeDetails extends Panel.with({
  baseList: UIItemsEx,
  speList: UIItemsEx,
  /** In place of special ones. */
  emptyNode: Node,
}) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication, properties: Properties) {
    const { baseList, speList } = game.holidayIslandManager.getAttributeList(properties);
    this.baseList.setData(game, baseList);
    this.speList.setData(game, speList);
    this.emptyNode.active = speList.length === 0;
  }

  helpClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIHelpSpecial', '假日岛');
  }
}
