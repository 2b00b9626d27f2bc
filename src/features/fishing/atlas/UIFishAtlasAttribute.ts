import type { GameApplication } from '../../../game/GameApplication';
import { UIHelp } from '../../../ui/dialogs/UIHelp';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { showProperties } from '../tackle/propertyList';

/** What all complete sets of the atlas do together. */
export class UIFishAtlasAttribute extends Panel.with({ proList: UIItemsEx }) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication) {
    showProperties(this, this.proList, () => game.fishManager.getAllAtlasPropertyData());
  }

  onBtnHelpClick() {
    const { guiManager, helpManager } = this.game;
    guiManager.pushPanel(UIHelp, helpManager.getHelpConf('属性详情'));
  }
}
