import type { GameApplication } from '../../../game/GameApplication';
import { UIListView } from '../../../ui/lists/UIListView';
import { Panel } from '../../../ui/Panel';

/** The ladder of wild bosses. */
export class UIBoos extends Panel.with({ UIItemsEx: UIListView }) {
  override closesOutside = true;

  override onShow(game: GameApplication) {
    const list = this.UIItemsEx;
    const bosses = game.staticConfig.WildBossConfigList;
    list.setData(game, bosses);
    // The last boss defeated comes first: it can be swept, and the next one stands below it.
    const last = bosses.findIndex(({ id }) => id === game.mapManager.wildBossInfo.progress);
    if (last > 0) list.scrollToRow(last);
  }
}
