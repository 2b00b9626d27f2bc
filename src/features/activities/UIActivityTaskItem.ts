import { getActTimeLimitTaskConfDesc } from '../../app/configTexts';
import { EMRewardState } from '../../items/enums';
import { ProgressTaskRow } from './ProgressTaskRow';
import type { UIActivityTaskItemData } from './UIActivityTaskItemData';

/** A task of an activity. The page that shows it takes the reward. */
export class UIActivityTaskItem extends ProgressTaskRow {
  declare data: UIActivityTaskItemData;

  override dataChanged() {
    const { conf, data } = this.data;
    this.showTask({
      title: () => getActTimeLimitTaskConfDesc(this.game, conf),
      rewards: () => conf.rewards,
      progress: () => ({ done: data.process, request: conf.request }),
      state: () => this.state,
    });
  }

  private get state() {
    return this.game.playerActivityManager.getTaskRewardState(this.data);
  }

  async onBtnGetRewardClick() {
    if (this.state !== EMRewardState.CanGetReward) return;
    await this.game.playerActivityManager.clickTaskItemCallBack?.(this.data);
  }
}
