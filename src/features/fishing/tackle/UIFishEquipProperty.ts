import type { GameApplication } from '../../../game/GameApplication';
import { UIHelp } from '../../../ui/dialogs/UIHelp';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { showProperties } from './propertyList';

/** What all tackle and the bait do together. */
export class UIFishEquipProperty extends Panel.with({ proList: UIItemsEx }) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication) {
    showProperties(this, this.proList, () => game.fishManager.getAllFishProperty());
  }

  onBtnHelpClick() {
    const { guiManager, helpManager } = this.game;
    guiManager.pushPanel(UIHelp, helpManager.getHelpConf('渔具属性'));
  }
}
