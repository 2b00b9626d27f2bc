import type { GameApplication } from '../../../game/GameApplication';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIListView } from '../../../ui/lists/UIListView';
import { Panel } from '../../../ui/Panel';
import { UIFishAtlasAttribute } from './UIFishAtlasAttribute';

/** All kinds of fish, by the waters that they live in. */
export class UIFishAtlas extends Panel.with({ list: UIListView }) {
  override depth = IPanelDepth.PanelOne;

  override onShow(game: GameApplication) {
    this.list.setData(game, [...game.staticConfig.FishAtlasConfigList]);
  }

  onBtnTotalClick() {
    this.game.guiManager.pushPanel(UIFishAtlasAttribute);
  }
}
