import { Label, Node, tween } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { UIHelpSpecial } from '../../ui/dialogs/UIHelpSpecial';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { showTimeLeft } from '../activities/showTimeLeft';

/** A camp fire for the friends whom the player has brought into the game, and what they bring him. */
export class UIActivityInviteFriends extends Panel.with({
  labTime: Label,
  UIItemsEx,
  /** Those who sit at the fire, in the order of their coming. */
  friends: [Node],
}) {
  override onShow(game: GameApplication) {
    const { activityInviteFriendsManager: manager } = game;
    const onEnd = () => this.onBtnClosedClick();
    showTimeLeft(this, this.labTime, () => manager.getActiveEndAt(), { onEnd });
    if (!this.isValid) return;
    this.scope.follow(
      () => manager.getTaskList(),
      (tasks) => this.UIItemsEx.setDataNoDestoryItems(game, tasks),
    );
    this.scope.follow(
      () => manager.getFriendCount(),
      (count) => this.seat(count),
    );
  }

  /** Who has just come hops onto his seat. */
  private seat(count: number) {
    for (const [index, friend] of this.friends.entries()) {
      const isNew = index < count && !friend.active;
      friend.active = index < count;
      if (!isNew) continue;
      const { y } = friend;
      friend.y = y + 60;
      tween(friend)
        .delay(0.25 + 0.12 * index)
        .to(0.5, { y }, 'bounceOut')
        .start();
    }
  }

  onBtnHelpClick() {
    this.game.guiManager.pushPanelFrom(this, UIHelpSpecial, '邀请好友');
  }
}
