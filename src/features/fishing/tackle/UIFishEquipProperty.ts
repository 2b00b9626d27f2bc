import type { GameApplication } from '../../../game/GameApplication';
import { UIHelp } from '../../../ui/dialogs/UIHelp';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { propertyList, valuesOf } from './propertyList';

/** What all tackle and the bait do together. */
export class UIFishEquipProperty extends Panel.with({ proList: UIItemsEx }) {
  override showMask = true;
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication) {
    const { fishManager } = game;
    this.scope.watch(
      () => valuesOf(fishManager.getAllFishProperty()),
      () => this.proList.setDataNoDestoryItems(game, propertyList(game, fishManager.getAllFishProperty())),
      { immediate: true },
    );
  }

  onBtnHelpClick() {
    const { guiManager, helpManager } = this.game;
    guiManager.pushPanel(UIHelp, helpManager.getHelpConf('渔具属性'));
  }
}
