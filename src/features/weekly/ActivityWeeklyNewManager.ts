import { SwitchKeys } from '../../app/SwitchKeys';
import { UIText } from '../../app/UIText';
import type { GameApplication } from '../../game/GameApplication';
import { EMActivityType, type EMActivityWeeklyGroupType } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { THEMES, type Theme } from './themes';

/** The week's activity: another theme each time, all else follows from that. */
export class ActivityWeeklyNewManager {
  constructor(private readonly game: GameApplication) {}

  /** Null while the player has none. */
  getInfo() {
    const { playerActivityManager, tesselManager } = this.game;
    return tesselManager.getEntity(playerActivityManager.getPlayerActivity()?.weeklyRotated);
  }

  activityWeekIsOpen() {
    const { playerActivityManager, switchManager } = this.game;
    return switchManager.get(SwitchKeys.ActivityWeekly) && playerActivityManager.isRunning(this.getInfo());
  }

  getActivityWeeklyClosedAt() {
    return this.getInfo()?.closeAt ?? 0;
  }

  // For the pages that all activities share.
  getActiveEndAt() {
    return this.getActivityWeeklyClosedAt();
  }

  // ---- The theme

  private get theme(): Theme | undefined {
    return THEMES[this.getInfo()?.subActivityKey as EMActivityWeeklyGroupType];
  }

  getName(week = this.getInfo()?.subActivityKey): string | undefined {
    const theme: Theme | undefined = THEMES[week as EMActivityWeeklyGroupType];
    return theme && UIText[theme.name];
  }

  getActivityWeekIconInUIMain() {
    return this.theme?.icon ?? '';
  }

  getActivityWeekTexIcon() {
    return this.theme?.banner ?? '';
  }

  getActivityWeekItemId() {
    return this.theme?.levelItem ?? EMValueItemId.WeeklyFishLevel;
  }

  getTaskKey() {
    return this.theme?.tasks;
  }

  getShopKey() {
    return this.theme?.shop;
  }

  getLevelUpKey() {
    return this.theme?.levelUp;
  }

  // ---- Its parts

  getLevel() {
    return this.game.rootModel.getItemCount(this.getActivityWeekItemId());
  }

  getTaskInfo() {
    return this.game.playerActivityManager.getActivity(EMActivityType.Task, this.getTaskKey() ?? '');
  }

  getTaskList() {
    return this.game.playerActivityManager.getShownTasks(this.getTaskInfo());
  }

  getShopCheckList() {
    const { playerActivityManager, shopManager } = this.game;
    return shopManager.getShopCheckList(playerActivityManager.getShopList(this.getShopKey() ?? ''));
  }

  /** The lowest level first. */
  getShopLevelUpList() {
    const { playerActivityManager, shopManager } = this.game;
    return shopManager.sortByLevel(playerActivityManager.getShopList(this.getLevelUpKey() ?? ''));
  }

  // ---- Red dots

  /** Something free that needs no level. */
  showShopRed() {
    return this.game.shopManager.hasFreeGoods(this.getShopCheckList().up);
  }

  /** Something that the player's level has opened, also when it costs money. */
  showLevelUpRed() {
    return this.game.shopManager.hasOpenGoods(this.getShopLevelUpList());
  }

  showRedInUIMain() {
    return (
      this.showShopRed() || this.showLevelUpRed() || this.game.playerActivityManager.showTaskRed(this.getTaskInfo())
    );
  }
}
