import { TimeUtil } from '../../../app/TimeUtil';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDAward } from '../../../generated/records';
import { RewardItemData } from '../../../items/icons/RewardItemData';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { type AreaData, AreaPanel } from './AreaPanel';

interface FinishData extends AreaData {
  awards: ReadonlyMap<number, GDAward>;
  /** The same, as item ids with their numbers. */
  eventAwardLog: ReadonlyMap<number, number>;
}

/** What an expedition has brought, and how much more of the area is known since. */
export class UIInvestigateFinish extends AreaPanel.with({ rewardItems: UIItemsEx }) {
  override onShow(game: GameApplication, data: FinishData) {
    super.onShow(game, data);
    const { completedDegree, time } = this.row;
    const percent = this.area?.percent ?? 0;
    this.lab_progress.string =
      percent >= 100 ? `${percent}%` : `${Math.max(0, percent - completedDegree)}%-${percent}%`;
    this.lab_time.string = TimeUtil.formatTimeChineseWithDay(time);
    const rewards = [...data.eventAwardLog].map(([itemId, count]) =>
      Object.assign(new RewardItemData(itemId, count), { itemSize: 100 }),
    );
    this.rewardItems.setData(game, rewards);
    game.showRewardManager.showUIShowGetItems(data.awards, true);
  }
}
