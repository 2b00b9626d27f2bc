import { SwitchKeys } from '../../app/SwitchKeys';
import type { GameApplication } from '../../game/GameApplication';
import type { GDNewServerSignInActivityDay, GDNewServerTasksActivityTask } from '../../generated/records';
import { EMRewardState } from '../../items/enums';

/** The carnival with which a new game server opens. */
export class ActivityManager {
  constructor(private readonly game: GameApplication) {}

  /** Null while the player has none. */
  getInfo() {
    const { rootModel, tesselManager } = this.game;
    return tesselManager.getEntity(rootModel.player?.newServerActivity);
  }

  activeIsOpen() {
    const { switchManager, timerManager } = this.game;
    const info = this.getInfo();
    return switchManager.get(SwitchKeys.NewServerActivity) && !!info && !timerManager.hasCome(info.endAt);
  }

  getActiveEndAt() {
    return this.getInfo()?.endAt ?? 0;
  }

  // ---- Signing in: one day after the other, one reward a day

  getSignInInfo() {
    return this.game.tesselManager.getEntity(this.getInfo()?.signIn);
  }

  getlastSignAt() {
    return this.getSignInInfo()?.lastSignAt ?? 0;
  }

  getSignInList() {
    return [...(this.getSignInInfo()?.days.values() ?? [])].sort((a, b) => a.dayIndex - b.dayIndex);
  }

  getSignInRewardState({ dayIndex, rewardGot }: GDNewServerSignInActivityDay): EMRewardState {
    if (rewardGot) return EMRewardState.GetRewardSucc;
    const next = this.getSignInList().find((day) => !day.rewardGot);
    const hasHadTodays = this.game.timerManager.isToday(this.getlastSignAt(), this.newDay);
    return next?.dayIndex === dayIndex && !hasHadTodays ? EMRewardState.CanGetReward : EMRewardState.NoCanReward;
  }

  getSignInCanGetRewardList() {
    return this.getSignInList().filter((day) => this.getSignInRewardState(day) === EMRewardState.CanGetReward);
  }

  /** There is nothing more to come, also because the carnival ends before the next day. */
  getSignInGetAllRewarSucc() {
    if (this.getSignInList().every(({ rewardGot }) => rewardGot)) return true;
    // The end itself may be the first moment of another day.
    return this.game.timerManager.isSameDayByPoint(this.getlastSignAt(), this.getActiveEndAt() - 1, this.newDay);
  }

  private get newDay() {
    return this.game.staticConfig.SettingConfig.newServerSignInRefreshTime;
  }

  showActiveLandingRed() {
    return this.getSignInCanGetRewardList().length > 0;
  }

  // ---- Tasks

  getTaskInfo() {
    return this.game.tesselManager.getEntity(this.getInfo()?.newServerTasks);
  }

  getTaskList() {
    return [...(this.getTaskInfo()?.tasks.values() ?? [])].sort((a, b) => a.taskId - b.taskId);
  }

  getTaskRewardState({ progress, request, rewardGot }: GDNewServerTasksActivityTask): EMRewardState {
    if (rewardGot) return EMRewardState.GetRewardSucc;
    return progress >= request ? EMRewardState.CanGetReward : EMRewardState.NoCanReward;
  }

  showActiveOpenBoxRed() {
    return this.getTaskList().some((task) => this.getTaskRewardState(task) === EMRewardState.CanGetReward);
  }

  // ---- Gift packs and the market

  getShopList() {
    return this.game.shopManager.getShoopGoods(this.getInfo()?.newServerShopId ?? 0);
  }

  getBlackMallInfo() {
    return this.game.tesselManager.getEntity(this.getInfo()?.newServerBlackMall);
  }

  getBlackMallList() {
    return [...(this.getBlackMallInfo()?.goods.values() ?? [])].sort((a, b) => a.goodsId - b.goodsId);
  }
}
