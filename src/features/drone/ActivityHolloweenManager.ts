import { ofPlayer } from '../../app/PlayerScope';
import { SwitchKeys } from '../../app/SwitchKeys';
import type { GameApplication } from '../../game/GameApplication';
import type { GDAward } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';

/** Younger players have no drone. */
const LEVEL = 20;

/** Knows when the drone with its present is out. */
export class ActivityHolloweenManager {
  private readonly hiddenUntil = ofPlayer(() => 0);

  constructor(private readonly game: GameApplication) {}

  getGDDroneInfo() {
    const { rootModel, tesselManager } = this.game;
    return tesselManager.getEntity(rootModel.player?.drone);
  }

  getDailyRemainTimeResetAt() {
    return this.getGDDroneInfo()?.dailyRemainTimeResetAt ?? 0;
  }

  /** What it carries. */
  getRewardList(): GDAward[] {
    return [...(this.getGDDroneInfo()?.nextAward.values() ?? [])];
  }

  /** The player has a drone at all. */
  showIcon() {
    const { playerManager, switchManager } = this.game;
    return switchManager.get(SwitchKeys.Drone) && this.getRewardList().length > 0 && playerManager.level >= LEVEL;
  }

  /** It is out. Asked only while there is one. */
  showSp() {
    const { timerManager } = this.game;
    const { dailyRemainTimes, lastGotAwardAt } = this.getGDDroneInfo()!;
    return (
      dailyRemainTimes > 0 &&
      timerManager.hasCome(lastGotAwardAt + this.pause) &&
      timerManager.hasCome(this.hideTimeSecond)
    );
  }

  /** Server time in ms until which it stays away after nobody has touched it. */
  get hideTimeSecond() {
    return this.hiddenUntil.value;
  }

  /** Nobody has touched it: it goes for a while. */
  changeLastHideUAVTime() {
    this.hiddenUntil.value = this.game.timerManager.timestamps.second + this.pause;
  }

  private get pause() {
    return this.game.staticConfig.SettingConfig.droneRefreshTime * 1000;
  }

  getCostData() {
    return { costId: EMValueItemId.Diamond, costNum: this.getGDDroneInfo()!.diamondCost };
  }
}
