import type { GameApplication } from '../../game/GameApplication';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';

/** The island's achievements. */
export class UIActHolidayIsLandTask extends Panel.with({ UIItemsEx }) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication) {
    const { holidayIslandManager: manager } = game;
    this.scope.follow(
      () => manager.getTaskList().flatMap((taskId) => [taskId, manager.getTaskStep(taskId)]),
      () => this.UIItemsEx.setDataNoDestoryItems(game, manager.getTaskList()),
    );
  }
}
