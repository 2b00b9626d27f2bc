import { getGDPlayerTradeTaskDesc, getGDPlayerTradeTaskName } from '../../../app/configTexts';
import { Label, Sprite } from '../../../engine';
import { GDAward, type GDPlayerTradeTask } from '../../../generated/records';
import { EMRewardState } from '../../../items/enums';
import { claim } from '../../../items/rewards/claim';
import { ProgressTaskRow } from '../../activities/ProgressTaskRow';
import { TradeTaskType } from '../TradeTaskType';

const PICTURES: Record<number, string> = {
  [TradeTaskType.Buy]: 'trade_taskBuy',
  [TradeTaskType.Sell]: 'trade_taskSell',
  [TradeTaskType.Round]: 'trade_taskRound',
};

/** A trader's task. */
export class UITradeTaskItem extends ProgressTaskRow.with({ labDesc: Label, icon: Sprite }) {
  declare data: GDPlayerTradeTask;

  override dataChanged() {
    const { data: task, game } = this;
    const award = ([key, templateId]: [number, number]) =>
      [key, Object.assign(new GDAward(), { templateId, count: task.itemCount.get(key) ?? 0 })] as const;
    this.showTask({
      title: () => getGDPlayerTradeTaskName(game, task),
      rewards: () => new Map([...task.itemType].map(award)),
      progress: () => ({ done: task.cur, request: task.need1 }),
      state: () => this.state,
    });
    this.scope.bind(this.labDesc, 'string', () => getGDPlayerTradeTaskDesc(game, task));
    this.icon.image = PICTURES[task.taskType] ?? PICTURES[TradeTaskType.Round];
  }

  private get state() {
    return this.game.tradeManager.getTaskRewardState(this.data);
  }

  async onBtnGetRewardClick() {
    if (this.state !== EMRewardState.CanGetReward) return;
    await claim(this.game, () => this.game.tradeManager.getTradeInfo()!.requestTaskGetAward(this.data.taskId));
  }
}
