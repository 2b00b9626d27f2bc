import type { GameApplication } from '../../../game/GameApplication';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';

/** The collection: a page for each type of pets. */
export class UIPetAtlas extends Panel.with({ list: UIItemsEx }) {
  override closesOutside = true;

  override onShow(game: GameApplication) {
    this.list.setData(game, game.staticConfig.PetTypeConfigList);
  }

  clickHelp() {
    this.game.guiManager.pushPanel('UIHelpSpecial', '宠物图鉴');
  }
}
