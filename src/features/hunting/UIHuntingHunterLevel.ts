import type { GameApplication } from '../../game/GameApplication';
import { UIListView } from '../../ui/lists/UIListView';
import { Panel } from '../../ui/Panel';

/** What each hunter level takes and brings. */
export class UIHuntingHunterLevel extends Panel.with({ levels: UIListView }) {
  override closesOutside = true;

  override onShow(game: GameApplication) {
    this.levels.setData(game, game.staticConfig.HuntLevelConfigList);
  }
}
