import { Label, Node, RichText } from '../../../engine';
import type { GDFishTask } from '../../../generated/records';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

const COLOUR = '<color=#D26F1C>{0}</color>';

/** Wrapped: rows watch the task itself. */
export interface BreakTask {
  task: GDFishTask;
}

/** Something to do before a piece breaks through. */
export class UIFishEquipBreakTaskItem extends UIItemTemplate.with({
  labTaskName: RichText,
  labTaskProgress: Label,
  finishNode: Node,
}) {
  declare data: BreakTask;

  override dataChanged() {
    const { game, scope } = this;
    const { task } = this.data;
    const { fishManager, staticConfig } = game;
    const row = staticConfig.getFishTaskConfigById(task.taskId);
    this.labTaskName.string = row
      ? fishManager.typeTaskDesc(row.desc, task.taskType, task.needCount, task.needValue, COLOUR, COLOUR)
      : '';
    scope.bind(this.finishNode, 'active', () => fishManager.isTaskDone(task));
    scope.bind(this.labTaskProgress.node, 'active', () => !fishManager.isTaskDone(task));
    scope.bind(this.labTaskProgress, 'string', () => `${task.curCount}/${fishManager.neededCount(task)}`);
  }
}
