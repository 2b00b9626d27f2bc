import type { GameApplication } from '../../../game/GameApplication';
import { UIHelp } from '../../../ui/dialogs/UIHelp';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { propertyList, valuesOf } from '../tackle/propertyList';

/** What all complete sets of the atlas do together. */
export class UIFishAtlasAttribute extends Panel.with({ proList: UIItemsEx }) {
  override showMask = true;
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication) {
    const { fishManager } = game;
    this.scope.watch(
      () => valuesOf(fishManager.getAllAtlasPropertyData()),
      () => this.proList.setDataNoDestoryItems(game, propertyList(game, fishManager.getAllAtlasPropertyData())),
      { immediate: true },
    );
  }

  onBtnHelpClick() {
    const { guiManager, helpManager } = this.game;
    guiManager.pushPanel(UIHelp, helpManager.getHelpConf('属性详情'));
  }
}
