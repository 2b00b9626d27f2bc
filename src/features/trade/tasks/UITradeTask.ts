import type { GameApplication } from '../../../game/GameApplication';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';

/** The captain's orders: what traders are rewarded for, one task of each group. */
export class UITradeTask extends Panel.with({ UIListView: UIItemsEx }) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication) {
    const { tradeManager: trade } = game;
    this.scope.follow(
      () => trade.getTradeTaskList().map((group) => trade.getTaskByGroup(group)),
      (tasks) => this.UIListView.setDataNoDestoryItems(game, tasks),
    );
  }
}
