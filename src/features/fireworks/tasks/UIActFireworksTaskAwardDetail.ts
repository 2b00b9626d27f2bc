import { Label } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';

/** All stages of a task. */
export class UIActFireworksTaskAwardDetail extends Panel.with({ taskName: Label, list: UIItemsEx }) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication, taskId: number) {
    const row = game.staticConfig.getFireworksTaskConfigById(taskId)!;
    this.taskName.string = row.name;
    this.list.setData(
      game,
      row.stepCount.map((_, idx) => ({ row, idx })),
    );
  }
}
