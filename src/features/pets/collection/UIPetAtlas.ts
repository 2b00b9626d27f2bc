import type { GameApplication } from '../../../game/GameApplication';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';

/** The collection: a page for each type of pets. */
export class UIPetAtlas extends Panel.with({ list: UIItemsEx }) {
  override showMask = true;
  override closesOutside = true;
  override depth = IPanelDepth.PanelTwo;

  override onShow(game: GameApplication) {
    this.list.setData(game, game.staticConfig.PetTypeConfigList);
  }

  clickHelp() {
    this.game.guiManager.pushPanel('UIHelpSpecial', '宠物图鉴');
  }
}
