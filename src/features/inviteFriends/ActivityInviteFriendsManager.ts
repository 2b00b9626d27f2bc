import type { PlayerScope } from '../../app/PlayerScope';
import { SwitchKeys } from '../../app/SwitchKeys';
import type { GameApplication } from '../../game/GameApplication';
import type { GDInviteNewActivityTask } from '../../generated/records';
import { EMRewardState } from '../../items/enums';
import { ask } from '../../ui/helpers/ask';

/** Rewards for friends who begin to play at the player's invitation. */
export class ActivityInviteFriendsManager {
  constructor(private readonly game: GameApplication) {}

  getInfo() {
    const { rootModel, tesselManager } = this.game;
    return tesselManager.getEntity(rootModel.player?.inviteNewActivity);
  }

  activeIsOpen() {
    return this.isOn && this.game.playerActivityManager.isRunning(this.getInfo());
  }

  private get isOn() {
    return this.game.switchManager.get(SwitchKeys.ActivityInviteFriends);
  }

  getActiveEndAt() {
    return this.getInfo()?.closeAt ?? 0;
  }

  getTaskList(): GDInviteNewActivityTask[] {
    return [...(this.getInfo()?.tasks.values() ?? [])].sort((a, b) => a.taskId - b.taskId);
  }

  getTaskRewardState({ progress, request, rewardGot }: GDInviteNewActivityTask): EMRewardState {
    if (rewardGot) return EMRewardState.GetRewardSucc;
    return progress >= request ? EMRewardState.CanGetReward : EMRewardState.NoCanReward;
  }

  showRed() {
    return this.getTaskList().some((task) => this.getTaskRewardState(task) === EMRewardState.CanGetReward);
  }

  /** How many have come. */
  getFriendCount() {
    return Math.max(0, ...this.getTaskList().map(({ progress }) => progress));
  }

  /** Asks the server for the tasks of now: at once, when the activity begins or ends, and after a lost connection. */
  keepFresh(scope: PlayerScope) {
    const refresh = () => {
      const info = this.getInfo();
      if (info && this.isOn) ask(() => info.requestRefresh());
    };
    scope.follow(() => [this.isOn, this.isInTime(), this.wasRefreshedInTime()], refresh);
    scope.listen(this.game.rootModel, 'reconnect', refresh);
  }

  private isInTime() {
    return this.game.playerActivityManager.isRunning(this.getInfo());
  }

  private wasRefreshedInTime() {
    const { openAt = 0, closeAt = 0, lastRefreshAt = 0 } = this.getInfo() ?? {};
    return openAt <= lastRefreshAt && lastRefreshAt < closeAt;
  }
}
