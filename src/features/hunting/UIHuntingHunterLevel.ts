import type { GameApplication } from '../../game/GameApplication';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIListView } from '../../ui/lists/UIListView';
import { Panel } from '../../ui/Panel';

/** What each hunter level takes and brings. */
export class UIHuntingHunterLevel extends Panel.with({ levels: UIListView }) {
  override showMask = true;
  override closesOutside = true;
  override depth = IPanelDepth.PanelTwo;

  override onShow(game: GameApplication) {
    this.levels.setData(game, game.staticConfig.HuntLevelConfigList);
  }
}
