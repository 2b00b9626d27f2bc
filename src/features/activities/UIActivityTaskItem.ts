import { getActTimeLimitTaskConfDesc } from '../../app/configTexts';
import { Label, ProgressBar } from '../../engine';
import { EMRewardState } from '../../items/enums';
import { claimParts, showClaim } from '../../items/rewards/showClaim';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import type { UIActivityTaskItemData } from './UIActivityTaskItemData';

/** A task of an activity. The page that shows it takes the reward. */
export class UIActivityTaskItem extends UIItemTemplate.with({
  labTitle: Label,
  slider: ProgressBar,
  labSlider: Label,
  UIItemsEx,
  ...claimParts,
}) {
  declare data: UIActivityTaskItemData;

  override dataChanged() {
    const { data, game, scope } = this;
    const { conf } = data;
    this.labTitle.string = getActTimeLimitTaskConfDesc(game, conf);
    this.UIItemsEx.setData(
      game,
      [...conf.rewards.values()].sort((a, b) => a.templateId - b.templateId),
    );
    scope.bind(this.labSlider, 'string', () => `${data.data.process}/${conf.request}`);
    scope.bind(this.slider, 'progress', () => (conf.request > 0 ? Math.min(1, data.data.process / conf.request) : 1));
    scope.watch(
      () => this.state,
      (state) => showClaim(this, state),
      { immediate: true },
    );
  }

  private get state() {
    return this.game.playerActivityManager.getTaskRewardState(this.data);
  }

  onBtnGetRewardClick() {
    if (this.state === EMRewardState.CanGetReward) this.game.playerActivityManager.clickTaskItemCallBack?.(this.data);
  }
}
