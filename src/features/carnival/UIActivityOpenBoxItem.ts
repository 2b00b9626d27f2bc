import { getNewServerTaskDesc } from '../../app/configTexts';
import type { GDNewServerTasksActivityTask } from '../../generated/records';
import { EMRewardState } from '../../items/enums';
import { claim } from '../../items/rewards/claim';
import { ProgressTaskRow } from '../activities/ProgressTaskRow';

/** A number of treasure boxes to open, and the reward. */
export class UIActivityOpenBoxItem extends ProgressTaskRow {
  declare data: GDNewServerTasksActivityTask;

  override dataChanged() {
    const { data } = this;
    this.showTask({
      title: () => getNewServerTaskDesc(this.game, data),
      rewards: () => data.rewards,
      progress: () => ({ done: data.progress, request: data.request }),
      state: () => this.state,
    });
  }

  private get state() {
    return this.game.activityManager.getTaskRewardState(this.data);
  }

  async onBtnGetRewardClick() {
    if (this.state !== EMRewardState.CanGetReward) return;
    await claim(this.game, () => this.game.activityManager.getTaskInfo()!.requestGetAwards(this.data.taskId));
  }
}
