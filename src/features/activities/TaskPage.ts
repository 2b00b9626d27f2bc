import { Label } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { GDActivityTimeLimitedTasks } from '../../generated/records';
import { claim } from '../../items/rewards/claim';
import { restWith } from '../../ui/helpers/presses';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { showTimeLeft } from './showTimeLeft';
import type { UIActivityTaskItemData } from './UIActivityTaskItemData';

/** What a page of tasks asks of the manager of its activity. */
export interface TaskSource {
  getActiveEndAt(): number;
  getTaskInfo(): GDActivityTimeLimitedTasks | null;
}

/** Tasks and their rewards. An activity's own page says which; its layout is `Tasks` of activityPages.tsx. */
export abstract class TaskPage extends Panel.with({ labTime: Label, UIItemsEx }) {
  override showMask = false;

  protected abstract readonly source: TaskSource;

  override onShow(game: GameApplication) {
    const { playerActivityManager } = game;
    this.showTime();
    // It may have closed with the activity's end.
    if (!this.isValid) return;
    playerActivityManager.clickTaskItemCallBack = this.claim;
    this.scope.follow(
      () => playerActivityManager.getShownTasks(this.source.getTaskInfo()),
      (tasks, before) => {
        const isSame = tasks.length === before?.length && tasks.every(({ data }, index) => data === before[index].data);
        if (!isSame) this.UIItemsEx.setDataNoDestoryItems(game, tasks);
      },
    );
  }

  /** For pages that tell it in another way. */
  protected showTime() {
    showTimeLeft(this, this.labTime, () => this.source.getActiveEndAt());
  }

  override onHide() {
    const { playerActivityManager } = this.game;
    // Another page may have taken over.
    if (playerActivityManager.clickTaskItemCallBack === this.claim) playerActivityManager.clickTaskItemCallBack = null;
  }

  /** One at a time. */
  private readonly claim = ({ data }: UIActivityTaskItemData) =>
    restWith([this.UIItemsEx.node], () =>
      claim(this.game, () => this.source.getTaskInfo()!.requestGetAwards(data.taskId)),
    );
}
