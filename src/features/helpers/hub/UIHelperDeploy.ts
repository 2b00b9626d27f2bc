import type { GameApplication } from '../../../game/GameApplication';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';

/** The posts at which helpers make other features better. */
export class UIHelperDeploy extends Panel.with({ UIItemsEx }) {
  override depth = IPanelDepth.PanelOne;

  override onShow(game: GameApplication) {
    game.helperManager.seledctBuShuId.value = 0;
    this.UIItemsEx.setData(game, game.staticConfig.AideDeploymentConfigList);
  }

  override onHide() {
    this.game.helperManager.seledctBuShuId.value = 0;
  }
}
