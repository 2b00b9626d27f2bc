import { getGDInviteNewActivityTaskDesc } from '../../app/configTexts';
import { Label, ProgressBar } from '../../engine';
import type { GDInviteNewActivityTask } from '../../generated/records';
import { EMRewardState } from '../../items/enums';
import { claim } from '../../items/rewards/claim';
import { claimParts, showClaim } from '../../items/rewards/showClaim';
import { SharePoint } from '../../platform/IPlatform';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';

/** So many friends, and what they bring. Until they are there, its button invites more. */
export class UIActivityInviteFriendsItem extends UIItemTemplate.with({
  labTitle: Label,
  slider: ProgressBar,
  labSlider: Label,
  UIItemsEx,
  ...claimParts,
}) {
  declare data: GDInviteNewActivityTask;

  override dataChanged() {
    const { data, game, scope } = this;
    this.labTitle.string = getGDInviteNewActivityTaskDesc(game, data);
    scope.bind(this.labSlider, 'string', () => `${data.progress}/${data.request}`);
    scope.bind(this.slider, 'progress', () => (data.request > 0 ? Math.min(1, data.progress / data.request) : 1));
    scope.follow(
      () => [...data.rewards.values()].sort((a, b) => a.templateId - b.templateId),
      (rewards) => this.UIItemsEx.setDataNoDestoryItems(game, rewards),
    );
    scope.follow(
      () => this.state,
      (state) => showClaim(this, state),
    );
  }

  private get state() {
    return this.game.activityInviteFriendsManager.getTaskRewardState(this.data);
  }

  async onBtnGetRewardClick() {
    const { data } = this;
    if (this.state !== EMRewardState.CanGetReward) return;
    await claim(this.game, () => this.game.activityInviteFriendsManager.getInfo()!.requestGetAwards(data.taskId));
  }

  onBtnToInviteFriendClick() {
    this.game.platform.share(SharePoint.Invite, '');
  }
}
