import { Label } from '../../engine';
import { GDAward } from '../../generated/records';
import { ProgressTaskRow } from '../activities/ProgressTaskRow';

/** An achievement at the step that comes next. */
export class UIActHolidayIsLandTaskItem extends ProgressTaskRow.with({ labDesc: Label }) {
  /** Row of FishTask. */
  declare data: number;

  private get manager() {
    return this.game.holidayIslandManager;
  }

  override dataChanged() {
    const { data: taskId, manager } = this;
    const task = manager.getTaskData(taskId);
    if (!task) return;
    const step = manager.getTaskStep(taskId);
    const request = task.taskCounts.get(step) ?? 0;
    this.labDesc.string = manager.getTaskDesc(taskId, request, task.taskArgs);
    this.showTask({
      title: () => manager.getTaskConf(taskId)?.taskName ?? '',
      rewards: () => readAwards(task.stepAwards.get(step) ?? ''),
      progress: () => ({ done: Math.min(task.curCount, request), request }),
      state: () => manager.getTaskState(task),
    });
  }

  async onBtnGetRewardClick() {
    const { data: taskId, game, manager } = this;
    const response = await manager.requestTaskGetAward(taskId, manager.getTaskStep(taskId) + 1);
    if (response) game.showRewardManager.showUIShowGetItems(response.awards, true);
  }
}

/** "item,count,item,count" */
function readAwards(text: string) {
  const numbers = text.split(',').map(Number);
  const awards = new Map<number, GDAward>();
  for (let i = 0; i + 1 < numbers.length; i += 2) {
    awards.set(i, Object.assign(new GDAward(), { templateId: numbers[i], count: numbers[i + 1] }));
  }
  return awards;
}
